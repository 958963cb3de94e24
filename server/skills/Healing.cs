using Game.Shared;

namespace Game.Server;

/// <summary>Gives health and mana back, as well as the healer heals and as much as the other receives.</summary>
internal sealed class Healing(World world)
{
    /// <param name="power">Of a skill, to which the healer adds its own.</param>
    /// <param name="share">Of the healed one's maximum, whoever heals.</param>
    public void Heal(Creature healer, Creature healed, SkillDef skill, int power, float share)
    {
        var amount = SkillMath.HealAmount(power, healer.Bonuses.HealPowerFlat, 1 + healer.Bonuses.HealPowerPct) + (int)(share * healed.Stats.MaxHp);
        Give(healer, healed, Received(healed, amount), CombatOutcome.Heal, skill.Name, skill.Id);
    }

    public void Restore(Creature giver, Creature taker, SkillDef skill, int power, float share) =>
        Give(giver, taker, Restored(taker, power + (int)(share * taker.Stats.MaxMp)), CombatOutcome.ManaHeal, skill.Name, skill.Id);

    /// <summary>A tick of something that lasts, or what a blow gives back.</summary>
    public void Tick(Creature healer, Creature healed, float hp, float mp)
    {
        if (hp >= 1 && healed.Hp < healed.Stats.MaxHp)
            Give(healer, healed, Received(healed, (int)hp), CombatOutcome.Heal, GameConstants.HotTag, "");
        if (mp >= 1 && healed.Mp < healed.Stats.MaxMp)
            Give(healer, healed, Restored(healed, (int)mp), CombatOutcome.ManaHeal, GameConstants.ManaTickTag, "");
    }

    private static int Received(Creature healed, int amount) => amount <= 0 || healed.Effects.FrozenHealth
        ? 0
        : (int)MathF.Max(0, (amount + healed.Bonuses.HealReceivedFlat) * (1 + healed.Bonuses.HealReceivedPct));

    private static int Restored(Creature taker, int amount) => (int)MathF.Max(0, amount * (1 + taker.Bonuses.Stats.RestoreMpPct));

    private void Give(Creature giver, Creature taker, int amount, CombatOutcome outcome, string name, string skillId)
    {
        if (outcome == CombatOutcome.Heal)
            taker.SetHp(taker.Hp + amount);
        else
            taker.SetMp(taker.Mp + amount);
        world.Tell(taker, Pushes.Combat, new(giver.Id, giver.Name, taker.Id, taker.Name, amount, outcome, name, skillId));
    }
}
