using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Engine;

/// <summary>What all shaders know of the view that is drawn: the block "Frame" of Common.glsl, field by field.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameData
{
    public Matrix4x4 ViewProjection;
    public Matrix4x4 FromClip;
    public Matrix4x4 NearShadow, FarShadow;
    /// <summary>W: seconds, for wind and clouds.</summary>
    public Vector4 Camera;
    /// <summary>Towards the light; W: shadow strength.</summary>
    public Vector4 Sun;
    /// <summary>W: metres of a shadow texel in the near map, 0 without shadows.</summary>
    public Vector4 SunColour;
    public Vector4 Ambient;
    public Vector4 FogCentre;
    /// <summary>Start, 1 / (end − start), on.</summary>
    public Vector4 FogRange;
    public Vector4 FogColour;
    public Vector4 Zenith, Horizon, Glow;
    public Vector4 Lamp0, Lamp1, Lamp2, Lamp3;
    public Vector4 LampColour0, LampColour1, LampColour2, LampColour3;
}
