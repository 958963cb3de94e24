namespace Game.Shared;

// The rogue with two daggers, third class: stabs, venom, jumps and five minutes of deadly attention.
public static partial class SkillCatalog
{
    public const string DualMasteryRush = "dual_mastery_rush";
    public const string KillingStab = "killing_stab";
    public const string SwiftStab = "swift_stab";
    public const string SwiftStabRush = "swift_stab_rush";
    public const string HeavyStab = "heavy_stab";
    public const string VenomStab = "venom_stab";
    public const string VenomBurst = "venom_burst";
    public const string PhantomJumpHuman = "rouge_huamn_pahantom_jump";
    public const string PhantomJumpElf = "rouge_elf_pahantom_jump";
    public const string PhantomJumpDemon = "rouge_demon_pahantom_jump";
    public const string LethalFocus = "lethal_focus";
    public const string LethalPrecision = "lethal_precision";
    public const string LethalFrenzy = "lethal_frenzy";
    public const string VitalPoints = "vital_points";

    internal static SkillDef[] Dual3rdSkills() =>
    [
        DualMasteryRushDef(), KillingStabDef(), SwiftStabDef(), SwiftStabRushDef(), HeavyStabDef(), VenomStabDef(),
        VenomBurstDef(), PhantomJumpHumanDef(), PhantomJumpElfDef(), PhantomJumpDemonDef(), LethalFocusDef(),
        LethalPrecisionDef(), LethalFrenzyDef(), VitalPointsDef(),
    ];

    private static SkillDef DualMasteryRushDef() => new(DualMasteryRush, "Dual Mastery", BaseClass.Fighter, SkillEffect.BuffCritDamage)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, DurationTicks = 50,
        Magnitudes = [new(SkillEffect.BuffCritDamage, 0.1f)], PhysMpCostPct = 0.6f,
        BuffKey = "dual_mastery_rush", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Your blades find the rhythm: for 5s your physical skills cost 60% less MP and your critical hits land 10% harder.",
    };

    private static SkillDef KillingStabDef() => StabSkill(KillingStab, "Killing Stab",
        "Drives both blades home. Full power only when it crits.",
        castTicks: 10, cooldownTicks: 30, StabPower, StabPower4,
        power => $"Blow power {power:N0} on a critical; a normal attack otherwise.");

    private static SkillDef SwiftStabDef() => StabSkill(SwiftStab, "Swift Stab",
        "A blur of a blow that carries you forward with it.",
        castTicks: 5, cooldownTicks: 50, StabPower, StabPower4,
        power => $"Blow power {power:N0} on a critical; a normal attack otherwise. Leaves +5 speed and +15% attack speed for 5s.")
        with { SelfBuff = SwiftStabRush };

    private static SkillDef SwiftStabRushDef() => new(SwiftStabRush, "Swift Stab", BaseClass.Fighter,
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, DurationTicks = 50,
        Magnitudes = [new(SkillEffect.BuffMoveSpeed, 5, ModifierMode.Flat), new(SkillEffect.BuffAtkSpeed, 0.15f)],
        BuffKey = "swift_stab_rush", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+5 speed and +15% attack speed for 5s.",
    };

    private static SkillDef HeavyStabDef() => StabSkill(HeavyStab, "Heavy Stab",
        "Two heavy blows, wound up and delivered. Each bites on its own.",
        castTicks: 30, cooldownTicks: 75, HeavyStabPower, HeavyStabPower4,
        power => $"Strikes 2 times; blow power {power:N0} each on a critical, a normal attack otherwise.")
        with { HitCount = 2 };

    private static SkillDef StabSkill(
        string id, string name, string description, int castTicks, int cooldownTicks, int[] power, int[] power4,
        Func<int, string> thirdText) => new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true, BlowOnCrit = true,
        MpCost = StabMp[0], CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = 40, Power = power[0], SpCost = RogueSp[0],
        Replaces = [PreciseShot],
        RequiredWeapon = WeaponType.Dual,
        Description = description,
        Levels =
        [
            ..BulwarkRungs(i => new()
            {
                Power = power[i], MpCost = StabMp[i], SpCost = RogueSp[i], Description = thirdText(power[i]),
            }),
            ..F4Rungs(15, 1, (i, sp, gold) => new()
            {
                Power = power4[i], MpCost = StabMp4[i], SpCost = sp, GoldCost = gold,
                Description = $"Blow power {power4[i]:N0} on a critical; a normal attack otherwise.",
            }),
        ],
    };

    private static SkillDef VitalPointsDef()
    {
        return new(VitalPoints, "Vital Points", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 74000,
            Passive = new PassiveEffect { BlowRate = 0.1f },
            Description = "Passive. You know where the seams in armour are, and you find them oftener.",
            Levels = [Rung(0.1f, 74000), Rung(0.15f, 190000), Rung(0.2f, 880000)],
        };

        static SkillLevel Rung(float rate, int sp) => new()
        {
            SpCost = sp, Passive = new PassiveEffect { BlowRate = rate }, Description = $"Blow landing rate ×{rate + 1:0.00}.",
        };
    }
}
