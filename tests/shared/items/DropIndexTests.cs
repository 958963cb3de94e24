/*
 * Checks the index of what drops where, and the search over it. The index is built from the game's
 * data, so these tests also guard that data against unknown item ids.
 */
namespace Game.Shared.Tests;

public class DropIndexTests
{
    /// <summary>
    /// Static and lazy, so the tests share one build although xUnit creates a new instance for
    /// each.
    /// </summary>
    private static readonly Lazy<DropIndexData> Index = new(DropIndex.Build);

    [Fact]
    public void EverythingThatDropsIsAnItem()
    {
        var unknown = Index.Value.Sources.Select(source => source.ItemId).Distinct().Where(id => ItemCatalog.Get(id) == null);
        Assert.Empty(unknown);
    }

    [Fact]
    public void AnExactIdFindsThatItemOnlyAndAWordFindsAllThatHoldIt()
    {
        Assert.Equal(["mat_iron"], Found("mat_iron"));
        Assert.Contains("part_ring_t40", Found(" RING "));
        Assert.Empty(Found("  "));
        Assert.Empty(Found(null));

        // An item can have many sources, so ids are reduced to distinct ones.
        static string[] Found(string? query) =>
            [.. DropIndex.Find(Index.Value, query, 1).Select(source => source.ItemId).Distinct()];
    }

    [Fact]
    public void TheBestChanceComesFirstAndTellsItsPlace()
    {
        var found = DropIndex.Find(Index.Value, "mat_iron", 1);
        var chances = found.Select(source => DropIndex.ChanceFor(source, 1)).ToList();
        // Sorting the chances again must change nothing, which proves the order without fixing any
        // numbers.
        Assert.Equal(chances.OrderDescending(), chances);
        Assert.All(found, source =>
        {
            Assert.InRange(source.BestLevel, source.MinLevel, source.MaxLevel);
            Assert.NotEqual("", source.Location);
        });
    }
}
