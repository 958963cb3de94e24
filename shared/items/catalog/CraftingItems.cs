/*
 * Makes the material items from the tables in Crafting: basic materials, the refining ladder, gear
 * parts, essences and the volcanic set. Parts needs the finished tiered gear as input, since it
 * takes names, grades and prices from it; the other methods stand alone. Every item goes through
 * Material, which sets the slot and rules out attributes.
 */
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>What crafts consume: materials, gear parts and essences.</summary>
internal static class CraftingItems
{
    public static IEnumerable<ItemDef> Materials()
    {
        foreach (var type in Crafting.MaterialTypes)
            yield return Material(Crafting.MaterialId(type), Crafting.MaterialName(type), Common, 5);

        // Indexed by rung like the prefixes and gear tiers, so more than five rungs would need a
        // longer list here.
        ItemRarity[] rarities = [Common, Uncommon, Rare, Epic, Legendary];
        var value = 20;
        // Value grows by the refine ratio at each step, so the units spent are worth as much as
        // the one gained. With the ratio of 10 that the descriptions state, it runs 20, 200, 2000
        // and so on.
        for (var rung = 0; rung < Crafting.RefineRungs; rung++, value *= Crafting.RefineRatio)
        {
            var prefix = Crafting.RefineRungPrefix[rung];
            var grade = ItemCatalog.TierLetter(Crafting.GearTiers[rung]) + "-grade";
            yield return Material(Crafting.NightsilverId(rung), prefix + "Nightsilver", rarities[rung], value,
                $"The smith's metal of the {grade} weapons, earrings and rings. 10 refine into 1 of the next rung.");
            yield return Material(Crafting.NightsilkId(rung), prefix + "Nightsilk", rarities[rung], value,
                $"The cloth of the {grade} armour, shields and necklaces. 10 refine into 1 of the next rung.");
        }

        // The price of 200 equals 40 units at the 5 that a basic material costs.
        yield return Material(Crafting.AlloyId, "Alloy", Common, 200,
            "Refined from 20 gems and 20 iron. Every gear recipe takes some.");
    }

    /// <summary>One part for every plain piece of gear that can be crafted, at a hundredth of its price.</summary>
    public static IEnumerable<ItemDef> Parts(IEnumerable<ItemDef> tiered)
    {
        foreach (var gear in tiered)
        {
            var craftable = Crafting.IsGearSlot(gear.Slot) && gear.Rarity == Mythic
                && ItemCatalog.IsBaseTier(gear.Id) && Crafting.GearTiers.Contains(gear.ItemLevel);
            var kind = Crafting.GearKind(gear.Id);
            // A kind without an entry in PartNames is passed over silently, so a new kind of gear
            // gets a part only once it is named there.
            if (!craftable || !Crafting.PartNames.TryGetValue(kind, out var name))
                continue;

            var theme = ItemCatalog.GradeTheme(gear.ItemLevel);
            // Rounded, then held at 1 or more: gear worth 1234 gives a part worth 12, and gear
            // worth 30 still gives 1.
            var value = Math.Max(1, (int)Math.Round(ItemCatalog.DefaultValue(gear) * Crafting.PartPriceFraction));
            yield return Material(Crafting.PartId(kind, gear.ItemLevel), $"{theme} {name}", Rare, value,
                $"The main part of a {gear.Name}. Every {theme} recipe of its kind takes some.") with
            {
                Grade = gear.Grade,
            };
        }
    }

    public static IEnumerable<ItemDef> Essences()
    {
        // The id, item level and sell price lists are read at the same index, so they must keep
        // the same order and length.
        for (var g = 0; g < Crafting.EssenceIds.Count; g++)
        {
            var level = Crafting.EssenceItemLevels[g];
            // Value is twice the listed sell price: 50 there gives 100 here.
            yield return Material(Crafting.EssenceIds[g], ItemCatalog.GradeTheme(level) + " Essence",
                Common, 2 * Crafting.EssenceSellPrice[g],
                $"Broken down from {ItemCatalog.TierLetter(level)}-grade gear. The grade's crafting essence; no merchant sells it.") with
            {
                BuyPriceOverride = ItemCatalog.NotSold,
            };
        }
    }

    public static IEnumerable<ItemDef> VolcanicMaterials() =>
    [
        Material(ItemCatalog.VolcanicAsh, "Volcanic Ash", Rare, 5000, "Found on creatures of the fire lands (76+)."),
        Material(ItemCatalog.VolcanicStone, "Volcanic Stone", Rare, 5000, "Found on creatures of the fire lands (76+)."),
        Material(ItemCatalog.VolcanicBar, "Volcanic Bar", Epic, 200_000,
            "Refined from volcanic ash and stone. A- and S-grade crafting."),
    ];

    /// <summary>
    /// Grade F is only the default; Parts replaces it with the grade of the gear.
    /// </summary>
    private static ItemDef Material(string id, string name, ItemRarity rarity, int value, string description = "") =>
        new(id, name, EquipSlot.Material, ItemGrade.F, rarity, Value: value, NoAttributes: true, Description: description);
}
