/*
 * Gathers the base fighter's skill definitions and builds the weapon attacks among them. All pulls
 * in the rest through the static imports of guards, stances and tricks, so those methods are
 * called here without a class name. Strike, Stab and Shot are the starting attacks; Smash,
 * Piercing Stab and Precise Shot take their place through Replaces. These six have ladders built
 * by AttackRung, while the other attacks have a single strength set on the definition. Nothing is
 * cached: each call to All builds the list again.
 */
using static Game.Shared.FighterGuards;
using static Game.Shared.FighterStances;
using static Game.Shared.FighterTricks;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The fighter's base class: plain blows and shots. Its stances, guards and tricks stand in the files beside this one.
internal static class FighterSkills
{
    /// <summary>
    /// A definition has to be named here to be part of the list; writing its method alone is not
    /// enough. Skills from the imported classes are mixed in with this class's own.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        StrikeDef(), StabDef(), ShotDef(), FighterSpiritMasteryDef(), SmashDef(), PiercingStabDef(), PreciseShotDef(),
        BattleRegenerationDef(), BattlePresenceDef(), SingleMarkDef(), BattleDefenceDef(), BattleResilienceDef(),
        MonsterKnowledgeActiveDef(), TankShieldMasteryDef(), DefensiveWallDef(), ShieldShockDef(), StayDef(),
        SprintDef(), EvasionBoostDef(), BowExpertiseDef(), PowerStrikeDef(), CleavingStrikeDef(), ShieldBashDef(),
        TerrifyingRoarDef(), HamstringDef(), WarFocusDef(), RuptureDef(), DetonateWoundsDef(), ToxicStingDef(),
        ToxicBurstDef(), EnvenomDef(), AegisDef(), LastStandDef(), IndomitableDef(), ProvokeDef(), LureDef(),
        ShadowstepDef(), RepellingShotDef(), VanishDef(), ProwlDef(), SignalFlareDef(), SnareTrapDef(), WarCryDef(),
        GreaterWarCryDef(), BattleFuryDef(), FortifyDef(), ShieldMasteryDef(), MightyBlowDef(), TwinSlashDef(),
        PowerShotDef(), DisruptDef(),
    ];

    /// <summary>
    /// The definition repeats the first rung's 35 power and 10 MP, so change both places together.
    /// The second and third rungs cost the same 910 SP.
    /// </summary>
    private static SkillDef StrikeDef() => new(Strike, "Strike", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 10, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 35,
        RequiredWeapon = SwordOrBlunt,
        Description = "A weapon strike (sword or blunt) that adds power to your attack. Can strike for DOUBLE.",
        Levels =
        [
            //                         power mp   sp
            AttackRung("Strike — power", 35, 10, 160),
            AttackRung("Strike — power", 65, 13, 910),
            AttackRung("Strike — power", 84, 17, 910),
        ],
    };

    /// <summary>
    /// BlowOnCrit makes the power depend on the blow landing, which is why 88 here stands beside
    /// Strike's 35 for the same 10 MP. The first rung alone spells this out, through the extra text
    /// passed to AttackRung.
    /// </summary>
    private static SkillDef StabDef() => new(Stab, "Stab", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        BlowOnCrit = true,
        MpCost = 10, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 88,
        RequiredWeapon = WeaponType.Dual,
        Description = "A dagger blow (duals). Lands for FULL power only when the blow finds its mark — "
            + "otherwise it strikes as a normal attack.",
        Levels =
        [
            //                            power mp   sp
            AttackRung("Stab — blow power",  88, 10, 160, " (a normal attack when it does not land)"),
            AttackRung("Stab — blow power", 137, 11, 910),
            AttackRung("Stab — blow power", 210, 15, 910),
        ],
    };

    /// <summary>
    /// Pays for its reach in time and MP: a 3s cast and 6s cooldown against Strike's 1s and 3s, and
    /// 20 MP against 10 on the first rung.
    /// </summary>
    private static SkillDef ShotDef() => new(Shot, "Shot", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 20, CastTicks = 30, CooldownTicks = 60, Range = 350, Power = 78,
        RequiredWeapon = WeaponType.Bow,
        Description = "A bow shot dealing heavy ranged damage (fighter reach 350). Can strike for DOUBLE.",
        Levels =
        [
            //                       power mp   sp
            AttackRung("Shot — power",  78, 20, 160),
            AttackRung("Shot — power", 122, 25, 910),
            AttackRung("Shot — power", 187, 34, 910),
        ],
    };

    /// <summary>
    /// Replaces all three starting attacks, including the dagger and bow ones, although it needs a
    /// two-handed sword or blunt itself. It opens at 105 power, above Strike's last 84, so the
    /// change is never a step down. Each rung costs twice the SP of the same rung of Piercing Stab
    /// or Precise Shot: 3400 against 1700.
    /// </summary>
    private static SkillDef SmashDef() => new(Smash, "Smash", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 20, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 105,
        Replaces = [Strike, Stab, Shot],
        RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two,
        Description = "A crushing sword/blunt blow — the warrior's Strike upgrade. Can strike for DOUBLE.",
        Levels =
        [
            //                        power mp     sp
            AttackRung("Smash — power", 105, 20,  3400),
            AttackRung("Smash — power", 143, 23,  6400),
            AttackRung("Smash — power", 191, 25, 12000),
            AttackRung("Smash — power", 251, 30, 22000),
            AttackRung("Smash — power", 326, 35, 40000),
        ],
    };

    /// <summary>
    /// Replaces Stab and Strike but leaves Shot, so a rogue keeps a bow attack until Precise Shot
    /// is learned. Its first rung, 314, already beats Stab's last, 210.
    /// </summary>
    private static SkillDef PiercingStabDef() => new(PiercingStab, "Piercing Stab", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        BlowOnCrit = true,
        MpCost = 18, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 314,
        Replaces = [Stab, Strike],
        RequiredWeapon = WeaponType.Dual,
        Description = "A precise dagger blow — the rogue's Stab upgrade. Full power only when the blow finds its mark — "
            + "otherwise it strikes as a normal attack.",
        Levels =
        [
            //                                     power mp     sp
            AttackRung("Piercing Stab — blow power", 314, 18,  1700),
            AttackRung("Piercing Stab — blow power", 427, 21,  3200),
            AttackRung("Piercing Stab — blow power", 571, 24,  6000),
            AttackRung("Piercing Stab — blow power", 752, 28, 11000),
            AttackRung("Piercing Stab — blow power", 977, 30, 20000),
        ],
    };

    /// <summary>
    /// Replaces Shot and Strike but not Stab, the mirror of Piercing Stab, and asks the same five
    /// SP prices. Its reach of 700 is double Shot's 350, with the same cast and cooldown. The venom
    /// skills for duals name it in their own Replaces.
    /// </summary>
    private static SkillDef PreciseShotDef() => new(PreciseShot, "Precise Shot", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 40, CastTicks = 30, CooldownTicks = 60, Range = 700, Power = 279,
        Replaces = [Shot, Strike],
        RequiredWeapon = WeaponType.Bow,
        Description = "A long-range aimed shot (reach 700) — the rogue's Shot upgrade. Can strike for DOUBLE.",
        Levels =
        [
            //                               power mp     sp
            AttackRung("Precise Shot — power", 279, 40,  1700),
            AttackRung("Precise Shot — power", 379, 45,  3200),
            AttackRung("Precise Shot — power", 507, 52,  6000),
            AttackRung("Precise Shot — power", 669, 59, 11000),
            AttackRung("Precise Shot — power", 868, 66, 20000),
        ],
    };

    /// <summary>
    /// Shown to players as Brutal Strike. SureHit is left unset, which is why the text warns that
    /// it can miss.
    /// </summary>
    private static SkillDef PowerStrikeDef() => new(PowerStrike, "Brutal Strike", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        MpCost = 10, CastTicks = 5, CooldownTicks = 30, Power = 30,
        Description = "A forceful melee blow. Bonus accuracy, but can still miss.",
    };

    /// <summary>
    /// The text quotes the power of 70 by hand, so a change to Power must be made there too.
    /// </summary>
    private static SkillDef CleavingStrikeDef() => new(CleavingStrike, "Cleaving Strike", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 20, CastTicks = 5, CooldownTicks = 60, Power = 70,
        Description = "A heavy slash (power 70) that can strike for DOUBLE damage [Double].",
    };

    /// <summary>
    /// Blink and damage are joined in one effect value, and both are needed: without Blink it would
    /// be a plain blow with a 700 reach. No CastTicks is set.
    /// </summary>
    private static SkillDef ShadowstepDef() => new(Shadowstep, "Shadowstep", BaseClass.Fighter,
        SkillEffect.PhysicalDamage | SkillEffect.Blink)
    {
        CanDouble = true,
        MpCost = 22, CooldownTicks = 80, Range = 700, Power = 50,
        Description = "Teleport behind the target and strike for heavy damage [Double].",
    };

    /// <summary>
    /// Two distances are at work: Range 600 is how far away the target may be, and KnockbackRange
    /// 200 belongs to the push.
    /// </summary>
    private static SkillDef RepellingShotDef() => new(RepellingShot, "Repelling Shot", BaseClass.Fighter,
        SkillEffect.PhysicalDamage | SkillEffect.Knockback)
    {
        MpCost = 18, CastTicks = 5, CooldownTicks = 60, Range = 600, Power = 40,
        KnockbackRange = 200,
        Description = "A forceful shot that damages and knocks the target back.",
    };

    /// <summary>
    /// SureHit is what backs the promise to ignore evasion; the 85 power comes with no chance to
    /// double.
    /// </summary>
    private static SkillDef MightyBlowDef() => new(MightyBlow, "Mighty Blow", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        SureHit = true,
        MpCost = 18, CastTicks = 7, CooldownTicks = 60, Power = 85,
        Description = "A devastating two-hand strike for heavy damage — never misses (ignores evasion). "
            + "The warrior's answer to dodgy targets.",
    };

    /// <summary>
    /// Has the shortest cooldown of the attacks built here: 0.3s of casting and a 2.5s cooldown for
    /// 55 power.
    /// </summary>
    private static SkillDef TwinSlashDef() => new(TwinSlash, "Twin Slash", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        MpCost = 12, CastTicks = 3, CooldownTicks = 25, Power = 55,
        Description = "Two rapid dagger slashes. Short cast and cooldown.",
    };

    /// <summary>
    /// Shown to players as Heavy Draw. Its 900 reach is the longest in this class, and its cast of
    /// 0.8s is far shorter than Precise Shot's 3s.
    /// </summary>
    private static SkillDef PowerShotDef() => new(PowerShot, "Heavy Draw", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        MpCost = 16, CastTicks = 8, CooldownTicks = 40, Range = 900, Power = 70,
        Description = "A long-range aimed shot dealing heavy damage.",
    };

    /// <summary>
    /// The damage is a token 5; the interrupt is the point. The promise that it always works rests
    /// on SureHit and InterruptPower together, since a miss would leave the cast running.
    /// </summary>
    private static SkillDef DisruptDef() => new(Disrupt, "Disrupt", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        SureHit = true,
        MpCost = 10, CooldownTicks = 80, Power = 5,
        InterruptPower = 99999,
        Description = "Instant strike that never misses and always interrupts an enemy's cast.",
    };

    /// <summary>
    /// Joins the label, the power and the extra text, then adds the full stop, so labels must end
    /// in words that read well before a number: "Smash — power" and 105 give "Smash — power 105."
    /// Extra text needs its own leading space.
    /// </summary>
    private static SkillLevel AttackRung(string what, int power, int mp, int sp, string more = "") =>
        new() { Power = power, MpCost = mp, SpCost = sp, Description = $"{what} {power}{more}." };
}
