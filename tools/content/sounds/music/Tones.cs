namespace Game.Content;

/// <summary>Reads notes ("F#4") and chords ("F#m") as musicians write them.</summary>
internal static class Tones
{
    private const string Letters = "C D EF G A B";

    public static float Hertz(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);

    /// <summary>Half tones, with 60 for the middle C.</summary>
    public static int Note(string text) => Class(text, out var read) + 12 * (text[read] - '0' + 1);

    /// <summary>The tones of a chord within an octave from a lowest note, upward.</summary>
    public static int[] Chord(string text, int lowest)
    {
        var root = Class(text, out var read);
        int[] steps = text[read..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "5" => [0, 7],
            "9" => [0, 4, 7, 14],
            "m7" => [0, 3, 7, 10],
            _ => throw new InvalidDataException($"Unknown chord '{text}'."),
        };
        return [.. steps.Select(step => lowest + (root + step - lowest % 12 + 24) % 12).Order()];
    }

    public static int Root(string chord, int lowest) => lowest + (Class(chord, out _) - lowest % 12 + 12) % 12;

    private static int Class(string text, out int read)
    {
        read = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        return Letters.IndexOf(text[0]) + (read == 1 ? 0 : text[1] == '#' ? 1 : -1);
    }
}
