/*
 * Checks that looks are derived from names, that stored looks are forced into range, and that
 * typographic characters fold to ASCII.
 */
namespace Game.Shared.Tests;

public class LookTests
{
    /// <summary>
    /// The look depends on the name alone, so changing the derivation changes existing NPCs.
    /// </summary>
    [Theory]
    [InlineData("", 1, 5, 0)]
    [InlineData("a", 0, 1, 2)]
    [InlineData("Edda", 4, 1, 2)]
    public void AnNpcLooksTheSameOnEveryClient(string name, byte hair, byte hairColor, byte skin) =>
        Assert.Equal((hair, hairColor, skin), Appearance.NpcLook(name));

    [Fact]
    public void KeepsALookWithinWhatExists()
    {
        Assert.Equal((Gender.Female, 4, 0, 4), Appearance.Clamp(Gender.Female, 9, -2, 7));
        // An undefined gender falls back to Male instead of being kept.
        Assert.Equal(Gender.Male, Appearance.Clamp((Gender)5, 0, 0, 0).Gender);
        Assert.Equal((Gender.Female, Gender.Male), (Appearance.NpcGender("EDDA"), Appearance.NpcGender(null)));
    }

    [Fact]
    public void FoldsTypographyAndNothingElse()
    {
        Assert.Equal("A-B 'x' <= 3... \"é\"", AsciiText.Fold("A–B ‘x’ ≤ 3… “é”"));
        Assert.Equal("", AsciiText.Fold(null));

        var plain = "café";
        // Text with nothing to fold comes back as the same instance, and the accented letter does
        // not count as typography.
        Assert.Same(plain, AsciiText.Fold(plain));
    }
}
