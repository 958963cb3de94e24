/*
 * Makes one box item for each pair of tier and kind, deriving its value and description from the
 * pieces that CommonBoxContents names. BoxCatalog takes the entries from the same call, so the
 * text and the draw agree.
 */
using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>Loot boxes that open into one random Common piece. They sell for about a quarter of what they hold.</summary>
internal static class CommonBoxes
{
    public static IEnumerable<ItemDef> All(IReadOnlyDictionary<string, ItemDef> items)
    {
        foreach (var tier in CommonBoxTiers)
        {
            var letter = TierLetter(tier);
            foreach (var (kind, label, _) in CommonBoxKinds)
            {
                var contents = CommonBoxContents(kind, tier).Select(Find).ToList();
                var prices = 0L;
                foreach (var def in contents)
                    prices += BuyPrice(TempGear.Priced(def));
                // Half the mean price, and at least 1: pieces priced 1000 and 3000 average 2000
                // and give 1000.
                var value = Math.Max(1, (int)((double)prices / contents.Count * 0.5));

                yield return new ItemDef(CommonBoxId(kind, tier), $"Random {letter} Common {label} Box",
                    EquipSlot.Box, ItemGrade.B, ItemRarity.Common,
                    Value: value, BuyPriceOverride: NotSold, NoAttributes: true, MaxStackOverride: 1,
                    Description: $"Opens into ONE random {letter}-grade Common {label.ToLowerInvariant()}, every kind equally likely: "
                        + string.Join(", ", contents.Select(def => def.Name)) + ".");
            }
        }

        // A missing piece stops the listing with its id in the message.
        ItemDef Find(string id) =>
            items.GetValueOrDefault(id) ?? throw new InvalidOperationException($"Common box: no '{id}'.");
    }
}
