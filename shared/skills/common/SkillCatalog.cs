namespace Game.Shared;

/// <summary>
/// Every skill of the game, by id. Each family of skills is a class of its own; they are built once, on first use, and
/// checked before anyone reads them.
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
        var common = CommonSkills.All();
        var catalog = Assemble(
        [
            .. common,
            .. BuffLadderSkills.All(common),
            .. StatSwapSkills.All(),
            .. FighterSkills.All(),
            .. FighterRaceSkills.All(),
            .. GradePassiveSkills.All(),
            .. MageSkills.All(),
            .. MageRaceSkills.All(),
            .. HealerSkills.All(),
            .. WeaponMasterySkills(),
            .. SharedPassiveSkills.All(),
            .. BufferSkills.All(),
            .. LightbringerSkills.All(),
            .. WarchanterSkills.All(),
            .. Warchanter3rdSkills.All(),
            .. Nuker3rdSkills.All(),
            .. WarchanterKitSkills.All(),
            .. MobSpellSkills.All(),
            .. RewardRuneSkills.All(),
            .. Lightbringer4thSkills.All(),
            .. Warchanter4thSkills.All(),
            .. Shared4thSkills.All(),
            .. SigilSkills.All(),
            .. BossJudgmentSkills.All(),
            .. WayfarerSkills.All(),
            .. WhispSkills.All(),
            .. WhispSummonSkills.All(),
            .. FighterKits3rdSkills.All(),
            .. Warrior3rdSkills.All(),
            .. WarriorFocusSkills.All(),
            .. Warrior3rdRaceSkills.All(),
            .. Warrior4thSkills.All(),
            .. Warlord3rdSkills.All(),
            .. Warlord4thCharges.All(),
            .. Warlord4thNewSkills.All(),
            .. Dual3rdSkills.All(),
            .. Dual4thSkills.All(),
            .. Archer3rdSkills.All(),
            .. Archer4thSkills.All(),
            .. ArcherKitRetiredSkills.All(),
            .. Bulwark3rdSkills.All(),
            .. Bulwark4thSkills.All(),
            .. SkillMasterySkills.All(),
            .. Nuker4thSkills.All(),
            .. MentorBlessingSkills.All(),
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
