/*
 * Holds position, rotation and scale, and combines them into one matrix that scales first, then
 * turns, then moves.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>Placement of a joint or node relative to its parent.</summary>
public struct Pose
{
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    public readonly Matrix4x4 Matrix() => Matrix(Position, Rotation, Scale);

    public static Matrix4x4 Matrix(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(rotation);
        // Multiplying the rows equals putting a scale matrix before the rotation, without the cost
        // of a full product.
        matrix.M11 *= scale.X;
        matrix.M12 *= scale.X;
        matrix.M13 *= scale.X;
        matrix.M21 *= scale.Y;
        matrix.M22 *= scale.Y;
        matrix.M23 *= scale.Y;
        matrix.M31 *= scale.Z;
        matrix.M32 *= scale.Z;
        matrix.M33 *= scale.Z;
        matrix.Translation = position;
        return matrix;
    }
}
