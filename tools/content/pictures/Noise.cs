/*
 * Makes value noise with no state, so equal arguments give equal results: At blends the hashed
 * values of the four grid corners around a point, and Clouds sums At at about doubled scale and
 * halved weight.
 */
namespace Game.Content;

/// <summary>Smooth randomness that is the same in every build, from 0 to 1.</summary>
internal static class Noise
{
    public static float At(float x, float y, int seed = 0)
    {
        // Floor, not a plain cast, keeps the cells even below zero: -0.5 falls in cell -1 with
        // fraction 0.5.
        var (left, top) = (MathF.Floor(x), MathF.Floor(y));
        var (u, v) = (Turns.Smooth(0, 1, x - left), Turns.Smooth(0, 1, y - top));
        var (i, j) = ((int)left, (int)top);
        return float.Lerp(
            float.Lerp(Hash(i, j, seed), Hash(i + 1, j, seed), u),
            float.Lerp(Hash(i, j + 1, seed), Hash(i + 1, j + 1, seed), u), v);
    }

    /// <summary>Layers of ever finer noise.</summary>
    public static float Clouds(float x, float y, int octaves, int seed = 0)
    {
        // The octaves must be at least 1, since none would give 0 / 0.
        var (sum, weight, total) = (0f, 1f, 0f);
        for (var octave = 0; octave < octaves; octave++)
        {
            sum += At(x, y, seed + octave) * weight;
            total += weight;
            (x, y, weight) = (x * 2.03f + 17.3f, y * 2.03f + 5.1f, weight * 0.5f);
        }
        return sum / total;
    }

    public static float Hash(int x, int y, int seed)
    {
        var h = unchecked((uint)(x * 374761393 + y * 668265263 + seed * 1274126177));
        h = unchecked((h ^ (h >> 13)) * 1274126177);
        // A float holds 24 bits exactly, so the result stays below 1.
        return ((h ^ (h >> 16)) & 0xFFFFFF) / (float)0x1000000;
    }
}
