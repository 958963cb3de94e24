namespace Game.Shared;

/// <summary>The name of a message from the server, tied to what it carries.</summary>
public sealed record Push<T>(string Name)
    where T : class;
