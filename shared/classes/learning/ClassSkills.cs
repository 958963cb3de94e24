using System.Collections.Concurrent;

namespace Game.Shared;

/// <summary>
/// Which class learns which skill, at which level and price. A class is named by its archetype from the second class on, by
/// its discipline from the third, and by the flag in the fourth.
/// </summary>
public static class ClassSkills
{
    private const int SwapRungs = SkillCatalog.StatSwapMaxPerStat;
    private const int SigilLevel = FourthClassCatalog.ChangeLevel;

    // Lazy keeps the error of a failed build, so every later use reports the same cause.
    private static readonly Lazy<ClassSkillRegistry> Registry = new(() =>
    {
        var classes = ClassSkillTables.Build();
        SpPriceSheet.Apply(classes);
        return classes;
    });

    // Windows ask for hundreds of skills at once.
    private static readonly ConcurrentDictionary<ClassKey, ILookup<string, ClassSkill>> BySkill = [];

    internal static ClassSkillRegistry All => Registry.Value;

    /// <summary>What every fourth class learns besides its own skills.</summary>
    public static IReadOnlyList<ClassSkill> FourthShared => All.FourthShared;

    /// <summary>What exactly this class brings, without what its earlier classes and its race gave.</summary>
    public static IReadOnlyList<ClassSkill> ForClass(
        Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline = null, bool fourth = false) =>
        All.All.GetValueOrDefault(new(race, baseClass, archetype, discipline, fourth)) ?? [];

    /// <summary>
    /// All that a class can learn, one row a rung. The skills of the first class belong to it only until the second class is
    /// taken.
    /// </summary>
    public static IEnumerable<ClassSkill> Cumulative(
        Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline, bool fourth = false)
    {
        var rows = new List<ClassSkill>(ForClass(race, baseClass, archetype));
        if (discipline is not null)
            rows.AddRange(ForClass(race, baseClass, archetype, discipline));
        rows.AddRange(FighterRaceSkills(race, baseClass));
        rows.AddRange(MageRaceSkills(race, baseClass));
        rows.AddRange(GradeSkills());
        if (discipline is null)
            return rows;

        foreach (var swap in SkillCatalog.StatSwapsFor(baseClass, discipline))
            for (var rung = 1; rung <= SwapRungs; rung++)
                rows.Add(new(swap, SkillCatalog.StatSwapLearnLevel, rung));
        if (!fourth)
            return rows;

        rows.AddRange(ForClass(race, baseClass, archetype, discipline, fourth: true));
        rows.AddRange(FourthShared);
        foreach (var sigil in SkillCatalog.AllSigilIds)
            rows.Add(new(sigil, SigilLevel));
        return rows;
    }

    public static IEnumerable<ClassSkill> FighterRaceSkills(Race race, BaseClass baseClass) => (baseClass, race) switch
    {
        (not BaseClass.Fighter, _) => [],
        (_, Race.Human) =>
            [.. Rungs("human_parry", SkillCatalog.HumanParryLevels), .. Rungs("human_relaxation", SkillCatalog.RaceEightLevels)],
        (_, Race.Elf) => [.. Rungs("elf_antidote", SkillCatalog.ElfAntidoteLevels), .. Rungs("elf_heal", SkillCatalog.RaceEightLevels)],
        _ => [.. Rungs("demon_drain", SkillCatalog.DemonLevels), .. Rungs("demon_pain", SkillCatalog.DemonLevels)],
    };

    public static IEnumerable<ClassSkill> MageRaceSkills(Race race, BaseClass baseClass)
    {
        if (baseClass != BaseClass.Mage)
            return [];
        var ladder = race switch
        {
            Race.Human => Rungs(SkillCatalog.HumanVampiricBolt, SkillCatalog.HumanVampiricLevels),
            Race.Elf => Rungs("frost_spikes", SkillCatalog.ElfFrostSpikesLevels),
            _ => Rungs(SkillCatalog.DemonOverLimit, SkillCatalog.DemonOverLimitLevels),
        };
        if (SkillCatalog.MageBlessingFor(race) is not { } blessing)
            return ladder;
        return [new(blessing, SkillCatalog.MageBlessingLevel), .. ladder];
    }

    public static IEnumerable<ClassSkill> GradeSkills() => Rungs(SkillCatalog.GradePermission, GradePenalty.GradeLevels);

