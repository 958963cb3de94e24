/*
 * Turns the road map and the town plans into flat ground shapes once, when the component is
 * created. OnCreate makes a FlatLayer for each surface, fills them with strips, discs and
 * rectangles from the roads and towns, and only then builds them under Node, so a shape must be
 * added before its layer's Build. AddWalls puts the eight-sided wall of each town into the shared
 * walls layer.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Roads between the towns, and in the towns streets, plazas, walls and lots: flat layers on the ground.</summary>
internal sealed class TownPlans : Component
{
    /// <summary>Of the roads between the towns, as they are drawn.</summary>
    public const float WorldRoadWidth = 300;

    /// <summary>The rim around the lots of a town.</summary>
    public const float LotEdge = 18;
    private const float WallWidth = 50, GateGap = 320, GateReach = 200;
    private const float RutApart = 105, RutWidth = 42;

    private static readonly GroundMix Earth = new(new(0, 0.1f, 0, 0)), Stone = new(new(0, 1, 0, 0));

    protected override void OnCreate()
    {
        var roads = new FlatLayer(new(0.36f, 0.31f, 0.24f), Earth, 0.035f, 110);
        var ruts = new FlatLayer(new(0.315f, 0.268f, 0.205f), Earth, 0.0355f, 40, opacity: 0.72f);   // where the carts roll
        var paths = new FlatLayer(new(0.29f, 0.25f, 0.19f), Earth, 0.036f, 30);
        var plazas = new FlatLayer(new(0.42f, 0.37f, 0.28f), Stone, 0.037f, 10);
        var walls = new FlatLayer(new(0.42f, 0.46f, 0.48f), Stone, 0.038f, 4);
        var edges = new FlatLayer(new(0.1f, 0.12f, 0.13f), Stone, 0.04f, 4);
        // Indexed by (int)kind further down, which needs the values of LotKind to run from 0
        // without gaps.
        var lots = Enum.GetValues<LotKind>().Select(kind => new FlatLayer(LotColours.Of(kind), Stone, 0.042f, 4)).ToArray();

        foreach (var road in WorldMap.Roads)
        {
            for (var i = 0; i + 1 < road.Points.Length; i++)
            {
                var (from, to) = (At(road.Points[i]), At(road.Points[i + 1]));
                roads.Strip(from, to, WorldRoadWidth);
                // Rounds off the end of each piece, which fills the notch two strips leave on the
                // outside of a bend.
                roads.Disc(to, WorldRoadWidth / 2, 12);
                // A quarter turn of the road's direction: going along +x, aside is (0, 52.5), so
                // the ruts run 52.5 to either side. The tiny addend keeps two equal points from
                // normalising a zero vector into NaN.
                var aside = Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X) + new Vector2(1e-6f)) * (RutApart / 2);
                ruts.Strip(from + aside, to + aside, RutWidth);
                ruts.Strip(from - aside, to - aside, RutWidth);
            }
        }
        foreach (var plan in TownLayout.Plans)
        {
            foreach (var street in plan.Roads)
                (street.Path ? paths : roads).Strip(At(street.A), At(street.B), street.Width);
            plazas.Disc(At(plan.Centre), plan.PlazaRadius, 32);
            foreach (var lot in plan.Lots)
            {
                edges.Rect(At(lot.Centre), lot.W, lot.H, lot.AngleDeg);
                // Taking the rim off both sides leaves it showing all round: a lot 400 wide gets
                // an inner face of 364.
                lots[(int)lot.Kind].Rect(At(lot.Centre), lot.W - 2 * LotEdge, lot.H - 2 * LotEdge, lot.AngleDeg);
            }
            if (Towns.ById(plan.TownId) is { } town)
                AddWalls(walls, plan, town);
        }

        roads.Build(Node, "Roads");
        ruts.Build(Node, "Ruts");
        paths.Build(Node, "Paths");
        plazas.Build(Node, "Plazas");
        walls.Build(Node, "Walls");
        edges.Build(Node, "Lot edges");
        foreach (var kind in Enum.GetValues<LotKind>())
            lots[(int)kind].Build(Node, $"{kind} lots");
    }

    /// <summary>Eight straight walls around the town, open where a gate stands.</summary>
    private static void AddWalls(FlatLayer walls, TownPlan plan, SafeZone town)
    {
        Vector2 Corner(int i)
        {
            // Corners 0 and 1 lie at -22.5 and 22.5 degrees, so side 0 faces +x; corner 8 falls on
            // corner 0 and closes the ring.
            var angle = (i - 1) * MathF.PI / 4 + MathF.PI / 8;
            return new Vector2(town.X, town.Y) + town.Radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }

        for (var side = 0; side < 8; side++)
        {
            var (a, b) = (Corner(side), Corner(side + 1));
            var middle = (a + b) / 2;
            if (!Array.Exists(plan.Gates, gate => Vector2.Distance(At(gate.Centre), middle) < GateReach))
            {
                walls.Strip(a, b, WallWidth);
                continue;
            }
            // The gap is centred on the side's middle, not on the gate, with 160 to either hand. A
            // side is about 0.765 of the radius, so the radius must exceed about 418 or the two
            // stubs would overlap.
            var gap = Vector2.Normalize(b - a) * (GateGap / 2);
            walls.Strip(a, middle - gap, WallWidth);
            walls.Strip(middle + gap, b, WallWidth);
        }
    }

    private static Vector2 At(Vec2 point) => new(point.X, point.Y);
    private static Vector2 At(MapPoint point) => new(point.X, point.Y);
}
