namespace Game.Shared;

/// <summary>The kinds of attribute scroll. Legendary comes before Epic: the numbers are stored and sent.</summary>
public enum AttrScrollKind
{
    None = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Legendary = 4,
    Epic = 5,
    Mythic = 6,
}
