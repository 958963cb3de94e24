namespace Game.Shared;

/// <summary>One part of a price that is paid in items.</summary>
public sealed record ShopCost(string ItemId, int Qty);
