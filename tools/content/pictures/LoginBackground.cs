/*
 * Paints the picture behind the login. PaintSky first writes each pixel straight into the bitmap;
 * a canvas over the same bitmap then adds ridges, embers, darkened edges and the title, and this
 * order decides what covers what. The sky takes x and y as fractions of width and height, while
 * the canvas measures both in picture widths, so there y runs from 0 to the ratio. The scatter of
 * stars, grain and embers comes from hashes with fixed numbers, not from a random source.
 */
using System.Numerics;
using SkiaSharp;

namespace Game.Content;

/// <summary>
/// The valley at dusk, under the veil of embers that gave the land its name. The middle stays calm: the login stands before it.
/// Places are fractions of the picture, from its upper left corner.
/// </summary>
internal static class LoginBackground
{
    private const float Horizon = 0.62f, SunX = 0.56f;

    /// <summary>
    /// Stops must rise from 0, as Gradient takes the first one below the given place.
    /// </summary>
    private static readonly (float At, Vector3 Color)[] Sky =
    [
        (0, new(0.035f, 0.05f, 0.11f)),
        (0.22f, new(0.075f, 0.09f, 0.2f)),
        (0.4f, new(0.2f, 0.15f, 0.29f)),
        (0.52f, new(0.5f, 0.25f, 0.29f)),
        (0.6f, new(0.88f, 0.47f, 0.27f)),
        (0.68f, new(1, 0.72f, 0.42f)),
    ];

