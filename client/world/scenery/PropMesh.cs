using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Makes models cheap enough for thousands of copies. Models bring a vertex for each facet that meets in a corner; the
/// scenery's shader finds the facets by itself, so one vertex a corner is enough: a fifth of them.
/// </summary>
internal static class PropMesh
{
    /// <param name="blades">Grass takes the light of the ground it grows from, or it would flicker.</param>
    public static Mesh Weld(Mesh mesh, bool blades)
    {
        var welded = WeldOne(mesh, blades);
        welded.Coarser = [.. mesh.Coarser.Select(level => (WeldOne(level.Mesh, blades), level.Error))];
        return welded;
    }

    private static Mesh WeldOne(Mesh mesh, bool blades)
    {
        var corners = new Dictionary<(Vector3, uint), int>();
        var (positions, normals, colours) = (new List<Vector3>(), new List<Vector3>(), new List<Vector4>());
        var indices = new int[mesh.Indices.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            var source = mesh.Indices[i];
            var colour = mesh.Colours?[source] ?? uint.MaxValue;
            var key = (mesh.Positions[source], MaterialOf(colour));
            if (!corners.TryGetValue(key, out var corner))
            {
                corners[key] = corner = positions.Count;
                positions.Add(mesh.Positions[source]);
                normals.Add(default);
                colours.Add(default);
            }
            normals[corner] += blades ? Vector3.UnitY : mesh.Normals[source];
            colours[corner] += new Vector4(colour & 255, colour >> 8 & 255, colour >> 16 & 255, 255);
            indices[i] = corner;
        }
        return new Mesh(mesh.Name, [.. positions], indices,
            [.. normals.Select(normal => normal.LengthSquared() > 1e-6f ? Vector3.Normalize(normal) : Vector3.UnitY)],
            [.. colours.Select(sum => new Color(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W).Packed)],
            parts: [.. mesh.Parts]);
    }

    /// <summary>Bark and leaves meet in corners too: which of the channels is strongest tells them apart.</summary>
    private static uint MaterialOf(uint colour)
    {
        var (r, g, b) = (colour & 255, colour >> 8 & 255, colour >> 16 & 255);
        return g > r ? 1u : r > 2 * g ? 2u : b > r ? 3u : 0;
    }
}
