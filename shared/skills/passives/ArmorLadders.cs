/*
 * Holds the rung tables of passive skills as data and turns them into SkillDefs through
 * ArmorLadder. Each method passes an id, a name, a class, a lambda that puts a row's value into
 * one PassiveEffect field (two in TankDefenceMasteryDef), and the rows with their SP and gold
 * prices. An armor argument ties the bonus to one weight of armour; without it none is named. The
 * text is either one template with {0} for the value or written out in each row. Rows stand in
 * order of strength, not of price, and inserting one shifts the position of those after it.
 */
using static Game.Shared.PassiveLadders;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Passives that raise a character's stats while armour of their kind is worn, or in any armour.
internal static class ArmorLadders
{
    /// <summary>
    /// Values are fractions on top of normal speed, so 0.05 is the x1.05 of the text. That is why
    /// each row spells out its own text: a {0} template would be given the raw 0.05. Gold is left
    /// out of these rows, which is why text has to be passed by name.
    /// </summary>
    internal static SkillDef CastSpeedMasteryDef() => ArmorLadder(
        CastSpeedMastery, "Cast Speed Mastery", BaseClass.Mage, "Passive. Faster casting.",
        row => new() { CastSpeedPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.05f, 5_550, text: "cast speed x1.05"),
            new(0.07f, 19_100, text: "cast speed x1.07"),
            new(0.1f, 37_500, text: "cast speed x1.1"),
        ]);

    /// <summary>
    /// Flat P.Def points, shown through the shared template, so the first row reads "heavy: p.def
    /// +9". Price does not follow value: 20 points cost 4,090 SP while 21 cost 3,790, so a new row
    /// must be placed by its value. From 175 to 190 a rung costs both SP and gold, and from 195 on
    /// the SP price is 0 and gold alone is paid.
    /// </summary>
    internal static SkillDef HeavyArmorMasteryDef() => ArmorLadder(
        HeavyArmorMastery, "Heavy Armor Mastery", BaseClass.Fighter,
        "Passive. Physical defence while wearing HEAVY armour.",
        row => new() { PDef = row.Value }, armor: ArmorWeights.Heavy, text: "heavy: p.def +{0}", rows:
        [
            // value, SP, gold
            new(9, 42),
            new(12, 304),
            new(14, 1_020),
            new(19, 2_140),
            new(20, 4_090),
            new(21, 3_790),
            new(23, 6_180),
            new(27, 7_240),
            new(28, 9_480),
            new(32, 13_900),
            new(34, 11_800),
            new(41, 18_100),
            new(50, 14_100),
            new(57, 17_600),
            new(60, 26_500),
            new(64, 21_400),
            new(65, 26_800),
            new(70, 27_100),
            new(71, 22_100),
            new(76, 27_400),
            new(80, 45_500),
            new(81, 27_700),
            new(85, 54_200),
            new(94, 28_000),
            new(104, 114_000),
            new(107, 31_400),
            new(113, 38_600),
            new(115, 135_000),
            new(120, 69_300),
            new(125, 210_000),
            new(127, 82_500),
            new(135, 98_100),
            new(136, 246_000),
            new(142, 155_000),
            new(147, 272_000),
            new(150, 183_000),
            new(157, 202_000),
            new(160, 449_000),
            new(165, 333_000),
            new(173, 488_000),
            new(175, 1_840_000, 500_000),
            new(180, 6_540_000, 1_000_000),
            new(184, 2_080_000, 250_000),
            new(185, 4_740_000, 1_000_000),
            new(186, 3_180_000, 500_000),
            new(188, 4_500_000, 500_000),
            new(190, 31_900_000, 333_000),
            new(195, 0, 2_500_000),
            new(200, 0, 7_500_000),
            new(202, 0, 1_300_000),
            new(204, 0, 3_800_000),
            new(205, 0, 3_300_000),
            new(206, 0, 5_000_000),
            new(208, 0, 7_500_000),
            new(210, 0, 15_000_000),
            new(215, 0, 30_000_000),
            new(220, 0, 16_700_000),
            new(222, 0, 16_700_000),
            new(225, 0, 75_000_000),
            new(226, 0, 50_000_000),
            new(229, 0, 50_000_000),
            new(230, 0, 100_000_000),
            new(232, 0, 50_000_000),
            new(235, 0, 100_000_000),
            new(240, 0, 100_000_000),
            new(245, 0, 100_000_000),
        ]);

    /// <summary>
    /// Adds flat hit points, not a percentage. The steps are 10 up to 100, then the bonus jumps to
    /// 200, 250 and 300. The jump falls where gold enters the price: 200 costs SP and gold, the
    /// last two only gold.
    /// </summary>
    internal static SkillDef HeavyVitalityDef() => ArmorLadder(
        HeavyVitality, "Heavy Vitality", BaseClass.Fighter, "Passive. More max HP while wearing HEAVY armour.",
        row => new() { MaxHp = row.Value }, armor: ArmorWeights.Heavy, text: "heavy: max HP +{0}", rows:
        [
            // value, SP, gold
            new(50, 13_900),
            new(60, 33_800),
            new(70, 96_500),
            new(80, 135_000),
            new(90, 246_000),
            new(100, 449_000),
            new(200, 2_080_000, 250_000),
            new(250, 0, 1_300_000),
            new(300, 0, 16_700_000),
        ]);

    /// <summary>
    /// HP per second, with no armour condition. The rows are ordered by value although prices go up
    /// and down: 2.1 costs 21,400 SP and 2.5 only 13,400. The text is separate from the value and
    /// keeps a decimal that the number lacks, as in 3 and "+3.0", so both have to be edited
    /// together.
    /// </summary>
    internal static SkillDef HpRegenerationDef() => ArmorLadder(
        HpRegeneration, "HP regeneration", BaseClass.Fighter, "Passive. Faster HP regeneration.",
        row => new() { HpRegen = row.Value }, rows:
        [
            // HP a second, SP, gold, text
            new(1.1f, 3_790, text: "increase hpReg +1.1"),
            new(1.6f, 9_480, text: "increase hpReg +1.6"),
            new(1.7f, 13_900, text: "hpReg +1.7"),
            new(2.1f, 21_400, text: "hpReg +2.1"),
            new(2.5f, 13_400, text: "increase hpReg +2.5"),
            new(2.6f, 33_800, text: "hpReg +2.6"),
            new(2.7f, 54_200, text: "hpReg +2.7"),
            new(3, 25_900, text: "hpReg +3.0"),
            new(3.4f, 246_000, text: "hpReg +3.4"),
            new(3.5f, 30_900, text: "hpReg +3.5"),
            new(4, 31_300, text: "hpReg +4.0"),
            new(4.5f, 38_600, text: "hpReg +4.5"),
            new(5, 130_000, text: "hpReg +5.0"),
            new(5.5f, 329_000, text: "hpReg +5.5"),
            new(6, 878_000, text: "hpReg +6.0"),
        ]);

    /// <summary>
    /// Cheap and dear rungs are mixed here more than in the heavy ladder, because the rows are
    /// sorted by P.Def alone. After 76, at 4,530,000 SP and 500,000 gold, comes 77 at 114,000 SP
    /// and no gold; after 84, paid in gold only, comes 85, paid in SP only. Neither the price nor
    /// its currency can therefore be read from a row's position. Only from 132 on are the rungs
    /// gold-only without a break. The ladder ends at 155, against 245 for heavy armour.
    /// </summary>
    internal static SkillDef LightArmorMasteryDef() => ArmorLadder(
        LightArmorMastery, "Light Armor Mastery", BaseClass.Fighter,
        "Passive. Physical defence while wearing LIGHT armour.",
        row => new() { PDef = row.Value }, armor: ArmorWeights.Light, text: "light: p.def +{0}", rows:
        [
            // value, SP, gold
            new(9, 42),
            new(12, 304),
            new(14, 1_020),
            new(16, 2_060),
            new(18, 3_650),
            new(19, 2_140),
            new(20, 5_950),
            new(21, 3_790),
            new(22, 9_120),
            new(23, 6_180),
            new(25, 13_400),
            new(28, 9_480),
            new(31, 25_900),
            new(32, 13_900),
            new(34, 30_900),
            new(37, 31_300),
            new(40, 14_100),
            new(43, 46_200),
            new(45, 17_600),
            new(46, 55_800),
            new(49, 105_000),
            new(50, 21_400),
            new(52, 130_000),
            new(55, 22_100),
            new(58, 33_800),
            new(60, 45_500),
            new(61, 329_000),
            new(63, 54_200),
            new(64, 363_000),
            new(67, 600_000),
            new(70, 96_500),
            new(72, 2_670_000, 333_000),
            new(74, 3_640_000, 1_000_000),
            new(76, 4_530_000, 500_000),
            new(77, 114_000),
            new(78, 24_400_000, 500_000),
            new(80, 0, 2_500_000),
            new(82, 0, 7_500_000),
            new(84, 0, 3_300_000),
            new(85, 135_000),
            new(86, 0, 15_000_000),
            new(88, 0, 30_000_000),
            new(90, 0, 16_700_000),
            new(92, 210_000),
            new(94, 0, 100_000_000),
            new(96, 0, 100_000_000),
            new(98, 0, 100_000_000),
            new(100, 246_000),
            new(107, 272_000),
            new(115, 449_000),
            new(123, 658_000),
            new(124, 2_080_000, 250_000),
            new(126, 3_180_000, 500_000),
            new(128, 4_500_000, 500_000),
            new(130, 23_200_000, 500_000),
            new(132, 0, 1_300_000),
            new(134, 0, 3_800_000),
            new(136, 0, 5_000_000),
            new(138, 0, 7_500_000),
            new(140, 0, 15_000_000),
            new(142, 0, 16_700_000),
            new(145, 0, 25_000_000),
            new(146, 0, 50_000_000),
            new(149, 0, 50_000_000),
            new(152, 0, 50_000_000),
            new(155, 0, 50_000_000),
        ]);

    /// <summary>
    /// The SP price rises with each row up to 93 points, and from 95 on the rungs cost gold alone.
    /// Gold does not rise steadily: 104 costs 50,000,000 and 105 costs 33,300,000. ManaRecoveryDef
    /// and MdefMasteryDef repeat runs of these prices, so a change here puts them out of step
    /// unless it is made there too.
    /// </summary>
    internal static SkillDef MageArmorMasteryDef() => ArmorLadder(
        MageArmorMastery, "Robe Armor Mastery", BaseClass.Mage, "Passive. Physical defence while wearing a ROBE.",
        row => new() { PDef = row.Value }, armor: ArmorWeights.Robe, text: "robe: p.def +{0}", rows:
        [
            // value, SP, gold
            new(7, 241),
            new(9, 1_870),
            new(20, 2_760),
            new(25, 5_550),
            new(30, 9_920),
            new(35, 16_300),
            new(39, 19_100),
            new(44, 26_100),
            new(47, 26_500),
            new(50, 33_800),
            new(53, 37_500),
            new(56, 43_500),
            new(58, 76_200),
            new(64, 88_200),
            new(68, 102_000),
            new(72, 156_000),
            new(75, 179_000),
            new(79, 198_000),
            new(83, 327_000),
            new(87, 477_000),
            new(89, 2_380_000, 333_000),
            new(91, 3_400_000, 500_000),
            new(92, 4_640_000, 250_000),
            new(93, 24_800_000, 500_000),
            new(95, 0, 1_700_000),
            new(96, 0, 1_900_000),
            new(97, 0, 5_000_000),
            new(99, 0, 5_000_000),
            new(100, 0, 15_000_000),
            new(101, 0, 16_700_000),
            new(103, 0, 18_800_000),
            new(104, 0, 50_000_000),
            new(105, 0, 33_300_000),
            new(107, 0, 50_000_000),
            new(108, 0, 33_300_000),
        ]);

    /// <summary>
    /// Values are fractions, 0.33 being 33% more from a restore. It raises what a restore gives,
    /// unlike MpRegenerationDef, which adds MP over time. The first sixteen rows have the SP prices
    /// of the robe mastery's rows from 20 to 79 points, in the same order. The last two cost only
    /// gold, so they pass gold and text by position.
    /// </summary>
    internal static SkillDef ManaRecoveryDef() => ArmorLadder(
        ManaRecovery, "Mana Recovery", BaseClass.Mage, "Passive. Every MP restore you receive gives more.",
        row => new() { RestoreMpPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.1f, 2_760, text: "mpWhenRestored +10%"),
            new(0.15f, 5_550, text: "mpWhenRestored +15%"),
            new(0.2f, 9_920, text: "mpWhenRestored +20%"),
            new(0.25f, 16_300, text: "mpWhenRestored +25%"),
            new(0.33f, 19_100, text: "mpWhenRestored +33%"),
            new(0.35f, 26_100, text: "mpWhenRestored +35%"),
            new(0.37f, 26_500, text: "mpWhenRestored +37%"),
            new(0.4f, 33_800, text: "mpWhenRestored +40%"),
            new(0.43f, 37_500, text: "mpWhenRestored +43%"),
            new(0.45f, 43_500, text: "mpWhenRestored +45%"),
            new(0.47f, 76_200, text: "mpWhenRestored +47%"),
            new(0.5f, 88_200, text: "mpWhenRestored +50%"),
            new(0.53f, 102_000, text: "mpWhenRestored +53%"),
            new(0.55f, 156_000, text: "mpWhenRestored +55%"),
            new(0.57f, 179_000, text: "mpWhenRestored +57%"),
            new(0.6f, 198_000, text: "mpWhenRestored +60%"),
            new(0.65f, 0, 1_700_000, "mpWhenRestored +65%"),
            new(0.7f, 0, 16_700_000, "mpWhenRestored +70%"),
        ]);

    /// <summary>
    /// A share of magic defence, 0.02 being 2%, with no armour condition. The fifteen rows have the
    /// same SP and gold prices, in the same order, as the robe mastery's last fifteen, from 89 to
    /// 108 points. The first four cost SP and gold, the rest gold alone.
    /// </summary>
    internal static SkillDef MdefMasteryDef() => ArmorLadder(
        MdefMastery, "M.Def Mastery", BaseClass.Mage, "Passive. A percentage more magic defence.",
        row => new() { MDefPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.02f, 2_380_000, 333_000, "mDef +2%"),
            new(0.04f, 3_400_000, 500_000, "mDef +4%"),
            new(0.05f, 4_640_000, 250_000, "mDef +5%"),
            new(0.07f, 24_800_000, 500_000, "mDef +7%"),
            new(0.08f, 0, 1_700_000, "mDef +8%"),
            new(0.1f, 0, 1_900_000, "mDef +10%"),
            new(0.11f, 0, 5_000_000, "mDef +11%"),
            new(0.13f, 0, 5_000_000, "mDef +13%"),
            new(0.14f, 0, 15_000_000, "mDef +14%"),
            new(0.16f, 0, 16_700_000, "mDef +16%"),
            new(0.17f, 0, 18_800_000, "mDef +17%"),
            new(0.19f, 0, 50_000_000, "mDef +19%"),
            new(0.2f, 0, 33_300_000, "mDef +20%"),
            new(0.22f, 0, 50_000_000, "mDef +22%"),
            new(0.25f, 0, 33_300_000, "mDef +25%"),
        ]);

    /// <summary>
    /// Flat points of max MP, so the template serves for all rows and the first reads "maxMP +20".
    /// Rungs up to 200 cost SP alone, 220 and 250 cost SP and gold, and those from 290 on cost gold
    /// alone. The last two cost the same, though one gives 350 and the other 400.
    /// </summary>
    internal static SkillDef MpCapacityDef() => ArmorLadder(
        MpCapacity, "Mana Capacity", BaseClass.Mage, "Passive. More max MP.",
        row => new() { MaxMp = row.Value }, text: "maxMP +{0}", rows:
        [
            // value, SP, gold
            new(20, 2_760),
            new(30, 9_920),
            new(70, 19_100),
            new(100, 26_500),
            new(140, 37_500),
            new(150, 76_200),
            new(180, 156_000),
            new(200, 327_000),
            new(220, 2_380_000, 333_000),
            new(250, 4_640_000, 250_000),
            new(290, 0, 1_900_000),
            new(300, 0, 5_000_000),
            new(330, 0, 18_800_000),
            new(350, 0, 33_300_000),
            new(400, 0, 33_300_000),
        ]);

    /// <summary>
    /// A positive value lowers the cost: 0.05 means 5% less MP. The cost fields in
    /// WarchanterStances have the same direction, where a negative value makes skills dearer. Only
    /// the first rung asks for SP; the other two are paid in gold.
    /// </summary>
    internal static SkillDef MpCostMasteryDef() => ArmorLadder(
        MpCostMastery, "Mana Efficiency", BaseClass.Mage, "Passive. Your skills cost less MP.",
        row => new() { MpCostPct = row.Value }, rows:
        [
            // value, SP, gold, text
            new(0.05f, 4_640_000, 250_000, "Decrease Mp Consumption with 5%"),
            new(0.08f, 0, 1_900_000, "Decrease Mp Consumption with 8%"),
            new(0.1f, 0, 18_800_000, "Decrease Mp Consumption with 10%"),
        ]);

    /// <summary>
    /// MP per second as a flat amount, with no armour condition and no gold in any row. The order
    /// is by value, and the price drops sharply on the way: 2.5 costs 878,000 SP, while 3.1, two
    /// rows later, costs 26,500. Sorting the rows by price would break the rise in value from rung
    /// to rung.
    /// </summary>
    internal static SkillDef MpRegenerationDef() => ArmorLadder(
        MpRegeneration, "Mp regeneration", BaseClass.Fighter, "Passive. Faster MP regeneration.",
        row => new() { MpRegen = row.Value }, rows:
        [
            // value, SP, gold, text
            new(1.1f, 5_550, text: "mpReg +1.1"),
            new(1.5f, 16_300, text: "mpReg +1.5"),
            new(1.8f, 13_400, text: "increase mpReg +1.8"),
            new(1.9f, 25_900, text: "mpReg +1.9"),
            new(2, 30_900, text: "mpReg +2.0"),
            new(2.1f, 31_300, text: "mpReg +2.1"),
            new(2.2f, 38_600, text: "mpReg +2.2"),
            new(2.3f, 33_800, text: "mpReg +2.3"),
            new(2.4f, 329_000, text: "mpReg +2.4"),
            new(2.5f, 878_000, text: "mpReg +2.5"),
            new(2.7f, 76_200, text: "mpReg +2.7"),
            new(3.1f, 26_500, text: "increase mpReg +3.1"),
            new(3.4f, 477_000, text: "mpReg +3.4"),
            new(3.5f, 26_800, text: "mpReg +3.5"),
            new(3.9f, 27_100, text: "mpReg +3.9"),
            new(4.3f, 31_400, text: "mpReg +4.3"),
            new(4.7f, 98_100, text: "mpReg +4.7"),
            new(5.1f, 333_000, text: "mpReg +5.1"),
        ]);

    /// <summary>
    /// Works on the chance of being hit critically, where TankCritResistDef works on the damage of
    /// such hits. Values are fractions, so 0.15 is 15%, and the texts are written out because they
    /// show percentages. All three rungs cost SP alone.
    /// </summary>
    internal static SkillDef RogueCritResistDef() => ArmorLadder(
        RogueCritResist, "Critical Resist", BaseClass.Fighter,
        "Passive. Resist enemy critical hits while wearing LIGHT armour.",
        row => new() { CritRateResist = row.Value }, armor: ArmorWeights.Light, rows:
        [
            // value, SP, gold, text
            new(0.15f, 6_250, text: "light: crit rate resist +15%"),
            new(0.25f, 61_900, text: "light: crit rate resist +25%"),
            new(0.35f, 317_000, text: "light: crit rate resist +35%"),
        ]);

    /// <summary>
    /// Flat evasion points, shown through the template as "light: eva +3" and so on. Prices jump
    /// both ways along the ladder: 10 costs 2,080,000 SP and 250,000 gold, 11 costs gold alone, and
    /// 12 only 5,950 SP. From 17 on the rungs cost gold alone.
    /// </summary>
    internal static SkillDef RogueEvasionDef() => ArmorLadder(
        RogueEvasion, "Light armor Evasion", BaseClass.Fighter, "Passive. Evasion while wearing LIGHT armour.",
        row => new() { Evasion = row.Value }, armor: ArmorWeights.Light, text: "light: eva +{0}", rows:
        [
            // value, SP, gold
            new(3, 1_020),
            new(6, 2_140),
            new(7, 2_060),
            new(8, 3_790),
            new(9, 3_650),
            new(10, 2_080_000, 250_000),
            new(11, 0, 1_300_000),
            new(12, 5_950),
            new(13, 30_900),
            new(14, 55_800),
            new(15, 2_670_000, 333_000),
            new(16, 4_530_000, 500_000),
            new(17, 0, 2_500_000),
            new(18, 0, 3_300_000),
            new(19, 0, 16_700_000),
        ]);

    /// <summary>
    /// Flat points of move speed, not a percentage: the first rung adds 7. The armour condition
    /// comes from the armor argument alone, as the rung text "speed +{0}" does not mention it. The
    /// six rungs fall into pairs by price: SP alone, then SP with gold, then gold alone.
    /// </summary>
    internal static SkillDef RogueSwiftMasteryDef() => ArmorLadder(
        RogueSwiftMastery, "Swiftness", BaseClass.Fighter, "Passive. Faster run speed while wearing LIGHT armour.",
        row => new() { MoveSpeed = row.Value }, armor: ArmorWeights.Light, text: "speed +{0}", rows:
        [
            // value, SP, gold
            new(7, 5_950),
            new(11, 25_900),
            new(12, 2_670_000, 333_000),
            new(13, 24_400_000, 500_000),
            new(14, 0, 3_300_000),
            new(15, 0, 16_700_000),
        ]);

    /// <summary>
    /// The fraction is the part taken off critical damage, so 0.15 is a reduction of 15%; the
    /// chance of a critical hit is left alone. The first three rungs cost SP, the fourth SP and
    /// gold, the last two gold. The price does not rise evenly: 35% costs 69,300 SP and 40% costs
    /// 31,900,000 with gold on top.
    /// </summary>
    internal static SkillDef TankCritResistDef() => ArmorLadder(
        TankCritResist, "Critical Damage Resist", BaseClass.Fighter,
        "Passive. In HEAVY armour: critical hits against you deal less damage.",
        row => new() { CritDmgResist = row.Value }, armor: ArmorWeights.Heavy, rows:
        [
            // value, SP, gold, text
            new(0.15f, 4_090, text: "with heavy: crit dmg reduction 15%"),
            new(0.25f, 7_620, text: "with heavy: crit dmg reduction 25%"),
            new(0.35f, 69_300, text: "with heavy: crit dmg reduction 35%"),
            new(0.4f, 31_900_000, 333_000, "with heavy: crit dmg reduction 40%"),
            new(0.45f, 0, 3_300_000, "with heavy: crit dmg reduction 45%"),
            new(0.5f, 0, 16_700_000, "with heavy: crit dmg reduction 50%"),
        ]);

    /// <summary>
    /// Each row carries two values: Value is the evasion change, negative as it is a cost, and
    /// Second the P.Def fraction, so the first rung gives x1.07 P.Def for 2 points of evasion.
    /// Neither value alone identifies a rung, as -2 stands in three rows and 0.2 in two. These rows
    /// pass every argument by position, so a rung without a gold price has to state its 0.
    /// </summary>
    internal static SkillDef TankDefenceMasteryDef() => ArmorLadder(
        TankDefenceMastery, "Tank Defence", BaseClass.Fighter,
        "Passive. In HEAVY armour: a percentage more physical defence, at a small evasion cost.",
        row => new() { Evasion = row.Value, PDefPct = row.Second }, armor: ArmorWeights.Heavy, rows:
        [
            // evasion, P.Def, SP, gold, text
            new(-2, 0.07f, 4_090, 0, "with heavy: p.def x1.07; eva -2"),
            new(-2, 0.11f, 7_620, 0, "with heavy: p.def x1.11 and eva -2"),
            new(-2, 0.15f, 38_600, 0, "with heavy: p.def x1.15 and eva -2"),
            new(-3, 0.2f, 1_840_000, 500_000, "with heavy: p.def x1.20 and eva -3"),
            new(-4, 0.2f, 31_900_000, 333_000, "with heavy: p.def x1.20 and eva -4"),
            new(-4, 0.25f, 0, 2_500_000, "with heavy: p.def x1.25 and eva -4"),
            new(-5, 0.25f, 0, 3_300_000, "with heavy: p.def x1.25 and eva -5"),
            new(-6, 0.3f, 0, 16_700_000, "with heavy: p.def x1.30 and eva -6"),
        ]);
}
