/*
 * Builds the third-class skills of the dagger rogue, and All returns them as one array. The three
 * stabs go through StabSkill, which joins third-class and fourth-class rungs into one ladder; two
 * of them then adjust the result with a record copy. Builders that All calls but that have no body
 * in this class, such as the jumps and the lethal buffs, come in through the static imports. The
 * power tables are shared state, read by rung index, so their length and order must fit the rung
 * helpers.
 */
using static Game.Shared.DualLethalSkills;
using static Game.Shared.DualVenomSkills;
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The rogue with two daggers, third class: stabs, venom, jumps and five minutes of deadly attention.
internal static class Dual3rdSkills
{
    /// <summary>
    /// Power of a single stab by rung, shared by Killing Stab and Swift Stab, so an edit moves
    /// both. The array is readonly only as a reference: code that writes to an entry changes it for
    /// all readers.
    /// </summary>
    internal static readonly int[] StabPower =
        [625, 750, 875, 1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2600, 2800, 3000, 3200];
    /// <summary>
    /// About three quarters of StabPower at the same rung, since Heavy Stab hits twice: on the last
    /// rung 2 × 2,400 = 4,800 stands against 3,200 for one stab.
    /// </summary>
    private static readonly int[] HeavyStabPower =
        [475, 563, 650, 750, 900, 1050, 1200, 1350, 1500, 1650, 1800, 1950, 2100, 2250, 2400];
    internal static readonly int[] StabPower4 =
        [3450, 3675, 3900, 4125, 4350, 4575, 4800, 5025, 5250, 5500, 5900, 6300, 6700, 7100, 7500];
    /// <summary>
    /// Keeps the three-quarter ratio to StabPower4: 7,500 × 0.75 = 5,625 on the last rung. The
    /// fifteen entries match the fifteen rungs asked of F4Rungs.
    /// </summary>
    private static readonly int[] HeavyStabPower4 =
        [2588, 2750, 2925, 3088, 3263, 3425, 3600, 3775, 3938, 4125, 4425, 4725, 5025, 5325, 5625];

    internal static SkillDef[] All() =>
    [
        DualMasteryRushDef(), KillingStabDef(), SwiftStabDef(), SwiftStabRushDef(), HeavyStabDef(), VenomStabDef(),
        VenomBurstDef(), PhantomJumpHumanDef(), PhantomJumpElfDef(), PhantomJumpDemonDef(), LethalFocusDef(),
        LethalPrecisionDef(), LethalFrenzyDef(), VitalPointsDef(),
    ];

    /// <summary>
    /// PhysMpCostPct is the share taken off and not the share left: at 0.6 a physical skill of 100
    /// MP costs 40.
    /// </summary>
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

    /// <summary>
    /// The speed bonus is a separate definition, named by id in SelfBuff. It lasts 50 ticks, as
    /// long as this skill's cooldown, so steady use can keep it nearly unbroken.
    /// </summary>
    private static SkillDef SwiftStabDef() => StabSkill(SwiftStab, "Swift Stab",
        "A blur of a blow that carries you forward with it.",
        castTicks: 5, cooldownTicks: 50, StabPower, StabPower4,
        power => $"Blow power {power:N0} on a critical; a normal attack otherwise. Leaves +5 speed and +15% attack speed for 5s.") with
    {
        SelfBuff = SwiftStabRush,
    };

    private static SkillDef SwiftStabRushDef() => new(SwiftStabRush, "Swift Stab", BaseClass.Fighter,
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, DurationTicks = 50,
        Magnitudes = [new(SkillEffect.BuffMoveSpeed, 5, ModifierMode.Flat), new(SkillEffect.BuffAtkSpeed, 0.15f)],
        BuffKey = "swift_stab_rush", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+5 speed and +15% attack speed for 5s.",
    };

    /// <summary>
    /// The power in the table is for one hit, and HitCount makes it two. The "2 times" in the text
    /// is fixed and does not follow HitCount.
    /// </summary>
    private static SkillDef HeavyStabDef() => StabSkill(HeavyStab, "Heavy Stab",
        "Two heavy blows, wound up and delivered. Each bites on its own.",
        castTicks: 30, cooldownTicks: 75, HeavyStabPower, HeavyStabPower4,
        power => $"Strikes 2 times; blow power {power:N0} each on a critical, a normal attack otherwise.") with
    {
        HitCount = 2,
    };

    /// <summary>
    /// Values outside Levels are those of index 0, so the definition agrees with its first rung.
    /// Third-class rungs come first and cost SP alone; fourth-class rungs follow and add gold. The
    /// caller's thirdText words only the former, while the latter share one sentence. Each table
    /// must have an entry for each index its rung helper passes.
    /// </summary>
    private static SkillDef StabSkill(
        string id, string name, string description, int castTicks, int cooldownTicks, int[] power, int[] power4,
        Func<int, string> thirdText) =>
        new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            CanDouble = true, BlowOnCrit = true,
            MpCost = StrikeMp[0], CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = 40, Power = power[0], SpCost = RogueSp[0],
            Replaces = [PreciseShot],
            RequiredWeapon = WeaponType.Dual,
            Description = description,
            Levels =
            [
                .. BulwarkRungs(i => new()
                {
                    Power = power[i], MpCost = StrikeMp[i], SpCost = RogueSp[i], Description = thirdText(power[i]),
                }),
                .. F4Rungs(15, 1, (i, sp, gold) => new()
                {
                    Power = power4[i], MpCost = StrikeMp4[i], SpCost = sp, GoldCost = gold,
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

        // BlowRate is the added share, so the text shows one more: 0.15 reads as ×1.15. The first
        // rung repeats the 0.1 and 74000 of the definition, and the two should move together.
        static SkillLevel Rung(float rate, int sp) => new()
        {
            SpCost = sp, Passive = new PassiveEffect { BlowRate = rate }, Description = $"Blow landing rate ×{rate + 1:0.00}.",
        };
    }
}
