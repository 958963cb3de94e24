/*
 * Turns a text into one closed outline that can be filled. Outline measures the text, lays the
 * line drawings of its letters side by side around x = 0, scales and moves them into place and
 * then widens the line by a stroke. Just the capitals in the table and the space are known;
 * another character throws.
 */
using SkiaSharp;

namespace Game.Content;

/// <summary>The game's name in letters of its own, drawn with one fine line.</summary>
internal static class Lettering
{
    /// <summary>
    /// In the units of the table, where a capital is 10 high.
    /// </summary>
    private const float LetterGap = 4.2f, WordGap = 9;

    // Capitals 10 units high, with their widths.
    private static readonly Dictionary<char, (float Width, string Line)> Letters = new()
    {
        ['A'] = (8.6f, "M0 10L4.3 0L8.6 10M1.55 6.7H7.05"),
        ['B'] = (6.1f, "M0 0V10H3.4A2.7 2.7 0 0 0 3.4 4.6H0M3.2 4.6A2.3 2.3 0 0 0 3.2 0H0"),
        ['E'] = (5.8f, "M5.8 0H0V10H5.8M0 4.8H4.8"),
        ['I'] = (0, "M0 0V10"),
        ['L'] = (5.4f, "M0 0V10H5.4"),
        ['M'] = (9.2f, "M0 10V0L4.6 7.2L9.2 0V10"),
        ['N'] = (7.6f, "M0 10V0L7.6 10V0"),
        ['O'] = (10, "M5 0A5 5 0 1 1 5 10A5 5 0 1 1 5 0"),
        ['R'] = (6.2f, "M0 10V0H3.3A2.65 2.65 0 0 1 3.3 5.3H0M3.1 5.3L6.2 10"),
        ['S'] = (5.8f, "M5.5 1.7A2.75 2.45 0 1 0 2.9 4.9A2.75 2.55 0 1 1 0.2 8.2"),
        ['T'] = (7.2f, "M0 0H7.2M3.6 0V10"),
        ['V'] = (8.6f, "M0 0L4.3 10L8.6 0"),
    };

    /// <param name="middle">Middle of the upper edge.</param>
    /// <param name="height">Height of the capitals.</param>
    /// <param name="weight">Thickness of the line, as part of the height.</param>
    public static SKPath Outline(string text, SKPoint middle, float height, float weight)
    {
        // No gap follows the last letter, so one is taken off. "IL" is 0 + 4.2 + 5.4 = 9.6 wide
        // and starts at −4.8.
        var width = text.Sum(letter => letter == ' ' ? WordGap : Letters[letter].Width + LetterGap) - LetterGap;
        using var line = new SKPathBuilder();
        var x = -width / 2;
        foreach (var letter in text)
        {
            if (letter == ' ')
            {
                // Comes on top of the gap after the letter before, so words stand 13.2 apart.
                x += WordGap;
                continue;
            }
            using var shape = SKPath.ParseSvgPathData(Letters[letter].Line);
            line.AddPath(shape, x, 0);
            x += Letters[letter].Width + LetterGap;
        }
        using var drawn = line.Detach();
        drawn.Transform(SKMatrix.CreateScaleTranslation(height / 10, height / 10, middle.X, middle.Y));
        // The stroke is applied after scaling, so its width is in the units of the caller.
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = height * weight, StrokeJoin = SKStrokeJoin.Miter, StrokeCap = SKStrokeCap.Butt };
        // The 8 asks for finer curves, needed where a caller's units make the letters tiny. The
        // caller owns the path and disposes it.
        return pen.GetFillPath(drawn, 8)!;
    }
}
