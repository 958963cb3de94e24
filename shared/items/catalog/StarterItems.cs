/*
 * Defines the items a character gets early on, together with choice boxes, weak training gear,
 * broken jewels and the tickets earned later. Three public methods return ready lists and keep no
 * state. Small helpers fix the trade and price rules of each family, and the callers add stats or
 * extra flags with with-expressions. Entries whose rules fit no family are constructed directly.
 * The descriptions state rewards and choices that this code does not enforce.
 */
using static Game.Shared.ItemCatalog;
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>What a new character starts with and chooses from, and the tickets and certificates earned later.</summary>
internal static class StarterItems
{
    /// <summary>
    /// Numbers in these texts are mostly typed by hand, so a change to the payouts must be repeated
    /// here; the subclass level alone is read from its constant. By the graduation text, a mentor
    /// present at neither 20 nor 40 receives 10 - 1 - 3 = 6. The colour rune differs from its
    /// neighbours: it has a value of 40000 and no trade or price overrides.
    /// </summary>
    public static IEnumerable<ItemDef> ChoicesAndCertificates() =>
    [
        new(BoxNewbieArmorChoice, "Newbie Armor Set", EquipSlot.Box, ItemGrade.F, Common,
            Tradable: false, SellPriceOverride: 0,
            Description: "Choose ONE: a Fighter (light) or Mage (robe) armor set."),
        new(BoxNewbieRuneChoice, "Newbie Rune", EquipSlot.Box, ItemGrade.F, Common,
            Tradable: false, SellPriceOverride: 0,
            Description: "Choose ONE: a 1-day War Rune (physical) or Spell Rune (magic) rune box."),
        new(BoxDailyRuneChoice, "Rune Box (1h) — Daily", EquipSlot.Box, ItemGrade.F, Common,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0,
            Description: "Choose ONE: a 1-hour War Rune (physical) or Spell Rune (magic) rune box. Untradable — the Apothecary gives "
                + "these out, she does not sell them."),
        new(TitleColorRune, TitleRuneName, EquipSlot.Consumable, ItemGrade.F, Uncommon,
            Value: 40000, NoAttributes: true,
            Description: "Keep it to earn the right to colour the title you wrote, and use it to pick the colour."),
        Ticket(SubclassTicket, "Subclass Ticket", EquipSlot.Consumable, Mythic,
            "Use it to open one more subclass slot. Three are earned — your main's 4th class, then your first and second "
            + $"subclasses reaching level {ThirdClassCatalog.SubclassLevel} — and the rest are bought from a class master.") with
        {
            ConfirmOnUse = true,
        },
        Ticket(BondCertificate, "Bond Certificate", EquipSlot.QuestItem, Rare,
            "Earned through a mentor's bond: a mentee is paid 150 / 300 / 550 on reaching level 20 / 40 / 76, the mentor "
            + "15 / 30 / 55. Spent at the mentor shop. Bound to this character."),
        Ticket(GraduationCertificate, "Graduation Certificate", EquipSlot.QuestItem, Epic,
            "A mentor's reward when a mentee graduates at level 76: 10, less 1 if you were not their mentor at 20 and 3 if "
            + "not at 40. Spent at the mentor shop. Bound to this character."),
    ];

