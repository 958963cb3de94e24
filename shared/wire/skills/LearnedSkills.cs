namespace Game.Shared;

public sealed record LearnedSkills(SkillRef[]? Skills, int SkillPoints);

public sealed record SkillRef(
    string Id,
    int Level); // The learned rung, counted from 1.
