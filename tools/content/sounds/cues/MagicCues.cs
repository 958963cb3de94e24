/*
 * Plays spells and blessings from tones, bells and noise built on the notes below. Warm gives a
 * soft doubled tone to Heal and Buff, and Sparkle scatters small bells over SpellCast, SpellHit
 * and Buff. Good effects keep to clear chords, while Debuff rubs two tones against each other and
 * SpellFail breaks up into crackle. Each cue ends with Room.Around, once all its layers are on the
 * track.
 */
namespace Game.Content;

/// <summary>Magic rings in one key, so that spells, blessings and the music agree.</summary>
internal static class MagicCues
{
    /// <summary>
    /// Pitches in hertz; a step of an octave doubles them, so D4, D5 and D6 are one note at three
    /// heights.
    /// </summary>
    private const float D4 = 293.66f, F4 = 349.23f, G4 = 392f, A4 = 440f, D5 = 587.33f, E5 = 659.26f, F5 = 698.46f, A5 = 880f, D6 = 1174.66f;

    public static void CastStart(Player p)
    {
        p.Noise(0, 0.75f, 500, 3200, 0.2f, attack: 0.45f, decay: 9, sharpness: 2.5f);
        p.Glide(0, 0.75f, D4, D5, 0.28f, attack: 0.4f, decay: 9, overtones: 0.2f);
        // The factors run 1, 1.5, 2, 1, 1.5 while the level grows from 0.07 to 0.15, so the bells
        // swell towards the cast.
        for (var i = 0; i < 5; i++)
            p.Bell(0.12 + i * 0.09 + p.Between(0, 0.03f), D5 * (1 + i % 3 * 0.5f), 0.45f, 0.07f + i * 0.02f);
        Room.Around(p.Track, 0.35f, 0.9f, 0.8f);
    }

    public static void SpellCast(Player p)
    {
        p.Whoosh(0, 0.35f, 500, p.Between(2200, 2700), 0.6f, 1.2f);
        // Falls from A5 to D4, the opposite way to the rising tone of CastStart.
        p.Glide(0, 0.38f, A5, D4, 0.4f, attack: 0.015f, decay: 9, overtones: 0.35f);
        Sparkle(p, 0.04, 5, A5, 0.1f);
        Room.Around(p.Track, 0.3f, 0.8f, 0.8f);
    }

    public static void SpellHit(Player p)
    {
        p.Glide(0, 0.4f, p.Between(230, 260), 46, 0.8f, decay: 11, overtones: 0.3f);
        p.Noise(0, 0.32f, 3800, 500, 0.6f, decay: 14, sharpness: 0.8f);
        Sparkle(p, 0.02, 7, D6, 0.12f);
        Room.Around(p.Track, 0.35f, 0.8f, 0.7f);
    }

    public static void SpellFail(Player p)
    {
        p.Glide(0, 0.4f, p.Between(430, 470), 130, 0.4f, attack: 0.01f, decay: 8, overtones: 0.5f);
        // The crackle fades with time, and the end at 0.36 keeps its level above zero: 0.5 * (1 -
        // 0.72) = 0.14.
        for (var at = 0.0; at < 0.36; at += p.Between(0.018f, 0.05f))
            p.Noise(at, 0.02f, p.Between(1200, 3600), 900, 0.5f * (1 - (float)at * 2), decay: 140);
        Room.Around(p.Track, 0.15f);
    }

    public static void Heal(Player p)
    {
        // The factor 1.0595 is one half step and lifts F5 to about 740 Hz, which turns the minor
        // chord into a major one.
        float[] rise = [D4, A4, D5, F5 * 1.0595f];   // D, A, D, F sharp
        for (var i = 0; i < rise.Length; i++)
            Warm(p, i * 0.11, rise[i], 1.1f, 0.3f);
        p.Noise(0, 0.9f, 1200, 4200, 0.05f, attack: 0.4f, decay: 5, sharpness: 2);
        Room.Around(p.Track, 0.5f, 1.3f, 1);
    }

    public static void Mana(Player p)
    {
        float[] glass = [D5, A5, E5, D6];
        // After the fourth bell the row starts again 1.5 times higher, so D5 returns as 881 Hz.
        for (var i = 0; i < 7; i++)
            p.Bell(i * 0.07 + p.Between(0, 0.03f), glass[i % 4] * (i > 3 ? 1.5f : 1), 0.9f, 0.16f, 0.02f);
        p.Glide(0, 0.9f, A4, A4 * 1.01f, 0.15f, attack: 0.3f, decay: 5);
        Room.Around(p.Track, 0.5f, 1.4f, 1);
    }

    public static void Buff(Player p)
    {
        // The notes enter from low to high within 0.12 s, close enough to be heard as one spread
        // chord.
        foreach (var (tone, at) in ((float, double)[])[(D4, 0), (A4, 0.02), (D5, 0.05), (A5, 0.12)])
            Warm(p, at, tone, 0.9f, 0.24f);
        p.Whoosh(0, 0.4f, 900, 3600, 0.14f, 2);
        Sparkle(p, 0.15, 4, D6, 0.07f);
        Room.Around(p.Track, 0.45f, 1.1f, 1);
    }

    public static void Debuff(Player p)
    {
        p.Glide(0, 0.75f, G4, D4 / 2, 0.35f, attack: 0.02f, decay: 5, overtones: 0.5f);
        // About a half step above the first tone all the way down, so the roughness stays while
        // both sink.
        p.Glide(0, 0.75f, G4 * 1.06f, D4 / 2 * 1.06f, 0.3f, attack: 0.02f, decay: 5, overtones: 0.4f);   // rubs against the first
        p.Noise(0, 0.6f, 900, 180, 0.4f, attack: 0.1f, decay: 7, sharpness: 1.5f);
        p.Glide(0.05, 0.7f, 75, 55, 0.45f, attack: 0.1f, decay: 6);
        Room.Around(p.Track, 0.35f, 1, 0.9f);
    }

    private static void Warm(Player p, double at, float hertz, float length, float level)
    {
        p.Glide(at, length, hertz, hertz, level, attack: 0.05f, decay: 5, overtones: 0.12f);
        // The second tone is 0.4 percent sharp and swells more slowly; at 440 Hz they beat 1.8
        // times a second.
        p.Glide(at, length, hertz * 1.004f, hertz * 1.004f, level * 0.6f, attack: 0.09f, decay: 5);
    }

    private static void Sparkle(Player p, double at, int count, float hertz, float level)
    {
        float[] steps = [1, 1.125f, 1.335f, 1.5f, 2];
        // The cast cuts 0 to 4.99 down to 0 to 4, the valid places in steps. The gap is drawn anew
        // for each bell and multiplied by its number, so a later bell may sound before an earlier
        // one.
        for (var i = 0; i < count; i++)
            p.Bell(at + i * p.Between(0.025f, 0.05f), hertz * steps[(int)p.Between(0, 4.99f)], 0.3f, level);
    }
}
