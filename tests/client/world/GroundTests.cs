/*
 * Checks the ground's hashes, noise, colours and biomes by calling them directly with world
 * coordinates. Hash and noise results are compared with stored numbers, and chunk painting is
 * checked by painting neighbours separately and comparing their common edges. The remaining tests
 * probe single points, one outside the land and three inside known biomes.
 */
using Game.Shared;

namespace Game.Client.Tests;

public sealed class GroundTests
{
    // Other clients, and the land as players know it, rest on these numbers.
    [Fact]
    public void HashesAndNoiseNeverChange()
    {
        Assert.Equal(
            [0, 0.07986200f, 0.9382343f, 0.09742904f],
            new[] { (0, 0), (1, 0), (-3, 7), (123456, -98765) }.Select(at => ValueNoise.Hash(at.Item1, at.Item2)), Near);
        Assert.Equal(
            [0.09943438f, 0.5521329f, 0.5088999f],
            new[] { (0, 0, 1), (240, 240, 5), (-7, 12, 17) }.Select(at => PlaceHash.At(at.Item1, at.Item2, at.Item3)), Near);
        Assert.Equal([0.2601971f, 0.2483149f], [ValueNoise.At(2.25f, -1.5f), ValueNoise.At(-0.1f, 0.4f)], Near);
    }

    /// <summary>Each chunk asks only the biomes and towns near it: at the common edge two must agree all the same.</summary>
    [Fact]
    public void NeighbouringChunksMeetWithoutSeams()
    {
        // Twenty steps of 100 span the 2000 units between chunks, so the last column or row of one
        // lies exactly on the first of the next.
        const int side = 21;
        var seams = new List<string>();
        uint[] Paint(int x, int y)
        {
            var colours = new uint[side * side];
            GroundColours.Paint(x, y, side, 100, colours, new uint[side * side]);
            return colours;
        }
        for (var y = -2000; y < 52000; y += 2000)
        {
            for (var x = -2000; x < 52000; x += 2000)
            {
                var (here, east, south) = (Paint(x, y), Paint(x + 2000, y), Paint(x, y + 2000));
                // Colours are compared as whole packed values, so a difference in the lowest bit
                // already counts as a seam.
                for (var i = 0; i < side; i++)
                    if (here[i * side + side - 1] != east[i * side] || here[(side - 1) * side + i] != south[i])
                        seams.Add($"{x},{y}");
            }
        }
        Assert.Empty(seams);
    }

    [Fact]
    public void BeyondTheOriginLiesDarkness()
    {
        var colour = GroundColours.ColourAt(-1, 5000);
        // A base of 0.09 may vary by seven percent, which allows about 0.083 to 0.097.
        Assert.InRange(colour.R, 0.09f * 0.93f - 0.001f, 0.09f * 1.07f + 0.001f);
    }

    [Theory]
    [InlineData(24000, 24000, GroundBiome.Meadow)]
    [InlineData(12000, 15000, GroundBiome.Snow)]
    [InlineData(36000, 33000, GroundBiome.Marsh)]
    public void TownsStandInTheirBiome(float x, float y, GroundBiome biome) =>
        Assert.All([0, 0.25f, 0.5f], random => Assert.Equal(biome, GroundColours.PickBiome(x, y, random)));

    /// <summary>
    /// The tolerance absorbs float rounding only; a changed hash constant would miss it by far.
    /// </summary>
    private static bool Near(float a, float b) => MathF.Abs(a - b) < 1e-6f;
}
