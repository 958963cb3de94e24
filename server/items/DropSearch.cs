using Game.Shared;

namespace Game.Server;

/// <summary>Tells players what drops an item. The index takes a while, so it is made beside the game, at the first question.</summary>
internal static class DropSearch
{
    private static readonly Lazy<Task<DropIndexData>> Building = new(() => Task.Run(DropIndex.Build));

    public static Task<DropIndexData> Index => Building.Value;

    public static DropLookupResult Find(DropIndexData index, string query) => new(query,
    [
        .. DropIndex.Find(index, query, RateConfig.World.DropChance).GroupBy(source => source.ItemId).Take(20)
            .Select(item => new DropLookupItem(item.Key, ItemCatalog.NameOf(item.Key), [.. item.Select(ToRow)])),
    ]);

    private static DropLookupRow ToRow(DropSource source)
    {
        var chance = Math.Min(1, source.BaseChance * RateConfig.World.DropChance);
        return new(
            source.MobName, source.MinLevel, source.MaxLevel, source.Rank.ToString(), (int)source.Rank, source.Location, chance, $"{chance * 100:0.####}%",
            source.MaxQty > 1 ? $"{source.MinQty} to {source.MaxQty} at once" : "");
    }
}
