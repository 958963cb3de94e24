/*
 * Adds health and mana to living creatures once every RegenTicks ticks, in one portion that stands
 * for the whole interval. The rates are per second: a player's come from the sheet, posture,
 * movement and place, a mob's from its maximum values and whether it has an enemy.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Gives health and mana back over time.</summary>
internal sealed class Recovery(World world, Tuning tuning)
{
    public void Step()
    {
        if (world.Tick % tuning.RegenTicks != 0)
            return;
        var restSeconds = tuning.RegenTicks * GameConstants.TickSeconds;
        foreach (var creature in world.Creatures)
        {
            // Frozen health holds back the mana as well, since the whole creature is skipped.
            if (creature.Dead || creature.Effects.FrozenHealth || (creature.Hp == creature.Stats.MaxHp && creature.Mp == creature.Stats.MaxMp))
                continue;
            var (hp, mp) = creature is Player player ? RatesOf(player) : creature is Mob mob ? RatesOf(mob) : default;
            // Grown rounds the gain up, so 0.2 still gives 1 point and 2.5 gives 3.
            creature.SetHp(Grown(creature.Hp, hp * restSeconds));
            creature.SetMp(Grown(creature.Mp, mp * restSeconds));
        }
    }

    // Staff may choose figures that no sum of whole numbers can hold.
    private static int Grown(int value, double by) => (int)(value + Math.Ceiling(by));

    private static (float Hp, float Mp) RatesOf(Player player)
    {
        var pace = MovementTuning.RegenMultiplier(player.MoveState, moving: player.Destination != null) * GameConstants.SafeZoneRegen(player.X, player.Y);
        var bonuses = player.Bonuses;
        var (hp, mp) = (player.Sheet.HpRegen, player.Sheet.MpRegen);
        // Sitting adds fixed amounts to both rates, while the other postures multiply mana only.
        // The pace is applied last, so it scales the sitting bonuses too.
        if (player.MoveState == MoveState.Sitting)
            (hp, mp) = (hp + bonuses.HpRegenSitting, mp + bonuses.MpRegenSitting);
        else
            mp *= player.Destination == null ? bonuses.MpRegenStanding : player.MoveState == MoveState.Walking ? bonuses.MpRegenWalking : bonuses.MpRegenRunning;
        return (hp * pace, mp * pace);
    }

    private static (float Hp, float Mp) RatesOf(Mob mob)
    {
        var fights = mob.Enemy != null;
        return (StatCalculator.MobHpRegenPerSecond(mob.Stats.MaxHp, fights, mob.EnrageStage), StatCalculator.MobMpRegenPerSecond(mob.Stats.MaxMp, fights));
    }
}
