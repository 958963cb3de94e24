/*
 * Turns boxes, shadows, sprites, pictures and text into quads in screen pixels, kept in drawing
 * order. Begin resets the counts and the state, elements then change the state through Current and
 * call the drawing methods, and End completes the last batch. Drawing methods take slots from the
 * quad buffer, place them with the state's matrix and fade their colours with its alpha. Clips
 * form chains: each names the clip it lies in, and a quad names the innermost. A new batch starts
 * where a second picture texture is needed, so one batch can mix the other kinds with one picture.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Engine;

/// <summary>
/// Collects what the interface shows as a list of quads, in drawing order. It draws nothing itself, so everything up to
/// here runs without a graphics card.
/// </summary>
public sealed class Painter
{
    private Quad[] quads = new Quad[4096];
    private Vector4[] clips = new Vector4[64];
    private readonly List<Batch> batches = [];
    /// <summary>
    /// clipCount counts whole clips, each of which takes three vectors in clips.
    /// </summary>
    private int quadCount, clipCount;
    private State state;

    internal Atlas Atlas { get; } = new();
    internal ReadOnlySpan<Quad> Quads => quads.AsSpan(0, quadCount);
    internal ReadOnlySpan<Vector4> Clips => clips.AsSpan(0, clipCount * 3);
    internal List<Batch> Batches => batches;

    /// <summary>
    /// Element.Render copies this struct before it draws a branch and puts it back afterwards, so
    /// changes made for a child do not reach its siblings. A field added here is restored the same
    /// way.
    /// </summary>
    internal struct State
    {
        public Matrix3x2 ToScreen;
        public float Alpha;
        public int Clip;
        /// <summary>
        /// The bounding box, in pixels, of what the clips so far leave visible. It only serves to
        /// skip work; the exact shape is in the clip chain.
        /// </summary>
        public Vector2 VisibleMin, VisibleMax;
    }

    internal ref State Current => ref state;

    internal void Begin(int width, int height)
    {
        // The arrays keep their size and old content; only the counts go back. One batch is added
        // at once because Texture and End read the last entry.
        quadCount = clipCount = 0;
        batches.Clear();
        batches.Add(new() { First = 0 });
        state = new() { ToScreen = Matrix3x2.Identity, Alpha = 1, Clip = -1, VisibleMax = new(width, height) };
    }

    /// <summary>
    /// Writes through a span because the list's indexer returns a copy of the struct. Count stays 0
    /// until this runs, so it must follow the last quad of a batch.
    /// </summary>
    internal void End() => CollectionsMarshal.AsSpan(batches)[^1].Count = quadCount - batches[^1].First;

    /// <summary>Pixels for one unit of the element being drawn.</summary>
    public float PixelsPerUnit => state.ToScreen.M12 == 0 ? MathF.Abs(state.ToScreen.M11) : MathF.Sqrt(MathF.Abs(state.ToScreen.GetDeterminant()));

    /// <summary>Whether anything of a rectangle can be seen.</summary>
    internal bool CanSee(Rect rect)
    {
        // Tests the bounding box, so a turned rectangle may pass although none of it shows.
        // Touching edges count as visible.
        var (min, max) = Bounds(rect);
        return max.X >= state.VisibleMin.X && min.X <= state.VisibleMax.X && max.Y >= state.VisibleMin.Y && min.Y <= state.VisibleMax.Y;
    }

    internal void AddClip(Rect rect, float radius)
    {
        // With 64 vectors there is room for 21 clips; the 22nd needs 66 and doubles the array.
        if ((clipCount + 1) * 3 > clips.Length)
            Array.Resize(ref clips, clips.Length * 2);
        // From the screen into a space with the rectangle's centre as origin.
        var toScreen = Matrix3x2.CreateTranslation(rect.Center) * state.ToScreen;
        Matrix3x2.Invert(toScreen, out var inverse);
        var half = rect.Size / 2;
        clips[clipCount * 3] = new(inverse.M11, inverse.M12, inverse.M21, inverse.M22);
        clips[clipCount * 3 + 1] = new(inverse.M31, inverse.M32, half.X, half.Y);
        // The radius is held to half the shorter side, which is how float.MaxValue gives a circle:
        // a 100 by 40 rectangle gets 20. state.Clip is still the enclosing clip here, so it must
        // be stored before the next line replaces it.
        clips[clipCount * 3 + 2] = new(Math.Min(radius, Math.Min(half.X, half.Y)), state.Clip, PixelsPerUnit, 0);
        state.Clip = clipCount++;
        var (min, max) = Bounds(rect);
        // Intersecting with the old area means a nested clip can only narrow what is visible.
        state.VisibleMin = Vector2.Max(state.VisibleMin, min);
        state.VisibleMax = Vector2.Min(state.VisibleMax, max);
    }

    /// <summary>A flat or softly shaded box with round corners and a border inside its edge.</summary>
    public void Box(Rect rect, Color top, Color bottom, float radius = 0, float border = 0, Color borderColor = default, float? lowerRadius = null)
    {
        var scale = PixelsPerUnit;
        ref var quad = ref Add();
        var half = Frame(ref quad, rect, scale, pad: 1);
        quad.Kind = 0;
        var most = Math.Min(half.X, half.Y);
        // Half size and radii are in pixels and leave out the one pixel of padding that Frame adds
        // to the quad.
        quad.Uv = new(half.X, half.Y, Math.Min(radius * scale, most), Math.Min((lowerRadius ?? radius) * scale, most));
        quad.Top = Pack(top);
        quad.Bottom = Pack(bottom);
        quad.Border = Pack(borderColor);
        // A border that is wanted stays at least one pixel wide: 1 unit at scale 0.4 rounds to 0
        // and becomes 1.
        quad.BorderWidth = border <= 0 ? 0 : Math.Max(1, MathF.Round(border * scale));
    }

    /// <summary>A box whose colour changes from left to right: the same quad with its edges swapped.</summary>
    public void BoxAcross(Rect rect, Color left, Color right, float radius = 0)
    {
        // The right colour goes in as top and the left as bottom. Swapping the axes then turns the
        // run from bottom to top into one from left to right, and the half sizes must swap with
        // them. Both radii are equal, so they can stay.
        Box(rect, right, left, radius);
        ref var quad = ref quads[quadCount - 1];
        (quad.AxisX, quad.AxisY) = (quad.AxisY, quad.AxisX);
        (quad.Uv.X, quad.Uv.Y) = (quad.Uv.Y, quad.Uv.X);
    }

    public void Box(Rect rect, Color color, float radius = 0) => Box(rect, color, color, radius);

    /// <summary>A dot that may stand between pixels, so that it moves smoothly.</summary>
    public void Dot(Vector2 centre, float radius, Color color, float border = 0, Color borderColor = default)
    {
        var scale = PixelsPerUnit;
        ref var quad = ref Add();
        // Goes straight to FreeFrame, since Frame would round the edges to whole pixels and make
        // the dot jump as it moves.
        var half = FreeFrame(ref quad, new(centre.X - radius, centre.Y - radius, 2 * radius, 2 * radius), scale, pad: 1);
        quad.Kind = 0;
        quad.Uv = new(half.X, half.Y, half.X, half.X);
        quad.Top = quad.Bottom = Pack(color);
        quad.Border = Pack(borderColor);
        quad.BorderWidth = border * scale;
    }

    /// <summary>A soft shadow around a box.</summary>
    public void Shadow(Rect rect, Color color, float radius, float size)
    {
        var scale = PixelsPerUnit;
        ref var quad = ref Add();
        // The quad grows by the shadow's reach plus one pixel, while half still describes the box
        // that casts it.
        var half = Frame(ref quad, rect, scale, pad: size * scale + 1);
        quad.Kind = 3;
        quad.Uv = new(half.X, half.Y, Math.Min(radius * scale, Math.Min(half.X, half.Y)), size * scale);
        quad.Top = quad.Bottom = Pack(color);
        quad.Border = 0;
        quad.BorderWidth = 0;
    }

    public void Sprite(Sprite sprite, Rect rect, Color tint)
    {
        var scale = PixelsPerUnit;
        var width = (int)MathF.Round(rect.Width * scale);
        var height = (int)MathF.Round(rect.Height * scale);
        if (width <= 0 || height <= 0)
            return;
        // Sizes up to 256 pixels a side are drawn from the atlas in exactly the rounded size;
        // larger ones use their own texture and may start a batch.
        if (width > 256 || height > 256)
        {
            Texture(sprite.Texture, rect, new(0, 0, 1, 1), tint);
            return;
        }
        var slot = Atlas.Sprite(sprite, width, height);
        if (slot < 0)
            return;
        ref readonly var place = ref Atlas.Slots[slot];
        ref var quad = ref Add();
        Frame(ref quad, rect, scale, pad: 0);
        quad.Kind = 1;
        quad.Uv = new(place.X, place.Y + place.Height, place.X + place.Width, place.Y);
        quad.Top = quad.Bottom = Pack(tint);
    }

    /// <summary>A part of a large picture or rendered view. The part may be mirrored, or reach beyond the edges.</summary>
    public void Texture(Texture texture, Rect rect, Rect uv, Color tint)
    {
        // This is a copy, so the texture is written back into the list. Boxes, picture A, text and
        // A again share one batch; picture B then closes it and opens the next at the current
        // quad.
        var batch = batches[^1];
        if (batch.Texture == null)
            batches[^1] = batch with { Texture = texture };
        else if (batch.Texture != texture)
        {
            End();
            batches.Add(new() { First = quadCount, Texture = texture });
        }
        ref var quad = ref Add();
        Frame(ref quad, rect, PixelsPerUnit, pad: 0);
        quad.Kind = 2;
        // For a plain texture v is flipped: the whole picture (0, 0, 1, 1) becomes (0, 1, 1, 0). A
        // RenderTexture is read without the flip.
        quad.Uv = texture is RenderTexture ? new(uv.X, uv.Y, uv.Right, uv.Top) : new(uv.X, 1 - uv.Y, uv.Right, 1 - uv.Top);
        quad.Top = quad.Bottom = Pack(tint);
    }

    internal void Text(TextLayout text, Rect rect, TextAlign align, Color color, float outline = 0, Color outlineColor = default)
    {
        var scale = PixelsPerUnit;
        if (scale <= 0 || text.Lines.Length == 0)
            return;
        // Rounded to a whole number, at least 3, as it becomes part of the key for glyph slots.
        // Outline 0.2, ascent 20 and scale 1 give 6.4, so 6.
        var outlinePixels = outline <= 0 ? 0 : Math.Max(3, (int)MathF.Round(outline * text.Lines[0].Ascent * scale * 0.4f * 4));
        // Must come before Glyphs, which only reads the slots stored in the text.
        ResolveSlots(text, scale, outlinePixels);
        var top = rect.Top - ((int)align / 3) switch
        {
            0 => 0,
            1 => (rect.Height - text.Height) / 2,
            _ => rect.Height - text.Height,
        };
        // The alignment's value holds row and column: 5 / 3 = 1 is the middle row, and 5 % 3 / 2 =
        // 1 puts all free width on the left.
        var side = (int)align % 3 / 2f;
        // The outlines of the whole text go first, so that no outline covers a neighbouring
        // letter.
        if (outlinePixels > 0)
            Glyphs(text, rect, top, side, scale, Pack(outlineColor), outline: true);
        Glyphs(text, rect, top, side, scale, Pack(color), outline: false);
    }

    private void Glyphs(TextLayout text, Rect rect, float top, float side, float scale, uint color, bool outline)
    {
        var aligned = state.ToScreen is { M12: 0, M21: 0 };
        // Dividing by the scale leaves the direction alone, because glyph offsets and atlas sizes
        // below are already in pixels.
        var right = new Vector2(state.ToScreen.M11, state.ToScreen.M12) / scale;
        var up = new Vector2(state.ToScreen.M21, state.ToScreen.M22) / scale;
        var alpha = color & 0xFF000000;
        var glyphs = text.Glyphs;
        // Reserves one quad per glyph up front, for the loop below takes slots without checking
        // the length.
        if (quads.Length < quadCount + glyphs.Length)
            Array.Resize(ref quads, Math.Max(quads.Length * 2, quadCount + glyphs.Length));
        var slots = Atlas.Slots;
        foreach (ref readonly var line in text.Lines)
        {
            var pen = Vector2.Transform(new(rect.X + (rect.Width - line.Width) * side, top - line.Baseline), state.ToScreen);
            if (aligned)
            {
                // Whole pixels keep the glyphs as sharp as they were drawn; lines out of sight cost nothing.
                pen = new(MathF.Round(pen.X), MathF.Round(pen.Y));
                if (pen.Y - line.Height * scale > state.VisibleMax.Y || pen.Y + line.Height * scale < state.VisibleMin.Y)
                    continue;
            }
            foreach (ref readonly var glyph in glyphs.Slice(line.First, line.Count))
            {
                var slot = outline ? glyph.OutlineSlot : glyph.Slot;
                if (slot < 0)
                    continue;
                ref readonly var place = ref slots[slot];
                // The offset 0.125 must match the one in ResolveSlots: the whole pixel is taken
                // here, the quarter left over is in the glyph's picture. 10.3 becomes 10.425, so
                // pixel 10 and quarter 1.
                var x = MathF.Floor(glyph.X * scale + 0.125f) + place.Left;
                var y = MathF.Round(glyph.Y * scale) + place.Bottom;
                ref var quad = ref quads[quadCount++];
                quad.Origin = pen + right * x + up * y;
                quad.AxisX = right * place.Width;
                quad.AxisY = up * place.Height;
                quad.Clip = state.Clip;
                quad.Kind = 1;
                quad.Uv = new(place.X, place.Y + place.Height, place.X + place.Width, place.Y);
                // A glyph with a colour of its own keeps it but takes the text's alpha, so it
                // fades along. Outlines ignore it.
                quad.Top = quad.Bottom = outline || glyph.Color == 0 ? color : glyph.Color & 0xFFFFFF | alpha;
            }
        }
    }

    // A glyph's place in the atlas depends on the scale and on where between two pixels it falls.
    private void ResolveSlots(TextLayout text, float scale, int outline)
    {
        // Packs generation, scale and outline into one key; while it is unchanged the stored slots
        // are used again. The scale is positive here, so the key is not 0.
        var state = (long)Atlas.Generation << 44 | (long)BitConverter.SingleToInt32Bits(scale) << 12 | (long)outline;
        if (text.SlotsFor == state)
            return;
        foreach (ref var glyph in text.Glyphs)
        {
            var size = glyph.Size * scale;
            // Font size in quarter pixels, held between 1 and 400 pixels: 13.3 becomes 53, which
            // is 13.25.
            var quarters = Math.Clamp((int)(size * 4 + 0.5f), 4, 4 * 400);
            var x = glyph.X * scale + 0.125f;
            // Below 40 pixels a glyph has up to four pictures, one for each quarter pixel; larger
            // ones share a single picture.
            var subpixel = size < 40 ? (int)((x - MathF.Floor(x)) * 4) : 0;
            glyph.Slot = glyph.Blank ? -1 : Atlas.Glyph(glyph.Face, glyph.Glyph, quarters, subpixel, 0);
            glyph.OutlineSlot = glyph.Blank || outline == 0 ? -1 : Atlas.Glyph(glyph.Face, glyph.Glyph, quarters, subpixel, outline);
        }
        // With a full atlas the key is stored as 0, which matches no real key, so the next drawing
        // looks the slots up again.
        text.SlotsFor = Atlas.Full ? 0 : state;
    }

    /// <summary>
    /// Only Clip is filled in; the other fields may hold values from an earlier frame, so the
    /// caller sets what its kind needs. The reference must not be used after another Add, which may
    /// move the quads to a new array.
    /// </summary>
    private ref Quad Add()
    {
        if (quadCount == quads.Length)
            Array.Resize(ref quads, quadCount * 2);
        ref var quad = ref quads[quadCount++];
        quad.Clip = state.Clip;
        return ref quad;
    }

    // Puts a quad over a rectangle and some pixels around it; returns half the rectangle's size in pixels.
    private Vector2 Frame(ref Quad quad, Rect rect, float scale, float pad)
    {
        if (state.ToScreen is { M12: 0, M21: 0 })
        {
            // Edges on whole pixels, so that thin lines and borders stay even.
            var (min, max) = Bounds(rect);
            min = new(MathF.Round(min.X), MathF.Round(min.Y));
            max = new(MathF.Round(max.X), MathF.Round(max.Y));
            // Something thin may round to nothing: edges at 10.1 and 10.4 both become 10, so the
            // far one moves to 11. A size of zero stays zero.
            if (rect.Width > 0)
                max.X = Math.Max(max.X, min.X + 1);
            if (rect.Height > 0)
                max.Y = Math.Max(max.Y, min.Y + 1);
            quad.Origin = min - new Vector2(pad);
            quad.AxisX = new(max.X - min.X + 2 * pad, 0);
            quad.AxisY = new(0, max.Y - min.Y + 2 * pad);
            return (max - min) / 2;
        }
        return FreeFrame(ref quad, rect, scale, pad);
    }

    private Vector2 FreeFrame(ref Quad quad, Rect rect, float scale, float pad)
    {
        // The padding is given in pixels but added before the transform, so it is turned into
        // units: 1 pixel at scale 2 is 0.5.
        var grow = pad / scale;
        quad.Origin = Vector2.Transform(rect.Min - new Vector2(grow), state.ToScreen);
        quad.AxisX = new Vector2(state.ToScreen.M11, state.ToScreen.M12) * (rect.Width + 2 * grow);
        quad.AxisY = new Vector2(state.ToScreen.M21, state.ToScreen.M22) * (rect.Height + 2 * grow);
        return rect.Size * scale / 2;
    }

    private (Vector2 Min, Vector2 Max) Bounds(Rect rect)
    {
        var a = Vector2.Transform(rect.Min, state.ToScreen);
        var b = Vector2.Transform(rect.Min + rect.Size, state.ToScreen);
        // Without turning, two opposite corners are enough, and Min and Max put them in order even
        // if the matrix mirrors. Otherwise all four corners count.
        if (state.ToScreen is { M12: 0, M21: 0 })
            return (Vector2.Min(a, b), Vector2.Max(a, b));
        var c = Vector2.Transform(new(rect.X, rect.Top), state.ToScreen);
        var d = Vector2.Transform(new(rect.Right, rect.Y), state.ToScreen);
        return (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    /// <summary>
    /// state.Alpha already holds the product of the alphas around the element, so colours packed
    /// here fade with their parents.
    /// </summary>
    private uint Pack(Color color) => color.WithAlpha(color.A * state.Alpha).Packed;

    /// <summary>
    /// The fields fill 64 bytes in the order written, and Quads hands them out as they lie.
    /// Whatever reads that memory by position depends on this order.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct Quad
    {
        /// <summary>Lower left corner and the two edges from it, in pixels.</summary>
        public Vector2 Origin, AxisX, AxisY;
        /// <summary>Index of the innermost clip, or -1.</summary>
        public float Clip;
        /// <summary>0 box, 1 from the atlas, 2 from the batch's own texture, 3 shadow.</summary>
        public float Kind;
        /// <summary>Texture corners; for a box half its size and its upper and lower corner radius, for a shadow its reach in place of the latter.</summary>
        public Vector4 Uv;
        public uint Top, Bottom, Border;
        public float BorderWidth;
    }

    internal record struct Batch
    {
        /// <summary>
        /// First is an index into the quads; Count is set by End.
        /// </summary>
        public int First, Count;
        public Texture? Texture;
    }
}
