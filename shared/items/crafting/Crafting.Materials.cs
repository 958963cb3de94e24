namespace Game.Shared;

/// <summary>Materials: basic ones, those refined in rungs, and the part that every piece of gear needs.</summary>
public static partial class Crafting
{
    public const int RefineRungs = 5;
    public const int RefineRatio = 10; // Items of one rung that refine into one of the next.
    public const string AlloyId = "mat_alloy";
    public const double PartPriceFraction = 0.01; // Of the default value of the gear.

    private const string NightsilverPrefix = "nightsilver_";
    private const string NightsilkPrefix = "nightsilk_";

    public static IReadOnlyList<MaterialType> MaterialTypes { get; } =
        [MaterialType.Iron, MaterialType.Thread, MaterialType.Wood, MaterialType.Leather, MaterialType.Gem];

    public static IReadOnlyList<string> RefineRungPrefix { get; } = ["", "Refined ", "Rare ", "Refined Rare ", "Legendary "];

    // By refining step: the first leads from rung 0 to rung 1.
    public static IReadOnlyList<int> RefineMp { get; } = [50, 100, 150, 200];
    public static IReadOnlyList<int> RefineGate { get; } = [0, 3, 5, 8];
    public static IReadOnlyList<int> RefineCharLevel { get; } = [40, 52, 61, 76];

    /// <summary>The name of the part that gear of a kind is built around.</summary>
    public static IReadOnlyDictionary<string, string> PartNames { get; } = new Dictionary<string, string>
    {
        ["sword2h"] = "Greatsword Blade",
        ["blunt2h"] = "Maul Head",
        ["staff"] = "Staff Crown",
        ["bow"] = "Bow Limb",
        ["duals"] = "Fang Hilt",
        ["sword1h"] = "Sword Blade",
        ["blunt1h"] = "Mace Head",
        ["wand"] = "Wand Core",
        ["heavy"] = "Armor Plate",
        ["light"] = "Hide Panel",
        ["robe"] = "Robe Weave",
        ["helm"] = "Helm Shell",
        ["shield"] = "Shield Boss",
        ["gloves"] = "Gauntlet Frame",
        ["boots"] = "Greave Frame",
        ["necklace"] = "Pendant Setting",
        ["earring"] = "Stud Setting",
        ["ring"] = "Band Setting",
    };

    public static string MaterialId(MaterialType type) => "mat_" + MaterialName(type).ToLowerInvariant();

    public static string MaterialName(MaterialType type) => type.ToString();

    public static string NightsilverId(int rung) => $"{NightsilverPrefix}{rung}";

    public static string NightsilkId(int rung) => $"{NightsilkPrefix}{rung}";

    /// <summary>The stem of a gear id: "sword1h" for "sword1h_t40".</summary>
    public static string GearKind(string gearId)
    {
        var end = gearId.IndexOf("_t", StringComparison.Ordinal);
        return end < 0 ? gearId : gearId[..end];
    }

    public static string PartId(string kind, int itemLevel) => $"part_{kind}_t{itemLevel}";

    /// <summary>Nightsilver and nightsilk are needed in full, whatever the recipe's percent.</summary>
    public static bool IsFixedInput(string itemId) =>
        itemId.StartsWith(NightsilverPrefix, StringComparison.Ordinal)
        || itemId.StartsWith(NightsilkPrefix, StringComparison.Ordinal);

    /// <summary>A recipe of a lower percent fails more often and uses less.</summary>
    public static float MatFraction(int percent) => percent switch
    {
        <= 20 => 0.3f,
        <= 40 => 0.5f,
        <= 60 => 0.7f,
        _ => 1f,
    };

    public static int ScaledQty(int qty, int percent) =>
        percent >= 100
            ? qty
            : Math.Max(1, (int)MathF.Round(MatFraction(percent) * qty, MidpointRounding.AwayFromZero));
}
