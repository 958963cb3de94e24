namespace Game.Shared;

/// <summary>The band of items that an enchant scroll works on.</summary>
public enum EnchantGrade
{
    None = 0,
    E = 1,
    D = 2,
    C = 3,
    B = 4,
    A = 5,
    S = 6,
}
