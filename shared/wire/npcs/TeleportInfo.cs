namespace Game.Shared;

public sealed record TeleportInfo(TeleportDest[]? Destinations);

public sealed record TeleportDest(
    string DestId,
    string Name,
    int Fee, // Gold; 0 or less is free.
    int MinLevel = 0,
    int MaxLevel = 0, // Below 1 for a place without a level band.
    string Description = "",
    string Group = ""); // The heading of a field; empty for a city.
