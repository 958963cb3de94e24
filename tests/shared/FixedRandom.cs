namespace Game.Shared.Tests;

/// <summary>Draws the given numbers and fails when asked for more.</summary>
internal sealed class FixedRandom(params double[] draws) : Random
{
    private int next;

    public override double NextDouble() => draws[next++];
}
