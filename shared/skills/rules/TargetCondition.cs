namespace Game.Shared;

/// <summary>States of a target that a skill's conditional damage rewards.</summary>
[Flags]
public enum TargetCondition
{
    None = 0,
    Slowed = 1,
    Rooted = 2,
    Stunned = 4,
    Feared = 8,
}
