namespace Game.Shared;

/// <summary>The bag of another player, for staff.</summary>
public sealed record AdminBagDto(string OwnerName, long Gold, InventoryItemDto[]? Items);
