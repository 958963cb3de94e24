using SkiaSharp;

namespace Game.Content;

/// <summary>Puts icons together: a cut stone as the ground, the drawing on it, its badge, and a frame.
/// What stands on a scroll or a rune is drawn onto it. All in units of 1/100.</summary>
internal static class IconPainter
{
    private static readonly SKColor Ink = new(0x14, 0x0E, 0x1A);
    private static readonly int[] Frames = [0x7D6040, 0x9C9A98, 0x58B548, 0x3F8FE0, 0xA55BE8, 0xF2A52C, 0xF0503A];

    public static byte[] Paint(IconLook look, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Scale(size / 100f);
        var school = School.Get(look.School);
        var frame = look is { Rank: 0, Form: IconForm.Hostile } ? 0xC2303A : Frames[look.Rank];
        if (look.Form == IconForm.Passive)
        {
            Plate(canvas, 0x2E2933, frame);
            Medal(canvas, school.Plate, frame);
        }
        else
            Plate(canvas, school.Plate, frame);

        Glow(canvas, school.Ink);
        var passive = look.Form == IconForm.Passive;
        var bearer = look.Motif is "scroll" or "rune";
        var inCorner = look.Badge.Length > 0 && !bearer;
        Draw(canvas, look.Motif, school, inCorner ? 47 : 50, inCorner ? 47 : 50, (passive ? 0.62f : 0.79f) * (inCorner ? 0.95f : 1), 3.6f);
        if (inCorner)
            Draw(canvas, look.Badge, School.Get(look.BadgeSchool), 75, 75, 0.38f, 9);
        else if (look.Badge.Length > 0)
            Draw(canvas, look.Badge, School.Get(look.BadgeSchool), 50, 50, passive ? 0.34f : 0.44f, 6);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static void Draw(SKCanvas canvas, string motif, School school, float x, float y, float scale, float seam)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.Translate(-50, -50);
        Motifs.Get(motif).Draw(canvas, new Ramp(school.Ink), Ink, seam);
        canvas.Restore();
    }

    private static void Plate(SKCanvas canvas, int color, int frame)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Ink };
        canvas.DrawRoundRect(0, 0, 100, 100, 13, 13, paint);
        // The frame is lit from above.
        var metal = new Ramp(frame);
        using (var shine = SKShader.CreateLinearGradient(new(20, 0), new(80, 100), [metal[4.4f], metal[3], metal[1.2f]], SKShaderTileMode.Clamp))
        {
            paint.Shader = shine;
            canvas.DrawRoundRect(1.5f, 1.5f, 97, 97, 11.5f, 11.5f, paint);
        }
        paint.Shader = null;
        canvas.DrawRoundRect(6, 6, 88, 88, 8, 8, paint);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(new(7.5f, 7.5f, 92.5f, 92.5f), 7), antialias: true);
        Cut(canvas, color);
        canvas.Restore();
    }

    private static void Medal(SKCanvas canvas, int color, int frame)
    {
        var metal = new Ramp(frame);
        using var paint = new SKPaint { IsAntialias = true, Color = Ink };
        canvas.DrawCircle(50, 50, 41.5f, paint);
        using (var shine = SKShader.CreateLinearGradient(new(20, 10), new(80, 90), [metal[4], metal[1.5f]], SKShaderTileMode.Clamp))
        {
            paint.Shader = shine;
            canvas.DrawCircle(50, 50, 40, paint);
        }
        paint.Shader = null;
        canvas.DrawCircle(50, 50, 36.5f, paint);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(new(14.5f, 14.5f, 85.5f, 85.5f), 35.5f), antialias: true);
        Cut(canvas, color);
        canvas.Restore();
    }

    // A stone with a few facets, darker toward its edges.
    private static void Cut(SKCanvas canvas, int color)
    {
        var stone = new Ramp(color);
        using var depth = SKShader.CreateRadialGradient(new(44, 38), 72, [stone[3.5f], stone[2.6f], stone[0.9f]], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = depth };
        canvas.DrawPaint(paint);
        paint.Shader = null;
        ReadOnlySpan<(int X, int Y)> corners = [(0, 0), (38, 0), (100, 0), (100, 44), (100, 100), (60, 100), (0, 100), (0, 58)];
        ReadOnlySpan<byte> light = [30, 12, 0, 8, 0, 10, 4, 20];
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            using var builder = new SKPathBuilder();
            builder.AddPoly([new(46, 44), new(from.X, from.Y), new(to.X, to.Y)], true);
            using var facet = builder.Detach();
            paint.Color = SKColors.White.WithAlpha(light[i]);
            canvas.DrawPath(facet, paint);
        }
    }

    private static void Glow(SKCanvas canvas, int color)
    {
        var light = new Ramp(color)[3.4f];
        using var glow = SKShader.CreateRadialGradient(new(50, 50), 40, [light.WithAlpha(120), light.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = glow };
        canvas.DrawCircle(50, 50, 40, paint);
    }
}
