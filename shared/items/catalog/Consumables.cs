/*
 * Defines potions, buff scrolls, return and resurrection scrolls, stones and the SP bottle as rows
 * of fixed lists. The rows go through small helpers: Use builds the plain record, and Potion,
 * Mana, BuffPotion and BuffScroll change a few fields of it by with. What an item does when used
 * is named only by its skill id, so effects are not set here. A row may add its own with, which
 * wins over what the helper set.
 */
using static Game.Shared.ItemCatalog;
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>Everything that is drunk or read, except the scrolls that change an item.</summary>
internal static class Consumables
{
    /// <summary>
    /// Healing rows state their own cooldown in ticks, while mana rows leave it to the Mana helper.
    /// The last mana column reaches only the description, so it has to be kept in step with the
    /// skill by hand.
    /// </summary>
    public static IEnumerable<ItemDef> HealingAndManaPotions() =>
    [
        //                        name                       rarity    skill               cooldown  price
        Potion(MinorPotion,       "Common Healing Potion",   Common,   "pot_heal_minor",   100, 60),
        Potion(HealingPotion,     "Uncommon Healing Potion", Uncommon, "pot_heal",         100, 250),
        Potion(GreaterPotion,     "Rare Healing Potion",     Rare,     "pot_heal_greater", 200, 5000),
        Potion(InstantPotion,     "Instant Healing Potion",  Rare,     "pot_heal_instant", 600, 5000),

        //                            name                     rarity    skill               price  MP per second
        Mana(MinorManaPotion,   "Common Mana Potion",      Common,   "pot_mana_minor",   120,   20),
        Mana(ManaPotion,        "Uncommon Mana Potion",    Uncommon, "pot_mana",         500,   70),
        Mana(GreaterManaPotion, "Rare Mana Potion",        Rare,     "pot_mana_greater", 10000, 150),
    ];

    /// <summary>
    /// Overrides part the shop prices from Value: the elemental, holy and physical stones have a
    /// Value of 100 but cost 20000 to buy. The SP bottle pins both prices to the same 100,000,000
    /// and replaces the grade F that Use gives. BoundCopies looks up the two ultimate scrolls by id
    /// to make bound copies, so those ids must stay defined.
    /// </summary>
    public static IEnumerable<ItemDef> ScrollsAndStones() =>
    [
        Use(ScrollReturn, "Scroll of Return", Common, "use_scroll_return", 500),
        Use(ScrollReturnUltimate, "Ultimate Scroll of Return", Rare, "use_scroll_return_ult", 0) with
        {
            Tradable = false, BuyPriceOverride = NotSold, SellPriceOverride = 0,
        },
        Use(ScrollResurrect, "Scroll of Resurrection", Uncommon, "use_scroll_resurrect", 1500),
        Use(ScrollResurrectUltimate, "Ultimate Scroll of Resurrection", Rare, "use_scroll_resurrect_ult", 15000) with
        {
            BuyPriceOverride = NotSold,
        },
        Use(ElementalStone, "Elemental Stone", Rare, "", 100) with { BuyPriceOverride = 20000 },
        Use(HolyStone, "Holy Stone", Rare, "", 100) with { BuyPriceOverride = 20000 },
        Use(PhysicalStone, "Physical Stone", Rare, "", 100) with { BuyPriceOverride = 20000 },
        Use(SkillStone, "Skill Stone", Uncommon, "", 400) with { MaxStackOverride = 9999 },
        Use(SpBottle, "SP Bottle", Epic, "sp_bottle_use", 100_000_000) with
        {
            Grade = ItemGrade.S, BuyPriceOverride = 100_000_000, SellPriceOverride = 100_000_000, ConfirmOnUse = true,
        },
    ];

    /// <summary>
    /// Each of the three effects comes in two strengths, and each strength has its own skill id and
    /// price.
    /// </summary>
    public static IEnumerable<ItemDef> BuffPotions() =>
    [
        BuffPotion(SpeedPotionC, "Swift Potion (Lesser)",     Common,   "pot_swift_c",    1500),
        BuffPotion(SpeedPotionU, "Swift Potion (Greater)",    Uncommon, "pot_swift_u",    5000),
        BuffPotion(CastPotionC,  "Alacrity Potion (Lesser)",  Common,   "pot_alacrity_c", 1500),
        BuffPotion(CastPotionU,  "Alacrity Potion (Greater)", Uncommon, "pot_alacrity_u", 5000),
        BuffPotion(AtkPotionC,   "Fury Potion (Lesser)",      Common,   "pot_haste_c",    1500),
        BuffPotion(AtkPotionU,   "Fury Potion (Greater)",     Uncommon, "pot_haste_u",    5000),
    ];

