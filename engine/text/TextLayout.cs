using System.Numerics;

namespace Game.Engine;

/// <summary>
/// A text set in lines: where each glyph goes, in canvas units, whatever the scale it is drawn at.
/// Reused for changing texts; setting a text allocates nothing once the arrays have grown.
/// </summary>
internal sealed class TextLayout
{
    private const float Slack = 0.05f;   // a box made exactly as wide as its text must not wrap it

    private static readonly List<char> Characters = [];
    private static readonly List<ushort> SpanOf = [];
    private static readonly List<TextSpan> Spans = [];
    private static readonly List<ShapedGlyph> Shaped = [];
    private static readonly TextLayout Scratch = new();
    private static char[] buffer = new char[256];

    private TextLine[] lines = new TextLine[1];
    private TextGlyph[] glyphs = [];
    private int glyphCount, lineCount;
    private float wrapWidth;
    private TextStyle style;

    public Span<TextGlyph> Glyphs => glyphs.AsSpan(0, glyphCount);
    public ReadOnlySpan<TextLine> Lines => lines.AsSpan(0, lineCount);
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The atlas state the glyph slots were looked up for; see <see cref="Atlas"/>.</summary>
    public long SlotsFor { get; set; }

    /// <summary>The size a text would take. Nothing is kept.</summary>
    public static Vector2 Measure(string text, in TextStyle style, float maxWidth = float.PositiveInfinity)
    {
        lock (Fonts.Gate)
        {
            Scratch.Set(text, style, maxWidth, float.PositiveInfinity);
            return new(Scratch.Width, Scratch.Height);
        }
    }

    public void Set(string text, in TextStyle newStyle, float maxWidth, float maxHeight)
    {
        lock (Fonts.Gate)
            SetLocked(text, newStyle, maxWidth, maxHeight);
    }

    private void SetLocked(string text, in TextStyle newStyle, float maxWidth, float maxHeight)
    {
        style = newStyle;
        SlotsFor = 0;
        glyphCount = lineCount = 0;
        wrapWidth = maxWidth + Slack;
        Markup.Parse(text, style, Characters, SpanOf, Spans);
        Break();
        Fit(maxHeight + Slack);

        Width = 0;
        var top = 0f;
        for (var i = 0; i < lineCount; i++)
        {
            ref var line = ref lines[i];
            line.Baseline = top + line.Ascent;
            top += line.Height;
            Width = Math.Max(Width, line.Width);
        }
        Height = top;
    }

    /// <summary>Where the caret stands before a character, on the first line.</summary>
    public float CaretAt(int character)
    {
        for (var i = 0; i < glyphCount; i++)
            if (glyphs[i].Character >= character)
                return glyphs[i].X;
        return glyphCount == 0 ? 0 : glyphs[glyphCount - 1].X + glyphs[glyphCount - 1].Advance;
    }

    /// <summary>The character whose left edge is nearest to a place on the first line.</summary>
    public int CharacterAt(float x, int textLength)
    {
        for (var i = 0; i < glyphCount; i++)
            if (x < glyphs[i].X + glyphs[i].Advance / 2)
                return glyphs[i].Character;
        return textLength;
    }

    // One run at a time: characters of the same face and size.
    private void Break()
    {
        var count = Characters.Count;
        if (buffer.Length < count)
            buffer = new char[count * 2];
        StartLine(0);
        var span = 0;
        var pen = 0f;
        for (var from = 0; from < count;)
        {
            if (Characters[from] == '\n')
            {
                EndLine(glyphCount, SpanOf[from]);
                StartLine(glyphCount);
                pen = Spans[SpanOf[from]].Indent;
                from++;
                continue;
            }
            for (; span < SpanOf[from]; span++)
                if (Spans[span + 1].Opened == TagKind.Indent)
                    pen = Spans[span + 1].Indent;
            var to = EndOfRun(from, out var face, out var size);
            pen = Place(from, to, face, size, pen);
            from = to;
        }
        EndLine(glyphCount, count == 0 ? 0 : SpanOf[count - 1]);
    }

    private int EndOfRun(int from, out FontFace face, out float size)
    {
        var span = Spans[SpanOf[from]];
        var wanted = Fonts.Choose(span.Bold, style.Italic, style.Mono);
        face = Fonts.For(CodePoint(from), wanted);
        var small = style.SmallCapitals && char.IsLower(Characters[from]);
        size = style.Size * span.Size * (small ? 0.8f : 1);
        var to = from;
        while (to < Characters.Count && SpanOf[to] == SpanOf[from] && Characters[to] != '\n'
            && (!style.SmallCapitals || char.IsLower(Characters[to]) == small)
            && (char.IsLowSurrogate(Characters[to]) || Fonts.For(CodePoint(to), wanted) == face))
        {
            buffer[to] = small ? char.ToUpperInvariant(Characters[to]) : Characters[to];
            to++;
        }
        if (to == from)   // a lone half of a pair
            buffer[to++] = '\uFFFD';
        return to;
    }

    private static int CodePoint(int i) =>
        char.IsHighSurrogate(Characters[i]) && i + 1 < Characters.Count && char.IsLowSurrogate(Characters[i + 1])
            ? char.ConvertToUtf32(Characters[i], Characters[i + 1])
            : Characters[i];

