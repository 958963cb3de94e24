/*
 * Builds four fighter skills that need a two-handed sword: two that gather Focus and two toggled
 * stances. Each method writes only what is special to its skill and passes the draft through
 * Warrior4thSkill, which adds the weapon rule, the price and the single rung. The Focus skills
 * name WarriorFocus in their ChargeRule, so they feed the same pool that the Focused strikes
 * spend.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Two ways to fill Focus with blood, and two stances.
internal static class Warrior4thSkills
{
    /// <summary>
    /// The level handed to F4New, so one change here reprices all four skills.
    /// </summary>
    private const int Warrior4thLearnLevel = 78;

    internal static SkillDef[] All() => [FocusForceDef(), FocusLimitDef(), ParryDef(), SaintsBlessingDef()];

    /// <summary>
    /// The numbers in the rung text (1,200 power, 10 Focus, 50 HP, 5 MP) are typed by hand and have
    /// to follow the fields.
    /// </summary>
    private static SkillDef FocusForceDef() => Warrior4thSkill(
        new(FocusForce, "Focus Force", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            CanDouble = true,
            MpCost = 5, HpCost = 50, CastTicks = 10, CooldownTicks = 5, Range = 600, Power = 1200,
            Charge = new ChargeRule(WarriorFocus, Caps: [10], GatherPerUse: 1),
            Description = "A thrown blow that costs blood, not mana — and every one of them gathers Focus.",
        },
        "Strikes for power 1,200 and gathers 1 Focus, up to 10. Costs 50 HP and 5 MP.");

    /// <summary>
    /// GatherPerUse equals the cap, so one use fills the pool from any count: from 0 or from 7 it
    /// ends at 10. If the cap rises, GatherPerUse has to rise with it.
    /// </summary>
    private static SkillDef FocusLimitDef() => Warrior4thSkill(
        new(FocusLimit, "Focus Limit", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 20, HpCost = 80, CastTicks = 10, CooldownTicks = 900,
            Charge = new ChargeRule(WarriorFocus, Caps: [10], GatherPerUse: 10),
            Description = "Fill your Focus to the brim in one breath. Costs a great deal of blood.",
        },
        "Sets Focus to its maximum of 10. Costs 80 HP and 20 MP.");

    /// <summary>
    /// The effect flags and the Magnitudes list name the same four effects, so add or drop one in
    /// both. The penalties are buffs with a negative share: -0.1 on BuffMoveSpeed means 10% slower.
    /// </summary>
    private static SkillDef ParryDef() => Warrior4thSkill(
        new(Parry, "Parry", BaseClass.Fighter,
            SkillEffect.BuffDef | SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
            MpCost = 10, MpPerSecond = 10,
            Magnitudes =
            [
                new(SkillEffect.BuffDef, 0.25f),
                new(SkillEffect.BuffMagicDef, 0.25f),
                new(SkillEffect.BuffMoveSpeed, -0.1f),
                new(SkillEffect.BuffAtkSpeed, -0.1f),
            ],
            BuffKey = "parry", Rank = 1, CountsTowardBuffLimit = false,
            Description = "Stance. Fight from behind the blade: +25% P.Def and M.Def for 10% of your movement and your swing, "
                + "at 10 MP a second.",
        },
        "+25% P.Def and M.Def, −10% move and attack speed, 10 MP/s.");

    /// <summary>
    /// Reflection is set in two places. The 30% return on basic attacks is a BuffReflect magnitude,
    /// while the chances for physical skills (10%, with the whole hit returned) and debuffs (15%)
    /// are fields of their own with no effect flag.
    /// </summary>
    private static SkillDef SaintsBlessingDef() => Warrior4thSkill(
        new(SaintsBlessing, "Saints Blessing", BaseClass.Fighter,
            SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffReflect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
            MpCost = 10, MpPerSecond = 10,
            Magnitudes =
            [
                new(SkillEffect.BuffReflect, 0.3f),
                new(SkillEffect.BuffMoveSpeed, -0.1f),
                new(SkillEffect.BuffAtkSpeed, -0.1f),
            ],
            PhysSkillReflectChance = 0.1f, PhysSkillReflectPct = 1, DebuffReflectChance = 0.15f,
            BuffKey = "saints_blessing", Rank = 1, CountsTowardBuffLimit = false,
            Description = "Stance. Everything aimed at you looks for a way back: basic attacks return 30% of their damage, debuffs and "
                + "physical skills sometimes bounce outright — for 10% of your movement and your swing, at 10 MP a second.",
        },
        "Returns 30% of basic-attack damage; 15% chance to reflect a debuff and 10% chance to reflect a physical skill in full. "
            + "−10% move and attack speed, 10 MP/s.");

    /// <summary>
    /// The with expression yields a copy, and its values win over whatever the draft set for
    /// SpCost, weapon, hands or Levels. Power and MpCost are read from the draft into the rung, so
    /// they are written once: Focus Force gets 1200 and 5 in both places.
    /// </summary>
    private static SkillDef Warrior4thSkill(SkillDef skill, string rungDescription)
    {
        var (sp, gold) = F4New(Warrior4thLearnLevel);
        return skill with
        {
            SpCost = sp,
            RequiredWeapon = WeaponType.AnySword,
            RequiredHands = WeaponHands.Two,
            Levels =
            [
                new() { Power = skill.Power, MpCost = skill.MpCost, SpCost = sp, GoldCost = gold, Description = rungDescription },
            ],
        };
    }
}
