/*
 * Stores the progression of class skills as parallel arrays: the same index in a level, price,
 * mana and power table describes one rung. Nothing here checks that tables used together are
 * equally long, and reading past the end of a shorter one throws IndexOutOfRangeException, so a
 * rung must be added to or removed from the whole set. The readonly modifier protects the
 * reference, not the elements, so a write to an element would be seen by every reader.
 * Initializers run from top to bottom when the type is initialized, which matters where one field
 * is built from another.
 */
namespace Game.Shared;

// Numbers that the class lines read rung by rung: the first entry belongs to a skill's first rung there.
// A name ending in Levels or Bands holds character levels, Sp prices, Mp mana costs, Power skill power;
// a 4 in a name marks the fourth class.
public static partial class SkillCatalog
{
    // Archer, third and fourth class.
    internal static readonly int[] ArcherMp = [72, 79, 85, 90, 94, 101, 107, 112, 116, 123, 129, 134, 140, 146, 152];
    /// <summary>
    /// Equals ArcherMp for the first twelve rungs, then runs slightly cheaper: 138, 145, 151
    /// against 140, 146, 152.
    /// </summary>
    internal static readonly int[] ArcherMpLow = [72, 79, 85, 90, 94, 101, 107, 112, 116, 123, 129, 134, 138, 145, 151];
    /// <summary>
    /// Twice ArcherArrowPower at every rung, such as 1000 against 500 and 5000 against 2500. The
    /// fourth-class pair keeps the same ratio, so rebalance them together.
    /// </summary>
    internal static readonly int[] TwinArrowPower = [1000, 1300, 1600, 1900, 2100, 2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    internal static readonly int[] ArcherArrowPower = [500, 650, 800, 950, 1050, 1200, 1350, 1500, 1650, 1800, 1950, 2050, 2200, 2350, 2500];
    /// <summary>
    /// Three rungs, to be paired with the three mana costs in BuffMp3 and not with the 15-rung
    /// archer tables.
    /// </summary>
    internal static readonly int[] BuffSp3 = [88000, 280000, 880000];
    internal static readonly int[] BuffMp3 = [50, 75, 100];
    internal static readonly int[] ArcherMp4 = [158, 164, 169, 173, 180, 186, 191, 195, 202, 208, 213, 217, 224, 230, 235];
    /// <summary>
    /// Continues TwinArrowPower after its 5000, in steps of 200, and stays at twice
    /// ArcherArrowPower4.
    /// </summary>
    internal static readonly int[] TwinArrowPower4 = [5200, 5400, 5600, 5800, 6000, 6200, 6400, 6600, 6800, 7000, 7200, 7400, 7600, 7800, 8000];
    internal static readonly int[] ArcherArrowPower4 = [2600, 2700, 2800, 2900, 3000, 3100, 3200, 3300, 3400, 3500, 3600, 3700, 3800, 3900, 4000];

    // Tank (Bulwark), third and fourth class.
    internal static readonly int[] BulwarkLevels = [40, 43, 46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    /// <summary>
    /// Differs from RogueSp and Warrior3rdSp in the sixth price alone, 81000 against 80000, so the
    /// tables can't be swapped for one another.
    /// </summary>
    internal static readonly int[] BulwarkSp = [28000, 35000, 40000, 50000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] BulwarkControlMp = [40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100, 105, 110];
    internal static readonly int[] BulwarkSmashMp = [62, 65, 71, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120];
    /// <summary>
    /// Same as BulwarkLevels except for the sixth rung, which comes at 56 and not 55.
    /// </summary>
    internal static readonly int[] TankShieldShockLevels = [40, 43, 46, 49, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    /// <summary>
    /// Eight rungs, two levels apart. The other TankFourth tables have eight entries as well, so
    /// they fit this spacing and not a 15-rung one.
    /// </summary>
    internal static readonly int[] TankFourthEven = [76, 78, 80, 82, 84, 86, 88, 90];
    /// <summary>
    /// The last step is one level, not two: 91 would lie above 90, the highest level in these
    /// tables. Index 7 is thus level 90 here and in TankFourthEven.
    /// </summary>
    internal static readonly int[] TankFourthOdd = [77, 79, 81, 83, 85, 87, 89, 90];
    internal static readonly int[] TankFourthControlMp = [115, 125, 135, 145, 155, 165, 175, 185];
    internal static readonly int[] TankFourthBashMp = [123, 129, 135, 141, 147, 153, 159, 165];
    internal static readonly int[] TankFourthWhispMp = [110, 120, 130, 140, 150, 160, 180, 200];
    internal static readonly int[] TankFourthAggro = [12400, 13200, 14000, 14800, 15600, 16400, 17200, 18000];
    /// <summary>
    /// Rises by 400 a rung apart from one step of 600, from 5800 to 6400, so it can't be replaced
    /// by a straight formula.
    /// </summary>
    internal static readonly int[] TankFourthSmashPower = [4200, 4600, 5000, 5400, 5800, 6400, 6800, 7200];

    // Rogue (dual dagger), third and fourth class.
    internal static readonly int[] RogueSp = [28000, 35000, 40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] StabMp = [36, 40, 43, 45, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78];
    /// <summary>
    /// Base for the other third-class stab tables: VenomStabPower is this very array,
    /// VenomBurstPerStack a fifth of it, and HeavyStabPower about three quarters. A change here
    /// carries over to VenomStabPower alone; the other two need editing by hand.
    /// </summary>
    internal static readonly int[] StabPower = [625, 750, 875, 1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2600, 2800, 3000, 3200];
    /// <summary>
    /// Shares the array with StabPower and doesn't copy it. It must stay below StabPower, because
    /// static initializers run in textual order and a field read before its own initializer is
    /// still null.
    /// </summary>
    internal static readonly int[] VenomStabPower = StabPower;
    /// <summary>
    /// Three quarters of StabPower, exact from the fourth rung on (1000 gives 750) and rounded
    /// before that: 625 gives 468.75, stored as 475.
    /// </summary>
    internal static readonly int[] HeavyStabPower = [475, 563, 650, 750, 900, 1050, 1200, 1350, 1500, 1650, 1800, 1950, 2100, 2250, 2400];
    /// <summary>
    /// A fifth of StabPower per stack, so five stacks add up to one full stab: at the first rung 5
    /// * 125 = 625.
    /// </summary>
    internal static readonly int[] VenomBurstPerStack = [125, 150, 175, 200, 240, 280, 320, 360, 400, 440, 480, 520, 560, 600, 640];
    /// <summary>
    /// Goes up by one every second rung, from 3 to 10, the last value standing alone.
    /// </summary>
    internal static readonly int[] VenomTier = [3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10];
    /// <summary>
    /// Grows to 2 at the third rung and to 3 at the ninth, so it does not move in step with
    /// VenomTier.
    /// </summary>
    internal static readonly int[] VenomStacksPerCast = [1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 3];
    internal static readonly int[] RogueArmorEva = [12, 12, 13, 13, 13, 13, 14, 14, 14, 14, 14, 14, 14, 14, 14];
    /// <summary>
    /// Levels off at the same rungs as RogueArmorHpReg: the fifth to eighth, ninth to eleventh and
    /// twelfth to fourteenth share a value in both tables.
    /// </summary>
    internal static readonly float[] RogueArmorMpReg = [1.8f, 1.9f, 2, 2.1f, 2.2f, 2.2f, 2.2f, 2.2f, 2.3f, 2.3f, 2.3f, 2.4f, 2.4f, 2.4f, 2.5f];
    internal static readonly float[] RogueArmorHpReg = [2.5f, 3, 3.5f, 4, 4.5f, 4.5f, 4.5f, 4.5f, 5, 5, 5, 5.5f, 5.5f, 5.5f, 6];
    /// <summary>
    /// Steps by 225 up to 5250, then by 250 once, then by 400. VenomBurstPerStack4 follows it at
    /// exactly a fifth: 3450 gives 690 and 7500 gives 1500.
    /// </summary>
    internal static readonly int[] StabPower4 = [3450, 3675, 3900, 4125, 4350, 4575, 4800, 5025, 5250, 5500, 5900, 6300, 6700, 7100, 7500];
    /// <summary>
    /// The same array as StabPower4, so it depends on standing after that field, as VenomStabPower
    /// does after StabPower.
    /// </summary>
    internal static readonly int[] VenomStabPower4 = StabPower4;
    internal static readonly int[] HeavyStabPower4 = [2588, 2750, 2925, 3088, 3263, 3425, 3600, 3775, 3938, 4125, 4425, 4725, 5025, 5325, 5625];
    internal static readonly int[] VenomBurstPerStack4 = [690, 735, 780, 825, 870, 915, 960, 1005, 1050, 1100, 1180, 1260, 1340, 1420, 1500];
    internal static readonly int[] StabMp4 = [80, 82, 84, 86, 88, 90, 92, 95, 98, 100, 102, 104, 106, 108, 110];

    // Fighter race skills.
    internal static readonly int[] ElfAntidoteLevels = [10, 24, 40, 49, 55, 60, 64, 68, 72];
    /// <summary>
    /// Eight rungs, matching RaceEightSp; level 40 is index 2 and costs 28000.
    /// </summary>
    internal static readonly int[] RaceEightLevels = [15, 28, 40, 49, 58, 64, 70, 74];
    /// <summary>
    /// Six early rungs followed by the 15 levels of Warrior3rdLevels, 21 in all. DemonSp is built
    /// alike, so level 40 sits at index 6 in this table but at index 0 in the class tables.
    /// </summary>
    internal static readonly int[] DemonLevels = [15, 20, 24, 28, 32, 36, 40, 43, 46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] HumanParryLevels = [10, 20, 40, 60, 70];
    internal static readonly int[] AntidoteSp = [460, 3200, 14000, 25000, 44000, 60000, 90000, 160000, 320000];
    internal static readonly int[] RaceEightSp = [1500, 12000, 28000, 50000, 88000, 190000, 390000, 880000];
    internal static readonly int[] DemonSp = [910, 1700, 3200, 6000, 11000, 20000, 28000, 35000, 40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] HumanParrySp = [910, 3400, 28000, 120000, 390000];

    // Healer and Lightbringer.
    internal static readonly int[] HealerBands = [40, 44, 48, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] HealerSp = [36000, 43000, 64000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] DebuffMp = [35, 38, 44, 48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
    /// <summary>
    /// Stops growing at the ninth rung, level 64 in HealerBands. The repeated 0.23 entries keep the
    /// length at 14, so later rungs still find a value.
    /// </summary>
    internal static readonly float[] GravityPct = [0.07f, 0.09f, 0.11f, 0.13f, 0.15f, 0.17f, 0.19f, 0.21f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f];
    internal static readonly int[] HealMp4 = [122, 124, 126, 128, 130, 132, 134, 136, 138, 140, 142, 144, 146, 148, 150];
    /// <summary>
    /// Eight entries for every second fourth-class level. Entry i equals entry 2i of NukerBoltMp4:
    /// index 3 holds 95, as does index 6 there.
    /// </summary>
    internal static readonly int[] DebuffMp4 = [69, 73, 79, 95, 99, 105, 111, 115];

    // Mage race skills.
    internal static readonly int[] DemonOverLimitLevels = [14, 40, 60, 70];
    /// <summary>
    /// Joins five early levels, the 14 of HealerBands and the 15 from 76 to 90, which makes 34
    /// rungs. A table read beside it needs all 34, with level 40 at index 5 and level 76 at index
    /// 19.
    /// </summary>
    internal static readonly int[] HumanVampiricLevels = [14, 20, 25, 30, 35, 40, 44, 48, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90];

    // Nuker, third and fourth class.
    internal static readonly int[] NukerBoltMp = [33, 38, 44, 48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
    internal static readonly int[] NukerWaveMp = [53, 59, 65, 70, 77, 80, 83, 87, 89, 93, 95, 98, 100, 103];
    internal static readonly int[] NukerHeavyMp = [66, 76, 88, 96, 104, 108, 110, 116, 120, 124, 128, 130, 134, 138];
    internal static readonly int[] NukerBlastPower = [52, 58, 65, 72, 78, 82, 85, 89, 92, 96, 99, 102, 105, 108];
    internal static readonly int[] NukerQuickPower = [42, 47, 52, 57, 63, 66, 68, 71, 74, 77, 79, 82, 84, 87];
    internal static readonly int[] NukerWavePower = [30, 35, 39, 43, 46, 48, 50, 52, 54, 56, 58, 60, 62, 64];
    /// <summary>
    /// NukerHeavyMp4 keeps to double these costs. The climb is uneven, with a jump from 79 to 91 at
    /// the sixth rung.
    /// </summary>
    internal static readonly int[] NukerBoltMp4 = [69, 71, 73, 77, 79, 91, 95, 97, 99, 103, 105, 107, 111, 113, 115];
    internal static readonly int[] NukerWaveMp4 = [105, 107, 109, 111, 114, 117, 120, 123, 126, 129, 132, 135, 138, 141, 144];
    internal static readonly int[] NukerHeavyMp4 = [138, 142, 146, 154, 158, 182, 190, 194, 198, 206, 210, 214, 222, 226, 230];
    /// <summary>
    /// Opens well above the third-class end, 143 after 108. NukerQuickPower4 and NukerWavePower4
    /// jump as well, from 87 to 114 and from 64 to 86, so the two classes' tables don't form one
    /// smooth curve.
    /// </summary>
    internal static readonly int[] NukerBlastPower4 = [143, 146, 148, 151, 153, 156, 159, 161, 164, 166, 169, 172, 174, 177, 179];
    internal static readonly int[] NukerQuickPower4 = [114, 117, 118, 121, 122, 125, 129, 130, 131, 133, 134, 137, 138, 140, 142];
    internal static readonly int[] NukerWavePower4 = [86, 88, 91, 94, 98, 101, 105, 109, 113, 117, 121, 125, 129, 133, 137];

    // Skill masteries.
    internal static readonly float[] OverpowerBase = [0.03f, 0.07f, 0.1f];

    // Kit skills and Warchanter.
    internal static readonly int[] BandSp14 = [36000, 43000, 64000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    /// <summary>
    /// BandSp14 without its second price, 43000. From index 1 on, an entry here matches the next
    /// higher index there: 64000 is index 1 here and index 2 in BandSp14.
    /// </summary>
    internal static readonly int[] BandSp13 = [36000, 64000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] SoundPower = [1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2700, 3000, 3300, 3700, 4000];
    /// <summary>
    /// Thirteen costs, one for each entry of SoundPower and BandSp13.
    /// </summary>
    internal static readonly int[] SoundMp = [62, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120];
    internal static readonly int[] MagicSwingPower = [10, 12, 13, 14, 15, 16, 17, 18, 20, 21, 23, 24, 25, 26];
    /// <summary>
    /// Twenty-eight rungs: as many as the 13 of BandSp13 and the 15 of BufferFourthBands together.
    /// StabElf, BashTaunt, SoundMeleeMp and MagicStabMp have the same length.
    /// </summary>
    internal static readonly int[] HolyRayPower = [42, 52, 57, 63, 66, 68, 71, 74, 77, 79, 82, 84, 87, 88, 90, 91, 93, 94, 96, 99, 100, 101, 102, 103, 105, 106, 108, 109];
    /// <summary>
    /// One and a half times HolyRayPower with halves rounded up: 42 gives 63, and 57 gives 85.5,
    /// stored as 86.
    /// </summary>
    internal static readonly int[] StabElf = [63, 78, 86, 95, 99, 102, 107, 111, 116, 119, 123, 126, 131, 132, 135, 137, 140, 141, 144, 149, 150, 152, 153, 155, 158, 159, 162, 164];
    internal static readonly int[] BashTaunt = [3250, 3750, 4250, 4500, 4750, 5000, 5250, 5500, 5600, 5700, 5800, 5900, 6000, 6200, 6400, 6600, 6800, 7000, 7200, 7400, 7600, 7800, 8000, 8200, 8400, 8600, 8800, 9000];
    internal static readonly int[] SoundMeleeMp = [36, 43, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78, 80, 82, 84, 86, 88, 90, 92, 95, 98, 100, 102, 104, 106, 108, 110];
    /// <summary>
    /// The first 13 entries repeat SoundMp. After that the cost rises by 3 a rung up to 150 and by
    /// 9 for the last five.
    /// </summary>
    internal static readonly int[] MagicStabMp = [62, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120, 123, 126, 129, 132, 135, 138, 141, 144, 147, 150, 159, 168, 177, 186, 195];
    /// <summary>
    /// Twenty-one rungs, like the Reinforce tables. The drain grows by one every second rung and
    /// stays at 8 from the thirteenth on.
    /// </summary>
    internal static readonly int[] StanceMpPerSec = [2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 8, 8, 8, 8, 8, 8, 8];
    /// <summary>
    /// Fractions, so 0.22 is 22%. Equals ReinforceDemon for 13 rungs, then jumps from 0.28 to 0.36
    /// where that one moves to 0.29; ReinforceElf jumps at the same rung, from 0.12 to 0.15.
    /// </summary>
    internal static readonly float[] ReinforceHuman = [0.22f, 0.225f, 0.23f, 0.235f, 0.24f, 0.245f, 0.25f, 0.255f, 0.26f, 0.265f, 0.27f, 0.275f, 0.28f, 0.36f, 0.365f, 0.37f, 0.375f, 0.38f, 0.385f, 0.39f, 0.4f];
    internal static readonly float[] ReinforceDemon = [0.22f, 0.225f, 0.23f, 0.235f, 0.24f, 0.245f, 0.25f, 0.255f, 0.26f, 0.265f, 0.27f, 0.275f, 0.28f, 0.29f, 0.3f, 0.305f, 0.31f, 0.315f, 0.32f, 0.325f, 0.33f];
    internal static readonly float[] ReinforceElf = [0.09f, 0.0925f, 0.095f, 0.0975f, 0.1f, 0.1025f, 0.105f, 0.1075f, 0.11f, 0.1125f, 0.115f, 0.1175f, 0.12f, 0.15f, 0.155f, 0.16f, 0.165f, 0.17f, 0.175f, 0.18f, 0.185f];
    /// <summary>
    /// First of eight Sharpen tables with seven entries each. Index 4, for instance, pairs 15 here
    /// with a surcharge of 0.1, 8 accuracy and 5 magic accuracy for the demon, and 10 evasion for
    /// the elf.
    /// </summary>
    internal static readonly int[] SharpenSlots = [0, 5, 10, 13, 15, 18, 20];
    /// <summary>
    /// Falls while the other Sharpen tables rise or hold, and ends at 0, so the top rung has no
    /// surcharge.
    /// </summary>
    internal static readonly float[] SharpenHumanSurcharge = [0.15f, 0.15f, 0.15f, 0.15f, 0.1f, 0.05f, 0];
    internal static readonly int[] SharpenDemonAcc = [4, 5, 6, 7, 8, 9, 10];
    internal static readonly int[] SharpenDemonMAcc = [1, 2, 3, 4, 5, 6, 7];
    internal static readonly float[] SharpenDemonSpell = [0, 0.02f, 0.04f, 0.04f, 0.05f, 0.05f, 0.06f];
    /// <summary>
    /// The first two rungs hold 0 and give no bonus; the entries are there to keep the index in
    /// line with the other tables.
    /// </summary>
    internal static readonly float[] SharpenDemonPDef = [0, 0, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f];
    internal static readonly int[] SharpenElfEva = [5, 7, 9, 9, 10, 11, 12];
    internal static readonly float[] SharpenElfSpell = [0.04f, 0.06f, 0.08f, 0.09f, 0.1f, 0.11f, 0.12f];
    internal static readonly float[] ComboAs = [0.05f, 0.075f, 0.1f, 0.1f, 0.15f, 0.2f];
    /// <summary>
    /// Not a rising series: the fourth entry drops from 0.075 to 0.05, while ComboAs stays at 0.1
    /// there. Don't sort it or assume that a later rung gives more.
    /// </summary>
    internal static readonly float[] ComboCast = [0.025f, 0.05f, 0.075f, 0.05f, 0.1f, 0.15f];
    internal static readonly int[] BufferFourthBands = [76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90];
    internal static readonly int[] BufferFourthEven = [76, 78, 80, 82, 84, 86, 88, 90];
    /// <summary>
    /// Wc4HotMp is a tenth of this at each rung and Wc4HotCost is 180 more: the first rung pairs
    /// 110 with 11 and 290.
    /// </summary>
    internal static readonly int[] Wc4HotHp = [110, 120, 130, 140, 150, 160, 170, 180];
    internal static readonly int[] Wc4HotMp = [11, 12, 13, 14, 15, 16, 17, 18];
    internal static readonly int[] Wc4HotCost = [290, 300, 310, 320, 330, 340, 350, 360];

    // Warlord.
    internal static readonly int[] WaraoeSupportLevels = [60, 66, 74];
    internal static readonly int[] WaraoeSupportSp = [120000, 280000, 880000];
    internal static readonly float[] WaraoeSupportChance = [0.1f, 0.15f, 0.2f];
    internal static readonly float[] WaraoeSupportHeal = [0.05f, 0.07f, 0.1f];
    internal static readonly int[] WaraoeElfHot = [50, 100, 150];
    internal static readonly float[] WaraoeDemonVamp = [0.03f, 0.06f, 0.09f];
    internal static readonly float[] WaraoeHumanVamp = [0.01f, 0.02f, 0.03f];
    /// <summary>
    /// A third of WaraoeElfHot, rounded to whole numbers: 50 gives 17 and 100 gives 33.
    /// WaraoeHumanVamp is likewise a third of WaraoeDemonVamp.
    /// </summary>
    internal static readonly int[] WaraoeHumanHot = [17, 33, 50];
    /// <summary>
    /// Rises by 200 a rung except from 2000 to 2400 at the seventh, so 2200 does not occur.
    /// </summary>
    internal static readonly int[] WaraoeShockShoutPower = [1000, 1200, 1400, 1600, 1800, 2000, 2400, 2600, 2800, 3000, 3200, 3400, 3600, 3800, 4000];
    internal static readonly int[] WaraoeWhirlwindPower = [300, 350, 400, 450, 500, 550, 600, 650, 700, 750, 800, 850, 900, 950, 1000];
    /// <summary>
    /// Reaches its ceiling at the sixth rung, as do the demon and elf tables after it. The three
    /// hold the same values as W3HumanSlashDef, W3DemonSlashAtk and W3ElfSlashSpeed, in separate
    /// arrays.
    /// </summary>
    internal static readonly float[] WaraoeHumanShoutDef = [0.1f, 0.13f, 0.16f, 0.19f, 0.21f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f];
    internal static readonly float[] WaraoeDemonShoutAtk = [0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f];
    internal static readonly float[] WaraoeElfShoutSpeed = [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f];
    internal static readonly int[] W4WaraoeWhirlwindPower = [1050, 1100, 1150, 1200, 1250, 1300, 1350, 1400, 1450, 1500, 1550, 1600, 1650, 1700, 1750];
    /// <summary>
    /// Has eight entries while W4WaraoeWhirlwindPower has 15, so the two can't share an index. The
    /// step up comes at the fifth rung here, but at the sixth in the demon and elf tables.
    /// </summary>
    internal static readonly float[] W4WaraoeHumanShoutDef = [0.25f, 0.25f, 0.25f, 0.25f, 0.27f, 0.27f, 0.27f, 0.27f];
    internal static readonly float[] W4WaraoeDemonShoutAtk = [0.12f, 0.12f, 0.12f, 0.12f, 0.12f, 0.15f, 0.15f, 0.15f];
    internal static readonly float[] W4WaraoeElfShoutSpeed = [0.25f, 0.25f, 0.25f, 0.25f, 0.25f, 0.3f, 0.3f, 0.3f];

    // Warrior.
    internal static readonly int[] Warrior3rdLevels = [40, 43, 46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] Warrior3rdSp = [28000, 35000, 40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    /// <summary>
    /// Six rungs of its own, picked from Warrior3rdLevels. At level 62, index 3, FocusCaps gives 6
    /// and both FocusSp and FocusMasterySp give 85000.
    /// </summary>
    internal static readonly int[] WarriorFocusLevels = [43, 49, 55, 62, 68, 74];
    internal static readonly int[] FocusCaps = [2, 3, 4, 6, 8, 10];
    internal static readonly int[] FocusSp = [17000, 25000, 40000, 85000, 160000, 440000];
    internal static readonly int[] FocusMasterySp = [18000, 25000, 40000, 85000, 160000, 440000];
    /// <summary>
    /// Every second level of Warrior3rdLevels. The price and mana tables take the same entries from
    /// Warrior3rdSp and W3ActiveMp, and the power is twice W3SwordShockPower at that level: 5400
    /// against 2700 at level 58.
    /// </summary>
    internal static readonly int[] FocusedBlastLevels = [40, 46, 52, 58, 62, 66, 70, 74];
    internal static readonly int[] FocusedBlastPower = [2000, 3200, 4200, 5400, 6600, 7800, 8800, 10000];
    internal static readonly int[] FocusedBlastMp = [36, 43, 47, 55, 58, 65, 70, 78];
    internal static readonly int[] FocusedBlastSp = [28000, 40000, 74000, 88000, 170000, 280000, 390000, 880000];
    /// <summary>
    /// Warrior3rdLevels from its third entry on, so index 0 is level 46. Looking up the price in
    /// Warrior3rdSp would need an offset of 2; FocusedDoubleSp has it already applied.
    /// </summary>
    internal static readonly int[] FocusedDoubleLevels = [46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] FocusedDoublePower = [1600, 1900, 2100, 2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    internal static readonly int[] FocusedDoubleMp = [58, 60, 62, 65, 70, 71, 73, 77, 79, 81, 83, 85, 88];
    internal static readonly int[] FocusedDoubleSp = [40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    /// <summary>
    /// Starts at level 55, three rungs later than FocusedDoubleLevels. At level 60 this is index 2
    /// and the double is index 5: both have power 3000 and cost 120000 SP, but the mana is 81
    /// against 71.
    /// </summary>
    internal static readonly int[] FocusedTripleLevels = [55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] FocusedTriplePower = [2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    internal static readonly int[] FocusedTripleMp = [75, 80, 81, 83, 87, 89, 91, 93, 95, 98];
    internal static readonly int[] FocusedTripleSp = [80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] W3ActiveMp = [36, 40, 43, 45, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78];
    internal static readonly int[] W3SlashPower = [750, 1000, 1250, 1500, 1750, 2000, 2250, 2500, 2750, 3000, 3250, 3500, 3750, 4000, 4250];
    internal static readonly float[] W3HumanSlashDef = [0.1f, 0.13f, 0.16f, 0.19f, 0.21f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f];
    internal static readonly float[] W3DemonSlashAtk = [0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f];
    internal static readonly float[] W3ElfSlashSpeed = [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f];
    internal static readonly int[] W3SwordShockPower = [1000, 1300, 1600, 1900, 2100, 2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    /// <summary>
    /// Three times W3SwordShockPower at each rung, and W4DemonicSmashPower is likewise three times
    /// W4SwordShockPower.
    /// </summary>
    internal static readonly int[] W3DemonicSmashPower = [3000, 3900, 4800, 5700, 6300, 7200, 8100, 9000, 9900, 10800, 11700, 12300, 13200, 14100, 15000];
    /// <summary>
    /// Three eighths of W3SwordShockPower, rounded up to a multiple of 5: 1300 gives 487.5, stored
    /// as 490. The fourth-class table needs no rounding, as 5200 gives 1950.
    /// </summary>
    internal static readonly int[] W3SwordDancePower = [375, 490, 600, 715, 790, 900, 1015, 1125, 1240, 1350, 1465, 1540, 1650, 1765, 1875];
    /// <summary>
    /// Three rungs for the W3Frenzy tables. Their units differ: critical rate is a whole number
    /// such as 65, while critical damage, resistances and attack speed are fractions such as 0.65.
    /// </summary>
    internal static readonly int[] W3FrenzyLevels = [60, 66, 74];
    internal static readonly int[] W3FrenzyMp = [40, 60, 80];
    internal static readonly int[] W3FrenzySp = [120000, 280000, 880000];
    internal static readonly float[] W3FrenzyCcResist = [0.4f, 0.6f, 0.8f];
    internal static readonly float[] W3FrenzyCancelRes = [0.2f, 0.3f, 0.4f];
    internal static readonly int[] W3FrenzySpeed = [10, 20, 30];
    internal static readonly int[] W3FrenzyAcc = [2, 4, 6];
    internal static readonly float[] W3FrenzyAtkSpeed = [0.1f, 0.2f, 0.3f];
    internal static readonly int[] W3FrenzyCritRate = [30, 65, 100];
    internal static readonly float[] W3FrenzyCritDmg = [0.3f, 0.65f, 1];
    internal static readonly float[] W3FrenzyHealRecv = [0.6f, 0.7f, 0.8f];
    internal static readonly int[] W3PresenceLevels = [64, 74];
    internal static readonly int[] W4PresenceLevels = [76, 85];
    /// <summary>
    /// Four costs for two third-class and two fourth-class levels together. Counted on from
    /// W3PresenceLevels, level 76 is index 2 and costs 80.
    /// </summary>
    internal static readonly int[] PresenceMp = [40, 60, 80, 100];
    internal static readonly int[] Warrior4thLevels = [76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90];
    internal static readonly int[] Warrior4thEven = [76, 78, 80, 82, 84, 86, 88, 90];
    /// <summary>
    /// W4DoubleMp costs 10 more and W4HeavyMp 20 more at every rung. W4FocusedBlastMp takes every
    /// second entry, to fit the eight levels of Warrior4thEven.
    /// </summary>
    internal static readonly int[] W4SlashMp = [80, 82, 84, 86, 88, 90, 92, 95, 98, 100, 102, 104, 106, 108, 110];
    internal static readonly int[] W4HeavyMp = [100, 102, 104, 106, 108, 110, 112, 115, 118, 120, 122, 124, 126, 128, 130];
    internal static readonly int[] W4DoubleMp = [90, 92, 94, 96, 98, 100, 102, 105, 108, 110, 112, 114, 116, 118, 120];
    internal static readonly int[] W4FocusedBlastMp = [80, 84, 88, 92, 98, 102, 106, 110];
    internal static readonly int[] W4SlashPower = [4500, 4600, 4700, 4800, 4900, 5050, 5200, 5350, 5500, 5650, 5800, 5950, 6100, 6300, 6500];
    /// <summary>
    /// Computed by a call while the type is being initialized, as are the next two. If Flat15 came
    /// to read a static field of this class, that field would have to be initialized before this
    /// line.
    /// </summary>
    internal static readonly float[] W4HumanSlashDef = Flat15(0.25f);
    internal static readonly float[] W4DemonSlashAtk = Flat15(0.12f);
    internal static readonly float[] W4ElfSlashSpeed = Flat15(0.23f);
    internal static readonly int[] W4SwordShockPower = [5200, 5400, 5600, 5800, 6000, 6200, 6400, 6600, 6800, 7000, 7200, 7400, 7600, 7800, 8000];
    internal static readonly int[] W4DemonicSmashPower = [15600, 16200, 16800, 17400, 18000, 18600, 19200, 19800, 20400, 21000, 21600, 22200, 22800, 23400, 24000];
    internal static readonly int[] W4SwordDancePower = [1950, 2025, 2100, 2175, 2250, 2325, 2400, 2475, 2550, 2625, 2700, 2775, 2850, 2925, 3000];
    /// <summary>
    /// Twice W4SwordShockPower at every second rung: index 1 is 11200, from 5600 at index 2 there.
    /// </summary>
    internal static readonly int[] W4FocusedBlastPower = [10400, 11200, 12000, 12800, 13600, 14400, 15200, 16000];
    internal static readonly int[] W4FocusedMultiPower = [5200, 5400, 5600, 5800, 6000, 6200, 6400, 6600, 6800, 7000, 7200, 7400, 7600, 7800, 8000];

    // Whisp (tank summons).
    internal static readonly int[] WhispMp = [50, 54, 58, 66, 76, 84, 92, 100];
    /// <summary>
    /// Every second price of BulwarkSp, starting with the first.
    /// </summary>
    internal static readonly int[] WhispSpA = [28000, 40000, 74000, 88000, 170000, 280000, 390000, 880000];
    /// <summary>
    /// The prices of BulwarkSp that WhispSpA skips, with the final 880000 added to make eight, so
    /// both tables end on the same price.
    /// </summary>
    internal static readonly int[] WhispSpB = [35000, 50000, 81000, 120000, 190000, 320000, 650000, 880000];
    internal static readonly int[] WhispThreat = [6500, 7500, 8500, 9500, 10500, 11200, 11600, 12000];
    internal static readonly int[] WhispHealPower = [250, 320, 390, 460, 530, 600, 670, 740];
    /// <summary>
    /// Grows by 0.02 a rung up to 0.18 and by 0.04 after that. WhispArmorMDef is half of it
    /// throughout, and WhispWeaponAtk repeats those halves.
    /// </summary>
    internal static readonly float[] WhispArmorPDef = [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.22f, 0.26f, 0.3f];
    internal static readonly float[] WhispArmorMDef = [0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.11f, 0.13f, 0.15f];
    internal static readonly float[] WhispWeaponAtk = [0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.11f, 0.13f, 0.15f];
}
