using Game.Shared;

namespace Game.Client;

/// <summary>Which picture shows an item. Materials have finer ones than their kind alone would tell.</summary>
internal static class ItemPictures
{
    // Beginnings of ids, without "mat_".
    private static readonly string[] Materials = ["iron", "thread", "wood", "leather", "gem", "nightsilver", "nightsilk", "alloy", "volcanic", "essence", "part"];

    public static string KeyOf(ItemDef? def)
    {
        if (def != null && ItemCatalog.IsRecipeBook(def))
            return "recipe";
        if (def is not { Slot: EquipSlot.Material })
            return ItemCatalog.IconKey(def);
        var name = def.Id.StartsWith("mat_", StringComparison.Ordinal) ? def.Id[4..] : def.Id;
        return Array.Find(Materials, material => name.StartsWith(material, StringComparison.Ordinal)) ?? ItemCatalog.IconKey(def);
    }
}
