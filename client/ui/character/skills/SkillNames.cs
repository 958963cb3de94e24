using Game.Shared;

namespace Game.Client;

/// <summary>What skills are called, and how their levels are counted, for the player's own class. Others see the common names.</summary>
internal sealed class SkillNames(CharacterState character)
{
    /// <summary>None before the server has told the class.</summary>
    public ClassLine? Line => character.ActiveClass is { } own
        ? ClassLine.Of(own.Race, own.BaseClass, own.SecondClass, own.ThirdClass, own.FourthClass)
        : null;

    public string Title(SkillDef skill) => Face(skill.Id) is { Name.Length: > 0 } face ? face.Name : skill.Name;

    public string At(SkillDef skill, int level) => SkillFaces.NameOf(Face(skill.Id), skill.Id, level);

    public string DescriptionAt(SkillDef skill, int level) => SkillFaces.DescriptionOf(Face(skill.Id), skill.Id, level);

    /// <summary>Classes skip levels of a skill; the player sees them counted without gaps.</summary>
    public int ShownLevel(string skillId, int level) => Line?.ShownLevel(skillId, level) ?? level;

    /// <summary>The name with its level, unless the skill has only one or each has a name of its own.</summary>
    public string WithLevel(SkillDef skill, int level, string gap = "  ") =>
        At(skill, level) + (skill is { MaxLevel: >= 2, HasLevelNames: false } ? $"{gap}Lv.{ShownLevel(skill.Id, level)}" : "");

    /// <summary>Stands in for a missing icon.</summary>
    public string Letters(SkillDef skill) => Title(skill) is var title && title != skill.Name ? Abbreviations.For(title) : SlotContent.LettersOf(skill);

    private SkillFace? Face(string skillId) => Line is { } line ? line.FaceOf(skillId) : SkillFaces.For(skillId, null, null);
}