    /// <summary>
    /// The caller owns the bitmap and disposes it.
    /// </summary>
    public static SKBitmap Paint(int width, int height)
    {
        // PaintSky relies on this format: four bytes a pixel, red first.
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        PaintSky(bitmap);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width, width);   // a unit is the picture's width, so shapes keep their form
        // The lower edge in canvas units: 0.5625 for 1920 by 1080.
        var ratio = height / (float)width;
        Ridges.Paint(canvas, ratio);
        Embers(canvas, ratio);
        Dim(canvas, ratio);
        // The titles come after Dim, so that the darkening does not dull them.
        Title(canvas, "OSTREVAN", 0.058f, 0.0125f, 0.085f);
        Title(canvas, "EMBERVEIL", 0.086f, 0.036f, 0.062f);
        return bitmap;
    }

    private static unsafe void PaintSky(SKBitmap bitmap)
    {
        var (width, height) = (bitmap.Width, bitmap.Height);
        var pixels = (byte*)bitmap.GetPixels();
        // Rows can run side by side because each writes just its own pixels and reads nothing from
        // others.
        Parallel.For(0, height, row =>
        {
            var y = row / (float)height;
            for (var column = 0; column < width; column++)
            {
                var x = column / (float)width;
                var color = SkyAt(x, y);
                // A grain finer than a step of colour hides the steps.
                var grain = (Noise.Hash(column, row, 99) - 0.5f) / 128;
                var pixel = pixels + (row * width + column) * 4;
                // The lights are added up and can pass 1; without the clamp the cast to a byte
                // would not give full brightness.
                for (var channel = 0; channel < 3; channel++)
                    pixel[channel] = (byte)(Math.Clamp(color[channel] + grain, 0, 1) * 255);
                pixel[3] = 255;
            }
        });
    }

    private static Vector3 SkyAt(float x, float y)
    {
        var color = Gradient(y);
        var sun = new Vector2((x - SunX) * 1.3f, (y - Horizon) * 1.6f).Length();
        // Two glows around the sun, one wide and one tight: at a distance of 0.1 the first still
        // has 58% of its strength, the second 11%.
        color += new Vector3(1, 0.52f, 0.2f) * (0.5f * MathF.Exp(-sun * 5.5f)) + new Vector3(1, 0.8f, 0.55f) * (0.35f * MathF.Exp(-sun * 22));
        color += Stars(x, y);

        // Long bands of cloud, dark above and lit from below where the sun has gone.
        var band = Noise.Clouds(x * 3.2f + y * 1.5f, y * 15, 5, 40);
        // Clouds need a dense spot in the noise and a place between the upper sky and the horizon;
        // the last two factors fade them in and out.
        var cover = Turns.Smooth(0.5f, 0.72f, band) * Turns.Smooth(0.12f, 0.36f, y) * (1 - Turns.Smooth(0.58f, 0.66f, y));
        var lit = Turns.Smooth(0.2f, 0.58f, y) * MathF.Exp(-sun * 1.6f);
        var cloud = Vector3.Lerp(new(0.1f, 0.095f, 0.19f), new(1, 0.56f, 0.36f), Math.Clamp(lit * 1.25f, 0, 1));
        // Mixed in after the stars, so clouds hide them, but never by more than 62%. The veils are
        // added later and shine over the clouds.
        color = Vector3.Lerp(color, cloud, cover * 0.62f);

        return color + Veil(x, y, 0.40f, 0.30f, 0.085f, 1) * 0.75f + Veil(x, y, 0.30f, 0.24f, 0.06f, 7) * 0.42f;
    }

    // A curtain of light: sharp at its lower seam, fading upward, in folds.
    private static Vector3 Veil(float x, float y, float seamAt, float length, float swing, int seed)
    {
        var seam = seamAt + swing * (MathF.Sin(x * 7.5f + seed) * 0.6f + (Noise.Clouds(x * 4.5f, seed, 3, seed) - 0.5f) * 2.2f);
        // Distance over the seam in veil lengths, positive upward although y grows downward. With
        // the seam at 0.40 and a length of 0.30, y = 0.25 gives 0.5.
        var above = (seam - y) / length;
        if (above < -0.12f)
            return default;
        var fold = Noise.Clouds(x * 26 + y * 1.8f, seed * 3.1f, 3, seed + 20);
        var rays = 0.45f + 0.75f * fold * fold + 0.25f * Noise.At(x * 190 + y * 9, seed, seed + 30) * fold;
        // Both branches reach 1 at the seam, so no line shows there, and the lower one starts from
        // 0 just where the early return ends.
        var strength = (above < 0 ? Turns.Smooth(-0.12f, 0, above) : MathF.Exp(-above * 2.9f)) * rays;
        // Fades the veil toward the left and right edge of the picture and varies it along its
        // length.
        strength *= Turns.Smooth(0, 0.16f, x) * (1 - Turns.Smooth(0.86f, 1, x)) * (0.35f + 0.9f * Noise.At(x * 3.1f, seed, seed + 50));
        var color = Vector3.Lerp(new(1, 0.5f, 0.18f), new(0.62f, 0.16f, 0.42f), Math.Clamp(above * 1.5f, 0, 1));
        return color * Math.Min(strength, 1);
    }

    private static Vector3 Stars(float x, float y)
    {
        // The sky is a grid of 320 by 180 cells with at most one star in each; the hash of the
        // cell decides, so all pixels of a cell agree.
        var (cellX, cellY) = ((int)(x * 320), (int)(y * 180));
        if (Noise.Hash(cellX, cellY, 5) < 0.965f)
            return default;
        // The star keeps 0.2 away from the borders of its cell. A pixel looks at its own cell
        // alone, so a glow across the border would be cut; at 0.2 it is down to 3%.
        var place = new Vector2(cellX + 0.2f + 0.6f * Noise.Hash(cellX, cellY, 6), cellY + 0.2f + 0.6f * Noise.Hash(cellX, cellY, 7));
        var distance = Vector2.Distance(place, new(x * 320, y * 180));
        var glow = MathF.Exp(-distance * distance * 90) * (0.35f + 0.65f * Noise.Hash(cellX, cellY, 8));
        return new Vector3(0.85f, 0.88f, 1) * (glow * (1 - Turns.Smooth(0.1f, 0.42f, y)));
    }

    private static Vector3 Gradient(float y)
    {
        // Finds the first stop beyond y and blends from the one before it. From 0.68 down, none is
        // left and the last colour holds.
        for (var i = 1; i < Sky.Length; i++)
            if (y < Sky[i].At)
                return Vector3.Lerp(Sky[i - 1].Color, Sky[i].Color, Turns.Smooth(Sky[i - 1].At, Sky[i].At, y));
        return Sky[^1].Color;
    }

    private static void Embers(SKCanvas canvas, float ratio)
    {
        // Plus adds light to what is there, so embers that overlap get brighter.
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus };
        for (var i = 0; i < 90; i++)
        {
            var (x, y) = (Noise.Hash(i, 1, 60), (0.2f + 0.8f * Noise.Hash(i, 2, 60)) * ratio);
            // The fourth power keeps most embers small: a hash of 0.5 adds just a sixteenth of the
            // range.
            var size = 0.0005f + 0.0013f * MathF.Pow(Noise.Hash(i, 3, 60), 4);
            var light = 0.25f + 0.75f * Noise.Hash(i, 4, 60);
            // The gradient ends with alpha 0 at the radius of the circle drawn below, so the
            // circle has no visible rim.
            using var glow = SKShader.CreateRadialGradient(new(x, y), size * 7,
                [new SKColor(255, 190, 110, (byte)(255 * light)), new SKColor(255, 110, 40, (byte)(60 * light)), new SKColor(255, 80, 20, 0)],
                [0.05f, 0.28f, 1], SKShaderTileMode.Clamp);
            paint.Shader = glow;
            canvas.DrawCircle(x, y, size * 7, paint);
        }
    }

    private static void Dim(SKCanvas canvas, float ratio)
    {
        // Clear up to 0.36 from the centre, then darker up to 0.72. The lower corners of a 16:9
        // picture are 0.59 away and get an alpha of about 108.
        using var edges = SKShader.CreateRadialGradient(new(0.5f, ratio * 0.45f), 0.72f, [new SKColor(4, 5, 12, 0), new SKColor(4, 5, 12, 170)], [0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = edges };
        canvas.DrawRect(0, 0, 1, ratio, paint);
    }

    private static void Title(SKCanvas canvas, string text, float top, float height, float weight)
    {
        using var letters = Lettering.Outline(text, new(0.5f, top), height, weight);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, height * 0.28f);
        using var glow = new SKPaint { IsAntialias = true, Color = new(255, 130, 50, 150), MaskFilter = blur };
        // The blurred glow goes down first; the sharp letters are drawn over it.
        canvas.DrawPath(letters, glow);
        using var gold = SKShader.CreateLinearGradient(new(0, top), new(0, top + height), [new SKColor(255, 244, 222), new SKColor(255, 196, 128)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = gold };
        canvas.DrawPath(letters, paint);
    }
}
