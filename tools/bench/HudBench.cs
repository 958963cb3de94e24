/*
 * Times the game's interface on a staged evening, without opening a window. A frame queue serves
 * as this thread's synchronization context, the sample evening feeds the interface, and the local
 * Frame turns queue, scene and interface in that order until everything has arrived and settled.
 * Three reports follow on the same interface, each starting from the state the one before left: a
 * moving view, a still one, and one with the map open.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Gallery;
using Game.Shared;
using Game.Tests;

namespace Game.Bench;

/// <summary>What the panels around the view cost a frame on a busy evening: sixty plates, twenty effects and a full bar.</summary>
internal static class HudBench
{
    public static void Run()
    {
        var queue = new FrameQueue();
        // Set before anything asynchronous starts, so that what is awaited on this thread
        // continues in the queue.
        SynchronizationContext.SetSynchronizationContext(queue);
        var scene = new Scene { ScreenSize = new(1920, 1080) };
        var driver = new UiDriver(1920, 1080, scene.Clock);
        var world = new FakeScene(scene);
        var preferences = new Preferences();
        preferences.SetInt("ui.extraBars", 2);
        var evening = new SampleEvening(scene.Clock, queue, world, world, preferences);
        scene.Add("GameBoot").Add(evening.Boot);
        var ui = new GameUi(evening.Boot, driver.Ui, new() { Preferences = preferences, Assets = new(new ContentFolder()), Scene = scene });

        var ready = evening.Begin();
        // Waiting here without frames could hang: continuations in the queue run only when this
        // thread pumps it.
        while (!ready.IsCompleted)
        {
            Thread.Sleep(1);
            Frame();
        }
        // The task is finished by now; this only rethrows its failure, if there was one.
        ready.GetAwaiter().GetResult();
        var eye = scene.Add("Camera");
        eye.Add(new Camera());
        CameraRig.Pose(eye, WorldMapper.ToScene(24000, 24100), pitch: 60, yaw: 0, distance: 18);
        foreach (var (id, state) in world.EntityTable.States)
            world.EntityTable.View(id).Node.Position = WorldMapper.ToScene(state.X, state.Y);
        for (var i = 0; i < 200; i++)
            Frame();
        var time = 0f;
        // Only the interface's frame is run, without queue or scene. The yaw swings 20 degrees
        // either way, once round in about 628 runs (2π / 0.01).
        InterfaceBench.Report("a frame of the fight, with countdowns and everybody moving", 3000, () =>
        {
            time += 0.01f;
            CameraRig.Pose(eye, WorldMapper.ToScene(24000, 24100), pitch: 60, yaw: 20 * MathF.Sin(time), distance: 18);
            driver.Frame();
        });

        // An empty cast and an empty list of cooldowns replace the running ones, and one full
        // frame takes them in before measuring.
        evening.Push(Pushes.Cast, new CastInfo("", 0));
        evening.Push(Pushes.Cooldowns, new CooldownUpdate([]));
        evening.Push(Pushes.Favor, new FavorUpdate(12_480, 3, 1, 1, 1, 1));
        Frame();
        InterfaceBench.Report("a frame in which nothing changes", 3000, () => driver.Frame());
        Console.WriteLine($"  draw calls: {driver.Ui.DrawCalls}, plates: {ui.World.Find("Nameplates")!.Children.Count(plate => plate.Visible)}");

        driver.Press(Key.N);
        driver.MoveTo(new Vector2(960, 540));
        driver.Wait(1);
        InterfaceBench.Report("the same with the world map open", 3000, () => driver.Frame());

        void Frame()
        {
            queue.Pump();
            scene.Update();
            driver.Frame();
        }
    }
}
