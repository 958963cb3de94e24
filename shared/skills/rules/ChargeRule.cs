namespace Game.Shared;

/// <summary>How a skill gathers charges into a pool or spends them for extra power.</summary>
public sealed record ChargeRule(
    string Pool,               // the id of the skill whose name names the charges
    int[]? Caps = null,        // the most charges the pool may hold, one entry per skill level
    int GatherPerUse = 0,      // charges one use of the skill gathers; a use at the cap is refused
    float OnBasicHit = 0,      // chance that a basic-attack hit gathers a charge
    float OnBasicCrit = 0,     // chance that a basic-attack critical hit gathers a charge (0.3)
    int SpendMax = 0,          // the most charges one use of the skill spends
    float PowerPerCharge = 0)  // fraction of power added for each charge spent
{
    public int CapAt(int level) => Caps is { Length: > 0 } ? Caps[Math.Clamp(level - 1, 0, Caps.Length - 1)] : 0;
}
