using System.Text;

namespace Game.Shared;

/// <summary>Writes typographic characters in plain ones. Letters with accents stay as they are.</summary>
public static class AsciiText
{
    /// <summary>The single character that stands for this one; '\0' when there is none.</summary>
    public static char One(char c) => c switch
    {
        '\u00A0' => ' ', // No-break space.
        '·' or '–' or '—' or '−' => '-',
        '×' => 'x',
        '•' => '*',
        '‘' or '’' or '′' => '\'',
        '“' or '”' => '"',
        _ => '\0',
    };

    /// <summary>The characters that stand for this one; null when there are none.</summary>
    public static string? Many(char c) => c switch
    {
        '±' => "+/-",
        '½' => "1/2",
        '…' => "...",
        '←' => "<-",
        '→' => "->",
        '≈' => "~",
        '≤' => "<=",
        '≥' => ">=",
        _ => null,
    };

    public static string Fold(string? text)
    {
        if (text is null)
            return "";

        // Nearly every text has nothing to fold: return it without a copy.
        var first = 0;
        while (first < text.Length && !HasFold(text[first]))
            first++;
        if (first == text.Length)
            return text;

        var folded = new StringBuilder(text, 0, first, text.Length + 8);
        foreach (var c in text.AsSpan(first))
        {
            if (One(c) is var one and not '\0')
                folded.Append(one);
            else if (Many(c) is { } many)
                folded.Append(many);
            else
                folded.Append(c);
        }

        return folded.ToString();
    }

    private static bool HasFold(char c) => c > '\u007F' && (One(c) != '\0' || Many(c) is not null);
}
