namespace Game.Shared;

/// <summary>The favor pool and what it grants. The rates are multipliers.</summary>
public sealed record FavorUpdate(
    int Points,
    int Stage,
    float ExpRate,
    float SpRate,
    float GoldRate,
    float DropRate,
    int BlessingPercent = 0, // The fill of the gauge.
    float BlessingFillRate = 1,
    bool BlessingActive = false,
    long CharismaLifetime = 0,
    int CharismaCurrent = 0,
    int BlessingSecondsLeft = 0,
    bool BlessingPaused = false);
