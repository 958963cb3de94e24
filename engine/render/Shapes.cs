/*
 * Builds simple meshes in code. The fixed shapes are held in lazy fields, so each is computed on
 * first request and that one instance then goes to all callers; a change to it would show
 * everywhere. Ribbon instead builds a new mesh on each call, from the caller's points. The
 * builders fill vertex lists and join them by index triples; only sphere and cylinder pass normals
 * to Mesh.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>Ready meshes, shared by all who use them.</summary>
public static class Shapes
{
    private static readonly Lazy<Mesh> LazySphere = new(() => MakeSphere(24, 12));
    private static readonly Lazy<Mesh> LazyCylinder = new(() => MakeCylinder(32));
    private static readonly Lazy<Mesh> LazyCone = new(() => MakeCone(8));
    private static readonly Lazy<Mesh> LazyQuad = new(() => new Mesh("Quad",
        [new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f)], [0, 1, 2, 0, 2, 3],
        uvs: [new(0, 0), new(0, 1), new(1, 1), new(1, 0)]));

    /// <summary>Diameter 1, around the origin.</summary>
    public static Mesh Sphere => LazySphere.Value;
    /// <summary>Diameter 1 and height 2, around the origin.</summary>
    public static Mesh Cylinder => LazyCylinder.Value;
    /// <summary>Radius 1 and height 1, standing on the origin.</summary>
    public static Mesh Cone => LazyCone.Value;
    /// <summary>1 × 1, lying on the ground, seen from above.</summary>
    public static Mesh Quad => LazyQuad.Value;

    /// <summary>A flat strip along points on the ground.</summary>
    public static Mesh Ribbon(IReadOnlyList<Vector3> points, float width, bool closed)
    {
        // Each point yields two vertices, at 2i and 2i + 1, one on either side of the path. No
        // points give an empty mesh.
        var count = points.Count;
        var positions = new Vector3[count * 2];
        var indices = new List<int>();
        for (var i = 0; i < count; i++)
        {
            // A closed path wraps round to its other end. An open one repeats its end point, so
            // that direction comes out as zero.
            var before = points[closed ? (i + count - 1) % count : Math.Max(i - 1, 0)];
            var after = points[closed ? (i + 1) % count : Math.Min(i + 1, count - 1)];
            var (into, outOf) = (Flat(points[i] - before), Flat(after - points[i]));
            var along = Flat(into + outOf);
            var side = new Vector3(along.Z, 0, -along.X);
            // Dot(along, outOf) is the cosine of half the turn. At a right angle it is about 0.71,
            // so the vertices move out to 1.41 times half the width. The floor of 0.4 limits
            // spikes at sharp turns to 2.5 times. Without a direction on one side there is no
            // corner, hence 1.
            var corner = into == default || outOf == default ? 1 : MathF.Max(Vector3.Dot(along, outOf), 0.4f);   // keeps the width round corners
            positions[i * 2] = points[i] - side * (width / 2 / corner);
            positions[i * 2 + 1] = points[i] + side * (width / 2 / corner);
            // The last point of an open path starts no segment; in a closed one, b wraps to 0 and
            // joins the end to the beginning.
            if (!closed && i == count - 1)
                continue;
            var (a, b) = (i * 2, (i + 1) % count * 2);
            // Both triangles wind the same way as the quad's, facing up.
            indices.AddRange([a, b, a + 1, a + 1, b, b + 1]);
        }
        return new Mesh("Ribbon", positions, [.. indices]);

        // Drops the height, so slopes don't narrow the strip. Points that coincide on the ground
        // give zero, where normalizing would give NaN.
        static Vector3 Flat(Vector3 v)
        {
            v.Y = 0;
            return v.LengthSquared() > 1e-12f ? Vector3.Normalize(v) : default;
        }
    }

    private static Mesh MakeSphere(int columns, int rows)
    {
        var (positions, normals, uvs) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>());
        var indices = new List<int>();
        for (var row = 0; row <= rows; row++)
        {
            // The last column repeats the first one's place, because the seam needs u = 0 on one
            // side and u = 1 on the other. With 24 columns a row has 25 vertices.
            for (var column = 0; column <= columns; column++)
            {
                var (up, round) = (MathF.PI * row / rows, MathF.Tau * column / columns);
                var normal = new Vector3(MathF.Sin(up) * MathF.Cos(round), MathF.Cos(up), MathF.Sin(up) * MathF.Sin(round));
                positions.Add(normal / 2);
                normals.Add(normal);
                uvs.Add(new(column / (float)columns, row / (float)rows));
                if (row == rows || column == columns)
                    continue;
                // The vertex below lies one whole row further on: with 24 columns, vertex 25 has
                // 50 beneath it.
                var a = row * (columns + 1) + column;
                var below = a + columns + 1;
                indices.AddRange([a, a + 1, below, a + 1, below + 1, below]);
            }
        }
        return new Mesh("Sphere", [.. positions], [.. indices], [.. normals], uvs: [.. uvs]);
    }

    private static Mesh MakeCylinder(int columns)
    {
        var (positions, normals, indices) = (new List<Vector3>(), new List<Vector3>(), new List<int>());
        for (var column = 0; column <= columns; column++)
        {
            var round = MathF.Tau * column / columns;
            var side = new Vector3(MathF.Cos(round), 0, MathF.Sin(round));
            // Every rim place is stored twice, for the wall and for the cap. Shared vertices would
            // blend the two normals and round off the edge.
            positions.AddRange([side / 2 - Vector3.UnitY, side / 2 + Vector3.UnitY, side / 2 - Vector3.UnitY, side / 2 + Vector3.UnitY]);
            normals.AddRange([side, side, -Vector3.UnitY, Vector3.UnitY]);
            if (column == columns)
                continue;
            var a = column * 4;
            indices.AddRange([a, a + 1, a + 4, a + 4, a + 1, a + 5]);
            // The caps are fans from vertex 2 at the bottom and vertex 3 at the top; the triangles
            // touching that vertex's own column twice have no area.
            indices.AddRange([2, a + 2, a + 6, 3, a + 7, a + 3]);
        }
        return new Mesh("Cylinder", [.. positions], [.. indices], [.. normals]);
    }

    private static Mesh MakeCone(int columns)
    {
        // The last vertex is never assigned: it stays at the origin and serves as the centre of
        // the base.
        var positions = new Vector3[columns + 2];
        var indices = new List<int>();
        for (var i = 0; i < columns; i++)
            positions[i] = new(MathF.Cos(MathF.Tau * i / columns), 0, MathF.Sin(MathF.Tau * i / columns));
        positions[columns] = Vector3.UnitY;
        // Each step adds one side triangle up to the tip and one of the base. The modulo leads the
        // last step back to vertex 0.
        for (var i = 1; i <= columns; i++)
            indices.AddRange([i - 1, columns, i % columns, i % columns, columns + 1, i - 1]);
        return new Mesh("Cone", positions, [.. indices]);
    }
}
