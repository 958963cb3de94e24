namespace Game.Shared;

/// <summary>How the value of a magnitude changes a stat.</summary>
public enum ModifierMode
{
    Percent = 0, // The value is a fraction: 0.15 is +15 %.
    Flat = 1, // The value is in the stat's own unit.
}
