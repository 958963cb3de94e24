using System.Numerics;

namespace Game.Content;

/// <summary>Bakes soft shadow into the colours: dark creases, bright edges, a breath of earth near the ground.</summary>
internal static class Shading
{
    private const int Rays = 56;

    /// <summary>What is left of the light in a deep crease: cool and violet, so that warm colours stay rich.</summary>
    private static readonly Vector3 Shadow = new(0.42f, 0.36f, 0.44f);

    private static readonly Vector3[] Directions = Sphere(Rays);

    public static void Bake(Model model)
    {
        var solid = new Dictionary<string, RayMesh>();
        var baked = new List<Mesh>();
        foreach (var part in model.Parts)
        {
            if (!solid.TryGetValue(part.Set, out var around))
            {
                var together = new Mesh();
                foreach (var other in model.Parts.Where(other => other.Set.Length == 0 || other.Set == part.Set))
                    together.Add(other.Mesh);
                solid[part.Set] = around = new(together);
            }
            baked.Add(part.Glow > 0 ? part.Mesh : Shade(part.Mesh, around, model));
        }
        for (var i = 0; i < baked.Count; i++)
            model.Parts[i] = model.Parts[i] with { Mesh = baked[i] };
    }

    private static Mesh Shade(Mesh mesh, RayMesh around, Model model)
    {
        var normals = Normals.Of(mesh, 60);
        var known = new Dictionary<(Vector3, Vector3), float>();
        var result = new Mesh();
        for (var i = 0; i < mesh.Triangles.Count; i++)
        {
            var t = mesh.Triangles[i];
            Corner Lit(Corner corner, Vector3 normal)
            {
                // Looked at a little inside the face, so that corners in a wall are not judged from within the wall.
                var at = corner.At * 0.97f + (t.A.At + t.B.At + t.C.At) * 0.01f;
                if (!known.TryGetValue((corner.At, normal), out var light))
                    known[(corner.At, normal)] = light = Openness(at, normal, around, model);
                return corner with { Colour = corner.Colour * Vector3.Lerp(Shadow, new(1.04f), light) };
            }
            result.Triangles.Add(t with
            {
                A = Lit(t.A, normals[i * 3]),
                B = Lit(t.B, normals[i * 3 + 1]),
                C = Lit(t.C, normals[i * 3 + 2]),
            });
        }
        return result;
    }

    /// <summary>The share of the half-space above a surface from which light can come.</summary>
    private static float Openness(Vector3 at, Vector3 normal, RayMesh around, Model model)
    {
        var open = 0f;
        var whole = 0f;
        var start = at + normal * model.ShadeLift;
        foreach (var way in Directions)
        {
            var facing = Vector3.Dot(way, normal);
            if (facing <= 0.05f)
                continue;
            // Light falls mostly from above.
            var weight = facing * (1.15f + way.Y);
            whole += weight;
            var hit = around.Hit(start, way, model.ShadeReach);
            if (model.OnGround && way.Y < 0 && start.Y > 0)
                hit = MathF.Min(hit, MathF.Max(-start.Y / way.Y, model.ShadeReach * 0.25f));
            open += weight * MathF.Min(hit / model.ShadeReach, 1);
        }
        return whole > 0 ? open / whole : 1;
    }

    /// <summary>Ways evenly spread in all directions.</summary>
    public static Vector3[] Sphere(int count)
    {
        var ways = new Vector3[count];
        for (var i = 0; i < ways.Length; i++)
        {
            var y = 1 - (i + 0.5f) * 2 / ways.Length;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            var r = MathF.Sqrt(1 - y * y);
            ways[i] = new(cos * r, y, sin * r);
        }
        return ways;
    }
}
