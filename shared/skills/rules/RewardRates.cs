namespace Game.Shared;

/// <summary>How a buff changes what its holder earns from monsters.</summary>
public readonly record struct RewardRates(
    float Exp = 0,               // fraction added to experience from monsters (0.1 is +10 %)
    float Sp = 0,                // fraction added to skill points from monsters
    float Gold = 0,              // fraction added to gold from monsters
    float Drop = 0,              // fraction added to the drop chance of monster drops
    bool StopsExpSp = false,     // the holder gains no experience and no skill points
    bool StopsGoldDrop = false)  // monsters drop no gold and no items for the holder
{
    public bool IsNeutral => this == default;
}
