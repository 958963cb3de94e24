using System.Globalization;

namespace Game.Content;

/// <summary>
/// A piece of music, written as chords (one a bar), tunes and a plan. Every line of the plan plays all bars once, with
/// those who are named: "pad", "bass", "harp" and "drops" follow the chords by themselves, "flute:a" plays tune a.
/// In a tune a number after the slash counts beats, and a dash is silence.
/// </summary>
internal sealed record Song(string Place, string Name, float Tempo, int Beats, string Chords)
{
    private const float Loud = -18, Stretch = 3;

    public Dictionary<string, string> Tunes { get; init; } = [];
    public string[] Plan { get; init; } = [];

    /// <summary>The wind's band and strength; none when 0.</summary>
    public (float From, float To, float Level) Wind { get; init; }
    public float EchoSeconds { get; init; } = 3.2f;

    private float Beat => 60 / Tempo;

    public void Record(string path)
    {
        var (left, right) = Play();
        SoundFile.WriteOgg(path, left, right);
    }

    public (float[] Left, float[] Right) Play()
    {
        var bars = Chords.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var round = bars.Length * Beats * Beat;
        var seed = Name.Aggregate(7, (sum, letter) => sum * 31 + letter & 0xFFFFFF);
        var band = new Band(1 + Plan.Length * round + 5, seed);
        var dice = new Random(seed);
        for (var part = 0; part < Plan.Length; part++)
        {
            band.Strength = Plan[part].Contains(':') ? 1 : 1.8f;   // without a tune they play up
            foreach (var voice in Plan[part].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var start = 1 + part * round;
                if (voice.Split(':') is [var player, var tune])
                    PlayTune(band, dice, player, Tunes[tune], start);
                else
                    for (var bar = 0; bar < bars.Length; bar++)
                        Accompany(band, dice, voice, bars[bar], start + bar * Beats * Beat, bar);
            }
        }
        if (Wind.Level > 0)
            band.Wind(Wind.From, Wind.To, Wind.Level);
        var (left, right) = band.Mix(EchoSeconds);
        Loudness.Set([left, right], Loud, Stretch);
        foreach (var channel in (float[][])[left, right])
            Ends.Fade(channel, 1.5, 3.5);
        return (left, right);
    }

    private void PlayTune(Band band, Random dice, string player, string tune, float start)
    {
        var at = 0f;
        foreach (var token in tune.Split([' ', '|', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = token.Split('/');
            var beats = parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            // Nobody plays like a clock, and the first beat of a bar weighs more.
            var level = (at % Beats < 0.01f ? 1 : 0.84f) * (0.92f + 0.16f * dice.NextSingle());
            if (parts[0] != "-")
                band.Play(player, start + at * Beat + dice.NextSingle() * 0.025, Tones.Note(parts[0]), beats * Beat * 0.96f, level);
            at += beats;
        }
    }

    private void Accompany(Band band, Random dice, string voice, string chord, float at, int bar)
    {
        var length = Beats * Beat;
        switch (voice)
        {
            case "pad":
                band.Hold(at - length * 0.15, Tones.Chord(chord, 55), length * 1.42f, 1);
                break;
            case "drone":
                band.Hold(at - length * 0.15, [Tones.Root(chord, 34), Tones.Root(chord, 34) + 7, Tones.Root(chord, 46)], length * 1.42f, 1.5f);
                break;
            case "bass":
                band.Play("bass", at, Tones.Root(chord, 38), length * 1.05f, 1);
                break;
            case "drops":
                if (bar % 2 == 1)
                    foreach (var note in Tones.Chord(chord, 79).OrderBy(_ => dice.Next()).Take(1 + dice.Next(2)))
                        band.Play("glass", at + dice.Next(Beats * 2) * Beat / 2, note, length, 0.32f + 0.2f * dice.NextSingle());
                break;
            case "harp" or "lute":
                var low = Tones.Chord(chord, voice == "harp" ? 50 : 47);
                int[] tones = [.. low, .. low.Select(note => note + 12)];
                for (var half = 0; half < Beats * 2; half++)
                {
                    // Up and down again; the first tone of a bar is always there, others only now and then.
                    var step = half < tones.Length ? half : 2 * tones.Length - 2 - half;
                    if (half == 0 || dice.NextSingle() < (half % 2 == 0 ? 0.74f : 0.4f))
                        band.Play(voice, at + half * Beat / 2 + dice.NextSingle() * 0.02, tones[Math.Abs(step) % tones.Length], length, half == 0 ? 0.62f : 0.36f + 0.14f * dice.NextSingle());
                }
                break;
            default:
                throw new InvalidDataException($"'{Name}': nobody knows how to accompany as '{voice}'.");
        }
    }
}
