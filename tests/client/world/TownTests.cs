/*
 * Checks how buildings are fitted to town lots, how a house fades when it hides someone, and how
 * an outline is cut into triangles. Lots and streets are made up on the spot, so the expected
 * facing and scale follow from a few numbers. Only the count of buildings uses the real plan.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class TownTests
{
    [Fact]
    public void EveryTownLotHasItsBuilding()
    {
        Assert.Equal(88, BuildingPlan.All.Count(building => !building.Hut));
        Assert.Equal(HutPlaces.All.Count, BuildingPlan.All.Count(building => building.Hut));
    }

    /// <summary>The lot's people stand far away, so the front looks to the street.</summary>
    [Theory]
    [InlineData(1000, 700, 0, 500, 180, 2.08f, 1.6f, 1.6f)]       // the street runs to the south
    [InlineData(1260, 700, 500, 500, 90, 1.6f, 1.6f, 2.08f)]      // a long lot: the front is at a narrow end
    public void ABuildingFacesTheStreetAndFillsItsLot(float width, float height, float streetX, float streetY, float facing, float scaleX, float scaleY, float scaleZ)
    {
        var (x, y) = (3000f, 45000f);
        var lot = new TownLot(new(x, y), width, height, 0, LotKind.Shrine, "");
        // The street runs 1000 along y from its offset. With (0, 500) its nearest point lies
        // straight beyond the lot's southern edge, which gives 180 degrees; with (500, 500) the
        // eastern, narrow end is chosen, which gives 90.
        var street = new TownStrip(new(x + streetX, y + streetY), new(x + streetX, y + streetY + 1000), 100, false);
        var placed = BuildingPlan.FitLot(new TownPlan("", TownShape.X, new(x, y), 0, [street], [lot], []), lot)!.Value;
        Assert.Equal(facing, placed.YawDegrees);
        // Scale belongs to the unturned model. In the second case the building is turned a
        // quarter, so the larger 2.08 for the lot's long side moves from X to Z.
        Assert.True(Vector3.Distance(new(scaleX, scaleY, scaleZ), placed.Scale) < 0.001f, placed.Scale.ToString());
    }

    [Fact]
    public void ALotWithoutRoomStaysEmpty()
    {
        var lot = new TownLot(new(3000, 45000), 60, 700, 0, LotKind.House, "");
        Assert.Null(BuildingPlan.FitLot(new TownPlan("", TownShape.X, new(0, 0), 0, [], [lot], []), lot));
    }

    [Theory]
    [InlineData(0, 6, -12, true)]       // over the house, at a low angle
    [InlineData(0, 30, 5, false)]       // from high above, past the roof
    [InlineData(-12, 3, 5, false)]      // beside it
    public void AHouseTurnsToGlassWhileItHidesSomebody(float x, float y, float z, bool hides)
    {
        using var scene = new Scene();
        var house = scene.Add("House");
        var walls = house.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Unlit)));
        // The house is six wide, five high and six deep about the origin. From (0, 6, -12) the
        // line to the vendor is 3.3 high at z = -3 and 1.5 at z = 3, so it runs through the walls.
        // The other two lines stay at z = 5, outside them.
        var view = new ClearView(house, [walls], new(6, 5, 6));
        Vector3[] vendor = [new(0, 0.9f, 5)];

        view.Update(new(x, y, z), vendor, 1);
        Assert.Equal(hides, walls.Opacity < 0.5f);
        // Now the eye is on the vendor's side, and one second must be enough to bring the walls
        // back to full opacity.
        view.Update(new(0, 3, 12), vendor, 1);
        Assert.Equal(1, walls.Opacity);
    }

    /// <summary>
    /// A name without a size counts as four by four, and a side given as zero falls back to four as
    /// well.
    /// </summary>
    [Theory]
    [InlineData("Hall_6x10", 6, 10)]
    [InlineData("Hut", 4, 4)]
    [InlineData("Hut_0x3", 4, 3)]
    public void TheModelsNameTellsItsFootprint(string model, float width, float depth) => Assert.Equal((width, depth), BuildingPlan.Footprint(model));

    [Fact]
    public void AnOutlineWithANotchIsFilledWithoutIt()
    {
        Vec2[] corner = [new(0, 0), new(2, 0), new(2, 1), new(1, 1), new(1, 2), new(0, 2)];
        // The same corner goes in both directions round, since callers may give either.
        foreach (var outline in new[] { corner, [.. corner.Reverse()] })
        {
            var triangles = Triangles.Fill(outline).Chunk(3).Select(t => (A: outline[t[0]], B: outline[t[1]], C: outline[t[2]])).ToArray();
            Assert.Equal(4, triangles.Length);
            // Six corners make four triangles, and the square of four less the notch of one leaves
            // an area of three. The areas are signed, so a triangle turned the wrong way would
            // lower the sum.
            Assert.Equal(3, triangles.Sum(t => ((t.B.X - t.A.X) * (t.C.Y - t.A.Y) - (t.B.Y - t.A.Y) * (t.C.X - t.A.X)) / 2), 0.0001f);
        }
    }
}
