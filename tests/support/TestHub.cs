using Game.Shared;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Game.Tests;

/// <summary>
/// A real hub on the loopback address that lets everybody in and pushes what a test says. By itself it is as quiet as a server
/// may be: it tells the world once, and again only when it is asked.
/// </summary>
internal sealed class TestHub : IAsyncDisposable
{
    private readonly WebApplication app;

    private TestHub(WebApplication app) => this.app = app;

    public string Url => app.Urls.Single() + "/game";
    public int Port => new Uri(Url).Port;

    /// <summary>How often somebody has entered the world.</summary>
    public int Entries => app.Services.GetRequiredService<Manners>().Entries;

    public static async Task<TestHub> StartAsync(int port = 0, Manners? manners = null)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls($"http://127.0.0.1:{port}");
        builder.Services.AddSignalR().AddJsonProtocol(json => json.PayloadSerializerOptions = WireJson.Options);
        builder.Services.AddSingleton(manners ?? new());
        var app = builder.Build();
        app.MapHub<GameHub>("/game");
        await app.StartAsync();
        return new(app);
    }

    public Task PushAsync(string name, params object?[] payload) =>
        app.Services.GetRequiredService<IHubContext<GameHub>>().Clients.All.SendCoreAsync(name, payload);

    public ValueTask DisposeAsync() => app.DisposeAsync();

    /// <summary>What servers are free to do.</summary>
    internal sealed class Manners
    {
        /// <summary>How long it thinks about each call that awaits an answer.</summary>
        public TimeSpan Slowness { get; init; }

        /// <summary>Ends the connection of a player who leaves the character hunting: in order, or by cutting the line.</summary>
        public bool ClosesForFarm { get; init; }
        public bool CutsForFarm { get; init; }
        public int Entries { get; set; }

        /// <summary>Does not send the world again, however often somebody asks.</summary>
        public bool TellsOnce { get; init; }

        /// <summary>How many of the next logins end in an error.</summary>
        public int FailingLogins { get; set; }
    }

    internal sealed class GameHub(Manners manners) : Hub
    {
        private static readonly Guid Self = new(1, 0, 0, new byte[8]);

        public async Task<AuthResponse> Login(AuthRequest request, string version)
        {
            await Task.Delay(manners.Slowness);
            if (manners.FailingLogins > 0)
            {
                manners.FailingLogins--;
                throw new HubException("Not ready yet.");
            }
            return request.Password == "secret" ? new(true, null) : throw new HubException("Who are you?");
        }

        public async Task<CharacterList> ListCharacters()
        {
            await Task.Delay(manners.Slowness);
            return new([new(7, "Mira", Race.Elf, BaseClass.Mage, 0, 12)]);
        }

        public async Task<LoginResult> EnterWorld(EnterWorldRequest request)
        {
            await Task.Delay(manners.Slowness);
            manners.Entries++;
            await TellWorld();
            return new(true, null, Self, 24000, 24000);
        }

        public string? LeaveWorld() => null;
        public void SetViewDistance(float distance) { }
        public void SetTarget(Guid? target) { }

        public Task RequestResync() => manners.TellsOnce ? Task.CompletedTask : TellWorld();

        public void StartOfflineFarm()
        {
            if (manners.CutsForFarm)
                Context.GetHttpContext()!.Abort();
            else if (manners.ClosesForFarm)
                Context.Abort();
        }

        private Task TellWorld() =>
            Clients.Caller.SendAsync("Snapshot", new WorldSnapshot(
                [new(Self, "Mira", EntityKind.Player, Race.Elf, BaseClass.Mage, 24000, 24000, 250, 12, 40, 40, 0, 0, 0, 0, Dead: false)]));
    }
}
