/*
 * Covers small social rules: role words, player titles and their colours, NPC names, and the bond
 * between mentor and mentee. The tests call static helpers of Roles, TitleCatalog and Mentoring
 * with plain values and share no state. Many cases sit on a boundary, where rounding or clamping
 * decides the result.
 */
namespace Game.Shared.Tests;

public class SocialRulesTests
{
    /// <summary>
    /// Words are trimmed and matched whole, ignoring case. An unknown word gives null, which
    /// differs from Player, the result of "Remove".
    /// </summary>
    [Theory]
    [InlineData(" GM ", AccountRole.Admin)]
    [InlineData("Remove", AccountRole.Player)]
    [InlineData("owner", null)]
    [InlineData("mods", null)]
    [InlineData(null, null)]
    public void ReadsRoleWords(string? word, AccountRole? role) => Assert.Equal(role, Roles.Parse(word));

    /// <summary>
    /// An empty expectation means the title is accepted. The length limit is 20 after trimming,
    /// accented letters are allowed, and a tab does not pass as a space. Rank titles are refused in
    /// any case shown here, so nobody can write one they have not earned.
    /// </summary>
    [Theory]
    [InlineData("  Élan's-Edge ", "")]
    [InlineData("  ", "A title needs some text.")]
    [InlineData("abcdefghijklmnopqrstu", "Too long — 20 characters at most.")]
    [InlineData("ascended", "\"ascended\" is a rank title — it is earned on a board, not written.")]
    [InlineData("DEMI GOD", "\"DEMI GOD\" is a rank title — it is earned on a board, not written.")]
    [InlineData("Hero!", "Letters, numbers, spaces, ' and - only.")]
    [InlineData("The\tHero", "Letters, numbers, spaces, ' and - only.")]
    public void ChecksTitlesThatPlayersWrite(string text, string expected)
    {
        Assert.Equal(expected.Length == 0, TitleCatalog.IsValidCustom(text, out var reason));
        Assert.Equal(expected, reason);
    }

    [Fact]
    public void EveryTitleHasATextASourceAndAColour()
    {
        // Ranking titles and staff titles are checked together, so a new board or staff role needs
        // a text and a colour of its own, and the counts of 10 must follow.
        string[] ids = [.. Leaderboards.Categories, .. Enum.GetValues<AccountRole>().SelectMany(TitleCatalog.ForRole)];
        Assert.Equal(10, ids.Length);
        Assert.All(ids, id => Assert.True(TitleCatalog.IsTitle(id) && TitleCatalog.Text(id) != ""));
        Assert.Equal(10, ids.Select(TitleCatalog.ColorHex).Distinct().Count());
        Assert.Equal(("staff", "top of Player Kills"), (TitleCatalog.Source("staff_mod"), TitleCatalog.Source("pk")));
        // The id for self-written titles is not a title in its own right.
        Assert.False(TitleCatalog.IsTitle(TitleCatalog.Custom));
    }

    // The colour of a title comes from other players and ends up in the markup of a label.
    [Theory]
    [InlineData("ffa94D", "ffa94D")]
    [InlineData("", "F2D473")]
    [InlineData(null, "F2D473")]
    [InlineData("FFA94D]", "F2D473")]
    [InlineData("FFA9[/", "F2D473")]
    public void TakesOnlyPlainColours(string? hex, string expected) =>
        Assert.Equal(expected, TitleCatalog.HexOrDefault(hex));

    [Fact]
    public void FindsPaletteColoursByName()
    {
        Assert.True(TitleCatalog.TryPaletteColor("  Violet ", out var hex));
        Assert.Equal("B98CFF", hex);
        // A failed lookup still sets the out value, replacing the earlier violet with the default.
        Assert.False(TitleCatalog.TryPaletteColor("purple", out hex));
        Assert.Equal(TitleCatalog.DefaultHex, hex);
    }

    /// <summary>
    /// The last word is the name and all before it is the title, so a single word is a name without
    /// a title.
    /// </summary>
    [Theory]
    [InlineData("  Old Smith Hadrin ", "Old Smith", "Hadrin")]
    [InlineData("Hadrin", "", "Hadrin")]
    [InlineData(null, "", "")]
    public void SplitsTheNamesOfNpcs(string? full, string title, string name) =>
        Assert.Equal((title, name), TitleCatalog.SplitNpcName(full));

    /// <summary>
    /// Time remaining rounds up and never shows less than a minute, while time past rounds down: 90
    /// minutes are "2h" left but "1h" ago. Only the past form switches to days, so 12.5 days read
    /// "300h" and "12d".
    /// </summary>
    [Theory]
    [InlineData(0, "1m", "0m")]
    [InlineData(-300, "1m", "0m")]
    [InlineData(59.5, "60m", "59m")]
    [InlineData(60, "1h", "1h")]
    [InlineData(90, "2h", "1h")]
    [InlineData(23 * 60 + 59, "24h", "23h")]
    [InlineData(12.5 * 24 * 60, "300h", "12d")]
    public void MentorsSeeTimesInWords(double minutes, string remaining, string ago)
    {
        var time = TimeSpan.FromMinutes(minutes);
        Assert.Equal((remaining, ago), (Mentoring.Remaining(time), Mentoring.Ago(time)));
    }

    [Fact]
    public void TheMentorBondGrowsWithItsMentees()
    {
        // Guidance starts at rung 1 and rises with each 20.
        Assert.Equal([1, 1, 2, 5], new[] { 0, 19, 20, 99 }.Select(Mentoring.GuidanceRung));
        // The tiny shortfall in 2.99995 still counts as 3, which absorbs float error in summed
        // weights. Results are held between 0 and 10.
        Assert.Equal([0, 3, 10], new[] { -3f, 2.99995f, 25f }.Select(Mentoring.AuraRung));
        Assert.Equal((0.5f, 2f), (Mentoring.MenteeWeight(30), Mentoring.MenteeWeight(60)));
        Assert.Equal((6, 9, 10), (Mentoring.GraduationCertificates(false, false),
            Mentoring.GraduationCertificates(false, true), Mentoring.GraduationCertificates(true, true)));
        // The penalty falls in steps, and a boundary belongs to the lower one: exactly 1 day gives
        // 12 hours, not 24.
        Assert.Equal([24, 12, 6, 3, 0],
            new[] { 0.9, 1, 3, 5, 7 }.Select(days => Mentoring.RemovalPenalty(TimeSpan.FromDays(days)).TotalHours));
    }
}
