namespace Game.Shared;

/// <summary>An offer to bring the dead player back.</summary>
public sealed record ResurrectOffer(
    string FromName,
    float ExpPct, // The fraction of the lost experience that comes back.
    long ExpRestored, // The same as an amount; below 1 when not stated.
    bool SelfRes = false); // The player's own preservation, which does not expire.
