using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Game.Shared;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Game.Server.Tests;

/// <summary>Somebody who plays over a real connection, and keeps all that the server pushes.</summary>
internal sealed class TestPlayer : IAsyncDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    // Also reads answers that nobody looks at.
    private static readonly JsonSerializerOptions Options = new(WireJson.Options)
    {
        TypeInfoResolver = JsonTypeInfoResolver.Combine(WireJson.Options.TypeInfoResolver, new DefaultJsonTypeInfoResolver()),
    };

    private readonly List<(long Tick, float X, float Y)> track = [];
    private readonly HubConnection hub;
    private readonly ConcurrentQueue<(string Name, object? Payload)> pushes = new();
    private readonly Dictionary<Guid, EntityDto> entities = [];

    private TestPlayer(string url)
    {
        hub = new HubConnectionBuilder().WithUrl(url).AddJsonProtocol(json => json.PayloadSerializerOptions = Options).Build();
        hub.Closed += _ =>
        {
            Closed.TrySetResult();
            return Task.CompletedTask;
        };
        Keep<WorldSnapshot>("Snapshot", snapshot =>
        {
            entities.Clear();
            Take(snapshot.Entities!);
        });
        Keep<SnapshotDelta>("SnapshotDelta", delta =>
        {
            Take(delta.Spawns!);
            foreach (var lean in delta.Updates!)
            {
                // Names an entity that was never described.
                if (!entities.TryGetValue(lean.Id, out var known))
                    Surprises++;
                else
                    entities[lean.Id] = known with
                    {
                        X = lean.X,
                        Y = lean.Y,
                        Hp = lean.Hp,
                        Mp = lean.Mp,
                        Dead = lean.Dead,
                        Disconnected = lean.Disconnected,
                        Warp = lean.Warp,
                    };
            }
            foreach (var id in delta.Despawns!)
                entities.Remove(id);
            if (entities.TryGetValue(Id, out var self))
                track.Add((delta.Tick, self.X, self.Y));
        });
        Keep<StatsUpdate>("Stats");
        Keep<ProgressUpdate>("Progress");
        Keep<GoldUpdate>("Gold");
        Keep<InventoryUpdate>("Inventory");
        Keep<LearnedSkills>("Learned");
        Keep<SkillBarDto>("SkillBar");
        Keep<BuffUpdate>("Buffs");
        Keep<CooldownUpdate>("Cooldowns");
        Keep<CombatEvent>("Combat");
        Keep<CastInfo>("Cast");
        Keep<ChatMessage>("Chat");
        Keep<NpcDialog>("Dialog");
        Keep<QuestLog>("QuestLog");
        Keep<PartyUpdate>("Party");
        Keep<PartyInviteDto>("PartyInvite");
        Keep<SubclassListDto>("Subclasses");
        Keep<AdminBagDto>("AdminBag");
        Keep<DebugConfigDto>("DebugConfig");
        Keep<WarehouseUpdate>("Warehouse");
        Keep<BuyBackUpdate>("BuyBack");
        Keep<RestoreUpdate>("Restore");
        Keep<TradeRequestNotice>("TradeRequest");
        Keep<TradeStateUpdate>("Trade");
        Keep<CraftingUpdate>("Crafting");
        Keep<DropLookupResult>("DropLookupResult");
        Keep<string>("ForceDisconnect");
    }

    public TaskCompletionSource Closed { get; } = new();

    /// <summary>Where the own character was in each frame.</summary>
    public (long Tick, float X, float Y)[] Track
    {
        get
        {
            lock (entities)
                return [.. track];
        }
    }

    public int Surprises { get; private set; }
    public Guid Id { get; private set; }
    public EntityDto Self => Find(Id)!;

    public EntityDto[] Entities
    {
        get
        {
            lock (entities)
                return [.. entities.Values];
        }
    }

    public static Task<TestPlayer> Connect(GameServer server) => Connect(server.Url);

    public static async Task<TestPlayer> Connect(string url)
    {
        var player = new TestPlayer(url);
        await player.hub.StartAsync();
        return player;
    }

    /// <summary>A new account with a new character that stands on the plaza.</summary>
    public static Task<TestPlayer> Enter(GameServer server, string name, BaseClass baseClass = BaseClass.Fighter) =>
        Enter(server.Url, name, baseClass);

    public static async Task<TestPlayer> Enter(string url, string name, BaseClass baseClass = BaseClass.Fighter)
    {
        var player = await Connect(url);
        Assert.True((await player.SignIn("Register", name)).Success);
        Assert.Equal("", await player.Call<string>("CreateCharacter", new CreateCharacterRequest(name, Race.Human, baseClass)));
        await player.EnterWorld();
        return player;
    }

    public Task<AuthResponse> SignIn(string how, string name, string password = "pass") =>
        Call<AuthResponse>(how, new AuthRequest(name, password, GameConstants.ProtocolVersion), GameConstants.GameVersion);

    /// <summary>With the first character of the account.</summary>
    public async Task<LoginResult> EnterWorld()
    {
        var characters = (await Call<CharacterList>("ListCharacters")).Characters!;
        var result = await Call<LoginResult>("EnterWorld", new EnterWorldRequest(characters[0].Id));
        Assert.True(result.Success, result.Error);
        Id = result.EntityId;
        await Until(() => Find(Id) != null);
        return result;
    }

    public Task<T> Call<T>(string method, params object?[] args) => hub.InvokeCoreAsync<T>(method, args);

    /// <summary>Waits until the server has done it, whatever it answers.</summary>
    public Task Run(string method, params object?[] args) => hub.InvokeCoreAsync(method, args);

    public Task Send(string method, params object?[] args) => hub.SendCoreAsync(method, args);

    /// <summary>The next push of that name that fits. Those before it are forgotten.</summary>
    public async Task<T> Next<T>(string push, Predicate<T>? fits = null)
    {
        T? found = default;
        await Until(() =>
        {
            while (pushes.TryDequeue(out var next))
            {
                if (next.Name == push && fits?.Invoke((T)next.Payload!) != false)
                {
                    found = (T)next.Payload!;
                    return true;
                }
            }
            return false;
        }, push);
        return found!;
    }

    /// <summary>All pushes of that name since the last one asked for.</summary>
    public IEnumerable<T> All<T>(string push) => pushes.Where(next => next.Name == push).Select(next => (T)next.Payload!);

    public void Forget() => pushes.Clear();

    public EntityDto? Find(Guid id)
    {
        lock (entities)
            return entities.GetValueOrDefault(id);
    }

    public EntityDto Find(string name) => Entities.First(entity => entity.Name == name);

    public static async Task Until(Func<bool> done, string what = "a change")
    {
        var end = DateTime.UtcNow + Patience;
        while (!done())
        {
            Assert.True(DateTime.UtcNow < end, $"Waited in vain for {what}.");
            await Task.Delay(10);
        }
    }

    public ValueTask DisposeAsync() => hub.DisposeAsync();

    private void Keep<T>(string name, Action<T>? apply = null) => hub.On<T>(name, payload =>
    {
        if (apply != null)
        {
            lock (entities)
                apply(payload);
        }
        pushes.Enqueue((name, payload));
    });

    private void Take(EntityDto[] spawned)
    {
        foreach (var entity in spawned)
            entities[entity.Id] = entity;
    }
}
