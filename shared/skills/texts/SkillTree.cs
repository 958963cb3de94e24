namespace Game.Shared;

/// <summary>A base class of a race with all that grows from it.</summary>
public sealed record SkillTreeBase(
    BaseClass BaseClass,
    SkillTreeSkill[] First,
    SkillTreeSkill[] Life,   // kept through every class change
    SkillTreeSecond[] Seconds);

public sealed record SkillTreeSecond(
    Archetype Archetype, string Name, string Blurb, SkillTreeSkill[] Second, SkillTreeThird[] Thirds);

public sealed record SkillTreeThird(
    Discipline Discipline, string ThirdName, string FourthName, SkillTreeSkill[] Third, SkillTreeSkill[] Fourth);

public sealed record SkillTreeSigils(string Name, SkillTreeSkill[] Skills);

public sealed record SkillTreeSkill(
    string Id, string Name, SkillCategory Category, SkillTreeRung[] Rungs, string? Tag = null)
{
    public int FirstLevel => Rungs is [var first, ..] ? first.Level : 0;
}

public sealed record SkillTreeRung(
    int Level,       // of the character
    int Rung,
    string? Name,    // null: the skill's own
    string Text);
