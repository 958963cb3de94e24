namespace Game.Shared;

/// <summary>Multipliers on what a kill or a quest pays.</summary>
public readonly record struct RateSet(float Exp, float Sp, float Gold, float DropChance, float DropAmount)
{
    public static RateSet One { get; } = new(1f, 1f, 1f, 1f, 1f);

    /// <summary>Everything but the drop amount, which stays as it is.</summary>
    public static RateSet Uniform(float n) => new(n, n, n, n, 1f);

    public static RateSet operator *(RateSet a, RateSet b) => new(
        a.Exp * b.Exp, a.Sp * b.Sp, a.Gold * b.Gold, a.DropChance * b.DropChance, a.DropAmount * b.DropAmount);

    public RateSet Clamped() => new(
        MathF.Max(0f, Exp), MathF.Max(0f, Sp), MathF.Max(0f, Gold), MathF.Max(0f, DropChance), MathF.Max(0f, DropAmount));
}
