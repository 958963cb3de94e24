/*
 * Builds the skill pages from the rows of ClassSkills and SkillCatalog, with names and texts from
 * SkillFaces. For serves the two base classes of a race, with BaseOf and SecondOf nesting the
 * later classes in them; Shared4th, Swaps and Sigils serve pages tied to no race. Group turns the
 * rows of each page into skills. The arrays are handed out without a copy, so callers must only
 * read them.
 */
namespace Game.Shared;

/// <summary>What every class can learn, as pages to read. Each is made on first use and kept.</summary>
public static class SkillTreeData
{
    /// <summary>
    /// BuildSwaps makes its rows from these ids alone, so a swap that is absent here is not on the
    /// page.
    /// </summary>
    private static readonly HashSet<string> SwapIds = [.. SkillCatalog.StatSwapsFor(BaseClass.Mage, Discipline.Warchanter)];

    /// <summary>
    /// With one Lazy for each race, asking for one does not build the others. Races can be read
    /// this early because it is a property that needs no other field to be set first.
    /// </summary>
    private static readonly Dictionary<Race, Lazy<SkillTreeBase[]>> ByRace = Races.ToDictionary(
        race => race, race => new Lazy<SkillTreeBase[]>(() => [BaseOf(race, BaseClass.Fighter), BaseOf(race, BaseClass.Mage)]));

    private static readonly Lazy<SkillTreeSkill[]> SharedPage = new(() => Group(ClassSkills.FourthShared, null, null));
    private static readonly Lazy<SkillTreeSkill[]> SwapPage = new(BuildSwaps);
    private static readonly Lazy<SkillTreeSigils[]> SigilPages = new(() => [.. Enum.GetValues<SkillCatalog.SigilFlavour>().Select(SigilsOf)]);

    public static IReadOnlyList<Race> Races => [Race.Human, Race.Elf, Race.Demon];

    /// <summary>
    /// Throws for a race that Races does not list.
    /// </summary>
    public static SkillTreeBase[] For(Race race) => ByRace[race].Value;

    /// <summary>What every fourth class learns.</summary>
    public static SkillTreeSkill[] Shared4th() => SharedPage.Value;

    public static SkillTreeSkill[] Swaps() => SwapPage.Value;

    public static SkillTreeSigils[] Sigils() => SigilPages.Value;

    private static SkillTreeBase BaseOf(Race race, BaseClass baseClass)
    {
        var names = SkillFaces.LineNames(race, baseClass, null, null, fourth: false);
        // The three sources go into one Group call, so a skill that several of them name becomes
        // one entry with the rungs of all.
        IEnumerable<ClassSkill> life =
            [.. ClassSkills.FighterRaceSkills(race, baseClass), .. ClassSkills.MageRaceSkills(race, baseClass), .. ClassSkills.GradeSkills()];
        return new(baseClass,
            Group(ClassSkills.ForClass(race, baseClass, null), race, names),
            Group(life, race, names),
            [.. ClassCatalog.OptionsFor(race, baseClass).Select(SecondOf)]);
    }

    private static SkillTreeSecond SecondOf(SecondClassDef second)
    {
        var (race, baseClass, archetype) = (second.Race, second.Base, second.Archetype);
        // The second discipline can be null; the archetype then gets one third class instead of
        // two.
        var (first, other) = Disciplines.Of(race, archetype);
        return new(archetype, second.Name, ClassCatalog.ArchetypeBlurb(archetype),
            Group(ClassSkills.ForClass(race, baseClass, archetype), race, SkillFaces.LineNames(race, baseClass, archetype, null, fourth: false)),
            other is { } last ? [ThirdOf(first), ThirdOf(last)] : [ThirdOf(first)]);

        SkillTreeThird ThirdOf(Discipline discipline) => new(discipline,
            ClassNames.Third(discipline, race), ClassNames.Fourth(discipline, race), Own(discipline, fourth: false), Own(discipline, fourth: true));

        SkillTreeSkill[] Own(Discipline discipline, bool fourth) => Group(
            ClassSkills.ForClass(race, baseClass, archetype, discipline, fourth),
            race, SkillFaces.LineNames(race, baseClass, archetype, discipline, fourth));
    }

    private static SkillTreeSkill[] BuildSwaps()
    {
        var fighters = SkillCatalog.StatSwapsFor(BaseClass.Fighter, null).ToHashSet();
        var mages = SkillCatalog.StatSwapsFor(BaseClass.Mage, null).ToHashSet();
        // One row for each swap and rung. They share one learn level, so Group ends up ordering
        // the rungs by number.
        var rows =
            from id in SwapIds
            from rung in Enumerable.Range(1, SkillCatalog.StatSwapMaxPerStat)
            select new ClassSkill(id, SkillCatalog.StatSwapLearnLevel, rung);
        return Array.ConvertAll(Group(rows, null, null, keepOrder: true), skill => skill with { Tag = TagOf(skill.Id) });

        // An id in neither list can only have come from SwapIds, which was asked for with the
        // Warchanter.
        string TagOf(string id) => (fighters.Contains(id), mages.Contains(id)) switch
        {
            (true, true) => "Every class",
            (true, false) => "Fighters and the Warchanter",
            (false, true) => "Mages, clerics and the Warchanter",
            _ => "The Warchanter only",
        };
    }

    private static SkillTreeSigils SigilsOf(SkillCatalog.SigilFlavour flavour)
    {
        var rows = SkillCatalog.SigilsOfGroup(flavour).Select(id => new ClassSkill(id, FourthClassCatalog.ChangeLevel));
        // The order must be kept because the index becomes the slot in the next step: the ids have
        // to come in the order of SigilSlot, and sorting by name would mix up the tags.
        var skills = Group(rows, null, null, keepOrder: true);
        return new(flavour.ToString(), [.. skills.Select((skill, i) => skill with { Tag = $"{(SkillCatalog.SigilSlot)i} slot" })]);
    }

    /// <summary>One skill for all rows that name it, under the name of its highest rung; by level and name unless told otherwise.</summary>
    internal static SkillTreeSkill[] Group(
        IEnumerable<ClassSkill> rows, Race? race, IReadOnlyList<string>? lineNames, bool keepOrder = false)
    {
        // GroupBy yields the ids in the order of their first row, which is what keepOrder
        // preserves.
        var skills = rows.GroupBy(row => row.SkillId).Select(group => SkillOf(group.Key, group));
        return keepOrder
            ? [.. skills]
            : [.. skills.OrderBy(skill => skill.FirstLevel).ThenBy(skill => skill.Name, StringComparer.OrdinalIgnoreCase)];

        SkillTreeSkill SkillOf(string id, IEnumerable<ClassSkill> ladder)
        {
            var face = SkillFaces.For(id, race, lineNames);
            var name = SkillFaces.NameOf(face, id, ladder.Max(row => row.SkillLevel));
            // Rows that repeat a rung fold into one at the lowest level: rung 2 at levels 40 and
            // 44 is listed once, at 40. Sorting by that level puts the earliest rung in front,
            // where FirstLevel reads it.
            var rungs =
                from row in ladder
                group row.LearnLevel by row.SkillLevel into levels
                orderby levels.Min(), levels.Key
                let rungName = SkillFaces.NameOf(face, id, levels.Key)
                select new SkillTreeRung(levels.Min(), levels.Key, rungName == name ? null : rungName,
                    SkillFaces.DescriptionOf(face, id, levels.Key).Trim());
            // A skill that the catalog lacks still gets an entry, as Physical.
            return new(id, name, SkillCatalog.Get(id)?.Category ?? SkillCategory.Physical, [.. rungs]);
        }
    }
}
