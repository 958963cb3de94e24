namespace Game.Shared;

/// <summary>The cast of another entity.</summary>
public sealed record MobCastInfo(
    Guid CasterId,
    string SkillName,
    float Seconds); // 0 or less ends the cast.
