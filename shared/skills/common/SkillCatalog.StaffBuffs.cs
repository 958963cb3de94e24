namespace Game.Shared;

// Which buffs staff can hand out, and which buffs take one of a character's buff slots.
public static partial class SkillCatalog
{
    private const int SlotBuffTicks = 12000; // Twenty minutes: what lasts shorter takes no slot.

    // Left out of the set, but listed in the menu.
    private static readonly string[] AdminBuffSkip = ["war_bulwark", "shrouding_hymn", "bow_expertise"];

    private static readonly Lazy<string[]> AdminBuffs = new(BuildAdminBuffSet);
    private static readonly Lazy<ILookup<AdminBuffDrawer, AdminBuffEntry>> AdminMenu = new(BuildAdminBuffMenu);
    private static readonly Lazy<HashSet<string>> LimitIds = new(BuildBuffLimitIds);

    public enum AdminBuffDrawer
    {
        Single = 0,
        Group = 1,
        Harmony = 2,
        Mark = 3,
    }

    /// <summary>What the Warchanters of all races can cast on others, groups first.</summary>
    public static IReadOnlyList<string> AdminBuffSet => AdminBuffs.Value;

    public static IReadOnlyCollection<string> BuffLimitIds => LimitIds.Value;

    /// <summary>The buffs of a drawer by name.</summary>
    public static IReadOnlyList<AdminBuffEntry> AdminBuffMenu(AdminBuffDrawer drawer) => [.. AdminMenu.Value[drawer]];

    public static AdminBuffDrawer DrawerOf(SkillDef def) =>
        def.BuffKey == MarkKey ? AdminBuffDrawer.Mark
        : IsHarmonyOrMark(def) ? AdminBuffDrawer.Harmony
        : IsGroupBuff(def) ? AdminBuffDrawer.Group
        : AdminBuffDrawer.Single;

    public static bool IsHarmonyOrMark(SkillDef def) =>
        def.BuffKey == MarkKey || def.Name.StartsWith("Harmony", StringComparison.Ordinal);

    public static bool OccupiesBuffSlot(SkillDef def) => LimitIds.Value.Contains(def.Id);

    private static bool IsGroupBuff(SkillDef def) => def.ChildBuffsAt(def.MaxLevel) is { Length: > 1 };

    private static bool IsLastingBuff(SkillDef def) => def.Category == SkillCategory.Buff && def.DurationTicks > 0;

    private static IEnumerable<SkillDef> StaffSources() =>
        AdminBuffSet.Concat(AdminBuffSkip).Concat(NpcShelfCatalogue).Select(Get).OfType<SkillDef>();

    private static string[] BuildAdminBuffSet()
    {
        var learned =
            from third in ThirdClassCatalog.Playable
            where third.Discipline == Discipline.Warchanter
            let second = ClassCatalog.Get(third.ParentSecondClassId)
            where second is not null
            from row in ClassSkills.Cumulative(third.Race, second.Base, second.Archetype, Discipline.Warchanter, fourth: true)
            select row.SkillId;
        var buffs = learned.Distinct().Except(AdminBuffSkip).Select(Get).OfType<SkillDef>()
            .Where(def => IsLastingBuff(def) && def.TargetMode != TargetMode.SelfOnly);
        return [.. buffs.OrderByDescending(IsGroupBuff).Select(def => def.Id)];
    }

    private static ILookup<AdminBuffDrawer, AdminBuffEntry> BuildAdminBuffMenu() =>
        StaffSources()
            .Where(IsLastingBuff)
            .DistinctBy(def => def.Name, StringComparer.OrdinalIgnoreCase)
            .OrderBy(def => def.Name, StringComparer.Ordinal)
            .ToLookup(DrawerOf, def => new AdminBuffEntry(def.Id, def.Name));

    // A blessing and the rung it applies count as one; the many children of a group do not count through it.
    private static HashSet<string> BuildBuffLimitIds()
    {
        var ids = new HashSet<string>();
        var longBuffs = AllSkills.Where(def => def.BuffRow == BuffRow.Buff && def.DurationTicks >= SlotBuffTicks);
        foreach (var def in StaffSources().Concat(longBuffs).Where(IsLastingBuff))
        {
            ids.Add(def.Id);
            for (var level = 1; level <= def.MaxLevel; level++)
                if (def.ChildBuffsAt(level) is [var child])
                    ids.Add(child);
        }
        return ids;
    }

    public readonly record struct AdminBuffEntry(string SkillId, string Name);
}
