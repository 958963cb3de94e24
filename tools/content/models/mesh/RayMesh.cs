using System.Numerics;

namespace Game.Content;

/// <summary>Triangles sorted into a tree of boxes, to find quickly what a ray hits.</summary>
internal sealed class RayMesh
{
    private const int LeafSize = 4;

    private readonly Face[] faces;
    private readonly Node[] nodes;
    private int nodeCount = 1;

    /// <summary>A triangle as one corner and two edges.</summary>
    private readonly record struct Face(Vector3 A, Vector3 AB, Vector3 AC)
    {
        public Vector3 Middle => A + (AB + AC) / 3;
    }

    /// <summary>A box with either two children (First and First + 1; Count 0) or some triangles.</summary>
    private record struct Node(Vector3 Min, int First, Vector3 Max, int Count);

    public RayMesh(Mesh mesh)
    {
        faces = [.. mesh.Triangles.Select(t => new Face(t.A.At, t.B.At - t.A.At, t.C.At - t.A.At))];
        nodes = new Node[Math.Max(1, faces.Length * 2)];
        Build(0, 0, faces.Length);
    }

    /// <summary>Whether the ray hits nothing on its way. Any hit ends the search, which makes it quick.</summary>
    public bool IsFree(Vector3 from, Vector3 way, float length) => Hit(from, way, length, enough: length) >= length;

    /// <summary>The distance to the first hit, or the given longest distance.</summary>
    /// <param name="enough">A hit nearer than this need not be the first.</param>
    public float Hit(Vector3 from, Vector3 way, float longest, float enough = 0)
    {
        if (faces.Length == 0)
            return longest;
        var inverse = Vector3.One / way;
        Span<int> stack = stackalloc int[64];
        var depth = 0;
        if (Enter(nodes[0], from, inverse) < longest)
            stack[depth++] = 0;
        while (depth > 0)
        {
            ref readonly var node = ref nodes[stack[--depth]];
            if (node.Count > 0)
            {
                for (var i = node.First; i < node.First + node.Count; i++)
                    longest = Cross(faces[i], from, way, longest);
                if (longest < enough)
                    return longest;
                continue;
            }
            // The nearer box is looked into first: what it hits often spares the other.
            float first = Enter(nodes[node.First], from, inverse), second = Enter(nodes[node.First + 1], from, inverse);
            var near = first <= second ? 0 : 1;
            if (MathF.Max(first, second) < longest)
                stack[depth++] = node.First + 1 - near;
            if (MathF.Min(first, second) < longest)
                stack[depth++] = node.First + near;
        }
        return longest;
    }

    /// <summary>How far the ray runs before it enters a box; endless when it misses.</summary>
    private static float Enter(in Node node, Vector3 from, Vector3 inverse)
    {
        Vector3 a = (node.Min - from) * inverse, b = (node.Max - from) * inverse;
        Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        var enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        return enter <= MathF.Min(far.X, MathF.Min(far.Y, far.Z)) ? enter : float.PositiveInfinity;
    }

    private static float Cross(in Face face, Vector3 from, Vector3 way, float longest)
    {
        var p = Vector3.Cross(way, face.AC);
        var det = Vector3.Dot(face.AB, p);
        if (MathF.Abs(det) < 1e-12f)
            return longest;
        var scale = 1 / det;
        var s = from - face.A;
        var u = Vector3.Dot(s, p) * scale;
        if (u is < 0 or > 1)
            return longest;
        var q = Vector3.Cross(s, face.AB);
        var v = Vector3.Dot(way, q) * scale;
        var distance = Vector3.Dot(face.AC, q) * scale;
        return v < 0 || u + v > 1 || distance < 0 ? longest : MathF.Min(longest, distance);
    }

    private void Build(int node, int first, int count)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        Vector3 low = min, high = max;
        foreach (ref readonly var face in faces.AsSpan(first, count))
        {
            Vector3 b = face.A + face.AB, c = face.A + face.AC, middle = face.Middle;
            min = Vector3.Min(min, Vector3.Min(face.A, Vector3.Min(b, c)));
            max = Vector3.Max(max, Vector3.Max(face.A, Vector3.Max(b, c)));
            low = Vector3.Min(low, middle);
            high = Vector3.Max(high, middle);
        }
        if (count <= LeafSize)
        {
            nodes[node] = new(min, first, max, count);
            return;
        }
        var size = high - low;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        faces.AsSpan(first, count).Sort((a, b) => a.Middle[axis].CompareTo(b.Middle[axis]));
        var children = nodeCount;
        nodeCount += 2;
        nodes[node] = new(min, children, max, 0);
        Build(children, first, count / 2);
        Build(children + 1, first + count / 2, count - count / 2);
    }
}
