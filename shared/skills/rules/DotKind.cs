namespace Game.Shared;

/// <summary>The kinds of damage over time.</summary>
public enum DotKind
{
    None = 0,
    Bleed = 1,
    Poison = 2,
    Venom = 3,
    Burn = 4,
}
