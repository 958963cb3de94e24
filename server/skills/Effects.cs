using Game.Shared;

namespace Game.Server;

/// <summary>The lasting effects on one creature. Of each key there is one, the strongest.</summary>
internal sealed class Effects
{
    private readonly List<Effect> running = [];

    public IReadOnlyList<Effect> Running => running;

    /// <summary>All that the effects do, in one set of flags.</summary>
    public SkillEffect Flags { get; private set; }

    /// <summary>Keeps the creature where it is.</summary>
    public bool Root => (Flags & (SkillEffect.Root | SkillEffect.Stun)) != 0 || Seated;

    /// <summary>Keeps the creature from doing anything.</summary>
    public bool Stun => (Flags & SkillEffect.Stun) != 0 || Drift != null || Seated;

    /// <summary>Fear or a charm: the creature walks, but not where it wants.</summary>
    public Effect? Drift { get; private set; }
    public bool Seated { get; private set; }
    public bool Hidden { get; private set; }

    /// <summary>Mobs that have not noticed the creature leave it alone.</summary>
    public bool Unnoticed { get; private set; }
    public bool FrozenHealth { get; private set; }

    /// <summary>Nothing can be done by the creature, nor to it.</summary>
    public bool Petrified => FrozenHealth && (Flags & SkillEffect.Stun) != 0;

    /// <summary>What a boss has laid on the creature.</summary>
    public Effect? Judgment { get; private set; }

    public bool Silences(SkillDef skill) =>
        running.Exists(effect => SkillMath.IsPhysical(skill) ? effect.Skill.SilencePhysical : effect.Skill.SilenceMagical);

    /// <param name="outfit">What the bearer wears, if it wears anything: a stance helps only with its weapon in hand.</param>
    public void AddTo(Bonuses bonuses, Outfit? outfit)
    {
        foreach (var effect in running)
        {
            effect.Suppressed = outfit != null && !effect.IsDebuff && !Passives.Works(effect.Skill, outfit);
            if (!effect.Suppressed)
                effect.AddTo(bonuses);
        }
    }

    /// <summary>Whether the skill leaves an effect that lasts.</summary>
    public static bool Lasts(SkillDef skill, int level) =>
        skill.Toggle || skill.DurationTicksAt(level) > 0 || skill.ChildBuffsAt(level) is { Length: > 0 };

    /// <param name="lasting">For how many ticks, if not as long as the skill says.</param>
    /// <returns>Whether any of it took hold.</returns>
    public bool Add(SkillDef skill, int level, long now, long? lasting = null, Creature? caster = null)
    {
        if (!Lasts(skill, level))
            return false;
        var ticks = lasting ?? (skill.Toggle ? Effect.Never : skill.DurationTicksAt(level));
        var took = false;
        foreach (var part in PartsOf(skill, level))
            took |= Run(new(part, Level(part), now + (ticks > 0 ? ticks : part.DurationTicks))
            {
                Whole = part == skill ? null : skill, WholeLevel = level, Caster = caster,
                Stacks = Math.Min(part.StacksPerCastAt(level), part.EffectiveMaxStacks),
            });
        Sum();
        return took;

        int Level(SkillDef part) => part == skill ? level : 1;
    }

    /// <summary>Whether every part of the skill would give way to something stronger.</summary>
    public bool Outranks(SkillDef skill, int level)
    {
        if (!Lasts(skill, level) || skill.Toggle)
            return false;
        foreach (var part in PartsOf(skill, level))
            if (!Outranks(Effect.KeyOf(part), SkillMath.RankAt(part, part == skill ? level : 1)))
                return false;
        return true;
    }

    /// <summary>Whether the skill would add something without driving anything else out.</summary>
    public bool HaveRoomFor(SkillDef skill, int level)
    {
        var added = PartsOf(skill, level).Where(part => !Holds(Effect.KeyOf(part))).ToArray();
        return added.Length > 0 && SlotsTaken + added.Count(SkillCatalog.OccupiesBuffSlot) <= GameConstants.MaxBuffSlots;
    }

    /// <summary>Whether there was such an effect that may be dismissed.</summary>
    public bool Dismiss(string key) => RemoveAll(effect => effect.Key == key && !effect.IsDebuff && !effect.Held);

    /// <summary>Whether any has run out.</summary>
    public bool Expire(long now)
    {
        // Asked of everybody in every tick.
        foreach (var effect in running)
            if (effect.EndsAt <= now)
                return RemoveAll(old => old.EndsAt <= now);
        return false;
    }

    public bool RemoveAll(Predicate<Effect> which)
    {
        if (running.RemoveAll(which) == 0)
            return false;
        Sum();
        return true;
    }

    /// <summary>Leaves what harms, and what is held in the bag.</summary>
    public void ClearBuffs() => RemoveAll(effect => !effect.IsDebuff && !effect.Held);

    public void Clear() => RemoveAll(effect => !effect.Remains);

