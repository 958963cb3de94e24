namespace Game.Shared;

/// <summary>The answer to entering the world.</summary>
public sealed record LoginResult(
    bool Success,
    string? Error,
    Guid EntityId, // The player's own entity.
    float X,
    float Y,
    DateTime ServerEpochUtc = default, // The epoch of the game clock; default when the server sent none.
    AccountRole Role = AccountRole.Player,
    double ClockFrozenHour = -1); // An hour of the game day; negative while the clock runs.
