namespace Game.Shared;

/// <summary>How a skill shows itself to those of a race and class; an empty race or class is any.</summary>
public sealed class SkillFace(string skillId, string race, string className, string name, params string[] texts)
{
    public string SkillId => skillId;
    public string Race => race;
    public string ClassName => className;
    public string Name => name;

    public string Id => $"{skillId}|{race}|{className}";

    /// <summary>A face without a name of its own also shows the names of the skill's levels.</summary>
    public string NameAt(SkillDef? def, int level) => def?.Name == name ? def.NameAt(level) : name;

    /// <summary>Levels outside the skill's show the nearest.</summary>
    public string DescriptionAt(int level)
    {
        if (texts.Length == 0)
            return "";
        var text = texts[Math.Clamp(level, 1, texts.Length) - 1];
        if (!text.Contains('{') || SkillCatalog.Get(skillId) is not { } def)
            return text;
        var known = Math.Clamp(level, 1, def.MaxLevel);
        return text.Replace("{power}", $"{def.PowerAt(known)}").Replace("{text}", def.DescriptionAt(known));
    }
}
