using System.Diagnostics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>
/// A whole client without a window. The test is its frame loop: <see cref="Frame"/> runs one, <see cref="Until"/> as many as it takes.
/// Make it in the test itself: made in the constructor of a test class it would keep what the test runner awaits from going on.
/// </summary>
internal sealed class TestClient : IDisposable
{
    public static readonly Guid Self = Id(1);

    private readonly SynchronizationContext? before = SynchronizationContext.Current;
    private readonly FrameQueue queue = new();
    private readonly Scene scene = new();

    /// <param name="url">A real server; without one the test plays the server through <see cref="Link"/>.</param>
    public TestClient(string? url = null, MemoryStore? store = null)
    {
        SynchronizationContext.SetSynchronizationContext(queue);
        scene.Clock.Advance(TimeSpan.FromDays(30).TotalSeconds);   // people leave the game running: no clock may lose its precision
        Store = store ?? new();
        World = new(scene);
        Boot = new(scene.Clock, queue, World, World, Store, Store, url == null ? NewLink : null);
        scene.Add("GameBoot").Add(Boot);
        Boot.Log.Dispose();   // or errors of tests that run at the same time would appear among its lines
        if (url != null)
            Boot.Session.ServerUrl = url;
    }

    public GameBoot Boot { get; }
    public FakeScene World { get; }
    public Scene Scene => scene;
    public MemoryStore Store { get; }

    /// <summary>The newest line; each connection has its own.</summary>
    public FakeLink Link => Links[^1];
    public List<FakeLink> Links { get; } = [];

    /// <summary>Set before connecting to prepare the answers of every new line.</summary>
    public Action<FakeLink> Prepare { get; set; } = AnswerNormally;

    public IEnumerable<string> LogTexts => Boot.Log.Lines.Select(line => line.Text[10..]);

    /// <summary>Since it entered the world. It may be back before anybody has looked whether it is connected.</summary>
    public bool HasLostTheLine => LogTexts.Any(text => text.StartsWith("Connection dropped", StringComparison.Ordinal));

    public static Guid Id(int number) => new(number, 0, 0, new byte[8]);

    /// <summary>Somebody at a place; mobs unless told otherwise.</summary>
    public static EntityDto Entity(int number, string name = "Ridgeback Pup", EntityKind kind = EntityKind.Mob, float x = 24000, float y = 24000) =>
        new(Id(number), name, kind, Race.Human, BaseClass.Fighter, x, y, 250, 1, 40, 40, 0, 0, 0, 0, false);

    public static TestClient InWorld()
    {
        var client = new TestClient();
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        client.Run(client.Boot.Door.Enter(7));
        client.Frame();
        Assert.Equal(ClientPhase.InWorld, client.Boot.Session.Phase);
        client.Link.Push(Pushes.Snapshot, new WorldSnapshot([Entity(1, "Mira", EntityKind.Player)]));
        client.Frame();
        client.Link.Calls.Clear();
        return client;
    }

    /// <summary>Registers with a real server, makes a character of the same name and enters the world.</summary>
    public static TestClient Newcomer(string url, string name)
    {
        var client = new TestClient(url);
        client.Run(client.Boot.Login.ConnectAndLogin(name, "secret", register: true));
        client.Run(client.Boot.Roster.Create(name, Race.Human, BaseClass.Fighter));
        Assert.True(client.Boot.Session.Characters.Length == 1, client.Boot.Session.StatusMessage);
        client.Run(client.Boot.Door.Enter(client.Boot.Session.Characters[0].Id));
        client.Until(() => client.Boot.Session.Self != null && client.Boot.Character.Progress != null, "the world");
        return client;
    }

    /// <summary>The nearest living entity of a name.</summary>
    public EntityDto Find(string name)
    {
        var states = Boot.Session.Scene.Entities!.States;
        var self = states[Boot.Session.SelfId];
        return states.Values.Where(entity => entity.Name == name && !entity.Dead)
            .MinBy(entity => Math.Abs(entity.X - self.X) + Math.Abs(entity.Y - self.Y))!;
    }

    public void Frame(double seconds = 0.02)
    {
        scene.Clock.Advance(seconds);
        queue.Pump();
        scene.Update();
    }

    /// <summary>Runs frames in real time until the condition holds.</summary>
    public void Until(Func<bool> condition, string what = "", double seconds = 60)
    {
        var watch = Stopwatch.StartNew();
        for (var last = 0.0; !condition(); last = watch.Elapsed.TotalSeconds)
        {
            Assert.True(last < seconds, $"Waited {seconds} s in vain: {what} (phase {Boot.Session.Phase}, \"{Boot.Session.StatusMessage}\").");
            Thread.Sleep(1);
            Frame(watch.Elapsed.TotalSeconds - last);
        }
    }

    public void Run(Task flow)
    {
        Until(() => flow.IsCompleted, "a flow");
        flow.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        scene.Dispose();
        SynchronizationContext.SetSynchronizationContext(before);
    }

    private static void AnswerNormally(FakeLink link)
    {
        link.Answers["Login"] = link.Answers["Register"] = _ => new AuthResponse(true, null);
        link.Answers["ListCharacters"] = _ => new CharacterList([new(7, "Mira", Race.Elf, BaseClass.Mage, 0, 12)]);
        link.Answers["EnterWorld"] = _ => new LoginResult(true, null, Self, 24000, 24000);
    }

    private FakeLink NewLink()
    {
        var link = new FakeLink();
        Prepare(link);
        Links.Add(link);
        return link;
    }
}
