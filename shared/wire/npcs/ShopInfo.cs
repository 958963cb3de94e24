namespace Game.Shared;

public sealed record ShopInfo(
    string? Title,
    ShopItemDto[]? Items, // Absent when the NPC does not trade at all.
    string ShopId = ""); // The key of the shop in the catalog of shops.

public sealed record ShopItemDto(
    string DefId,
    string Name,
    int BuyPrice, // Gold a unit.
    int PlatinumPrice = 0,
    ItemCostDto[]? Essence = null); // Items to pay with instead of money.

public sealed record ItemCostDto(string DefId, string Name, int Qty);
