namespace Game.Shared;

/// <summary>
/// Every item of the game. The catalog builds itself on first use; the order of its items is part of the data,
/// because the server builds the same one.
/// </summary>
public static partial class ItemCatalog
{
    internal const int NotSold = -1; // As a buy price.

    private static readonly Lazy<OrderedDictionary<string, ItemDef>> ById = new(BuildCatalog);

    /// <summary>By id, in the order of the catalog.</summary>
    public static IReadOnlyDictionary<string, ItemDef> All => ById.Value;

    public static IReadOnlyCollection<ItemDef> AllItems => ById.Value.Values;

    public static ItemDef? Get(string? id) => id == null ? null : ById.Value.GetValueOrDefault(id);

    /// <summary>The name of an item, or its id when there is no such item any more.</summary>
    public static string NameOf(string id) => Get(id)?.Name ?? id;

    public static IEnumerable<ItemDef> OfType(ItemType type) => AllItems.Where(def => def.Type == type);

    public static IEnumerable<ItemDef> OfSubtype(ItemSubtype subtype) => AllItems.Where(def => def.Subtype == subtype);

    /// <summary>The variant of a plain tier item at a rarity, or the item itself where there is none.</summary>
    public static string QualityId(string mythicId, ItemRarity rarity)
    {
        if (rarity == ItemRarity.Mythic)
            return mythicId;

        var variant = $"{mythicId}_{rarity.ToString().ToLowerInvariant()}";
        return Get(variant) != null ? variant : mythicId;
    }

    // While this runs the catalog cannot be read. Generated families get the items made before them instead.
    private static OrderedDictionary<string, ItemDef> BuildCatalog()
    {
        List<ItemDef> items =
        [
            .. Consumables.HealingAndManaPotions(),
            .. Runes.DamageRunes(),
            .. Runes.RuneBoxes(),
            .. Runes.WayfarerRunes(),
            .. Runes.WayfarerSupplies(),
            .. Runes.RewardChannelRunes(),
            .. Runes.PenaltyRunes(),
            .. StarterItems.ChoicesAndCertificates(),
            .. Consumables.ScrollsAndStones(),
            .. Consumables.BuffPotions(),
            .. Consumables.BuffScrolls(),
            .. Consumables.DashPotions(),
            .. StarterItems.TrainingGear(),
            .. StarterItems.StarterBoxes(),
            .. ItemScrolls.EnchantScrolls(),
            .. ItemScrolls.AttributeScrolls(),
            .. QuestItems.Proofs(),
            .. QuestItems.CraftersTrial(),
            .. QuestItems.HuntingTrophies(),
            .. QuestItems.ClassChangeItems(),
            QuestItems.AscensionRite(),
        ];

        List<ItemDef> tiered = [.. TieredWeapons.All(), .. TieredArmor.All()];
        items.AddRange(tiered);
        items.AddRange(TieredArmor.CommonCopies(tiered));
        items.AddRange(CraftingItems.Materials());
        items.AddRange(CraftingItems.Parts(tiered));
        items.AddRange(CraftingItems.Essences());
        items.AddRange(CraftingItems.VolcanicMaterials());
        items.AddRange(RecipeBooks.ForGear(tiered));

        // The families below copy single items or make books and boxes for them.
        var byId = items.DistinctBy(def => def.Id).ToDictionary(def => def.Id);
        items.AddRange(RecipeBooks.ForGenerics(byId));
        items.AddRange(RecipeBooks.ForRefining(byId));
        items.AddRange(BoundCopies.All(byId));
        items.AddRange(TempGear.All(byId));
        items.AddRange(MentorWares.All(byId));
        items.AddRange(CommonBoxes.All(byId));

        var all = new OrderedDictionary<string, ItemDef>(items.Count, StringComparer.Ordinal);
        foreach (var item in items)
        {
            var def = WithoutQualifier(item);
            if (def.Value < 1)
                def = def with { Value = DefaultValue(def) };
            if (!all.TryAdd(def.Id, def))
            {
                throw new InvalidOperationException(
                    $"Duplicate item id '{def.Id}' ({def.Name} collides with {all[def.Id].Name}).");
            }
        }

        return all;
    }
}
