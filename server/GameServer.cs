using System.Net.Sockets;
using Game.Shared;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Game.Server;

/// <summary>The server as a program or a test starts it.</summary>
internal sealed class GameServer : IAsyncDisposable
{
    private const string Path = "/game";
    private const int MaxMessageBytes = 256 * 1024; // The settings of the automatic hunt are the longest.

    private readonly WebApplication app;

    private readonly Realm realm;

    private GameServer(WebApplication app, Realm realm) => (this.app, this.realm) = (app, realm);

    /// <summary>Where a client finds it.</summary>
    public string Url => app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single() + Path;

    /// <exception cref="IOException">The port cannot be used, or the accounts cannot be read.</exception>
    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        var making = MakeRealm(options);   // meanwhile the web server gets ready
        var builder = WebApplication.CreateSlimBuilder();
        builder.WebHost.UseUrls($"http://127.0.0.1:{options.Port}");
        builder.Logging.ClearProviders().AddSimpleConsole(console => console.SingleLine = true)
            .SetMinimumLevel(LogLevel.Warning)
            // Why a server cannot start is said by whoever starts it.
            .AddFilter("Microsoft.Extensions.Hosting.Internal.Host", LogLevel.Critical)
            // What a client sends wrongly is only noted at this level.
            .AddFilter("Microsoft.AspNetCore.SignalR", options.Verbose ? LogLevel.Debug : LogLevel.Warning);
        // Players that are still connected must not hold up the end.
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(2));
        builder.Services.AddHostedService<Ticker>();
        builder.Services
            .AddSignalR(hub => (hub.EnableDetailedErrors, hub.MaximumReceiveMessageSize) = (true, MaxMessageBytes))
            .AddJsonProtocol(json => json.PayloadSerializerOptions = WireJson.Options);
        var realm = await making;
        builder.Services.AddSingleton(options).AddSingleton(realm);
        var app = builder.Build();
        app.MapHub<GameHub>(Path);
        var server = new GameServer(app, realm);
        try
        {
            await app.StartAsync();
        }
        catch (Exception fault)
        {
            await server.DisposeAsync();
            if (fault is SocketException)   // Systems keep some ports for themselves.
                throw new IOException($"The port {options.Port} cannot be used: {fault.Message}", fault);
            throw;
        }
        return server;
    }

    private static async Task<Realm> MakeRealm(ServerOptions options)
    {
        await Catalogs.BuildAsync();
        return new Realm(options);
    }

    public Task WaitForEndAsync() => app.WaitForShutdownAsync();

    /// <summary>Somebody is signed in or hunts offline.</summary>
    public bool IsNeeded
    {
        get
        {
            lock (realm.World.Gate)
                return !realm.Lobby.IsEmpty || realm.World.Players.Any(player => player.HuntsOffline);
        }
    }

    public Task StopAsync() => app.StopAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        realm.Dispose();
    }
}
