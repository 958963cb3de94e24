namespace Game.Shared;

/// <summary>When a spawn zone is populated.</summary>
public enum ActiveTime
{
    Always = 0,
    Day = 1,
    Night = 2,
}

/// <summary>Places of a zone that are kept for one mob, on top of the zone's own count.</summary>
public sealed record DedicatedSpawn(string MobId, int Count);

/// <summary>A circle in which the server keeps a population of mobs.</summary>
/// <param name="ForceZoneLevel">Mobs take the zone's levels even when their template has one of its own.</param>
/// <param name="AggressiveTypes">The mobs that attack on sight; without a list it is the first of the roster.</param>
public sealed record SpawnZone(
    float X,
    float Y,
    float Radius,
    int MinLevel,
    int MaxLevel,
    string[] MobTypes,
    int MaxCount,
    double RespawnSeconds = 10,
    double RespawnVariance = 0,
    MobRank Rank = MobRank.Normal,
    ActiveTime Active = ActiveTime.Always,
    bool ForceZoneLevel = false,
    string[]? AggressiveTypes = null,
    DedicatedSpawn[]? Dedicated = null,
    float HpScale = 1,
    int AggressiveFromLevel = 0)
{
    /// <summary>Client and server know a zone by this id, so its position must come out the same on both.</summary>
    public string Id => $"{(int)X}_{(int)Y}_{Rank}";

    public DedicatedSpawn[] DedicatedSpawns => Dedicated ?? [];

    public int TotalCount => MaxCount + DedicatedSpawns.Sum(spawn => spawn.Count);

    /// <summary>In the dungeons, which lie at negative coordinates, everything attacks on sight.</summary>
    public bool AllAggressive => Rank != MobRank.Normal || X < 0 || Y < 0;

    public string RespawnLabel => $"{Fmt(RespawnSeconds)} ±{Fmt(RespawnVariance)}";

    public int DedicatedCount(string mobId) =>
        Array.Find(DedicatedSpawns, spawn => spawn.MobId.Equals(mobId, StringComparison.OrdinalIgnoreCase))?.Count ?? 0;

    public bool IsAggressiveType(string mobId) =>
        AggressiveTypes is { } listed ? listed.Contains(mobId) : MobTypes.Length > 0 && MobTypes[0] == mobId;

    public bool IsActiveAt(DayPhase phase) => Active switch
    {
        ActiveTime.Day => phase == DayPhase.Day,
        ActiveTime.Night => phase == DayPhase.Night,
        _ => true,
    };

    private static string Fmt(double seconds) => seconds switch
    {
        >= 3600 => $"{seconds / 3600:0.#}h",
        >= 60 => $"{(int)(seconds / 60)}m {(int)(seconds % 60)}s",
        _ => $"{(int)seconds}s",
    };
}
