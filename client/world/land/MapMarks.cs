/*
 * Draws the maps' marks in code: each shape is a function from place to alpha, which Make samples
 * into a white sprite when the mark is first read, and which is then kept.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>White shapes that the maps tint and place.</summary>
internal static class MapMarks
{
    private const int Size = 64;

    private static readonly Lazy<Sprite> LazyCircle = new(() => Make((u, v) => Math.Clamp(Size / 2 - Size * Vector2.Distance(new(u, v), new(0.5f)), 0, 1)));
    private static readonly Lazy<Sprite> LazyArrow = new(() => Make(Arrowhead));

    public static Sprite Circle => LazyCircle.Value;

    /// <summary>Points up, with a notch in its base.</summary>
    public static Sprite Arrow => LazyArrow.Value;

    private static float Arrowhead(float u, float v)
    {
        // 0 on the middle line, 1 at the left and right edges.
        var off = MathF.Abs(2 * u - 1);
        // The base rises from 0.08 at the outer corners to 0.35 in the middle, while the sides
        // narrow from 0.85 at the bottom to nothing at 0.95.
        var notch = 0.35f - 0.27f * Math.Min(off / 0.85f, 1);
        return v >= notch && v is >= 0.08f and <= 0.95f && off <= 0.85f * Math.Clamp((0.95f - v) / 0.87f, 0, 1) ? 1 : 0;
    }

    /// <param name="alpha">By place, 0 to 1 each way, from the bottom left.</param>
    private static Sprite Make(Func<float, float, float> alpha)
    {
        const int samples = 4;   // a side, for smooth edges
        var pixels = new byte[Size * Size * 4];
        for (var row = 0; row < Size; row++)
        {
            for (var column = 0; column < Size; column++)
            {
                var sum = 0f;
                // Sixteen samples spread evenly over the pixel. Row 0 is the picture's top, so v
                // is turned round to grow upwards.
                for (var i = 0; i < samples * samples; i++)
                    sum += alpha((column + (i % samples + 0.5f) / samples) / Size, 1 - (row + (i / samples + 0.5f) / samples) / Size);
                var index = (row * Size + column) * 4;
                pixels.AsSpan(index, 3).Fill(255);
                pixels[index + 3] = (byte)(sum / (samples * samples) * 255);
            }
        }
        return new Sprite(new Picture(Size, Size, pixels));
    }
}
