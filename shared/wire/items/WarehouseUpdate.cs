namespace Game.Shared;

/// <summary>The character's own warehouse.</summary>
public sealed record WarehouseUpdate(InventoryItemDto[]? Items);
