using System.Numerics;

namespace Game.Content;

/// <summary>Hard-edged solids: planks, posts, blades, roofs.</summary>
internal static class Shapes
{
    /// <summary>A box on the ground, centred; the top may be smaller or larger than the foot.</summary>
    public static Mesh Box(float width, float height, float depth, Vector3 colour, float top = 1) =>
        Box(width, height, depth, colour, top, top);

    public static Mesh Box(float width, float height, float depth, Vector3 colour, float topWidth, float topDepth)
    {
        float x = width / 2, z = depth / 2, tx = x * topWidth, tz = z * topDepth;
        return Prism([new(-x, 0, z), new(x, 0, z), new(x, 0, -z), new(-x, 0, -z)],
            [new(-tx, height, tz), new(tx, height, tz), new(tx, height, -tz), new(-tx, height, -tz)], colour);
    }

    /// <summary>A beam of square section from one point to another.</summary>
    public static Mesh Beam(Vector3 from, Vector3 to, float width, float height, Vector3 colour) =>
        Box(width, Vector3.Distance(from, to), height, colour)
            .Turn(x: 90)
            .Transform(Matrix4x4.CreateFromQuaternion(Turns.Facing(to - from, Vector3.UnitY)))
            .Move(from);

    /// <summary>The solid between two outlines with equally many points, each running against the clock seen from the top.</summary>
    public static Mesh Prism(ReadOnlySpan<Vector3> bottom, ReadOnlySpan<Vector3> top, Vector3 colour)
    {
        var mesh = new Mesh();
        var n = bottom.Length;
        for (var i = 0; i < n; i++)
        {
            var j = (i + 1) % n;
            mesh.AddQuad(bottom[i], bottom[j], top[j], top[i], colour);
        }
        for (var i = 2; i < n; i++)
        {
            mesh.AddTriangle(top[0], top[i - 1], top[i], colour);
            mesh.AddTriangle(bottom[0], bottom[i], bottom[i - 1], colour);
        }
        return mesh;
    }

    /// <summary>A convex or star-shaped outline in the XY plane (against the clock seen from +Z), given a thickness along Z.</summary>
    public static Mesh Slab(ReadOnlySpan<Vector2> outline, float thickness, Vector3 colour)
    {
        var middle = Vector2.Zero;
        foreach (var point in outline)
            middle += point / outline.Length;
        var mesh = new Mesh();
        var z = thickness / 2;
        for (var i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            mesh.AddTriangle(new(middle, z), new(a, z), new(b, z), colour);
            mesh.AddTriangle(new(middle, -z), new(b, -z), new(a, -z), colour);
            mesh.AddQuad(new(a, -z), new(b, -z), new(b, z), new(a, z), colour);
        }
        return mesh;
    }

    /// <summary>A turned shape about Y through (radius, height) points from the bottom to the top.</summary>
    public static Mesh Lathe(int sides, Vector3 colour, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        var rings = new Ring[profile.Length];
        for (var i = 0; i < rings.Length; i++)
            rings[i] = new(new(0, profile[i].Y, 0), profile[i].Radius);
        return Tube(sides, colour, Vector3.UnitY, rings);
    }

    /// <summary>A cross section of a tube: its middle, its radius and how flat it is along the tube's second axis.</summary>
    public readonly record struct Ring(Vector3 At, float Radius, float Flat = 1);

    /// <summary>A tube through rings, closed at both ends; a flat tube is thin along the side that faces <paramref name="up"/>.</summary>
    public static Mesh Tube(int sides, Vector3 colour, Vector3 up, params ReadOnlySpan<Ring> rings)
    {
        var mesh = new Mesh();
        var points = new Vector3[rings.Length, sides];
        for (var r = 0; r < rings.Length; r++)
        {
            var along = Vector3.Normalize(rings[Math.Min(r + 1, rings.Length - 1)].At - rings[Math.Max(r - 1, 0)].At);
            var turn = Turns.Facing(along, MathF.Abs(Vector3.Dot(up, along)) > 0.99f ? Vector3.UnitZ : up);
            for (var s = 0; s < sides; s++)
            {
                var (sin, cos) = MathF.SinCos((s + 0.5f) * MathF.Tau / sides);
                points[r, s] = rings[r].At + Vector3.Transform(new Vector3(cos, sin * rings[r].Flat, 0) * rings[r].Radius, turn);
            }
        }
        for (var s = 0; s < sides; s++)
        {
            var next = (s + 1) % sides;
            for (var r = 1; r < rings.Length; r++)
                mesh.AddQuad(points[r - 1, s], points[r - 1, next], points[r, next], points[r, s], colour);
            mesh.AddTriangle(rings[0].At, points[0, next], points[0, s], colour);
            mesh.AddTriangle(rings[^1].At, points[rings.Length - 1, s], points[rings.Length - 1, next], colour);
        }
        return mesh;
    }

    /// <summary>A thorn of three sides, without a foot.</summary>
    public static Mesh Thorn(Vector3 from, Vector3 to, float thick, Vector3 colour, Vector3 tip)
    {
        var turn = Turns.Facing(to - from, MathF.Abs(to.X - from.X) < 0.01f ? Vector3.UnitX : Vector3.UnitY);
        Corner Foot(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / 3);
            return new(from + Vector3.Transform(new Vector3(cos, sin, 0) * thick, turn), colour);
        }
        var mesh = new Mesh();
        for (var side = 0; side < 3; side++)
            mesh.Triangles.Add(new(Foot(side), Foot(side + 1), new(to, tip)));
        return mesh;
    }

    /// <summary>A thin sheet seen from both sides.</summary>
    public static Mesh Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 colour) =>
        new Mesh().AddQuad(a, b, c, d, colour).AddQuad(d, c, b, a, colour);

    /// <summary>A faceted ball of 20 or 80 triangles.</summary>
    public static Mesh Ball(float radius, Vector3 colour, int detail = 1)
    {
        var g = (1 + MathF.Sqrt(5)) / 2;
        Vector3[] p =
        [
            new(-1, g, 0), new(1, g, 0), new(-1, -g, 0), new(1, -g, 0), new(0, -1, g), new(0, 1, g),
            new(0, -1, -g), new(0, 1, -g), new(g, 0, -1), new(g, 0, 1), new(-g, 0, -1), new(-g, 0, 1),
        ];
        ReadOnlySpan<byte> faces =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        var mesh = new Mesh();
        for (var i = 0; i < faces.Length; i += 3)
            Divide(p[faces[i]], p[faces[i + 1]], p[faces[i + 2]], detail);
        return mesh;

        void Divide(Vector3 a, Vector3 b, Vector3 c, int times)
        {
            if (times == 0)
            {
                mesh.AddTriangle(Vector3.Normalize(a) * radius, Vector3.Normalize(b) * radius, Vector3.Normalize(c) * radius, colour);
                return;
            }
            Vector3 ab = (Vector3.Normalize(a) + Vector3.Normalize(b)) / 2, bc = (Vector3.Normalize(b) + Vector3.Normalize(c)) / 2, ca = (Vector3.Normalize(c) + Vector3.Normalize(a)) / 2;
            Divide(a, ab, ca, times - 1);
            Divide(ab, b, bc, times - 1);
            Divide(ca, bc, c, times - 1);
            Divide(ab, bc, ca, times - 1);
        }
    }
}
