namespace Game.Shared;

/// <summary>The authored world: every spawn zone, NPC and road, and the questions asked of places.</summary>
public static class WorldMap
{
    public const string CraftMasterId = "craft_master";
    public const string AnvilId = "anvil";
    public const string ResetterId = "resetter_main";

    private const float RoadWidth = 600;

    public static WorldBorder Border { get; } =
        new(GameConstants.WorldMinX, GameConstants.WorldMinY, GameConstants.ZoneWidth, GameConstants.ZoneHeight);

    /// <summary>Lookups that keep the first of equals rely on this order.</summary>
    public static SpawnZone[] SpawnZones { get; } =
    [
        .. WorldPlan.SpawnZones,
        .. AuthoredSpawnZones.All(),
        .. DungeonLayout.SpawnZones,
        .. WorldPlan.GuardZones,
    ];

    /// <summary>Gatekeepers with a list of their own; everyone else offers all that the town may reach.</summary>
    public static IReadOnlyDictionary<string, string[]> GatekeeperDestinations { get; } = new Dictionary<string, string[]>();

    /// <summary>⚠ NPCs closer than 1500 in x stand 200 or more apart in y, or their names overlap on the screen.</summary>
    public static NpcDef[] Npcs { get; } = [.. NpcRoster.All()];

    /// <summary>The roads from the starting town to the other four.</summary>
    public static RoadPath[] Roads { get; } =
    [
        GateRoad("town_brackenford", "town_stonewatch"),
        GateRoad("town_brackenford", "town_greymarsh"),
        GateRoad("town_brackenford", "castle_ironreach"),
        GateRoad("town_brackenford", "town_frostmere"),
    ];

    public static SafeZone[] SafeZones => Towns.All;

    public static SafeZone StartingTown => Towns.Starting;

    /// <summary>The nearest safe zone, dungeon entrances included.</summary>
    public static SafeZone NearestSafeZone(float x, float y) => Nearest(x, y, dungeonEntrances: true);

    public static SafeZone NearestTown(float x, float y) => Nearest(x, y, dungeonEntrances: false);

    public static bool InAnySafeZone(float x, float y) => SafeZoneAt(x, y) != null || RegionMap.InTown(x, y);

    public static SafeZone? SafeZoneAt(float x, float y)
    {
        foreach (var zone in Towns.All)
            if (IsWithin(zone, x, y))
                return zone;
        return null;
    }

    /// <summary>Whether the NPC offers the service of the starting town's NPC of that id, in whichever town.</summary>
    public static bool IsSameService(string? baseId, string? npcId) =>
        !string.IsNullOrEmpty(baseId) && !string.IsNullOrEmpty(npcId)
        && npcId.StartsWith(baseId, StringComparison.Ordinal)
        && (npcId.Length == baseId.Length || npcId[baseId.Length] == '_');

    public static bool IsCraftMaster(string? npcId) => IsSameService(CraftMasterId, npcId);

    public static bool IsMajorCity(string townKey) => townKey is "brackenford" or "greymarsh" or "frostmere";

    public static NpcDef? NpcById(string? id) => Array.Find(Npcs, npc => npc.Id == id);

    public static NpcDef? GatekeeperIn(SafeZone zone) =>
        Array.Find(Npcs, npc => npc.Role == NpcRole.Teleporter && IsWithin(zone, npc.X, npc.Y));

    public static IEnumerable<SafeZone> TeleportDestinationsFrom(string gatekeeperNpcId, SafeZone home)
    {
        var offered = GatekeeperDestinations.TryGetValue(gatekeeperNpcId, out var ids)
            ? ids.Select(Towns.ById).OfType<SafeZone>()
            : Towns.All;
        return offered.Where(zone => zone.Id != home.Id
            && (zone.GatedByCityId.Length == 0 || zone.GatedByCityId == home.Id));
    }

    public static (float X, float Y) ClampToBorder(float x, float y) =>
        (Math.Clamp(x, Border.MinX, Border.MaxX), Math.Clamp(y, Border.MinY, Border.MaxY));

