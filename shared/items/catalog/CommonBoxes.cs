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
                var meanPrice = contents.Average(def => (double)BuyPrice(TempGear.Priced(def)));
                yield return new ItemDef(CommonBoxId(kind, tier), $"Random {letter} Common {label} Box",
                    EquipSlot.Box, ItemGrade.B, ItemRarity.Common,
                    Value: Math.Max(1, (int)(meanPrice * 0.5)), BuyPriceOverride: NotSold, NoAttributes: true, MaxStackOverride: 1,
                    Description: $"Opens into ONE random {letter}-grade Common {label.ToLowerInvariant()}, every kind equally likely: "
                        + string.Join(", ", contents.Select(def => def.Name)) + ".");
            }
        }

        ItemDef Find(string id) =>
            items.GetValueOrDefault(id) ?? throw new InvalidOperationException($"Common box: no '{id}'.");
    }
}
