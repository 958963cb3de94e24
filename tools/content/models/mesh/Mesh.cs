using System.Numerics;

namespace Game.Content;

/// <summary>One corner of a triangle; colours are gamma-encoded red, green and blue.</summary>
internal readonly record struct Corner(Vector3 At, Vector3 Colour);

/// <summary>A triangle seen from outside against the clock. Bone −1 leaves the skinning to the rig.</summary>
internal readonly record struct Triangle(Corner A, Corner B, Corner C, int Bone = -1)
{
    public Vector3 Normal => Vector3.Cross(B.At - A.At, C.At - A.At);
}

/// <summary>A bag of triangles. Every method that moves or colours changes the mesh and returns it, so that calls chain.</summary>
internal sealed class Mesh
{
    public List<Triangle> Triangles { get; } = [];

    public Mesh Add(params ReadOnlySpan<Mesh> others)
    {
        foreach (var other in others)
            Triangles.AddRange(other.Triangles);
        return this;
    }

    public Mesh AddTriangle(Vector3 a, Vector3 b, Vector3 c, Vector3 colour)
    {
        if (Vector3.Cross(b - a, c - a).LengthSquared() > 1e-14f)
            Triangles.Add(new(new(a, colour), new(b, colour), new(c, colour)));
        return this;
    }

