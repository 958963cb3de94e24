/*
 * Drives a game client by hand: the constructor wires a GameBoot to a scene, a fake world and a
 * store in memory, and Frame then moves the clock, the queue and the scene one step on. The
 * client's frames advance nowhere but in Frame, so waiting means calling Until, which repeats
 * frames and tests a condition after them. Enter, Choose and Login build on that through Run,
 * which frames until a task is complete. Both Frame and the Boot property make this player's queue
 * the synchronization context, so several players can take turns on one thread.
 */
using System.Diagnostics;
using Game.Client;
using Game.Engine;
using Game.Shared;
using Game.Tests;

namespace Game.Faults;

/// <summary>The whole client without a window, with a frame loop of its own.</summary>
internal sealed class Player : IDisposable
{
    private const double FrameSeconds = 1 / 60.0;
    private const string Password = "secret";

    private readonly FrameQueue queue = new();
    private readonly Scene scene = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly GameBoot boot;
    private readonly string name;
    /// <summary>
    /// Seconds on the watch when the previous frame began. It starts at zero along with the watch,
    /// so the first frame advances the clock by the time since construction.
    /// </summary>
    private double lastFrame;

    public Player(string url, string name)
    {
        this.name = name;
        var world = new FakeScene(scene);
        var store = new MemoryStore();
        boot = new(scene.Clock, queue, world, world, store, store);
        scene.Add("GameBoot").Add(boot);
        boot.Session.ServerUrl = url;
    }

    public GameBoot Boot
    {
        get
        {
            // Whatever is begun now must go on in this player's frames.
            SynchronizationContext.SetSynchronizationContext(queue);
            return boot;
        }
    }

    /// <summary>How long each frame kept the main thread, in milliseconds.</summary>
    public List<double> FrameTimes { get; } = [];

    public EntityDto? Self => Boot.Session.Self;
    /// <summary>
    /// The status text is compared word for word, so a change to that message in the client must be
    /// made here too.
    /// </summary>
    public bool IsPlaying => Boot.Session is { Phase: ClientPhase.InWorld, Restoring: false, IsConnected: true, StatusMessage: "In world" } && Self != null;
    public bool IsChoosing => Boot.Session is { Phase: ClientPhase.CharacterSelect, Restoring: false, IsConnected: true, Characters.Length: > 0 };
    public bool IsStalled => Boot.World.SecondsSinceFrame > 2;
    public IEnumerable<string> Log => Boot.Log.Lines.Select(line => line.Text);

    public static Player Enter(string url, string name)
    {
        var player = Choose(url, name);
        player.Enter();
        return player;
    }

    public void Enter()
    {
        // Needs at least one character in the list, which is part of what IsChoosing tests.
        Run(Boot.Door.Enter(Boot.Session.Characters[0].Id));
        Until(() => IsPlaying);
    }

    /// <summary>A player of a new account, with a character to choose.</summary>
    public static Player Choose(string url, string name)
    {
        var player = new Player(url, name);
        player.Run(player.Boot.Login.ConnectAndLogin(name, Password, register: true));
        player.Run(player.Boot.Roster.Create(name, Race.Human, BaseClass.Fighter, Gender.Female, 0, 0, 0));
        player.Until(() => player.IsChoosing);
        return player;
    }

    public void Login() => Run(Boot.Login.ConnectAndLogin(name, Password, register: false));

    public void Frame()
    {
        SynchronizationContext.SetSynchronizationContext(queue);
        var start = watch.Elapsed;
        // The clock follows real time rather than a fixed step, so a frame that comes 50 ms after
        // the last one advances it by 50 ms.
        scene.Clock.Advance(start.TotalSeconds - lastFrame);
        lastFrame = start.TotalSeconds;
        queue.Pump();
        scene.Update();
        FrameTimes.Add((watch.Elapsed - start).TotalMilliseconds);
    }

    /// <returns>The seconds it took; infinity when it did not happen in time.</returns>
    public double Until(Func<bool> happened, double patience = 20) => Until(happened, patience, this);

    /// <summary>Runs the frames of several players side by side.</summary>
    public static double Until(Func<bool> happened, double patience, params ReadOnlySpan<Player> players)
    {
        var clock = Stopwatch.StartNew();
        while (true)
        {
            // Taken before the frames, so the condition gets a last test after patience has run
            // out. With a patience of 20, a round begun at 19.99 goes on to another, and the one
            // begun at 20.01 still runs its frames and asks before giving up.
            var start = clock.Elapsed.TotalSeconds;
            foreach (var player in players)
                player.Frame();
            if (happened())
                return clock.Elapsed.TotalSeconds;
            if (start > patience)
                return double.PositiveInfinity;
            // A round that took 5 ms sleeps for about 11.7 of its 16.7 ms; one that took 20 ms
            // leaves a negative rest and goes straight on.
            var rest = FrameSeconds - (clock.Elapsed.TotalSeconds - start);
            if (rest > 0)
                Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
    }

    /// <summary>
    /// The condition cannot come true, so the frames run until the patience is used up.
    /// </summary>
    public void Wait(double seconds) => Until(() => false, seconds);

    public void Dispose()
    {
        scene.Dispose();
        // Later awaits on this thread must not post to a queue that is no longer pumped. Another
        // player on the thread sets its own again with its next frame.
        SynchronizationContext.SetSynchronizationContext(null);
    }

    /// <summary>
    /// Callers start the flow through Boot, which sets the context first, so its continuations come
    /// back to the queue that the frames here pump. Blocking on the task instead would stop those
    /// frames.
    /// </summary>
    private void Run(Task flow)
    {
        Until(() => flow.IsCompleted, 60);
        if (!flow.IsCompleted || Boot.Session.LastError != null)
            throw new InvalidOperationException($"{name} did not get in: {Boot.Session.StatusMessage}");
    }
}
