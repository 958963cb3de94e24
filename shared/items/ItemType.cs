namespace Game.Shared;

/// <summary>The broad type of an item, derived from its slot.</summary>
public enum ItemType
{
    Other = 0,
    MainHand = 1,
    OffHand = 2,
    Armor = 3,
    Jewel = 4,
    Consumable = 5,
    Scroll = 6,
    Box = 7,
    Quest = 8,
    Material = 9,
    Rune = 10,
}
