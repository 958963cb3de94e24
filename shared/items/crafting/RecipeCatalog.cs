/*
 * Builds the full set of crafting recipes once, on first use, and serves them by id or as a whole.
 * Build gathers refining, gear, consumable and hammer recipes into one ordered dictionary. Gear
 * recipes are derived by walking the item catalog and joining each eligible item to its row in
 * GearInputs and its tier in the Crafting tables, while the others are written out here. Both
 * Refine and Consumable set learning prices through the Crafting ladder, and input lists pass
 * through Inputs, which drops empty entries.
 */
using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>Every recipe, by id. Recipes are made from the items they produce, so the item catalog is built first.</summary>
public static class RecipeCatalog
{
    /// <summary>
    /// These ids must match the keys of Crafting.BaseWeights and the entries of
    /// Crafting.EssenceIds. An id found in neither gets weight 0 from Crafting.CraftWeight, so
    /// using it up would teach nothing.
    /// </summary>
    private const string Gem = "mat_gem";
    private const string Wood = "mat_wood";
    private const string Iron = "mat_iron";
    private const string EssenceD = "essence_d";
    private const string EssenceC = "essence_c";
    private const string EssenceB = "essence_b";
    private const string EssenceS = "essence_s";

    /// <summary>
    /// Build runs at the first read of All or Get, not when the class is loaded. Lazy lets one
    /// thread build while others wait, and if Build throws, it keeps the exception and throws it
    /// again at later reads.
    /// </summary>
    private static readonly Lazy<OrderedDictionary<string, Recipe>> Recipes = new(Build);

    /// <summary>
    /// Keeps the order in which Build adds recipes: refining, gear in item catalog order,
    /// consumables, then the hammer.
    /// </summary>
    public static IReadOnlyCollection<Recipe> All => Recipes.Value.Values;

    /// <summary>
    /// Null and unknown ids both give null. Matching is ordinal, so case matters.
    /// </summary>
    public static Recipe? Get(string? id) => id == null ? null : Recipes.Value.GetValueOrDefault(id);

    /// <summary>The kind of gear an item is to a crafter, from two-handed weapons (0) to rings (11); -1 for no gear.</summary>
    public static int GearColumn(ItemDef def) => def.Slot switch
    {
        EquipSlot.Weapon => WeaponTypes.IsTwoHanded(def.WeaponType) ? 0 : 1,
        EquipSlot.Armor => def.ArmorSlot switch
        {
            ArmorSlot.Body => def.Weight switch
            {
                ArmorWeight.Heavy => 2,
                ArmorWeight.Light => 3,
                _ => 4,
            },
            ArmorSlot.Head => 5,
            ArmorSlot.Gloves => 7,
            ArmorSlot.Boots => 8,
            _ => -1,
        },
        EquipSlot.Shield => 6,
        EquipSlot.Jewel => def.JewelType switch
        {
            JewelType.Necklace => 9,
            JewelType.Earring => 10,
            JewelType.Ring => 11,
            _ => -1,
        },
        _ => -1,
    };

    /// <summary>Weapons, earrings and rings take nightsilver; the other gear takes nightsilk.</summary>
    public static bool TakesNightsilver(int column) => column is 0 or 1 or 10 or 11;

    /// <summary>
    /// Charged per craft by the character level of the recipe: 40 costs 50, 52 costs 100, and 70 or
    /// more costs 200.
    /// </summary>
    public static int GenericMp(int charLevel) => charLevel switch
    {
        >= 70 => 200,
        >= 61 => 150,
        >= 52 => 100,
        _ => 50,
    };

    private static OrderedDictionary<string, Recipe> Build()
    {
        var recipes = new OrderedDictionary<string, Recipe>(StringComparer.Ordinal);
        foreach (var recipe in (IEnumerable<Recipe>)[.. RefineRecipes(), .. GearRecipes(), .. ConsumableRecipes(), HammerRecipe()])
        {
            // Gear and consumables share the "craft_" prefix, so an item that came from both
            // sources would clash. Stopping here keeps one recipe from silently replacing the
            // other.
            if (!recipes.TryAdd(recipe.Id, recipe))
                throw new InvalidOperationException($"Duplicate recipe id '{recipe.Id}'.");
        }

        return recipes;
    }

