using Game.Shared;

namespace Game.Server;

/// <summary>Everybody who has an enemy walks up to it and strikes until one of them is dead.</summary>
internal sealed class Fighting(World world, Strikes strikes, MobSpells spells)
{
    public void Target(Player player, Guid? targetId)
    {
        player.TargetId = targetId;
        if (world.Find(targetId) is { } target)
            player.Client?.Push(Pushes.TargetBuffs, new(target.Id, target.Effects.ToBuffs(world.Tick)));
    }

    /// <summary>Whoever is casting strikes as soon as that is over.</summary>
    /// <returns>Whether the player goes for the target.</returns>
    public bool Attack(Player player, Guid targetId)
    {
        if (player.Helplessness is { } reason)
        {
            player.Say(reason);
            return false;
        }
        if (world.Find(targetId) is not { Dead: false } target)
            return false;
        if (!Sides.AreFoes(player, target))
        {
            player.Say(target is not Player other ? "You cannot attack that."
                : player.Character.Pvp || other.Flag != PvpFlag.Innocent ? "You cannot attack this player here and now."
                : "Switch PvP on to attack other players.");
            return false;
        }
        if (player.MoveState == MoveState.Sitting)
            player.MoveState = MoveState.Running;
        player.StopActing();
        player.TargetId = targetId;
        player.Enemy = target;
        return true;
    }

    /// <summary>Attacks whom the other is fighting.</summary>
    public void Assist(Player player, Guid friendId)
    {
        if ((world.Find(friendId) as Player)?.OpponentAt(world.Tick) is { } enemy)
        {
            if (Attack(player, enemy.Id))
                player.Client?.Push(Pushes.AutoTarget, new(enemy.Id));
        }
        else
            player.Say("There is nobody to help against.");
    }

    public void Step() => world.EachCreature(Fight);

    private void Fight(Creature attacker)
    {
        if (attacker.Enemy is not { } enemy)
            return;
        if (enemy.Dead || world.Find(enemy.Id) == null || (enemy is Player && !Sides.AreFoes(attacker, enemy)))
            attacker.Enemy = null;
        else if (!attacker.Effects.Stun && !attacker.Carried && attacker is not Player { Cast: not null } && !(attacker is Mob { Spells.Length: > 0 } mob && spells.Fight(mob, enemy))
            && Walking.Approach(attacker, enemy, attacker.Stats.Reach) && attacker.NextSwingAt <= world.Tick)
        {
            attacker.NextSwingAt = world.Tick + attacker.Stats.SwingTicks;
            (attacker as Player)?.ComeOutOfHiding();
            strikes.Swing(attacker, enemy);
        }
    }
}
