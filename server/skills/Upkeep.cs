/*
 * Applies running effects to every creature once a second. Step sets the pace and calls Act, which
 * goes through one bearer's effects: a stance pays its price, then the effect mends, then it
 * wounds. Stances that cannot be paid for are removed only after that loop. Once a minute, players
 * with running effects are also marked to be sent their buffs again.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What lasting effects do each second: wounds bleed, potions heal, and stances take their price.</summary>
internal sealed class Upkeep(World world, Wounds wounds, Healing healing, SkillImpact impact)
{
    private static readonly long Minute = World.Ticks(60);

    public void Step()
    {
        if (world.Tick % GameConstants.SecondIntervalTicks != 0)
            return;
        world.EachCreature(Act);
        // Clients show the time that they were told last.
        if (world.Tick % Minute == 0)
            foreach (var player in world.Players)
                if (player.Effects.Running.Count > 0)
                    player.News |= Subject.Buffs;
    }

    private void Act(Creature bearer)
    {
        if (bearer.Dead)
            return;
        var running = bearer.Effects.Running;
        var exhausted = false;
        // Runs backwards because a wound can shorten the list on the way.
        for (var i = running.Count - 1; i >= 0; i--)
        {
            var effect = running[i];
            if (effect.Suppressed)
                continue;
            if (effect.Skill.Toggle && !Pay(bearer, effect))
                exhausted = true;
            Mend(bearer, effect);
            if (effect.DamagePerSecond is > 0 and var damage)
                wounds.Take(new(CasterOf(effect) ?? bearer, bearer, damage, CombatOutcome.Hit, Tag: GameConstants.DotTag));
            // A wound may have killed, or have ended what cannot bear damage.
            if (bearer.Dead)
                return;
            // Brings the index back into the list. If five effects shrink to two while i is 4, i
            // becomes 2 and the loop goes on at 1, the last one left.
            i = Math.Min(i, running.Count);
        }
        // Tests anew with what is left, so a stance that has just paid can fall too: with 30 mana
        // and two stances at 20 each, one pays, 10 remain, and both end unless something restored
        // mana meanwhile.
        if (exhausted && bearer.Effects.RemoveAll(effect => effect.Skill.Toggle && !CanPay(bearer, effect)))
            impact.EffectsChanged(bearer);
    }

    // Unless it has left meanwhile.
    private Creature? CasterOf(Effect effect) => world.Find(effect.Caster?.Id);

    /// <summary>
    /// A price in health must leave some over: at 50 health a price of 50 is refused, at 51 it
    /// leaves 1.
    /// </summary>
    private static bool CanPay(Creature bearer, Effect stance) =>
        bearer.Mp >= stance.Skill.MpPerSecondAt(stance.Level) && (stance.Skill.HpPerSecondAt(stance.Level) is var blood && (blood == 0 || bearer.Hp > blood));

    private static bool Pay(Creature bearer, Effect stance)
    {
        // Both prices are checked before either is taken, so a refusal costs nothing.
        if (!CanPay(bearer, stance))
            return false;
        bearer.SetMp(bearer.Mp - stance.Skill.MpPerSecondAt(stance.Level));
        bearer.SetHp(bearer.Hp - stance.Skill.HpPerSecondAt(stance.Level));
        return true;
    }

    private void Mend(Creature bearer, Effect effect)
    {
        var (skill, level) = (effect.Skill, effect.Level);
        // The regeneration rate is a fraction of the maximum: 0.02 with 1000 health gives 20 on
        // top of the flat amount.
        var hp = skill.MagnitudeOf(SkillEffect.HealOverTime, ModifierMode.Flat, level)
            + skill.HpRegenPerSecondPctAt(level) * bearer.Stats.MaxHp;
        var mp = skill.MagnitudeOf(SkillEffect.RestoreMp, ModifierMode.Flat, level) + skill.MpRegenPerSecondPctAt(level) * bearer.Stats.MaxMp;
        healing.Tick(CasterOf(effect) ?? bearer, bearer, hp, mp);
    }
}
