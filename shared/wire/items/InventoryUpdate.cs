namespace Game.Shared;

/// <summary>Everything the character holds, worn items included.</summary>
public sealed record InventoryUpdate(
    InventoryItemDto[]? Items,
    string[]? LockedDefIds = null, // Ids of stackable kinds and instance ids of other items; letter case does not matter.
    int[]? PickupMinRarity = null); // One ItemRarity a pick-up category; missing entries count as 0.