    public static IEnumerable<ClassSkill> LearnableAt(Race race, BaseClass baseClass, Archetype? archetype, int level,
        Discipline? discipline = null, bool fourth = false) =>
        Cumulative(race, baseClass, archetype, discipline, fourth).Where(row => row.LearnLevel <= level);

    /// <summary>The character level at which a rung opens, or 0 if the class never learns it.</summary>
    public static int LearnLevelOf(string skillId, int skillLevel, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false) =>
        Of(skillId, race, baseClass, archetype, discipline, fourth).FirstOrDefault(row => row.SkillLevel == skillLevel)?.LearnLevel ?? 0;

    public static int SpCostOf(SkillDef def, int skillLevel, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false) =>
        Of(def.Id, race, baseClass, archetype, discipline, fourth)
            .FirstOrDefault(row => row.SkillLevel == skillLevel && row.SpCost is not null)?.SpCost ?? def.SpCostAt(skillLevel);

    public static int GoldCostOf(SkillDef def, int skillLevel, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false) =>
        Of(def.Id, race, baseClass, archetype, discipline, fourth)
            .FirstOrDefault(row => row.SkillLevel == skillLevel && row.GoldCost is not null)?.GoldCost ?? def.GoldCostAt(skillLevel);

    /// <summary>The skills that learned rungs supersede, with all that those replace in turn; ids may repeat.</summary>
    public static IEnumerable<string> RowReplaced(IReadOnlyDictionary<string, int> learned, Race race, BaseClass baseClass,
        Archetype? archetype, Discipline? discipline = null, bool fourth = false) =>
        from row in Cumulative(race, baseClass, archetype, discipline, fourth)
        where learned.TryGetValue(row.SkillId, out var owned) && owned >= row.SkillLevel
        from replaced in row.Replaces ?? []
        from id in SkillCatalog.ReplacedChain(replaced).Prepend(replaced)
        select id;

    /// <summary>The next rung that the class offers above the owned one, or 0.</summary>
    public static int NextLearnableLevel(string skillId, int owned, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false)
    {
        var next = 0;
        foreach (var row in Of(skillId, race, baseClass, archetype, discipline, fourth))
            if (row.SkillLevel > owned && (next == 0 || row.SkillLevel < next))
                next = row.SkillLevel;
        return next;
    }

    /// <summary>The level that the player sees: classes skip rungs of a skill, and their levels count on without gaps.</summary>
    public static int ShownLevel(string skillId, int rung, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false)
    {
        var first = ForClass(race, baseClass, null).Where(row => row.SkillId == skillId);
        var rows = Of(skillId, race, baseClass, archetype, discipline, fourth).Concat(first);
        var below = rows.Where(row => row.SkillLevel <= rung).DistinctBy(row => row.SkillLevel).Count();
        if (below == 0)
            return rung;
        // Characters are made with the rung that their first class does not teach.
        return first.Any() && first.Min(row => row.SkillLevel) > 1 ? below + 1 : below;
    }

    /// <summary>The highest rung that the class can learn, or 0.</summary>
    public static int MaxClassLevelOf(string skillId, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false)
    {
        var highest = 0;
        foreach (var row in Of(skillId, race, baseClass, archetype, discipline, fourth))
            highest = Math.Max(highest, row.SkillLevel);
        return highest;
    }

    public static bool CanClassLearn(string skillId, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false) =>
        Of(skillId, race, baseClass, archetype, discipline, fourth).Any();

    /// <summary>The name under which a class knows a skill.</summary>
    public static string DisplayName(string skillId, Race race, BaseClass baseClass, Archetype? archetype,
        Discipline? discipline = null, bool fourth = false) =>
        SkillFaces.NameOf(SkillFaces.For(skillId, race, baseClass, archetype, discipline, fourth), skillId, 1);

    private static IEnumerable<ClassSkill> Of(
        string skillId, Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline, bool fourth) =>
        BySkill.GetOrAdd(
            new(race, baseClass, archetype, discipline, fourth),
            key => Cumulative(key.Race, key.Base, key.Archetype, key.Discipline, key.Fourth).ToLookup(row => row.SkillId))[skillId];

    private static ClassSkill[] Rungs(string id, int[] levels)
    {
        var rows = new ClassSkill[levels.Length];
        for (var i = 0; i < rows.Length; i++)
            rows[i] = new(id, levels[i], i + 1);
        return rows;
    }
}
