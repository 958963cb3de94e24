/*
 * Moves creatures over several ticks or in one leap. Start lists a dash and marks the mover as
 * Carried, and Step brings it nearer until its time is up, then frees the mover and calls Arrive.
 * Drift steers the charmed and the frightened. Blink and Push jump at once, to a point that Away
 * works out.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Moves creatures in other ways than by walking: charges, pulls, leaps, and flights that nobody chose.</summary>
internal sealed class Dashes(World world)
{
    private const float Beside = GameConstants.CharmArrivalRange;

    private readonly List<Dash> dashes = [];

    private sealed record Dash(Creature Mover, Creature To, long EndsAt, Action Arrive);

    /// <summary>The mover cannot act on the way.</summary>
    public void Start(Creature mover, Creature to, float seconds, Action arrive)
    {
        mover.Destination = null;
        mover.Carried = true;
        dashes.Add(new(mover, to, world.Tick + World.Ticks(MathF.Max(0, seconds)), arrive));
        if (seconds <= 0)
            Step();
    }

    public void Step()
    {
        // Backwards, so that removing a dash does not make the loop skip one.
        for (var i = dashes.Count - 1; i >= 0; i--)
        {
            var dash = dashes[i];
            var (mover, to) = (dash.Mover, dash.To);
            // If either has died or left the world, the dash is dropped and Arrive is not called.
            var there = !mover.Dead && !to.Dead && world.Find(mover.Id) == mover && world.Find(to.Id) == to;
            var left = dash.EndsAt - world.Tick;
            var way = mover.DistanceTo(to) - Beside;
            if (there && way > 0)
            {
                // Takes an equal share of what is left, measured anew because the goal may move.
                // With 12 to go and 2 ticks left it covers 4, then half of 8, then the last 4.
                var part = way / mover.DistanceTo(to) / Math.Max(1, left + 1);
                mover.StepTo(mover.X + (to.X - mover.X) * part, mover.Y + (to.Y - mover.Y) * part);
            }
            if (there && left > 0)
                continue;
            dashes.RemoveAt(i);
            // Freed before Arrive, which may start another dash and mark the mover as Carried
            // again.
            mover.Carried = false;
            if (there)
                dash.Arrive();
        }
    }

    /// <summary>Lets those who are charmed or afraid walk as they must.</summary>
    public void Drift()
    {
        foreach (var creature in world.Creatures)
        {
            // Without a known caster there is nobody to walk to or flee from. Effects restored
            // from a KeptEffect have none.
            if (creature.Effects.Drift is not { Caster: { } caster } drift || creature.Dead)
                continue;
            // The charmed follow the caster in each call. The frightened get a new random spot
            // only when they have no destination, so they run leg by leg.
            if (drift.Skill.Charms)
                Walking.Approach(creature, caster, Beside);
            else
                creature.Destination ??= Away(creature, caster, GameConstants.FearHopMinRange
                    + ((GameConstants.FearHopMaxRange - GameConstants.FearHopMinRange) * world.Random.NextSingle()));
        }
    }

    /// <param name="range">How far away from the nearest foe; 0 leaps behind the target.</param>
    public void Blink(Player caster, Creature target, float range)
    {
        if (range <= 0)
        {
            // The point just beyond the target, as seen from the caster.
            var behind = Away(target, caster, Beside);
            caster.JumpTo(behind.X, behind.Y);
            return;
        }
        var nearest = world.Creatures.Where(other => !other.Dead && Sides.AreFoes(caster, other)).MinBy(other => other.DistanceTo(caster));
        if (nearest != null)
            Push(caster, nearest, range);
    }

    public void Push(Creature creature, Creature from, float range)
    {
        var to = Away(creature, from, range);
        creature.JumpTo(to.X, to.Y);
    }

    private static Vec2 Away(Creature creature, Creature from, float range)
    {
        var (dx, dy) = (creature.X - from.X, creature.Y - from.Y);
        // Nearer than 1 there is no usable direction, so the x axis serves. From (0, 0), a
        // creature at (3, 4) with range 10 moves by (6, 8) to (9, 12).
        var distance = MathF.Sqrt(dx * dx + dy * dy);
        (dx, dy) = distance < 1 ? (1, 0) : (dx / distance, dy / distance);
        // The limits are those of the domain where the creature stands now, not of the point it is
        // sent to.
        var (x, y) = WorldDomain.At(creature.X, creature.Y).Clamp(creature.X + dx * range, creature.Y + dy * range);
        return new(x, y);
    }
}
