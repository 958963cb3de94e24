using Game.Shared;

namespace Game.Server;

/// <summary>Tells players what drops an item. The index takes a while, so it is made beside the game, at the first question.</summary>
internal static class DropSearch
{
    private static readonly Lazy<Task<DropIndexData>> Building = new(() => Task.Run(DropIndex.Build));

    public static Task<DropIndexData> Index => Building.Value;

    /// <param name="playerRate">The player's own part in every drop chance.</param>
    public static DropLookupResult Find(DropIndexData index, string query, float playerRate) => new(query,
    [
        .. DropIndex.Find(index, query, playerRate).GroupBy(source => source.ItemId).Take(20)
            .Select(item => new DropLookupItem(item.Key, ItemCatalog.NameOf(item.Key), [.. item.Select(source => ToRow(source, playerRate))])),
    ]);

    /// <summary>The odds of a sure drop tell its quantity themselves.</summary>
    public static string SeveralAtOnce(int min, int max, float chance) => max > 1 && chance < 1 ? $"{min} to {max} at once" : "";

    private static DropLookupRow ToRow(DropSource source, float playerRate)
    {
        var chance = DropIndex.ChanceFor(source, playerRate);
        return new(
            source.MobName, source.MinLevel, source.MaxLevel, source.Rank.ToString(), (int)source.Rank, source.Location, chance,
            MobCatalog.DropOddsText(chance, source.MinQty, source.MaxQty), SeveralAtOnce(source.MinQty, source.MaxQty, chance));
    }
}
