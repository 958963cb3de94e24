namespace Game.Shared;

/// <summary>What the levels of a character cost and what the mobs of a level are worth.</summary>
public static class ExpCurve
{
    public const int MaxLevel = 100; // The last level of the table; characters stop earlier.
    public const double TailRatio = 1.6;
    public const double MobCoefficient = 0.026314;
    public const double MobExponent = 3.2427;
    public const int PowerLawFrom = 30;
    public const float SpToExpRatio = 0.05f;
    public const int GapFree = 5;
    public const int GapZero = 13;
    public const double GapFalloff = 0.85;
    public const double RandomSpread = 0.2;

    // The whole experience of a character on reaching a level, indexed by the level.
    public static readonly long[] Cumulative =
    [
        0, // No level 0: a new character is level 1.
        // 1 to 10
        0, 68, 363, 1_168, 2_884,
        6_038, 11_287, 19_423, 31_378, 48_229,
        // 11 to 20
        71_202, 101_677, 141_193, 191_454, 254_330,
        331_867, 426_288, 540_000, 675_596, 835_862,
        // 21 to 30
        1_023_784, 1_242_546, 1_495_543, 1_786_379, 2_118_876,
        2_497_077, 2_925_250, 3_407_897, 3_949_754, 4_555_796,
        // 31 to 40
        5_231_246, 5_981_576, 6_812_513, 7_730_044, 8_740_422,
        9_850_166, 11_066_072, 12_395_215, 13_844_951, 15_422_929,
        // 41 to 50
        17_137_087, 18_995_665, 21_007_203, 23_180_550, 25_524_868,
        28_049_635, 30_764_654, 33_680_052, 36_806_289, 40_154_162,
        // 51 to 60
        45_525_133, 51_262_490, 57_383_988, 63_907_911, 70_853_089,
        80_700_831, 91_162_654, 102_265_881, 114_038_596, 126_509_653,
        // 61 to 70
        146_308_200, 167_244_337, 189_364_894, 212_717_908, 237_352_644,
        271_975_263, 308_443_198, 346_827_154, 387_199_547, 429_634_523,
        // 71 to 80
        474_207_979, 532_694_979, 606_322_775, 696_381_369, 804_225_364,
        931_275_828, 1_151_275_834, 1_511_275_834, 2_099_275_834, 4_200_000_000,
        // 81 to 90
        6_300_000_000, 8_820_000_000, 11_844_000_000, 15_472_800_000, 19_827_360_000,
        25_804_404_329, 34_011_929_300, 44_851_078_048, 59_192_422_050, 78_571_273_393,
        // 91 to 100
        103_507_858_361, 135_043_608_016, 171_952_937_250, 223_333_195_296, 281_588_413_296,
        392_658_843_255, 607_610_448_273, 1_031_062_703_942, 1_971_736_012_292, 5_275_490_484_336,
        // 101 to 101
        10_561_497_639_606,
    ];

    // What the mobs of the first levels are worth; the power law takes over from level 30.
    public static readonly (int Level, double Value)[] LowAnchors =
        [(1, 68), (2, 148), (3, 268), (5, 631), (10, 1149), (20, 1566)];

    /// <summary>The experience that leads from this level to the next one.</summary>
    public static long ExpToNext(int level)
    {
        if (level > MaxLevel)
            return (long)(Math.Pow(TailRatio, level - MaxLevel) * ExpToNext(MaxLevel));
        var from = Math.Max(1, level);
        return Cumulative[from + 1] - Cumulative[from];
    }

    /// <summary>The whole experience at the start of the level.</summary>
    public static long TotalExpAt(int level) => Cumulative[Math.Clamp(level, 1, MaxLevel + 1)];

    /// <summary>Before the level gap, the party and chance have their say.</summary>
    public static long MobExpReward(int mobLevel)
    {
        var level = Math.Max(1, mobLevel);
        var reward = level >= PowerLawFrom
            ? PowerLawMob(level)
            : InterpolateGeometric(LowAnchors, level, PowerLawFrom, PowerLawMob(PowerLawFrom));
        return Math.Max(1, (long)Math.Round(reward));
    }

    public static long MobSpReward(int mobLevel) =>
        Math.Max(1, (long)MathF.Round(MobExpReward(mobLevel) * SpToExpRatio));

    public static double PowerLawMob(int level) => Math.Pow(level, MobExponent) * MobCoefficient;

    public static float SpRatio(int level) => SpToExpRatio;

    /// <summary>A mob far below or above its killer is worth less, down to nothing.</summary>
    public static float LevelGapMultiplier(int levelDifference)
    {
        var gap = Math.Abs(levelDifference);
        if (gap <= GapFree)
            return 1;
        return gap >= GapZero ? 0 : (float)Math.Pow(GapFalloff, gap - GapFree);
    }

    public static float PartyBonus(int memberCount)
    {
        var members = Math.Min(memberCount, 9);
        if (members < 2)
            return 1;
        return members <= 6 ? 1 + (members - 1) * 0.2f : 2 + (members - 6) * 0.1f;
    }

    public static double RandomFactor(Random rng) => 1 - RandomSpread + rng.NextDouble() * (2 * RandomSpread);

    /// <summary>Joins the anchors, and the tail behind the last one, by steps of equal ratio.</summary>
    public static double InterpolateGeometric(
        (int Level, double Value)[] anchors, int level, int tailLevel, double tailValue)
    {
        if (level <= anchors[0].Level)
            return anchors[0].Value;
        for (var i = 1; i < anchors.Length; i++)
        {
            if (level <= anchors[i].Level)
                return Blend(anchors[i - 1], anchors[i], level);
        }

        return level >= tailLevel ? tailValue : Blend(anchors[^1], (tailLevel, tailValue), level);
    }

    private static double Blend((int Level, double Value) low, (int Level, double Value) high, int level)
    {
        var share = (double)(level - low.Level) / (high.Level - low.Level);
        return Math.Exp(Math.Log(low.Value) + share * (Math.Log(high.Value) - Math.Log(low.Value)));
    }
}
