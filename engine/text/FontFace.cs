using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Game.Engine;

/// <summary>One font in one weight: shapes text and draws glyphs at any size. Used under <see cref="Fonts.Gate"/>.</summary>
internal sealed class FontFace
{
    private static readonly Buffer Shaped = new();
    // They would show "->" as an arrow, and leave the caret no place between their letters.
    private static readonly Feature[] NoLigatures = [Feature.Parse("-liga"), Feature.Parse("-calt")];

    private readonly SKData data;
    private readonly Font shaper;
    private readonly SKFont font;
    private readonly float unitsPerEm;
    private readonly Dictionary<int, ushort> glyphs = [];

    public FontFace(SKTypeface typeface, bool slanted = false)
    {
        Typeface = typeface;
        Slanted = slanted;
        // Native memory, kept for good: a blob made from a stream points at an array that the garbage collector moves.
        using var stream = typeface.OpenStream(out var index);
        data = SKData.Create(stream);
        var blob = new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly);
        var face = new Face(blob, (uint)index);
        unitsPerEm = face.UnitsPerEm;
        shaper = new Font(face);
        shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        shaper.SetFunctionsOpenType();

        font = new SKFont(typeface, 1000);
        Ascent = -font.Metrics.Ascent / 1000;
        Descent = font.Metrics.Descent / 1000;
        Id = Fonts.Register(this);
    }

    public SKTypeface Typeface { get; }
    /// <summary>Drawn leaning, for families without an italic of their own.</summary>
    public bool Slanted { get; }
    public int Id { get; }
    /// <summary>Height above the baseline, for size 1.</summary>
    public float Ascent { get; }
    /// <summary>Depth below the baseline, for size 1.</summary>
    public float Descent { get; }

    public bool Has(int character)
    {
        if (!glyphs.TryGetValue(character, out var glyph))
            glyphs[character] = glyph = font.GetGlyph(character);
        return glyph != 0;
    }

    /// <summary>Adds the glyphs of a text to a list, with kerning, in units of the font size.</summary>
    public void Shape(ReadOnlySpan<char> text, int firstCharacter, List<ShapedGlyph> result)
    {
        Shaped.ClearContents();
        Shaped.AddUtf16(text);
        Shaped.GuessSegmentProperties();
        shaper.Shape(Shaped, NoLigatures);
        var infos = Shaped.GetGlyphInfoSpan();
        var positions = Shaped.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            ref readonly var position = ref positions[i];
            result.Add(new()
            {
                Glyph = (ushort)infos[i].Codepoint,
                Character = firstCharacter + (int)infos[i].Cluster,
                Advance = position.XAdvance / unitsPerEm,
                OffsetX = position.XOffset / unitsPerEm,
                OffsetY = position.YOffset / unitsPerEm,
            });
        }
    }

}

internal struct ShapedGlyph
{
    public ushort Glyph;
    public int Character;
    public float Advance, OffsetX, OffsetY;
}
