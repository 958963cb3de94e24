/*
 * Collects the passives shared between classes into one array. Most definitions come from the
 * ladder classes imported above; Dual Proficiency is written out here, since it triggers an effect
 * by chance instead of giving fixed values by rung.
 */
using static Game.Shared.ArmorLadders;
using static Game.Shared.PlainLadders;
using static Game.Shared.SkillCatalog;
using static Game.Shared.WeaponLadders;

namespace Game.Shared;

// Passives that several classes learn; which levels of one a class gets stands in the class tables.
internal static class SharedPassiveSkills
{
    /// <summary>
    /// A definition reaches callers of this method only if it is listed here. The array and its
    /// skills are built anew on each call.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        AntiMagicDef(), BluntCleaveDef(), BowMasteryDef(), CastSpeedMasteryDef(), CooldownMasteryDef(),
        FighterAccuracyDef(), FighterCriticalDmgMasteryDef(), FuryMasteryDef(), HeavyArmorMasteryDef(),
        HeavyVitalityDef(), HpRegenerationDef(), LightArmorMasteryDef(), MageArmorMasteryDef(), MagicProtectionDef(),
        MagicResistanceDef(), ManaRecoveryDef(), MdefMasteryDef(), MpCapacityDef(), MpCostMasteryDef(),
        MpRegenerationDef(), RogueBowProficiencyDef(), RogueCritResistDef(), RogueCriticalRateMasteryDef(),
        RogueEvasionDef(), RogueSwiftMasteryDef(), SpellcasterWeaponMasteryDef(), StrengthMasteryDef(),
        TankCritResistDef(), TankDefenceMasteryDef(), WarriorRegenerationDef(), WeaponMasteryDef(), DualWeaponProfDef(),
    ];

    /// <summary>
    /// The cooldown of 80 ticks is the 8s of the text, at ten ticks a second, and 0.03 is its 3%.
    /// The 5s duration, the MP saving and the critical bonus appear here only as words; the effect
    /// itself is looked up by the id "dual_mastery_rush", so a change to it must be repeated in
    /// both descriptions.
    /// </summary>
    private static SkillDef DualWeaponProfDef() => new(DualWeaponProf, "Dual Proficiency", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive, RequiredWeapon = WeaponType.Dual,
        ProcChance = 0.03f, ProcCooldownTicks = 80, ProcSelfRungs = ["dual_mastery_rush"],
        Description = "Passive. With duals: a 3% chance on attack to find the rhythm — for 5s your physical skills cost 60% less MP "
            + "and your critical hits land 10% harder.",
        Levels = [new() { SpCost = 9300, Description = "With duals: 3% chance, 60% less MP and +10% crit damage for 5s (8s cooldown)." }],
    };
}
