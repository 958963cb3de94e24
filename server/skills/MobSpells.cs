using Game.Shared;

namespace Game.Server;

/// <summary>Mobs that know spells choose one, cast it for all to see, and let it loose.</summary>
internal sealed class MobSpells(World world, Concentration concentration, Targets targets, SkillImpact impact)
{
    private readonly List<(Mob Mob, MobSpell Spell)> casting = [];

    /// <returns>Whether the mob fights with magic now and leaves its weapon alone.</returns>
    public bool Fight(Mob mob, Creature enemy)
    {
        if (mob.Cast != null)
            return true;
        var distance = mob.DistanceTo(enemy);
        var reach = 0f;
        foreach (var spell in mob.Spells)
        {
            if (!spell.IsOpenTo(mob))
                continue;
            if (spell.ReadyAt <= world.Tick && distance <= spell.Reach)
            {
                Begin(mob, enemy, spell);
                return true;
            }
            if (spell.IsArea)
                continue;
            // A quick spell is soon ready again; the slow ones are for those who stay away.
            if (distance <= spell.Reach)
                return true;
            reach = MathF.Max(reach, spell.Reach);
        }
        if (reach <= mob.Stats.Reach)
            return false;
        // Whoever can strike from afar keeps away while its spells gather.
        Walking.Approach(mob, enemy, reach);
        return true;
    }

    public void Step()
    {
        for (var i = casting.Count - 1; i >= 0; i--)
        {
            var (mob, spell) = casting[i];
            if (mob.Cast is { } cast && MustStop(mob, cast))
                concentration.Break(mob);
            if (mob.Cast is { } still && world.Tick < still.EndsAt)
                continue;
            casting.RemoveAt(i);
            spell.ReadyAt = world.Tick + (long)(spell.Skill.CooldownTicksAt(spell.Level) * mob.Bonuses.MagicCooldown);
            if (mob.Cast is { } done)
                Finish(mob, done);
        }
    }

    private bool MustStop(Mob mob, Cast cast) => mob.Dead || mob.GoingHome || mob.Effects.Stun || mob.Effects.Silences(cast.Skill) || world.Find(mob.Id) != mob
        || (cast.Skill.AreaRadiusAt(cast.Level) <= 0 && (cast.Target.Dead || world.Find(cast.Target.Id) != cast.Target));

    private void Begin(Mob mob, Creature enemy, MobSpell spell)
    {
        var pace = mob.Bonuses.CastTime / MathF.Max(0.1f, 1 + mob.Bonuses.Stats.CastSpeedPct);
        var ticks = (int)(spell.Skill.CastTicksAt(spell.Level) * pace);
        mob.Destination = null;
        mob.Cast = new(spell.Skill, spell.Level, enemy, ItemId: null) { Begun = true, EndsAt = world.Tick + ticks };
        casting.Add((mob, spell));
        concentration.Show(mob, mob.Cast, ticks * GameConstants.TickSeconds);
    }

    private void Finish(Mob mob, Cast cast)
    {
        var (skill, level) = (cast.Skill, cast.Level);
        concentration.Break(mob);
        mob.SetMp(mob.Mp - skill.MpCostAt(level));
        var radius = skill.AreaRadiusAt(level);
        if (radius <= 0)
        {
            impact.Harm(mob, cast.Target, skill, level);
            return;
        }
        // Whoever has run out of it in time is spared.
        world.Tell(mob, Pushes.AreaEffect, new(mob.X, mob.Y, radius, AreaEffectKind.Harm));
        foreach (var foe in targets.FoesAround(mob, mob.X, mob.Y, radius))
            impact.Harm(mob, foe, skill, level);
    }
}
