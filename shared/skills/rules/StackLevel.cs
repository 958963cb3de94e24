namespace Game.Shared;

/// <summary>What a stacking skill applies while its target carries this many stacks.</summary>
public readonly record struct StackLevel(SkillEffect Effect, EffectMagnitude[] Magnitudes);
