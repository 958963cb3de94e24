/*
 * Makes the sounds of living bodies: cries, falls, steps and sitting down. Cries come from Throat
 * with a layer of breath noise, the others from noise and low tones, and BodyFall and Sit share
 * Thud for the weight that lands. Most details are drawn from Between, so the takes of a cue
 * differ.
 */
namespace Game.Content;

internal static class LifeCues
{
    public static void MobHurt(Player p)
    {
        // Drawn once, so the cry falls by the same ratio at any pitch: 120 goes from 150 to 96 Hz.
        var pitch = p.Between(120, 165);
        p.Throat(0, p.Between(0.2f, 0.27f), pitch * 1.25f, pitch * 0.8f, 1, 0.75f, p.Between(0.72f, 0.85f), 0.012f);
        p.Noise(0, 0.16f, 900, 500, 0.12f, attack: 0.02f);
        Room.Around(p.Track, 0.1f);
    }

    public static void PlayerHurt(Player p)
    {
        var pitch = p.Between(165, 200);
        p.Throat(0, p.Between(0.17f, 0.22f), pitch * 1.15f, pitch * 0.78f, 1, 0.3f, p.Between(1, 1.08f), 0.012f);
        p.Noise(0.005, 0.14f, 1700, 900, 0.1f, attack: 0.02f);
        Room.Around(p.Track, 0.1f);
    }

    public static void Death(Player p)
    {
        var pitch = p.Between(125, 155);
        // The fall is much deeper than in MobHurt, to 0.42 of the pitch: 125 goes from 150 to 52.5
        // Hz.
        p.Throat(0, p.Between(0.75f, 0.9f), pitch * 1.2f, pitch * 0.42f, 1, 0.85f, p.Between(0.68f, 0.78f), 0.03f);
        p.Noise(0.1, 0.7f, 800, 300, 0.14f, attack: 0.1f);
        Room.Around(p.Track, 0.18f, 0.7f);
    }

    public static void PlayerDeath(Player p)
    {
        var pitch = p.Between(170, 195);
        // The voice ends at 0.55 of its pitch, so it sinks less far than a creature's in Death.
        p.Throat(0, p.Between(0.65f, 0.8f), pitch * 1.12f, pitch * 0.55f, 1, 0.32f, p.Between(0.98f, 1.06f), 0.03f);
        p.Noise(0.25, 0.5f, 1500, 600, 0.14f, attack: 0.12f);
        Room.Around(p.Track, 0.2f, 0.8f);
    }

    /// <summary>A low bell and a sinking chord: it is over, but not for ever.</summary>
    public static void DeathSelf(Player p)
    {
        p.Ring(0, 98, 2.6f, 0.6f, 1, 2, 2.4f, 3, 4.2f);
        // Each voice sinks by a whole tone, as 220 / 196 is about 1.12, so the chord keeps its
        // shape while it falls.
        foreach (var (from, to) in ((float, float)[])[(293.7f, 261.6f), (349.2f, 311.1f), (220, 196)])
            p.Glide(0.12, 2.2f, from, to, 0.16f, attack: 0.3f, decay: 1.8f, overtones: 0.1f);
        Room.Around(p.Track, 0.5f, 2, 1);
    }

    public static void BodyFall(Player p)
    {
        const float down = 0.85f;   // the sound begins with the fall
        Thud(p, down, 0.9f, 105);
        // The second thud is weaker and higher, as when a lighter part lands after the body.
        Thud(p, down + p.Between(0.12f, 0.17f), 0.55f, 130);
        p.Noise(down, 0.32f, 1400, 500, 0.22f, attack: 0.03f, decay: 13, sharpness: 0.7f);
        Room.Around(p.Track, 0.1f);
    }

    public static void StepGrass(Player p)
    {
        // Seven grains start 12 ms apart, each late by up to 12 ms, so they rustle without a beat
        // and keep their order.
        for (var i = 0; i < 7; i++)
            p.Noise(i * 0.012 + p.Between(0, 0.012f), 0.05f, p.Between(1800, 4200), 1600, p.Between(0.15f, 0.4f), attack: 0.008f, decay: 70, sharpness: 0.9f);
        p.Glide(0, 0.08f, 105, 60, 0.32f, attack: 0.006f, decay: 40);
    }

    public static void StepStone(Player p)
    {
        p.Noise(0, 0.035f, p.Between(1900, 2500), 1100, 0.55f, decay: 110, sharpness: 0.9f);
        p.Glide(0, 0.08f, p.Between(175, 200), 85, 0.5f, decay: 45);
        p.Noise(p.Between(0.045f, 0.06f), 0.05f, 2600, 1500, 0.2f, attack: 0.01f, decay: 70);   // the ball of the foot
        Room.Around(p.Track, 0.14f, 0.4f);
    }

    public static void Sit(Player p)
    {
        p.Noise(0, 0.22f, 2600, 1300, 0.35f, attack: 0.08f, decay: 18, sharpness: 0.7f);
        p.Noise(0.14, 0.18f, 1900, 900, 0.35f, attack: 0.03f, decay: 22, sharpness: 0.7f);
        // The thud comes after both rustles of cloth have begun, so the weight lands at the end of
        // the movement.
        Thud(p, 0.17, 0.45f, 115);
    }

    /// <summary>
    /// The tone drops to 0.4 of its start, 105 to 42 Hz, and the noise follows the level, so a
    /// softer thud keeps its character.
    /// </summary>
    private static void Thud(Player p, double at, float level, float hertz)
    {
        p.Glide(at, 0.2f, hertz, hertz * 0.4f, level, decay: 20, overtones: 0.2f);
        p.Noise(at, 0.08f, 700, 250, level * 0.7f, decay: 40, sharpness: 0.7f);
    }
}
