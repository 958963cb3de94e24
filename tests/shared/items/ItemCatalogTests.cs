/*
 * Checks the item tables against the box, recipe, shop, armour set and NPC tables, and pins
 * prices, stack sizes, labels and names to literal numbers. The tests that walk whole tables
 * collect what is wrong as text and assert that the collection is empty, so a failure lists the
 * broken rows by id. The theories look one item up by id and compare what the catalog computes for
 * it. Where a test needs an item that the tables lack, it builds one or copies one using `with`,
 * so the tests leave the catalog as it was and can run in any order.
 */
namespace Game.Shared.Tests;

/// <summary>The item tables as a whole: they hang together by ids, and one run names every id that leads nowhere.</summary>
public class ItemCatalogTests
{
    [Fact]
    public void EveryIdThatATableNamesExists()
    {
        // A sword that both sides list and neither makes.
        HashSet<string> known = ["sword1h_t20_rare", .. ItemCatalog.AllItems.Select(def => def.Id)];

        // Pairs whoever names an id with that id, so a single filter further down can judge boxes,
        // recipes and shops alike and still say where a bad id came from.
        var named = new List<(string By, string Id)>();
        foreach (var box in BoxCatalog.AllBoxes)
        {
            // A box is an item too, so its own id has to be known as well as the ids of its
            // entries.
            named.Add(("box", box.Id));
            named.AddRange(box.Entries.Select(entry => (box.Id, entry.ItemId)));
        }

        foreach (var recipe in RecipeCatalog.All)
        {
            named.Add((recipe.Id, recipe.OutputId));
            named.AddRange(recipe.Inputs.Select(input => (recipe.Id, input.ItemId)));
        }

        foreach (var shop in ShopCatalog.AllShops)
        {
            named.AddRange(shop.ItemIds.Select(id => (shop.NpcId, id)));
            // Rows is null for a shop without priced rows, and the empty list keeps such a shop
            // from throwing. The ids added here are those a buyer pays with, not those the shop
            // sells.
            named.AddRange((shop.Rows?.Values ?? []).SelectMany(row => row.Cost).Select(cost => (shop.NpcId, cost.ItemId)));
        }

        // An empty TeachesRecipeId means the item teaches nothing and is passed over. The three
        // queries are joined lazily and run only when the assertion reads them.
        var problems = named.Where(name => !known.Contains(name.Id)).Select(name => $"{name.By} names the unknown item {name.Id}")
            .Concat(ItemCatalog.AllItems
                .Where(def => def.TeachesRecipeId != "" && RecipeCatalog.Get(def.TeachesRecipeId) == null)
                .Select(def => $"{def.Id} teaches the unknown recipe {def.TeachesRecipeId}"))
            .Concat(ItemCatalog.AllItems
                .Where(def => !ItemCatalog.IconKeys.Contains(ItemCatalog.IconKey(def)))
                .Select(def => $"{def.Id} has no icon"));
        Assert.Empty(problems);
    }

    [Fact]
    public void EveryArmourSetCanBeCompleted()
    {
        // Pieces are matched by set id and slot together, because a set is complete only if its
        // own id turns up in each slot it asks for.
        var worn = ItemCatalog.AllItems.Where(def => def.Slot == EquipSlot.Armor).Select(def => (def.SetId, def.ArmorSlot)).ToHashSet();
        // The body piece must carry the set's own id. Other slots are looked up under
        // AccessorySetId when the set has one, so sets can share helmets or gloves while their
        // body pieces differ. A set without RequiredSlots is held to DefaultSlots.
        var missing =
            from set in ArmorSetCatalog.All
            from slot in set.RequiredSlots ?? ArmorSetCatalog.DefaultSlots
            let setId = slot == ArmorSlot.Body || set.AccessorySetId == "" ? set.Id : set.AccessorySetId
            where !worn.Contains((setId, slot))
            select $"{set.Id}: no {slot}";
        Assert.Empty(missing);
        // Pins the size of the table, so adding or removing a set means changing this number too.
        Assert.Equal(31, ArmorSetCatalog.All.Count);
    }

