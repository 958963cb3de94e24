namespace Game.Shared;

public static class StackLimits
{
    /// <summary>How many of an item fit into one bag slot, by the item's kind.</summary>
    public static int For(ItemDef def) => def.Slot switch
    {
        EquipSlot.Consumable when def.PotionCooldownTicks >= 1 => 999,
        EquipSlot.Consumable => ItemCatalog.IsBuffScroll(def) ? 9 : 99,
        EquipSlot.QuestItem => 1_000_000,
        EquipSlot.Material => 9999,
        _ => 99,
    };
}
