/*
 * Plays notes, chords and wind into one track per musician and mixes them into stereo. Play, Hold
 * and Wind find their Player through Seat, which makes it at its first use, and add sound to its
 * track. Mix then places each track between left and right and sends a share of it through one
 * common hall, so it must be called after all the playing. Strength counts at the moment of the
 * call, so changing it leaves earlier notes as they are.
 */
namespace Game.Content;

/// <summary>The musicians: each has a place on the stage and a share of the hall's echo.</summary>
internal sealed class Band(double seconds, int seed)
{
    /// <summary>
    /// Keyed by seat name, not by instrument, since harp, glass, pad and wind take more than one
    /// seat.
    /// </summary>
    private readonly Dictionary<string, (Player Player, float Side, float Echo)> seats = [];

    /// <summary>How strongly they all play.</summary>
    public float Strength { get; set; } = 1;

    /// <param name="side">0 left … 1 right.</param>
    private Player Seat(string name, float side, float echo)
    {
        // Side and echo count only when a name is first seen. The seed depends on how many seats
        // exist by then, so a new order of first entries changes the random details.
        if (!seats.TryGetValue(name, out var seat))
            seats[name] = seat = (new(new(seconds), seed + seats.Count * 101), side, echo);
        return seat.Player;
    }

    /// <summary>
    /// Harp, lute and glass ring for a fixed time and ignore the length; felt uses it only when it
    /// asks for more than 2.6 s.
    /// </summary>
    public void Play(string instrument, double at, int note, float length, float level)
    {
        level *= Strength;
        var hertz = Tones.Hertz(note);
        switch (instrument)
        {
            case "harp":
                // Even and odd notes sit apart, which spreads a run of notes across the stage.
                Seat(note % 2 == 0 ? "harp1" : "harp2", note % 2 == 0 ? 0.36f : 0.56f, 0.5f).Pluck(at, hertz, 3f, level * 0.62f, 0.75f);
                break;
            case "lute":
                Seat("lute", 0.4f, 0.4f).Pluck(at, hertz, 2.2f, level * 0.6f, 0.45f);
                break;
            case "felt":
                Felt(Seat("felt", 0.52f, 0.5f), at, hertz, MathF.Max(2.6f, length + 1), level);
                break;
            case "flute":
                Flute(Seat("flute", 0.6f, 0.6f), at, hertz, length, level);
                break;
            case "viol":
                Viol(Seat("viol", 0.43f, 0.6f), at, hertz, length, level);
                break;
            case "glass":
                Seat(note % 2 == 0 ? "glass1" : "glass2", note % 2 == 0 ? 0.28f : 0.72f, 0.8f).Bell(at, hertz, 3.6f, level * 0.4f, 0.008f);
                break;
            case "bass":
                Seat("bass", 0.5f, 0.15f).Glide(at, length, hertz, hertz, level * 0.26f, 0.05f, 1.1f, 0.35f);
                break;
            default:
                // A misspelt instrument stops the work here instead of leaving a silent part.
                throw new InvalidDataException($"Nobody plays '{instrument}'.");
        }
    }

    /// <summary>Strings far behind: they swell, hold and give way to the next chord.</summary>
    public void Hold(double at, ReadOnlySpan<int> chord, float length, float level)
    {
        level *= Strength;
        for (var i = 0; i < chord.Length; i++)
        {
            // Three seats at 0.2, 0.5 and 0.8 share the chord, so a fourth note joins the first
            // seat.
            var seat = Seat("pad" + i % 3, 0.2f + i % 3 * 0.3f, 0.7f);
            var hertz = Tones.Hertz(chord[i]);
            var drift = seat.Between(0, MathF.Tau);
            // Both phases count in turns and belong to this note alone; the random start of b
            // keeps the two voices from beginning in step.
            float a = 0, b = seat.Between(0, 1);
            seat.Track.Add(at, length, t =>
            {
                // Rises over the first 32 percent and falls over the last 34: a chord of 10 s is
                // full from 3.2 to 6.6 s, and chords that overlap melt into each other.
                var swell = MathF.Min(1, MathF.Min(t / (length * 0.32f), (length - t) / (length * 0.34f)));
                // The voices lie 0.33 percent apart, so at 440 Hz they beat about 1.5 times a
                // second, like several players.
                a += hertz * 0.9985f / Track.Rate;
                b += hertz * 1.0018f / Track.Rate;
                var light = 0.5f + 0.25f * MathF.Sin(drift + t * 0.9f);
                return level * 0.042f * Turns.Smooth(0, 1, swell) * (Soft(a, light) + Soft(b, light));
            });
        }
    }

