/*
 * Rolls the scenery of map chunks without drawing it and checks which props come out. The tests go
 * through the Roll helper, which fills a fresh list from one shared SceneryRoll, so they also show
 * that earlier rolls leave later ones alone. Clearances are measured against the roads, towns and
 * camps of the real map.
 */
using System.Numerics;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class SceneryTests
{
    private static readonly int[] ThreeModelsEach = [3, 3, 3, 3, 3, 3, 3, 3, 3];

    private readonly SceneryRoll roll = new();

    [Fact]
    public void ALowerLevelKeepsAPartOfAHigherOne()
    {
        var (high, low) = (Roll(new(9, 14), SceneryLevel.High), Roll(new(9, 14), SceneryLevel.Low));
        Assert.NotEmpty(low);
        Assert.True(low.Count < high.Count);
        // Except compares by value, so a prop kept at the low level must match its counterpart in
        // the high one completely.
        Assert.Empty(low.Except(high));
        Assert.Equal(high, Roll(new(9, 14), SceneryLevel.High));
    }

    [Fact]
    public void NothingGrowsInTheVoidOrWhenSwitchedOff()
    {
        Assert.Empty(Roll(new(-1, 5), SceneryLevel.High));
        Assert.Empty(Roll(new(5, -1), SceneryLevel.High));
        Assert.Empty(Roll(new(9, 14), SceneryLevel.Off));
    }

    [Fact]
    public void RoadsTownsAndCampsStayClear()
    {
        var props = Enumerable.Range(0, 24).SelectMany(y => Enumerable.Range(0, 24).SelectMany(x => Roll(new(x, y), SceneryLevel.High))).ToArray();
        var inTheWay = props.Where(prop =>
        {
            // Low plants may stand nearer: 285 instead of 380 from a road. The 0.1 below forgives
            // rounding at the rim.
            var part = prop.Kind is PropKind.Grass or PropKind.DryGrass or PropKind.Flower ? 0.75f : 1;
            bool Within(float x, float y, float radius) => Vector2.Distance(prop.At, new(x, y)) < part * radius - 0.1f;
            return WorldMap.Roads.Any(road => road.DistanceTo(prop.At.X, prop.At.Y) < part * 380)
                || Towns.All.Any(town => Within(town.X, town.Y, town.Radius + 250))
                || WorldMap.SpawnZones.Any(camp => Within(camp.X, camp.Y, camp.Radius * 0.55f));
        });
        Assert.Empty(inTheWay);
        // The lower bound keeps the check above from passing on an empty map.
        Assert.InRange(props.Length, 20_000, 120_000);
    }

    private List<PlacedProp> Roll(ChunkKey chunk, SceneryLevel level)
    {
        var props = new List<PlacedProp>();
        roll.Fill(chunk, level, ThreeModelsEach, props);
        return props;
    }
}
