namespace Game.Shared;

/// <summary>
/// Builds every static table before the game needs it. The tables also build themselves on first use, but that
/// would halt a frame, and the order here keeps two threads from starting them at different ends.
/// </summary>
public static class Catalogs
{
    private static readonly Lazy<Task> Building = new(() => Task.Run(BuildAll));

    /// <summary>Each table may read those above it. Add a new one below all that it reads.</summary>
    public static IReadOnlyList<(string Name, Action Build)> InOrder { get; } =
    [
        ("classes", () => Touch(ClassCatalog.All, ThirdClassCatalog.All, FourthClassCatalog.All)),
        ("skills", () => Touch(SkillCatalog.AllSkills)),
        ("class skills", () => Touch(ClassSkills.All)),
        ("items", () => Touch(ItemCatalog.AllItems)),
        ("short labels", () => Touch(Abbreviations.All)),
        ("armour sets", () => Touch(ArmorSetCatalog.All)),
        ("boxes", () => Touch(BoxCatalog.AllBoxes)),
        ("recipes", () => Touch(RecipeCatalog.All)),
        ("buff consumables", () => Touch(BuffConsumables.All)),
        ("mobs", () => Touch(MobCatalog.All, BossCatalog.All)),
        ("quests", () => Touch(QuestCatalog.KillTargets, ClassChangeRequirements.All)),
        ("world", () => Touch(TownLayout.Plans, WorldPlan.GuardZones, WorldMap.SpawnZones, RegionMap.Regions,
            WorldDomain.At(-1, -1), Biomes.Sites)),
        ("shops", () => Touch(ShopCatalog.AllShops)),
    ];

    /// <summary>Starts the build on a worker. Await it before the player enters the world; it fails if a table is wrong.</summary>
    public static Task BuildAsync() => Building.Value;

    private static void BuildAll()
    {
        foreach (var (_, build) in InOrder)
            build();
    }

    /// <summary>Reading a table builds it.</summary>
    private static void Touch(params object[] tables)
    {
    }
}
