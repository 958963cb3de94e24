namespace Game.Shared;

/// <summary>What a second class is good at.</summary>
public enum Archetype
{
    Tank = 0,
    Warrior = 1,
    Rogue = 2,
    Archer = 3,
    Healer = 4,
    Nuker = 5,
}
