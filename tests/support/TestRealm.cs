using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Game.Server;
using Game.Shared;
using Microsoft.AspNetCore.SignalR;

namespace Game.Tests;

/// <summary>The game without its network: tests give it its turns, and see what each client is told.</summary>
internal sealed class TestRealm : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("game-realm-test").FullName;
    private readonly Dictionary<Player, Ear> ears = [];

    public TestRealm()
    {
        Realm = new(new ServerOptions { DataFolder = folder, FrozenHour = 12 }, new Random(1));
        World.Failed += (who, fault) =>
        {
            if (!Broken.Contains(who))
                ExceptionDispatchInfo.Throw(fault);
        };
    }

    /// <summary>Those whose turns may fail.</summary>
    public HashSet<string> Broken { get; } = [];

    public Realm Realm { get; }
    public World World => Realm.World;

    /// <summary>Nobody else comes here.</summary>
    public const float Far = 47000;

    /// <summary>At full health, far from everybody else.</summary>
    public Player Enter(Race race = Race.Human, BaseClass baseClass = BaseClass.Fighter, int level = 90)
    {
        var number = ears.Count + 1;
        var character = new Character { Id = number, Name = $"Tester{number}", Race = race, BaseClass = baseClass, Level = level, X = Far, Y = Far };
        var player = new Player(new Account { Name = $"tester{number}", Password = null! }, character, World.Tick);
        World.Add(player);
        player.Join(new(ears[player] = new(), () => { }, () => { }));
        return player;
    }

    /// <summary>So that only skills change anybody's health and mana.</summary>
    public void StopRecovery() => Realm.Tuning.Set(Realm.Tuning.Values with { RegenIntervalSeconds = 3600 });

    /// <summary>A fox as strong as a player, with more health than anybody can take.</summary>
    public Mob AddFoe(float x, float y, MobRole role = MobRole.Melee, bool aggressive = false)
    {
        var zone = new SpawnZone(x, y, 10, 90, 90, ["fox"], MaxCount: 0, HpScale: 100_000);
        var foe = new Mob($"foe {Guid.NewGuid()}", MobCatalog.Get("fox") with { Role = role }, zone, 90, new(x, y), aggressive);
        World.Add(foe);
        return foe;
    }

    public void Step(int ticks = 1)
    {
        for (var i = 0; i < ticks; i++)
            Realm.Step(World.Tick + 1);
    }

    /// <summary>Everything told to the player since the last time, in order.</summary>
    public async Task<List<(string Push, object? Payload)>> Told(Player player)
    {
        player.TellWhatWaited();
        await player.Client!.Flush();
        return ears[player].Take();
    }

    /// <summary>Lets go of what the clients were told.</summary>
    public void Forget()
    {
        foreach (var ear in ears.Values)
            ear.Take();
    }

    public void Dispose()
    {
        GameClock.FrozenHour = null;
        Realm.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private sealed class Ear : ISingleClientProxy
    {
        private readonly ConcurrentQueue<(string, object?)> heard = [];

        public List<(string, object?)> Take()
        {
            var all = new List<(string, object?)>();
            while (heard.TryDequeue(out var next))
                all.Add(next);
            return all;
        }

        public Task SendCoreAsync(string method, object?[] args, CancellationToken cancellationToken = default)
        {
            heard.Enqueue((method, args[0]));
            return Task.CompletedTask;
        }

        public Task<T> InvokeCoreAsync<T>(string method, object?[] args, CancellationToken cancellationToken = default) => throw new NotSupportedException();
    }
}
