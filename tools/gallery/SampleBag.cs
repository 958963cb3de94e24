/*
 * Supplies a filled inventory, gold, drop rows and three NPC dialogs for gallery pages, from fixed
 * sample values and the game's catalogs. Tell and the Meet methods push into the SampleEvening
 * they are given, while Items and DropsOf only return data for the caller to show or push. Nothing
 * is kept between calls except the three public ids, through which a page can point at one certain
 * item of the list.
 */
using Game.Shared;

namespace Game.Gallery;

/// <summary>What a character has gathered by the middle of the game, and the people to trade with.</summary>
internal static class SampleBag
{
    public static readonly Guid Sword = Id(1), Ring = Id(2), Bow = Id(3);

    private static Guid Id(int number) => new(number, 7, 7, new byte[8]);

    /// <summary>
    /// Gives the same ids on every call, because an id follows from the item's place in the list.
    /// Reordering or inserting entries changes the ids after them.
    /// </summary>
    public static InventoryItemDto[] Items()
    {
        List<InventoryItemDto> items =
        [
            new(Sword, "sword1h_t40", Equipped: false, Enchant: 5, Quantity: 1, [new(AttributeType.PhysicalAttackPercent, 4)]),
            new(Ring, "ring_t40", false, 3, 1, null),
            new(Bow, "bow_t61", false, 0, 1, null, TradableOverride: false),
        ];
        foreach (var id in (string[])["sword2h_t20", "heavy_t20", "helm_t20", "gloves_t20", "boots_t20", "ring_t20", "earring_t20", "necklace_t20", "ring_t1"])
            items.Add(New(id) with { Equipped = true });
        foreach (var id in (string[])["staff_t52", "duals_t76", "robe_t80", "light_t40", "shield_t40", "earring_t61", "sword1h_t1", "training_wand", "rune_war"])
            items.Add(New(id));
        (string, int)[] stacks =
        [
            ("potion_minor", 132), ("potion_healing", 48), ("potion_mana", 12_345), ("potion_speed_c", 3), ("scroll_return", 5), ("sp_bottle", 1),
            ("scroll_speed_r", 7), ("box_treasure", 4), ("box_buff_scrolls", 1), ("essence_d", 1143), ("essence_b", 60), ("mat_iron", 820), ("mat_gem", 64),
            ("mat_thread", 9999), ("rune_title_colour", 1), ("scroll_uncommon", 3), ("scroll_safe_d", 1), ("attrscroll_common", 2),
        ];
        foreach (var (id, count) in stacks)
            items.Add(New(id) with { Quantity = count });
        // Filtering comes last, so an entry that ItemCatalog lacks leaves a gap in the ids and
        // shifts no other. The three fixed items can drop out here too.
        return [.. items.Where(item => ItemCatalog.Get(item.DefId) != null)];

        // Reads the list's present length, so each result has to be added before the next call.
        // The first one finds three items and gets Id(13); the offset of 10 keeps clear of ids 1
        // to 3.
        InventoryItemDto New(string id) => new(Id(items.Count + 10), id, false, 0, 1, null);
    }

    public static void Tell(SampleEvening evening)
    {
        evening.Push(Pushes.Inventory, new InventoryUpdate(Items(), ["mat_gem", Bow.ToString()], [2, 0, 1, 0]));
        evening.Push(Pushes.Gold, new GoldUpdate(1_284_220, 35));
    }

    /// <summary>
    /// Select runs after Where, so i counts this item's rows only: rows 0, 5 and 10 are champions,
    /// and row 1 alone carries a note. A BaseChance of 0.0125 is written as 1.25 percent, with
    /// three decimals at most. An item outside the catalog shows its id as its name.
    /// </summary>
    public static DropLookupResult DropsOf(string itemId) => new(itemId,
    [
        new(itemId, ItemCatalog.Get(itemId)?.Name ?? itemId,
        [
            .. DropIndex.Build().Sources.Where(source => source.ItemId == itemId).Select((source, i) => new DropLookupRow(
                source.MobName, source.MinLevel, source.MaxLevel, i % 5 == 0 ? "Champion" : "Normal", i % 5 == 0 ? 1 : 0, source.Location,
                source.BaseChance, $"{source.BaseChance * 100:0.###}%", i == 1 ? "only at night" : "")),
        ]),
    ]);

