using System.Numerics;

namespace Game.Content;

/// <summary>Finds what nobody can see: skin under clothes, the inner sides of far-away robes.</summary>
internal static class Sight
{
    /// <summary>Farther out than this nothing counts as a cover: it may move away.</summary>
    private const float Close = 0.3f;

    /// <summary>A triangle is looked at in so many steps along each edge.</summary>
    private const int Grain = 4;

    private static readonly Vector3[] Ways = Shading.Sphere(90);

    /// <summary>Leaves out what is covered by other parts, or by clothes as long as they are worn.</summary>
    public static List<Part> Uncovered(Model model)
    {
        var parts = new List<Part>();
        var bareParts = new List<Part>();   // last: a set is named after its first part
        foreach (var part in model.Parts)
        {
            var cover = Solid(model.Parts.Where(other => other != part && (other.Set.Length == 0 || other.Set == part.Set)));
            var covered = Covered(part.Mesh, cover);
            var open = new Mesh();
            open.Triangles.AddRange(part.Mesh.Triangles.Where((_, i) => !covered[i]));
            if (part.Set.Length > 0 || model.Wardrobe is not { } wardrobe)
            {
                parts.Add(part with { Mesh = open, Whole = part.Mesh });
                continue;
            }
            var hidden = wardrobe.Over.Select(set => Covered(open, Solid(model.Parts.Where(other => other.Set == set)))).ToArray();
            covered = [.. open.Triangles.Select((_, i) => hidden.All(under => under[i]))];
            var (always, bare) = (new Mesh(), new Mesh());
            // The pieces overlap by one row, so that no gap opens between them when they are simplified.
            var under = open.Triangles.Where((_, i) => covered[i]).SelectMany(t => (IEnumerable<Vector3>)[t.A.At, t.B.At, t.C.At]).ToHashSet();
            for (var i = 0; i < covered.Length; i++)
            {
                var t = open.Triangles[i];
                if (!covered[i])
                    always.Triangles.Add(t);
                if (covered[i] || under.Contains(t.A.At) || under.Contains(t.B.At) || under.Contains(t.C.At))
                    bare.Triangles.Add(t);
            }
            parts.Add(part with { Mesh = always, Whole = part.Mesh });
            if (under.Count > 0)
                bareParts.Add(part with { Name = "Bare" + part.Name, Mesh = bare, Whole = part.Mesh, Set = wardrobe.Under });
        }
        return [.. parts, .. bareParts];
    }

    /// <summary>The parts without what is only seen from close by. What hangs loose may turn its inside out.</summary>
    /// <param name="tumbles">May lie on its back: the belly is seen as well.</param>
    public static List<Part> FromAfar(IReadOnlyList<Part> parts, bool tumbles = false)
    {
        var solid = parts.Select(part => part.Set).Distinct().ToDictionary(set => set, set => Solid(parts.Where(part => part.Set.Length == 0 || part.Set == set)));
        return [.. parts.Select(part =>
        {
            var seen = new Mesh();
            seen.Triangles.AddRange(part.Mesh.Triangles.Where(t => part.Joints != null || FromAfar(t, solid[part.Set], tumbles || part.Swung)));
            return part with { Mesh = seen };
        })];
    }

    /// <summary>What somebody can see who walks around a building or looks down on it.</summary>
    public static List<Part> FromAround(Model model)
    {
        var solid = Solid(model.Parts);
        var (min, max) = model.Parts.Aggregate(new Mesh(), (all, part) => all.Add(part.Mesh)).Bounds();
        return [.. model.Parts.Select(part =>
        {
            var seen = new Mesh();
            seen.Triangles.AddRange(part.Mesh.Triangles.AsParallel().AsOrdered().Where(t => IsSeen(t)));
            return part with { Mesh = seen, Whole = part.Mesh };
        })];

        bool IsSeen(Triangle t)
        {
            var normal = Vector3.Normalize(t.Normal);
            for (var i = 0; i <= Grain; i++)
                for (var j = 0; j <= Grain - i; j++)
                {
                    // Not quite at the corners, where other parts touch.
                    var (a, b) = (0.02f + 0.94f * i / Grain, 0.02f + 0.94f * j / Grain);
                    var at = t.A.At * a + t.B.At * b + t.C.At * (1 - a - b) + normal * 0.001f;
                    foreach (var way in Ways)
                    {
                        if (Vector3.Dot(way, normal) <= 0.02f)
                            continue;
                        // To where the ray leaves the space of the house. Nobody looks out of the ground.
                        var (x, y, z) = (Out(at.X, way.X, min.X, max.X), Out(at.Y, way.Y, float.MinValue, max.Y), Out(at.Z, way.Z, min.Z, max.Z));
                        var length = MathF.Min(x, MathF.Min(y, z));
                        if (at.Y + way.Y * length >= 0 && solid.IsFree(at, way, length))
                            return true;
                    }
                }
            return false;
        }

        static float Out(float at, float way, float min, float max) => way > 0 ? (max - at) / way : way < 0 ? (min - at) / way : float.MaxValue;
    }

    private static RayMesh Solid(IEnumerable<Part> parts) => new(parts.Aggregate(new Mesh(), (all, part) => all.Add(part.Mesh)));

    /// <summary>Which triangles of a mesh lie under a cover that moves with them.</summary>
    private static bool[] Covered(Mesh mesh, RayMesh cover)
    {
        var normals = Normals.Of(mesh, 60);
        return [.. mesh.Triangles.Select((t, i) =>
        {
            var middle = (t.A.At + t.B.At + t.C.At) / 3;
            return Hidden(middle, t.Normal) && Hidden(t.A.At, normals[i * 3]) && Hidden(t.B.At, normals[i * 3 + 1]) && Hidden(t.C.At, normals[i * 3 + 2]);
        })];

        bool Hidden(Vector3 at, Vector3 normal) => !Escapes(at, Vector3.Normalize(normal), cover, 0.5f, -1, Close);
    }

    /// <summary>Whether a triangle can be seen by someone who stands at some distance.</summary>
    private static bool FromAfar(Triangle t, RayMesh all, bool tumbles)
    {
        var normal = Vector3.Normalize(t.Normal);
        foreach (var at in (ReadOnlySpan<Vector3>)[(t.A.At + t.B.At + t.C.At) / 3, (t.A.At * 4 + t.B.At + t.C.At) / 6, (t.A.At + t.B.At * 4 + t.C.At) / 6, (t.A.At + t.B.At + t.C.At * 4) / 6])
            if (Escapes(at, normal, all, 0.15f, tumbles ? -1 : -0.1f, 20))
                return true;
        return false;
    }

    private static bool Escapes(Vector3 at, Vector3 normal, RayMesh solid, float facing, float lowest, float reach)
    {
        at += normal * 0.002f;
        foreach (var way in Ways)
            if (way.Y >= lowest && Vector3.Dot(way, normal) > facing && solid.IsFree(at, way, reach))
                return true;
        return false;
    }
}
