/*
 * Makes two armoured insects from the same kit. Each method takes a body plan from Bugs.Shape,
 * builds a Creature on its rig, models the shell in rest position and ties the pieces to joints,
 * then borrows legs and mouth parts from Bugs. The one shape must serve the rig, the legs and
 * CrawlerClips alike, because joint names and lengths come from it. Beetle attacks with the horn
 * through Toss; Shellback bites through Lunge and gets its plates from Hood.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Insects under a roof of shell.</summary>
internal static class Beetles
{
    /// <summary>A forked horn in front of two polished wing cases, with the gold of its victims stuck to them.</summary>
    public static Model Beetle()
    {
        // Top replaces the default of 0.5: it scales the lengths in the clips and decides how high
        // the dead body is lifted when it lies on its back.
        var shape = Bugs.Shape(length: 0.62f, width: 0.3f, height: 0.34f, reach: 0.36f, legs: 3) with { Top = 0.72f };
        Vector3 shell = Palette.Hex(0x2F7D6A), dark = Palette.Hex(0x27343C), horn = Palette.Hex(0x4A3540);
        var beetle = new Creature(shape.Rig(), headSize: 1.3f, behind: 0.42f, tumbles: true);
        // One case is modelled and Pair makes the other. The cut trims the inner side: its axis at
        // x -0.2 with a radius of 0.213 reaches just past the middle, to x 0.013. Painting after
        // Pair shades both halves by height, darker below and brighter on top.
        var cases = Creature.Pair(new Sculpt(0.03f).Rod(new(0.13f, 0.43f, -0.42f), new(0.15f, 0.45f, -0.02f), 0.2f, 0.25f, shell, new(0.92f, 1, 1)).Cut(new(-0.2f, 0.9f, -0.8f), new(-0.2f, 0.9f, 0.4f), 0.213f, 0.213f, new(1, 3, 1)).Mesh(170, 0.03f))
            .Paint((at, colour) => Palette.Mix(colour * 0.7f, colour * 1.3f, Turns.Smooth(0.45f, 0.7f, at.Y)));
        var gold = new Mesh();
        // Each piece is laid on a curved surface guessed by a formula, not measured on the mesh:
        // 0.66 high at the crest, falling with x and with the distance from z -0.15. The one at
        // (0.2, -0.38) sits at about 0.57 and leans 18 degrees outward. If the cases change shape,
        // these numbers must follow.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(0.14f, -0.1f, 20), (-0.18f, -0.3f, 70), (0.2f, -0.38f, 130), (-0.12f, 0.04f, 160)])
            gold.Add(Lathe(7, Palette.Gold, (0.05f, 0), (0.045f, 0.02f)).Turn(z: -x * 90, x: turn * 0.1f).Move(x, 0.66f - x * x * 1.6f - (z + 0.15f) * (z + 0.15f) * 0.5f, z));
        // Cases and gold share the Hips joint, so the gold cannot slide on the shell when the body
        // winds. The collar follows Spine and bridges the bend between trunk and head.
        return beetle
            .Add("Belly", new Sculpt(0.04f).Rod(new(0, 0.34f, -0.45f), new(0, 0.36f, 0.2f), 0.2f, 0.2f, dark, new(1.2f, 0.8f, 1)).Mesh(160, 0.035f).On(beetle.Rig["Hips"]), crease: 30)
            .Add("Cases", cases.On(beetle.Rig["Hips"]), crease: 35)
            .Add("Collar", new Sculpt(0.03f).Rod(new(-0.1f, 0.44f, 0.24f), new(0.1f, 0.44f, 0.24f), 0.19f, 0.19f, shell * 0.75f, new(1, 0.95f, 0.75f)).Mesh(130, 0.028f).On(beetle.Rig["Spine"]), crease: 35)
            .Add("Gold", gold.On(beetle.Rig["Hips"]), crease: 30)
            .OnHead("Head", new Sculpt(0.02f).Ball(beetle.Face(0, 0.01f, 0.03f), 0.1f, dark, new(1.15f, 0.8f, 1)).Mesh(90, 0.02f))
            .OnHead("Horn", Tube(6, horn, Vector3.UnitX, new(beetle.Face(0, 0.03f, 0.09f), 0.05f), new(beetle.Face(0, 0.09f, 0.24f), 0.038f), new(beetle.Face(0, 0.21f, 0.36f), 0.032f))
                .Add(Creature.Pair(Tube(5, horn * 1.3f, Vector3.UnitX, new(beetle.Face(0, 0.2f, 0.35f), 0.03f), new(beetle.Face(0.07f, 0.28f, 0.41f), 0.024f), new(beetle.Face(0.1f, 0.38f, 0.39f), 0.002f)))), crease: 60)
            .OnHead("Mandibles", Bugs.Mandibles(beetle, horn, 1))
            .Eyes(beetle.Face(0.095f, 0.03f, 0.07f), 0.026f, Palette.Ember, 0.6f)
            .Add("Legs", Bugs.Legs(beetle, shape, dark * 1.4f, horn, 0.05f), crease: 35)
            .Finish(new CrawlerClips(beetle.Rig, shape).All(blows => blows.Toss));
    }

    /// <summary>Plates from end to end, each over the next: arrows glance off it.</summary>
    public static Model Shellback()
    {
        // Five pairs give joints numbered 0 to 4. By their hips the two rear pairs hang from Hips
        // and the three front pairs from Spine.
        var shape = Bugs.Shape(length: 0.9f, width: 0.26f, height: 0.26f, reach: 0.26f, legs: 5) with { Top = 0.6f, WalkSeconds = 0.8f, Wriggle = 5 };
        Vector3 shell = Palette.Hex(0x8C8798), dark = Palette.Hex(0x4A4552), rim = Palette.Hex(0xD8C9A6);
        var crawler = new Creature(shape.Rig(), headSize: 1.3f, behind: 0.5f, tumbles: true);
        var plates = new Mesh();
        const int count = 7;
        for (var i = 0; i < count; i++)
        {
            // From the tail to the head; each is a hood that covers the end of the one behind it.
            var t = i / (count - 1f);
            // Half the width of the plate: about 0.22 at the tail, 0.46 in the middle and 0.20 at
            // the head.
            var wide = 0.46f * MathF.Sin(MathF.PI * (0.16f + 0.7f * t));
            // Plates stand 0.177 apart but are 0.25 long, so each overlaps the next by about 0.07.
            // More distance or fewer plates would open gaps.
            var at = new Vector3(0, 0.24f, float.Lerp(-0.66f, 0.4f, t));
            // The first three plates follow Hips and the other four Spine, so the armour bends
            // where the trunk does. The middle plate's rim peaks at about 0.6, which is the Top
            // given to the shape.
            plates.Add(Hood(at, wide, 0.34f * MathF.Sin(MathF.PI * (0.2f + 0.62f * t)), 0.25f, i % 2 == 0 ? shell : shell * 0.86f, rim).On(crawler.Rig[t < 0.5f ? "Hips" : "Spine"]));
        }
        return crawler
            .Add("Belly", new Sculpt(0.04f).Rod(new(0, 0.25f, -0.6f), new(0, 0.28f, 0.4f), 0.14f, 0.18f, dark, new(1.3f, 0.7f, 1)).Mesh(120, 0.035f).On(crawler.Rig["Hips"]))
            .Add("Plates", plates.Mottle(0.04f), crease: 22)
            .OnHead("Head", new Sculpt(0.02f).Ball(crawler.Face(0, 0, 0.02f), 0.11f, dark, new(1.2f, 0.75f, 1)).Mesh(90, 0.02f))
            .OnHead("Mandibles", Bugs.Mandibles(crawler, rim, 1.5f))
            .OnHead("Feelers", Bugs.Feelers(crawler, dark, 0.34f), crease: 60)
            .Eyes(crawler.Face(0.08f, 0.035f, 0.075f), 0.024f, Palette.Frost, 0.9f)
            .Add("Legs", Bugs.Legs(crawler, shape, dark * 1.2f, rim * 0.7f, 0.036f), crease: 35)
            .Finish(new CrawlerClips(crawler.Rig, shape).All(blows => blows.Lunge));
    }

    /// <summary>Half a ring of shell, wider in front, with a bright edge behind.</summary>
    private static Mesh Hood(Vector3 at, float width, float height, float length, Vector3 colour, Vector3 rim)
    {
        const int sides = 7;
        var mesh = new Mesh();
        // A point on the half ring: side 0 is at the left foot of the arch, side 7 at the right.
        // Back counts in plate lengths toward the tail, and grow widens or narrows the arch about
        // its centre on the ground line.
        Vector3 Point(int side, float back, float grow)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * side / sides);
            return at + new Vector3(cos * width * grow, sin * height * grow, -back * length);
        }
        for (var side = 0; side < sides; side++)
        {
            // The front edge is narrowed to 0.82 so that it slips under the rim of the plate
            // ahead, which flares to 1.06. The last quad turns inward from the rim to 0.8 in a
            // darker tone and gives the shell a visible thickness.
            Vector3 a = Point(side, -0.25f, 0.82f), b = Point(side + 1, -0.25f, 0.82f), c = Point(side + 1, 0.55f, 1), d = Point(side, 0.55f, 1), e = Point(side + 1, 0.75f, 1.06f), f = Point(side, 0.75f, 1.06f);
            mesh.AddQuad(d, c, b, a, colour).AddQuad(f, e, c, d, rim).AddQuad(Point(side, 0.7f, 0.8f), Point(side + 1, 0.7f, 0.8f), e, f, colour * 0.4f);
        }
        return mesh;
    }
}
