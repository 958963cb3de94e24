using SkiaSharp;

namespace Game.Engine;

/// <summary>
/// The faces text is set in: Inter from its package, the system's fixed-width face,
/// and whatever the system has for characters that neither knows.
/// </summary>
internal static class Fonts
{
    /// <summary>Held while text is set or a glyph drawn: the faces are shared, and tests run side by side.</summary>
    public static readonly Lock Gate = new();

    private static readonly List<FontFace> All = [];
    private static readonly Dictionary<int, FontFace?> Fallbacks = [];
    private static readonly Lazy<Dictionary<string, byte[]>> Files = new(() =>
    {
        using var library = typeof(Fonts).Assembly.GetManifestResourceStream("Inter")!;
        return FontPackage.Read(library);
    });
    private static readonly Lazy<FontFace> Regular = new(() => Inter("Inter-Regular.ttf", slanted: false));
    private static readonly Lazy<FontFace> Bold = new(() => Inter("Inter-SemiBold.ttf", slanted: false));
    private static readonly Lazy<FontFace> Italic = new(() => Inter("Inter-Regular.ttf", slanted: true));
    private static readonly Lazy<FontFace> BoldItalic = new(() => Inter("Inter-SemiBold.ttf", slanted: true));
    private static readonly Lazy<FontFace> Mono = new(() => FixedWidth(SKFontStyle.Normal));
    private static readonly Lazy<FontFace> MonoBold = new(() => FixedWidth(SKFontStyle.Bold));

    /// <summary>Reads the usual faces on a worker, while the window opens.</summary>
    public static void Prepare()
    {
        lock (Gate)
        {
            foreach (var face in (FontFace[])[Regular.Value, Bold.Value])
                face.Shape("Ready", 0, []);
        }
    }

    public static FontFace ById(int id) => All[id];

    public static int Register(FontFace face)
    {
        All.Add(face);
        return All.Count - 1;
    }

    public static FontFace Choose(bool bold, bool italic, bool mono) => (bold, italic, mono) switch
    {
        (false, _, true) => Mono.Value,
        (true, _, true) => MonoBold.Value,
        (false, false, _) => Regular.Value,
        (true, false, _) => Bold.Value,
        (false, true, _) => Italic.Value,
        (true, true, _) => BoldItalic.Value,
    };

    /// <summary>The wanted face, or one that has the character, or the wanted one with its empty box.</summary>
    public static FontFace For(int character, FontFace wanted)
    {
        if (character < 128 || wanted.Has(character) || IsInvisible(character))
            return wanted;
        if (!Fallbacks.TryGetValue(character, out var fallback))
            Fallbacks[character] = fallback = FindFallback(character);
        return fallback ?? wanted;
    }

    // Joiners and variation selectors belong to the character before them.
    private static bool IsInvisible(int character) => character is >= 0x200B and <= 0x200F or 0x2060 or >= 0xFE00 and <= 0xFE0F;

    private static FontFace? FindFallback(int character)
    {
        using var found = SKFontManager.Default.MatchCharacter(character);
        if (found == null)
            return null;
        var known = All.Find(face => face.Typeface.FamilyName == found.FamilyName && face.Typeface.FontStyle.Weight == found.FontStyle.Weight);
        return known ?? new FontFace(SKFontManager.Default.MatchFamily(found.FamilyName, found.FontStyle));
    }

    private static FontFace Inter(string file, bool slanted) => new(SKTypeface.FromData(SKData.CreateCopy(Files.Value[file])), slanted);

    private static FontFace FixedWidth(SKFontStyle style)
    {
        foreach (var family in (string[])["DejaVu Sans Mono", "Cascadia Mono", "Consolas", "Menlo", "Liberation Mono", "Noto Sans Mono", "Courier New", "monospace"])
        {
            var typeface = SKFontManager.Default.MatchFamily(family, style);
            if (typeface is { IsFixedPitch: true })
                return new FontFace(typeface);
            typeface?.Dispose();
        }
        return Choose(style.Weight > 500, italic: false, mono: false);
    }
}
