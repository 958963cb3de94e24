using Game.Client;
using Game.Shared;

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
try
{
    using var program = new GameProgram(options);
    return program.Run();
}
catch (Exception fault)
{
    // The player's machine lacks something, and the text says what; anything else is for those who mend the game.
    var isPlain = fault is PlatformNotSupportedException or IOException or UnauthorizedAccessException;
    Console.Error.WriteLine(isPlain ? fault.Message : fault);
    // Started by a double click, nobody sees the console.
    if (options is { Launch.Offscreen: false, Login: null })
        Game.Engine.Window.ShowMessage(GameConstants.GameName, isPlain ? fault.Message : "An error has ended the game: " + fault.GetBaseException().Message);
    return 1;
}
