using Game.Shared;

namespace Game.Server;

/// <summary>Takes health away, through all that stands between a blow and its victim.</summary>
internal sealed class Wounds(World world, Deaths deaths)
{
    /// <summary>A blow has landed and its victim lives.</summary>
    public event Action<Blow>? Struck;

    /// <summary>Somebody's effects have changed through a blow.</summary>
    public event Action<Creature>? Shaken;

    /// <returns>The damage that got through.</returns>
    public int Take(Blow blow)
    {
        var (attacker, victim) = (blow.Attacker, blow.Victim);
        var damage = Shielded(victim, blow.Damage);
        world.Tell(victim, Pushes.Combat, new(
            attacker.Id, attacker.Name, victim.Id, victim.Name, damage, blow.Outcome, blow.Tag ?? blow.Skill?.Name, blow.Skill?.Id ?? "", blow.SwingSeconds));
        if (damage > 0)
        {
            if (victim is Mob wounded)
                wounded.Tally.Add(wounded, attacker, damage);
            victim.SetHp(victim.Hp - damage);
            if (victim.Effects.RemoveAll(effect => effect.Skill.EndsOnDamageTaken))
                Shaken?.Invoke(victim);
            if (victim.Hp == 0 && victim.Effects.RemoveAll(effect => (effect.Flags & SkillEffect.LethalSave) != 0))
            {
                victim.SetHp(1);
                Shaken?.Invoke(victim);
            }
        }
        if (victim.Hp == 0)
        {
            deaths.Kill(victim, attacker);
            return damage;
        }
        if (victim is Mob mob)
            mob.Anger(attacker, damage, world);
        else if (victim is Player { MoveState: MoveState.Sitting } player && damage > 0)
            player.MoveState = MoveState.Running;
        if (blow.Lands && blow.Tag == null)
            Struck?.Invoke(blow with { Damage = damage });
        return damage;
    }

    private static int Shielded(Creature victim, int damage)
    {
        if (damage <= 0 || victim is Player { Character.GodMode: true } || victim.Effects.FrozenHealth)
            return 0;
        foreach (var effect in victim.Effects.Running)
        {
            var absorbed = Math.Min(damage, effect.Barrier);
            effect.Barrier -= absorbed;
            damage -= (int)absorbed;

            // As much as the mana pays for.
            var share = effect.Skill.MagnitudeOf(SkillEffect.ManaShield, ModifierMode.Percent, effect.Level);
            if (share <= 0)
                continue;
            var price = MathF.Max(0.01f, effect.Skill.MagnitudeOf(SkillEffect.ManaShield, ModifierMode.Flat, effect.Level));
            var diverted = Math.Min((int)(damage * share), (int)(victim.Mp / price));
            victim.SetMp(victim.Mp - (int)(diverted * price));
            damage -= diverted;
        }
        return damage;
    }
}