    /// <summary>Air that moves: wind over the land or through a vault.</summary>
    public void Wind(float from, float to, float level)
    {
        for (var side = 0; side < 2; side++)
        {
            // Each side has its own seat, filter and phase, so the gusts wander between left and
            // right.
            var seat = Seat("wind" + side, side * 0.8f + 0.1f, 0.3f);
            var filter = new Filter(from, 1.6f);
            var phase = seat.Between(0, 6);
            seat.Track.Add(0, seconds, t =>
            {
                // The parts add up to between 0 and 1, so the filter stays between the two given
                // pitches.
                var gust = 0.5f + 0.3f * MathF.Sin(t * 0.21f + phase) + 0.2f * MathF.Sin(t * 0.53f + phase * 2);
                filter.Hertz = from + (to - from) * gust;
                return level * (0.25f + gust) * filter.Band(seat.Between(-1, 1));
            });
        }
    }

    public (float[] Left, float[] Right) Mix(float echoSeconds)
    {
        var (left, right) = (new float[(int)(seconds * Track.Rate)], new float[(int)(seconds * Track.Rate)]);
        var room = new Room(echoSeconds, 1.25f, 0.45f);
        // Cosine and sine keep the power equal wherever a player sits: side 0 is left only, and
        // 0.5 gives 0.707 to both.
        var players = seats.Values.Select(seat => (seat.Player.Track.Samples, L: MathF.Cos(seat.Side * MathF.PI / 2), R: MathF.Sin(seat.Side * MathF.PI / 2), seat.Echo)).ToArray();
        for (var i = 0; i < left.Length; i++)
        {
            float l = 0, r = 0, echoL = 0, echoR = 0;
            foreach (var (samples, toLeft, toRight, echo) in players)
            {
                var (x, y) = (samples[i] * toLeft, samples[i] * toRight);
                l += x;
                r += y;
                echoL += x * echo;
                echoR += y * echo;
            }
            // The hall carries its echo from sample to sample, so it runs once for each, in order,
            // on the sum of all players.
            var (hallL, hallR) = room.Run(echoL, echoR);
            left[i] = l + hallL * 0.5f;
            right[i] = r + hallR * 0.5f;
        }
        return (left, right);
    }

    private static float Soft(float turns, float light)
    {
        // Only the fraction of the turn counts, so the caller may let its phase grow; light sets
        // how much overtone joins the plain sine.
        var x = MathF.Tau * (turns - MathF.Floor(turns));
        return MathF.Sin(x) + light * (0.45f * MathF.Sin(2 * x) + 0.24f * MathF.Sin(3 * x) + 0.1f * MathF.Sin(5 * x));
    }

    // A piano with cloth between hammers and strings.
    private static void Felt(Player player, double at, float hertz, float length, float level)
    {
        for (var mode = 1; mode <= 5; mode++)
        {
            // Higher modes lie slightly sharp, as on stiff strings: the fifth of 440 Hz sounds at
            // 2222, not 2200. They are also weaker and get a larger decay value.
            var pitch = hertz * mode * (1 + 0.0004f * mode * mode);
            player.Glide(at, length, pitch, pitch, level * 0.42f / MathF.Pow(mode, 1.7f), 0.006f, 1.3f + mode * 0.9f);
        }
        player.Noise(at, 0.05f, 500, 300, level * 0.05f, decay: 70);
    }

    private static void Flute(Player player, double at, float hertz, float length, float level)
    {
        var air = new Filter(hertz * 2, 3);
        var phase = 0f;
        player.Track.Add(at, length + 0.25, t =>
        {
            // Swells in 0.14 s and starts to fade 0.05 s before the written length, reaching zero
            // as the added 0.25 s end, so notes join without a click.
            var breath = MathF.Min(1, t / 0.14f) * Math.Clamp((length + 0.25f - t) / 0.3f, 0, 1);
            // The trembling comes late, as players do.
            var tremble = MathF.Sin(t * 30.5f) * Math.Clamp((t - 0.45f) * 1.2f, 0, 1);
            phase += hertz * (1 + 0.0035f * tremble) / Track.Rate;
            // Keeping the phase below 1 saves the float's precision over long notes.
            phase -= MathF.Floor(phase);
            var x = phase * MathF.Tau;
            return level * 0.3f * breath * breath * (1 + 0.08f * tremble)
                * (MathF.Sin(x) + 0.2f * MathF.Sin(2 * x) + 0.07f * MathF.Sin(3 * x) + 0.09f * air.Band(player.Between(-1, 1)));
        });
    }

    private static void Viol(Player player, double at, float hertz, float length, float level)
    {
        var body = new Filter(900, 0.8f);
        var phase = 0f;
        player.Track.Add(at, length + 0.35, t =>
        {
            var bow = MathF.Min(1, t / 0.28f) * Math.Clamp((length + 0.35f - t) / 0.4f, 0, 1);
            var tremble = MathF.Sin(t * 32) * Math.Clamp((t - 0.35f) * 1.4f, 0, 1);
            phase += hertz * (1 + 0.0045f * tremble) / Track.Rate;
            phase -= MathF.Floor(phase);
            // The filter opens from 600 to 1500 Hz with the bow, so the tone grows brighter as it
            // grows louder.
            body.Hertz = 600 + 900 * bow;
            // The phase from 0 to 1 becomes a sawtooth from -1 to 1, rich in overtones for the
            // filter to shape.
            return level * 0.27f * bow * bow * body.Low(2 * phase - 1);
        });
    }
}
