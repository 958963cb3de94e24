namespace Game.Shared;

/// <summary>What a second class is built for. Characters and messages carry class ids, not these values.</summary>
public enum Archetype
{
    Tank = 0,
    Warrior = 1,
    Rogue = 2,
    Archer = 3,
    Healer = 4,
    Nuker = 5,
}
