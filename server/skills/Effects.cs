using Game.Shared;

namespace Game.Server;

/// <summary>The lasting effects on one creature. Effects of one key replace each other.</summary>
internal sealed class Effects
{
    /// <param name="Whole">The skill of which this is one part, such as a potion; null for one that stands alone.</param>
    private sealed record Running(SkillDef Skill, int Level, long EndsAt, SkillDef? Whole)
    {
        public string Key => string.IsNullOrEmpty(Skill.BuffKey) ? Skill.Id : Skill.BuffKey;
        public bool IsDebuff => SkillMath.IsHostile(Skill);
    }

    private readonly List<Running> running = [];

    /// <summary>The sum of what the effects do to the stats.</summary>
    public StatTotals Totals { get; private set; }

    /// <summary>What potions and the like give back each second.</summary>
    public (int Hp, int Mp) PerSecond { get; private set; }

    /// <summary>Keeps the creature from walking.</summary>
    public bool Root => Has(SkillEffect.Root | SkillEffect.Stun | SkillEffect.Fear);

    /// <summary>Keeps the creature from doing anything.</summary>
    public bool Stun => Has(SkillEffect.Stun | SkillEffect.Fear);

    public float MoveSpeed(float speed) => Root ? 0 : StatTotals.Apply(speed, Totals.MoveSpeed, Totals.MoveSpeedPct);

    /// <param name="lasting">For how many ticks, if not as long as the skill says.</param>
    /// <returns>Whether the skill has any lasting effect.</returns>
    public bool Add(SkillDef skill, int level, long now, long? lasting = null)
    {
        var ticks = lasting ?? skill.DurationTicksAt(level);
        var parts = (skill.ChildBuffsAt(level) ?? []).Select(SkillCatalog.Get).OfType<SkillDef>().ToArray();
        if (parts.Length == 0 && ticks == 0)
            return false;
        if (parts.Length == 0)
            Run(new(skill, level, now + ticks, Whole: null));
        foreach (var part in parts)
            Run(new(part, Level: 1, now + (ticks > 0 ? ticks : part.DurationTicks), skill));
        Sum();
        return true;
    }

    /// <summary>Whether there was such an effect that may be dismissed.</summary>
    public bool Dismiss(string key)
    {
        var removed = running.RemoveAll(effect => effect.Key == key && !effect.IsDebuff) > 0;
        Sum();
        return removed;
    }

    /// <summary>Whether any has run out.</summary>
    public bool Expire(long now)
    {
        if (running.Count == 0 || running.RemoveAll(effect => effect.EndsAt <= now) == 0)
            return false;
        Sum();
        return true;
    }

    public IEnumerable<KeptEffect> ToKeep(long now) =>
        running.Select(effect => new KeptEffect(effect.Skill.Id, effect.Level, effect.EndsAt - now, effect.Whole?.Id ?? ""));

    public void Restore(IEnumerable<KeptEffect> kept, long now)
    {
        foreach (var effect in kept)
            if (effect.Ticks > 0 && SkillCatalog.Get(effect.Skill) is { } skill)
                Run(new(skill, effect.Level, now + effect.Ticks, SkillCatalog.Get(effect.Whole)));
        Sum();
    }

    /// <summary>Leaves what harms.</summary>
    public void ClearBuffs()
    {
        running.RemoveAll(effect => !effect.IsDebuff);
        Sum();
    }

    public void Clear()
    {
        running.Clear();
        Sum();
    }

    /// <summary>Whether the effect of this skill still lasts.</summary>
    public bool Runs(SkillDef skill) => running.Exists(effect => effect.Skill.Id == skill.Id || effect.Whole?.Id == skill.Id);

    public bool RunsKey(string key) => running.Exists(effect => effect.Key == key);

    public BuffDto[] ToBuffs(long now) =>
    [
        .. running.Select(effect => new BuffDto(
            effect.Skill.NameAt(effect.Level),
            effect.Skill.DescriptionAt(effect.Level),
            (effect.EndsAt - now) * GameConstants.TickSeconds,
            effect.IsDebuff,
            effect.Key,
            Row: effect.Skill.BuffRow,
            SourceSkillId: effect.Whole?.Id ?? "",
            SourceName: effect.Whole?.Name ?? "",
            Level: effect.Level,
            Counts: effect.Skill.CountsTowardBuffLimit && effect.Skill.DurationTicksAt(effect.Level) >= GameConstants.BuffLimitMinDurationTicks,
            IconSkillId: effect.Skill.Id)),
    ];

    private void Run(Running effect)
    {
        running.RemoveAll(other => other.Key == effect.Key);
        running.Add(effect);
    }

    private bool Has(SkillEffect any) => running.Exists(effect => (effect.Skill.Effect & any) != 0);

    private void Sum()
    {
        Totals = StatMods.Combine(running.SelectMany(effect => effect.Skill.MagnitudesAt(effect.Level) ?? []).Select(ToMods));
        PerSecond = (SumOf(SkillEffect.HealOverTime), SumOf(SkillEffect.RestoreMp));
    }

    private int SumOf(SkillEffect effect) =>
        (int)running.Sum(running => running.Skill.MagnitudeOf(effect, ModifierMode.Flat, running.Level));

    private static StatMods ToMods(EffectMagnitude magnitude)
    {
        var percent = magnitude.Mode == ModifierMode.Percent ? magnitude.Value : 0;
        var flat = magnitude.Mode == ModifierMode.Flat ? magnitude.Value : 0;
        return magnitude.Effect switch
        {
            SkillEffect.BuffAtk => new() { PAtk = flat, PAtkPct = percent, MAtk = flat, MAtkPct = percent },
            SkillEffect.BuffPhysAtk => new() { PAtk = flat, PAtkPct = percent },
            SkillEffect.BuffMagAtk => new() { MAtk = flat, MAtkPct = percent },
            SkillEffect.BuffDef => new() { PDef = flat, PDefPct = percent },
            SkillEffect.BuffMagicDef => new() { MDef = flat, MDefPct = percent },
            SkillEffect.BuffMoveSpeed => new() { MoveSpeed = flat, MoveSpeedPct = percent },
            SkillEffect.BuffAtkSpeed => new() { AtkSpeedPct = percent },
            SkillEffect.BuffCastSpeed => new() { CastSpeedPct = percent },
            SkillEffect.BuffEvasion => new() { Evasion = flat, EvasionPct = percent },
            SkillEffect.BuffAccuracy => new() { Accuracy = flat, AccuracyPct = percent },
            SkillEffect.BuffHp => new() { MaxHp = flat, MaxHpPct = percent },
            SkillEffect.BuffMp => new() { MaxMp = flat, MaxMpPct = percent },
            SkillEffect.BuffHpRegen => new() { HpRegen = flat, HpRegenPct = percent },
            SkillEffect.BuffMpRegen => new() { MpRegen = flat, MpRegenPct = percent },
            SkillEffect.BuffCritRate => new() { CritRate = flat, CritRatePct = percent },
            SkillEffect.BuffMagicCritRate => new() { MagicCritRate = flat + percent },
            SkillEffect.BuffCritDamage => new() { CritDamage = flat + percent },
            SkillEffect.DebuffDef => new() { PDefPct = -percent, MDefPct = -percent },
            SkillEffect.DebuffAtk => new() { PAtkPct = -percent, MAtkPct = -percent },
            SkillEffect.DebuffAtkSpeed => new() { AtkSpeedPct = -percent },
            SkillEffect.DebuffCastSpeed => new() { CastSpeedPct = -percent },
            SkillEffect.Slow => new() { MoveSpeedPct = -percent },
            _ => default,
        };
    }
}
