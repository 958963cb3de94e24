namespace Game.Shared;

/// <summary>The open trade as the receiving player sees it.</summary>
public sealed record TradeStateUpdate(
    bool Active, // False ends the trade.
    string PartnerName,
    InventoryItemDto[] MyOffer,
    InventoryItemDto[] TheirOffer,
    bool MyReady, // Confirmed the present terms.
    bool TheirReady,
    long MyGold = 0,
    long TheirGold = 0);