    /// <summary>
    /// Each helper call sets identity and price rules, and the with-expression after it adds the
    /// stats that suit the slot. The numbers sit at or below the first tier of real gear: the
    /// leather has 35 defence where the level 1 light body has 86, while the shield equals the
    /// first rung of the tiered shields. The sword and wand mirror each other, with 6 and 5 attack
    /// against 5 and 7 magic attack.
    /// </summary>
    public static IEnumerable<ItemDef> TrainingGear() =>
    [
        Training(WoodenShield, "Wooden Shield", EquipSlot.Shield,
            "A strapped plank. It stops about as much as you would expect.") with
        {
            BlockChance = 0.1f, BlockReduction = 0.1f, ShieldCritDefense = 0.03f, ShieldEvasionPenalty = 3,
        },
        Training(TrainingSword, "Training Sword", EquipSlot.Weapon,
            "Blunt-edged practice sword. The weakest blade there is — replace it as soon as you can.") with
        {
            WeaponType = WeaponType.Sword, AtkBonus = 6, MAtkBonus = 5,
        },
        Training(TrainingWand, "Training Wand", EquipSlot.Weapon,
            "An apprentice's wand. Poor in the hand, but it carries a spell.") with
        {
            WeaponType = WeaponType.Blunt, AtkBonus = 5, MAtkBonus = 7,
        },
        Training(TrainingLeather, "Training Leather Armor", EquipSlot.Armor, "Scuffed practice leathers.") with
        {
            Weight = ArmorWeight.Light, ArmorSlot = ArmorSlot.Body, DefBonus = 35,
        },
        Training(TrainingRobe, "Training Robe", EquipSlot.Armor, "A rough apprentice's robe.") with
        {
            Weight = ArmorWeight.Robe, ArmorSlot = ArmorSlot.Body, DefBonus = 20, MpBonus = 29,
        },
        BrokenJewel(BrokenEarring, "Broken Earring", JewelType.Earring, 5, 40, "Cracked, but it still turns a little magic."),
        BrokenJewel(BrokenRing, "Broken Ring", JewelType.Ring, 3, 30, "Bent out of shape, and worth a few coins."),
        BrokenJewel(BrokenNecklace, "Broken Necklace", JewelType.Necklace, 9, 60, "The chain is mended with wire."),
    ];

    /// <summary>
    /// Holds definitions only: what a box contains is not set here, even where the text mentions a
    /// choice. The treasure chest and the Blessing Box bypass the helper because StarterBox would
    /// make them Common, untradable and unsold. The Blessing Box is valued at 300,000 but sells
    /// back for a fixed 10,000.
    /// </summary>
    public static IEnumerable<ItemDef> StarterBoxes() =>
    [
        StarterBox(BoxNewbie, "Newbie Box"),
        new(BoxTreasure, "Treasure Chest", EquipSlot.Box, ItemGrade.F, Uncommon),
        new(BoxBuffScrolls, "Blessing Box", EquipSlot.Box, ItemGrade.F, Rare,
            Value: 300_000, SellPriceOverride: 10_000, NoAttributes: true,
            Description: "Choose any 10 of the 19 buff scrolls. Scrolls taken from the box are bound to you."),
        StarterBox(BoxNewbieArmorLight, "Newbie Light Armor Box"),
        StarterBox(BoxNewbieArmorRobe, "Newbie Robe Armor Box"),
        StarterBox(BoxNewbieJewels, "Newbie Jewels Box"),
        StarterBox(BoxNewbieWeapons, "Newbie Weapons Box"),
        StarterBox(BoxTrainingWeapons, "Training Weapons Box", "Pick one training weapon."),
        StarterBox(BoxTrainingArmorChoice, "Training Armor Box", "Pick leather or robe."),
    ];

    /// <summary>
    /// For things that are earned: they can be neither traded nor bought, and sell for 0. The slot
    /// stays a parameter because the subclass ticket is used up as a consumable while the
    /// certificates are quest items.
    /// </summary>
    private static ItemDef Ticket(string id, string name, EquipSlot slot, ItemRarity rarity, string description) =>
        new(id, name, slot, ItemGrade.F, rarity,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0, NoAttributes: true, Description: description);

    /// <summary>
    /// Has a real buy price but sells for 0, so buying and reselling brings nothing back. It sets
    /// no stats; a piece added without a with-expression would have only its defaults.
    /// </summary>
    private static ItemDef Training(string id, string name, EquipSlot slot, string description) =>
        new(id, name, slot, ItemGrade.F, Common,
            Tradable: false, BuyPriceOverride: TrainingGearPrice, SellPriceOverride: 0, NoAttributes: true,
            Description: description);

    /// <summary>
    /// One price fills both the value and the buy price, so the two cannot drift apart. Unlike the
    /// training gear, no sell price of 0 is forced, which fits a text that promises a few coins.
    /// </summary>
    private static ItemDef BrokenJewel(string id, string name, JewelType type, int mDef, int price, string description) =>
        new(id, name, EquipSlot.Jewel, ItemGrade.F, Common,
            JewelType: type, MDefBonus: mDef, Value: price, BuyPriceOverride: price, NoAttributes: true,
            Description: description);

    /// <summary>
    /// The description may be omitted; boxes without a choice to explain leave it empty.
    /// </summary>
    private static ItemDef StarterBox(string id, string name, string description = "") =>
        new(id, name, EquipSlot.Box, ItemGrade.F, Common,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0, NoAttributes: true, Description: description);
}
