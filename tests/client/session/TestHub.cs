/*
 * Runs a SignalR server inside the test process, so that a client can be tested over a real
 * connection. StartAsync returns once the server listens, Url and Port then tell where, and
 * PushAsync sends to all connected clients. The nested hub answers with fixed data and keeps no
 * state between calls.
 */
using Game.Shared;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Game.Client.Tests;

/// <summary>A real hub on the loopback address that lets everybody in and pushes what a test says.</summary>
internal sealed class TestHub : IAsyncDisposable
{
    private readonly WebApplication app;

    private TestHub(WebApplication app) => this.app = app;

    public string Url => app.Urls.Single() + "/game";
    public int Port => new Uri(Url).Port;

    /// <summary>
    /// Port 0 lets the system pick a free one, which Url shows after the start; the Port of a
    /// disposed hub brings up another at the same address.
    /// </summary>
    public static async Task<TestHub> StartAsync(int port = 0)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls($"http://127.0.0.1:{port}");
        builder.Services.AddSignalR().AddJsonProtocol(json => json.PayloadSerializerOptions = WireJson.Options);
        var app = builder.Build();
        app.MapHub<GameHub>("/game");
        await app.StartAsync();
        return new(app);
    }

    public Task PushAsync(string name, params object?[] payload) =>
        app.Services.GetRequiredService<IHubContext<GameHub>>().Clients.All.SendCoreAsync(name, payload);

    public ValueTask DisposeAsync() => app.DisposeAsync();

    internal sealed class GameHub : Hub
    {
        /// <summary>
        /// A HubException carries its message to the client, which other exceptions don't by
        /// default.
        /// </summary>
        public AuthResponse Login(AuthRequest request, string version) =>
            request.Password == "secret" ? new(true, null) : throw new HubException("Who are you?");

        public CharacterList ListCharacters() => new([new(7, "Mira", Race.Elf, BaseClass.Mage, 0, 12)]);

        public async Task<LoginResult> EnterWorld(EnterWorldRequest request)
        {
            // Sent before the result returns, so the snapshot goes out ahead of the answer to
            // EnterWorld.
            await RequestResync();
            return new(true, null, TestClient.Self, 24000, 24000);
        }

        public string? LeaveWorld() => null;
        public void SetViewDistance(float distance) { }
        public void SetTarget(Guid? target) { }

        public Task RequestResync() =>
            Clients.Caller.SendAsync("Snapshot", new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player)]));
    }
}
