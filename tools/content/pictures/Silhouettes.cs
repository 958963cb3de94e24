/*
 * Builds a citadel and a single watchtower from rectangles and pointed roofs, then sets glowing
 * lights on them. Both go through Tower for the walls and Light for the windows, and the caller
 * gives the place of the foot and the stone's colour. As y grows downwards, everything above the
 * foot is subtracted from it.
 */
using SkiaSharp;

namespace Game.Content;

/// <summary>Far buildings as dark shapes with lit windows. Sizes are parts of the picture's width.</summary>
internal static class Silhouettes
{
    // Place from the middle, width, height, and whether a spire crowns it.
    private static readonly (float X, float Width, float Height, bool Spire)[] CitadelTowers =
    [
        (-0.0310f, 0.0040f, 0.010f, true), (-0.0240f, 0.0120f, 0.006f, false), (-0.0165f, 0.0042f, 0.019f, true),
        (-0.0100f, 0.0100f, 0.015f, false), (-0.0050f, 0.0036f, 0.036f, true), (0.0000f, 0.0060f, 0.030f, false), (0.0012f, 0.0042f, 0.049f, true),
        (0.0070f, 0.0036f, 0.028f, true), (0.0110f, 0.0090f, 0.018f, false), (0.0165f, 0.0040f, 0.023f, true), (0.0240f, 0.0130f, 0.008f, false), (0.0315f, 0.0040f, 0.013f, true),
    ];

    public static void Citadel(SKCanvas canvas, float x, float foot, SKColor color)
    {
        using var stone = new SKPaint { IsAntialias = true, Color = color };
        // The extra 0.012 goes to both foot and height, so the top stays where the table puts it
        // and only the base reaches deeper, behind the hill.
        foreach (var tower in CitadelTowers)
            Tower(canvas, stone, x + tower.X, foot + 0.012f, tower.Width, tower.Height + 0.012f, tower.Spire);
        // Lights wait until all towers stand, or a later tower could cover the window of an
        // earlier one.
        for (var i = 0; i < CitadelTowers.Length; i++)
            for (var floor = 0; floor < 8; floor++)
            {
                var tower = CitadelTowers[i];
                var up = 0.003f + floor * 0.0058f;
                // A window needs 0.002 of wall above it, and about 55 in 100 are lit. The tower of
                // height 0.010 has room for floor 0 at 0.003, but not for floor 1 at 0.0088.
                if (up < tower.Height - 0.002f && Noise.Hash(i, floor, 3) > 0.45f)
                    Light(canvas, x + tower.X + (Noise.Hash(i, floor, 4) - 0.5f) * tower.Width * 0.5f, foot - up, 0.00035f);
            }
    }

    public static void Watchtower(SKCanvas canvas, float x, float foot, SKColor color)
    {
        using var stone = new SKPaint { IsAntialias = true, Color = color };
        Tower(canvas, stone, x, foot + 0.01f, 0.0062f, 0.042f, spire: false);
        // The platform is wider than the tower and covers its top edge, which lies 0.032 above the
        // foot.
        canvas.DrawRect(x - 0.0044f, foot - 0.0335f, 0.0088f, 0.0026f, stone);
        Light(canvas, x, foot - 0.0365f, 0.0021f);
        Light(canvas, x, foot - 0.018f, 0.0004f);
    }

    private static void Tower(SKCanvas canvas, SKPaint stone, float x, float foot, float width, float height, bool spire)
    {
        var half = width / 2;
        canvas.DrawRect(x - half, foot - height, width, height, stone);
        if (!spire)
        {
            // The battlements reach 0.02 of the width into the wall, so no gap shows; the last one
            // ends at 0.98 of the width.
            for (var i = 0; i < 4; i++)
                canvas.DrawRect(x - half + width * i / 3.6f, foot - height - width * 0.1f, width * 0.15f, width * 0.12f, stone);
            return;
        }
        using var roof = new SKPathBuilder();
        roof.MoveTo(x - half * 1.3f, foot - height);
        roof.LineTo(x, foot - height - width * 2.6f);
        roof.LineTo(x + half * 1.3f, foot - height);
        roof.Close();
        using var path = roof.Detach();
        canvas.DrawPath(path, stone);
    }

    private static void Light(SKCanvas canvas, float x, float y, float size)
    {
        using var glow = SKShader.CreateRadialGradient(new(x, y), size * 6,
            [new SKColor(255, 214, 140), new SKColor(255, 150, 60, 90), new SKColor(255, 120, 40, 0)], [0.12f, 0.3f, 1], SKShaderTileMode.Clamp);
        // Plus adds the glow to what is behind it, and the gradient is clear at its rim, so the
        // circle shows no edge.
        using var paint = new SKPaint { Shader = glow, BlendMode = SKBlendMode.Plus, IsAntialias = true };
        canvas.DrawCircle(x, y, size * 6, paint);
    }
}
