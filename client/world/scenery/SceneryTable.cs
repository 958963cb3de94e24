/*
 * Holds the mix of scenery for each biome and picks a kind from it by weight. SceneryRoll looks up
 * the table by biome, turns a random number into a kind, and uses the density to decide whether
 * the cell holds anything.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>What grows in a biome, and how densely: the part of all cells that hold something, before clumping.</summary>
internal sealed record SceneryTable(float Density, params (PropKind Kind, float Weight)[] Kinds)
{
    /// <summary>
    /// Indexed by the biome's number, so the rows must keep the order of GroundBiome.
    /// </summary>
    private static readonly SceneryTable[] ByBiome =
    [
        new(0.22f, (PropKind.Tree, 30), (PropKind.Bush, 15), (PropKind.Rock, 8), (PropKind.Grass, 37), (PropKind.Flower, 10)),   // meadow
        new(0.16f, (PropKind.Pine, 10), (PropKind.Bush, 15), (PropKind.Rock, 25), (PropKind.Grass, 50)),                         // moor
        new(0.10f, (PropKind.DeadTree, 30), (PropKind.Rock, 55), (PropKind.DryGrass, 15)),                                       // ash
        new(0.22f, (PropKind.TwistedTree, 15), (PropKind.DeadTree, 15), (PropKind.Bush, 25), (PropKind.Grass, 45)),              // marsh
        new(0.18f, (PropKind.Pine, 35), (PropKind.Rock, 35), (PropKind.DryGrass, 30)),                                           // highland
        new(0.14f, (PropKind.Pine, 60), (PropKind.Rock, 40)),                                                                    // snow
        new(0.08f, (PropKind.DeadTree, 20), (PropKind.Rock, 80)),                                                                // lava
    ];

    private readonly float sum = Kinds.Sum(entry => entry.Weight);

    public static SceneryTable Of(GroundBiome biome) => ByBiome[(int)biome];

    /// <param name="random">0 up to 1.</param>
    public PropKind Pick(float random)
    {
        // In the meadow 0.5 gives 50; less 30 for trees and 15 for bushes leaves 5, which is under
        // 8: a rock.
        var target = random * sum;
        foreach (var (kind, weight) in Kinds)
        {
            if (target < weight)
                return kind;
            target -= weight;
        }
        // Reached when random is 1 or rounding leaves a remainder.
        return Kinds[^1].Kind;
    }
}
