/*
 * Defines the runes that carry a timed buff, the boxes that release them, and a few related
 * supplies. Rune is the base for the runes: HeldRune adds the storage hint to its text,
 * WayfarerRune adds price rules to that, and RewardRune goes to Rune directly and adds a buff
 * level. RuneBox stands apart, since a box holds a duration but no buff of its own. Nothing here
 * runs a timer; the definitions just carry the skill id and the seconds.
 */
using System.Globalization;
using static Game.Shared.ItemCatalog;
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>Runes work while they lie in the bag; their boxes start the clock when opened.</summary>
internal static class Runes
{
    /// <summary>
    /// In seconds: 24 × 60 × 60 = 86400. RewardRune gives this lifetime to the channel and penalty
    /// runes alike.
    /// </summary>
    private const int OneDay = 86400;

    /// <summary>
    /// Begins with a space because HeldRune appends it straight after a finished sentence; the two
    /// effect texts below do the same for the boxes.
    /// </summary>
    private const string SwitchOff = " Move it to the warehouse to switch it off; it can't be deleted.";
    private const string WarRuneEffect =
        " War Runes multiply your final PHYSICAL damage ×2 (melee/bow) — useless for spells.";
    private const string SpellRuneEffect =
        " Spell Runes multiply your final MAGICAL damage ×2 (spells) and shorten spell cast time — useless for melee/bow.";

    /// <summary>
    /// The seconds are the lifetime in the rune's own definition. The boxes state their durations
    /// separately, so the one-hour War Rune also has boxes of 2 hours, 1 day and 30 days.
    /// </summary>
    public static IEnumerable<ItemDef> DamageRunes() =>
    [
        HeldRune(WarRune,   "War Rune",   "rune_war",   3600,
            "Held rune: increases your final PHYSICAL damage ×2 while in your bag. Boosts PHYSICAL damage only "
            + "(melee/bow) — useless for spells."),
        HeldRune(SpellRune, "Spell Rune", "rune_spell", 3600,
            "Held rune: increases your final MAGICAL damage ×2 and shortens spell cast time while in your bag. Boosts "
            + "MAGIC (spells) only — useless for melee/bow."),
        HeldRune(GrandRune, "Grand Rune", "rune_grand", 86400,
            "Held rune: increases your final PHYSICAL and MAGICAL damage ×2 and shortens spell cast time while in your "
            + "bag. Supersedes a War or Spell Rune held at the same time."),
    ];

    /// <summary>
    /// The one-hour and two-hour boxes are tradable and have a price; the 1-day and 30-day boxes
    /// are neither tradable nor sold. Two hours cost less than two single hours: 280,000 against 2
    /// × 150,000 = 300,000. Grand boxes cost one and a half times as much as the others, 225,000
    /// and 420,000. The duration appears in the name, the seconds and the description, so change
    /// the three together; 30 days is 30 × 86400 = 2592000.
    /// </summary>
    public static IEnumerable<ItemDef> RuneBoxes() =>
    [
        //                       name                   seconds  price    tradable
        RuneBox(BoxWarRune1h,    "War Rune Box (1h)",    3600,    150_000, true,
            "Opens to a War Rune lasting 1 hour." + WarRuneEffect),
        RuneBox(BoxWarRune2h,    "War Rune Box (2h)",    7200,    280_000, true,
            "Opens to a War Rune lasting 2 hours." + WarRuneEffect),
        RuneBox(BoxWarRune24h,   "War Rune Box (1d)",    86400,   NotSold, false,
            "Opens to a War Rune lasting 24 hours." + WarRuneEffect),
        RuneBox(BoxWarRune30d,   "War Rune Box (30d)",   2592000, NotSold, false,
            "Opens to a War Rune lasting 30 days." + WarRuneEffect),
        RuneBox(BoxSpellRune1h,  "Spell Rune Box (1h)",  3600,    150_000, true,
            "Opens to a Spell Rune lasting 1 hour." + SpellRuneEffect),
        RuneBox(BoxSpellRune2h,  "Spell Rune Box (2h)",  7200,    280_000, true,
            "Opens to a Spell Rune lasting 2 hours." + SpellRuneEffect),
        RuneBox(BoxSpellRune24h, "Spell Rune Box (1d)",  86400,   NotSold, false,
            "Opens to a Spell Rune lasting 24 hours." + SpellRuneEffect),
        RuneBox(BoxSpellRune30d, "Spell Rune Box (30d)", 2592000, NotSold, false,
            "Opens to a Spell Rune lasting 30 days." + SpellRuneEffect),
        RuneBox(BoxGrandRune24h, "Grand Rune Box (1d)",  86400,   NotSold, false,
            "Opens to a Grand Rune lasting 24 hours. Grand Runes multiply your final PHYSICAL and MAGICAL damage x2 and "
            + "shorten spell cast time - both channels of the War and Spell Runes in one item, each at full strength."),
        RuneBox(BoxGrandRune1h,  "Grand Rune Box (1h)",  3600,    225_000, true,
            "Opens to a Grand Rune lasting 1 hour. Grand Runes multiply your final PHYSICAL and MAGICAL damage x2 and "
            + "shorten spell cast time - for a class that fights with both weapon and spell."),
        RuneBox(BoxGrandRune2h,  "Grand Rune Box (2h)",  7200,    420_000, true,
            "Opens to a Grand Rune lasting 2 hours. Grand Runes multiply your final PHYSICAL and MAGICAL damage x2 and "
            + "shorten spell cast time - for a class that fights with both weapon and spell."),
    ];