    [Fact]
    public void EveryTraderHasAShop()
    {
        var without = WorldMap.Npcs.Where(npc => npc.Role == NpcRole.Vendor && ShopCatalog.Get(npc.Id) == null).Select(npc => npc.Id);
        Assert.Empty(without);
    }

    // The server builds the same items in the same order.
    [Fact]
    public void TheCatalogKeepsItsOrder()
    {
        // Positions in this list stand for the catalog's order, which the landmarks sample at
        // points from its first item to its last.
        var ids = ItemCatalog.AllItems.Select(def => def.Id).ToList();
        string[] landmarks =
        [
            "potion_minor", "rune_exp_5", "rune_sinister", "scroll_common", "scroll_safe_s", "attrscroll_common",
            "recipe_craft_crafter_hammer_40", "quest_token_fox_pelt", "qi_ascension_rite", "sword1h_t1", "box_acc_t80",
            "sword1h_t1_common", "mat_iron", "part_sword1h_t40", "essence_d", "recipe_craft_sword1h_t40_100",
            "recipe_craft_potion_minor_100", "sword1h_t1_bound", "sword1h_t40_temp", "heavy_t20_mtemp", "box_common_jewel_t61",
        ];
        // IndexOf gives -1 for an absent id, which sorts it to the front and breaks the expected
        // order. Only the first landmark could go missing unnoticed that way, and the next
        // assertion covers it.
        Assert.Equal(landmarks, landmarks.OrderBy(ids.IndexOf));
        Assert.Equal(("potion_minor", "box_common_jewel_t61"), (ids[0], ids[^1]));
    }

    /// <summary>
    /// Selling brings half the value, rounded down (169,715 gives 84,857), but value alone does not
    /// settle either price: training_sword has value 20, costs 400 and sells for 0, while essence_a
    /// has a buy price of -1 and still sells for half.
    /// </summary>
    [Theory]
    [InlineData("sword1h_t1", 169_715, 169_715, 84_857)]
    [InlineData("sword1h_t61_common", 2_700_000, 2_700_000, 1_350_000)]
    [InlineData("bow_t80", 600_000_000, 600_000_000, 300_000_000)]
    [InlineData("ring_t20", 130_000, 130_000, 65_000)]
    [InlineData("training_sword", 20, 400, 0)]
    [InlineData("broken_ring", 30, 30, 15)]
    [InlineData("essence_a", 25_000, -1, 12_500)]
    [InlineData("potion_minor", 60, 60, 30)]
    [InlineData("quest_mark_of_faith", 0, -1, 0)]
    public void ItemsHaveThePricesThatTheServerCharges(string id, int value, int buy, int sell)
    {
        var def = ItemCatalog.Get(id)!;
        Assert.Equal((value, buy, sell), (def.Value, ItemCatalog.BuyPrice(def), ItemCatalog.SellPrice(def)));
    }

    /// <summary>
    /// A float has 24 significant bits, so above 16,777,216 it skips whole numbers. 22,950,001 lies
    /// midway between two floats and becomes 22,950,000; 37,799,999 becomes 37,800,000, as the step
    /// there is 4. Pricing in int or double would miss these figures.
    /// </summary>
    [Theory]
    [InlineData(ItemRarity.Legendary, 61, 22_950_001, 22_950_000)]
    [InlineData(ItemRarity.Uncommon, 76, 29_700_001, 29_700_000)]
    [InlineData(ItemRarity.Rare, 76, 37_799_999, 37_800_000)]
    public void DearGearIsPricedThroughSinglePrecision(ItemRarity rarity, int level, int value, int buy)
    {
        // Only rarity and level change on the copy, so DefaultValue has to work from those. Value
        // is then set by hand, since the copy still carries the plain sword's value and BuyPrice
        // would start from that.
        var def = ItemCatalog.Get("sword1h_t1")! with { Rarity = rarity, ItemLevel = level };
        Assert.Equal(value, ItemCatalog.DefaultValue(def));
        Assert.Equal(buy, ItemCatalog.BuyPrice(def with { Value = value }));
    }

