namespace Game.Shared;

public sealed record ClassChangeOption(
    int SecondClassId, // The target of the change, whichever class it is.
    string ClassName,
    bool Meets,
    string[]? RequiredItemNames,
    bool[]? HasItem, // Runs beside the names of the required items.
    string Description = "");
