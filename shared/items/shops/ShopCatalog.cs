using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>What every shop sells. The shops of the outer towns are copies of those in the starting town.</summary>
public static class ShopCatalog
{
    public const string PotionMerchant = "merchant_potions";
    public const string GearMerchant = "merchant_gear";
    public const string ArmorMerchant = "merchant_armor";
    public const string EssenceMerchant = "merchant_essence";

    private const string RecipeMerchant = "craft_master";
    private const int MaxBoxDepth = 3;

    private static readonly Lazy<OrderedDictionary<string, ShopDef>> Shops = new(Build);

    public static IReadOnlyCollection<ShopDef> AllShops => Shops.Value.Values;

    public static ShopDef? Get(string? npcId) => npcId == null ? null : Shops.Value.GetValueOrDefault(npcId);

    public static bool Sells(string? npcId, string itemId) => Get(npcId) is { } shop && shop.ItemIds.Contains(itemId);

    /// <summary>A box belongs to every tab that something in it belongs to.</summary>
    public static bool InTab(ShopTab tab, ItemDef def) => InTab(tab, def, 0);

    /// <summary>Whether a shop takes items rather than money.</summary>
    public static bool ItemPriced(ShopDef shop) => shop.EssenceOnly || shop.Rows != null;

    public static ShopRow? ItemPrice(ShopDef shop, ItemDef def)
    {
        if (!shop.EssenceOnly)
            return shop.Rows?.GetValueOrDefault(def.Id);

        return Crafting.EssenceShopPrice(def) is { } price
            ? new ShopRow([.. price.Select(essence => new ShopCost(essence.EssenceId, essence.Qty))])
            : null;
    }

    private static bool InTab(ShopTab tab, ItemDef def, int depth) =>
        depth <= MaxBoxDepth && def.Slot == EquipSlot.Box && BoxCatalog.Get(def.Id) is { Entries.Length: > 0 } box
            ? box.Entries.Any(entry => ItemCatalog.Get(entry.ItemId) is { } item && InTab(tab, item, depth + 1))
            : tab.Holds(def);

    private static OrderedDictionary<string, ShopDef> Build()
    {
        // The plain gear that merchants keep: the first grades only.
        var gear = AllItems
            .Where(def => def.ItemLevel is 1 or 20 or 40 && def.Rarity == ItemRarity.Mythic
                && Crafting.IsGearSlot(def.Slot) && IsBaseTier(def.Id))
            .OrderBy(def => def.ItemLevel)
            .ThenBy(def => (int)def.Slot)
            .ThenBy(def => def.Name, StringComparer.Ordinal)
            .ToList();

        var shops = new OrderedDictionary<string, ShopDef>(StringComparer.OrdinalIgnoreCase);
        foreach (var shop in (ShopDef[])[Apothecary(), Armsmaster(gear), Outfitter(gear), Assayer(), MasterCrafter(), MentorShelf()])
            shops[shop.NpcId] = shop;

        // "merchant_gear_<town>" sells what "merchant_gear" sells.
        foreach (var npc in WorldMap.Npcs)
        {
            if (npc.Role is not (NpcRole.Vendor or NpcRole.CraftMaster) || shops.ContainsKey(npc.Id))
                continue;

            var end = npc.Id.LastIndexOf('_');
            if (end >= 1 && shops.TryGetValue(npc.Id[..end], out var original))
                shops[npc.Id] = original with { NpcId = npc.Id };
        }

        return shops;
    }

    private static ShopDef Apothecary() => new(PotionMerchant, "Apothecary",
        [
            MinorPotion, HealingPotion, MinorManaPotion, ManaPotion, SpeedPotionC, CastPotionC, AtkPotionC, BoxBuffScrolls,
            ScrollReturn, ScrollResurrect, SkillStone, ElementalStone, HolyStone, PhysicalStone,
            BoxWarRune1h, BoxWarRune2h, BoxSpellRune1h, BoxSpellRune2h, FourthClassKey,
        ],
        Tabs:
        [
            new("Potions", IsPotionWare),
            new("Scrolls", IsScrollWare),
            new("Misc", def => !IsPotionWare(def) && !IsScrollWare(def)),
        ]);

    private static ShopDef Armsmaster(List<ItemDef> gear) => new(GearMerchant, "Armsmaster — Weapons",
        [
            TrainingSword, TrainingWand,
            .. gear.Where(def => def.Slot == EquipSlot.Weapon).Select(def => def.Id),
            .. TempGearTiers.Select(TempWeaponBoxId),
        ],
        Tabs:
        [
            new("Sword", def => Wields(def, WeaponType.Sword) || Wields(def, WeaponType.TwoHandedSword)),
            new("Blunt", def => Wields(def, WeaponType.Blunt) || Wields(def, WeaponType.TwoHandedBlunt)),
            new("Magic", IsMagicWare),
            new("Bow/Dual", def => Wields(def, WeaponType.Bow) || Wields(def, WeaponType.Dual)),
        ]);

