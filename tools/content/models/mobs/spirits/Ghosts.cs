/*
 * Builds a hovering ghost: a Biped whose legs are never drawn, under a shroud that trails behind.
 * Ghost adds three springy joints to the rig, then hangs shroud, robe, sleeves, cowl, face lights
 * and fingers on it, and gives Finish a function that makes it float. Shroud, Sleeves and Fingers
 * make their meshes directly from points and joint positions. The local function Faded colours
 * shroud and robe alike, so they darken together towards the hem.
 */
using System.Numerics;

namespace Game.Content;

internal static class Ghosts
{
    /// <summary>
    /// The joints the shroud may follow, from the waist to the hem. The last three are created in
    /// Ghost under these names and must be there before the shroud is added.
    /// </summary>
    private static readonly string[] ShroudJoints = ["Hips", "Shroud1", "Shroud2", "Shroud3"];

    /// <summary>A shroud that nobody wears: a dark hood with two lights in it, long sleeves, and rags that trail behind.</summary>
    public static Model Ghost()
    {
        var ghost = new Biped(new() { Height = 1.04f, Shoulders = 1.08f, Limbs = 0.85f, Hands = 1.5f, Head = 1.3f, Arms = 1.14f },
            new() { Stoop = 18, Straddle = 0.3f, Swagger = 0.1f, Life = 0.5f, Armed = false, WalkSeconds = 1.6f, RunSeconds = 1.1f });
        var (body, rig) = (ghost.Body, ghost.Rig);
        Vector3 pale = Palette.Hex(0x86B4C6), deep = Palette.Hex(0x35567A), light = Palette.Hex(0xB6FFF0);
        // Each joint starts where the one before it ends, so they form a chain down and to the
        // back. The spring drops from 11 to 7 towards the tip.
        rig.Joint("Shroud1", "Hips", body.P(0, 0.92f), body.P(0, 0.66f, -0.16f), 0, spring: 11).Joint("Shroud2", "Shroud1", body.P(0, 0.66f, -0.16f), body.P(0, 0.46f, -0.48f), 0, spring: 9)
            .Joint("Shroud3", "Shroud2", body.P(0, 0.46f, -0.48f), body.P(0, 0.36f, -0.95f), 0, spring: 7);
        // Fades to the deep colour downwards and to the back. A point at y 0.4, z -0.9 gives
        // 0.085, below 0.5, and is fully deep; from 1.35 upwards the cloth keeps its own colour.
        Vector3 Faded(Vector3 at, Vector3 colour) => Palette.Mix(deep, colour, Turns.Smooth(0.5f, 1.35f, at.Y + at.Z * 0.35f));
        return ghost
            .Add("Shroud", Shroud(body, pale).Paint(Faded), glow: 0.22f, joints: ShroudJoints)
            .Add("Robe", body.Arms(body.Trunk(new(0.05f), pale, 0.03f, 1), pale, 0.92f, 0.022f, 0, 0.055f).Mesh(420, 0.02f).Paint(Faded), glow: 0.22f, crease: 35)
            .Add("Sleeves", Sleeves(rig, pale * 0.8f, deep), glow: 0.22f)
            .Add("Cowl", Bipeds.Hood(body, pale), glow: 0.22f, crease: 35)
            .OnHead("Dark", Shapes.Ball(0.1f, Palette.Hex(0x10202C)).Scale(0.98f, 1.15f, 0.95f).Move(0, 0.092f, 0.022f))
            .EyesAt(new(0.046f, 0.112f, 0.105f), 0.026f, light, 1.4f)
            .OnHead("Mouth", Shapes.Ball(0.022f, light, 0).Scale(0.8f, 1.6f, 0.5f).Move(0, 0.028f, 0.104f), glow: 0.7f)
            .Add("Fingers", Fingers(ghost, light), glow: 0.8f, crease: 60)
            .Finish(blows => blows.Rake, (pose, time, clip) =>
            {
                // It hovers, and leans into its flight.
                var beat = MathF.Sin(time / clip.Seconds * MathF.Tau);
                // Only these clips stretch the arms forward; attacks and the rest keep their own
                // arm movement. The hands bob in opposite directions, and one beat per clip lets
                // the loop close.
                if (clip.Name is "Idle" or "Walk" or "Run")
                    pose.Reach("Hand_R", body.P(-0.24f, 1.2f + 0.03f * beat, 0.46f)).Reach("Hand_L", body.P(0.22f, 1.26f - 0.03f * beat, 0.42f));
                // Death is left out so that the sinking body is not lifted again.
                if (clip.Name != "Death")
                    pose.Shift("Hips", y: 0.1f + 0.035f * beat).Turn("Hips", x: clip.Name switch { "Walk" => 10, "Run" => 22, _ => 0 });
            }, falls => falls.Sink());
    }

