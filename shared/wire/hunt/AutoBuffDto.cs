namespace Game.Shared;

/// <summary>Which consumables may be spent to keep up one family of buffs.</summary>
public sealed record AutoBuffDto(string Family, bool Potion, bool Scroll, ItemRarity MaxRarity);
