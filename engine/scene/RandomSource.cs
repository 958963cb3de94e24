/*
 * Draws its values from one Random, so a seed repeats them as long as the calls come in the same
 * order; points are drawn in a cube or square until one falls inside the shape, so a call uses a
 * varying count of numbers.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>Uniform random values; a seed makes them repeat for tests.</summary>
public sealed class RandomSource(int? seed = null)
{
    private readonly Random random = seed is { } value ? new Random(value) : new Random();

    public float Range(float from, float to) => from + (to - from) * random.NextSingle();

    /// <summary>0 to count − 1.</summary>
    public int Index(int count) => random.Next(count);

    public Vector3 InSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1, 1), Range(-1, 1), Range(-1, 1));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }

    public Vector3 OnSphere()
    {
        while (true)
        {
            var point = InSphere();
            // Within 0.001 of the centre it draws again, since normalizing a zero vector gives
            // NaN.
            if (point.LengthSquared() > 1e-6f)
                return Vector3.Normalize(point);
        }
    }

    public Vector2 InDisc()
    {
        while (true)
        {
            var point = new Vector2(Range(-1, 1), Range(-1, 1));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
