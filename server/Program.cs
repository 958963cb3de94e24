using Game.Server;

ServerOptions options;
try
{
    options = ServerOptions.Parse(args);
}
catch (ArgumentException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    Console.Error.WriteLine(ServerOptions.Help);
    return 2;
}

if (options.StaysWhileNeeded)
    OwnSession.Begin();
try
{
    await using var server = await GameServer.StartAsync(options);
    Console.WriteLine($"The game server listens at {server.Url}");
    await Task.WhenAny(server.WaitForEndAsync(), ServeGame(server));
    await server.StopAsync();
    return 0;
}
catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

// Done when the game that started this server is over, and whoever else came to need it.
async Task ServeGame(GameServer server)
{
    if (!options.UntilInputEnds)
        await Task.Delay(Timeout.Infinite);
    await Task.Run(Console.In.ReadToEnd);
    // A new build takes the program away first: it brings a new server.
    while (options.StaysWhileNeeded && server.IsNeeded && File.Exists(typeof(GameServer).Assembly.Location))
        await Task.Delay(TimeSpan.FromSeconds(1));
}
