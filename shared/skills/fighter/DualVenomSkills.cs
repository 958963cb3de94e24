/*
 * Defines two dual-weapon skills that work through one pile of venom stacks: Venom Stab adds to it
 * and Venom Burst spends it. Both go through VenomSkill, which sets the stack key, the cap of ten
 * and the weapon, so the pair stays in step. Their ladders join third-class rungs from VenomRung
 * to fourth-class rungs from VenomRung4. The arrays are read by rung index and must stay aligned
 * with each other.
 */
using static Game.Shared.Dual3rdSkills;
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// One stab banks venom on the target, the other spends it.
internal static class DualVenomSkills
{
    /// <summary>
    /// Power per stack, not per cast: the fifth rung's 240 against a full ten stacks comes to
    /// 2,400.
    /// </summary>
    private static readonly int[] VenomBurstPerStack =
        [125, 150, 175, 200, 240, 280, 320, 360, 400, 440, 480, 520, 560, 600, 640];
    private static readonly int[] VenomTier = [3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10];
    private static readonly int[] VenomStacksPerCast = [1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 3];
    private static readonly int[] VenomBurstPerStack4 =
        [690, 735, 780, 825, 870, 915, 960, 1005, 1050, 1100, 1180, 1260, 1340, 1420, 1500];
    /// <summary>
    /// The fourth-class text spells out 3 stacks and tier 10 itself, so it must change together
    /// with the constants in VenomRung4.
    /// </summary>
    internal static SkillDef VenomStabDef()
    {
        return VenomSkill(VenomStab, "Venom Stab",
            "A poisoned blade — less damage than a killing blow, but it banks venom for Venom Burst to spend.",
            cooldownTicks: 30,
            [
                .. BulwarkRungs(i => VenomRung(StabPower[i], i, ThirdText(StabPower[i], VenomStacksPerCast[i], VenomTier[i]))),
                .. F4Rungs(15, 1, (i, sp, gold) => VenomRung4(StabPower4[i], i, sp, gold,
                    $"Blow power {StabPower4[i]:N0} on a critical; a normal attack otherwise. "
                    + "Adds 3 tier-10 venom stack(s), max 10.")),
            ]);

        static string ThirdText(int power, int stacks, int tier) =>
            $"Blow power {power:N0} on a critical; a normal attack otherwise. "
            + $"Banks {stacks} venom stack(s) whenever the strike connects (max 10), and lands a tier-{tier} venom on a contest.";
    }

    /// <summary>
    /// The with expression copies the shared definition and adds ConsumeStackKey, which has to
    /// equal the StackKey set in VenomSkill, or the burst would look for stacks the stab does not
    /// lay.
    /// </summary>
    internal static SkillDef VenomBurstDef()
    {
        return VenomSkill(VenomBurst, "Venom Burst",
            "Detonates every venom stack on the target for damage per stack, taking the venom itself with it — "
            + "and if there are none, lays the first one instead.",
            cooldownTicks: 100,
            [
                .. BulwarkRungs(i => VenomRung(VenomBurstPerStack[i], i, Text(VenomBurstPerStack[i], VenomStacksPerCast[i], VenomTier[i]))),
                .. F4Rungs(15, 1, (i, sp, gold) =>
                    VenomRung4(VenomBurstPerStack4[i], i, sp, gold, Text(VenomBurstPerStack4[i], stacks: 3, tier: 10))),
            ]) with
        {
            ConsumeStackKey = "venom_venom",
        };

        static string Text(int power, int stacks, int tier) =>
            $"Power {power:N0} per consumed venom stack (up to ×10). With no stacks on the target, lays {stacks} tier-{tier} instead.";
    }

    /// <summary>
    /// Headline power is taken from levels[0], so an empty ladder throws here. Rank 3 matches the
    /// first entry of VenomTier.
    /// </summary>
    private static SkillDef VenomSkill(string id, string name, string description, int cooldownTicks, SkillLevel[] levels) =>
        new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage | SkillEffect.Venom)
        {
            DebuffSchool = DebuffSchool.Physical, CanDouble = true, BlowOnCrit = true,
            MpCost = StrikeMp[0], CastTicks = 10, CooldownTicks = cooldownTicks, Range = 40, Power = levels[0].Power,
            DurationTicks = 300, SpCost = RogueSp[0],
            BuffKey = "venom", Rank = 3, SharesLadderKey = true, MaxStacks = 10, StackKey = "venom_venom",
            Replaces = [PreciseShot],
            RequiredWeapon = WeaponType.Dual,
            Description = description,
            Levels = levels,
        };

    /// <summary>
    /// One index picks cost, tier and stack count: index 8 gives 58 MP, tier 7 and 3 stacks.
    /// </summary>
    private static SkillLevel VenomRung(int power, int i, string description) => new()
    {
        Power = power, MpCost = StrikeMp[i], SpCost = RogueSp[i], Rank = VenomTier[i], StacksPerCast = VenomStacksPerCast[i],
        Description = description,
    };

    /// <summary>
    /// Tier and stacks are at their top by now, so just power, costs and text vary between these
    /// rungs.
    /// </summary>
    private static SkillLevel VenomRung4(int power, int i, int sp, int gold, string description) => new()
    {
        Power = power, MpCost = StrikeMp4[i], SpCost = sp, GoldCost = gold, Rank = 10, StacksPerCast = 3,
        Description = description,
    };
}
