namespace Game.Shared;

/// <summary>
/// The tables of the game build themselves on first use, and some read others while they do. Build them all here, in
/// this order and on one thread, before anything else reads them: started from two ends at once they could wait for
/// each other.
/// </summary>
public static class Catalogs
{
    public static IReadOnlyList<(string Name, Action Build)> InOrder { get; } =
    [
        ("world", () => _ = WorldMap.SpawnZones.Length + WorldMap.Npcs.Length + RegionMap.Regions.Length),
        ("quests", () => _ = QuestCatalog.KillTargets.Count),
        ("classes", () => _ = ClassCatalog.All.Count + FourthClassCatalog.All.Count),
        ("skills", () => _ = SkillCatalog.AllSkills.Count),
        ("items", () => _ = ItemCatalog.AllItems.Count),
        ("armour sets", () => _ = ArmorSetCatalog.All.Count),
        ("boxes", () => _ = BoxCatalog.AllBoxes.Count),
        ("recipes", () => _ = RecipeCatalog.All.Count),
        ("shops", () => _ = ShopCatalog.AllShops.Count),
        ("buff consumables", () => _ = BuffConsumables.All.Count),
        ("mobs", () => _ = MobCatalog.All.Count),
    ];

    public static void BuildAll()
    {
        foreach (var (_, build) in InOrder)
            build();
    }
}
