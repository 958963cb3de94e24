/*
 * Sets up a scene, an asset folder in the temporary directory and an EntityManager, so that tests
 * can act as the server. Send and Move hand deltas straight to the manager with rising tick
 * numbers, while Frame, Wait and Load step the clock and run queued work on the test's thread. The
 * constructor replaces the thread's synchronization context and Dispose puts the old one back, so
 * a stage must be disposed on the thread that made it.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The entity table with its figures, without window and session. The test plays the server and lets time pass.</summary>
internal sealed class WorldStage : IDisposable
{
    public static readonly Guid Self = TestClient.Id(1);
    public static readonly Guid Wolf = TestClient.Id(2);

    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the context from
    /// before the stage.
    /// </summary>
    private readonly SynchronizationContext? before = SynchronizationContext.Current;
    private readonly FrameQueue queue = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("figures-");
    private long tick = 100;

    /// <param name="models">The keys of the models that exist. Each has two hands, and every act takes it a second.</param>
    public WorldStage(params string[] models)
    {
        // Set before the assets exist, so that awaits on this thread resume through the queue,
        // which runs when Frame pumps it.
        SynchronizationContext.SetSynchronizationContext(queue);
        Scene.Clock.Advance(TimeSpan.FromDays(30).TotalSeconds);   // people leave the game running: no clock may lose its precision
        foreach (var key in models)
        {
            var file = Path.Combine(folder.FullName, key + ".figure");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // Empty files are enough: the reader registered below looks at the path and never
            // opens the file.
            File.WriteAllText(file, "");
        }
        var content = new ContentFolder(folder.FullName);
        content.Add(path => path.Contains("Weapons") ? new Model(Path.GetFileNameWithoutExtension(path), []) : Figure(), ".figure");
        Assets = new(content);
        Preferences.SetInt("qv27.models", models.Length > 0 ? 1 : 0);
        // Made last, because it takes the clock, the assets and the preferences, and the models
        // switch must be stored by then.
        Entities = Scene.Add("Entities").Add(new EntityManager(Scene.Clock, Assets, Preferences));
    }

    public MemoryStore Preferences { get; } = new();
    public Scene Scene { get; } = new();
    public GameAssets Assets { get; }
    public EntityManager Entities { get; }

    /// <summary>
    /// Only valid after the spawn was sent; the null check is merely silenced here.
    /// </summary>
    public EntityView SelfView => Entities.Find(Self)!;
    public EntityView WolfView => Entities.Find(Wolf)!;

    public static EntityDto Player(float x = 0, float y = 0) => TestClient.Entity(1, "Mira", EntityKind.Player, x, y);
    public static EntityDto Mob(float x = 0, float y = 0) => TestClient.Entity(2, x: x, y: y);

    /// <summary>The next world frame.</summary>
    public void Send(params EntityDto[] spawns) => Entities.ApplyDelta(new(spawns, [], [], NextTick()));

    /// <summary>
    /// The default speed of 250 fits steps of 25 units at ten ticks a second; a test that sends
    /// other steps should pass its own speed.
    /// </summary>
    public void Move(Guid id, float x, float y, byte warp = 0, bool dead = false, float speed = 250) =>
        Entities.ApplyDelta(new([], [new(id, x, y, speed, 40, 0, dead, false, PvpFlag.Innocent, warp)], [], NextTick()));

    /// <summary>
    /// The clock goes first so that the update sees the new time, and the queue is pumped before
    /// the update so that finished loads already count in this frame. Input is closed last, after
    /// the scene could read it.
    /// </summary>
    public void Frame(double seconds = 1 / 60.0)
    {
        Scene.Clock.Advance(seconds);
        queue.Pump();
        Scene.Update();
        Scene.Input.EndFrame();
    }

    public void Wait(double seconds)
    {
        // The small allowance stops a rounding error in the summed frames from adding one more:
        // 0.1 seconds are six frames.
        for (var end = Scene.Clock.Time + seconds - 1e-9; Scene.Clock.Time < end;)
            Frame();
    }

    /// <summary>Until everything that was asked for is loaded.</summary>
    public void Load()
    {
        // At least one frame runs even when nothing is pending, and the sleep gives loading
        // threads time to work. There is no time limit.
        do
        {
            Thread.Sleep(1);
            Frame();
        }
        while (Assets.Pending > 0);
    }

    public void Dispose()
    {
        // The scene goes first, while its queue is still the current context, and the folder last.
        Scene.Dispose();
        SynchronizationContext.SetSynchronizationContext(before);
        folder.Delete(recursive: true);
    }

    // The server counts on while it has nothing to say.
    private long NextTick() => tick = Math.Max(tick + 1, 100 + (long)(Scene.Clock.Time * 10 + 1e-4));

    /// <summary>
    /// The parents put each grip under its hand and both hands under the root. Each joint sits one
    /// above its parent, so a grip rests at height three.
    /// </summary>
    private static Model Figure()
    {
        var rest = new Pose { Position = Vector3.UnitY, Rotation = Quaternion.Identity, Scale = Vector3.One };
        var still = Matrix4x4.Identity;
        string[] joints = ["Root", "Hand_L", "Hand_R", "grip_L", "grip_R"];
        string[] clips = ["Idle", "Attack", "AttackBow", "Casting", "Death"];
        // Each clip lasts one second and holds 31 samples of five joints, all at rest, so a test
        // sees timing without movement.
        return new("Figure", [], new(joints, [-1, 0, 0, 1, 2], [rest, rest, rest, rest, rest], [still, still, still, still, still]),
            [.. clips.Select(clip => new Clip(clip, 1, 5, [.. Enumerable.Repeat(rest, 31 * 5)]))])
        { Humanoid = true };
    }
}
