using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The colours by which items are told apart, and the words that every item window uses.</summary>
internal static class ItemLook
{
    public static readonly Color Gold = new(0.95f, 0.82f, 0.35f);
    public static readonly Color Destroys = new(0.42f, 0.2f, 0.2f, 0.95f);
    public static readonly Color BreaksDown = new(0.32f, 0.18f, 0.44f, 0.95f);
    public static readonly Color Locked = new(0.52f, 0.36f, 0.1f, 0.95f);

    /// <summary>The tabs where items change hands; quest items have none there.</summary>
    public static readonly ItemCategory[] StockCategories = [ItemCategory.All, ItemCategory.Gear, ItemCategory.Use, ItemCategory.Boxes, ItemCategory.Mats];

    // In the order of GradePenalty.GradeNames, F to S.
    private static readonly Color[] Grades =
    [
        new(0.62f, 0.76f, 0.6f), new(0.3f, 0.76f, 0.32f), new(0.62f, 0.74f, 0.84f), new(0.32f, 0.52f, 1),
        new(1, 0.88f, 0.25f), new(1, 0.55f, 0.15f), new(1, 0.3f, 0.35f),
    ];

    /// <summary>What has a grade is coloured by it, a box by its best; everything else by its rarity.</summary>
    public static Color ColourOf(ItemDef def)
    {
        var best = ItemCatalog.GradeLabel(def).Split('/')[0];
        for (var i = 0; i < Grades.Length; i++)
            if (GradePenalty.GradeNames[i] == best)
                return Grades[i];
        return ColourOf(def.Rarity);
    }

    public static Color ColourOf(ItemRarity rarity) => rarity switch
    {
        ItemRarity.Uncommon => new(0.45f, 0.78f, 1),
        ItemRarity.Rare => new(1, 0.84f, 0.2f),
        ItemRarity.Epic => new(0.72f, 0.45f, 1),
        ItemRarity.Legendary => new(1, 0.5f, 0.15f),
        ItemRarity.Mythic => new(1, 0.3f, 0.35f),
        _ => new(0.85f, 0.85f, 0.85f),
    };

    /// <param name="text">Marked-up text.</param>
    public static string Coloured(string text, ItemRarity rarity) => Markup.Colored(text, ColourOf(rarity));

    /// <summary>"+3 Longsword", as marked-up text: owners may have named the item themselves.</summary>
    public static string NameOf(ItemDef def, InventoryItemDto item) => Enchanted(item.Enchant, ItemTag.Name(def, item));

    /// <summary>The same for a name that came from the server or a player.</summary>
    public static string Enchanted(int enchant, string name) => (enchant > 0 ? $"+{enchant} " : "") + Markup.Literal(name);

    /// <summary>A stack in a list, in the colour of its rarity: "+3 Longsword", "Arrow   x200".</summary>
    public static string StackOf(ItemDef def, InventoryItemDto item) =>
        Coloured(Enchanted(item.Enchant, ItemTag.RowName(def, item)), def.Rarity) + (item.Quantity >= 2 ? $"   x{item.Quantity}" : "");

    /// <summary>A small grey line below another text.</summary>
    public static string Small(string text) => $"\n<size=12><color=#9AA3AD>{text}</color></size>";

    /// <summary>The name of an essence or material.</summary>
    public static string NameOf(string itemId) => ItemCatalog.Get(itemId) is { Name.Length: > 0 } def ? def.Name : itemId;
}
