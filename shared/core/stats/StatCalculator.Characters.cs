/*
 * Works out a character's starting stats, maximum HP and MP, and regeneration. HpBase adds the
 * class growth of each level band to the starting HP, and MaxHp multiplies the sum by a CON
 * factor; MaxMp does the same with SPT but takes its class rate and starting MP as arguments. Both
 * factors come from point tables read by InterpolateCurve. The regeneration settings are static
 * and shared, so a changed value counts from the next call.
 */
namespace Game.Shared;

/// <summary>
/// Every stat formula of the game, on plain numbers. All arithmetic is 32-bit, in the order written:
/// the client and the server must reach the same digits.
/// </summary>
public static partial class StatCalculator
{
    private const int BaseStatSum = 153;

    /// <summary>
    /// Keep the points in ascending X, because InterpolateCurve searches from the front. CON 43
    /// gives 1.8 + 0.78 * 3 / 10 = 2.034.
    /// </summary>
    public static readonly (int X, float Y)[] ConCurve = [(20, 1.0f), (30, 1.25f), (40, 1.8f), (50, 2.58f), (60, 3.72f)];

    public static readonly (int X, float Y)[] SptCurve =
        [(20, 1.16f), (26, 1.28f), (30, 1.35f), (31, 1.36f), (37, 1.44f), (40, 1.49f), (45, 1.57f), (50, 1.65f)];

    /// <summary>CON feeds HP, ATK attack, WIT casting, AGI accuracy, evasion and speed, SPT MP and steadiness.</summary>
    public readonly record struct BaseStats(int Con, int Atk, int Wit, int Agi, int Spt);

    // The server's staff can tune these four while the game runs.
    public static float ConRegenBase { get; set; } = 1.03f;

    /// <summary>
    /// Both threshold and divisor in MobHpRegenPerSecond: without enrage, 60000 HP regenerate 2 per
    /// second in combat and 29999 none. A value below 1 turns this regeneration off.
    /// </summary>
    public static int MobRegenDivisor { get; set; } = 30000;

    public static float MobRegenPctIdle { get; set; } = 0.05f;

    public static float MobMpRegenPctCombat { get; set; } = 0.01f;

    /// <summary>
    /// Pairs outside the table get the last row, which totals 130 and is not covered by
    /// BaseStatsNotSummingTo153.
    /// </summary>
    public static BaseStats GetBaseStats(Race race, BaseClass cls) => (race, cls) switch
    {
        //                                     CON ATK WIT AGI SPT
        (Race.Human, BaseClass.Fighter) => new(43, 40, 14, 30, 26),
        (Race.Human, BaseClass.Mage) => new(29, 41, 20, 26, 37),
        (Race.Elf, BaseClass.Fighter) => new(39, 36, 17, 36, 25),
        (Race.Elf, BaseClass.Mage) => new(25, 37, 23, 32, 36),
        (Race.Demon, BaseClass.Fighter) => new(47, 41, 10, 28, 27),
        (Race.Demon, BaseClass.Mage) => new(31, 42, 19, 20, 41),
        _ => new(25, 25, 25, 25, 30),
    };

    /// <summary>Every race and class starts with the same total; names those that do not.</summary>
    public static IEnumerable<string> BaseStatsNotSummingTo153()
    {
        foreach (var race in new[] { Race.Human, Race.Elf, Race.Demon })
            foreach (var cls in new[] { BaseClass.Fighter, BaseClass.Mage })
            {
                var (con, atk, wit, agi, spt) = GetBaseStats(race, cls);
                var sum = con + atk + wit + agi + spt;
                if (sum != BaseStatSum)
                    yield return $"{race} {cls}: CON {con} + ATK {atk} + WIT {wit} + "
                        + $"AGI {agi} + SPT {spt} = {sum} (expected 153, off by {sum - BaseStatSum:+#;-#;0})";
            }
    }

    public static int Level1BaseHp(Race race, BaseClass cls) => (race, cls) switch
    {
        (Race.Human, BaseClass.Mage) => 41,
        (Race.Elf, BaseClass.Fighter) => 40,
        (Race.Elf, BaseClass.Mage) => 37,
        (Race.Demon, BaseClass.Fighter) => 50,
        (Race.Demon, BaseClass.Mage) => 49,
        _ => 44,
    };

