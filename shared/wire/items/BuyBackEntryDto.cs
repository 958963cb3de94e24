namespace Game.Shared;

/// <summary>An item that left the bag and can come back.</summary>
public sealed record BuyBackEntryDto(
    int Index, // Names the entry in the request that takes it back.
    string DefId,
    string Name,
    int Quantity,
    int Enchant,
    long UnitPrice); // Gold; multiply with the quantity in 64 bits. Restoring is free.
