/*
 * Gathers face normals by rounded place, then sums for each corner those within the crease angle
 * of its own face.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Normals for every corner: round across flat edges, sharp across steep ones.</summary>
internal static class Normals
{
    /// <param name="whole">The surface of which the mesh is a piece: its edge is shaded as if it went on.</param>
    public static Vector3[] Of(Mesh mesh, float creaseDegrees, Mesh? whole = null)
    {
        var around = new Dictionary<(int, int, int), List<Vector3>>();
        foreach (var t in (whole ?? mesh).Triangles)
            foreach (var corner in (ReadOnlySpan<Corner>)[t.A, t.B, t.C])
            {
                if (!around.TryGetValue(Place(corner.At), out var list))
                    around[Place(corner.At)] = list = new(6);
                // Left unnormalised: its length is twice the face's area, so larger faces pull the
                // sum harder.
                list.Add(t.Normal);
            }
        var limit = MathF.Cos(Turns.Radians(creaseDegrees));
        var triangles = mesh.Triangles;
        // Three per triangle, in the order A, B, C; Mesh.Belly indexes them so.
        var normals = new Vector3[triangles.Count * 3];
        for (var i = 0; i < triangles.Count; i++)
        {
            var own = Vector3.Normalize(triangles[i].Normal);
            for (var c = 0; c < 3; c++)
            {
                var corner = c == 0 ? triangles[i].A : c == 1 ? triangles[i].B : triangles[i].C;
                var sum = Vector3.Zero;
                // The lookup throws if whole has no corner at this place.
                foreach (var normal in around[Place(corner.At)])
                    if (Vector3.Dot(own, normal) >= limit * normal.Length())
                        sum += normal;
                // Opposite faces can cancel out at 180 degrees; the face's own normal then stands
                // in.
                normals[i * 3 + c] = sum.LengthSquared() > 1e-20f ? Vector3.Normalize(sum) : own;
            }
        }
        return normals;
    }

    /// <summary>
    /// Steps of 1/5000: 1.00004 and 1 both give 5000, so they share normals.
    /// </summary>
    private static (int, int, int) Place(Vector3 at) =>
        ((int)MathF.Round(at.X * 5000), (int)MathF.Round(at.Y * 5000), (int)MathF.Round(at.Z * 5000));
}
