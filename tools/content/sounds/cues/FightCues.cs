/*
 * Builds the sounds of fighting by laying short layers over each other on the Player's track:
 * noise for the contact, a falling tone for the weight, rings for metal. Times are in seconds and
 * pitches in hertz. Values from Between change with the take's seed, and where a cue has an echo,
 * Room.Around comes last, as it works on the track the layers have filled.
 */
namespace Game.Content;

internal static class FightCues
{
    public static void HitBlade(Player p)
    {
        p.Noise(0, 0.09f, 5200, 2400, 0.5f, sharpness: 0.8f);                 // the cut
        // The body follows the cut by 8 ms, so the edge is heard before the weight.
        p.Glide(0.008, 0.16f, p.Between(170, 200), 62, 0.8f, decay: 22);      // the body
        p.Noise(0.008, 0.12f, 900, 350, 0.5f, decay: 34);
        p.Ring(0.002, p.Between(1500, 1750), 0.3f, 0.1f, 1, 1.78f, 2.63f, 3.9f);
        Room.Around(p.Track, 0.12f);
    }

    public static void HitBlunt(Player p)
    {
        // The tone sinks to 42 Hz and carries the blow; the two noises only roughen its start.
        p.Glide(0, 0.24f, p.Between(125, 150), 42, 1, decay: 17, overtones: 0.25f);
        p.Noise(0, 0.1f, 1300, 300, 0.7f, decay: 38, sharpness: 0.7f);
        p.Noise(0.012, 0.08f, 420, 240, 0.5f, decay: 30);
        Room.Around(p.Track, 0.12f);
    }

    public static void Crit(Player p)
    {
        p.Glide(0, 0.4f, p.Between(190, 215), 38, 0.9f, decay: 11, overtones: 0.3f);
        p.Noise(0, 0.2f, 6500, 900, 0.6f, decay: 22, sharpness: 0.7f);
        p.Ring(0.004, p.Between(820, 900), 0.75f, 0.3f, 1, 1.5f, 2.41f, 3.17f, 4.6f);
        Room.Around(p.Track, 0.3f, 0.7f);
    }

    public static void Block(Player p)
    {
        // The ratios are not whole numbers, so the partials do not melt into one note and it
        // sounds like struck metal: 400 Hz also rings at 588.
        p.Ring(0, p.Between(400, 455), 0.5f, 0.4f, 1, 1.47f, 2.09f, 2.56f, 3.9f, 5.4f, 7.1f);
        p.Noise(0, 0.05f, 3200, 1800, 0.6f, decay: 70);
        p.Glide(0, 0.12f, 180, 90, 0.5f, decay: 30);
        Room.Around(p.Track, 0.2f);
    }

    public static void Miss(Player p) => p.Whoosh(0, p.Between(0.2f, 0.25f), 900, p.Between(2300, 2900), 0.6f, 1.1f);

    public static void Swing(Player p)
    {
        // Drawn once and used for both layers, so the thin hiss ends before the deep whoosh at any
        // length.
        var length = p.Between(0.13f, 0.17f);
        p.Whoosh(0, length, 350, p.Between(1150, 1500), 0.8f, 1.5f);
        p.Whoosh(0.01, length * 0.8f, 1800, 4200, 0.16f);
    }

    public static void BowShot(Player p)
    {
        p.Pluck(0, p.Between(128, 146), 0.35f, 0.9f, 0.35f);
        p.Noise(0, 0.03f, 2600, 1500, 0.6f, decay: 120);
        p.Whoosh(0.02, 0.22f, 1500, 3800, 0.35f);
        p.Glide(0, 0.09f, 210, 120, 0.35f, decay: 40);
    }

    public static void ArrowHit(Player p)
    {
        p.Noise(0, 0.035f, 3600, 1500, 0.8f, decay: 100);
        p.Ring(0, p.Between(260, 300), 0.16f, 0.6f, 1, 2.3f, 3.8f);
        p.Glide(0, 0.12f, 150, 70, 0.6f, decay: 30);
        p.Glide(0.02, 0.2f, p.Between(80, 95), 84, 0.18f, decay: 14, overtones: 0.8f);   // the shaft trembles
        Room.Around(p.Track, 0.1f);
    }
}