    /// <summary>
    /// Several qualities can be cut from one name, and case matters: "(rare)" stays. "(Set)" and
    /// "(E)" are not qualities, and "Greater" stays on a scroll although "Grand" goes from a
    /// potion.
    /// </summary>
    [Theory]
    [InlineData("Healing Potion (Rare)", "Healing Potion")]
    [InlineData("Axe (Rare) (Bound)", "Axe")]
    [InlineData("Axe (rare)", "Axe (rare)")]
    [InlineData("Sword (Set)", "Sword (Set)")]
    [InlineData("Grand Mana Potion", "Mana Potion")]
    [InlineData("Greater Scroll of Enchant (E)", "Greater Scroll of Enchant (E)")]
    public void NamesAreShownWithoutTheirQuality(string authored, string shown)
    {
        var def = ItemCatalog.WithoutQualifier(new ItemDef("x", authored, EquipSlot.Consumable, ItemGrade.F, ItemRarity.Rare));
        // BarName keeps the authored name only when something was cut from it, and is empty
        // otherwise.
        Assert.Equal((shown, shown == authored ? "" : authored), (def.Name, def.BarName));
    }

    [Theory]
    [InlineData("potion_minor", 999)]
    [InlineData("scroll_return", 99)]
    [InlineData("skill_stone", 9999)]
    [InlineData("mat_iron", 9999)]
    [InlineData("quest_mark_of_faith", 1_000_000)]
    [InlineData("recipe_refine_alloy_100", 99)]
    [InlineData("rune_war", 1)]
    [InlineData("sword1h_t1", 1)]
    [InlineData("box_mentor_armor_t20", 1)]
    [InlineData("box_common_weapon_t1", 1)]
    public void StacksFollowTheKindOfItem(string id, int most) => Assert.Equal(most, ItemCatalog.Get(id)!.MaxStack);

    /// <summary>
    /// Icon and tab are decided separately: a recipe sheet has the box icon yet stands on the Use
    /// tab.
    /// </summary>
    [Theory]
    [InlineData("sword1h_t76", "A", "sword", ItemCategory.Gear)]
    [InlineData("staff_t40", "D", "staff", ItemCategory.Gear)]
    [InlineData("essence_b", "B", "material", ItemCategory.Mats)]
    [InlineData("box_mentor_weapon_t80", "S", "box", ItemCategory.Boxes)]
    [InlineData("box_newbie", "-", "box", ItemCategory.Boxes)]
    [InlineData("recipe_craft_ring_t40_100", "-", "box", ItemCategory.Use)]
    [InlineData("potion_mana", "-", "mana_potion", ItemCategory.Use)]
    [InlineData("qi_ascension_rite", "-", "quest", ItemCategory.Quest)]
    public void ItemsAreLabelledAndSorted(string id, string grade, string icon, ItemCategory tab)
    {
        var def = ItemCatalog.Get(id)!;
        Assert.Equal((grade, icon, tab), (ItemCatalog.GradeLabel(def), ItemCatalog.IconKey(def), ItemCatalog.CategoryOf(def)));
    }

    /// <summary>
    /// An empty `row` stands for the plain catalog name. An empty custom name counts as none, and
    /// when both marks apply they share one bracket, T before B.
    /// </summary>
    [Theory]
    [InlineData(null, null, false, "")]
    [InlineData(null, false, false, "Ferrite Blade (B)")]
    [InlineData("Old Friend", null, true, "Old Friend (T)")]
    [InlineData("", false, true, "Ferrite Blade (T/B)")]
    public void AHeldItemShowsWhetherItIsTimedOrBound(string? name, bool? tradable, bool timed, string row)
    {
        var def = ItemCatalog.Get("sword1h_t1")!;
        // Zero seconds left still marks the item as timed; only null means it has no timer.
        var held = new InventoryItemDto(Guid.Empty, def.Id, false, 0, 1, null,
            CustomName: name, TradableOverride: tradable, WornSecondsLeft: timed ? 0 : null);
        Assert.Equal(row == "" ? def.Name : row, ItemTag.RowName(def, held));
        // The rows pass only null and false: null must leave the sword sellable, false must bar
        // it.
        Assert.Equal(tradable == null, ItemTag.Sellable(def, null, tradable));
    }
}
