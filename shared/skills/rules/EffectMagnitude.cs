namespace Game.Shared;

/// <summary>By how much one effect flag changes its stat: a fraction or an amount in the stat's own unit.</summary>
public readonly record struct EffectMagnitude(SkillEffect Effect, float Value, ModifierMode Mode = ModifierMode.Percent);
