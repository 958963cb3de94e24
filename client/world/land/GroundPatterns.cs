using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The fine relief of the ground, as heights in one picture that repeats without seams: cobbles (red), grass (green),
/// bare rock (blue) and drifted snow (alpha). Each is level on average, so that it fades into the plain colour far away.
/// </summary>
internal static class GroundPatterns
{
    /// <summary>Metres that the picture covers.</summary>
    public const float Size = 7;
    private const int Pixels = 512;

    private static readonly Lazy<Texture> Made = new(Start);

    /// <summary>Level at first: it is painted on other threads, for some tenths of a second.</summary>
    public static Texture Texture => Made.Value;

    private static Texture Start()
    {
        var pixels = new byte[Pixels * Pixels * 4];
        Array.Fill(pixels, (byte)128);
        var texture = new Texture(new Picture(Pixels, Pixels, pixels), repeat: true, mipmaps: true);
        Task.Run(() =>
        {
            Paint(pixels);
            texture.Update();
        });
        return texture;
    }

    private static void Paint(byte[] pixels)
    {
        ReadOnlySpan<float[]> reliefs = [Each(Cobbles), Grass(), Each(Rock), Each(Snow)];
        for (var channel = 0; channel < 4; channel++)
        {
            var relief = reliefs[channel];
            var lift = 0.5f - relief.Average();
            for (var i = 0; i < relief.Length; i++)
                pixels[i * 4 + channel] = (byte)(Math.Clamp(relief[i] + lift, 0, 1) * 255);
        }
    }

    private static float[] Each(Func<float, float, float> height)
    {
        var relief = new float[Pixels * Pixels];
        Parallel.For(0, Pixels, y =>
        {
            for (var x = 0; x < Pixels; x++)
                relief[y * Pixels + x] = height((x + 0.5f) / Pixels, (y + 0.5f) / Pixels);
        });
        return relief;
    }

    /// <summary>Round-headed stones with dark joints, each at a slightly different height.</summary>
    private static float Cobbles(float x, float y)
    {
        const int stones = 15;
        var (nearest, second, stone) = Nearest(x, y, stones, 0.62f, 1);
        var joint = Smooth((second - nearest) / 0.22f);
        var dome = 1 - nearest * nearest * 0.5f;
        return joint * (0.45f + 0.25f * dome + 0.22f * (stone - 0.5f)) + 0.08f * Noise(x, y, 48, 2, 5);
    }

    /// <summary>Rough plates with cracks between them, and loose pebbles.</summary>
    private static float Rock(float x, float y)
    {
        var bend = new Vector2(Noise(x, y, 8, 2, 11), Noise(x, y, 8, 2, 12)) * 0.05f;
        var (nearest, second, plate) = Nearest(x + bend.X, y + bend.Y, 7, 0.9f, 2);
        var (pebble, _, size) = Nearest(x, y, 34, 0.9f, 3);
        var crack = Smooth((second - nearest) / 0.1f);
        var stone = size > 0.72f ? Smooth((0.34f - pebble) / 0.12f) * 0.22f : 0;
        return 0.22f + crack * 0.16f + plate * 0.12f + Noise(x, y, 10, 5, 4) * 0.34f + stone;
    }

    private static float Snow(float x, float y) => 0.75f * Noise(x + 0.02f * Noise(x, y, 6, 2, 8), y, 5, 3, 6) + 0.13f * Noise(x, y, 64, 2, 7);

    /// <summary>Thousands of short blades, the later ones over the earlier ones, in tufts that lean the same way.</summary>
    private static float[] Grass()
    {
        const int blades = 11000;
        var relief = Each((x, y) => 0.25f + 0.2f * Noise(x, y, 6, 3, 9));
        for (var i = 0; i < blades; i++)
        {
            var x = PlaceHash.At(i, 1, 90);
            var y = PlaceHash.At(i, 2, 90);
            var tuft = Noise(x, y, 5, 2, 10);
            var angle = tuft * 9 + PlaceHash.At(i, 3, 90) * 1.6f;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            var length = 12 + 14 * PlaceHash.At(i, 4, 90);
            var shade = 0.3f + 0.35f * PlaceHash.At(i, 5, 90) + 0.25f * (tuft - 0.5f) + 0.1f * i / blades;
            for (var step = 0f; step < length; step += 0.5f)
            {
                var along = step / length;
                var width = 1.7f * (1 - along) + 0.4f;
                for (var side = -width; side <= width; side += 0.6f)
                {
                    var at = new Vector2(x, y) * Pixels + way * step + new Vector2(-way.Y, way.X) * (side + 3 * along * along);
                    var (px, py) = ((int)at.X & Pixels - 1, (int)at.Y & Pixels - 1);
                    relief[py * Pixels + px] = shade * (0.55f + 0.45f * along);
                }
            }
        }
        return relief;
    }

    /// <summary>Distances, in cells, to the two nearest of the points that are scattered one a cell, and the nearer one's own number.</summary>
    private static (float Nearest, float Second, float Own) Nearest(float x, float y, int cells, float scatter, int seed)
    {
        (x, y) = (x * cells, y * cells);
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (nearest, second, own) = (9f, 9f, 0f);
        for (var r = row - 1; r <= row + 1; r++)
        {
            for (var c = column - 1; c <= column + 1; c++)
            {
                var (wc, wr) = ((c + cells) % cells, (r + cells) % cells);
                var dx = c + 0.5f + (PlaceHash.At(wc, wr, seed * 3 + 100) - 0.5f) * scatter - x;
                var dy = r + 0.5f + (PlaceHash.At(wc, wr, seed * 3 + 101) - 0.5f) * scatter - y;
                var distance = MathF.Sqrt(dx * dx + dy * dy);
                if (distance < nearest)
                    (nearest, second, own) = (distance, nearest, PlaceHash.At(wc, wr, seed * 3 + 102));
                else if (distance < second)
                    second = distance;
            }
        }
        return (nearest, second, own);
    }

    /// <summary>Soft noise, 0 to 1, that repeats at the picture's edges.</summary>
    private static float Noise(float x, float y, int cells, int octaves, int seed)
    {
        float sum = 0, weight = 0, part = 1;
        for (var octave = 0; octave < octaves; octave++, cells *= 2, part *= 0.5f)
        {
            var (px, py) = (x * cells, y * cells);
            var (column, row) = ((int)MathF.Floor(px), (int)MathF.Floor(py));
            var (u, v) = (Smooth(px - column), Smooth(py - row));
            float At(int c, int r) => PlaceHash.At((c % cells + cells) % cells, (r % cells + cells) % cells, seed * 16 + octave + 200);
            var near = At(column, row) + (At(column + 1, row) - At(column, row)) * u;
            var far = At(column, row + 1) + (At(column + 1, row + 1) - At(column, row + 1)) * u;
            sum += part * (near + (far - near) * v);
            weight += part;
        }
        return sum / weight;
    }

    private static float Smooth(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return Ease.Smooth(part);
    }
}
