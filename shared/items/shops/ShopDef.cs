namespace Game.Shared;

/// <summary>What one NPC sells, in the order shown.</summary>
public sealed record ShopDef(
    string NpcId,
    string Title,
    string[] ItemIds,

    // The wares are paid in essences, at the prices of the crafting rules.
    bool EssenceOnly = false,

    // Null: the list has the general item categories.
    ShopTab[]? Tabs = null,

    // Prices in items, by item id.
    IReadOnlyDictionary<string, ShopRow>? Rows = null);
