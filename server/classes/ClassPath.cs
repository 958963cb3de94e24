using Game.Shared;

namespace Game.Server;

/// <summary>The classes that a character has taken, one after the other, as the skill tables name them.</summary>
internal readonly record struct ClassPath(Race Race, BaseClass BaseClass, Archetype? Archetype, Discipline? Discipline, bool Fourth)
{
    public static ClassPath Of(Character character) => new(
        character.Race, character.BaseClass, ClassCatalog.Get(character.SecondClass)?.Archetype,
        ThirdClassCatalog.Get(character.ThirdClass)?.Discipline, character.FourthClass > 0);

    public IEnumerable<ClassSkill> SkillsUpTo(int level) => ClassSkills.LearnableAt(Race, BaseClass, Archetype, level, Discipline, Fourth);

    /// <summary>The next level of a skill, or 0 if there is none for this class.</summary>
    public int NextLevelOf(string skillId, int known) => ClassSkills.NextLearnableLevel(skillId, known, Race, BaseClass, Archetype, Discipline, Fourth);

    public int LearnLevelOf(string skillId, int skillLevel) => ClassSkills.LearnLevelOf(skillId, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);

    public int SpCostOf(SkillDef skill, int skillLevel) => ClassSkills.SpCostOf(skill, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);

    public int GoldCostOf(SkillDef skill, int skillLevel) => ClassSkills.GoldCostOf(skill, skillLevel, Race, BaseClass, Archetype, Discipline, Fourth);
}
