/*
 * Makes the scroll items that raise an enchant or change an attribute. Enchant scrolls are the
 * product of two tables, grade bands and scroll types, while attribute scrolls are six written
 * rows. The items only carry a kind and grade for the rules to read; the rules themselves are not
 * applied here.
 */
using static Game.Shared.ItemCatalog;
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>The scrolls that change an item: enchant scrolls and attribute scrolls.</summary>
internal static class ItemScrolls
{
    // Every band comes in the three kinds; a dearer kind risks less.
    public static IEnumerable<ItemDef> EnchantScrolls()
    {
        foreach (var band in EnchantScrollBands)
        {
            var letter = EnchantRules.GradeName(band.Grade);
            foreach (var (kind, name, priceFactor) in EnchantScrollTypes)
            {
                // The id is built from kind and band grade together, which tells the scrolls of
                // one band apart. The price is the band's price times the kind's factor, so 1000
                // with a factor of 3 would give 3000. The failure text comes from EnchantRules and
                // follows changes made there.
                yield return new(EnchantScrollKey(kind, band.Grade), $"{name} ({letter})",
                    EquipSlot.Scroll, band.ItemGrade, band.Rarity,
                    ScrollKind: kind, ScrollGrade: band.Grade, Value: band.Price * priceFactor,
                    Description: $"{letter} grade only (item level {band.FromLevel}+). Raises the enchant by one on success. "
                        + $"On failure: {EnchantRules.FailureText(kind)}.");
            }
        }
    }

    /// <summary>
    /// The descriptions are plain text, so a change to what an AttrScrollKind does needs the same
    /// change here. The item grade is F for the three scrolls that serve D, C and B, and otherwise
    /// the one grade served.
    /// </summary>
    public static IEnumerable<ItemDef> AttributeScrolls() =>
    [
        AttributeScroll(AttrScrollCommon,    "Attribute Scroll (Common)", ItemGrade.F, Common, AttrScrollKind.Common,
            "D, C or B grade. Gives the item a random attribute for its type, at a random value. Replaces whatever it had."),
        AttributeScroll(AttrScrollUncommon,  "Attribute Scroll (Uncommon)", ItemGrade.F, Uncommon, AttrScrollKind.Uncommon,
            "D, C or B grade. Keeps the attribute the item already has and re-rolls its value. The item must already have one."),
        AttributeScroll(AttrScrollRare,      "Attribute Scroll (Rare)", ItemGrade.F, Rare, AttrScrollKind.Rare,
            "D, C or B grade. Keeps the attribute and re-rolls its value in the TOP HALF of the range. The item must already have one."),
        AttributeScroll(AttrScrollEpic,      "Attribute Scroll (Epic)", ItemGrade.A, Epic, AttrScrollKind.Epic,
            "A grade only. Gives the item a random attribute for its type, at a random value. Replaces whatever it had."),
        AttributeScroll(AttrScrollLegendary, "Attribute Scroll (Legendary)", ItemGrade.A, Legendary, AttrScrollKind.Legendary,
            "A grade only. Keeps the attribute and re-rolls its value in the TOP HALF of the range. The item must already have one."),
        AttributeScroll(AttrScrollMythic,    "Attribute Scroll (Mythic)", ItemGrade.S, Mythic, AttrScrollKind.Mythic,
            "S grade only. Gives the item a random attribute for its type, always at its MAXIMUM value."),
    ];

    /// <summary>
    /// No Value is passed, so these scrolls keep the default of ItemDef.
    /// </summary>
    private static ItemDef AttributeScroll(
        string id, string name, ItemGrade grade, ItemRarity rarity, AttrScrollKind kind, string description) =>
        new(id, name, EquipSlot.Scroll, grade, rarity, AttrScroll: kind, Description: description);
}
