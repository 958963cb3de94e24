using System.Numerics;

namespace Game.Engine;

/// <summary>How a surface is drawn. Colours are gamma-encoded; values above 1 brighten.</summary>
public sealed class Material(Shader shader, string name = "")
{
    public string Name => name;
    public Shader Shader => shader;
    public Color Colour { get; set; } = Color.White;
    public Texture? Texture { get; set; }
    /// <summary>Tiling (X, Y) and offset (Z, W) of the texture.</summary>
    public Vector4 TextureArea { get; set; } = new(1, 1, 0, 0);
    /// <summary>Mixes with what lies behind by the colour's alpha. Only for shaders that are opaque by themselves.</summary>
    public bool Transparent { get; set; }
    /// <summary>Light of its own, as a multiple of its colour.</summary>
    public float Glow { get; set; }
    /// <summary>Plants: how far the top moves in the wind, in metres for a plant 1 metre tall.</summary>
    public float Sway { get; set; }
    /// <summary>Scenery: how much of its texture shows, the fine pattern that keeps leaves, bark and stone from looking flat, 0 to 1.</summary>
    public float Grain { get; set; }
    /// <summary>Scenery: how much copies of one mesh differ in colour, 0 to 1.</summary>
    public float Variety { get; set; }
    /// <summary>Scenery: what lies on surfaces that face up, such as snow or moss; its alpha is how much.</summary>
    public Color Cover { get; set; }
    /// <summary>Scenery: opens where it would hide what the fog is centred on; for so many metres around it when seen from above, 0 = never.</summary>
    public float Opens { get; set; }
    /// <summary>Scenery: how much the light falls on its triangles as they lie, 0 to 1, instead of following the mesh's normals.</summary>
    public float Faceted { get; set; }
    /// <summary>Scenery: copies sink into the ground towards this distance from the fog's centre; 0 = never.</summary>
    public float SinksAt { get; set; }
    /// <summary>Ground: a layer on top of it, such as a road. The colours' alpha is its edge.</summary>
    public bool LiesOnGround { get; set; }
    /// <summary>Soft shadows on the ground: the number of the form that throws them.</summary>
    public int ShadeForm { get; set; }
    /// <summary>Soft shadows on the ground: they fall away from the sun, too, and do not only darken the foot.</summary>
    public bool ThrowsShade { get; set; }

    public Material Copy() => (Material)MemberwiseClone();
}
