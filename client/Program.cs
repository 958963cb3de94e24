using Game.Client;

if (args is ["--help"])
{
    Console.WriteLine(GameOptions.Help);
    return 0;
}

GameOptions options;
try
{
    options = GameOptions.Parse(args);
}
catch (ArgumentException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    Console.Error.WriteLine(GameOptions.Help);
    return 2;
}
using var program = new GameProgram(options);
return program.Run();