    /// <summary>
    /// The 1-hour and 2-hour versions of a rune name the same buff skill and differ in id, name and
    /// seconds, so a change to the skill reaches both.
    /// </summary>
    public static IEnumerable<ItemDef> WayfarerRunes() =>
    [
        WayfarerRune(FavorKeepRune1h,     "Favor Keep-Rune (1h)",       "rune_favor_keep",     3600,
            "Held rune: your kills do not drain the Wayfarer's Favor while it is in your bag."),
        WayfarerRune(FavorKeepRune2h,     "Favor Keep-Rune (2h)",       "rune_favor_keep",     7200,
            "Held rune: your kills do not drain the Wayfarer's Favor while it is in your bag."),
        WayfarerRune(BlessingBoostRune1h, "Blessing Booster Rune (1h)", "rune_blessing_boost", 3600,
            "Held rune: the Wayfarer's Blessing gauge fills twice as fast (kills, combat time, Favor stages, level-ups) "
            + "while it is in your bag."),
        WayfarerRune(BlessingBoostRune2h, "Blessing Booster Rune (2h)", "rune_blessing_boost", 7200,
            "Held rune: the Wayfarer's Blessing gauge fills twice as fast (kills, combat time, Favor stages, level-ups) "
            + "while it is in your bag."),
    ];

    /// <summary>
    /// The potion's amount is read from WayfarerFavor and formatted with the invariant culture, so
    /// its digits are grouped alike on every machine: 1234 would read "1,234". The box's contents
    /// are plain text here and must be kept in step by hand with what it really gives.
    /// </summary>
    public static IEnumerable<ItemDef> WayfarerSupplies() =>
    [
        new(FavorRestorePotion, "Favor Restore Potion", EquipSlot.Consumable, ItemGrade.F, Mythic,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0, NoAttributes: true,
            Description: string.Create(CultureInfo.InvariantCulture,
                $"Restores {WayfarerFavor.PotionPoints:N0} Wayfarer's Favor. Once per hour.")),
        new(BoxWayfarerSubclass, "Wayfarer's Subclass Box", EquipSlot.Box, ItemGrade.F, Mythic,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0,
            Description: "Given the first time each subclass slot is filled. Holds a Favor Keep-Rune (1h), a Blessing Booster "
                + "Rune (1h) and 4 Favor Restore Potions. The runes' hours start when you open it."),
    ];

    /// <summary>One rune for every channel and strength; the rung of the rune's skill follows the strength.</summary>
    public static IEnumerable<ItemDef> RewardChannelRunes()
    {
        // Yields one rune for each pairing of channel and ladder rung, so 3 channels with 4 rungs
        // would make 12. Extending either list adds runes without a change here.
        foreach (var channel in RewardRunes.All)
        {
            for (var rung = 0; rung < RewardRunes.Ladder.Length; rung++)
            {
                var percent = RewardRunes.Percent(rung);
                // Rungs count from 0 but skill levels from 1, hence the + 1: the first rung gives
                // level 1. Id, name and text all come from the percent, so they agree with each
                // other.
                yield return RewardRune(
                    channel.ItemId(percent), channel.NameAt(percent), channel.SkillId, rung + 1, channel.Line(percent));
            }
        }
    }

    /// <summary>
    /// Penalty runes have a single strength, so the level is fixed at 1. Only the second is also
    /// soul-bound, added on top of the trade ban both get from Rune.
    /// </summary>
    public static IEnumerable<ItemDef> PenaltyRunes() =>
    [
        RewardRune(SinisterRune, RewardRunes.SinisterName, RewardRunes.SinisterId, 1, RewardRunes.SinisterLine),
        RewardRune(SinnersRune, RewardRunes.SinnersName, RewardRunes.SinnersId, 1, RewardRunes.SinnersLine) with
        {
            SoulBound = true,
        },
    ];

    /// <summary>
    /// Sets what the runes have in common: never tradable, Mythic, flagged as a rune and tied to a
    /// buff skill. It sets no prices, so a helper that needs them must add them with a
    /// with-expression.
    /// </summary>
    private static ItemDef Rune(string id, string name, string skill, int seconds, string description) =>
        new(id, name, EquipSlot.Rune, ItemGrade.F, Mythic,
            Tradable: false, IsRune: true, RuneBuffSkillId: skill, GrantsRuneSeconds: seconds, Description: description);

    /// <summary>
    /// Append the storage hint here and not in the callers' texts, or it would appear twice.
    /// </summary>
    private static ItemDef HeldRune(string id, string name, string skill, int seconds, string description) =>
        Rune(id, name, skill, seconds, description + SwitchOff);

    private static ItemDef WayfarerRune(string id, string name, string skill, int seconds, string description) =>
        HeldRune(id, name, skill, seconds, description) with
        {
            BuyPriceOverride = NotSold,
            SellPriceOverride = 0,
            NoAttributes = true,
        };

    /// <summary>
    /// Skips HeldRune, so these descriptions do not get the storage hint. RuneBuffLevel is what
    /// separates the strengths that share one skill id.
    /// </summary>
    private static ItemDef RewardRune(string id, string name, string skill, int level, string description) =>
        Rune(id, name, skill, OneDay, description) with
        {
            RuneBuffLevel = level,
            BuyPriceOverride = NotSold,
            SellPriceOverride = 0,
            NoAttributes = true,
        };

    /// <summary>
    /// The seconds stored on the box are the duration it grants. Unlike the runes, boxes take their
    /// tradability from the caller, while their sell price is fixed at 0.
    /// </summary>
    private static ItemDef RuneBox(string id, string name, int seconds, int price, bool tradable, string description) =>
        new(id, name, EquipSlot.Box, ItemGrade.F, Rare,
            Tradable: tradable, BuyPriceOverride: price, SellPriceOverride: 0, GrantsRuneSeconds: seconds,
            Description: description);
}
