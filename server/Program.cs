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

try
{
    await using var server = await GameServer.StartAsync(options);
    Console.WriteLine($"The game server listens at {server.Url}");
    if (options.UntilInputEnds)
        await Task.WhenAny(server.WaitForEndAsync(), Task.Run(() => Console.In.ReadToEnd()));
    else
        await server.WaitForEndAsync();
    await server.StopAsync();
    return 0;
}
catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
