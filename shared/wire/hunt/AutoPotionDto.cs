namespace Game.Shared;

public sealed record AutoPotionDto(
    string ItemId,
    bool Enabled,
    int ThresholdPct); // 0 or less for the potion's default.
