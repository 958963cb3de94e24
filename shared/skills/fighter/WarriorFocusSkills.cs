namespace Game.Shared;

// Focus: charges that one skill and the basic attacks gather, and that three strikes spend for more power.
public static partial class SkillCatalog
{
    public const string WarriorFocus = "warrior_focus";
    public const string FocusMastery = "focus_mastery";
    public const string FocusedBlast = "focused_blast";
    public const string FocusedDoubleSlash = "focused_double_slash";
    public const string FocusedTrippleSlash = "focused_tripple_slash";

    internal static SkillDef[] WarriorFocusSkills() =>
        [WarriorFocusDef(), FocusMasteryDef(), FocusedBlastDef(), FocusedDoubleSlashDef(), FocusedTrippleSlashDef()];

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

    private static SkillDef FocusedBlastDef() => FocusedStrike(FocusedBlast, "Focused Blast",
        "Hurl a focused blow at a distant enemy. It cannot be blocked, and spends up to 2 Focus for more power.",
        castTicks: 20, cooldownTicks: 30, range: 600, hits: 1, spendMax: 2, powerPerCharge: 0.1f,
        third: (FocusedBlastPower, FocusedBlastMp, FocusedBlastSp),
        fourth: (W4FocusedBlastPower, W4FocusedBlastMp, Step: 2));

    private static SkillDef FocusedDoubleSlashDef() => FocusedStrike(FocusedDoubleSlash, "Focused Double Slash",
        "Slash twice. Neither slash can be blocked, and the pair spends up to 3 Focus for more power.",
        castTicks: 15, cooldownTicks: 30, range: 40, hits: 2, spendMax: 3, powerPerCharge: 0.15f,
        third: (FocusedDoublePower, FocusedDoubleMp, FocusedDoubleSp),
        fourth: (W4FocusedMultiPower, W4DoubleMp, Step: 1));

    private static SkillDef FocusedTrippleSlashDef() => FocusedStrike(FocusedTrippleSlash, "Focused Tripple Slash",
        "Slash three times. No slash can be blocked, and the flurry spends up to 4 Focus for more power.",
        castTicks: 20, cooldownTicks: 50, range: 40, hits: 3, spendMax: 4, powerPerCharge: 0.15f,
        third: (FocusedTriplePower, FocusedTripleMp, FocusedTripleSp),
        fourth: (W4FocusedMultiPower, W4HeavyMp, Step: 1));

    private static SkillDef FocusedStrike(
        string id, string name, string description, int castTicks, int cooldownTicks, float range,
        int hits, int spendMax, float powerPerCharge,
        (int[] Power, int[] Mp, int[] Sp) third, (int[] Power, int[] Mp, int Step) fourth)
    {
        return new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            BlockAccuracy = 1, CanDouble = true, HitCount = hits,
            MpCost = third.Mp[0], CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = range, Power = third.Power[0],
            Charge = new ChargeRule(WarriorFocus, SpendMax: spendMax, PowerPerCharge: powerPerCharge),
            RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
            Description = description,
            Levels =
            [
                ..Rungs(third.Power.Length, i => Rung(third.Power[i], third.Mp[i], third.Sp[i], gold: 0)),
                ..F4Rungs(fourth.Power.Length, fourth.Step, (i, sp, gold) => Rung(fourth.Power[i], fourth.Mp[i], sp, gold)),
            ],
        };

        SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = (hits == 1 ? $"Power {power}" : $"Strikes {hits} times for power {power} each")
                + $". Cannot be blocked, can double. Spends up to {spendMax} Focus for +{powerPerCharge * 100:0}% power each.",
        };
    }
}