    /// <summary>Lets exactly these runes work.</summary>
    /// <returns>Whether that changed anything.</returns>
    public bool HoldRunes(IEnumerable<(SkillDef Skill, int Level, double SecondsLeft)> runes, long now)
    {
        var changed = false;
        foreach (var effect in running)
            if (effect.Held)
                effect.Suppressed = true;
        foreach (var (skill, level, seconds) in runes)
        {
            if (running.Find(effect => effect.Held && effect.Skill == skill && effect.Level >= level) is { } known)
            {
                known.Suppressed = false;
                continue;
            }
            running.RemoveAll(effect => effect.Skill == skill);
            running.Add(new(skill, level, now + (long)Math.Min(Effect.Never, seconds * GameConstants.TickRate)) { Held = true });
            changed = true;
        }
        changed |= running.RemoveAll(effect => effect is { Held: true, Suppressed: true }) > 0;
        if (changed)
            Sum();
        return changed;
    }

    /// <summary>Whether the effect of this skill still lasts.</summary>
    public bool Runs(SkillDef skill) => running.Exists(effect => effect.Skill.Id == skill.Id || effect.Whole?.Id == skill.Id);

    /// <summary>How much more damage the creature takes from a weapon, from whomever.</summary>
    public float VulnerabilityTo(WeaponType weapon)
    {
        var more = 0f;
        foreach (var effect in running)
            if ((effect.Skill.VulnerableToWeapon & weapon) != 0)
                more += effect.Skill.WeaponVulnerabilityPctAt(effect.Level);
        return more;
    }

    public bool Meets(TargetCondition condition) =>
        (condition.HasFlag(TargetCondition.Slowed) && (Flags & SkillEffect.Slow) != 0)
        || (condition.HasFlag(TargetCondition.Rooted) && (Flags & SkillEffect.Root) != 0)
        || (condition.HasFlag(TargetCondition.Stunned) && (Flags & SkillEffect.Stun) != 0)
        || (condition.HasFlag(TargetCondition.Feared) && (Flags & SkillEffect.Fear) != 0);

    /// <summary>How many there were of a pile that is now gone.</summary>
    public int TakeStacks(string stackKey)
    {
        if (running.Find(effect => effect.Skill.StackKey == stackKey) is not { } pile)
            return 0;
        RemoveAll(effect => effect == pile);
        return pile.Stacks;
    }

    /// <summary>Sets how many there are of something that is gathered, and lets its time begin anew.</summary>
    public void Pile(SkillDef skill, int count, long now)
    {
        running.RemoveAll(effect => effect.Skill == skill);
        if (count > 0)
            running.Add(new(skill, 1, now + skill.DurationTicks) { Stacks = count });
        Sum();
    }

    public Effect? Find(string skillId) => running.Find(effect => effect.Skill.Id == skillId);

    public bool RunsKey(string key) => running.Exists(effect => effect.Key == key);

    public IEnumerable<KeptEffect> ToKeep(long now) => running.Where(effect => !effect.Held).Select(effect => effect.ToKeep(now));

    public void Restore(IEnumerable<KeptEffect> kept, long now)
    {
        running.AddRange(kept.Select(effect => Effect.From(effect, now)).OfType<Effect>());
        Sum();
    }

    public BuffDto[] ToBuffs(long now) => [.. running.Select(effect => effect.ToBuff(now))];

    private int SlotsTaken => running.Count(effect => SkillCatalog.OccupiesBuffSlot(effect.Skill));

    private static IEnumerable<SkillDef> PartsOf(SkillDef skill, int level) =>
        skill.ChildBuffsAt(level) is { Length: > 0 } parts ? parts.Select(SkillCatalog.Get).OfType<SkillDef>() : [skill];

    // An effect may include what others do alone.
    private bool Covers(string key) => running.Exists(other => other.Skill.CoveredKeysAt(other.Level)?.Contains(key) ?? false);

    private bool Holds(string key) => RunsKey(key) || Covers(key);

    private bool Outranks(string key, int rank) => running.Exists(other => other.Key == key && other.Rank > rank) || Covers(key);

    private bool Run(Effect effect)
    {
        if (Outranks(effect.Key, effect.Rank))
            return false;
        var covered = effect.Skill.CoveredKeysAt(effect.Level) ?? [];
        if (effect.Skill.StackKey != "" && running.Find(other => other.Key == effect.Key) is { } pile)
            effect.Stacks = Math.Min(effect.Stacks + pile.Stacks, effect.Skill.EffectiveMaxStacks);
        running.RemoveAll(other => other.Key == effect.Key || covered.Contains(other.Key));
        running.Add(effect);
        if (SlotsTaken > GameConstants.MaxBuffSlots)
            running.Remove(running.Find(other => SkillCatalog.OccupiesBuffSlot(other.Skill))!);
        return true;
    }

    private void Sum()
    {
        Flags = SkillEffect.None;
        Drift = Judgment = null;
        Seated = Hidden = Unnoticed = FrozenHealth = false;
        foreach (var effect in running)
        {
            var skill = effect.Skill;
            Flags |= effect.Flags;
            if (skill.Charms || (effect.Flags & SkillEffect.Fear) != 0)
                Drift = effect;
            if (effect.Key == SkillCatalog.BossJudgmentKey)
                Judgment = effect;
            Seated |= skill.SeatsCaster;
            Hidden |= skill.GrantsHide;
            Unnoticed |= skill.GrantsMobStealth || skill.GrantsHide;
            FrozenHealth |= skill.FreezesHp;
        }
    }
}