    /// <summary>
    /// Rarity, price and trade limits are the same for all rows and sit in the helper. A scroll
    /// added here is offered in the buff scroll box only if BoxCatalog.BlessingBox lists it too.
    /// </summary>
    public static IEnumerable<ItemDef> BuffScrolls() =>
    [
        BuffScroll(SpeedScrollR,    "Scroll of Swift",     "scr_swift_r"),
        BuffScroll(CastScrollR,     "Scroll of Alacrity",  "scr_alacrity_r"),
        BuffScroll(AtkScrollR,      "Scroll of Fury",      "scr_haste_r"),
        BuffScroll(EvaScrollR,      "Scroll of Agility",   "scr_agility_r"),
        BuffScroll(MightScrollR,    "Scroll of Might",     "scr_patk_r"),
        BuffScroll(BulwarkScrollR,  "Scroll of Bulwark",   "scr_pdef_r"),
        BuffScroll(ForceScrollR,    "Scroll of Force",     "scr_matk_r"),
        BuffScroll(WardScrollR,     "Scroll of Ward",      "scr_mdef_r"),
        BuffScroll(AimScrollR,      "Scroll of Aim",       "scr_acc_r"),
        BuffScroll(BodyScrollM,     "Scroll of Body",      "scr_hp_m"),
        BuffScroll(SoulScrollM,     "Scroll of Soul",      "scr_mp_m"),
        BuffScroll(VigorScrollM,    "Scroll of Vigor",     "scr_hpreg_m"),
        BuffScroll(SerenityScrollM, "Scroll of Serenity",  "scr_mpreg_m"),
        BuffScroll(FocusScrollM,    "Scroll of Focus",     "scr_crit_m"),
        BuffScroll(FerocityScrollM, "Scroll of Ferocity",  "scr_critdmg_m"),
        BuffScroll(InsightScrollM,  "Scroll of Insight",   "scr_mcrit_m"),
        BuffScroll(FrenzyScrollM,   "Scroll of Frenzy",    "scr_frenzy_m"),
        BuffScroll(VampScrollM,     "Scroll of Vampirism", "scr_vamp_m"),
        BuffScroll(ResolveScrollM,  "Scroll of Resolve",   "scr_interrupt_m"),
    ];

    /// <summary>
    /// One potion for each rarity from Common to Mythic, the price rising from 750 to 50000.
    /// BoundCopies copies the Mythic one by its id.
    /// </summary>
    public static IEnumerable<ItemDef> DashPotions() =>
    [
        BuffPotion(DashPotionC, "Dash Potion (Lesser)",   Common,    "pot_dash_c", 750),
        BuffPotion(DashPotionU, "Dash Potion",            Uncommon,  "pot_dash_u", 2500),
        BuffPotion(DashPotionR, "Dash Potion (Greater)",  Rare,      "pot_dash_r", 6000),
        BuffPotion(DashPotionE, "Dash Potion (Superior)", Epic,      "pot_dash_e", 12500),
        BuffPotion(DashPotionL, "Dash Potion (Grand)",    Legendary, "pot_dash_l", 25000),
        BuffPotion(DashPotionM, "Dash Potion (Supreme)",  Mythic,    "pot_dash_m", 50000),
    ];

    /// <summary>
    /// The common base of every row: a consumable of grade F. Value is the base price, which a buy
    /// or sell override can replace.
    /// </summary>
    private static ItemDef Use(string id, string name, ItemRarity rarity, string skill, int value) =>
        new(id, name, EquipSlot.Consumable, ItemGrade.F, rarity, UseSkillId: skill, Value: value);

    /// <summary>
    /// Adds a cooldown to the plain record; MinorPotion, for instance, gets 100 ticks and
    /// InstantPotion 600.
    /// </summary>
    private static ItemDef Potion(string id, string name, ItemRarity rarity, string skill, int cooldownTicks, int value) =>
        Use(id, name, rarity, skill, value) with { PotionCooldownTicks = cooldownTicks };

    /// <summary>
    /// All mana potions share a cooldown of 300 ticks and the PvE limit. At 20 MP per second the
    /// text promises 300 MP over its 15 seconds.
    /// </summary>
    private static ItemDef Mana(string id, string name, ItemRarity rarity, string skill, int value, int mpPerSecond) =>
        Potion(id, name, rarity, skill, 300, value) with
        {
            PveOnly = true,
            Description = $"Restores {mpPerSecond} MP per second for 15s. Cannot be drunk while flagged for PvP.",
        };

    /// <summary>
    /// The sell price is forced to 0, so a potion with a Value of 1500 brings nothing back when
    /// sold.
    /// </summary>
    private static ItemDef BuffPotion(string id, string name, ItemRarity rarity, string skill, int value) =>
        Use(id, name, rarity, skill, value) with { SellPriceOverride = 0 };

    /// <summary>
    /// It cannot be traded and sells for 0, but the buy price is left alone, unlike in
    /// BoundCopies.Bound, which marks its copies as not sold.
    /// </summary>
    private static ItemDef BuffScroll(string id, string name, string skill) =>
        Use(id, name, Rare, skill, 36000) with { Tradable = false, SellPriceOverride = 0 };
}
