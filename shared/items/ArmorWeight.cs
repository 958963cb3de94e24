namespace Game.Shared;

/// <summary>The weight of worn body armour.</summary>
public enum ArmorWeight
{
    None = 0,
    Heavy = 1,
    Light = 2,
    Robe = 3,
}
