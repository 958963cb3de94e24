namespace Game.Shared;

/// <summary>How a party shares what it finds.</summary>
public enum LootMode
{
    FindersKeepers = 0,
    Random = 1,
    RoundRobin = 2,
    LeaderOnly = 3,
}
