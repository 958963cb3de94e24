/*
 * Applies a skill to its targets, from Land for a player's cast or directly through Harm and Help.
 * Harm strikes, angers mobs, strips blessings and lays on afflictions; Help heals, restores mana,
 * cures and adds effects. Whatever alters a creature's effects must end in EffectsChanged, which
 * refreshes its sheet and informs those who have it targeted. Touched tells listeners that one
 * creature has acted on another.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What a finished skill does to everybody it reaches.</summary>
internal sealed class SkillImpact(World world, Targets targets, Strikes strikes, Afflictions afflictions, Healing healing, Charges charges)
{
    /// <summary>Somebody has done something to another, for good or ill.</summary>
    public event Action<Creature, Creature>? Touched;

    /// <summary>
    /// Damage and the removal of blessings make a skill hostile by themselves; SkillMath decides
    /// about the rest.
    /// </summary>
    public static bool IsHostile(SkillDef skill) => (skill.Effect & (SkillEffect.AnyDamage | SkillEffect.Cancel)) != 0 || SkillMath.IsHostile(skill);

    /// <param name="whole">The skill of which this is one shot.</param>
    public void Land(Player caster, Creature target, SkillDef skill, int level, (SkillDef Skill, int Level)? whole = null)
    {
        if (skill.RevealsHidden)
            Reveal(caster, skill, level);
        // Comes before the targets are struck, so the caster already bears its own effect during
        // the blows.
        if (SkillCatalog.Get(skill.SelfBuff) is { } own)
            Affect(caster, own, level, caster: caster);
        var reached = targets.Of(caster, target, skill, level);
        // Charges are spent once for the whole skill, and each target is struck with the same
        // multiplier.
        var spent = charges.Spend(caster, skill);
        for (var i = 0; i < reached.Length; i++)
        {
            if (IsHostile(skill))
                Harm(caster, reached[i], skill, level, spent, whole);
            else
                Help(caster, reached[i], skill, level, i, reached.Length);
        }
        // Gathered last, so that what this skill brings in is not spent on itself.
        charges.Gather(caster, skill, level);
    }

    public void Harm(Creature caster, Creature target, SkillDef skill, int level, float times = 1, (SkillDef Skill, int Level)? whole = null)
    {
        var lands = true;
        // The stacks are used up and multiply a single strike: 3 stacks at times 1 strike with 3.
        // The method ends there, without taunt, dispelling or affliction.
        if (skill.ConsumeStackKey != "" && target.Effects.TakeStacks(skill.ConsumeStackKey) is > 0 and var stacks)
        {
            strikes.Cast(caster, target, skill, level, times * stacks, whole);
            EffectsChanged(target);
            return;
        }
        // What bursts wounds only opens them where there are none.
        var strikesToo = (skill.Effect & SkillEffect.AnyDamage) != 0 && skill.ConsumeStackKey == "";
        if (strikesToo)
        {
            // One landing hit out of several is enough for what follows. The loop stops early when
            // the target dies.
            lands = false;
            for (var hit = 0; hit < skill.HitCount && !target.Dead; hit++)
                lands |= strikes.Cast(caster, target, skill, level, times, whole);
        }
        // A skill that does not strike gets past this on a living target, as lands is still true.
        if (target.Dead || !lands)
            return;
        Touched?.Invoke(caster, target);

        if (target is Mob mob)
            Taunt(caster, mob, skill, level);
        // Dispelling comes before the new affliction is laid on.
        var took = Dispel(caster, target, skill, level);
        if (Effects.Lasts(skill, level) && skill.ChannelSkill == null && afflictions.Land(caster, target, skill, level) is { } bearer)
        {
            took = true;
            EffectsChanged(bearer);
        }
        // Strikes make no report here. Other skills report success if something was removed or
        // took hold, or if they taunt, and failure otherwise.
        if (!strikesToo)
            Tell(caster, target, skill, level, 0, took || (skill.Effect & SkillEffect.Taunt) != 0 ? CombatOutcome.Buff : CombatOutcome.Fail);
    }

    /// <param name="place">Among all that are reached; later ones get less of some skills.</param>
    public void Help(Creature caster, Creature target, SkillDef skill, int level, int place = 0, int reached = 1)
    {
        var told = false;
        // With a falloff of 0.1 the third target, place 2, loses 0.2 of its maximum health from
        // the share. A share of 0.15 then becomes 0, and only the flat power heals.
        var falloff = skill.TargetFalloff * place;
        if ((skill.Effect & SkillEffect.Heal) != 0)
        {
            var share = skill.MagnitudeOf(SkillEffect.Heal, ModifierMode.Percent, level);
            healing.Heal(caster, target, skill, skill.PowerAt(level), MathF.Max(0, share - falloff));
            // Threat comes from the skill's power, not from the health really gained, and goes to
            // mobs whose enemy is the one healed.
            Notice(target, SkillDef.SupportThreat(skill.PowerAt(level), skill.CastTicksAt(level), reached));
            told = true;
        }
        var mana = skill.MagnitudeOf(SkillEffect.RestoreMp, ModifierMode.Percent, level);
        // A lasting skill without a percentage gives no mana at this moment. With one, it gives
        // only the percentage now and leaves out the flat power.
        if ((skill.Effect & SkillEffect.RestoreMp) != 0 && (mana > 0 || skill.DurationTicksAt(level) == 0))
        {
            healing.Restore(caster, target, skill, skill.DurationTicksAt(level) == 0 ? skill.PowerAt(level) : 0, mana);
            told = true;
        }
        Dispel(caster, target, skill, level);
        // A skill that is its own charge pool is not added as an effect here.
        if (skill.Charge?.Pool != skill.Id)
            Affect(target, skill, level, caster: caster);
        if (!told)
            Tell(caster, target, skill, level, 0, CombatOutcome.Buff);
        Touched?.Invoke(caster, target);

        void Notice(Creature healed, float threat)
        {
            foreach (var creature in world.Creatures)
                if (creature is Mob mob && mob.Enemy == healed)
                    mob.Anger(caster, threat, world);
        }
    }

    /// <param name="lasting">For how many ticks, if not as long as the skill says.</param>
    /// <returns>Whether it took hold.</returns>
    public bool Affect(Creature target, SkillDef skill, int level, long? lasting = null, Creature? caster = null)
    {
        // The chance of a double duration applies only when no duration was given, the caster is
        // known and the skill is no toggle: 200 ticks become 400.
        if (lasting == null && caster != null && !skill.Toggle && world.Random.NextSingle() < Strikes.Rate(caster, caster.Bonuses.DoubleDuration))
            lasting = 2 * skill.DurationTicksAt(level);
        if (!target.Effects.Add(skill, level, world.Tick, lasting, caster))
            return false;
        EffectsChanged(target);
        return true;
    }

    /// <summary>Players may end their own blessings early.</summary>
    public void Dismiss(Player player, string key)
    {
        // The player is told only if such an effect runs and refuses to go; an unknown key is
        // passed over in silence.
        if (player.Effects.Dismiss(key))
            EffectsChanged(player);
        else if (player.Effects.RunsKey(key))
            player.Say("That cannot be dismissed.");
    }

    /// <summary>
    /// Call this after every change to a creature's effects, or its stats and the displays of
    /// others stay as they were.
    /// </summary>
    public void EffectsChanged(Creature bearer)
    {
        bearer.RefreshSheet();
        if (bearer is Player player)
            player.News |= Subject.Buffs;
        // Built for the first watcher with a client and shared by the others, so nothing is built
        // when nobody watches.
        TargetBuffUpdate? buffs = null;
        foreach (var watcher in world.Players)
        {
            if (watcher.TargetId == bearer.Id)
                watcher.Client?.Push(Pushes.TargetBuffs, buffs ??= new(bearer.Id, bearer.Effects.ToBuffs(world.Tick)));
        }
    }

    private void Taunt(Creature caster, Mob mob, SkillDef skill, int level)
    {
        // Any harmful skill that gets this far angers the mob by at least ProvokeThreat; only a
        // real taunt goes on to lock it.
        mob.Anger(caster, MathF.Max(GameConstants.ProvokeThreat, skill.TauntPowerAt(level)), world);
        if ((skill.Effect & SkillEffect.Taunt) == 0)
            return;
        // The lock takes its length from the skill's own lock time, else from its duration, else
        // from the default.
        var ticks = skill.TauntLockTicks > 0 ? skill.TauntLockTicks : skill.DurationTicksAt(level);
        mob.Grudges.Lock(caster, world.Tick + (ticks > 0 ? ticks : GameConstants.TauntLockTicksDefault));
        mob.Enemy = caster;
    }

    // Cures on friends, and the loss of blessings on foes.
    private bool Dispel(Creature caster, Creature target, SkillDef skill, int level)
    {
        if ((skill.Effect & (SkillEffect.Cleanse | SkillEffect.Cancel)) == 0)
            return false;
        // A skill with both flags acts as a cure.
        var harmful = (skill.Effect & SkillEffect.Cleanse) != 0;
        // Cures need no contest, but taking blessings away must first win one against the target.
        if (!harmful && !afflictions.Wins(caster, target, skill, level))
            return false;
        // A count or rank of 0 means no limit.
        var left = skill.DispelCountAt(level) is > 0 and var most ? most : int.MaxValue;
        var highest = skill.DispelMaxLevelAt(level) is > 0 and var rank ? rank : int.MaxValue;
        // The countdown must stay last. Only an effect that has passed the other tests, the
        // resistance roll included, uses up one of the count: with 2 allowed, the first two that
        // pass are removed.
        var removed = target.Effects.RemoveAll(effect => effect.IsDebuff == harmful && effect.Curable && !effect.Held && effect.Rank <= highest
            && (skill.DispelMask == SkillEffect.None || (effect.Flags & skill.DispelMask) != 0)
            && (harmful || world.Random.NextSingle() >= target.Bonuses.CancelResist)
            && left-- > 0);
        if (removed)
            EffectsChanged(target);
        return removed;
    }

    private void Reveal(Player caster, SkillDef skill, int level)
    {
        // Hiding is both ended and barred until NoHidingUntil for every other player within the
        // radius, friends included.
        foreach (var player in world.Players)
        {
            if (player == caster || player.DistanceTo(caster) > skill.AreaRadiusAt(level))
                continue;
            player.NoHidingUntil = world.Tick + skill.NoHideTicks;
            if (player.Effects.RemoveAll(effect => effect.Skill.GrantsHide))
                EffectsChanged(player);
        }
        world.Tell(caster, Pushes.AreaEffect, new(caster.X, caster.Y, skill.AreaRadiusAt(level), AreaEffectKind.Harm));
    }

    private void Tell(Creature caster, Creature target, SkillDef skill, int level, int amount, CombatOutcome outcome) =>
        world.Tell(target, Pushes.Combat, new(caster.Id, caster.Name, target.Id, target.Name, amount, outcome, skill.NameAt(level), skill.Id));
}
