/*
 * Works out the creatures that a skill strikes or helps. Of starts from the skill's radius and
 * target mode, and turns to FoesAround for hostile areas and to Near for groups of players.
 * FoesAround can also be called on its own, with any point as the centre.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Whom a skill reaches when it is cast at somebody.</summary>
internal sealed class Targets(World world, Parties parties)
{
    public Creature[] Of(Player caster, Creature target, SkillDef skill, int level)
    {
        var radius = skill.AreaRadiusAt(level);
        if (radius <= 0)
            return [target];
        // The order of the arms matters: a helpful skill in any other mode falls back to its
        // single target before the foes are looked up. Friends are sorted by their share of
        // health, so 300 of 1000 (0.3) comes before 200 of 400 (0.5).
        return skill.TargetMode switch
        {
            TargetMode.AlliesInRadius => Near(parties.NearTo(caster), caster, radius),
            TargetMode.FriendlyInRadius =>
            [
                .. Near(world.Players.Where(player => !player.Dead && !Sides.AreFoes(caster, player)), caster, radius)
                    .OrderBy(player => (float)player.Hp / player.Stats.MaxHp).Take(skill.MaxTargets > 0 ? skill.MaxTargets : int.MaxValue),
            ],
            _ when !SkillImpact.IsHostile(skill) => [target],
            _ => FoesAround(caster, (skill.AreaAtTarget ? target : caster).X, (skill.AreaAtTarget ? target : caster).Y, radius, target, skill.MaxTargets),
        };
    }

    /// <param name="chosen">The one that is struck even by somebody who strikes nobody else.</param>
    public Creature[] FoesAround(Creature caster, float x, float y, float radius, Creature? chosen = null, int most = 0)
    {
        var foes = world.Creatures.Where(other => !other.Dead && Sides.AreFoes(caster, other) && other.DistanceTo(x, y) <= radius);
        if (caster.Effects.RunsKey(SkillCatalog.SingleMark))
        {
            // The marked foe must still pass the filter above: if it is dead, no foe or out of the
            // radius, the result is empty.
            var marked = chosen == null || chosen == caster ? world.Find((caster as Player)?.TargetId) : chosen;
            return [.. foes.Where(foe => foe == marked)];
        }
        // Only a capped search is sorted, so that the nearest foes are kept; zero means no cap.
        return most > 0 ? [.. foes.OrderBy(foe => foe.DistanceTo(x, y)).Take(most)] : [.. foes];
    }

    private static Creature[] Near(IEnumerable<Player> players, Creature centre, float radius) =>
        [.. players.Where(player => player.DistanceTo(centre) <= radius)];
}
