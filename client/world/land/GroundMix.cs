using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>What the ground is made of, for the fine detail that its shader adds: grass, paving, snow and wetness, each 0 to 1. The rest is bare earth and rock.</summary>
internal readonly record struct GroundMix(Vector4 Parts)
{
    private static readonly GroundMix[] ByBiome =
    [
        new(new(1, 0, 0, 0)),         // meadow
        new(new(0.55f, 0, 0, 0)),     // moor
        new(new(0, 0, 0, 0)),         // ash
        new(new(0.6f, 0, 0, 1)),      // marsh
        new(new(0.2f, 0, 0, 0)),      // highland
        new(new(0, 0, 1, 0)),         // snow
        new(new(0, 0, 0, 0)),         // lava
    ];

    public float Grass => Parts.X;
    public float Paving => Parts.Y;
    public float Snow => Parts.Z;

    public static GroundMix Of(GroundBiome biome) => ByBiome[(uint)biome < (uint)ByBiome.Length ? (int)biome : 0];

    public GroundMix Paved(float part) => new(Parts * (1 - part) + new Vector4(0, part, 0, 0));

    public uint Packed => (uint)(Parts.X * 255.5f) | (uint)(Parts.Y * 255.5f) << 8 | (uint)(Parts.Z * 255.5f) << 16 | (uint)(Parts.W * 255.5f) << 24;
}
