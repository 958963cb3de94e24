/*
 * Holds the stems, tiers and scroll bands that describe whole families of items, and expands them
 * into item ids. A stem and a tier are joined by TierId, and CommonId or TempId then adds the
 * ending of the copy. The expanding methods do not check the tier against the lists here, so
 * callers should pass one that is listed.
 */
namespace Game.Shared;

/// <summary>The families of gear that boxes, shops and the staff tools go through, by the stems of their ids.</summary>
public static partial class ItemCatalog
{
    /// <summary>
    /// 30 * 86400 = 2,592,000 seconds, which is thirty days.
    /// </summary>
    public const int NewbieKitLifetimeSeconds = 30 * 86400;
    /// <summary>
    /// 2 * 3600 = 7,200 seconds, which is two hours.
    /// </summary>
    public const int TempGearWornSeconds = 2 * 3600;

    public static IReadOnlyList<int> TempGearTiers { get; } = [40, 52];

    public static IReadOnlyList<string> TempWeaponStems { get; } =
        ["sword1h", "sword2h", "blunt1h", "blunt2h", "duals", "bow", "wand", "staff"];

    public static IReadOnlyList<string> TempArmorWeights { get; } = ["heavy", "light", "robe"];

    /// <summary>The pieces that go with every body armour.</summary>
    public static IReadOnlyList<string> TempArmorShared { get; } = ["helm", "gloves", "boots", "shield"];

    public static IReadOnlyList<int> CommonBoxTiers { get; } = [1, 20, 40, 52, 61];

    /// <summary>
    /// Static initialisers run in textual order, so the three Temp lists used here must stay above
    /// this property; below it they would still be null. The lists are shared, so a stem added to
    /// one joins both the temporary gear and the common boxes.
    /// </summary>
    public static IReadOnlyList<CommonBoxKind> CommonBoxKinds { get; } =
    [
        new("weapon", "Weapon", TempWeaponStems),
        new("armor", "Armor", TempArmorWeights),
        new("part", "Armor Part", TempArmorShared),
        new("jewel", "Jewel", ["necklace", "ring", "earring"]),
    ];

    /// <summary>The enchant scrolls of each grade.</summary>
    public static IReadOnlyList<(EnchantGrade Grade, ItemRarity Rarity, ItemGrade ItemGrade, int FromLevel, int Price)> EnchantScrollBands { get; } =
    [
        (EnchantGrade.E, ItemRarity.Common, ItemGrade.F, 20, 30),
        (EnchantGrade.D, ItemRarity.Uncommon, ItemGrade.F, 40, 60),
        (EnchantGrade.C, ItemRarity.Rare, ItemGrade.F, 52, 120),
        (EnchantGrade.B, ItemRarity.Epic, ItemGrade.B, 61, 500),
        (EnchantGrade.A, ItemRarity.Legendary, ItemGrade.A, 76, 2000),
        (EnchantGrade.S, ItemRarity.Mythic, ItemGrade.S, 80, 10000),
    ];

    public static IReadOnlyList<(ScrollKind Kind, string Name, int PriceFactor)> EnchantScrollTypes { get; } =
    [
        (ScrollKind.Normal, "Scroll of Enchant", 1),
        (ScrollKind.Greater, "Greater Scroll of Enchant", 5),
        (ScrollKind.Safe, "Safe Scroll of Enchant", 20),
    ];

    /// <summary>
    /// The first kind that holds the stem wins, so a stem should stand in one kind only. "shield"
    /// gives "part", and an unknown stem gives null.
    /// </summary>
    public static string? CommonBoxKindOf(string stem) =>
        CommonBoxKinds.FirstOrDefault(box => box.Stems.Contains(stem))?.Kind;

    /// <summary>
    /// An unknown kind throws, because First finds no match. ("jewel", 40) gives
    /// necklace_t40_common, ring_t40_common and earring_t40_common.
    /// </summary>
    public static IEnumerable<string> CommonBoxContents(string kind, int tier) =>
        CommonBoxKinds.First(box => box.Kind == kind).Stems.Select(stem => CommonId(TierId(stem, tier)));

    /// <summary>
    /// Gives 8 + 3 + 4 = 15 ids for a tier, weapons first; tier 40 starts with sword1h_t40_temp.
    /// </summary>
    public static IEnumerable<string> TempPieceIds(int tier) =>
        TempWeaponStems.Concat(TempArmorWeights).Concat(TempArmorShared).Select(stem => TempId(TierId(stem, tier)));
}
