/*
 * Plays the sounds of rewards and of the interface, from tuned notes for a new level or an item
 * and from bright rings for gold and clicks.
 */
namespace Game.Content;

internal static class GainCues
{
    public static void LevelUp(Player p)
    {
        (double At, float Hertz, float Length)[] fanfare =
            [(0, 293.66f, 0.3f), (0.13, 369.99f, 0.3f), (0.26, 440, 0.32f), (0.4, 587.33f, 1.5f), (0.4, 440, 1.4f), (0.4, 369.99f, 1.4f), (0.4, 146.83f, 1.5f)];
        // Three notes climb one after the other, then four start together at 0.4 s as the closing
        // chord.
        foreach (var (at, hertz, length) in fanfare)
        {
            // Horns: a slow attack and many overtones, two of them a little apart.
            p.Glide(at, length, hertz * 0.998f, hertz, 0.22f, attack: 0.03f, decay: 2.2f, overtones: 0.8f);
            // This second horn stays 0.3 percent sharp, so at 440 Hz the two end 1.3 Hz apart and
            // beat slowly.
            p.Glide(at, length, hertz * 1.003f, hertz * 1.003f, 0.16f, attack: 0.045f, decay: 2.2f, overtones: 0.6f);
        }
        // The bells repeat the factors 1, 1.5 and 2 three times; the last starts at 0.9 s, over
        // the held chord.
        for (var i = 0; i < 9; i++)
            p.Bell(0.42 + i * 0.06, 1174.66f * (i % 3 + 2) / 2, 0.7f, 0.07f);
        Room.Around(p.Track, 0.4f, 1.6f, 1);
    }

    public static void Gold(Player p)
    {
        var at = 0.0;
        for (var i = 0; i < 5; i++)
        {
            p.Ring(at, p.Between(2500, 3500), 0.28f, 0.4f, 1, 1.34f, 1.87f, 2.4f);
            p.Noise(at, 0.012f, 6000, 5000, 0.3f, decay: 300);
            // Each coin waits a new random 35 to 85 ms, so they fall unevenly.
            at += p.Between(0.035f, 0.085f);
        }
        Room.Around(p.Track, 0.12f, 0.4f);
    }

    public static void Item(Player p)
    {
        p.Noise(0, 0.1f, 1500, 2600, 0.35f, attack: 0.03f, decay: 40, sharpness: 0.8f);   // leather
        p.Glide(0, 0.08f, 180, 320, 0.4f, attack: 0.004f, decay: 35);
        p.Bell(0.06, 587.33f, 0.4f, 0.4f);
        p.Bell(0.13, 880, 0.5f, 0.4f);
        Room.Around(p.Track, 0.2f, 0.6f);
    }

    public static void Click(Player p)
    {
        p.Ring(0, p.Between(880, 930), 0.06f, 0.6f, 1, 2.6f);
        p.Noise(0, 0.01f, 3500, 2500, 0.3f, decay: 350);
    }
}
