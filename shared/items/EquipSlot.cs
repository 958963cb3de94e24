namespace Game.Shared;

/// <summary>The kind of an item.</summary>
public enum EquipSlot
{
    Weapon = 0,
    Armor = 1,
    Consumable = 2,
    Scroll = 3,
    QuestItem = 4,
    Shield = 5,
    Jewel = 6,
    Box = 7,
    Material = 8,
    Rune = 9,
}
