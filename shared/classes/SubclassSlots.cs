namespace Game.Shared;

/// <summary>How many subclasses a character can hold, which are earned by playing and what the others cost.</summary>
public static class SubclassSlots
{
    public const int EarnedSlots = 3;

    /// <summary>The main class's level that earns the first slot.</summary>
    public const int MainTicketLevel = 76;

    /// <summary>The price of one bought slot, in gold or in platinum.</summary>
    public readonly record struct Rung(long Gold, int Platinum);

    /// <summary>The prices of slots 4 to 7.</summary>
    public static IReadOnlyList<Rung> BoughtRungs { get; } =
    [
        new(500_000_000, 0),
        new(5_000_000_000, 0),
        new(0, 100),
        new(0, 1_000),
    ];

    public static int MaxSlots => EarnedSlots + BoughtRungs.Count;

    public static Rung? PriceOf(int slot) =>
        slot > EarnedSlots && slot <= MaxSlots ? BoughtRungs[slot - EarnedSlots - 1] : null;
}
