namespace Game.Shared;

/// <summary>The player's own cast.</summary>
public sealed record CastInfo(
    string SkillName,
    float Seconds, // 0 or less ends the cast.
    string SkillId = "");