    private static IEnumerable<Recipe> RefineRecipes()
    {
        // Rung 0 is only ever an input. Step tables are read at rung - 1, so they need RefineRungs
        // - 1 entries. For rung 3, ten nightsilver_2 make one nightsilver_3 at character level 61,
        // gate 5 and 150 MP.
        for (var rung = 1; rung < Crafting.RefineRungs; rung++)
        {
            yield return Refine($"refine_nightsilver_{rung}", Crafting.NightsilverId(rung),
                Crafting.RefineCharLevel[rung - 1], Crafting.RefineGate[rung - 1], Crafting.RefineMp[rung - 1],
                (Crafting.NightsilverId(rung - 1), Crafting.RefineRatio));
            yield return Refine($"refine_nightsilk_{rung}", Crafting.NightsilkId(rung),
                Crafting.RefineCharLevel[rung - 1], Crafting.RefineGate[rung - 1], Crafting.RefineMp[rung - 1],
                (Crafting.NightsilkId(rung - 1), Crafting.RefineRatio));
        }

        // The bare numbers are character level, gate and MP. Gate 0 puts the learning price at
        // 20,000; gate 7 below puts it at 1,500,000.
        yield return Refine("refine_alloy", Crafting.AlloyId, 40, 0, 50, (Gem, 20), (Iron, 20));
        yield return Refine("refine_volcanic_bar", VolcanicBar, 76, 7, 200, (VolcanicAsh, 20), (VolcanicStone, 20));
    }

    /// <summary>Every Mythic piece of a craftable tier that can be traded has a recipe.</summary>
    private static IEnumerable<Recipe> GearRecipes()
    {
        // Rows are picked by GearColumn, so the order of the table and the numbers that method
        // returns must change together.
        var table = GearInputs.Table();
        foreach (var def in AllItems)
        {
            if (def.Rarity != ItemRarity.Mythic || !def.Tradable || !Crafting.IsGearSlot(def.Slot))
                continue;

            // EssenceGrade rounds down, so level 55 gives grade 1; GearTiers[1] is 52, and the
            // item is skipped. The grade then indexes the essences, the night rungs and the arrays
            // of GearInputs alike.
            var tier = Crafting.EssenceGrade(def.ItemLevel);
            var column = GearColumn(def);
            if (tier < 0 || Crafting.GearTiers[tier] != def.ItemLevel || column < 0)
                continue;

            var needs = table[column];
            // A one-handed weapon of level 61 has tier 2 and column 1: 960 wood, 960 iron, 24
            // alloy, 16 parts, 120 nightsilver_2 and 960 essence_b, for 300 MP at gate 4. Its bars
            // are 0 and drop out. Crafting.CraftPoints finds ring recipes by the "craft_" prefix,
            // and without a match apothecary crafts would give no points.
            yield return new Recipe("craft_" + def.Id, Crafting.TypeOf(def), def.Id,
                Inputs(
                    (Wood, At(needs.Wood)),
                    (Iron, At(needs.Iron)),
                    ("mat_leather", At(needs.Leather)),
                    ("mat_thread", At(needs.Thread)),
                    (Crafting.AlloyId, At(needs.Alloy)),
                    (Crafting.PartId(Crafting.GearKind(def.Id), def.ItemLevel), At(needs.Parts)),
                    (TakesNightsilver(column) ? Crafting.NightsilverId(tier) : Crafting.NightsilkId(tier), At(needs.Night)),
                    (VolcanicBar, At(needs.Bars)),
                    (Crafting.EssenceIds[tier], At(needs.Essence))),
                LearnLevel: def.ItemLevel, UnlockLevel: Crafting.TierGate(def.ItemLevel), GearItemLevel: def.ItemLevel,
                MpCost: At(needs.Mp));

            // A material that the row leaves out is null and counts as 0, which Inputs then
            // removes.
            int At(int[]? byTier) => byTier?[tier] ?? 0;
        }
    }

