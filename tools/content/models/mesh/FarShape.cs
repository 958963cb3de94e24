using System.Numerics;

namespace Game.Content;

/// <summary>Copies of a part for far away, with as few triangles as the eye lets pass.</summary>
internal static class FarShape
{
    /// <summary>Of figures: colours nearer to each other than this become one; more so in copies that are small on the screen.</summary>
    private const float SameColour = 0.14f, SameByError = 2.4f;

    /// <param name="error">How wrong the copy may look, in metres.</param>
    public static Part Of(Part part, Rig? rig, float error) => Of(part, rig, error, SameColour, SameColour + SameByError * error);

    /// <summary>The same for a wall or roof: large even faces show each difference in colour.</summary>
    public static Part OfHouse(Part part, float error) => Of(part, null, error, 0.05f, 0.05f + error) with { Crease = part.Crease };

    private static Part Of(Part part, Rig? rig, float error, float sameAcross, float sameAround)
    {
        var points = new List<Vector3>();
        var pointOf = new Dictionary<(int, int, int), int>();
        int Point(Vector3 at)
        {
            var place = ((int)MathF.Round(at.X * 5000), (int)MathF.Round(at.Y * 5000), (int)MathF.Round(at.Z * 5000));
            if (!pointOf.TryGetValue(place, out var point))
            {
                pointOf[place] = point = points.Count;
                points.Add(at);
            }
            return point;
        }
        var triangles = new List<Triangle>();
        var faces = new List<(int A, int B, int C)>();
        foreach (var t in part.Mesh.Triangles)
        {
            var face = (A: Point(t.A.At), B: Point(t.B.At), C: Point(t.C.At));
            if (face.A == face.B || face.B == face.C || face.C == face.A)
                continue;
            faces.Add(face);
            triangles.Add(t);
        }

        var skin = Skin(part, rig, points, faces, triangles);
        // Half of what may be wrong is left for the colours and for what the movement adds.
        var allowed = error * 0.5;
        var (kept, left, sources) = Simplifier.Reduce(points, faces, 0, allowed * allowed, Lines(points, faces, triangles, sameAcross), (a, b, length, wrong, weight) =>
        {
            // Where joints bend, the points between them must stay.
            var apart = length * 0.3f * Vector4.Distance(skin[a], skin[b]);
            return Math.Max(wrong, 0) / weight + apart * apart;
        });
        return part with { Mesh = Painted(kept, left, sources, triangles, Large(kept, left, error), sameAround), Crease = 180, Whole = null };
    }

    /// <summary>The pull of the joints on each point, folded into four numbers: near ones differ, that is enough.</summary>
    private static Vector4[] Skin(Part part, Rig? rig, List<Vector3> points, List<(int A, int B, int C)> faces, List<Triangle> triangles)
    {
        var skin = new Vector4[points.Count];
        if (rig == null)
            return skin;
        var bone = new int[points.Count];
        for (var i = 0; i < faces.Count; i++)
            foreach (var p in (ReadOnlySpan<int>)[faces[i].A, faces[i].B, faces[i].C])
                bone[p] = triangles[i].Bone + 1;
        var among = part.Joints?.Select(name => rig[name]).ToArray();
        for (var i = 0; i < skin.Length; i++)
            foreach (var (joint, weight) in bone[i] > 0 ? [(bone[i] - 1, 1f)] : rig.Weights(points[i], among))
                skin[i][joint % 4] += weight;
        return skin;
    }

    /// <summary>The borders of open sheets and of colours.</summary>
    private static IEnumerable<(int A, int B, Quadric Plane)> Lines(List<Vector3> points, List<(int A, int B, int C)> faces, List<Triangle> triangles, float same)
    {
        var beyond = new Dictionary<(int, int), Vector3>();
        for (var i = 0; i < faces.Count; i++)
        {
            var (a, b, c) = faces[i];
            var colour = Middle(triangles[i]);
            beyond[(a, b)] = beyond[(b, c)] = beyond[(c, a)] = colour;
        }
        for (var i = 0; i < faces.Count; i++)
        {
            var (a, b, c) = faces[i];
            var normal = Vector3.Normalize(triangles[i].Normal);
            foreach (var (from, to) in new[] { (a, b), (b, c), (c, a) })
            {
                var open = !beyond.TryGetValue((to, from), out var other);
                var contrast = open ? 1 : Math.Clamp(Vector3.Distance(other, Middle(triangles[i])) - same, 0, 0.5f);
                var along = points[to] - points[from];
                if (contrast > 0)
                    yield return (from, to, Quadric.Plane(Vector3.Normalize(Vector3.Cross(along, normal)), points[from], contrast * along.LengthSquared()));
            }
        }
    }

    private static Vector3 Middle(Triangle t) => (t.A.Colour + t.B.Colour + t.C.Colour) / 3;

    /// <summary>Which points belong to pieces that are large enough to be seen.</summary>
    private static bool[] Large(List<Vector3> points, List<(int A, int B, int C)> faces, float error)
    {
        var leader = Enumerable.Range(0, points.Count).ToArray();
        int Leader(int p)
        {
            while (leader[p] != p)
                p = leader[p] = leader[leader[p]];
            return p;
        }
        foreach (var (a, b, c) in faces)
            leader[Leader(a)] = leader[Leader(b)] = Leader(c);
        var boxes = new Dictionary<int, (Vector3 Min, Vector3 Max)>();
        for (var i = 0; i < points.Count; i++)
        {
            var box = boxes.GetValueOrDefault(Leader(i), (new(float.MaxValue), new(float.MinValue)));
            boxes[Leader(i)] = (Vector3.Min(box.Item1, points[i]), Vector3.Max(box.Item2, points[i]));
        }
        return [.. Enumerable.Range(0, points.Count).Select(i => Vector3.Distance(boxes[Leader(i)].Min, boxes[Leader(i)].Max) > error)];
    }

    /// <summary>Gives the faces that are left their colours back; alike ones at the same point become one, which spares vertices.</summary>
    private static Mesh Painted(List<Vector3> points, List<(int A, int B, int C)> faces, List<int> sources, List<Triangle> triangles, bool[] seen, float alike)
    {
        var shades = new List<(Vector3 Sum, int Count)>[points.Count];
        int Shade(int point, Vector3 colour)
        {
            var known = shades[point] ??= [];
            var same = known.FindIndex(shade => Vector3.Distance(shade.Sum / shade.Count, colour) < alike);
            if (same < 0)
            {
                known.Add((colour, 1));
                return known.Count - 1;
            }
            known[same] = (known[same].Sum + colour, known[same].Count + 1);
            return same;
        }
        var chosen = new List<(int A, int B, int C)>();
        for (var i = 0; i < faces.Count; i++)
        {
            var (t, (a, b, c)) = (triangles[sources[i]], faces[i]);
            chosen.Add((Shade(a, t.A.Colour), Shade(b, t.B.Colour), Shade(c, t.C.Colour)));
        }
        var mesh = new Mesh();
        for (var i = 0; i < faces.Count; i++)
        {
            var (a, b, c) = faces[i];
            if (!seen[a])
                continue;
            Corner At(int point, int shade) => new(points[point], shades[point][shade].Sum / shades[point][shade].Count);
            mesh.Triangles.Add(new(At(a, chosen[i].A), At(b, chosen[i].B), At(c, chosen[i].C), triangles[sources[i]].Bone));
        }
        return mesh;
    }
}