    private static ShopDef Outfitter(List<ItemDef> gear) => new(ArmorMerchant, "Outfitter — Armor & Jewels",
        [
            TrainingLeather, TrainingRobe, BrokenEarring, BrokenRing, BrokenNecklace, WoodenShield,
            .. gear.Where(def => def.Slot != EquipSlot.Weapon).Select(def => def.Id),
            .. TempGearTiers.Select(TempArmorBoxId),
        ],
        Tabs:
        [
            new("Body", def => def is { Slot: EquipSlot.Armor, ArmorSlot: ArmorSlot.Body }),
            new("Pieces", def => def is { Slot: EquipSlot.Armor, ArmorSlot: ArmorSlot.Head or ArmorSlot.Gloves or ArmorSlot.Boots }),
            new("Shield", def => def.Slot == EquipSlot.Shield),
            new("Jewels", def => def.Slot == EquipSlot.Jewel),
        ]);

    private static ShopDef Assayer() => new(EssenceMerchant, "Assayer — Cobalt for Essence",
        [
            .. AllItems
                .Where(def => Crafting.EssenceShopPrice(def) != null)
                .OrderBy(def => (int)def.Slot)
                .ThenBy(def => def.Name, StringComparer.Ordinal)
                .Select(def => def.Id),
        ],
        EssenceOnly: true,
        Tabs:
        [
            new("Armor", def => def.Slot is EquipSlot.Armor or EquipSlot.Shield),
            new("Jewels", def => def.Slot == EquipSlot.Jewel),
            new("Weapons", def => def.Slot == EquipSlot.Weapon),
        ]);

    // Refining first, then consumables, then gear.
    private static ShopDef MasterCrafter()
    {
        var books = AllItems
            .Where(def => def.RecipePercent == 100 && Taught(def) is { QuestOnly: false } recipe && MasterSells(recipe))
            .OrderBy(def => Taught(def)!.Refine ? 0 : Taught(def)!.IsGear ? 2 : 1)
            .ThenBy(def => Taught(def)!.GearItemLevel)
            .ThenBy(def => Taught(def)!.UnlockLevel)
            .ThenBy(def => def.Name, StringComparer.Ordinal);
        return new ShopDef(RecipeMerchant, "Master Crafter — Recipes", [.. books.Select(def => def.Id)]);

        static Recipe? Taught(ItemDef book) => RecipeCatalog.Get(book.TeachesRecipeId);
    }

    private static bool MasterSells(Recipe recipe) =>
        recipe.IsGear
            ? Crafting.MasterSellsRecipeFor(recipe.GearItemLevel)
            : recipe.Refine || Crafting.MasterSellsGeneric(recipe.OutputId);

    private static ShopDef MentorShelf()
    {
        var rows = new OrderedDictionary<string, ShopRow>(StringComparer.Ordinal);
        foreach (var (itemId, row) in MentorShop.Rows())
            rows.Add(itemId, row);

        return new ShopDef(MentorShop.StewardId, "Mentor Steward — Certificates",
            [.. rows.Keys],
            Tabs:
            [
                new("Runes", def => def.Slot == EquipSlot.Rune),
                new("Weapons", def => def.Slot == EquipSlot.Weapon),
                new("Armor", def => def.Slot is EquipSlot.Armor or EquipSlot.Shield),
                new("Jewels", def => def.Slot == EquipSlot.Jewel),
                new("Supplies", def => def.Slot is EquipSlot.Consumable or EquipSlot.Scroll),
            ],
            Rows: rows);
    }

    private static bool IsPotionWare(ItemDef def) =>
        def.Slot == EquipSlot.Consumable && def.Id.StartsWith("potion_", StringComparison.Ordinal);

    private static bool IsScrollWare(ItemDef def) =>
        def.Slot == EquipSlot.Scroll
        || (def.Slot == EquipSlot.Consumable && def.Id.StartsWith("scroll_", StringComparison.Ordinal));

    private static bool IsMagicWare(ItemDef def) =>
        def.Slot == EquipSlot.Weapon && (def.IsMagicWeapon || def.Id == TrainingWand);

    private static bool Wields(ItemDef def, WeaponType type) =>
        def.Slot == EquipSlot.Weapon && !IsMagicWare(def) && def.WeaponType == type;
}
