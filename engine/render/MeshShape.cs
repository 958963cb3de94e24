using System.Numerics;

namespace Game.Engine;

/// <summary>What meshes that differ only in colour share.</summary>
internal sealed class MeshShape
{
    public required Vector3[] Positions { get; init; }
    public required Vector3[] Normals { get; init; }
    public required int[] Indices { get; init; }
    public required MeshPart[] Parts { get; init; }
    public required Bounds Bounds { get; init; }
    public Vector2[]? Uvs { get; init; }
    /// <summary>Four joint numbers a vertex, one byte each.</summary>
    public uint[]? Joints { get; init; }
    /// <summary>Four weights a vertex, one byte each, together 255.</summary>
    public uint[]? Weights { get; init; }

    public GpuShape? Gpu { get; set; }

    public static Vector3[] ComputeNormals(Vector3[] positions, int[] indices)
    {
        var normals = new Vector3[positions.Length];
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);   // as long as twice the area
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }
        for (var i = 0; i < normals.Length; i++)
            normals[i] = normals[i].LengthSquared() > 1e-20f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
        return normals;
    }
}
