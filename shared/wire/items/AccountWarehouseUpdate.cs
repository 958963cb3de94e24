namespace Game.Shared;

/// <summary>The warehouse that all characters of the account share.</summary>
public sealed record AccountWarehouseUpdate(InventoryItemDto[]? Items);
