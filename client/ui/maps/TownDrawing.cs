using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The streets and lots of a town, in server units around its centre, y up.</summary>
internal sealed class TownDrawing : Element
{
    private static readonly Color Street = new(0.62f, 0.54f, 0.4f), Path = new(0.5f, 0.43f, 0.32f), Plaza = new(0.7f, 0.63f, 0.48f);
    private static readonly Color Edge = new(0.1f, 0.12f, 0.13f);

    public TownDrawing(TownPlan plan, SafeZone town) : base("Plan")
    {
        Town = town;
        Visible = false;
        foreach (var strip in plan.Roads)
        {
            var (a, b) = (Local(strip.A), Local(strip.B));
            var street = Part((a + b) / 2, new(Vector2.Distance(a, b) + strip.Width, strip.Width), strip.Path ? Path : Street);
            street.Rotation = MathF.Atan2(b.Y - a.Y, b.X - a.X) * 180 / MathF.PI;
            street.Radius = strip.Width / 2;
        }
        Part(Local(plan.Centre), new(2 * plan.PlazaRadius), Plaza).Radius = plan.PlazaRadius;
        foreach (var lot in plan.Lots)
        {
            var box = Part(Local(lot.Centre), new(lot.W, lot.H), LotColours.Of(lot.Kind));
            box.Rotation = -lot.AngleDeg;
            (box.Border, box.BorderColor) = (TownPlans.LotEdge, Edge);
        }
    }

    public SafeZone Town { get; }

    private Vector2 Local(Vec2 place) => new(place.X - Town.X, Town.Y - place.Y);

    private Box Part(Vector2 centre, Vector2 size, Color color) => Add(new Box(color, "P")).Place(Anchor.Center, centre, size);
}
