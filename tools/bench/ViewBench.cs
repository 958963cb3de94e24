using System.Diagnostics;
using Game.Client;
using Game.Engine;
using Game.Gallery;
using Game.Shared;
using Game.Tests;

namespace Game.Bench;

/// <summary>
/// Whole frames of the world as it is really drawn, interface included: first the town on a busy evening, at the settings
/// of a new player, then lands by day and by night. Worth reading on machines that draw with the processor. Time runs
/// evenly, so the pictures left in out/bench can be compared with those of another day. On a busy machine only the best
/// frames tell.
/// </summary>
internal static class ViewBench
{
    private const int WarmUp = 60;

    private static Launch launch = null!;

    private static readonly (string Name, float X, float Y)[] Lands =
    [
        ("town", 24000, 24400), ("forest", 18000, 30000), ("frostmere", 12000, 15400), ("snows-edge", 14800, 16400), ("marsh", 38000, 37000),
        ("dungeon", WorldDomain.OfDungeon(RegionMap.Dungeons[0]).CentreX, WorldDomain.OfDungeon(RegionMap.Dungeons[0]).CentreY),
    ];

    /// <param name="args">Beginnings of the views' names, none = all; --offscreen 640x360 for another size.</param>
    public static void Run(string[] args)
    {
        launch = Launch.Parse("Bench", args) with { Offscreen = true };
        bool Wanted(string name) => launch.Rest.Count == 0 || launch.Rest.Any(name.StartsWith);

        Console.WriteLine($"{"",-20}{"a frame: best, middle",20}{"processor: best, middle",28}   of {launch.Width} x {launch.Height} pixels");
        if (Wanted("busy-town"))
            Town();
        foreach (var (name, x, y) in Lands)
            foreach (var (hour, pitch) in (ReadOnlySpan<(int, int)>)[(12, 90), (12, 45), (12, 15), (23, 90), (23, 15)])
                if (Wanted($"{name}-{hour}h-{pitch}"))
                    Land($"{name}-{hour}h-{pitch}", x, y, hour, pitch);
    }

    private static void Town()
    {
        using var app = Open();
        GameClock.FrozenHour = 12;
        var preferences = new Preferences();
        var assets = new GameAssets(new ContentFolder());
        var evening = new SampleEvening(app.Clock, app.Queue, new FakeScene(app.Scene), new ClientScene(app, preferences, new DisplaySettings(preferences), assets), preferences);
        app.Scene.Add("GameBoot").Add(evening.Boot);
        var ready = evening.Begin();
        Arrive(app, assets, () => ready.IsCompleted);
        ready.GetAwaiter().GetResult();
        Thread.Sleep(2000);   // the map is painted meanwhile
        Measure(app, "busy-town", 30, warmUp: 60);
    }

    private static void Land(string name, float x, float y, int hour, int pitch)
    {
        using var app = Open();
        GameClock.FrozenHour = hour;
        var preferences = new Preferences();
        preferences.SetFloat("cam.pitch", pitch);
        preferences.SetFloat("cam.yaw", 20);
        preferences.SetFloat("cam.distance", pitch == 90 ? 20 : 14);
        var crowd = new Crowd(app, preferences, [.. Crowd.Make(x, y, 6, 500).Select((person, i) => person with { Id = new(i + 1, 0, 0, new byte[8]) })]);
        crowd.Arrive(app);
        Arrive(app, null, () => true);
        Measure(app, name, 4);
    }

    private static App Open() => new(launch);

    private static void Arrive(App app, GameAssets? assets, Func<bool> ready)
    {
        for (var i = 0; i < 5; i++)
            app.Step(0);   // the land is begun after the first pictures
        for (var quiet = 0; quiet < 60; quiet = ready() && assets is not { Pending: > 0 } ? quiet + 1 : 0)
        {
            Thread.Sleep(10);
            app.Clock.Advance(0);   // however long it takes, the pictures show the same moment
            app.Queue.Pump();
            app.Scene.Update();
        }
    }

    private static void Measure(App app, string name, int frames, int warmUp = WarmUp)
    {
        for (var i = 0; i < warmUp; i++)
            app.Step(1 / 60.0);
        var (times, processor) = (new double[frames], new double[frames]);
        for (var i = 0; i < frames; i++)
        {
            app.Window.Gl.Finish();
            var (start, before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            app.Step(1 / 60.0);
            app.Window.Gl.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            processor[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        }
        Array.Sort(times);
        Array.Sort(processor);
        Console.WriteLine($"{name,-20}{times[0],7:0} ms{times[frames / 2],7:0} ms{processor[0],10:0} ms{processor[frames / 2],7:0} ms");
        app.Capture().Save($"out/bench/{name}.png");
    }
}
