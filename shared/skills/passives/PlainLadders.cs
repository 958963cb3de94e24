/*
 * Defines passives as tables whose effect lands directly in the skill's levels, with no weapon or
 * armour profile. Each method hands PlainLadder an id from SkillCatalog, a lambda that maps a row
 * to a PassiveEffect, and the rows. A rung is known by its position, so inserting, removing or
 * reordering rows shifts the rungs behind them and any table that picks levels by number. Rows
 * cost SP, gold or both, and the price does not steadily follow the value.
 */
using static Game.Shared.PassiveLadders;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Passives that count whatever is worn and wielded.
internal static class PlainLadders
{
    /// <summary>
    /// Rows rise by value, not by price: 63 costs 33,800 SP but the next rung, 67, only 27,700, so
    /// sorting by price would renumber the rungs. The first row gives MagicDefence 12 for 241 SP,
    /// no gold and the text "m.def +12". The cast to int would drop a fraction, so values here
    /// should stay whole. Rows with 0 SP, such as 123, are paid for in gold alone.
    /// </summary>
    internal static SkillDef AntiMagicDef() => PlainLadder(
        AntiMagic, "Anti-Magic", BaseClass.Mage, "Passive. More magic defence.",
        row => new() { MagicDefence = (int)row.Value }, text: "m.def +{0}", rows:
        [
            // value, SP, gold
            new(12, 241),
            new(16, 1_870),
            new(20, 2_760),
            new(25, 4_090),
            new(30, 7_240),
            new(35, 11_800),
            new(36, 16_300),
            new(40, 18_100),
            new(43, 19_100),
            new(45, 26_500),
            new(49, 26_100),
            new(51, 26_800),
            new(55, 27_100),
            new(56, 26_500),
            new(59, 27_400),
            new(63, 33_800),
            new(67, 27_700),
            new(70, 37_500),
            new(74, 43_500),
            new(75, 28_000),
            new(78, 76_200),
            new(82, 88_200),
            new(84, 31_400),
            new(86, 102_000),
            new(89, 38_600),
            new(91, 156_000),
            new(94, 69_300),
            new(95, 179_000),
            new(98, 82_500),
            new(99, 198_000),
            new(103, 98_100),
            new(104, 327_000),
            new(108, 477_000),
            new(109, 155_000),
            new(113, 2_380_000, 1_000_000),
            new(114, 183_000),
            new(116, 3_400_000, 1_000_000),
            new(119, 202_000),
            new(121, 24_800_000, 1_000_000),
            new(123, 0, 5_000_000),
            new(124, 333_000),
            new(125, 0, 7_500_000),
            new(127, 0, 10_000_000),
            new(129, 0, 15_000_000),
            new(130, 488_000),
            new(131, 0, 30_000_000),
            new(132, 1_840_000, 1_000_000),
            new(133, 0, 50_000_000),
            new(134, 6_540_000, 1_000_000),
            new(135, 0, 37_500_000),
            new(136, 4_740_000, 1_000_000),
            new(138, 31_900_000, 1_000_000),
            new(140, 0, 2_500_000),
            new(142, 0, 7_500_000),
            new(144, 0, 10_000_000),
            new(146, 0, 15_000_000),
            new(148, 0, 30_000_000),
            new(149, 0, 100_000_000),
            new(150, 0, 50_000_000),
            new(152, 0, 75_000_000),
            new(154, 0, 100_000_000),
            new(156, 0, 100_000_000),
            new(158, 0, 100_000_000),
            new(160, 0, 100_000_000),
        ]);

