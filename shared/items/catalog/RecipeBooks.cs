/*
 * Turns craftable items into the books that teach their recipes: one group for Mythic gear, one
 * for generic goods and one for refined materials. Each public method works out a recipe id, a
 * price and a text, then hands them to Book, which fixes the shared shape. The methods are lazy,
 * so lookups and their failures happen while the caller enumerates. The dictionaries passed in
 * must already hold the output items by then.
 */
namespace Game.Shared;

/// <summary>The books that teach recipes. They are made before the recipes themselves, from the same rules.</summary>
internal static class RecipeBooks
{
    public static IEnumerable<ItemDef> ForGear(IEnumerable<ItemDef> tiered)
    {
        foreach (var gear in tiered)
        {
            // Gear gets books only if it passes all three tests: high enough level, Mythic rarity
            // and a craftable slot. Common copies drop out at the rarity test.
            if (gear.ItemLevel < Crafting.MinCraftedGearLevel || gear.Rarity != ItemRarity.Mythic || !Crafting.IsGearSlot(gear.Slot))
                continue;

            // A value below 1 means none is set yet, so the default is worked out here; otherwise
            // the book would be priced from nothing.
            var price = gear.Value >= 1 ? gear.Value : ItemCatalog.DefaultValue(gear);
            foreach (var percent in Crafting.RecipePercentsFor(gear.ItemLevel))
            {
                yield return Book("craft_" + gear.Id, percent, $"{gear.Name} ({percent}%)", Crafting.RecipePrice(price, percent),
                    $"Use it to learn the {gear.Name} recipe at {percent}% (it takes a recipe slot). "
                    + "Each craft at a Master spends one recipe of this % or lower.") with
                {
                    Grade = gear.Grade,
                };
            }
        }
    }

    public static IEnumerable<ItemDef> ForGenerics(IReadOnlyDictionary<string, ItemDef> items)
    {
        // The indexer throws on an unknown output id, so a ladder entry without an item stops the
        // build instead of yielding a nameless book.
        foreach (var (outputId, level) in Crafting.GenericLadder())
        {
            var output = items[outputId].Name;
            yield return Book("craft_" + outputId, 100, output, Crafting.GenericRecipePrice(level),
                $"Use it to learn the {output} recipe (Apothecary L{level}; it takes a recipe slot). "
                + "Generic crafts never fail and spend no recipe.");
        }
    }

    public static IEnumerable<ItemDef> ForRefining(IReadOnlyDictionary<string, ItemDef> items)
    {
        foreach (var (recipeId, outputId, level) in Refines())
        {
            var output = items[outputId].Name;
            // The crafting level doubles as the index into the price ladder, so the ladder must
            // reach the highest level Refines returns.
            yield return Book(recipeId, 100, output, Crafting.LearnPriceLadder[level],
                $"Use it to learn to make {output} (crafting level {level}; it takes a recipe slot). "
                + "Refines never fail, and pay craft exp for what they consume.");
        }
    }

    private static IEnumerable<(string RecipeId, string OutputId, int Level)> Refines()
    {
        // Rung 0 gets no book, and the gates are stored one place lower: rung 1 reads
        // RefineGate[0].
        for (var rung = 1; rung < Crafting.RefineRungs; rung++)
        {
            var level = Crafting.RefineGate[rung - 1];
            yield return ($"refine_nightsilver_{rung}", Crafting.NightsilverId(rung), level);
            yield return ($"refine_nightsilk_{rung}", Crafting.NightsilkId(rung), level);
        }

        yield return ("refine_alloy", Crafting.AlloyId, 0);
        yield return ("refine_volcanic_bar", ItemCatalog.VolcanicBar, 7);
    }

    /// <summary>
    /// The percent goes into both the item id and RecipePercent, which keeps books for one recipe
    /// at different percents apart.
    /// </summary>
    private static ItemDef Book(string recipeId, int percent, string name, int value, string description) =>
        new(ItemCatalog.RecipeBookId(recipeId, percent), "Recipe: " + name, EquipSlot.Box, ItemGrade.F, ItemRarity.Common,
            Value: value, TeachesRecipeId: recipeId, RecipePercent: percent, Description: description);
}
