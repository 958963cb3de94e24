namespace Game.Shared;

/// <summary>Skill points sealed into a bottle that can be traded.</summary>
public sealed record SpExchangeInfo(
    int SpCost,
    long GoldCost,
    int SpGranted,
    int YourSp,
    long YourGold,
    bool CanAfford);
