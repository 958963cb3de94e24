using System.Numerics;

namespace Game.Content;

/// <summary>Normals for every corner: round across flat edges, sharp across steep ones.</summary>
internal static class Normals
{
    public static Vector3[] Of(Mesh mesh, float creaseDegrees)
    {
        var triangles = mesh.Triangles;
        var flat = new Vector3[triangles.Count];
        var around = new Dictionary<(int, int, int), List<int>>();
        for (var i = 0; i < triangles.Count; i++)
        {
            flat[i] = triangles[i].Normal;
            foreach (var corner in (ReadOnlySpan<Corner>)[triangles[i].A, triangles[i].B, triangles[i].C])
            {
                if (!around.TryGetValue(Place(corner.At), out var list))
                    around[Place(corner.At)] = list = new(6);
                list.Add(i);
            }
        }
        var limit = MathF.Cos(Turns.Radians(creaseDegrees));
        var normals = new Vector3[triangles.Count * 3];
        for (var i = 0; i < triangles.Count; i++)
        {
            var own = Vector3.Normalize(flat[i]);
            for (var c = 0; c < 3; c++)
            {
                var corner = c == 0 ? triangles[i].A : c == 1 ? triangles[i].B : triangles[i].C;
                var sum = Vector3.Zero;
                foreach (var other in around[Place(corner.At)])
                    if (other == i || Vector3.Dot(own, flat[other]) > limit * flat[other].Length())
                        sum += flat[other];
                normals[i * 3 + c] = Vector3.Normalize(sum);
            }
        }
        return normals;
    }

    private static (int, int, int) Place(Vector3 at) =>
        ((int)MathF.Round(at.X * 5000), (int)MathF.Round(at.Y * 5000), (int)MathF.Round(at.Z * 5000));
}