    private float Place(int from, int to, FontFace face, float size, float pen)
    {
        var span = Spans[SpanOf[from]];
        var spacing = style.Spacing * size / 100;
        Shaped.Clear();
        face.Shape(buffer.AsSpan(from, to - from), from, Shaped);
        if (glyphs.Length < glyphCount + Shaped.Count)
            Array.Resize(ref glyphs, Math.Max(glyphCount + Shaped.Count, glyphs.Length * 2));

        for (var i = 0; i < Shaped.Count; i++)
        {
            var shaped = Shaped[i];
            var advance = shaped.Advance * size + spacing;
            var character = Characters[shaped.Character];
            var blank = character is ' ' or '\u3000';
            if (style.Wrap && !blank && pen + advance - spacing > wrapWidth && glyphCount > lines[lineCount].First)
                pen = WrapBefore(glyphCount, pen, span.Indent);
            glyphs[glyphCount++] = new()
            {
                X = pen + shaped.OffsetX * size,
                Y = shaped.OffsetY * size,
                Size = size,
                Advance = advance,
                Color = span.Color,
                Character = shaped.Character,
                Glyph = shaped.Glyph,
                Face = (ushort)face.Id,
                Span = SpanOf[from],
                Blank = blank,
                BreakAfter = blank || character is '-' or '—' or '–' or >= '\u3040' and <= '\u9FFF',
            };
            pen += advance;
        }
        return pen;
    }

    // Moves the word that does not fit to a new line, or breaks it where it stands if it fills the line alone.
    private float WrapBefore(int glyph, float pen, float indent)
    {
        var first = lines[lineCount].First;
        var at = glyph;
        while (at > first && !glyphs[at - 1].BreakAfter)
            at--;
        if (at == first)
            at = glyph;
        EndLine(at, at > 0 ? glyphs[at - 1].Span : 0);
        StartLine(at);
        if (at == glyph)
            return indent;
        var back = glyphs[at].X - indent;
        for (var i = at; i < glyph; i++)
            glyphs[i].X -= back;
        return pen - back;
    }

    private void StartLine(int first)
    {
        if (lineCount == lines.Length)
            Array.Resize(ref lines, lineCount * 2);
        lines[lineCount] = new() { First = first };
    }

    private void EndLine(int end, int span)
    {
        ref var line = ref lines[lineCount];
        line.Count = end - line.First;
        var last = end - 1;
        while (last >= line.First && glyphs[last].Blank)   // blanks at the end hang over the edge
            last--;
        line.Width = last < line.First ? 0 : glyphs[last].X + glyphs[last].Advance - style.Spacing * glyphs[last].Size / 100;

        var size = 0f;
        for (var i = line.First; i < end; i++)
            size = Math.Max(size, glyphs[i].Size);
        if (size == 0)
            size = style.Size * Spans[span].Size;
        // Always the main face's measure, so a foreign character does not push the lines apart.
        var face = Fonts.Choose(false, false, style.Mono);
        line.Ascent = face.Ascent * size;
        line.Height = (face.Ascent + face.Descent) * size * Spans[span].LineHeight;
        lineCount++;
    }

    private void Fit(float maxHeight)
    {
        if (style.Overflow == TextOverflow.Show)
            return;
        var height = 0f;
        var fitting = 0;
        while (fitting < lineCount && (height += lines[fitting].Height) <= maxHeight)
            fitting++;
        fitting = Math.Max(fitting, 1);
        var cut = fitting < lineCount;
        lineCount = Math.Min(lineCount, fitting);
        for (var i = 0; i < lineCount; i++)
            if (lines[i].Width > wrapWidth || cut && i == lineCount - 1)
                Shorten(ref lines[i], last: i == lineCount - 1);
        if (lineCount > 0)
            glyphCount = lines[lineCount - 1].First + lines[lineCount - 1].Count;
    }

    private void Shorten(ref TextLine line, bool last)
    {
        var dots = style.Overflow == TextOverflow.Ellipsis;
        var span = line.Count > 0 ? glyphs[line.First] : new TextGlyph { Size = style.Size };
        var face = Fonts.Choose(false, style.Italic, style.Mono);
        Shaped.Clear();
        face.Shape("…", 0, Shaped);
        var room = wrapWidth - (dots ? Shaped[0].Advance * span.Size : 0);
        var end = line.First + line.Count;
        while (end > line.First && (glyphs[end - 1].X + glyphs[end - 1].Advance > room || dots && glyphs[end - 1].Blank))
            end--;
        // Dots need a glyph of their own: that of the first one dropped, or a new one at the end of the text.
        if (dots && (end < line.First + line.Count || last))
        {
            if (end == glyphs.Length)
                Array.Resize(ref glyphs, end + 8);
            var before = end > line.First ? glyphs[end - 1] : span with { X = 0, Advance = 0 };
            glyphs[end] = before with
            {
                X = before.X + before.Advance,
                Y = 0,
                Glyph = Shaped[0].Glyph,
                Face = (ushort)face.Id,
                Advance = Shaped[0].Advance * before.Size,
                Blank = false,
            };
            end++;
        }
        line.Count = end - line.First;
        line.Width = line.Count == 0 ? 0 : glyphs[end - 1].X + glyphs[end - 1].Advance;
    }
}

internal struct TextLine
{
    public int First, Count;
    public float Width, Height, Ascent;
    /// <summary>Below the top of the text.</summary>
    public float Baseline;
}

internal struct TextGlyph
{
    /// <summary>From the left end of the line; Y is up from the baseline.</summary>
    public float X, Y;
    public float Size, Advance;
    /// <summary>Packed; 0 = the label's own.</summary>
    public uint Color;
    public int Character;
    public ushort Glyph, Face, Span;
    public bool Blank, BreakAfter;
    /// <summary>Places in the atlas, valid as long as <see cref="TextLayout.SlotsFor"/> says so; below 0 = nothing to draw.</summary>
    public int Slot, OutlineSlot;
}
