using System.Numerics;

namespace Game.Content;

/// <summary>Triangles sorted into a tree of boxes, to find quickly what a ray hits.</summary>
internal sealed class RayMesh
{
    private readonly List<Triangle> triangles;
    private readonly List<Node> nodes = [];

    /// <summary>A box with either two children (First, First + 1 in the list of nodes; Count 0) or some triangles.</summary>
    private record struct Node(Vector3 Min, Vector3 Max, int First, int Count);

    public RayMesh(Mesh mesh)
    {
        triangles = [.. mesh.Triangles];
        nodes.Add(default);
        if (triangles.Count > 0)
            Build(0, 0, triangles.Count);
    }

    /// <summary>The distance to the first hit, or the given longest distance.</summary>
    public float Hit(Vector3 from, Vector3 way, float longest)
    {
        if (triangles.Count == 0)
            return longest;
        var inverse = Vector3.One / way;
        Span<int> stack = stackalloc int[64];
        var depth = 0;
        stack[depth++] = 0;
        while (depth > 0)
        {
            var node = nodes[stack[--depth]];
            Vector3 a = (node.Min - from) * inverse, b = (node.Max - from) * inverse;
            Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
            var enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
            var leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
            if (leave < 0 || enter > leave || enter > longest)
                continue;
            if (node.Count == 0)
            {
                stack[depth++] = node.First;
                stack[depth++] = node.First + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                longest = Cross(triangles[i], from, way, longest);
        }
        return longest;
    }

    private static float Cross(in Triangle t, Vector3 from, Vector3 way, float longest)
    {
        Vector3 ab = t.B.At - t.A.At, ac = t.C.At - t.A.At;
        var p = Vector3.Cross(way, ac);
        var det = Vector3.Dot(ab, p);
        if (MathF.Abs(det) < 1e-12f)
            return longest;
        var s = from - t.A.At;
        var u = Vector3.Dot(s, p) / det;
        var q = Vector3.Cross(s, ab);
        var v = Vector3.Dot(way, q) / det;
        var distance = Vector3.Dot(ac, q) / det;
        return u < 0 || v < 0 || u + v > 1 || distance < 0 ? longest : MathF.Min(longest, distance);
    }

    private void Build(int node, int first, int count)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = first; i < first + count; i++)
        {
            var t = triangles[i];
            min = Vector3.Min(min, Vector3.Min(t.A.At, Vector3.Min(t.B.At, t.C.At)));
            max = Vector3.Max(max, Vector3.Max(t.A.At, Vector3.Max(t.B.At, t.C.At)));
        }
        if (count <= 6)
        {
            nodes[node] = new(min, max, first, count);
            return;
        }
        var size = max - min;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        triangles.Sort(first, count, Comparer<Triangle>.Create((a, b) =>
            (a.A.At[axis] + a.B.At[axis] + a.C.At[axis]).CompareTo(b.A.At[axis] + b.B.At[axis] + b.C.At[axis])));
        var children = nodes.Count;
        nodes.Add(default);
        nodes.Add(default);
        nodes[node] = new(min, max, children, 0);
        Build(children, first, count / 2);
        Build(children + 1, first + count / 2, count - count / 2);
    }
}