    private static Recipe[] ConsumableRecipes() =>
    [
        //         output          qty level  worth  inputs
        Consumable(MinorPotion,       100, 40,   6_000, (Gem, 5), (EssenceD, 1)),
        Consumable(MinorManaPotion,   100, 40,  12_000, (Gem, 10), (EssenceD, 2)),
        Consumable(SpeedPotionU,        6, 40,  30_000, (Gem, 5), (Wood, 5), (EssenceD, 2)),
        Consumable(CastPotionU,         6, 40,  30_000, (Gem, 5), (Wood, 5), (EssenceD, 2)),
        Consumable(AtkPotionU,          6, 40,  30_000, (Gem, 5), (Wood, 5), (EssenceD, 2)),
        Consumable(HealingPotion,      50, 52,  12_500, (Gem, 10), (EssenceC, 1)),
        Consumable(ManaPotion,         50, 52,  25_000, (Gem, 20), (EssenceC, 2)),
        Consumable(BoxWarRune1h,        3, 70, 450_000, (Iron, 10), (Gem, 10), (Wood, 10), (EssenceB, 8)),
        Consumable(BoxSpellRune1h,      3, 70, 450_000, (Iron, 10), (Gem, 10), (Wood, 10), (EssenceB, 8)),
        Consumable(GreaterPotion,      10, 76,  50_000, (Gem, 10), (EssenceB, 1), (VolcanicAsh, 1), (VolcanicStone, 1)),
        Consumable(GreaterManaPotion,  10, 76, 100_000, (Gem, 20), (EssenceB, 2), (VolcanicAsh, 2), (VolcanicStone, 2)),
        Consumable(BoxWarRune2h,        3, 80, 840_000, (VolcanicBar, 2), (EssenceS, 4)),
        Consumable(BoxSpellRune2h,      3, 80, 840_000, (VolcanicBar, 2), (EssenceS, 4)),
        Consumable(InstantPotion,       5, 85,  25_000, (Gem, 10), (EssenceB, 1), (VolcanicAsh, 1), (VolcanicStone, 1)),
        Consumable(DashPotionM,         5, 85, 250_000, (Gem, 20), (Wood, 20), (EssenceS, 2)),
    ];

    /// <summary>
    /// With no gear level, the chance comes from the 0.4 here and inputs are not scaled by percent.
    /// It repeats Crafting.HammerRecipePercent as a separate literal, so changing one leaves the
    /// other as it was.
    /// </summary>
    private static Recipe HammerRecipe() =>
        new(Crafting.HammerRecipeId, CraftType.General, CrafterHammer,
            Inputs((CrafterQuestWood, 20), (CrafterQuestIron, 20), (CrafterQuestGem, 20), (CrafterHammerHead, 1)),
            SuccessChance: 0.4f, LearnLevel: Crafting.CrafterQuestLevel, QuestOnly: true, MpCost: 50);

    /// <summary>
    /// The gate is both the required craft level and the index into LearnPriceLadder, so it must
    /// lie within the ladder, 0 to 10.
    /// </summary>
    private static Recipe Refine(
        string id, string outputId, int charLevel, int gate, int mp, params (string ItemId, int Qty)[] inputs) =>
        new(id, CraftType.General, outputId, Inputs(inputs),
            LearnLevel: charLevel, UnlockLevel: gate, LearnPrice: Crafting.LearnPriceLadder[gate], MpCost: mp, Refine: true);

    private static Recipe Consumable(
        string outputId, int qty, int charLevel, int batchValue, params (string ItemId, int Qty)[] inputs)
    {
        // The output must be listed in Crafting's generic ladder: otherwise the level is -1, and
        // pricing it indexes the ladder out of range, which fails the whole build. HealingPotion
        // has level 2, so it costs 100,000 to learn.
        var level = Crafting.GenericLevel(outputId);
        return new Recipe("craft_" + outputId, CraftType.Apothecary, outputId, Inputs(inputs), qty,
            LearnLevel: charLevel, UnlockLevel: level, LearnPrice: Crafting.GenericRecipePrice(level),
            BatchValue: batchValue, MpCost: GenericMp(charLevel));
    }

    private static RecipeInput[] Inputs(params (string ItemId, int Qty)[] inputs) =>
        [.. inputs.Where(input => input.Qty >= 1).Select(input => new RecipeInput(input.ItemId, input.Qty))];
}
