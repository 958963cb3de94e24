using System.Diagnostics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Bench;

/// <summary>The world of the game around the middle of the starting town, with people on the move.</summary>
internal static class WorldBench
{
    private const float X = 24000, Y = 24000;

    public static void Run()
    {
        Catalogs.BuildAsync().Wait();
        foreach (var (title, pitch, walkers) in (ReadOnlySpan<(string, float, int)>)[("town, from above", 90, 200), ("town, far view", 25, 200), ("town, far view, nobody", 25, 1)])
            Walk(title, pitch, walkers);
        Deltas(2000);
    }

    private static void Walk(string title, float pitch, int walkers)
    {
        using var app = new App(new Launch { Title = "Bench", Offscreen = true });
        var preferences = new Preferences();
        preferences.SetFloat("cam.pitch", pitch);
        preferences.SetFloat("cam.distance", 14);
        var assets = new GameAssets(new ContentFolder());
        var scene = new ClientScene(app, preferences, new DisplaySettings(preferences), assets);
        var entities = (EntityManager)scene.Entities();
        scene.Ground();
        scene.Buildings();
        scene.DayNight();
        scene.Marker();
        scene.Decals();
        var people = Crowd(walkers);
        entities.SetSelf(people[0].Id);
        entities.ApplySnapshot(people);
        scene.CameraRig()!.Target = entities.Self!.Node;
        for (var i = 0; i < 60 || assets.Pending > 0; i++)
        {
            app.Clock.Advance(0.02);
            app.Queue.Pump();
            app.Scene.Update();
            Thread.Sleep(1);
        }
        var frame = 0;
        new FrameBench(app).Run(title, before: () =>
        {
            if (++frame % 6 == 0)
                entities.ApplyDelta(Delta(people, frame / 6));
        });
    }

    private static void Deltas(int count)
    {
        var scene = new Scene();
        var preferences = new Preferences();
        preferences.SetInt("qv27.models", 0);
        var entities = scene.Add("Entities").Add(new EntityManager(scene.Clock, new GameAssets(new ContentFolder()), preferences));
        var people = Crowd(count);
        entities.ApplySnapshot(people);
        var times = new double[300];
        for (var i = 0; i < times.Length; i++)
        {
            var delta = Delta(people, i);
            scene.Clock.Advance(0.1);
            var start = Stopwatch.GetTimestamp();
            entities.ApplyDelta(delta);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var late = times[100..];
        Array.Sort(late);
        Console.WriteLine($"{count} entities moved by one message: {late[100]:0.00} ms (19 of 20 below {late[190]:0.00} ms)");
    }

    private static EntityDto[] Crowd(int count)
    {
        var random = new Random(1);
        return [.. Enumerable.Range(0, count).Select(i => new EntityDto(
            Guid.NewGuid(), "Walker", (EntityKind)(i % 2), (Race)(i % 3), (BaseClass)(i / 2 % 2),
            X + random.Next(-1200, 1200), Y + random.Next(-1200, 1200), 250, 1, 40, 40, 0, 0, 0, 0, false,
            Category: (MobCategory)(i % 8), Weapon: WeaponType.Sword, Gender: (Gender)(i / 3 % 2), Hair: (byte)(i % 5), Armor: true))];
    }

    // Everybody walks in circles.
    private static SnapshotDelta Delta(EntityDto[] people, int tick) => new([], [.. people.Select((person, i) => new EntityLean(
        person.Id, person.X + 100 * MathF.Sin(tick * 0.25f + i), person.Y + 100 * MathF.Cos(tick * 0.25f + i), 250, 40, 0, false, false, PvpFlag.Innocent))], [], tick + 1);
}
