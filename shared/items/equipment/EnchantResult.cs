namespace Game.Shared;

/// <summary>How one attempt to enchant an item ended.</summary>
public enum EnchantResult
{
    Success = 0,
    Broke = 1, // The item is destroyed.
    Reset = 2, // No rule yields it.
    Downgraded = 3, // The item lost one level.
    Failed = 4, // Nothing changed.
}