    /// <summary>Somebody with a shop.</summary>
    public static void MeetVendor(SampleEvening evening, string shopId = "merchant_potions")
    {
        var shop = ShopCatalog.Get(shopId)!;
        // A ware without an ItemPrice gets null for its costs. An unknown shop, or a ware that
        // ItemCatalog lacks, ends in an exception.
        var wares = shop.ItemIds.Select(id => ItemCatalog.Get(id)!).Select(def => new ShopItemDto(
            def.Id, def.Name, ItemCatalog.BuyPrice(def), ItemCatalog.PlatinumPrice(def),
            ShopCatalog.ItemPrice(shop, def)?.Cost.Select(cost => new ItemCostDto(cost.ItemId, ItemCatalog.Get(cost.ItemId)!.Name, cost.Qty)).ToArray()));
        Meet(evening, new("Apothecary Miren", "Vendor", [], [], [], [], new(shop.Title, [.. wares], shopId)));
    }

    public static void MeetGatekeeper(SampleEvening evening) => Meet(evening, new("Gatekeeper Pell", "Teleporter", [], [], [], [], Teleport: new(
    [
        new("a", "Ridgeback Run", 0, 1, 5, "Pups and their mothers", "The Hollow Meadows"),
        new("b", "Old Mill", 120, 5, 9, "Bandits, and a well", "The Hollow Meadows"),
        new("c", "Cinder Steps", 4800, 20, 27, "Hot underfoot", "Emberfall"),
        new("d", "Highgate", 2_400_000, Description: "City"),
    ])));

    /// <summary>
    /// Fills many sections of one dialog at once. The two arrays of a class change run in parallel,
    /// one flag per required item, and Meets has to agree with them: Warrior has true and false, so
    /// it is false.
    /// </summary>
    public static void MeetMaster(SampleEvening evening) => Meet(evening, new(
        "Master Oduin", "ClassChange",
        Offered: [Quest("q1", "The Missing Ledger", 0, 0)],
        Turnable: [Quest("q2", "Ten Ridgeback Pelts", 10, 10)],
        InProgress: [Quest("q3", "A Word with the Elder", 2, 5)],
        ClassChanges:
        [
            new(13, "Knight", Meets: true, ["Knight Trial Token"], [true], "Sword, shield and a steady hand."),
            new(14, "Warrior", Meets: false, ["Warrior Trial Token", "Warrior's Proof"], [true, false], "Two hands and no regrets."),
        ],
        Warehouse: true, CraftMaster: new(false, 0), Anvil: true, SpExchange: new(500_000, 100_000, 450_000, 812_000, 1_284_220, true),
        Subclass: new(2, 1, 4, 1, 50_000_000, 0, false, true, false,
            [new(101, "Sentinel", Race.Human, "Holds the line.", "Tank", ["Sigil of Iron", "Sigil of Oak"], 2, 40, true)], [new(1, "Ranger", 52, true)]),
        SkillReset: new([new("strike", "Strike", 4, 12_000), new("might", "Might", 1, 0)])));

    private static QuestSummary Quest(string id, string name, int done, int needed) => new(id, name, "", "", 0, 1, done, needed, false, false, "", false);

    private static void Meet(SampleEvening evening, NpcDialog dialog)
    {
        // The same id as SampleEvening gives its third entity, so the talk is with somebody who
        // stands in the world, whatever name the dialog carries.
        evening.Boot.Movement.TalkToNpc(new(3, 0, 0, new byte[8]));
        evening.Push(Pushes.Dialog, dialog);
    }
}
