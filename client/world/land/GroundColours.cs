using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The colour of the ground at any place, for the scene and the maps alike. Places are in server units; safe on any thread.</summary>
internal static class GroundColours
{
    /// <summary>Where there is no land.</summary>
    public static readonly Color Deep = new(0.09f, 0.09f, 0.10f);
    /// <summary>Below the snow.</summary>
    public static readonly Vector3 Frozen = new(0.34f, 0.34f, 0.29f), FrozenPaving = new(0.34f, 0.36f, 0.38f);
    public static readonly Vector3 Paving = new(0.37f, 0.35f, 0.31f);

    private static readonly (Vector3 Low, Vector3 High)[] ByBiome =
    [
        (new(0.21f, 0.33f, 0.16f), new(0.30f, 0.40f, 0.18f)),   // meadow
        (new(0.30f, 0.30f, 0.23f), new(0.37f, 0.33f, 0.24f)),   // moor
        (new(0.27f, 0.25f, 0.24f), new(0.18f, 0.17f, 0.17f)),   // ash
        (new(0.16f, 0.22f, 0.15f), new(0.23f, 0.21f, 0.13f)),   // marsh
        (new(0.38f, 0.27f, 0.20f), new(0.29f, 0.23f, 0.18f)),   // highland
        (new(0.71f, 0.74f, 0.79f), new(0.57f, 0.62f, 0.70f)),   // snow
        (new(0.13f, 0.10f, 0.09f), new(0.78f, 0.25f, 0.06f)),   // lava
    ];

    public static Color ColourAt(float x, float y)
    {
        var (colour, _, _) = At(GroundCell.At(x, y), x, y);
        return colour;
    }

    public static GroundMix MixAt(float x, float y)
    {
        var (_, mix, _) = At(GroundCell.At(x, y), x, y);
        return mix;
    }

    /// <summary>One of the biomes that meet at a place, by their shares.</summary>
    /// <param name="random">0 up to 1.</param>
    public static GroundBiome PickBiome(float x, float y, float random) => GroundCell.At(x, y).Pick(x, y, random);

    /// <summary>How densely trees and bushes stand, 0 to 1: they gather in woods and leave glades.</summary>
    public static float WoodsAt(float x, float y)
    {
        var t = Math.Clamp((ValueNoise.At(x / 1500 + 3.7f, y / 1500 + 9.1f) - 0.35f) / (0.8f - 0.35f), 0, 1);
        return Ease.Smooth(t);
    }

    /// <summary>
    /// Colours and materials of a square of vertices, row by row to the south. The colours' alpha says what happens there:
    /// below a half the floor of a wood, above it heat.
    /// </summary>
    public static void Paint(int x, int y, int side, int step, Span<uint> colours, Span<uint> mixes)
    {
        var cell = GroundCell.At(x, y);
        for (var row = 0; row < side; row++)
        {
            for (var column = 0; column < side; column++)
            {
                var (px, py) = (x + column * step, y + row * step);
                var (colour, mix, heat) = At(cell, px, py, bare: true);
                var woods = px < 0 || py < 0 ? 0 : (1 - mix.Paving) * WoodsAt(px, py);
                colours[row * side + column] = colour.WithAlpha(0.5f + 0.5f * (heat - woods * (1 - heat))).Packed;
                mixes[row * side + column] = mix.Packed;
            }
        }
    }

    public static Vector3 OfBiome(GroundBiome biome, float noise)
    {
        var (low, high) = ByBiome[(uint)biome < (uint)ByBiome.Length ? (int)biome : 0];
        var part = Math.Clamp(noise, 0, 1);
        if (biome == GroundBiome.Lava)
        {
            // Dark rock, and glowing seams where the noise is high.
            part = Math.Clamp((noise - 0.64f) / 0.07f, 0, 1);
            part = Ease.Smooth(part);
        }
        return low + (high - low) * part;
    }

    private static (Color, GroundMix, float Heat) At(GroundCell cell, float x, float y, bool bare = false)
    {
        var bright = 0.93f + 0.14f * ValueNoise.At(x / 170 + 41.7f, y / 170 + 23.9f);
        if (x < 0 || y < 0)
            return (new(Deep.R * bright, Deep.G * bright, Deep.B * bright, Deep.A * bright), default, 0);
        var coarse = ValueNoise.At(x / 900, y / 900);
        var fine = ValueNoise.At((0.8f * x + 0.6f * y) / 300 + 17.3f, (0.8f * y - 0.6f * x) / 300 + 5.1f);
        var noise = 0.65f * coarse + 0.35f * fine;
        cell.Blended(x, y, noise, bare, out var colour, out var mix, out var lava);
        colour *= bright;
        // The ground's shader draws the seams: colours alone would show the corners of the mesh.
        return (new(colour.X, colour.Y, colour.Z), mix, lava * Math.Clamp((noise - 0.5f) / 0.32f, 0, 1));
    }
}
