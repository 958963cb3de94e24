using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Lights the world by the game's clock: sun and moon, sky, and the fog that ends the view.</summary>
internal sealed class DayNight(ViewSettings settings, Func<Vector3?> focus) : Component, IDayNight
{
    // Below ground no hour shows: a little light from nowhere, and the torches.
    private static readonly Look Underground = new(Quaternion.CreateFromYawPitchRoll(0.6f, 1.1f, 0), new(0.3f, 0.29f, 0.33f), new(0.22f, 0.22f, 0.26f), 0.5f);
    private static readonly SkyLook Darkness = new(new(0.02f, 0.02f, 0.03f), new(0.035f, 0.035f, 0.045f));

    private const float ShadowNearest = 30, ShadowFarthest = 250;

    private Daylight daylight = new(settings.NightLevel);
    private FogWall wall = null!;
    private float shadowDistance = -1;

    public float EntityReach => settings.EntityReach;

    protected override void OnCreate()
    {
        wall = Scene.Add("FogWall").Add(new FogWall());
        Apply();
    }

    // After the camera has moved, or a jump across the map would show nothing but fog for a moment.
    protected override void LateUpdate() => Apply();

    private void Apply()
    {
        if (daylight.NightLevel != settings.NightLevel)
            daylight = new(settings.NightLevel);
        var hour = GameClock.HourOfDay(Clock.UtcNow);
        var underground = focus() is { } place && !Dungeons.IsOverworld(place);
        var look = underground ? Underground : daylight.LookAt(hour);
        var light = Scene.Light;
        light.Rotation = look.Rotation;
        light.Colour = look.Colour;
        light.Ambient = underground ? look.Ambient : look.Ambient * (1 + 0.35f * Daylight.Darkness(hour));   // eyes get used to the dark
        light.ShadowStrength = look.ShadowStrength;
        light.Shadows = settings.ShadowQuality != ShadowLevel.Off;

        var sky = underground ? Darkness : daylight.SkyAt(hour);
        Scene.Sky.Zenith = sky.Zenith;
        Scene.Sky.Horizon = sky.Horizon;
        Scene.Sky.Glow = underground ? Color.Black : Gamma(look.Colour * 0.5f);
        Scene.Fog.Colour = sky.Horizon;
        Scene.Sky.On = !underground;
        if (Scene.MainCamera is not { } camera)
            return;
        camera.Background = sky.Horizon;
        if (light.Shadows)
            FitShadowDistance(camera);
        FitFog(camera);
    }

    private void FitFog(Camera camera)
    {
        var centre = focus();
        var end = settings.FogEnd * WorldMapper.Scale;
        camera.Far = Math.Max(end + 50, 1000);
        var fog = Scene.Fog;
        (fog.On, fog.Centre, fog.Start, fog.End) = (centre.HasValue, centre ?? default, settings.FogStart * WorldMapper.Scale, end);
        wall.Fit(camera.Node.WorldPosition, centre, end);
    }

    /// <summary>As far as the camera sees ground. Small changes are left alone: the shadows' edges would crawl.</summary>
    private void FitShadowDistance(Camera camera)
    {
        var farthest = 0f;
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 1), new(1, 1), new(0, 0), new(1, 0)])
        {
            var ray = camera.RayThrough(corner);
            farthest = Math.Max(farthest, ray.HitsGround(0, out var hit) ? Vector3.Distance(ray.Origin, hit) : ShadowFarthest);
        }
        var distance = Math.Clamp(farthest * 1.05f + 2, ShadowNearest, ShadowFarthest);
        if (MathF.Abs(distance - shadowDistance) >= 0.05f * shadowDistance)
            Scene.Light.ShadowDistance = shadowDistance = distance;
    }

    private static Color Gamma(Vector3 linear) =>
        new(MathF.Pow(linear.X, 1 / 2.2f), MathF.Pow(linear.Y, 1 / 2.2f), MathF.Pow(linear.Z, 1 / 2.2f));
}
