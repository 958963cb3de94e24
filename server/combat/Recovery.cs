using Game.Shared;

namespace Game.Server;

/// <summary>Gives health and mana back over time.</summary>
internal sealed class Recovery(World world, Tuning tuning)
{
    public void Step()
    {
        var effectsAct = world.Tick % GameConstants.SecondIntervalTicks == 0;
        var rests = world.Tick % tuning.RegenTicks == 0;
        if (!effectsAct && !rests)
            return;
        var restSeconds = tuning.RegenTicks * GameConstants.TickSeconds;
        foreach (var creature in world.Creatures)
        {
            if (creature.Dead)
                continue;
            var (hp, mp) = effectsAct ? creature.Effects.PerSecond : default;
            if (rests && (creature.Hp < creature.Stats.MaxHp || creature.Mp < creature.Stats.MaxMp))
            {
                var (restHp, restMp) = creature is Player player ? RatesOf(player) : RatesOf(creature);
                hp += (int)MathF.Ceiling(restHp * restSeconds);
                mp += (int)MathF.Ceiling(restMp * restSeconds);
            }
            if (hp > 0 || mp > 0)
            {
                creature.SetHp(creature.Hp + hp);
                creature.SetMp(creature.Mp + mp);
            }
        }
    }

    private static (float Hp, float Mp) RatesOf(Player player)
    {
        var pace = MovementTuning.RegenMultiplier(player.MoveState, moving: player.Destination != null);
        if (WorldMap.SafeZoneAt(player.X, player.Y) is { RegenBoost: true })
            pace *= GameConstants.SafeZoneRegenMultiplier;
        return (player.Sheet.HpRegen * pace, player.Sheet.MpRegen * pace);
    }

    private static (float Hp, float Mp) RatesOf(Creature mob)
    {
        var fights = mob.Enemy != null;
        return (StatCalculator.MobHpRegenPerSecond(mob.Stats.MaxHp, fights), StatCalculator.MobMpRegenPerSecond(mob.Stats.MaxMp, fights));
    }
}
