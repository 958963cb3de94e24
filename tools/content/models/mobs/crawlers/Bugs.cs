/*
 * Supplies the body plan and the shared parts of many-legged creatures. Shape comes first, since a
 * Creature is built on its rig; Legs, Mandibles and Feelers then read joint and face positions
 * from that creature. Legs must get the shape the rig was made from, because it finds joints by
 * the shape's foot names.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>What insects and spiders are made of.</summary>
internal static class Bugs
{
    /// <summary>Legs evenly along the body, those at the ends reaching forward and back.</summary>
    public static CrawlerShape Shape(float length, float width, float height, float reach, int legs, float knee = 0.12f)
    {
        var pairs = new LegPair[legs];
        for (var i = 0; i < legs; i++)
        {
            // Runs from 0 at the rear pair to 1 at the front pair, which needs at least two pairs.
            var t = i / (legs - 1f);
            // Middle legs reach out farthest. Feet land behind their hips for t below 0.42 and
            // ahead of them above it: with a reach of 0.36, from -0.26 to +0.35.
            Vector3 hip = new(width * 0.75f, height, float.Lerp(-length * 0.3f, length * 0.42f, t)), foot = new(width + reach * (0.8f + 0.25f * MathF.Sin(t * MathF.PI)), 0.06f, hip.Z + (t - 0.42f) * reach * 1.7f);
            // The knee lies 45% of the way out and is lifted above the hip, which gives the
            // sprawling bend.
            pairs[i] = new(hip, Vector3.Lerp(hip, foot, 0.45f) with { Y = height + knee }, foot);
        }
        return new()
        {
            Legs = pairs, Back = new(0, height, -length * 0.5f), Front = new(0, height, length * 0.5f), Head = new(0, height, length * 0.5f + 0.1f), HeadLength = 0.15f,
            WalkSeconds = 0.62f, RunSeconds = 0.36f, WalkStride = 0.52f, RunStride = 0.62f, Wriggle = 3,
        };
    }

    public static Mesh Legs(Creature bug, CrawlerShape shape, Vector3 colour, Vector3 foot, float thick)
    {
        var mesh = new Mesh();
        foreach (var end in shape.Feet)
        {
            // Cuts off "Foot", so "Foot0_L" leaves "0_L" to name the upper and lower joints.
            var leg = end[4..];
            Vector3 hip = bug.At("Upper" + leg), knee = bug.At("Lower" + leg), ankle = bug.At(end), toe = bug.Rig.Joints[bug.Rig[end]].Tail;
            mesh.Add(Tube(5, colour, Vector3.UnitZ, new(hip, thick * 0.8f), new(Vector3.Lerp(hip, knee, 0.6f), thick * 1.1f), new(knee, thick * 0.7f)).On(bug.Rig["Upper" + leg]),
                Tube(4, colour * 0.85f, Vector3.UnitZ, new(knee, thick * 0.85f), new(ankle, thick * 0.4f)).On(bug.Rig["Lower" + leg]),
                Thorn(ankle, toe, thick * 0.5f, foot, foot).On(bug.Rig[end]));
        }
        return mesh;
    }

    /// <summary>
    /// Size stretches the length and thickness but leaves the root at the mouth, and the tips curve
    /// back toward the middle.
    /// </summary>
    public static Mesh Mandibles(Creature bug, Vector3 colour, float size) => Creature.Pair(Tube(4, colour, Vector3.UnitY,
        new(bug.Face(0.04f, -0.02f, 0.07f), 0.024f * size), new(bug.Face(0.04f + 0.045f * size, -0.025f, 0.08f + 0.06f * size), 0.02f * size), new(bug.Face(0.012f, -0.03f, 0.08f + 0.13f * size), 0.002f)));

    public static Mesh Feelers(Creature bug, Vector3 colour, float length) => Creature.Pair(Tube(4, colour, Vector3.UnitX,
        new(bug.Face(0.04f, 0.05f, 0.08f), 0.012f), new(bug.Face(0.04f + length * 0.4f, 0.05f + length * 0.35f, 0.08f + length * 0.6f), 0.009f), new(bug.Face(0.04f + length, 0.05f + length * 0.2f, 0.08f + length * 0.8f), 0.002f)));
}
