namespace Game.Shared;

/// <summary>What may be done with a held item, and how it is named. The instance's own overrides win over its definition.</summary>
public static class ItemTag
{
    public static long SellPrice(ItemDef def, long? sellOverride) => sellOverride ?? ItemCatalog.SellPrice(def);

    public static bool Tradable(ItemDef def, bool? tradeOverride) => tradeOverride ?? def.Tradable;

    public static bool Sellable(ItemDef def, long? sellOverride, bool? tradeOverride) =>
        Tradable(def, tradeOverride) && def.Slot != EquipSlot.QuestItem && SellPrice(def, sellOverride) > 0;

    public static bool StorablePrivate(ItemDef def, bool? storeOverride) => storeOverride ?? !def.SoulBound;

    public static bool StorableAccount(ItemDef def, bool? storeOverride, bool? tradeOverride) =>
        storeOverride ?? (!def.SoulBound && Tradable(def, tradeOverride));

    /// <summary>Whether it can be thrown away. Runes are switched off in the warehouse; what the catalog does not know is rubbish.</summary>
    public static bool Deletable(ItemDef? def) => def is not ({ IsRune: true } or { Slot: EquipSlot.QuestItem });

    public static string Name(ItemDef def, InventoryItemDto i) => string.IsNullOrEmpty(i.CustomName) ? def.Name : i.CustomName;

    /// <summary>The tag in words: "(temporary, bound)".</summary>
    public static string For(ItemDef def, InventoryItemDto i) =>
        Of(Sellable(def, i.SellPriceOverride, i.TradableOverride), Tradable(def, i.TradableOverride), IsTimed(i));

    public static string Of(bool sellable, bool tradable, bool timed)
    {
        var status = tradable ? "" : sellable ? "private" : "bound";
        return (timed, status) switch
        {
            (false, "") => "",
            (true, "") => "(temporary)",
            (false, _) => $"({status})",
            (true, _) => $"(temporary, {status})",
        };
    }

    /// <summary>The tag in letters, for rows: T for temporary, B for bound.</summary>
    public static string Letters(ItemDef def, InventoryItemDto i) => (IsTimed(i), Tradable(def, i.TradableOverride)) switch
    {
        (false, true) => "",
        (true, true) => "(T)",
        (false, false) => "(B)",
        (true, false) => "(T/B)",
    };

    /// <summary>The name that lists show.</summary>
    public static string RowName(ItemDef def, InventoryItemDto i)
    {
        var letters = Letters(def, i);
        return letters == "" ? Name(def, i) : $"{Name(def, i)} {letters}";
    }

    private static bool IsTimed(InventoryItemDto i) => i.ExpiresAtUtc.HasValue || i.WornSecondsLeft.HasValue;
}
