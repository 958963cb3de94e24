using SkiaSharp;

namespace Game.Engine;

/// <summary>
/// One picture with every glyph and icon on the screen, each drawn at the very size it is shown at.
/// When it is full it is emptied, and the frame is collected again.
/// </summary>
internal sealed class Atlas
{
    private const int Margin = 1, LargestSize = 8192;

    private readonly record struct GlyphKey(int Face, int Glyph, int QuarterPixels, int Subpixel, int Outline);
    private readonly record struct SpriteKey(Sprite Sprite, int Width, int Height);

    private readonly Dictionary<GlyphKey, int> glyphs = [];
    private readonly Dictionary<SpriteKey, int> sprites = [];
    private readonly List<Shelf> shelves = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };
    private readonly ushort[] oneGlyph = new ushort[1];
    private readonly float[] widths = new float[1];
    private readonly SKRect[] bounds = new SKRect[1];
    private SKBitmap bitmap;
    private SKCanvas canvas;
    private AtlasSlot[] slots = new AtlasSlot[1024];
    private int slotCount;

    public Atlas(int size = 2048) => (bitmap, canvas) = Create(size);

    public int Size => bitmap.Width;
    public nint Pixels => bitmap.GetPixels();
    /// <summary>Rises whenever all slots were given up.</summary>
    public int Generation { get; private set; } = 1;
    /// <summary>Something did not fit since the last <see cref="Renew"/>.</summary>
    public bool Full { get; private set; }
    /// <summary>Rows that changed since the picture was last uploaded.</summary>
    public (int From, int To) Dirty { get; private set; }
    public ReadOnlySpan<AtlasSlot> Slots => slots;

    public void MarkUploaded() => Dirty = default;

    /// <summary>Forgets everything; grows when the things of a single frame did not fit.</summary>
    public void Renew(bool grow)
    {
        var size = grow ? Math.Min(Size * 2, LargestSize) : Size;
        if (size != Size)
        {
            canvas.Dispose();
            bitmap.Dispose();
            (bitmap, canvas) = Create(size);
        }
        else
            canvas.Clear();
        glyphs.Clear();
        sprites.Clear();
        shelves.Clear();
        slotCount = 0;
        Full = false;
        Dirty = default;
        Generation++;
    }

    /// <summary>The slot of a glyph, or -1 if there is nothing to draw. Subpixel counts quarters of a pixel to the right.</summary>
    public int Glyph(int face, int glyph, int quarterPixels, int subpixel, int outline)
    {
        var key = new GlyphKey(face, glyph, quarterPixels, subpixel, outline);
        if (glyphs.TryGetValue(key, out var slot))
            return slot;
        lock (Fonts.Gate)
            slot = DrawGlyph(key);
        if (!Full)
            glyphs[key] = slot;
        return slot;
    }

    /// <summary>The slot of a picture drawn at a size in pixels, or -1.</summary>
    public int Sprite(Sprite sprite, int width, int height)
    {
        var key = new SpriteKey(sprite, width, height);
        if (sprites.TryGetValue(key, out var slot))
            return slot;
        slot = Reserve(width, height, out var x, out var y);
        if (slot < 0)
            return slot;
        var place = new SKRect(x, y, x + width, y + height);
        if (width * 2 <= sprite.Width && height * 2 <= sprite.Height)
        {
            // Half the size takes the mean of four pixels each: crisper than one long step.
            using var twice = SKSurface.Create(new SKImageInfo(width * 2, height * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
            DrawScaled(twice.Canvas, sprite, new(0, 0, width * 2, height * 2));
            using var image = twice.Snapshot();
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
        else
            DrawScaled(canvas, sprite, place);
        sprites[key] = slot;
        return slot;
    }

    private void DrawScaled(SKCanvas onto, Sprite sprite, SKRect place) => onto.DrawImage(sprite.Image, place,
        new SKSamplingOptions(SKFilterMode.Linear, place.Width < sprite.Width / 2f ? SKMipmapMode.Linear : SKMipmapMode.None), paint);

    private int DrawGlyph(in GlyphKey key)
    {
        var face = Fonts.ById(key.Face);
        using var font = new SKFont(face.Typeface, key.QuarterPixels / 4f)
        {
            Subpixel = true,
            Hinting = SKFontHinting.Slight,
            Edging = SKFontEdging.Antialias,
            SkewX = face.Slanted ? -0.2f : 0,
        };
        paint.Style = key.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = key.Outline / 2f;   // quarters of a pixel, on both sides
        paint.StrokeJoin = SKStrokeJoin.Round;
        oneGlyph[0] = (ushort)key.Glyph;
        font.GetGlyphWidths(oneGlyph, widths, bounds, paint);
        var box = bounds[0];
        if (box.Width <= 0 || box.Height <= 0)
            return -1;
        var left = (int)MathF.Floor(box.Left + key.Subpixel / 4f) - Margin;
        var top = (int)MathF.Floor(box.Top) - Margin;
        var width = (int)MathF.Ceiling(box.Right + key.Subpixel / 4f) + Margin - left;
        var height = (int)MathF.Ceiling(box.Bottom) + Margin - top;
        var slot = Reserve(width, height, out var x, out var y);
        if (slot >= 0)
        {
            slots[slot].Left = (short)left;
            slots[slot].Bottom = (short)-(top + height);
            using var builder = new SKTextBlobBuilder();
            var run = builder.AllocatePositionedRun(font, 1);
            run.Glyphs[0] = (ushort)key.Glyph;
            run.Positions[0] = default;
            using var blob = builder.Build();
            canvas.DrawText(blob, x - left + key.Subpixel / 4f, y - top, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        return slot;
    }

    // Shelves of similar heights, with a free pixel between neighbours.
    private int Reserve(int width, int height, out int x, out int y)
    {
        x = y = 0;
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
            if (shelves[i].Height >= height && shelves[i].Height <= height + height / 4 + 2 && shelves[i].Used + width < Size
                && (best < 0 || shelves[i].Height < shelves[best].Height))
                best = i;
        if (best < 0)
        {
            var bottom = shelves.Count == 0 ? 0 : shelves[^1].Y + shelves[^1].Height + 1;
            if (bottom + height > Size || width > Size)
            {
                Full = true;
                return -1;
            }
            best = shelves.Count;
            shelves.Add(new(bottom, height, 0));
        }
        x = shelves[best].Used;
        y = shelves[best].Y;
        shelves[best] = shelves[best] with { Used = x + width + 1 };
        if (slotCount == slots.Length)
            Array.Resize(ref slots, slotCount * 2);
        slots[slotCount] = new() { X = (ushort)x, Y = (ushort)y, Width = (ushort)width, Height = (ushort)height };
        var end = Math.Min(y + height + 1, Size);   // with the free row
        Dirty = Dirty.To == 0 ? (y, end) : (Math.Min(Dirty.From, y), Math.Max(Dirty.To, end));
        return slotCount++;
    }

    private static (SKBitmap, SKCanvas) Create(int size)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), SKBitmapAllocFlags.ZeroPixels);
        return (bitmap, new SKCanvas(bitmap));
    }

    private readonly record struct Shelf(int Y, int Height, int Used);
}

/// <summary>A place in the atlas, top row first, and for glyphs where it lies from the pen.</summary>
internal struct AtlasSlot
{
    public ushort X, Y, Width, Height;
    public short Left, Bottom;
}
