namespace Game.Shared;

/// <summary>The game clock of the server.</summary>
public sealed record ClockState(
    DateTime EpochUtc,
    double FrozenHour); // An hour of the game day; negative while the clock runs.
