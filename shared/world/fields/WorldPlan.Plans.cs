/*
 * Holds the authored fields from which Generate builds the overworld, with the rosters that some
 * of them name. A band without Mobs takes those the catalogue gives for its levels; one with
 * ForceZoneLevel lends its own levels to its mobs, so CheckCamp accepts mobs from outside the
 * band. Zone ids come from positions, so a new bearing or distance can rename zones. Gate ids join
 * the field's id and the band's index, so reordering bands shifts them. After a change,
 * ValidateLayout and ValidateLevelCoverage tell whether spacing and levels still hold.
 */
namespace Game.Shared;

public static partial class WorldPlan
{
    /// <summary>The size of the swarm camps, against 11 mobs in a radius of 700 elsewhere.</summary>
    public const int SwarmCount = 20;
    /// <summary>
    /// Twenty mobs in this radius stand about 3.6 times as dense as in a default camp. The smaller
    /// rims leave 2400 - 500 - 500 = 1400 between two swarm camps.
    /// </summary>
    public const float SwarmRadius = 500;

    /// <summary>
    /// Must stay above Plans: static initialisers run from top to bottom within a file, and Plans
    /// takes this reference. Further down it would still be null there, and RosterOf would quietly
    /// use the catalogue's mobs instead.
    /// </summary>
    private static readonly string[] SummitRoster =
        ["disciple_of_the_dawn", "drake_leader", "radiant_berserker", "needle_mantis_overseer", "splinter_mantis_walker"];

    /// <summary>
    /// Evaluated at each read, so unlike SummitRoster these properties may stand anywhere in the
    /// class. The camps of Shellback Flats use this one at levels 55-57 and 58-60, with respawns of
    /// about 22.7 and 23.5 seconds.
    /// </summary>
    private static string[] AntiBowMage58 => ["shellback_crawler", "hexward_golem"];
    /// <summary>
    /// Used at forced levels, so DedicatedFor holds a quest's range against the whole band, not
    /// against the mob's own level.
    /// </summary>
    private static string[] AntiMelee58 => ["gloomhusk_treant", "marsh_harpy"];
    /// <summary>
    /// If quests ask for both mobs, each gets 4 kept places, and a swarm camp's TotalCount comes to
    /// 20 + 8 = 28.
    /// </summary>
    private static string[] Swarm58 => ["mire_swarmling", "mudskitter"];
    /// <summary>
    /// The bands that use this end at 77 and 80, above 75, so HpScaleFor gives 2, against 1.5 for
    /// those that end at 57 and 60.
    /// </summary>
    private static string[] AntiBowMage78 => ["ironshell_crawler", "frostward_golem"];
    private static string[] AntiMelee78 => ["rimebark_treant", "storm_harpy"];
    private static string[] Swarm78 => ["frost_swarmling", "rimeskitter"];

    /// <summary>The fields whose last camp has a guard post.</summary>
    private static readonly string[] GuardedFieldIds = ["field_stone_barrens", "field_marsh_hollow", "field_frost_expanse"];

