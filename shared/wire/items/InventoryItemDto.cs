namespace Game.Shared;

/// <summary>One item instance. The overrides replace what its definition says.</summary>
public sealed record InventoryItemDto(
    Guid InstanceId,
    string DefId,
    bool Equipped,
    int Enchant, // 0 for none.
    int Quantity,
    ItemAttribute[]? Attributes,
    DateTime? ExpiresAtUtc = null,
    long? SellPriceOverride = null, // Gold a unit.
    bool? TradableOverride = null,
    string? CustomName = null, // Empty or absent for the name of the definition.
    bool? CanStorePrivate = null,
    bool? CanStoreAccount = null,
    int? WornSecondsLeft = null); // Runs only while the item is worn.
