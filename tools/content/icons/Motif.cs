using System.Globalization;
using SkiaSharp;

namespace Game.Content;

/// <summary>
/// A small drawing of a few flat facets on a field of 100 × 100, lit from the upper left. Written as one facet a line:
/// <code>
/// s4 | M50 4 L42 16 L42 64 L50 64 Z      steel in tone 4, and its mirror image one tone darker
/// a3/6 M20 80 L80 20                     a line 6 wide in the icon's own colour
/// a4 x6 M50 50 L46 30 L50 8 L54 30 Z     six times around the middle
/// use sword 50,50 0.8 45                 another motif: its place, size and turn
/// </code>
/// Colours: a the icon's own, s steel, g gold, w wood, b bone, r blood, k black, l leaf, m mana.
/// </summary>
internal sealed class Motif
{
    private static readonly Dictionary<char, Ramp> Ramps = new()
    {
        ['s'] = new(0xB4BFCC), ['g'] = new(0xE8AE45), ['w'] = new(0x9A6238), ['b'] = new(0xE6D7B4), ['r'] = new(0xD2392F),
        ['k'] = new(0x2B2430), ['l'] = new(0x74B843), ['m'] = new(0x3F8CE8),
    };

    private readonly List<List<Facet>> layers = [[]];

    private Motif(string drawing, Func<string, Motif> find)
    {
        foreach (var line in drawing.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var words = line.Split(' ', 3);
            if (words[0] == "use")
                Use(find(words[1]), words[2]);
            else
                Add(words[0], line[(line.IndexOf('M'))..], words[1]);
        }
    }

    /// <summary>Reads a collection: a name in brackets, then the lines of its drawing.</summary>
    public static Dictionary<string, Motif> ReadAll(string text)
    {
        var motifs = new Dictionary<string, Motif>();
        foreach (var part in text.Split('[', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var end = part.IndexOf(']');
            motifs.Add(part[..end], new(part[(end + 1)..], name => motifs[name]));
        }
        return motifs;
    }

    /// <summary>Draws it into the field of 100 × 100, on a dark seam that sets it off from any ground.</summary>
    public void Draw(SKCanvas canvas, Ramp own, SKColor seam, float seamWidth)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        foreach (var layer in layers)
        {
            (paint.Color, paint.Style) = (seam, SKPaintStyle.Stroke);
            foreach (var facet in layer)
            {
                paint.StrokeWidth = facet.Width + seamWidth * 2;
                canvas.DrawPath(facet.Path, paint);
            }
            foreach (var facet in layer)
            {
                paint.Color = (facet.Color == 'a' ? own : Ramps[facet.Color])[facet.Tone];
                // A hair's breadth of line closes the gaps between neighbouring facets.
                paint.Style = facet.Width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = facet.Width > 0 ? facet.Width : 0.5f;
                canvas.DrawPath(facet.Path, paint);
            }
        }
    }

    private void Use(Motif other, string how)
    {
        var numbers = how.Split(' ', ',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        var place = SKMatrix.CreateTranslation(-50, -50)
            .PostConcat(SKMatrix.CreateScale(numbers[2], MathF.Abs(numbers[2])))
            .PostConcat(SKMatrix.CreateRotationDegrees(numbers.ElementAtOrDefault(3)))
            .PostConcat(SKMatrix.CreateTranslation(numbers[0], numbers[1]));
        // Each lies on the one before, with a seam of its own.
        foreach (var layer in other.layers)
            layers.Add([.. layer.Select(facet => facet with { Path = Moved(facet.Path, place), Width = facet.Width * MathF.Abs(numbers[2]) })]);
        layers.Add([]);
    }

    private void Add(string ink, string drawing, string how)
    {
        var parts = ink[1..].Split('/');
        var path = SKPath.ParseSvgPathData(drawing) ?? throw new InvalidDataException($"No drawing: '{drawing}'.");
        var facet = new Facet(path, ink[0], float.Parse(parts[0], CultureInfo.InvariantCulture), parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 0);
        var facets = layers[^1];
        facets.Add(facet);
        if (how == "|")
            facets.Add(facet with { Path = Moved(path, new SKMatrix(-1, 0, 100, 0, 1, 0, 0, 0, 1)), Tone = facet.Tone - 1 });
        else if (how[0] == 'x')
            for (int i = 1, count = int.Parse(how[1..]); i < count; i++)
                facets.Add(facet with { Path = Moved(path, SKMatrix.CreateRotationDegrees(360f * i / count, 50, 50)) });
    }

    private static SKPath Moved(SKPath path, SKMatrix matrix)
    {
        var moved = new SKPath(path);
        moved.Transform(matrix);
        return moved;
    }

    private sealed record Facet(SKPath Path, char Color, float Tone, float Width);
}