    /// <summary>HP growth in the level bands 2-19, 20-39, 40-75 and 76 upward.</summary>
    public static (float, float, float, float) HpGrowth(BaseClass cls, Archetype? arch, Discipline? disc)
    {
        var caster = (0.74f, 0.84f, 1.01f, 1.01f);
        var fighter = (0.86f, 1.32f, 1.37f, 1.37f);
        // The discipline decides first, then the archetype, then the class, so Lightbringer and
        // Warchanter override the archetype that comes with them.
        return disc switch
        {
            Discipline.Lightbringer => caster,
            Discipline.Warchanter => (0.90f, 1.02f, 1.23f, 1.23f),
            _ => arch switch
            {
                Archetype.Tank => (0.95f, 1.45f, 1.51f, 1.51f),
                Archetype.Warrior => fighter,
                Archetype.Rogue or Archetype.Archer => (0.79f, 1.21f, 1.26f, 1.26f),
                Archetype.Healer or Archetype.Nuker => caster,
                _ => cls == BaseClass.Mage ? caster : fighter,
            },
        };
    }

    /// <summary>
    /// The running total from which HpBase takes differences: 2 at level 1, 209 at 19, 819 at 39,
    /// 2925 at 75.
    /// </summary>
    public static float HpQ(int level) => (3 * level + level * level) * 0.5f;

    /// <summary>
    /// The bands are summed from level 1 with the current rates, so a new archetype or discipline
    /// changes the HP of earlier levels too.
    /// </summary>
    public static float HpBase(Race race, BaseClass cls, int level, Archetype? arch, Discipline? disc)
    {
        var (to19, to39, to75, beyond) = HpGrowth(cls, arch, disc);
        // Subtracting HpQ(1) leaves just the starting HP at level 1. A human fighter of level 20
        // without archetype has 0.86 * 207 + 44 = 222.02 here and gains 1.32 * 21 below, which
        // makes 249.74.
        var hp = to19 * (HpQ(Math.Min(level, 19)) - HpQ(1)) + Level1BaseHp(race, cls);
        if (level < 20)
            return hp;
        hp += to39 * (HpQ(Math.Min(level, 39)) - HpQ(19));
        if (level < 40)
            return hp;
        hp += to75 * (HpQ(Math.Min(level, 75)) - HpQ(39));
        if (level < 76)
            return hp;
        return hp + (HpQ(level) - HpQ(75)) * beyond;
    }

    /// <summary>Straight lines between the points, flat beyond both ends.</summary>
    public static float InterpolateCurve((int X, float Y)[] table, int value)
    {
        if (table[0].X >= value)
            return table[0].Y;
        if (table[^1].X <= value)
            return table[^1].Y;

        // The checks above leave a value strictly between the end points, so the search stops
        // inside the table, and low.X < value <= high.X rules out a division by zero.
        var i = 1;
        while (table[i].X < value)
            i++;
        var (low, high) = (table[i - 1], table[i]);
        return (high.Y - low.Y) * (value - low.X) / (high.X - low.X) + low.Y;
    }

    public static float ConHpModifier(int con) => InterpolateCurve(ConCurve, con);

    public static float SptModifier(int spt) => InterpolateCurve(SptCurve, spt);

    /// <summary>
    /// The fraction is cut only at the end: 249.74 * 2.034 = 507.97 becomes 507.
    /// </summary>
    public static int MaxHp(int con, int level, Race race, BaseClass cls, Archetype? arch, Discipline? disc) =>
        (int)(HpBase(race, cls, level, arch, disc) * ConHpModifier(con));

    public static float MpClassLevelModifier(BaseClass cls, Archetype? arch) => arch switch
    {
        Archetype.Tank or Archetype.Warrior or Archetype.Rogue or Archetype.Archer => 0.4f,
        Archetype.Healer => 0.68f,
        Archetype.Nuker => 0.53f,
        _ => cls == BaseClass.Mage ? 0.5f : 0.4f,
    };

    public static int Level1BaseMp(BaseClass cls) => cls == BaseClass.Mage ? 40 : 15;

    /// <summary>
    /// Unlike in HpBase, growth is not zero at level 1: a mage with a rate of 0.5 has 4 * 0.5 * 0.5
    /// + 40 = 41 before the SPT factor.
    /// </summary>
    public static int MaxMp(int spt, int level, float mpClassLevelMod, int level1BaseMp) =>
        (int)(((3 * level + level * level) * mpClassLevelMod * 0.5f + level1BaseMp) * SptModifier(spt));

    public static float HpRegenPerSecond(int con, int level) =>
        (level * 0.1f + 3) * (float)Math.Pow(ConRegenBase, con - 40);

    /// <summary>
    /// SPT 40 is neutral; the limits are reached at 25 and 55.
    /// </summary>
    public static float SptRegenModifier(int spt) => Math.Clamp(1 + (spt - 40) * 0.02f, 0.7f, 1.3f);

    public static float MpRegenPerSecond(int spt, int level) => (level * 0.08f + 2) * SptRegenModifier(spt);
}
