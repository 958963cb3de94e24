namespace Game.Server.Tests;

/// <summary>A server of its own for each test, with its own accounts.</summary>
internal sealed class TestServer : IAsyncDisposable
{
    private readonly ServerOptions options = new()
    {
        DataFolder = Directory.CreateTempSubdirectory("game-server-test").FullName,
        Port = 0,
        Haste = 5,
        Staff = new HashSet<string> { "Boss" },
    };

    public GameServer Game { get; private set; } = null!;

    public static async Task<TestServer> Start()
    {
        var server = new TestServer();
        server.Game = await GameServer.StartAsync(server.options);
        return server;
    }

    public async Task Restart()
    {
        await Game.StopAsync();
        await Game.DisposeAsync();
        Game = await GameServer.StartAsync(options);
    }

    public async ValueTask DisposeAsync()
    {
        await Game.StopAsync();
        await Game.DisposeAsync();
        Directory.Delete(options.DataFolder, recursive: true);
    }
}
