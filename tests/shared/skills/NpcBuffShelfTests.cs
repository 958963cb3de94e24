/*
 * Covers the blessings an NPC sells: what a level unlocks and costs, and how the file that lists
 * them is parsed. Parse takes the lines and a name for messages, and either returns the shelves
 * with their order or throws one exception that lists the problems. Most rows under test are
 * followed by valid rows for the free blessings, so that only the row in question can be at fault.
 */
namespace Game.Shared.Tests;

public class NpcBuffShelfTests
{
    /// <summary>
    /// One row per free blessing: it unlocks at level 1, is its own rung and costs nothing.
    /// </summary>
    private static readonly string[] FreeRows = [.. SkillCatalog.FreeNpcBuffSet.Select(id => $"{id},1,{id},1,0")];

    [Fact]
    public void TheBufferSellsWhatTheLevelUnlocks()
    {
        // One level below the minimum of 20, both price and tier are 0 rather than an error.
        Assert.Equal((20, 0L, 0), (SkillCatalog.NpcBuffMinLevel("npc_focus"), SkillCatalog.NpcBuffPrice("npc_focus", 19), SkillCatalog.NpcBuffTierFor("npc_focus", 19)));
        Assert.Equal((1_000, 3_000), (SkillCatalog.NpcBuffPrice("npc_focus", 39), SkillCatalog.NpcBuffPrice("npc_focus", 40)));
        Assert.Equal((SkillCatalog.Get("holy_mark")!, 2), SkillCatalog.NpcBuffRung("holy_mark", 90));
        Assert.Null(SkillCatalog.NpcBuffRung("holy_mark", 70));
        Assert.Equal("NPC Holy Mark", SkillCatalog.NpcBuffName("holy_mark"));
        // A blessing that is not sold still answers: its name is then simply its id.
        Assert.Equal((6, "npc_speed", false), (SkillCatalog.NpcBuffMinLevel("npc_speed"), SkillCatalog.NpcBuffName("npc_speed"), SkillCatalog.NpcSells("npc_speed")));
        // Equivalent ignores order, so the two sets need only hold the same ids.
        Assert.Equivalent(SkillCatalog.NpcShelfCatalogue, SkillCatalog.NewbieBuffSet, strict: true);
    }

    [Fact]
    public void RowsOfBlessingsMayBeMixed()
    {
        // Comments, the header and blank lines are skipped, fields are trimmed, a sixth column is
        // ignored and "+5" reads as 5.
        var (shelf, order) = NpcBuffShelfFile.Parse(
            ["# comment", "shelf_id,x", " npc_ward , 20 , buff_def_mag_1 , 1 , +5 , more", "", .. FreeRows, "npc_ward,40,npc_ward,1,5"], "file");
        // npc_ward has two rows but is listed once, at the place where it first appeared.
        Assert.Equal(["npc_ward", .. SkillCatalog.FreeNpcBuffSet], order);
        Assert.Equal([new(20, "buff_def_mag_1", 1, 5), new(40, "npc_ward", 1, 5)], shelf["npc_ward"]);
    }

    [Theory]
    [InlineData("npc_ward,20,npc_ward,1", "line 1: 4 column(s), expected 5 (SHELF_ID,MIN_LEVEL,RUNG_SKILL_ID,RUNG_LEVEL,PRICE)")]
    [InlineData("npc_ward,20,,1,0", "line 1: SHELF_ID and RUNG_SKILL_ID cannot be blank")]
    [InlineData("npc_ward, 1.5,npc_ward,1,0", "line 1: MIN_LEVEL '1.5' is not a level")]
    [InlineData("npc_ward,20,npc_ward,0,0", "line 1: RUNG_LEVEL '0' is not a level")]
    [InlineData("npc_ward,20,npc_ward,1,-1", "line 1: PRICE '-1' is not a price")]
    [InlineData("npc_ward,20,npc_wart,1,0", "line 1: RUNG_SKILL_ID 'npc_wart' is not a skill")]
    [InlineData("npc_ward,20,npc_ward,2,0", "line 1: 'npc_ward' has 1 level(s); RUNG_LEVEL 2 does not exist")]
    [InlineData("npc_wаrd,20,npc_ward,1,0", "line 1: SHELF_ID 'npc_wаrd' has a non-ASCII character in it (a Cyrillic letter that looks Latin is the usual cause)",
        "SHELF_ID 'npc_wаrd' is not one of the game's blessings (SkillCatalog.NpcShelfCatalogue lists them) — check the spelling")]
    [InlineData("npc_might,20,npc_might,1,7", "line 5: 'npc_might' rung 2 unlocks at 1, which is not above rung 1's 20 (rows of one blessing must climb)",
        "line 5: 'npc_might' rung 2 costs 0, less than rung 1's 7 — a ladder's price never falls", "'npc_might' is one of the free eight but is priced in the file")]
    public void EveryProblemIsTold(string row, params string[] problems) =>
        Assert.Equal($"The NPC buffer's shelf file is not usable (file):\n  {string.Join("\n  ", problems)}",
            Assert.Throws<InvalidOperationException>(() => NpcBuffShelfFile.Parse([row, .. FreeRows], "file")).Message);

    [Fact]
    public void AFileThatCannotBeUsedChangesNothing()
    {
        // Taken before the failing call, so the test holds whatever source was loaded earlier.
        var before = NpcBuffShelf.LoadedFrom;
        Assert.Throws<FileNotFoundException>(() => NpcBuffShelf.Load("no such file"));
        Assert.Equal(before, NpcBuffShelf.LoadedFrom);
        Assert.Throws<InvalidOperationException>(() => NpcBuffShelfFile.Parse([], "empty"));
    }
}
