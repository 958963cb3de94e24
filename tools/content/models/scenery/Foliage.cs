using System.Numerics;

namespace Game.Content;

/// <summary>
/// Leaves as overlapping tufts: small stars that arch outwards, with lit tips and a dark middle. Seen from above and from
/// the side alike they make a crown of clumps instead of a ball.
/// </summary>
/// <param name="level">Of detail: 0 is near, 1 has fewer and plainer tufts, then clumps are plain balls and at last lozenges.</param>
internal sealed class Foliage(int seed, int level = 0)
{
    private int clumps;
    private Dice dice = new(seed);

    public Mesh Mesh { get; } = new();

    /// <summary>A ball of leaves, open below, around a dark heart that hides the branches.</summary>
    /// <param name="tuft">Size of a tuft as a share of the radius.</param>
    /// <param name="from">The lowest tufts, as a height on the ball from −1 to 1.</param>
    public Foliage Clump(Vector3 at, float radius, Vector3 colour, int tufts, float flat = 0.8f, float tuft = 0.5f, float from = -0.35f, int tips = 5)
    {
        dice = new Dice(seed * 100 + clumps++);   // the same clump in every level of detail
        // Each has its own green: the eye counts them.
        colour *= new Vector3(1 + dice.Spread(0.07f), 1 + dice.Spread(0.04f), 1 + dice.Spread(0.08f));
        var turn = dice.Between(0, MathF.Tau);
        if (level >= 2)
        {
            // Uneven in shape and shade, as tufts look from afar: a tree must not seem to change as somebody comes nearer.
            float Ripple(Vector3 corner) => MathF.Sin(Vector3.Dot(corner, new(7.1f, 9.3f, 11.7f)) + turn);
            Mesh.Add((level == 2 ? Shapes.Ball(1, colour, 0).Warp(corner => corner * (1.08f + 0.12f * Ripple(corner))) : Shapes.Lathe(4, colour, (0, -1), (1, 0), (0, 1)).Scale(1.2f))
                .Paint((corner, own) => own * Vector3.Lerp(new(0.55f, 0.6f, 0.66f), new(1.14f, 1.12f, 0.98f), corner.Y * 0.5f + 0.5f) * (level == 2 ? 0.84f - 0.42f * Ripple(corner) : 1))
                .Scale(radius, radius * flat, radius).Move(at));
            return this;
        }
        if (level == 1)
            (tufts, tuft, tips) = ((tufts + 2) / 3, tuft * 1.6f, 3);
        Mesh.Add(Shapes.Ball(radius * 0.93f, colour * 0.6f, 0).Scale(1, flat, 1).Move(at));
        for (var i = 0; i < tufts; i++)
        {
            var y = 1 - (1 - from) * (i + 0.35f) / tufts;
            var (sin, cos) = MathF.SinCos(turn + i * 2.399963f);
            var across = MathF.Sqrt(MathF.Max(0, 1 - y * y));
            var way = Vector3.Normalize(new Vector3(cos * across, y * 0.9f + 0.12f, sin * across) + new Vector3(dice.Spread(0.16f), 0, dice.Spread(0.16f)));
            var light = float.Lerp(0.82f, 1.1f, (y + 1) / 2) * (1 + dice.Spread(0.09f));
            Tuft(at + new Vector3(cos * across, y * flat, sin * across) * radius * dice.Between(0.86f, 1), way, radius * tuft * dice.Between(0.85f, 1.2f), colour * light, tips);
        }
        return this;
    }

    /// <summary>One star of leaves that lies on a surface and hangs down at its rim.</summary>
    public Foliage Tuft(Vector3 at, Vector3 way, float radius, Vector3 colour, int tips = 5, float arch = 0.42f, Vector3? heart = null)
    {
        var side = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var other = Vector3.Cross(way, side);
        var turn = dice.Between(0, MathF.Tau);
        var rim = new Corner[tips * 2];
        for (var i = 0; i < rim.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / rim.Length + dice.Spread(0.12f));
            var isTip = i % 2 == 0;
            var far = radius * (isTip ? dice.Between(0.88f, 1.15f) : 0.55f);
            var place = at + (side * cos + other * sin) * far - way * (far * (isTip ? arch : arch * 0.75f)) - new Vector3(0, isTip ? 0.12f * radius : 0, 0);
            rim[i] = new(place, colour * (isTip ? new Vector3(1.2f, 1.16f, 1) : new Vector3(0.74f, 0.8f, 0.86f)));
        }
        var middle = new Corner(at + way * radius * 0.12f, heart ?? colour * 0.95f);
        for (var i = 0; i < rim.Length; i++)
            Mesh.Triangles.Add(new(middle, rim[i], rim[(i + 1) % rim.Length]));
        return this;
    }
}
