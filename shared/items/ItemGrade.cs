namespace Game.Shared;

/// <summary>The legacy grade of an item. There is no D and no C.</summary>
public enum ItemGrade
{
    F = 0,
    E = 1,
    B = 2,
    A = 3,
    S = 4,
}
