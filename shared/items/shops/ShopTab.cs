namespace Game.Shared;

/// <summary>A tab of a shop's list and the items that belong on it.</summary>
public sealed record ShopTab(string Name, Predicate<ItemDef> Holds);
