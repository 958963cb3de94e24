/*
 * Rolls whether a debuff takes hold. Land goes through reflection, immunity and the landing
 * chance, then scales the duration and hands the effect to the bearer's Effects. Wins runs the
 * same immunity and chance, but without reflection, and adds nothing. Skills that SkillMath does
 * not count as contested skip the contest in both.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Whether a debuff takes hold, on whom in the end, and for how long.</summary>
internal sealed class Afflictions(World world)
{
    private const SkillEffect Control = SkillEffect.Root | SkillEffect.Stun | SkillEffect.Fear;

    /// <returns>Who bears it now; null if nobody.</returns>
    public Creature? Land(Creature caster, Creature target, SkillDef skill, int level)
    {
        var physical = SchoolOf(skill) == DebuffSchool.Physical;
        if (SkillMath.IsContestedDebuff(skill, skill.Effect))
        {
            // A reflected debuff is contested with the caster as target, so the caster's own stats
            // and resistances count from here on, for the duration too.
            if (world.Random.NextSingle() < (physical ? target.Bonuses.ReflectPhysical : target.Bonuses.ReflectMagical))
                target = caster;
            if (IsImmune(target, skill) || world.Random.NextSingle() >= ChanceOf(caster, target, skill, level, physical))
                return null;
        }
        var ticks = skill.DurationTicksAt(level) * StatCalculator.DebuffDurationFactor(physical ? target.Stats.Con : target.Stats.Spt);
        if (world.Random.NextSingle() < Strikes.Rate(caster, caster.Bonuses.DoubleDuration))
            ticks *= 2;
        // At least one tick is passed, since Effects.Add takes 0 as a call for the part's own
        // duration. Null also comes back when something stronger runs there already.
        return target.Effects.Add(skill, level, world.Tick, Math.Max(1, (long)ticks), caster) ? target : null;
    }

    /// <summary>The same contest for what leaves no lasting effect.</summary>
    public bool Wins(Creature caster, Creature target, SkillDef skill, int level) =>
        !SkillMath.IsContestedDebuff(skill, skill.Effect)
        || (!IsImmune(target, skill) && world.Random.NextSingle() < ChanceOf(caster, target, skill, level, SchoolOf(skill) == DebuffSchool.Physical));

    private static float ChanceOf(Creature caster, Creature target, SkillDef skill, int level, bool physical)
    {
        var chance = StatCalculator.DebuffLandChance(SkillCatalog.IsWhispSkill(skill.Id) ? GameConstants.WhispCcAtk : caster.Stats.Atk, physical ? target.Stats.Con : target.Stats.Spt, caster.Level, target.Level);
        var resist = target.Bonuses.Stats.CcResist + (physical ? target.Bonuses.ResistPhysical : target.Bonuses.ResistMagical);
        var rank = target is Mob mob ? StatCaps.CcRankMult(mob.Zone.Rank) : 1;
        // Resistance of 1 or more leaves no chance. A chance of 0.8, modifier 1, resistance 0.25
        // and rank 2 give 0.8 × 0.75 / 2 = 0.3.
        return chance * skill.DebuffLandModAt(level) * MathF.Max(0, 1 - resist) / rank;
    }

    private static DebuffSchool SchoolOf(SkillDef skill) =>
        skill.DebuffSchool != DebuffSchool.None ? skill.DebuffSchool : DotTiers.Save(DotTiers.KindOf(skill.DotKind, skill.Effect));

    /// <summary>
    /// One of the Control flags is enough. Bosses can still bear other debuffs, such as a plain
    /// slow.
    /// </summary>
    private static bool IsImmune(Creature target, SkillDef skill) =>
        target is Mob { Zone.Rank: MobRank.Boss } && ((skill.Effect & Control) != 0 || skill.Charms || skill.Pulls);
}
