/*
 * Checks an attribute scroll against an item and rolls the result. ApplyScroll asks Refusal first,
 * then takes a range from the item's pool and rolls a value in it as ActionOf says. It only
 * returns the new attribute and writes nothing to the item, so storing it is up to the caller.
 */
namespace Game.Shared;

/// <summary>What the attribute scrolls do, and to which items.</summary>
public static partial class AttributeSystem
{
    /// <summary>
    /// Common and Epic share the last arm. None lands there too, but ApplyScroll never rolls for
    /// it, because Accepts turns it down at every tier.
    /// </summary>
    public static AttrScrollAction ActionOf(AttrScrollKind kind) => kind switch
    {
        AttrScrollKind.Uncommon => AttrScrollAction.RerollValue,
        AttrScrollKind.Rare or AttrScrollKind.Legendary => AttrScrollAction.RerollValueHigh,
        AttrScrollKind.Mythic => AttrScrollAction.RollTypeMax,
        _ => AttrScrollAction.RollType,
    };

    /// <summary>
    /// AcceptedGrades puts these same rules into words for the refusal, so the two must change
    /// together.
    /// </summary>
    public static bool Accepts(AttrScrollKind kind, AttrTier tier) => kind switch
    {
        AttrScrollKind.Common or AttrScrollKind.Uncommon or AttrScrollKind.Rare =>
            tier is AttrTier.D or AttrTier.C or AttrTier.B,
        AttrScrollKind.Legendary or AttrScrollKind.Epic => tier == AttrTier.A,
        AttrScrollKind.Mythic => tier == AttrTier.S,
        _ => false,
    };

    public static string AcceptedGrades(AttrScrollKind kind) => kind switch
    {
        AttrScrollKind.Common or AttrScrollKind.Uncommon or AttrScrollKind.Rare => "D, C or B",
        AttrScrollKind.Legendary or AttrScrollKind.Epic => "A",
        AttrScrollKind.Mythic => "S",
        _ => "-",
    };

    /// <summary>Whether the scroll re-rolls an attribute that the item must already have.</summary>
    public static bool NeedsExisting(AttrScrollKind kind) =>
        kind is AttrScrollKind.Uncommon or AttrScrollKind.Rare or AttrScrollKind.Legendary;

    /// <summary>
    /// The upper bound of Next is exclusive, hence the + 1. With equal bounds, as at S, the value
    /// is returned without drawing from rng.
    /// </summary>
    public static int RollIn(int min, int max, Random rng) => min < max ? rng.Next(min, max + 1) : max;

    /// <summary>Uses a scroll on an item that carries <paramref name="current"/>. A refusal changes nothing and says why.</summary>
    public static AttrScrollResult ApplyScroll(ItemDef def, ItemAttribute? current, AttrScrollKind kind, Random rng)
    {
        // The code below relies on this check: it ensures a pool that is not empty, a tier from D
        // up, and a current attribute for the kinds that re-roll one.
        if (Refusal(def, current, kind) is { } why)
            return new(false, null, why);

        var (pool, tier) = (PoolFor(def), TierOf(def.ItemLevel));
        var action = ActionOf(kind);
        // Find returns a default range, whose Min is null, when the pool lacks the current type.
        // The next step then draws a random type, as it does for scrolls that need no attribute.
        var range = NeedsExisting(kind) ? Array.Find(pool, r => r.Type == current!.Type) : default;
        if (range.Min == null)
            range = pool[rng.Next(pool.Length)];

        var (low, high) = range.At(tier);
        // The upper half starts at the midpoint, rounded down. Cast speed at B has 7 to 15, so it
        // rolls from 7 + 8 / 2 = 11 up to 15.
        var value = action switch
        {
            AttrScrollAction.RollTypeMax => high,
            AttrScrollAction.RerollValueHigh => RollIn(low + (high - low) / 2, high, rng),
            _ => RollIn(low, high, rng),
        };
        return new AttrScrollResult(true, new ItemAttribute(range.Type, value), Describe(def, range.Type, value));
    }

    /// <summary>Why the scroll cannot be used on the item; null if it can.</summary>
    public static string? Refusal(ItemDef def, ItemAttribute? current, AttrScrollKind kind)
    {
        // The order decides which reason is shown: an item without a pool is told so whatever its
        // level, and the grade is compared only once there is one.
        var tier = TierOf(def.ItemLevel);
        if (PoolFor(def).Length == 0)
            return $"{def.Name} cannot carry an attribute.";
        if (tier == AttrTier.None)
            return $"{def.Name} is below D grade — attributes start at D (level {FirstItemLevel}).";
        if (!Accepts(kind, tier))
            return $"That scroll only works on {AcceptedGrades(kind)} grade; {def.Name} is {TierName(tier)} grade.";
        // Epic is the scroll that gives a first attribute at A, Common the one for D to B. S never
        // gets here, since its only scroll, Mythic, needs no existing attribute.
        if (NeedsExisting(kind) && current == null)
            return $"{def.Name} has no attribute to re-roll — give it one with a {(tier == AttrTier.A ? "Epic" : "Common")} attribute scroll first.";
        return null;
    }
}
