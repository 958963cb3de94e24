/*
 * Derives temporary gear and its boxes from the Common pieces already in the catalog. For each
 * tier it yields the single pieces first, then a weapon box, an armour box and one set box per
 * armour weight. Everything is lazy, so the Common copies must be in the dictionary before the
 * caller enumerates. Prices follow the Common pieces, so rebalancing those moves the box prices
 * too.
 */
using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>Common gear on loan: it wears out after two hours of wearing and comes in boxes to choose from.</summary>
internal static class TempGear
{
    public static IEnumerable<ItemDef> All(IReadOnlyDictionary<string, ItemDef> items)
    {
        foreach (var tier in TempGearTiers)
        {
            foreach (var stem in (IEnumerable<string>)[.. TempWeaponStems, .. TempArmorWeights, .. TempArmorShared])
            {
                // Stats and rarity come unchanged from the Common piece; only identity, trade
                // rules and lifetime are replaced.
                yield return Common(stem, tier) with
                {
                    Id = TempId(TierId(stem, tier)),
                    Tradable = false,
                    BuyPriceOverride = NotSold,
                    SellPriceOverride = 0,
                    WornLifetimeSeconds = TempGearWornSeconds,
                };
            }

            var theme = GradeTheme(tier);
            // One price covers any weapon choice: that of the tier's two-handed sword.
            yield return Box(TempWeaponBoxId(tier), "Temporary Common Weapon Selection Box", Price("sword2h", tier),
                $"Choose ONE {theme} weapon. It is a Common piece that lasts 2 hours of WEARING: the clock stops while it is "
                + "unequipped or you are offline. Cannot be traded, sold or broken.");
            // Charges for the heavy body plus each shared piece, even if the buyer then picks
            // light or robe.
            yield return Box(TempArmorBoxId(tier), "Temporary Common Armor Selection Box",
                Price("heavy", tier) + TempArmorShared.Sum(stem => Price(stem, tier)),
                $"Choose ONE {theme} set: heavy, light or robe. Each is body, helmet, gloves, boots and a shield, Common pieces "
                + "that last 2 hours of WEARING. Cannot be traded, sold or broken.");

            foreach (var weight in TempArmorWeights)
            {
                var body = Common(weight, tier).Name;
                yield return Box(TempSetBoxId(weight, tier), $"Temporary {body} Set", NotSold,
                    $"Opens into a temporary {body}, helmet, gloves, boots and shield (2 hours of wearing each).");
            }
        }

        // A missing Common copy stops the build with the id in the message, rather than leaving a
        // gap in a box.
        ItemDef Common(string stem, int tier) =>
            items.GetValueOrDefault(CommonId(TierId(stem, tier)))
            ?? throw new InvalidOperationException($"Temporary gear: no Common copy of '{TierId(stem, tier)}'.");

        // Common copies start with value 0, so Priced must fill that in before BuyPrice is asked.
        int Price(string stem, int tier) => BuyPrice(Priced(Common(stem, tier)));
    }

    /// <summary>Items still lack their default value while the catalog builds; price them as they will be.</summary>
    public static ItemDef Priced(ItemDef def) => def.Value < 1 ? def with { Value = DefaultValue(def) } : def;

    private static ItemDef Box(string id, string name, int price, string description) =>
        new(id, name, EquipSlot.Box, ItemGrade.B, ItemRarity.Common,
            Tradable: false, BuyPriceOverride: price, SellPriceOverride: 0, NoAttributes: true, Description: description);
}
