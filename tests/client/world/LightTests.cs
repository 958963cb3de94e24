/*
 * Checks Daylight, which turns an hour into a light and a sky, and ViewSettings, which turns
 * stored preferences into distances. The daylight tests share one instance and ask it for single
 * hours or for neighbouring minutes. The settings test fills a store first, because ViewSettings
 * gets its values from it at construction.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client.Tests;

public sealed class LightTests
{
    private readonly Daylight light = new(0.3f);

    [Fact]
    public void TheSunStandsHighestInTheMiddleOfTheDay()
    {
        var look = light.LookAt(13.5);
        // The rotation carries +Z to the direction in which the light travels; at a pitch of 65
        // degrees that is about (0, -0.906, 0.423), downwards.
        var travels = Vector3.Transform(Vector3.UnitZ, look.Rotation);
        var pitch = 65 * MathF.PI / 180;
        Assert.True(Vector3.Distance(new(0, -MathF.Sin(pitch), MathF.Cos(pitch)), travels) < 0.001f, travels.ToString());
        Assert.Equal(0.8f, look.Colour.X, 0.0001f);
        Assert.Equal(0.7f, look.ShadowStrength, 0.0001f);
    }

    [Fact]
    public void TheHoursGoRound()
    {
        Assert.Equal(light.LookAt(0), light.LookAt(24));
        Assert.Equal(light.LookAt(23), light.LookAt(-1));
    }

    /// <summary>No jump of light, shadow or sky at any minute of the day.</summary>
    [Fact]
    public void TheDayChangesSmoothly()
    {
        var jumps = new List<double>();
        for (var hour = 0.0; hour < 24; hour += 1 / 60.0)
        {
            var (now, next) = (light.LookAt(hour), light.LookAt(hour + 1 / 60.0));
            // The distance between two unit vectors is nearly their angle in radians, so 0.06
            // allows about 3.4 degrees a minute.
            var turn = Vector3.Distance(Vector3.Transform(Vector3.UnitZ, now.Rotation), Vector3.Transform(Vector3.UnitZ, next.Rotation));
            var sky = light.SkyAt(hour + 1 / 60.0).Horizon.R - light.SkyAt(hour).Horizon.R;
            if (Vector3.Distance(now.Colour, next.Colour) > 0.03f || turn > 0.06f || MathF.Abs(sky) > 0.02f)
                jumps.Add(hour);
        }
        Assert.Empty(jumps);
    }

    [Fact]
    public void BrighterNightsHaveMoreMoon()
    {
        Assert.Equal(0.0682f, new Daylight(0.1f).LookAt(2).Colour.Z, 0.0001f);
        // Six times the constructor's value gives six times the blue: 0.0682 becomes 0.4091.
        Assert.Equal(0.4091f, new Daylight(0.6f).LookAt(2).Colour.Z, 0.0001f);
    }

    [Fact]
    public void DistancesFollowTheSettings()
    {
        var stored = new Preferences();
        stored.SetFloat(ViewSettings.ViewPref, 12000);
        stored.SetInt(ViewSettings.SceneryPref, 7);
        var view = new ViewSettings(stored);
        // The stored 12000 comes out as 10000 and the stored level 7 as High.
        Assert.Equal((10000, 8000, 10150, 4000, SceneryLevel.High), (view.ViewDistance, view.FogStart, view.FogEnd, view.DrawDistance, view.Scenery));
        (view.ViewDistance, view.EntityDistance) = (3000, 5000);
        Assert.Equal((3000, 3200), (view.EntityReach, view.DrawDistance));
    }
}
