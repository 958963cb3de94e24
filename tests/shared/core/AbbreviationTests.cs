/*
 * Checks how skill and potion names shrink to short labels: Derive handles one name by itself,
 * Build settles clashes within a set, and Validate runs over the game's own names and passes by
 * not throwing.
 */
namespace Game.Shared.Tests;

public class AbbreviationTests
{
    [Theory]
    [InlineData("Fireball", 3, "Fir")]
    [InlineData("Fireball", 6, "Fireba")]
    [InlineData("Haste", 10, "Haste")]
    [InlineData("Power Strike", 4, "PStr")]
    [InlineData("Blade of the Ancient Kings", 3, "BAK")]
    [InlineData("Blade of the Ancient Kings", 4, "BAKi")]
    [InlineData("Power X", 6, "PX")]
    [InlineData("(of)", 3, "(of")]
    public void LettersFollowFromTheName(string name, int width, string letters) => Assert.Equal(letters, Abbreviations.Derive(name, width));

    [Fact]
    public void TheFirstNameInOrderWinsContestedLetters()
    {
        // Names are served in sorted order, not input order: "Fir" keeps its letters, Fireball
        // grows to "Fire" and Firewall to "Firew". "PX" has no letters left to add, so the second
        // claimant gets a number. The repeated Fireball shares one entry.
        var labels = Abbreviations.Build(["Firewall", "Scroll of Return", "Fireball", "Fir", "Power X", "Power-X", "Fireball"]);
        Assert.Equal(["Fir", "Fire", "Firew", "Ret", "PX", "PX2"], new[] { "Fir", "Fireball", "Firewall", "Scroll of Return", "Power X", "Power-X" }.Select(name => labels[name]));
    }

    [Fact]
    public void NoTwoSkillsOrPotionsShareTheirLetters() => Abbreviations.Validate();
}