    public Mesh AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 colour) =>
        AddTriangle(a, b, c, colour).AddTriangle(a, c, d, colour);

    public Mesh Copy() => new Mesh().Add(this);

    public Mesh Move(float x, float y, float z) => Transform(Matrix4x4.CreateTranslation(x, y, z));

    public Mesh Move(Vector3 by) => Transform(Matrix4x4.CreateTranslation(by));

    public Mesh Scale(float x, float y, float z) => Transform(Matrix4x4.CreateScale(x, y, z));

    public Mesh Scale(float by) => Scale(by, by, by);

    /// <summary>Turns by degrees about X, then Y, then Z.</summary>
    public Mesh Turn(float x = 0, float y = 0, float z = 0) => Transform(Turns.Matrix(x, y, z));

    public Mesh Transform(Matrix4x4 by)
    {
        var mirrored = by.GetDeterminant() < 0;
        return Each(t =>
        {
            Corner Moved(Corner c) => c with { At = Vector3.Transform(c.At, by) };
            return mirrored
                ? t with { A = Moved(t.A), B = Moved(t.C), C = Moved(t.B) }
                : t with { A = Moved(t.A), B = Moved(t.B), C = Moved(t.C) };
        });
    }

    /// <summary>Moves every corner by a function of its place: bends, twists and tapers.</summary>
    public Mesh Warp(Func<Vector3, Vector3> to) => Each(t => t with
    {
        A = t.A with { At = to(t.A.At) },
        B = t.B with { At = to(t.B.At) },
        C = t.C with { At = to(t.C.At) },
    });

    /// <summary>Colours every corner by its place and its present colour.</summary>
    public Mesh Paint(Func<Vector3, Vector3, Vector3> paint) => Each(t => t with
    {
        A = t.A with { Colour = paint(t.A.At, t.A.Colour) },
        B = t.B with { Colour = paint(t.B.At, t.B.Colour) },
        C = t.C with { Colour = paint(t.C.At, t.C.Colour) },
    });

    /// <summary>Colours what looks down, but for what is below a height: bellies, not the soles of feet.</summary>
    public Mesh Belly(Vector3 colour, float above)
    {
        var normals = Normals.Of(this, 180);
        for (var i = 0; i < Triangles.Count; i++)
        {
            Corner Dyed(Corner c, Vector3 normal) => c with { Colour = Vector3.Lerp(c.Colour, colour, Turns.Smooth(-0.2f, -0.55f, normal.Y) * Turns.Smooth(above - 0.05f, above + 0.05f, c.At.Y)) };
            var t = Triangles[i];
            Triangles[i] = t with { A = Dyed(t.A, normals[i * 3]), B = Dyed(t.B, normals[i * 3 + 1]), C = Dyed(t.C, normals[i * 3 + 2]) };
        }
        return this;
    }

    /// <summary>Gives every face its own slight shade, which makes flat surfaces lively.</summary>
    public Mesh Mottle(float amount, int seed = 1)
    {
        var dice = new Dice(seed);
        return Each(t =>
        {
            var shade = 1 + dice.Spread(amount);
            return t with
            {
                A = t.A with { Colour = t.A.Colour * shade },
                B = t.B with { Colour = t.B.Colour * shade },
                C = t.C with { Colour = t.C.Colour * shade },
            };
        });
    }

    /// <summary>Ties the whole mesh to one joint.</summary>
    public Mesh On(int joint) => Each(t => t with { Bone = joint });

    /// <summary>Splits triangles until no edge is longer, so that baked shading has corners to live on.</summary>
    public Mesh Split(float longest)
    {
        for (var i = 0; i < Triangles.Count; i++)
        {
            while (true)
            {
                var t = Triangles[i];
                float ab = Vector3.Distance(t.A.At, t.B.At), bc = Vector3.Distance(t.B.At, t.C.At), ca = Vector3.Distance(t.C.At, t.A.At);
                var most = MathF.Max(ab, MathF.Max(bc, ca));
                if (most <= longest)
                    break;
                if (most == bc)
                    t = t with { A = t.B, B = t.C, C = t.A };
                else if (most == ca)
                    t = t with { A = t.C, B = t.A, C = t.B };
                var middle = new Corner((t.A.At + t.B.At) / 2, (t.A.Colour + t.B.Colour) / 2);
                Triangles[i] = t with { B = middle };
                Triangles.Add(t with { A = middle });
            }
        }
        return this;
    }

    /// <summary>Gives everything below a height another colour, with a clean edge: triangles across it are divided.</summary>
    public Mesh Dip(float height, Vector3 colour)
    {
        var whole = Triangles.ToArray();
        Triangles.Clear();
        foreach (var t in whole)
        {
            // Turned so that A is alone on its side of the edge.
            bool a = t.A.At.Y < height, b = t.B.At.Y < height, c = t.C.At.Y < height;
            var alone = b == c ? t : a == c ? t with { A = t.B, B = t.C, C = t.A } : t with { A = t.C, B = t.A, C = t.B };
            if (a == b && b == c)
            {
                Triangles.Add(a ? Dyed(t) : t);
                continue;
            }
            Corner ab = Edge(alone.A, alone.B), ac = Edge(alone.A, alone.C);
            var below = alone.A.At.Y < height;
            Triangle tip = alone with { B = ab, C = ac }, first = alone with { A = ab }, second = alone with { A = ab, B = alone.C, C = ac };
            Triangles.AddRange(below ? [Dyed(tip), first, second] : [tip, Dyed(first), Dyed(second)]);
        }
        return this;

        Triangle Dyed(Triangle t) => t with { A = t.A with { Colour = colour }, B = t.B with { Colour = colour }, C = t.C with { Colour = colour } };
        Corner Edge(Corner from, Corner to)
        {
            var part = (height - from.At.Y) / (to.At.Y - from.At.Y);
            return new(Vector3.Lerp(from.At, to.At, part), Vector3.Lerp(from.Colour, to.Colour, part));
        }
    }

    public (Vector3 Min, Vector3 Max) Bounds()
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var t in Triangles)
        {
            min = Vector3.Min(min, Vector3.Min(t.A.At, Vector3.Min(t.B.At, t.C.At)));
            max = Vector3.Max(max, Vector3.Max(t.A.At, Vector3.Max(t.B.At, t.C.At)));
        }
        return (min, max);
    }

    public Mesh Each(Func<Triangle, Triangle> change)
    {
        for (var i = 0; i < Triangles.Count; i++)
            Triangles[i] = change(Triangles[i]);
        return this;
    }
}
