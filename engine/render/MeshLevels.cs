using System.Numerics;

namespace Game.Engine;

/// <summary>
/// Coarser copies of a mesh for far away. Vertices that fall into one cell of a grid become one, so a copy is
/// never wrong by more than its cell, and nothing is seen of it while a cell is smaller than a few pixels.
/// </summary>
internal static class MeshLevels
{
    /// <summary>Cells as a part of the mesh's height, fine to coarse.</summary>
    private static readonly float[] Cells = [1 / 64f, 1 / 40f, 1 / 25f, 1 / 15f, 1 / 9f];

    public static (Mesh Mesh, float Cell)[] Make(Mesh mesh, int worthwhile)
    {
        var levels = new List<(Mesh, float)>();
        var size = mesh.Bounds.Size;
        var reach = MathF.Max(size.Y, MathF.Max(size.X, size.Z));
        var triangles = mesh.Indices.Length / 3;
        foreach (var part in Cells)
        {
            if (triangles < worthwhile)
                break;
            var coarse = Simplify(mesh, part * reach);
            if (coarse.Indices.Length / 3 > triangles * 0.7f)
                continue;
            triangles = coarse.Indices.Length / 3;
            levels.Add((coarse, part * reach));
        }
        return [.. levels];
    }

    private static Mesh Simplify(Mesh mesh, float cell)
    {
        var source = mesh.shape;
        var cells = new Dictionary<(int, int, int), int>();
        var places = new List<(Vector3 Sum, int Count)>();
        // All corners of a cell share its place, so that no gaps open; each colour and joint in it keeps a vertex of its own.
        var vertices = new Dictionary<(int Cell, uint Colour, uint Joint), int>();
        var vertexOf = new int[source.Positions.Length];
        var sums = new List<Sum>();
        for (var i = 0; i < vertexOf.Length; i++)
        {
            var at = source.Positions[i] / cell;
            var key = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), (int)MathF.Floor(at.Z));
            if (!cells.TryGetValue(key, out var place))
            {
                cells[key] = place = places.Count;
                places.Add(default);
            }
            places[place] = (places[place].Sum + source.Positions[i], places[place].Count + 1);
            var colour = mesh.Colours?[i] ?? uint.MaxValue;
            var kind = (place, colour & 0xC0C0C0, source.Joints == null ? 0 : source.Joints[i] & 255);
            if (!vertices.TryGetValue(kind, out var vertex))
            {
                vertices[kind] = vertex = sums.Count;
                sums.Add(new() { First = i, Cell = place });
            }
            vertexOf[i] = vertex;
            sums[vertex].Add(source.Normals[i], colour);
        }

        var indices = new List<int>();
        var parts = new MeshPart[source.Parts.Length];
        var known = new HashSet<(int, int, int)>();
        for (var part = 0; part < parts.Length; part++)
        {
            var start = indices.Count;
            var (first, count) = source.Parts[part];
            for (var i = first; i < first + count; i += 3)
            {
                var (a, b, c) = (vertexOf[source.Indices[i]], vertexOf[source.Indices[i + 1]], vertexOf[source.Indices[i + 2]]);
                if (sums[a].Cell == sums[b].Cell || sums[b].Cell == sums[c].Cell || sums[c].Cell == sums[a].Cell)
                    continue;
                // The same corner first, so that equal triangles are recognised.
                while (a > b || a > c)
                    (a, b, c) = (b, c, a);
                if (known.Add((a, b, c)))
                    indices.AddRange([a, b, c]);
            }
            parts[part] = new(start, indices.Count - start);
        }

        return new Mesh(mesh.Name, [.. sums.Select(sum => places[sum.Cell].Sum / places[sum.Cell].Count)], [.. indices],
            [.. sums.Select(sum => sum.Normal.LengthSquared() > 1e-8f ? Vector3.Normalize(sum.Normal) : source.Normals[sum.First])],
            [.. sums.Select(sum => sum.Colour)],
            source.Uvs == null ? null : [.. sums.Select(sum => source.Uvs[sum.First])], parts,
            source.Joints == null ? null : [.. sums.Select(sum => source.Joints[sum.First])],
            source.Weights == null ? null : [.. sums.Select(sum => source.Weights[sum.First])]);
    }

    private sealed class Sum
    {
        public int First, Cell;
        public Vector3 Normal;
        private int count;
        private Vector4 colour;

        public uint Colour => new Color(colour.X / count, colour.Y / count, colour.Z / count, colour.W / count).Packed;

        public void Add(Vector3 normal, uint packed)
        {
            count++;
            Normal += normal;
            colour += new Vector4(packed & 255, packed >> 8 & 255, packed >> 16 & 255, packed >> 24) / 255;
        }
    }
}
