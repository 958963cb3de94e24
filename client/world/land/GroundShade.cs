using Game.Engine;

namespace Game.Client;

/// <summary>Soft darkness under trees and along walls, and their shadows, so that things stand on the ground instead of floating. For <see cref="Shapes.Quad"/>.</summary>
internal static class GroundShade
{
    /// <summary>What throws the shade. It is placed upright, scaled to its spread and height; a block to its width, height and depth. A spot throws nothing.</summary>
    public enum Form { Crown, Cone, Branches, Block, Spot }

    public static Material Material(Form form) => new(Shader.Find("Shaders/GroundShade") ?? Shader.Unlit, $"{form} shade") { ShadeForm = (int)form };

    /// <summary>Things that throw no true shadows get soft ones here, as long the sun's shadows are on at all.</summary>
    public static void Fit(Material shade, ShadowLevel shadows) => shade.ThrowsShade = shadows == ShadowLevel.Characters;

    /// <summary>A pool of lamplight.</summary>
    public static Material Glow() => new(Shader.Find("Shaders/GroundGlow") ?? Shader.Unlit)
    {
        Texture = GroundPatterns.Texture, TextureArea = new(1 / GroundPatterns.Size, 1 / GroundPatterns.Size, 0, 0),
    };
}