    // The order fixes that of the fields, spawn zones and regions.
    // city, id, name, bearing, distance, the levels of each camp, levels of the elite camps
    public static FieldPlan[] Plans { get; } =
    [
        new("town_brackenford", "field_bracken_hollow", "Bracken Hollow", 180, 5750, [new(1, 4), new(4, 8)]),
        new("town_brackenford", "field_bracken_downs", "Bracken Downs", 0, 5750, [new(8, 12), new(12, 16)]),
        new("town_stonewatch", "field_stone_moor", "Greyhollow Moor", 0, 4300, [new(16, 20), new(20, 24)]),
        new("town_stonewatch", "field_stone_ridge", "Stonewatch Ridge", 90, 4300, [new(24, 28), new(28, 32)]),
        new("town_stonewatch", "field_stone_barrens", "Ashen Barrens", 180, 4300, [new(32, 36), new(36, 40)]),
        new("town_stonewatch", "field_stone_moor_2", "Sunward Moor", 333.43f, 7826, [new(16, 20), new(20, 24)]),
        new("town_stonewatch", "field_stone_ridge_2", "Highstone Ridge", 343.74f, 12500, [new(24, 28), new(28, 32)]),
        new("town_stonewatch", "field_stone_barrens_2", "Emberdust Barrens", 348.37f, 17357, [new(32, 36), new(36, 40)]),
        new("town_stonewatch", "field_stone_moor_3", "Thornfen Moor", 15.95f, 7280, [new(16, 20), new(20, 24)]),
        new("town_stonewatch", "field_stone_ridge_3", "Ravencrag Ridge", 9.46f, 12166, [new(24, 28), new(28, 32)]),
        new("town_stonewatch", "field_stone_barrens_3", "Palewind Barrens", 6.71f, 17117, [new(32, 36), new(36, 40)]),
        new("town_stonewatch", "field_stone_moor_4", "Mistlow Moor", 46.97f, 10259, [new(16, 20), new(20, 24)]),
        new("town_stonewatch", "field_stone_ridge_4", "Bleakspur Ridge", 32.01f, 14150, [new(24, 28), new(28, 32)]),
        new("town_stonewatch", "field_stone_barrens_4", "Cinderflat Barrens", 23.8f, 18581, [new(32, 36), new(36, 40)]),
        new("town_greymarsh", "field_marsh_shallows", "Marsh Shallows", 0, 5300, [new(40, 44), new(44, 48)]),
        new("town_greymarsh", "field_marsh_mire", "Blackwater Mire", 90, 5300, [new(48, 52), new(52, 56)]),
        new("town_greymarsh", "field_marsh_hollow", "Sunken Hollow", 270, 5300, [new(56, 60)]),
        new("castle_ironreach", "field_iron_march", "Ironreach March", 180, 4600, [new(60, 64), new(64, 68)], [68]),
        new("castle_ironreach", "field_iron_highlands", "Redhorn Highlands", 0, 4600, [new(68, 72)], [72]),
        new("castle_ironreach", "field_iron_crags", "Sunland Crags", 270, 4600, [new(72, 75)], [75]),
        new("town_frostmere", "field_frost_wastes", "Frostmere Wastes", 180, 6000,
            [new(76, 77), new(78, 79), new(80, 80)], [78, 80]),
        new("town_frostmere", "field_frost_expanse", "Radiant Expanse", 90, 6000, [new(81, 82), new(83, 84)], [84]),
        new("town_frostmere", "field_frost_summit", "Dawnbreak Summit", 270, 6000,
            [
                new(85, 86, ForceZoneLevel: true),
                new(87, 88, SummitRoster, ForceZoneLevel: true),
                new(89, 90, SummitRoster, ForceZoneLevel: true),
            ], [90]),
        new("town_greymarsh", "field_marsh_shellback", "Shellback Flats", 180, 5300,
            [new(55, 57, AntiBowMage58, ForceZoneLevel: true), new(58, 60, AntiBowMage58, ForceZoneLevel: true)]),
        new("town_greymarsh", "field_marsh_harpyfen", "Harpy Fen", 315, 8600,
            [new(55, 57, AntiMelee58, ForceZoneLevel: true), new(58, 60, AntiMelee58, ForceZoneLevel: true)]),
        new("town_greymarsh", "field_marsh_swarm", "Swarming Mire", 45, 8600,
            [
                new(55, 57, Swarm58, ForceZoneLevel: true, Count: SwarmCount, Radius: SwarmRadius),
                new(58, 60, Swarm58, ForceZoneLevel: true, Count: SwarmCount, Radius: SwarmRadius),
            ]),
        new("town_frostmere", "field_frost_ironshell", "Ironshell Drifts", 0, 6000,
            [new(75, 77, AntiBowMage78, ForceZoneLevel: true), new(78, 80, AntiBowMage78, ForceZoneLevel: true)]),
        new("town_frostmere", "field_frost_stormcrest", "Stormcrest Ridge", 135, 9000,
            [new(75, 77, AntiMelee78, ForceZoneLevel: true), new(78, 80, AntiMelee78, ForceZoneLevel: true)]),
        new("town_frostmere", "field_frost_rimeskitter", "Rimeskitter Hollow", 225, 9000,
            [
                new(75, 77, Swarm78, ForceZoneLevel: true, Count: SwarmCount, Radius: SwarmRadius),
                new(78, 80, Swarm78, ForceZoneLevel: true, Count: SwarmCount, Radius: SwarmRadius),
            ]),
    ];
}
