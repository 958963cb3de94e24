namespace Game.Shared;

public sealed record SkillResetInfo(ResettableSkill[]? Skills);

public sealed record ResettableSkill(
    string SkillId,
    string Name,
    int Level,
    int GoldSpent); // Lost when the skill is unlearned.
