/*
 * Builds the Focus skills of the two-handed sword: one active skill and one passive that gather
 * charges, and three strikes that spend them. They are tied together by the WarriorFocus id in
 * each ChargeRule, which names the shared pool. Prices, power and mana come from parallel arrays
 * indexed by rung. The strikes go through FocusedStrike, which joins the third class rungs and the
 * fourth class rungs into one ladder.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Focus: charges that one skill and the basic attacks gather, and that three strikes spend for more power.
internal static class WarriorFocusSkills
{
    /// <summary>
    /// One cap per rung, shared by Focus and Focus Mastery so that both stop at the same count. The
    /// length also sets their number of rungs, so FocusSp and FocusMasterySp need an entry for each
    /// cap.
    /// </summary>
    private static readonly int[] FocusCaps = [2, 3, 4, 6, 8, 10];
    private static readonly int[] FocusSp = [17000, 25000, 40000, 85000, 160000, 440000];
    private static readonly int[] FocusMasterySp = [18000, 25000, 40000, 85000, 160000, 440000];
    /// <summary>
    /// Sword Blast in WarriorStrikes reads the blast tables too, so a change here moves both
    /// skills.
    /// </summary>
    internal static readonly int[] BlastPower = [2000, 3200, 4200, 5400, 6600, 7800, 8800, 10000];
    internal static readonly int[] BlastMp = [36, 43, 47, 55, 58, 65, 70, 78];
    /// <summary>
    /// Thirteen rungs for the double slash, matched index by index with DoubleMp and DoubleSp.
    /// </summary>
    private static readonly int[] FocusedPower =
        [1600, 1900, 2100, 2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    private static readonly int[] DoubleMp = [58, 60, 62, 65, 70, 71, 73, 77, 79, 81, 83, 85, 88];
    private static readonly int[] DoubleSp =
        [40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    /// <summary>
    /// The same values as FocusedPower from its fourth entry (2400) on, and TripleSp follows
    /// DoubleSp in the same way. The triple slash thus has ten rungs where the double has thirteen.
    /// </summary>
    private static readonly int[] TriplePower = [2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    private static readonly int[] TripleMp = [75, 80, 81, 83, 87, 89, 91, 93, 95, 98];
    private static readonly int[] TripleSp = [80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    private static readonly int[] DoubleMp4 = [90, 92, 94, 96, 98, 100, 102, 105, 108, 110, 112, 114, 116, 118, 120];
    /// <summary>
    /// Eight entries, used with a step of 2, where a table of fifteen such as DoubleMp4 goes with a
    /// step of 1.
    /// </summary>
    internal static readonly int[] BlastPower4 = [10400, 11200, 12000, 12800, 13600, 14400, 15200, 16000];

    internal static SkillDef[] All() =>
        [WarriorFocusDef(), FocusMasteryDef(), FocusedBlastDef(), FocusedDoubleSlashDef(), FocusedTrippleSlashDef()];

    /// <summary>
    /// Time runs at 10 ticks a second: 6000 ticks are the 10 minutes of the text. MaxStacks has to
    /// keep up with the last entry of FocusCaps, now 10 in both. The HP cost stands only on the
    /// skill and not on its rungs, so the 20 HP in the rung text is typed by hand.
    /// </summary>
    private static SkillDef WarriorFocusDef() => new(WarriorFocus, "Focus", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 5, HpCost = 20, CastTicks = 5, CooldownTicks = 5, DurationTicks = 6000,
        Charge = new ChargeRule(WarriorFocus, Caps: FocusCaps, GatherPerUse: 1),
        BuffKey = "warrior_focus", MaxStacks = 10, Cancellable = false,
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "Gather one charge of Focus, which your Focused strikes spend for extra power. "
            + "The charges last 10 minutes and each use restarts the clock. Costs HP as well as MP.",
        Levels = Rungs(FocusCaps.Length, i => new()
        {
            MpCost = 5, SpCost = FocusSp[i],
            Description = $"Gather Focus, up to {FocusCaps[i]} charges. Costs 20 HP and 5 MP.",
        }),
    };

    /// <summary>
    /// Rungs raise only the cap. The chances, 0.15 for a hit and 0.3 for a critical one, are the
    /// same on every rung, and the text repeats them by hand.
    /// </summary>
    private static SkillDef FocusMasteryDef() => new(FocusMastery, "Focus Mastery", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Charge = new ChargeRule(WarriorFocus, Caps: FocusCaps, OnBasicHit: 0.15f, OnBasicCrit: 0.3f),
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "Passive. With a two-handed sword, your basic attacks sometimes gather Focus — twice as often when they crit.",
        Levels = Rungs(FocusCaps.Length, i => new()
        {
            SpCost = FocusMasterySp[i],
            Description = $"Basic attacks gather Focus up to {FocusCaps[i]}: 15% per hit, 30% per critical hit.",
        }),
    };

    /// <summary>
    /// At most 2 charges at 10% each go into one blast.
    /// </summary>
    private static SkillDef FocusedBlastDef() => FocusedStrike(FocusedBlast, "Focused Blast",
        "Hurl a focused blow at a distant enemy. It cannot be blocked, and spends up to 2 Focus for more power.",
        castTicks: 20, cooldownTicks: 30, range: 600, hits: 1, spendMax: 2, powerPerCharge: 0.1f,
        third: (BlastPower, BlastMp, EightRungSp),
        fourth: (BlastPower4, EightRungMp4, Step: 2));

    /// <summary>
    /// Power is per slash, so the first rung strikes twice for 1600. Up to 3 charges at 15% each
    /// are spent by the pair, not by each slash.
    /// </summary>
    private static SkillDef FocusedDoubleSlashDef() => FocusedStrike(FocusedDoubleSlash, "Focused Double Slash",
        "Slash twice. Neither slash can be blocked, and the pair spends up to 3 Focus for more power.",
        castTicks: 15, cooldownTicks: 30, range: 40, hits: 2, spendMax: 3, powerPerCharge: 0.15f,
        third: (FocusedPower, DoubleMp, DoubleSp),
        fourth: (DoublePower4, DoubleMp4, Step: 1));

    /// <summary>
    /// Shares DoublePower4 with the double slash on the fourth class rungs, so there the two differ
    /// in hits, mana and Focus spent but not in power per hit.
    /// </summary>
    private static SkillDef FocusedTrippleSlashDef() => FocusedStrike(FocusedTrippleSlash, "Focused Tripple Slash",
        "Slash three times. No slash can be blocked, and the flurry spends up to 4 Focus for more power.",
        castTicks: 20, cooldownTicks: 50, range: 40, hits: 3, spendMax: 4, powerPerCharge: 0.15f,
        third: (TriplePower, TripleMp, TripleSp),
        fourth: (DoublePower4, HeavyMp4, Step: 1));

    /// <summary>
    /// The Power arrays decide how many rungs are built. Each matching Mp or Sp array must be at
    /// least as long, or the index runs past its end while the skill is being built.
    /// </summary>
    private static SkillDef FocusedStrike(
        string id, string name, string description, int castTicks, int cooldownTicks, float range,
        int hits, int spendMax, float powerPerCharge,
        (int[] Power, int[] Mp, int[] Sp) third, (int[] Power, int[] Mp, int Step) fourth)
    {
        // The skill's own mana and power mirror the first rung, so the third class arrays must not
        // be empty.
        return new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            BlockAccuracy = 1, CanDouble = true, HitCount = hits,
            MpCost = third.Mp[0], CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = range, Power = third.Power[0],
            Charge = new ChargeRule(WarriorFocus, SpendMax: spendMax, PowerPerCharge: powerPerCharge),
            RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
            Description = description,
            Levels =
            [
                .. Rungs(third.Power.Length, i => Rung(third.Power[i], third.Mp[i], third.Sp[i], gold: 0)),
                .. F4Rungs(fourth.Power.Length, fourth.Step, (i, sp, gold) => Rung(fourth.Power[i], fourth.Mp[i], sp, gold)),
            ],
        };

        // Reads hits, spendMax and powerPerCharge from the enclosing call, so the text follows the
        // rule: 0.15 prints as +15%. A single hit gets the shorter wording.
        SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = (hits == 1 ? $"Power {power}" : $"Strikes {hits} times for power {power} each")
                + $". Cannot be blocked, can double. Spends up to {spendMax} Focus for +{powerPerCharge * 100:0}% power each.",
        };
    }
}
