namespace Game.Shared;

/// <summary>Under which name and text a character of some race and class knows a skill.</summary>
public static class SkillFaces
{
    public const string NpcClass = "NPC";

    private const int TextColumn = 4;

    private static readonly Lazy<OrderedDictionary<string, List<SkillFace>>> BySkill = new(Build);

    public static IEnumerable<SkillFace> All => BySkill.Value.Values.SelectMany(faces => faces);

    public static SkillFace? Get(string? id) =>
        id is null ? null : FacesOf(id.Split('|')[0]).FirstOrDefault(face => face.Id == id);

    /// <summary>The class names by which a face can be meant for a class, the latest class first.</summary>
    public static IReadOnlyList<string> LineNames(
        Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline, bool fourth)
    {
        var names = new List<string>();
        if (discipline is { } path)
        {
            if (fourth)
                names.Add(ClassNames.Fourth(path, race));
            names.Add(ClassNames.Third(path, race));
        }
        if (ClassCatalog.OptionsFor(race, baseClass).FirstOrDefault(second => second.Archetype == archetype) is { } second)
            names.Add(second.Name);
        names.Add(baseClass.ToString());
        return names;
    }

    public static SkillFace? For(
        string skillId, Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline, bool fourth) =>
        For(skillId, race, LineNames(race, baseClass, archetype, discipline, fourth));

    /// <summary>A face of the class goes before one of the race, and that before the one that everybody sees.</summary>
    public static SkillFace? For(string skillId, Race? race, IReadOnlyList<string>? lineNames)
    {
        var faces = FacesOf(skillId);
        if (race is { } known)
        {
            var key = RaceKey(known);
            foreach (var line in lineNames ?? [])
                foreach (var face in faces)
                    if (face.ClassName != "" && Same(face.ClassName, line) && (face.Race == "" || face.Race == key))
                        return face;
            foreach (var face in faces)
                if (face.ClassName == "" && face.Race == key)
                    return face;
        }
        return faces.Find(face => face.ClassName == "" && face.Race == "");
    }

    /// <summary>The face under which NPCs sell a buff.</summary>
    public static SkillFace? ForNpcShelf(string skillId) =>
        FacesOf(skillId).Find(face => face.Race == "" && Same(face.ClassName, NpcClass)) ?? For(skillId, null, null);

    public static string RaceKey(Race race) => race.ToString().ToLowerInvariant();

    public static string NameOf(SkillFace? face, string skillId, int level)
    {
        var def = SkillCatalog.Get(skillId);
        return face?.NameAt(def, level) ?? def?.NameAt(level) ?? skillId;
    }

    public static string DescriptionOf(SkillFace? face, string skillId, int level) =>
        face?.DescriptionAt(level) ?? SkillCatalog.Get(skillId)?.DescriptionAt(level) ?? "";

    private static List<SkillFace> FacesOf(string skillId) => BySkill.Value.GetValueOrDefault(skillId) ?? [];

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    // Every skill has a face for everybody; without a row of its own it shows what the catalog says.
    private static OrderedDictionary<string, List<SkillFace>> Build()
    {
        var table = SkillFaceTable.Rows.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Skip(1)
            .Select(row => row.Split('|', StringSplitOptions.TrimEntries))
            .ToLookup(row => row[0], row => new SkillFace(row[0], row[1], row[2], row[3], row[TextColumn..]));
        var bySkill = new OrderedDictionary<string, List<SkillFace>>();
        foreach (var skill in SkillCatalog.AllSkills)
        {
            var faces = table[skill.Id].ToList();
            if (!faces.Exists(face => face.Race == "" && face.ClassName == ""))
                faces.Insert(0, new(skill.Id, "", "", skill.Name, "{text}"));
            bySkill.Add(skill.Id, faces);
        }
        return bySkill;
    }
}
