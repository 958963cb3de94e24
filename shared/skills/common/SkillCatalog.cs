namespace Game.Shared;

/// <summary>
/// Every skill of the game, by id. The families of skills are members of this class, a file for each;
/// they are built once, on first use, and checked before anyone reads them.
/// </summary>
public static partial class SkillCatalog
{
    // Lazy keeps the error of a failed build, so every later use reports the same cause.
    private static readonly Lazy<OrderedDictionary<string, SkillDef>> Catalog = new(BuildCatalog);
    private static readonly Lazy<Dictionary<string, IReadOnlyList<string>>> ReplacedChains = new(BuildReplacedChains);

    /// <summary>The skills by id, in the order in which the families add them.</summary>
    public static IReadOnlyDictionary<string, SkillDef> All => Catalog.Value;

    public static IReadOnlyList<SkillDef> AllSkills => Catalog.Value.Values;

    public static SkillDef? Get(string? id) => id is not null && Catalog.Value.TryGetValue(id, out var def) ? def : null;

    public static string DescriptionOf(string? id) => Get(id)?.Description ?? "";

    /// <summary>Every id that a skill replaces, directly or through the skills it replaces.</summary>
    public static IReadOnlyList<string> ReplacedChain(string? id) =>
        id is not null && ReplacedChains.Value.TryGetValue(id, out var chain) ? chain : [];

    private static OrderedDictionary<string, SkillDef> BuildCatalog()
    {
        // Casting a buff family describes its rungs, and the speed rungs stand among the common skills.
        var common = CommonSkills();
        var catalog = Assemble(
        [
            ..common,
            ..BuffLadderSkills(common),
            ..StatSwapSkillDefs(),
            ..FighterSkills(),
            ..FighterRaceSkills(),
            ..GradePassiveSkills(),
            ..MageSkills(),
            ..MageRaceSkills(),
            ..HealerSkills(),
            ..SharedPassiveSkills(),
            ..BufferSkills(),
            ..LightbringerSkills(),
            ..WarchanterSkills(),
            ..Warchanter3rdSkills(),
            ..Nuker3rdSkills(),
            ..WarchanterKitSkills(),
            ..MobSpellSkills(),
            ..RewardRuneSkills(),
            ..Lightbringer4thSkills(),
            ..Warchanter4thSkills(),
            ..Shared4thSkills(),
            ..SigilSkills(),
            ..BossJudgmentSkills(),
            ..WayfarerSkills(),
            ..WhispSkills(),
            ..WhispSummonSkills(),
            ..FighterKits3rdSkills(),
            ..Warrior3rdSkills(),
            ..WarriorFocusSkills(),
            ..Warrior3rdRaceSkills(),
            ..Warrior4thSkills(),
            ..Warlord3rdSkills(),
            ..Warlord4thCharges(),
            ..Warlord4thNewSkills(),
            ..Dual3rdSkills(),
            ..Dual4thSkills(),
            ..Archer3rdSkills(),
            ..Archer4thSkills(),
            ..ArcherKitRetiredSkills(),
            ..Bulwark3rdSkills(),
            ..Bulwark4thSkills(),
            ..SkillMasterySkills(),
            ..Nuker4thSkills(),
            ..MentorBlessingSkills(),
        ]);
        SkillCatalogChecks.FreeNpcBuffsExist(catalog);
        return catalog;
    }

    internal static OrderedDictionary<string, SkillDef> Assemble(IEnumerable<SkillDef> skills)
    {
        var catalog = new OrderedDictionary<string, SkillDef>();
        foreach (var skill in skills)
            if (!catalog.TryAdd(skill.Id, skill))
                throw new InvalidOperationException($"Duplicate skill id '{skill.Id}'.");
        SkillFxRules.ApplyOverrides(catalog);
        SkillCatalogChecks.Verify(catalog);
        return catalog;
    }

    private static Dictionary<string, IReadOnlyList<string>> BuildReplacedChains()
    {
        var chains = new Dictionary<string, IReadOnlyList<string>>();
        foreach (var skill in AllSkills)
            if (skill.Replaces is { Length: > 0 })
                chains[skill.Id] = ChainOf(skill);
        return chains;
    }

    private static List<string> ChainOf(SkillDef skill)
    {
        var chain = new List<string>();
        var visited = new HashSet<string> { skill.Id };
        var open = new Stack<string>(skill.Replaces!);
        while (open.TryPop(out var id))
        {
            if (!visited.Add(id))
                continue;
            chain.Add(id);
            foreach (var next in Get(id)?.Replaces ?? [])
                open.Push(next);
        }
        return chain;
    }
}
