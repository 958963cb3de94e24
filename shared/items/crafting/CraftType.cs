namespace Game.Shared;

/// <summary>The crafts a character can learn.</summary>
public enum CraftType
{
    General = 0,
    Weapon = 1,
    Armour = 2,
    Jewels = 3,
    Apothecary = 4,
    Scribe = 5,
}