    /// <summary>A sheet around nothing, drawn out to the back and torn below.</summary>
    private static Mesh Shroud(Flesh body, Vector3 colour)
    {
        // Point relies on sides being a multiple of 6. The last column asks for side 12, which
        // must fall on side 0, and the patterns below repeat every 2 and every 3 sides.
        const int sides = 12, rows = 7;
        var mesh = new Mesh();
        Vector3 Point(int row, int side)
        {
            var t = row / (float)rows;
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            // The cloth starts 0.135 wide, swells and narrows to about 0.05 at the hem. Odd and
            // even sides differ by up to 7% either way, which grows into folds further down.
            var radius = (0.135f + 0.1f * MathF.Sin(t * 2.6f) - 0.135f * t * t) * (1 + 0.07f * t * (side % 2 == 0 ? 1 : -1));
            // Only the last row is torn: its points are pulled forward by 0, 0.16 or 0.32 in turn.
            var torn = row == rows ? side % 3 * 0.16f : 0;
            return body.P(cos * radius * 1.12f, 1.1f - 0.85f * t + 0.13f * t * t * t, sin * radius * 0.95f - 1.0f * t * t + torn);
        }
        for (var row = 0; row < rows; row++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = Point(row, side), b = Point(row, side + 1), c = Point(row + 1, side + 1), d = Point(row + 1, side);
                mesh.AddQuad(a, b, c, d, colour);
                // From the fifth row on, the same quad is added again in reverse order and darker,
                // so the inside of the trailing cloth can be seen too.
                if (row > 3)
                    mesh.AddQuad(d, c, b, a, colour * 0.6f);
            }
        return mesh;
    }

    /// <summary>Torn cloth that hangs from the forearms.</summary>
    private static Mesh Sleeves(Rig rig, Vector3 colour, Vector3 hem)
    {
        var mesh = new Mesh();
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            var arm = rig["LowerArm" + side];
            Vector3 elbow = rig.At("LowerArm" + side), wrist = rig.At("Hand" + side);
            // Behind the arm, which hangs at rest: when it is stretched out, this is below.
            for (var i = 0; i < 3; i++)
            {
                // Three rags per arm, each hung from a third of the forearm. The tip lies behind
                // the middle of that third, by 0.2, 0.26 and 0.32 towards the wrist.
                Vector3 a = Vector3.Lerp(elbow, wrist, i / 3f), b = Vector3.Lerp(elbow, wrist, (i + 1) / 3f), tip = (a + b) / 2 - new Vector3(0, 0.02f, 0.2f + i * 0.06f);
                // Both point orders are added, so each rag shows from either side.
                foreach (var (p, q) in new[] { (a, b), (b, a) })
                    mesh.Triangles.Add(new(new(p, colour), new(q, colour), new(tip, hem), arm));
            }
        }
        return mesh;
    }

    private static Mesh Fingers(Biped ghost, Vector3 colour)
    {
        var mesh = new Mesh();
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            var hand = ghost.Rig.Joints[ghost.Rig["Hand" + side]];
            // The direction of the hand at rest, from the joint to its tail; the two must not
            // coincide, or there is no direction to normalize.
            var down = Vector3.Normalize(hand.Tail - hand.At);
            // Four claws that start at z 0.045 to -0.045 and end at 0.075 to -0.075, so they
            // spread towards the tips.
            for (var i = 0; i < 4; i++)
                mesh.Add(Shapes.Thorn(hand.At + new Vector3(0, 0, 0.045f - i * 0.03f), hand.At + down * 0.2f + new Vector3(0, 0, 0.075f - i * 0.05f), 0.02f, colour, colour).On(ghost.Rig["Hand" + side]));
        }
        return mesh;
    }
}
