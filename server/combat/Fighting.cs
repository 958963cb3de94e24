using Game.Shared;

namespace Game.Server;

/// <summary>Everybody who has an enemy walks up to it and strikes until one of them is dead.</summary>
internal sealed class Fighting(World world, Wounds wounds)
{
    public void Target(Player player, Guid? targetId)
    {
        player.TargetId = targetId;
        if (world.Find(targetId) is { } target)
            player.Client?.Push(Pushes.TargetBuffs, new(target.Id, target.Effects.ToBuffs(world.Tick)));
    }

    public void Attack(Player player, Guid targetId)
    {
        if (player.Dead || player.Cast is { Begun: true })
            return;
        if (world.Find(targetId) is not { Dead: false } target)
            return;
        if (target is not Mob)
        {
            player.Say("You cannot attack that.");
            return;
        }
        if (player.MoveState == MoveState.Sitting)
            player.MoveState = MoveState.Running;
        player.StopActing();
        player.TargetId = targetId;
        player.Enemy = target;
    }

    /// <summary>Attacks whom the other is fighting.</summary>
    public void Assist(Player player, Guid friendId)
    {
        if ((world.Find(friendId) as Player)?.Enemy is { } enemy)
            Attack(player, enemy.Id);
        else
            player.Say("There is nobody to help against.");
    }

    public void Step()
    {
        foreach (var attacker in world.Creatures)
        {
            if (attacker.Enemy is not { } enemy)
                continue;
            if (enemy.Dead || world.Find(enemy.Id) == null)
                attacker.Enemy = null;
            else if (!attacker.Effects.Stun && attacker is not Player { Cast: not null }
                && Walking.Approach(attacker, enemy, attacker.Stats.Reach) && attacker.NextSwingAt <= world.Tick)
                Swing(attacker, enemy);
        }
    }

    private void Swing(Creature attacker, Creature target)
    {
        var (with, against) = (attacker.Stats, target.Stats);
        attacker.NextSwingAt = world.Tick + with.SwingTicks;

        var outcome = CombatOutcome.Hit;
        var damage = 0;
        var avoided = StatCalculator.ResolveAvoidChance(
            with.Accuracy, against.Evasion, defenderFloor: 0, attackerHitFloor: 0, attacker.Level, target.Level);
        if (world.Random.NextSingle() < avoided)
        {
            outcome = CombatOutcome.Miss;
        }
        else
        {
            var raw = attacker is Mob { Type.Role: MobRole.Mage }
                ? StatCalculator.MagicDamageFM(with.MAtk, flat: 0, mod: 1, against.MDef)
                : StatCalculator.PhysicalDamage(with.PAtk, power: 0, against.PDef, attacker.Level);
            var factor = StatCalculator.WeaponVariance(with.Weapon, world.Random);
            if (world.Random.NextSingle() < with.CritChance)
            {
                outcome = CombatOutcome.Crit;
                factor *= StatCalculator.PhysicalCritMult();
            }
            damage = Math.Max(1, (int)(raw * factor));
        }
        wounds.Take(new(attacker, target, damage, outcome, SwingSeconds: with.SwingTicks * GameConstants.TickSeconds));
    }
}
