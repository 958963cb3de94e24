using System.Numerics;

namespace Game.Content;

/// <summary>Turns in degrees about X, then Y, then Z, and other small mathematics.</summary>
internal static class Turns
{
    public static Quaternion Of(float x, float y, float z) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Radians(z)) *
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, Radians(y)) *
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, Radians(x));

    public static Quaternion Of(Vector3 degrees) => Of(degrees.X, degrees.Y, degrees.Z);

    public static Matrix4x4 Matrix(float x, float y, float z) => Matrix4x4.CreateFromQuaternion(Of(x, y, z));

    public static float Radians(float degrees) => degrees * MathF.PI / 180;

    /// <summary>The turn that carries +Z to one direction and +Y as near as possible to another.</summary>
    public static Quaternion Facing(Vector3 forward, Vector3 up)
    {
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-6f ? Vector3.Normalize(Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, z)) : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(
            new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    public static float Smooth(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
