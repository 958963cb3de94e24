namespace Game.Shared;

/// <summary>The classes that a character has taken, one after the other. They decide what a skill is called, when it is learned and what it costs.</summary>
public readonly record struct ClassLine(Race Race, BaseClass BaseClass, Archetype? Archetype, Discipline? Discipline, bool Fourth)
{
    /// <param name="secondClass">0 for none, as for the later ones.</param>
    public static ClassLine Of(Race race, BaseClass baseClass, int secondClass, int thirdClass, int fourthClass) => new(
        race, baseClass, ClassCatalog.Get(secondClass)?.Archetype, ThirdClassCatalog.Get(thirdClass)?.Discipline, fourthClass > 0);

    /// <summary>One row for each level of each skill.</summary>
    public IEnumerable<ClassSkill> Skills => ClassSkills.Cumulative(Race, BaseClass, Archetype, Discipline, Fourth);

    public IEnumerable<ClassSkill> SkillsUpTo(int level) => ClassSkills.LearnableAt(Race, BaseClass, Archetype, level, Discipline, Fourth);

    public IEnumerable<string> ReplacedBy(IReadOnlyDictionary<string, int> learned) =>
        ClassSkills.RowReplaced(learned, Race, BaseClass, Archetype, Discipline, Fourth);

    /// <summary>The next level of a skill, or 0 if there is none for this class.</summary>
    public int NextLevelOf(string skillId, int known) => ClassSkills.NextLearnableLevel(skillId, known, Race, BaseClass, Archetype, Discipline, Fourth);

    /// <summary>The level that the player sees: classes skip some, and count on without gaps.</summary>
    public int ShownLevel(string skillId, int level) => ClassSkills.ShownLevel(skillId, level, Race, BaseClass, Archetype, Discipline, Fourth);

    public int LearnLevelOf(string skillId, int skillLevel) => ClassSkills.LearnLevelOf(skillId, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);

    public int SpCostOf(SkillDef skill, int skillLevel) => ClassSkills.SpCostOf(skill, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);

    public int GoldCostOf(SkillDef skill, int skillLevel) => ClassSkills.GoldCostOf(skill, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);

    public SkillFace? FaceOf(string skillId) => SkillFaces.For(skillId, Race, BaseClass, Archetype, Discipline, Fourth);
}
