/*
 * Measures the town with a crowd in it. The catalogs are built first, then Walk opens a fresh app
 * for each combination of camera pitch and crowd size and leaves the timing to FrameBench. Deltas
 * needs no app: it applies moving messages to an entity table and times each one alone.
 */
using System.Diagnostics;
using Game.Client;
using Game.Engine;
using Game.Gallery;
using Game.Shared;

namespace Game.Bench;

/// <summary>The world of the game around the middle of the starting town, with people on the move.</summary>
internal static class WorldBench
{
    private const float X = 24000, Y = 24000;

    public static void Run()
    {
        // Finished before any scene opens, so that the first one measured does not pay for the
        // tables.
        Catalogs.BuildAsync().Wait();
        foreach (var (title, pitch, walkers) in (ReadOnlySpan<(string, float, int)>)[("town, from above", 90, 200), ("town, from above, nobody", 90, 1), ("town, far view", 25, 200), ("town, far view, nobody", 25, 1)])
            Walk(title, pitch, walkers);
        Deltas(2000);
    }

    private static void Walk(string title, float pitch, int walkers)
    {
        using var app = new App(new Launch { Title = "Bench", Offscreen = true });
        var preferences = new Preferences();
        preferences.SetFloat("cam.pitch", pitch);
        preferences.SetFloat("cam.distance", pitch == 90 ? 20 : 14);
        var crowd = new Crowd(app, preferences, Crowd.Make(X, Y, walkers));
        crowd.Arrive(app);
        // The short sleeps give loading on other threads time to finish, and the queue brings the
        // results in.
        for (var i = 0; i < 60; i++)
        {
            app.Clock.Advance(0.02);
            app.Queue.Pump();
            app.Scene.Update();
            Thread.Sleep(1);
        }
        var frame = 0;
        new FrameBench(app).Run(title, before: () =>
        {
            // Six frames of a sixtieth make a tenth of a second, so the crowd moves ten times a
            // second. The step itself is not timed, but the frames that follow carry its effects.
            if (++frame % 6 == 0)
                crowd.Step();
        });
    }

    private static void Deltas(int count)
    {
        var scene = new Scene();
        var preferences = new Preferences();
        preferences.SetInt("qv27.models", 0);
        var entities = scene.Add("Entities").Add(new EntityManager(scene.Clock, new GameAssets(new ContentFolder()), preferences));
        var people = Crowd.Make(X, Y, count);
        entities.ApplySnapshot(people);
        var times = new double[300];
        for (var i = 0; i < times.Length; i++)
        {
            // Made before the clock starts, so that only applying it is measured.
            var delta = Crowd.Delta(people, i);
            scene.Clock.Advance(0.1);
            var start = Stopwatch.GetTimestamp();
            entities.ApplyDelta(delta);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // Cut before sorting, while the order is still that of time: the first 100 messages are
        // warm-up. Of the 200 left, index 100 is the middle and 190 has 19 of 20 below it, so
        // these figures depend on the length of the array.
        var late = times[100..];
        Array.Sort(late);
        Console.WriteLine($"{count} entities moved by one message: {late[100]:0.00} ms (19 of 20 below {late[190]:0.00} ms)");
    }
}
