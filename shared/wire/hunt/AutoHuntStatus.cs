namespace Game.Shared;

public sealed record AutoHuntStatus(
    bool Enabled,
    float MpPerSec,
    AutoSkillReuse[]? Skills,
    float FarmCenterX = 0,
    float FarmCenterY = 0,
    int IdleSecondsLeft = -1, // What is left of the allowance; negative without a limit.
    int OfflineSecondsLeft = -1); // The same for hunting while logged out.

public sealed record AutoSkillReuse(string SkillId, string Name, float ReuseSeconds, float MpPerSec);
