namespace Game.Shared;

/// <summary>The narrow type of an item, derived from its slot and the piece it is.</summary>
public enum ItemSubtype
{
    None = 0,
    Sword = 1,
    Blunt = 2,
    Bow = 3,
    Dual = 4,
    Shield = 5,
    Helmet = 6,
    Body = 7,
    Gloves = 8,
    Boots = 9,
    Ring = 10,
    Earring = 11,
    Necklace = 12,
    Potion = 13,
    BuffPotion = 14,
    EnchantScroll = 15,
    AttributeScroll = 16,
    Box = 17,
    QuestToken = 18,
    Material = 19,
}
