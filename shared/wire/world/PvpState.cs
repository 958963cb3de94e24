namespace Game.Shared;

/// <summary>The player's own standing towards other players.</summary>
public sealed record PvpState(
    bool Pvp, // The player may hit other players, and they may hit back.
    bool CounterAttack,
    int Karma = 0,
    int PkCount = 0, // Kills of innocent players.
    int PvpCount = 0);
