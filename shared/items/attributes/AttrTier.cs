namespace Game.Shared;

/// <summary>The grade of an item as far as attributes go; they start at D.</summary>
public enum AttrTier
{
    None = -1,
    D = 0,
    C = 1,
    B = 2,
    A = 3,
    S = 4,
}
