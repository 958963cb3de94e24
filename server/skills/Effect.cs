using Game.Shared;

namespace Game.Server;

/// <summary>One lasting effect on one creature.</summary>
/// <param name="endsAt">The tick; <see cref="Never"/> for a stance, which is held until it is ended.</param>
internal sealed class Effect(SkillDef skill, int level, long endsAt)
{
    public const long Never = long.MaxValue / 4;

    private readonly (SkillEffect Effect, EffectMagnitude[] Magnitudes) rider = RiderOf(skill, level);

    public SkillDef Skill => skill;
    public int Level => level;
    public long EndsAt { get; set; } = endsAt;

    /// <summary>The skill of which this is one part, such as a potion; null for one that stands alone.</summary>
    public SkillDef? Whole { get; init; }
    public int WholeLevel { get; init; } = 1;

    /// <summary>Who cast it, as long as the server remembers.</summary>
    public Creature? Caster { get; init; }

    /// <summary>Comes from a rune in the bag.</summary>
    public bool Held { get; init; }

    /// <summary>Not even death ends it.</summary>
    public bool Remains => Held || Key == SkillCatalog.BossJudgmentKey;
    public int Stacks { get; set; } = 1;

    /// <summary>The damage that a barrier still takes.</summary>
    public float Barrier { get; set; } = skill.MagnitudeOf(SkillEffect.Shield, ModifierMode.Flat, level);

    /// <summary>Runs on but grants nothing with the present gear.</summary>
    public bool Suppressed { get; set; }

    public string Key { get; } = KeyOf(skill);
    public int Rank { get; } = SkillMath.RankAt(skill, level);
    public bool IsDebuff { get; } = SkillImpact.IsHostile(skill);
    public SkillEffect Flags => (skill.StackLevelAt(Stacks)?.Effect ?? skill.Effect) | rider.Effect;
    public int DamagePerSecond => Stacks * DotTiers.DamagePerSecond(KindOf(skill), Rank);
    public bool Curable => skill.Cancellable && (KindOf(skill) == DotKind.None || DotTiers.Curable(Rank));

    public static string KeyOf(SkillDef skill) => string.IsNullOrEmpty(skill.BuffKey) ? skill.Id : skill.BuffKey;

    /// <returns>Null when its time is over or nobody knows the skill any more.</returns>
    public static Effect? From(KeptEffect kept, long now) => kept.Ticks > 0 && SkillCatalog.Get(kept.Skill) is { } skill
        ? new(skill, kept.Level, now + kept.Ticks) { Whole = SkillCatalog.Get(kept.Whole), WholeLevel = kept.WholeLevel, Stacks = kept.Stacks }
        : null;

    public KeptEffect ToKeep(long now) => new(skill.Id, level, EndsAt - now, Whole?.Id ?? "", WholeLevel, Stacks);

    public BuffDto ToBuff(long now) => new(
        skill.NameAt(level),
        skill.DescriptionAt(level),
        EndsAt - now > Never / 2 ? -1 : (EndsAt - now) * GameConstants.TickSeconds,
        IsDebuff,
        Key,
        Stacks,
        skill.BuffRow,
        SourceSkillId: Whole?.Id ?? "",
        SourceName: Whole?.Name ?? "",
        Level: level,
        Suppressed: Suppressed,
        Counts: SkillCatalog.OccupiesBuffSlot(skill),
        IconSkillId: skill.Id);

    public void AddTo(Bonuses bonuses)
    {
        bonuses.Add(skill, level, Whole, WholeLevel);
        foreach (var magnitude in skill.StackLevelAt(Stacks)?.Magnitudes ?? skill.MagnitudesAt(level) ?? [])
            bonuses.Add(magnitude);
        foreach (var magnitude in rider.Magnitudes)
            bonuses.Add(magnitude);
    }

    private static DotKind KindOf(SkillDef skill) => DotTiers.KindOf(skill.DotKind, skill.Effect);

    // Wounds that say themselves how they slow or weaken do no more than that.
    private static (SkillEffect, EffectMagnitude[]) RiderOf(SkillDef skill, int level)
    {
        var rider = DotTiers.Rider(KindOf(skill), SkillMath.RankAt(skill, level));
        return (skill.Effect & rider.Effect) == 0 ? rider : (SkillEffect.None, []);
    }
}
