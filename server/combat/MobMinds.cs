/*
 * Makes the mobs' decisions for one step in two passes. The first takes each creature and lets a
 * living mob that can run go home, hunt or stroll, in that order of precedence. The second takes
 * each player and angers the idle aggressive mobs near enough to notice. Both only set state on
 * the mob, such as Enemy, GoingHome and Destination; no walking or striking is carried out here.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Mobs stroll about their home, attack who comes near, and give up when they are led too far away.</summary>
internal sealed class MobMinds(World world)
{
    public void Step()
    {
        world.EachCreature(Think);
        // Players are few and mobs are many, so the players are looked at from outside.
        world.EachPlayer(Notice);
    }

    private void Think(Creature creature)
    {
        if (creature is not Mob { Dead: false } mob)
            return;
        if (mob.Type.RunSpeed <= 0)
        {
            LetGo(mob);
            return;
        }
        // The enemy is chosen anew before the branch below, so a change in the grudges counts in
        // this same step.
        if (!mob.Grudges.IsEmpty)
            Weigh(mob);
        // A drifting mob still updates its enemy above, but gets no new orders.
        if (mob.Effects.Drift != null)
            return;
        if (mob.GoingHome)
            GoHome(mob);
        else if (mob.Enemy != null)
            Hunt(mob);
        else
            Stroll(mob);
    }

    private void Weigh(Mob mob)
    {
        // Grudges fade only on every SecondIntervalTicks-th tick, while the enemy is picked on
        // each call.
        if (world.Tick % GameConstants.SecondIntervalTicks == 0)
            mob.Grudges.Fade();
        mob.Enemy = mob.Grudges.Worst(world);
    }

    // Training dummies strike back, but cannot follow.
    private static void LetGo(Mob mob)
    {
        if (mob.Enemy is not { } enemy || mob.DistanceTo(enemy) <= GameConstants.MobLeashRange)
            return;
        mob.Enemy = null;
        mob.Grudges.Clear();
    }

    private static void Hunt(Mob mob)
    {
        mob.Running = true;
        if (mob.DistanceTo(mob.Home.X, mob.Home.Y) <= GameConstants.MobLeashRange)
            return;
        // Enemy and grudges must go together: Weigh would otherwise pick the same enemy again on
        // the next step.
        mob.Enemy = null;
        mob.Grudges.Clear();
        mob.GoingHome = true;
        mob.Destination = mob.Home;
    }

    private static void GoHome(Mob mob)
    {
        if (mob.DistanceTo(mob.Home.X, mob.Home.Y) > GameConstants.MobHomeArrivalRange)
            return;
        mob.GoingHome = false;
        mob.SetHp(mob.Stats.MaxHp);
    }

    private void Stroll(Mob mob)
    {
        mob.Running = false;
        if (mob.Destination != null || (!mob.Restless && mob.NextStrollAt > world.Tick))
            return;
        // Not all at once after the start.
        var firstTime = mob.NextStrollAt == 0;
        mob.NextStrollAt = world.Tick + World.Ticks(4 + 10 * world.Random.NextDouble());
        // The first time only sets the wait, unless the mob is restless. A restless mob also
        // ignores the wait, and sets out again as soon as it has no destination.
        if (!firstTime || mob.Restless)
            mob.Destination = Population.PointIn(mob.Home, mob.StrollRange, world.Random);
    }

    private void Notice(Player player)
    {
        if (player.Dead || player.Effects.Unnoticed || player.Effects.Petrified || WorldMap.InAnySafeZone(player.X, player.Y))
            return;
        foreach (var creature in world.Creatures)
        {
            // A mob that already has an enemy, or is on its way home, is not distracted by whoever
            // comes near.
            if (creature is Mob { Dead: false, Aggressive: true, GoingHome: false, Enemy: null, Type.Guard: false } mob
                && mob.DistanceTo(player) <= mob.NoticeRange)
                mob.Anger(player, GameConstants.ThreatFloor, world);
        }
    }
}
