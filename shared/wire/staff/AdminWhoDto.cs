namespace Game.Shared;

/// <summary>The character sheet of another player, for staff.</summary>
public sealed record AdminWhoDto(
    string Name,
    StatsUpdate? Stats,
    SubclassDto? Active,
    int PvpCount,
    int PkCount,
    int Karma,
    bool PvpEnabled,
    FavorUpdate? Favor,
    long Gold,
    long Platinum);
