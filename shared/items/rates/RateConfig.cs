/*
 * Keeps the rates in static state that all callers in the process share, so a change applies from
 * the next read.
 */
namespace Game.Shared;

/// <summary>The settings that scale rewards and drops. The server may change them while it runs.</summary>
public static class RateConfig
{
    /// <summary>
    /// RateSet is immutable, so changing one rate means assigning a whole new set.
    /// </summary>
    public static RateSet World { get; set; } = RateSet.One;
    public static RateSet Quest { get; set; } = RateSet.One;

    public static bool FreeClassChange { get; set; }

    /// <summary>Offers the buff chat command to every player.</summary>
    public static bool FreeBuffs { get; set; }

    public static int FavorPerMinute { get; set; } = 40;

    /// <summary>
    /// The table cannot be replaced, but its entries can be changed; case does not matter in the
    /// keys.
    /// </summary>
    public static Dictionary<string, float> DropGroupRates { get; } = new(StringComparer.OrdinalIgnoreCase)
    {
        ["armor"] = 0.075f,
        ["accessory"] = 0.075f,
        ["weapon"] = 0.075f,
        ["jewel"] = 0.075f,
        ["common"] = 1f,
        ["boss"] = 1f,
        ["rare"] = 1f,
        ["recipe"] = 1f,
        ["essence"] = 1f,
        ["mats"] = 1f,
        ["scrolls"] = 1f,
        ["always"] = 1f,
        ["other"] = 3f,
    };

    public static Dictionary<string, float> DropItemRates { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// An unlisted group gets 1, not the 3 of "other".
    /// </summary>
    public static float DropGroupRate(string group) => DropGroupRates.GetValueOrDefault(group, 1f);

    /// <summary>
    /// The null check comes first because a dictionary lookup throws on a null key.
    /// </summary>
    public static float DropItemRate(string? itemId) =>
        itemId == null ? 1f : DropItemRates.GetValueOrDefault(itemId, 1f);
}