    public static bool OnRoad(float x, float y)
    {
        foreach (var road in Roads)
            if (road.Contains(x, y))
                return true;
        return false;
    }

    /// <summary>The levels hunted in the fields of a town, elite camps aside.</summary>
    public static (int Min, int Max)? LevelRangeNear(SafeZone town)
    {
        var camps = WorldPlan.FieldsOf(town.Id)
            .SelectMany(field => field.Zones)
            .Where(zone => zone.Rank == MobRank.Normal)
            .ToArray();
        return camps.Length == 0 ? null : (camps.Min(zone => zone.MinLevel), camps.Max(zone => zone.MaxLevel));
    }

    /// <summary>Near which safe zone a mob is hunted, and at which levels. A level bound below 1 is open.</summary>
    public static (string Town, int Min, int Max) MobHuntingGround(string mobTypeId, int minLevel, int maxLevel)
    {
        var grounds = SpawnZones
            .Where(zone => zone.MobTypes.Contains(mobTypeId)
                && (maxLevel < 1 || zone.MinLevel <= maxLevel)
                && (minLevel < 1 || zone.MaxLevel >= minLevel))
            .ToArray();
        if (grounds.Length == 0)
            return ("", 0, 0);

        var (town, _) = grounds
            .Select(zone => (Town: NearestSafeZone(zone.X, zone.Y), Zone: zone))
            .MinBy(near => DistanceSquared(near.Town, near.Zone.X, near.Zone.Y));
        return (town.Name, grounds.Min(zone => zone.MinLevel), grounds.Max(zone => zone.MaxLevel));
    }

    /// <summary>Throws, listing every pair, when two NPCs stand so that their names would overlap on the screen.</summary>
    public static void ValidateNpcLabels(float near = 1500, float minDy = 200)
    {
        var overlaps = new List<string>();
        for (var i = 0; i < Npcs.Length; i++)
        {
            for (var j = i + 1; j < Npcs.Length; j++)
            {
                var (a, b) = (Npcs[i], Npcs[j]);
                if (MathF.Abs(a.X - b.X) <= near && MathF.Abs(a.Y - b.Y) < minDy)
                    overlaps.Add($"{a.Name} ({a.X},{a.Y}) and {b.Name} ({b.X},{b.Y})");
            }
        }
        if (overlaps.Count > 0)
            throw new InvalidOperationException(
                "NPC labels would overlap — nudge one of each pair diagonally (see the ⚠ note in WorldMap.Npcs):\n  "
                + string.Join("\n  ", overlaps));
    }

    private static SafeZone Nearest(float x, float y, bool dungeonEntrances)
    {
        var nearest = Towns.All[0];
        var best = float.MaxValue;
        foreach (var zone in Towns.All)
        {
            if (zone.DungeonEntrance && !dungeonEntrances)
                continue;
            var distance = DistanceSquared(zone, x, y);
            if (best > distance)
                (nearest, best) = (zone, distance);
        }
        return nearest;
    }

    private static bool IsWithin(SafeZone zone, float x, float y) =>
        DistanceSquared(zone, x, y) <= zone.Radius * zone.Radius;

    private static float DistanceSquared(SafeZone zone, float x, float y) =>
        (x - zone.X) * (x - zone.X) + (y - zone.Y) * (y - zone.Y);

    /// <summary>From centre to centre, through the gates that face each other.</summary>
    private static RoadPath GateRoad(string fromId, string toId)
    {
        var from = Towns.ById(fromId)!;
        var to = Towns.ById(toId)!;
        var leave = TownLayout.GateToward(from.Id, to.X, to.Y);
        var arrive = TownLayout.GateToward(to.Id, from.X, from.Y);
        return new(RoadWidth, [new(from.X, from.Y), new(leave.X, leave.Y), new(arrive.X, arrive.Y), new(to.X, to.Y)]);
    }
}
