namespace Game.Shared;

/// <summary>
/// Builds every static table before the game needs it. The tables also build themselves on first use, but that
/// would halt a frame, and the order here keeps two threads from starting them at different ends.
/// </summary>
public static class Catalogs
{
    private static readonly Lazy<Task> Building = new(() => Task.Run(BuildAll));

    /// <summary>Starts the build on a worker. Await it before the player enters the world; it fails if a table is wrong.</summary>
    public static Task BuildAsync() => Building.Value;

    // Each table may read those above it. Add a new one below all that it reads.
    internal static void BuildAll()
    {
        Touch(ClassCatalog.All);
        Touch(ThirdClassCatalog.All);
        Touch(FourthClassCatalog.All);
        Touch(ItemCatalog.AllItems);
        Touch(MobCatalog.All);
        Touch(BossCatalog.All);
        Touch(QuestCatalog.KillTargets);
        Touch(ClassChangeRequirements.All);
        Touch(TownLayout.Plans);
        Touch(WorldPlan.GuardZones);
        Touch(WorldMap.SpawnZones);
        Touch(RegionMap.Regions);
        Touch(WorldDomain.At(-1, -1));
        Touch(Biomes.Sites);
    }

    /// <summary>Reading a table builds it.</summary>
    private static void Touch<T>(T _)
    {
    }
}
