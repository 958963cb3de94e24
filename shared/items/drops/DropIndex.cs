namespace Game.Shared;

/// <summary>Answers where an item drops. Building the index goes through the whole world: do it on a worker and keep it.</summary>
public static class DropIndex
{
    public static DropIndexData Build()
    {
        var sources = new List<DropSource>();
        foreach (var zone in WorldMap.SpawnZones)
        {
            var location = LocationOf(zone);
            foreach (var mobId in zone.MobTypes)
                Collect(zone, mobId, location, sources);
        }

        return new DropIndexData(sources);
    }

    /// <summary>The sources of an item, or of every item whose id or name holds the query; the best chance first.</summary>
    public static List<DropSource> Find(DropIndexData data, string? query, float playerMult)
    {
        var text = query?.Trim() ?? "";
        if (text == "")
            return [];

        var exact = ItemCatalog.Get(text) != null;
        return data.Sources
            .Where(source => exact ? source.ItemId == text : Matches(source.ItemId, text))
            .OrderBy(source => source.ItemId, StringComparer.Ordinal)
            .ThenByDescending(source => ChanceFor(source, playerMult))
            .ThenBy(source => source.MinLevel)
            .ToList();
    }

    /// <summary>The chance per kill for a player's drop-rate multiplier.</summary>
    public static float ChanceFor(DropSource s, float playerMult) =>
        MobCatalog.EffectiveChance(
            new DropEntry(s.ItemId, s.BaseChance, s.MinQty, s.MaxQty, GroupId: s.GroupId), playerMult);

    public static string LocationOf(SpawnZone zone) =>
        RegionMap.Fields.FirstOrDefault(field => field.Contains(zone.X, zone.Y))?.Name
        ?? "near " + WorldMap.NearestSafeZone(zone.X, zone.Y).Name;

    public static string NameOf(string itemId) => ItemCatalog.NameOf(itemId);

    public static bool Matches(string itemId, string query) =>
        itemId.Contains(query, StringComparison.OrdinalIgnoreCase)
        || ItemCatalog.NameOf(itemId).Contains(query, StringComparison.OrdinalIgnoreCase);

    private static void Collect(SpawnZone zone, string mobId, string location, List<DropSource> into)
    {
        var mob = MobCatalog.Get(mobId);
        if (mob.Dummy)
            return;

        var ownLevel = mob.Level >= 1 && !zone.ForceZoneLevel;
        var min = ownLevel ? mob.Level : zone.MinLevel;
        var max = ownLevel ? mob.Level : zone.MaxLevel;

        // A tie keeps the lower level, and an item keeps the place where it first came up.
        var best = new OrderedDictionary<string, DropSource>(StringComparer.Ordinal);
        for (var level = min; level <= max; level++)
        {
            foreach (var row in MobCatalog.KillTable(mob, level, zone.Rank))
            {
                if (best.TryGetValue(row.ItemId, out var known) && row.Chance <= known.BaseChance)
                    continue;

                best[row.ItemId] = new DropSource(row.ItemId, mobId, mob.Name, min, max, level, zone.Rank, location,
                    row.Chance, row.MinQty, row.MaxQty, row.GroupId);
            }
        }

        into.AddRange(best.Values);
    }
}
