using Game.Engine;

namespace Game.Client;

/// <summary>Soft darkness under trees and along walls, so that things stand on the ground instead of floating. For <see cref="Shapes.Quad"/>.</summary>
internal static class GroundShade
{
    private static readonly Color Dark = new(0.05f, 0.06f, 0.09f);

    /// <param name="middle">The part of the patch, from its middle outwards, that is evenly dark: 0 gives a round one.</param>
    public static Material Material(float middle, float strength) =>
        new(Shader.Find("Shaders/GroundShade") ?? Shader.Unlit) { Colour = Dark, Grain = middle, TextureArea = new(strength, 0, 0, 0) };

    /// <summary>A pool of lamplight.</summary>
    public static Material Glow() => new(Shader.Find("Shaders/GroundGlow") ?? Shader.Unlit)
    {
        Texture = GroundPatterns.Texture, TextureArea = new(1 / GroundPatterns.Size, 1 / GroundPatterns.Size, 0, 0),
    };
}