    /// <summary>
    /// Values are fractions, so 0.1 goes with the 10% in the text. The ladder passes no text of its
    /// own, which means that a row without one would get an empty description. Naming the text
    /// argument skips gold and leaves it at 0. The percentage is typed by hand in the text and must
    /// be changed together with the value.
    /// </summary>
    internal static SkillDef CooldownMasteryDef() => PlainLadder(
        CooldownMastery, "Cooldown Mastery", BaseClass.Mage, "Passive. Shorter reuse delays.",
        row => new() { CooldownPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.1f, 2_760, text: "Decreses the reuse delay with 10%"),
            new(0.15f, 19_100, text: "Decreses the reuse delay with 15%"),
            new(0.2f, 26_500, text: "Decreses the reuse delay with 20%"),
        ]);

    /// <summary>
    /// Accuracy is a whole number, hence the cast, which would cut 3.5 down to 3. As the ladder has
    /// no shared text, the rows spell out their own; a new row needs one too, or its description is
    /// empty.
    /// </summary>
    internal static SkillDef FighterAccuracyDef() => PlainLadder(
        FighterAccuracy, "Hit Rate Mastery", BaseClass.Fighter, "Passive. Better accuracy.",
        row => new() { Accuracy = (int)row.Value }, rows:
        [
            // value, SP, gold, text
            new(3, 2_140, text: "increase acc +3"),
            new(6, 21_400, text: "acc +6"),
            new(9, 33_800, text: "acc +9"),
        ]);

    /// <summary>
    /// Flat critical damage, passed on as a float without a cast. Rows that bring no text fall back
    /// on "crit dmg +{0}", so 145 reads "crit dmg +145" and 1_015 reads "crit dmg +1015", without a
    /// separator. The rows are sorted by value while prices jump: 733 costs 21,600,000 SP and
    /// 500,000 gold, yet the next rung, 738, costs 162,000 SP and no gold. Keep a new row in value
    /// order, and remember that it moves the number of the rungs after it.
    /// </summary>
    internal static SkillDef FighterCriticalDmgMasteryDef() => PlainLadder(
        FighterCriticalDmgMastery, "Critical Damage Mastery", BaseClass.Fighter,
        "Passive. Your critical hits deal more damage.",
        row => new() { CritDamageFlat = row.Value }, text: "crit dmg +{0}", rows:
        [
            // value, SP, gold
            new(35, 2_140, text: "increase crit dmg +35"),
            new(48, 3_790, text: "increase crit dmg +48"),
            new(64, 3_650, text: "increase crit dmg +64"),
            new(80, 5_950, text: "increase crit dmg +80"),
            new(84, 9_480, text: "increase crit dmg +84"),
            new(106, 13_900, text: "increase crit dmg +106"),
            new(140, 9_120, text: "increase crit dmg +140"),
            new(145, 14_100),
            new(165, 13_400, text: "increase crit dmg +165"),
            new(172, 17_600),
            new(195, 16_400),
            new(202, 21_400),
            new(222, 20_800),
            new(232, 20_400),
            new(235, 22_100),
            new(252, 25_000),
            new(259, 25_900),
            new(272, 33_800),
            new(282, 30_900),
            new(285, 25_300),
            new(312, 45_500),
            new(322, 31_300),
            new(355, 54_200),
            new(362, 41_500),
            new(385, 96_500),
            new(405, 48_700),
            new(416, 114_000),
            new(435, 87_800),
            new(443, 38_600),
            new(449, 135_000),
            new(466, 105_000),
            new(481, 46_200),
            new(499, 126_000),
            new(515, 246_000),
            new(526, 55_800),
            new(531, 199_000),
            new(548, 272_000),
            new(556, 105_000),
            new(565, 236_000),
            new(582, 449_000),
            new(587, 130_000),
            new(598, 261_000),
            new(615, 658_000),
            new(632, 431_000),
            new(649, 3_180_000, 500_000),
            new(665, 632_000),
            new(666, 4_500_000, 500_000),
            new(678, 23_200_000, 500_000),
            new(682, 2_240_000, 500_000),
            new(690, 0, 2_500_000),
            new(699, 3_120_000, 500_000),
            new(707, 0, 3_800_000),
            new(716, 4_330_000, 500_000),
            new(724, 0, 5_000_000),
            new(733, 21_600_000, 500_000),
            new(738, 162_000),
            new(741, 0, 7_500_000),
            new(750, 0, 2_500_000),
            new(758, 0, 15_000_000),
            new(767, 0, 3_800_000),
            new(769, 267_000),
            new(775, 0, 25_000_000),
            new(784, 0, 5_000_000),
            new(792, 0, 37_500_000),
            new(803, 329_000),
            new(809, 0, 50_000_000),
            new(811, 0, 7_500_000),
            new(826, 0, 50_000_000),
            new(828, 0, 15_000_000),
            new(836, 363_000),
            new(843, 0, 50_000_000),
            new(845, 0, 25_000_000),
            new(860, 0, 50_000_000),
            new(862, 0, 37_500_000),
            new(879, 0, 50_000_000),
            new(886, 0, 50_000_000),
            new(893, 0, 50_000_000),
            new(900, 0, 50_000_000),
            new(960, 600_000),
            new(1_015, 878_000),
            new(1_040, 2_670_000, 500_000),
            new(1_060, 3_640_000, 500_000),
            new(1_080, 4_530_000, 333_000),
            new(1_100, 24_400_000, 500_000),
            new(1_120, 0, 1_700_000),
            new(1_140, 0, 3_800_000),
            new(1_160, 0, 3_300_000),
            new(1_180, 0, 7_500_000),
            new(1_200, 0, 15_000_000),
            new(1_220, 0, 16_700_000),
            new(1_240, 0, 37_500_000),
            new(1_260, 0, 33_300_000),
            new(1_275, 0, 50_000_000),
            new(1_290, 0, 50_000_000),
            new(1_300, 0, 50_000_000),
        ]);

    /// <summary>
    /// The value is the added share of attack speed and the text shows the resulting factor, 1 plus
    /// the value: 0.05 reads "AS x1.05". The weakest rungs are not the cheapest: 0.01 costs
    /// 1,840,000 SP and 500,000 gold, 0.05 only 13,400 SP. Because the skill's own SpCost comes
    /// from the first row, it is 1,840,000 here, and putting another row first would change it.
    /// </summary>
    internal static SkillDef FuryMasteryDef() => PlainLadder(
        FuryMastery, "Faster Attack Mastery", BaseClass.Fighter, "Passive. Faster attack speed.",
        row => new() { AtkSpeedPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.01f, 1_840_000, 500_000, "AS x1.01"),
            new(0.03f, 0, 2_500_000, "AS x1.03"),
            new(0.05f, 13_400, text: "AS x1.05"),
            new(0.07f, 30_900, text: "AS x1.07"),
            new(0.1f, 55_800, text: "AS x1.1"),
            new(0.11f, 4_530_000, 333_000, "AS x1.11"),
            new(0.12f, 0, 1_700_000, "AS x1.12"),
            new(0.13f, 0, 3_300_000, "AS x1.13"),
            new(0.14f, 0, 16_700_000, "AS x1.14"),
            new(0.15f, 0, 33_300_000, "AS x1.15"),
        ]);

    /// <summary>
    /// A ladder of a single rung that costs both SP and gold. The value 2 goes with the "twice" of
    /// the text, so it is a factor and not a fraction like the 0.05 of MagicResistanceDef; a value
    /// of 0.1 here would not mean ten percent more.
    /// </summary>
    internal static SkillDef MagicProtectionDef() => PlainLadder(
        MagicProtection, "Magic Protection", BaseClass.Fighter,
        "Passive. Enemy spells are twice as likely to fail against you.",
        row => new() { MagicFailMod = row.Value }, rows:
        [
            // value, SP, gold, text
            new(2, 70_900_000, 10_000_000, "Twice more chance magic to fail against you"),
        ]);

    /// <summary>
    /// Values are fractions, with 0.05 shown as +5%. The second rung, 0.07, costs 50,000,000 gold
    /// and no SP, while the stronger 0.1 after it costs 9,920 SP, so a higher rung is not
    /// necessarily a dearer one. The texts repeat the value by hand and have to be kept in step
    /// with it.
    /// </summary>
    internal static SkillDef MagicResistanceDef() => PlainLadder(
        MagicResistance, "Magic Resistance", BaseClass.Mage, "Passive. Enemy spells fizzle against you more often.",
        row => new() { MagicResist = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.05f, 2_760, text: "mRes +5%"),
            new(0.07f, 0, 50_000_000, "Increase M.Res +7%"),
            new(0.1f, 9_920, text: "mRes +10%"),
            new(0.15f, 19_100, text: "mRes +15%"),
            new(0.2f, 33_800, text: "mRes +20%"),
            new(0.25f, 156_000, text: "mRes +25%"),
            new(0.3f, 198_000, text: "mRes +30%"),
            new(0.35f, 0, 37_500_000, "mRes +35%"),
        ]);

    /// <summary>
    /// Uses the three values of a row: HP regeneration, then the extra HP and MP regeneration while
    /// sitting. The row 1.7f, 3, 2.5f gives 1.7, 3 and 2.5 in that order. The gold price must be
    /// written even when it is 0: without it, the five arguments 1.4f, 1, 2, 17_600 and a text
    /// would bind to the two-value constructor and be read as 2 SP and 17,600 gold. The texts are
    /// written out because the shared format can show only the first value.
    /// </summary>
    internal static SkillDef WarriorRegenerationDef() => PlainLadder(
        WarriorRegeneration, "Warrior Regeneration", BaseClass.Fighter,
        "Passive. Faster HP regeneration, and more HP and MP regeneration while sitting.",
        row => new() { HpRegen = row.Value, HpRegenSitting = row.Second, MpRegenSitting = row.Third }, rows:
        [
            // HP a second, sitting: HP, MP, SP, gold, text
            new(1.4f, 1, 2, 17_600, 0, "Increase Hp regen +1.4; When sitting Hp regen +1, Mp regen +2.0"),
            new(1.5f, 1, 2, 22_100, 0, "Increase Hp regen +1.5; When sitting Hp regen +1, Mp regen +2.0"),
            new(1.6f, 1, 2, 45_500, 0, "Increase Hp regen +1.6; When sitting Hp regen +1, Mp regen +2.0"),
            new(1.7f, 3, 2.5f, 114_000, 0, "Increase Hp regen +1.7; When sitting Hp regen +3, Mp regen +2.5"),
            new(1.8f, 3, 2.5f, 210_000, 0, "Increase Hp regen +1.8; When sitting Hp regen +3, Mp regen +2.5"),
            new(1.9f, 5, 3, 272_000, 0, "Increase Hp regen +1.9; When sitting Hp regen +5, Mp regen +3.0"),
            new(2, 5, 3, 658_000, 0, "Increase Hp regen +2.0; When sitting Hp regen +5, Mp regen +3.0"),
        ]);
}
