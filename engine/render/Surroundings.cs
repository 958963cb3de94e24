using System.Numerics;

namespace Game.Engine;

/// <summary>Sun, moon and sky light. These colours are linear factors, not gamma-encoded.</summary>
public sealed class Light
{
    /// <summary>The light travels along this rotation's forward direction.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.CreateFromYawPitchRoll(0.6f, 0.9f, 0);
    public Vector3 Colour { get; set; } = new(0.8f, 0.77f, 0.72f);
    public Vector3 Ambient { get; set; } = new(0.31f, 0.33f, 0.37f);
    public bool Shadows { get; set; } = true;
    /// <summary>0 = none, 1 = no sunlight at all in the shadow.</summary>
    public float ShadowStrength { get; set; } = 0.7f;
    /// <summary>How far from the camera shadows reach.</summary>
    public float ShadowDistance { get; set; } = 120;
    /// <summary>At most 4. They light figures and scenery, not the ground.</summary>
    public List<PointLight> Points { get; } = [];
}

/// <summary>A lamp. The colour is gamma-encoded and multiplied by the intensity.</summary>
public sealed class PointLight(Vector3 position, Color colour, float intensity, float range)
{
    public Vector3 Position { get; set; } = position;
    public Color Colour { get; set; } = colour;
    public float Intensity { get; set; } = intensity;
    public float Range { get; set; } = range;
}

/// <summary>Fog by horizontal distance from a centre: nothing nearer than Start, all hidden from End on.</summary>
public sealed class Fog
{
    public bool On { get; set; }
    public Vector3 Centre { get; set; }
    public float Start { get; set; } = 80;
    public float End { get; set; } = 100;
    public Color Colour { get; set; } = new(0.70f, 0.82f, 0.93f);
}

/// <summary>The background: from the horizon up to the zenith, with a glow around the sun or moon.</summary>
public sealed class Sky
{
    public bool On { get; set; } = true;
    public Color Zenith { get; set; } = new(0.28f, 0.52f, 0.88f);
    public Color Horizon { get; set; } = new(0.70f, 0.82f, 0.93f);
    public Color Glow { get; set; } = new(0.45f, 0.43f, 0.4f);
}
