/*
 * Holds the world's safe zones in one array, the dungeon entrances last; Starting is its first
 * element, so a new first entry moves the start.
 */
namespace Game.Shared;

/// <summary>Every safe zone of the world. The order decides between equally near zones.</summary>
public static class Towns
{
    public static SafeZone[] All { get; } =
    [
        new("town_brackenford", "Brackenford", 24000, 24000, 3500),
        new("town_stonewatch", "Stonewatch", 24000, 10000, 2000),
        new("town_greymarsh", "Greymarsh", 36000, 33000, 3000),
        new("castle_ironreach", "Ironreach Keep", 24000, 38000, 2200),
        new("town_frostmere", "Frostmere", 12000, 15000, 3000),
        new("outpost_training", "Training Outpost", 24000, 5000, 400, RegenBoost: false),
        .. DungeonLayout.EntranceZones,
    ];

    public static SafeZone Starting => All[0];

    /// <summary>
    /// Ids must match exactly; null or an unknown id gives null.
    /// </summary>
    public static SafeZone? ById(string? id) => Array.Find(All, zone => zone.Id == id);
}
