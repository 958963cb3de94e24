namespace Game.Shared;

/// <summary>A command that can be typed into the chat line, as the help shows it.</summary>
public sealed record ChatCommandDef(
    string Name, // What is typed after the slash; "!" for World chat.
    string Usage,
    string What,
    AccountRole MinRole,
    string[] Detail);
