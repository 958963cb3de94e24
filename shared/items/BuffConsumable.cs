namespace Game.Shared;

/// <summary>A potion or scroll that casts a lasting buff.</summary>
public sealed record BuffConsumable(
    string ItemId,
    string ItemName,
    string Family, // The key of the buff; buffs of one family replace each other.
    string FamilyName,
    int Rank,
    ItemRarity Rarity,
    BuffForm Form);
