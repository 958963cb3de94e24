namespace Game.Shared;

/// <summary>A price in items: what one purchase costs and how many of the ware it gives.</summary>
public sealed record ShopRow(ShopCost[] Cost, int Gives = 1);
