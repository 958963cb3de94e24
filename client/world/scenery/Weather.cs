/*
 * Chooses the tint and the cover that a biome gives to scenery, and the cover for its buildings.
 * PropModels applies the result when it dresses materials that have no texture of their own.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>How a biome marks what stands in it.</summary>
/// <param name="Tint">Multiplies all colours.</param>
/// <param name="Cover">Lies on what faces up; alpha is how much.</param>
internal readonly record struct Weather(Color Tint, Color Cover)
{
    /// <summary>
    /// Full alpha as it stands, for buildings; the scenery cases lower it.
    /// </summary>
    private static readonly Color Snow = new(0.68f, 0.72f, 0.78f, 1);

    /// <summary>
    /// The first match wins, so a biome's rock case stands before its general one. A highland tree
    /// matches no highland case and falls through to plain white without cover, while a meadow rock
    /// takes the shared rock case.
    /// </summary>
    public static Weather Of(GroundBiome biome, PropKind kind) => (biome, kind) switch
    {
        (GroundBiome.Snow, PropKind.Rock) => new(new(0.72f, 0.78f, 0.88f), Snow.WithAlpha(0.72f)),
        (GroundBiome.Snow, PropKind.Grass or PropKind.DryGrass or PropKind.Flower) => new(new(0.95f, 0.98f, 1.02f), Snow.WithAlpha(0.2f)),
        (GroundBiome.Snow, _) => new(new(0.75f, 0.88f, 0.95f), Snow.WithAlpha(0.5f)),
        (GroundBiome.Lava, PropKind.Rock) => new(new(0.42f, 0.37f, 0.36f), new(0.12f, 0.10f, 0.10f, 0.6f)),
        (GroundBiome.Lava, _) => new(new(0.45f, 0.38f, 0.36f), default),
        (GroundBiome.Ash, PropKind.Rock) => new(new(0.62f, 0.6f, 0.6f), new(0.33f, 0.31f, 0.30f, 0.8f)),
        (GroundBiome.Ash, _) => new(new(0.7f, 0.66f, 0.64f), default),
        (GroundBiome.Marsh, PropKind.Rock) => new(new(0.68f, 0.72f, 0.62f), new(0.20f, 0.29f, 0.12f, 0.9f)),
        (GroundBiome.Marsh, _) => new(new(0.82f, 0.85f, 0.72f), default),
        (GroundBiome.Highland, PropKind.Rock) => new(new(0.92f, 0.79f, 0.70f), default),
        (GroundBiome.Moor, PropKind.Rock) => new(new(0.85f, 0.86f, 0.85f), new(0.36f, 0.37f, 0.24f, 0.6f)),
        (GroundBiome.Moor, _) => new(new(0.95f, 0.9f, 0.8f), default),
        (_, PropKind.Rock) => new(new(0.92f, 0.93f, 0.92f), new(0.28f, 0.38f, 0.16f, 0.55f)),
        _ => new(Color.White, default),
    };

    /// <summary>
    /// The default colour has alpha 0, so outside the snow nothing covers the buildings.
    /// </summary>
    public static Color CoverOfBuildings(GroundBiome biome) => biome == GroundBiome.Snow ? Snow : default;
}
