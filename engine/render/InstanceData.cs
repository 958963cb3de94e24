using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Engine;

/// <summary>What the shaders read for each drawn copy of a mesh.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct InstanceData
{
    public const int Size = 80;

    /// <summary>The first three columns of the world matrix: world x = dot(X, (point, 1)).</summary>
    public Vector4 X, Y, Z;
    /// <summary>Gamma-encoded; alpha is the opacity.</summary>
    public Color Colour;
    /// <summary>First texel of the joints, sway, glow, receives shadow.</summary>
    public Vector4 More;

    public void Place(in Matrix4x4 world)
    {
        X = new(world.M11, world.M21, world.M31, world.M41);
        Y = new(world.M12, world.M22, world.M32, world.M42);
        Z = new(world.M13, world.M23, world.M33, world.M43);
    }
}
