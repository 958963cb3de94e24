using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Content;

/// <summary>A soft form made of lumps that melt into each other, like clay: how all flesh, cloth and rock is made.</summary>
/// <param name="melt">How far from each other lumps begin to melt together, in metres.</param>
internal sealed class Sculpt(float melt = 0.04f)
{
    private readonly List<Lump> lumps = [];
    private readonly List<Lump> cuts = [];

    /// <summary>A rod with round ends whose radius runs from one value to another; Squash scales it along the model's axes.</summary>
    private readonly struct Lump(Vector3 a, Vector3 b, float radiusA, float radiusB, Vector3 colour, Vector3 squash)
    {
        // The squashed space is measured from A, so that A and B stay where they were put.
        private readonly Vector3 stretch = Vector3.One / squash;
        private readonly Vector3 along = (b - a) / squash;
        private readonly float perLength = (b - a).LengthSquared() < 1e-9f ? 0 : 1 / ((b - a) / squash).LengthSquared();
        private readonly bool round = squash == Vector3.One;

        public readonly Vector3 Colour = colour, Min = Vector3.Min(a, b) - squash * MathF.Max(radiusA, radiusB), Max = Vector3.Max(a, b) + squash * MathF.Max(radiusA, radiusB);

        public float Distance(Vector3 p)
        {
            var from = (p - a) * stretch;
            var t = Math.Clamp(Vector3.Dot(from, along) * perLength, 0, 1);
            var away = from - along * t;
            var far = away.Length();
            var distance = far - (radiusA + (radiusB - radiusA) * t);
            // How much a step along the way out measures in true space.
            return round || far < 1e-6f ? distance : distance * (away * squash).Length() / far;
        }
    }

    public Sculpt Rod(Vector3 a, Vector3 b, float radiusA, float radiusB, Vector3 colour, Vector3? squash = null)
    {
        lumps.Add(new(a, b, radiusA, radiusB, colour, squash ?? Vector3.One));
        return this;
    }

    public Sculpt Ball(Vector3 at, float radius, Vector3 colour, Vector3? squash = null) => Rod(at, at, radius, radius, colour, squash);

    /// <summary>The same lump on both sides of the model.</summary>
    public Sculpt Pair(Vector3 a, Vector3 b, float radiusA, float radiusB, Vector3 colour, Vector3? squash = null)
    {
        var mirror = new Vector3(-1, 1, 1);
        return Rod(a, b, radiusA, radiusB, colour, squash).Rod(a * mirror, b * mirror, radiusA, radiusB, colour, squash);
    }

    /// <summary>Takes a rod out of the form.</summary>
    public Sculpt Cut(Vector3 a, Vector3 b, float radiusA, float radiusB, Vector3? squash = null)
    {
        cuts.Add(new(a, b, radiusA, radiusB, Vector3.Zero, squash ?? Vector3.One));
        return this;
    }

    public float Distance(Vector3 p)
    {
        var distance = float.MaxValue;
        foreach (ref readonly var lump in CollectionsMarshal.AsSpan(lumps))
            distance = Join(distance, lump.Distance(p), melt);
        foreach (ref readonly var cut in CollectionsMarshal.AsSpan(cuts))
            distance = -Join(-distance, cut.Distance(p), melt * 0.5f);
        return distance;
    }

    /// <summary>
    /// Keeps in another form only what can matter within a ball: bodies have fifty lumps, but hardly any place feels more than five.
    /// </summary>
    public void Around(Vector3 middle, float radius, Sculpt near)
    {
        // Squashed lumps change faster than the way that is gone.
        var reach = radius * 1.5f;
        near.lumps.Clear();
        near.cuts.Clear();
        Span<float> distances = stackalloc float[lumps.Count];
        var nearest = float.MaxValue;
        for (var i = 0; i < distances.Length; i++)
            nearest = Math.Min(nearest, distances[i] = lumps[i].Distance(middle));
        for (var i = 0; i < distances.Length; i++)
            if (distances[i] <= nearest + 2 * reach + melt * 1.5f)
                near.lumps.Add(lumps[i]);
        foreach (ref readonly var cut in CollectionsMarshal.AsSpan(cuts))
            if (cut.Distance(middle) <= reach + melt)
                near.cuts.Add(cut);
    }

    /// <summary>Turns the form into a mesh of about so many triangles.</summary>
    /// <param name="cell">Size of the finest detail that is kept.</param>
    public Mesh Mesh(int triangles, float cell = 0.02f)
    {
        var (points, faces) = Surface.Build(this, Bounds(), cell, melt);
        (points, faces) = Simplifier.Reduce(points, faces, triangles);
        var colours = new Vector3[points.Count];
        for (var i = 0; i < colours.Length; i++)
            colours[i] = ColourAt(points[i]);
        var mesh = new Mesh();
        foreach (var (a, b, c) in faces)
            mesh.Triangles.Add(new(new(points[a], colours[a]), new(points[b], colours[b]), new(points[c], colours[c])));
        return mesh;
    }

    internal static float Join(float a, float b, float melt)
    {
        if (a > b + melt || melt <= 0)
            return Math.Min(a, b);
        if (b > a + melt)
            return a;
        var h = (melt - MathF.Abs(a - b)) / melt;
        return Math.Min(a, b) - h * h * melt * 0.25f;
    }

    private Vector3 ColourAt(Vector3 p)
    {
        var nearest = float.MaxValue;
        foreach (var lump in lumps)
            nearest = Math.Min(nearest, lump.Distance(p));
        var sum = Vector3.Zero;
        var weights = 0f;
        foreach (var lump in lumps)
        {
            var weight = MathF.Exp(-(lump.Distance(p) - nearest) / (melt * 0.15f + 0.002f));
            sum += lump.Colour * weight;
            weights += weight;
        }
        return sum / weights;
    }

    private (Vector3 Min, Vector3 Max) Bounds()
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var lump in lumps)
        {
            min = Vector3.Min(min, lump.Min - new Vector3(melt * 0.5f));
            max = Vector3.Max(max, lump.Max + new Vector3(melt * 0.5f));
        }
        return (min, max);
    }
}
