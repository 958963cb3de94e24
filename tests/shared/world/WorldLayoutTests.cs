/*
 * Pins the authored data of WorldMap, WorldPlan, RegionMap, DungeonLayout and TownLayout to
 * literal ids, counts, positions and texts. The tests read these static tables and look entries up
 * by id, and share no state of their own. A deliberate change to the map can therefore fail here,
 * and the literals then have to change with it.
 */
namespace Game.Shared.Tests;

/// <summary>The authored world as a whole: its own checks, and places that client and server must agree on.</summary>
public class WorldLayoutTests
{
    [Fact]
    public void TheAuthoredWorldPassesItsOwnChecks()
    {
        // Nothing is asserted here, so the test fails only when one of these calls throws, and the
        // first throw keeps the later checks from running.
        WorldPlan.ValidateLayout();
        WorldPlan.ValidateLevelCoverage();
        RegionMap.ValidateSpawnersInFields();
        DungeonLayout.Validate();
        WorldMap.ValidateNpcLabels();
    }

    [Fact]
    public void EverythingPlacedInTheWorldHasAnIdOfItsOwnAndNamesKnownMobs()
    {
        // The count includes the guard zones, which are left out only for the search for repeated
        // ids below.
        Assert.Equal(137, WorldMap.SpawnZones.Length);

        // A field's guard post stands in the middle of a camp and shares its id.
        var problems = Repeated("spawn zone", WorldMap.SpawnZones.Except(WorldPlan.GuardZones).Select(zone => zone.Id))
            .Concat(Repeated("npc", WorldMap.Npcs.Select(npc => npc.Id)))
            .Concat(Repeated("region", RegionMap.Regions.Select(region => region.Id)))
            .Concat(WorldMap.SpawnZones.SelectMany(zone => zone.MobTypes).Distinct()
                .Where(id => !MobCatalog.All.ContainsKey(id)).Select(id => $"unknown mob {id}"));
        // Each problem is a readable text, so one failure can report repeated ids and unknown mobs
        // together.
        Assert.Empty(problems);
    }

    [Theory]
    [InlineData("6000_15000_Normal")]
    [InlineData("22500_4000_Normal")]
    [InlineData("36000_27700_Normal")]
    public void ServerAndClientKnowASpawnZoneByItsPosition(string id) =>
        Assert.Contains(WorldMap.SpawnZones, zone => zone.Id == id);

    [Fact]
    public void NpcsStandAtTheDoorsOfTheirTown()
    {
        (string Id, float X, float Y)[] expected =
        [
            ("master_class", 23440, 22500), ("merchant_potions", 24330, 23500), ("gatekeeper_ironreach", 24000, 38150),
            ("merchant_armor_ironreach", 23830, 37060), ("gatekeeper_stonewatch", 24000, 9850),
        ];
        // Adding or removing an NPC changes this total, even when the five places above stay
        // right.
        Assert.Equal(59, WorldMap.Npcs.Length);
        Assert.All(expected, place =>
        {
            var npc = WorldMap.NpcById(place.Id)!;
            Assert.Equal(place.X, npc.X, 0.01f);
            Assert.Equal(place.Y, npc.Y, 0.01f);
        });
    }

    [Theory]
    [InlineData("hunter_brackenford", 13)]
    [InlineData("buffer_newbie", 59)]
    [InlineData("craft_master", 20)]
    [InlineData("recipe_jeweller", 25)]
    [InlineData("master_class3", 60)]
    [InlineData("anvil", 1)]
    public void AnNpcsLevelDependsOnNothingButItsId(string id, int level) =>
        Assert.Equal(level, NpcRanks.LevelOf(WorldMap.NpcById(id)!));

    [Fact]
    public void ATurnedTownTurnsItsGatesAndLots()
    {
        var keep = TownLayout.PlanOf("castle_ironreach")!;
        // Angles are held in radians and not reduced to one turn: 405 and 495 degrees are 45 and
        // 135 plus 360. Wrapping them would fail this check although the gates would face the same
        // way.
        Assert.Equal([270, 405, 495], keep.Gates.Select(gate => MathF.Round(gate.Angle * 180 / MathF.PI)));
        Assert.Equal(24000, keep.Lots[0].Centre.X, 0.01f);
        Assert.Equal(38800, keep.Lots[0].Centre.Y, 0.01f);
    }

    [Fact]
    public void RoadsLeaveThroughTheGateThatFacesTheOtherTown()
    {
        // Lower Y is north. The second point must lie beyond 24000 on the road's own axis and
        // within 1 unit of 24000 on the other, which shows that the road leaves straight ahead and
        // not at a slant.
        var north = WorldMap.Roads[0].Points[1];
        Assert.True(north.Y < 24000 && Math.Abs(north.X - 24000) < 1);
        var east = WorldMap.Roads[1].Points[1];
        Assert.True(east.X > 24000 && Math.Abs(east.Y - 24000) < 1);
    }

    [Fact]
    public void GatesTellWhereACampLiesAndWhatLivesThere()
    {
        var gate = RegionMap.GateById("field_frost_wastes#0")!.Value.Gate;
        Assert.Equal("Frostmere Wastes South", gate.Name);
        // The text is compared whole, so the level range, the separators and the order of the mobs
        // all count.
        Assert.Equal("Lv 76-77 · Redhorn Soldier, Sunland Orc Commander, Sunland Orc Captain", gate.Description);
        Assert.Equal("Sunken Hollow Gate", RegionMap.GateById("field_marsh_hollow#0")!.Value.Gate.Name);
    }

    [Fact]
    public void DungeonsAreReachedOnlyFromTheirOwnCity()
    {
        var destinations = WorldMap.TeleportDestinationsFrom("gatekeeper_greymarsh", Towns.ById("town_greymarsh")!);
        // Order matters as well as content: the towns and outposts come first and the single
        // dungeon last. The city of departure is not among them.
        Assert.Equal(["town_brackenford", "town_stonewatch", "castle_ironreach", "town_frostmere", "outpost_training",
            "dungeon_hollow_crypt"], destinations.Select(zone => zone.Id));
    }

    /// <summary>
    /// Yields one text for each id that occurs more than once and nothing for unique ones: the kind
    /// "npc" with a, b, a gives "npc a × 2".
    /// </summary>
    private static IEnumerable<string> Repeated(string kind, IEnumerable<string> ids) =>
        ids.GroupBy(id => id).Where(same => same.Count() > 1).Select(same => $"{kind} {same.Key} × {same.Count()}");
}
