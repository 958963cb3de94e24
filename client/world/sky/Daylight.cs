/*
 * Computes light and sky for any hour by blending between keys set at fixed hours. The constructor
 * builds both key lists from the night level; LookAt and SkyAt then find the two keys around the
 * hour and mix them, while the light's direction is calculated from the hour itself. An instance
 * never changes, so DayNight makes a new one when the night level does.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The light at one moment. Light and ambient are linear factors, the intensity is in them.</summary>
internal readonly record struct Look(Quaternion Rotation, Vector3 Colour, Vector3 Ambient, float ShadowStrength);

internal readonly record struct SkyLook(Color Zenith, Color Horizon);

/// <summary>The light and the sky of every hour, for one brightness of the nights.</summary>
internal sealed class Daylight
{
    private const float Dawn = 5, Morning = 7.5f, Dusk = 19.5f, Night = 22, SunUp = 6.25f, SunDown = 20.75f;
    /// <summary>
    /// Half of the 1.25 hours between Dawn and SunUp, and between SunDown and Night, so these keys
    /// fall in the middle of the swing between moon and sun.
    /// </summary>
    private const float Twilight = 0.625f;   // hours after dawn and before night

    private static readonly Vector3 DayLight = new(1, 0.96f, 0.90f), WarmLight = new(1, 0.62f, 0.36f), DuskLight = new(1, 0.52f, 0.30f),
        TwilightLight = new(0.62f, 0.52f, 0.85f), MoonLight = new(0.45f, 0.62f, 1);
    private static readonly Vector3 DayAmbient = new(0.31f, 0.33f, 0.37f), WarmAmbient = new(0.36f, 0.30f, 0.31f), DuskAmbient = new(0.36f, 0.27f, 0.30f),
        NightTint = new(0.5f, 0.78f, 1.7f);
    private static readonly SkyLook DaySky = new(new(0.28f, 0.52f, 0.88f), new(0.70f, 0.82f, 0.93f)), WarmSky = new(new(0.30f, 0.40f, 0.65f), new(0.96f, 0.66f, 0.44f)),
        TwilightSky = new(new(0.12f, 0.14f, 0.32f), new(0.52f, 0.40f, 0.48f)), NightSky = new(new(0.03f, 0.05f, 0.12f), new(0.10f, 0.13f, 0.24f));

    /// <summary>
    /// Sorted by hour, with keys at 0 and 24 of equal value, so each hour lies between two keys and
    /// midnight shows no jump.
    /// </summary>
    private readonly LightKey[] lights;
    private readonly SkyKey[] skies;

    public Daylight(float nightLevel)
    {
        NightLevel = nightLevel;
        // A night level of 0.3 gives 0.1575 here, a night light of about 0.205, and a twilight
        // light of about 0.352, halfway from there to 0.5.
        var moon = nightLevel * 1.05f * 0.5f;
        var nightLight = moon / 0.77f;
        var nightAmbient = NightTint * (moon / 0.79f);
        var twilightLight = nightLight + (0.5f - nightLight) * 0.5f;
        var twilightAmbient = nightAmbient + (DayAmbient - nightAmbient) * 0.45f;
        lights =
        [
            // hour, shadow, light, ambient
            new(0, 0.35f, MoonLight * nightLight, nightAmbient),
            new(Dawn, 0.35f, MoonLight * nightLight, nightAmbient),
            new(Dawn + Twilight, 0.30f, TwilightLight * twilightLight, twilightAmbient),
            new(SunUp, 0.6f, WarmLight * 0.6f, WarmAmbient),
            new(Morning, 0.7f, DayLight * 0.8f, DayAmbient),
            new(Dusk, 0.7f, DayLight * 0.8f, DayAmbient),
            new(SunDown, 0.6f, DuskLight * 0.6f, DuskAmbient),
            new(Night - Twilight, 0.30f, TwilightLight * twilightLight, twilightAmbient),
            new(Night, 0.35f, MoonLight * nightLight, nightAmbient),
            new(24, 0.35f, MoonLight * nightLight, nightAmbient),
        ];

        // A level of 0.3 leaves the night sky as it is; 0.15 or less halves it, and 0.6 or more
        // doubles it.
        var bright = Math.Clamp(nightLevel / 0.3f, 0.5f, 2);
        var dim = new Color(bright, bright, bright);
        var night = new SkyLook(NightSky.Zenith * dim, NightSky.Horizon * dim);
        skies =
        [
            new(0, night), new(Dawn, night), new(Dawn + Twilight, TwilightSky), new(SunUp, WarmSky), new(Morning, DaySky),
            new(Dusk, DaySky), new(SunDown, WarmSky), new(Night - Twilight, TwilightSky), new(Night, night), new(24, night),
        ];
    }

    public float NightLevel { get; }

    public Look LookAt(double hour)
    {
        var h = Wrap(hour);
        var i = 0;
        // Stops at the last pair, so i + 1 always exists. Hour 7 lies between SunUp and Morning at
        // part 0.75 / 1.25 = 0.6, which gives a shadow of 0.66.
        while (i < lights.Length - 2 && h >= lights[i + 1].Hour)
            i++;
        var (from, to) = (lights[i], lights[i + 1]);
        var part = Part(h, from.Hour, to.Hour);
        return new(
            Direction(h),
            Vector3.Lerp(from.Light, to.Light, part),
            Vector3.Lerp(from.Ambient, to.Ambient, part),
            from.Shadow + (to.Shadow - from.Shadow) * part);
    }

    public SkyLook SkyAt(double hour)
    {
        var h = Wrap(hour);
        var i = 0;
        while (i < skies.Length - 2 && h >= skies[i + 1].Hour)
            i++;
        var (from, to) = (skies[i], skies[i + 1]);
        var part = Part(h, from.Hour, to.Hour);
        return new(Color.Lerp(from.Sky.Zenith, to.Sky.Zenith, part), Color.Lerp(from.Sky.Horizon, to.Sky.Horizon, part));
    }

    /// <summary>0 in full daylight, 1 from nightfall to dawn: for lamps and windows.</summary>
    public static float Darkness(double hour)
    {
        var h = Wrap(hour);
        // The smaller of two ramps: the morning one climbs from 5 to 6.5, the evening one falls
        // from 20 to 21.5. At 5.75 the result is 0.5; at night a ramp is negative and the clamp
        // makes it 1.
        return 1 - Math.Clamp(Math.Min((h - Dawn) / (SunUp + 0.25f - Dawn), (Night - 0.5f - h) / 1.5f), 0, 1);
    }

    /// <summary>Sun and moon both rise in the east. At dawn and nightfall the light swings over from one to the other.</summary>
    private static Quaternion Direction(float h)
    {
        // The sun stands 25 degrees high at both ends and 65 at 13.5, halfway through its day.
        var day = Math.Clamp((h - SunUp) / (SunDown - SunUp), 0, 1);
        var sun = Turn(25 + 40 * MathF.Sin(MathF.PI * day), -90 + 180 * day);
        // The share of the 9.5 hours from SunDown to SunUp; adding 24 keeps the remainder positive
        // after midnight. By day it passes 1, and the moon waits at the end of its path.
        var night = (h - SunDown + 24) % 24 / 9.5f;
        var moon = Turn(50, -90 + 180 * Math.Min(night, 1));
        // 0 at night, 1 from SunUp to SunDown, and 0.5 at 5.625.
        var x = Math.Min(Math.Clamp((h - Dawn) / 1.25f, 0, 1), Math.Clamp((Night - h) / 1.25f, 0, 1));
        return Quaternion.Slerp(moon, sun, Ease.Smooth(x));
    }

    private static Quaternion Turn(float pitch, float yaw) => Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, 0);

    /// <summary>
    /// The remainder keeps the sign of the hour, hence the second round: -1 becomes 23, and 25
    /// becomes 1.
    /// </summary>
    private static float Wrap(double hour) => (float)((hour % 24 + 24) % 24);

    private static float Part(float h, float from, float to) => to > from ? Math.Clamp((h - from) / (to - from), 0, 1) : 0;

    private readonly record struct LightKey(float Hour, float Shadow, Vector3 Light, Vector3 Ambient);
    private readonly record struct SkyKey(float Hour, SkyLook Sky);
}
