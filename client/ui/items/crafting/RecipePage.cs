/*
 * Lists each way to attempt the known recipes and starts a craft when a row is clicked. Fill sorts
 * the recipes, AttemptsAt turns each into one or more attempts, and AddRow writes an attempt as a
 * row, with AddNeeds checking what it takes. A row that can be crafted leads to Craft, which sends
 * the request or asks first. Stock, gold and levels are read while the rows are made, so later
 * changes show only after another Fill, which appends to the list without emptying it.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The recipes that the player knows, with all that each craft takes.</summary>
internal sealed class RecipePage(GameUi ui, ScrollList list, IReadOnlyDictionary<string, long> stock, bool useKeeper, int count)
{
    private readonly GameBoot boot = ui.Boot;

    /// <param name="Percent">Of the recipe book that one craft uses up; 0 without a book.</param>
    private readonly record struct Attempt(int Percent, float Chance, string? Book, string Remark);

    public void Fill()
    {
        // OfType drops ids for which the catalog gives null. False sorts before true, so gear
        // comes first, by item level and then by name.
        var recipes = boot.Craft.KnownRecipes.Keys.Select(RecipeCatalog.Get).OfType<Recipe>()
            .OrderBy(recipe => !recipe.IsGear).ThenBy(recipe => recipe.GearItemLevel).ThenBy(recipe => ItemLook.NameOf(recipe.OutputId)).ToArray();
        foreach (var recipe in recipes)
            foreach (var attempt in AttemptsAt(recipe))
                AddRow(recipe, attempt);
        if (recipes.Length == 0)
            list.Note("You know no recipes yet. Use a recipe item from your bag to learn it (anywhere), buy one from a Master Crafter, or find one on a creature.");
    }

    // Gear can be tried with every book up to the percent at which it was learned.
    private IEnumerable<Attempt> AttemptsAt(Recipe recipe)
    {
        // Tested before IsGear, so a quest recipe gets this single attempt at its own chance even
        // if it makes gear.
        if (recipe.QuestOnly)
            return [new(Crafting.HammerRecipePercent, recipe.SuccessChance, ItemCatalog.CrafterQuestRecipe, "(the trial)")];
        if (!recipe.IsGear)
            return [new(0, recipe.SuccessChance, null, "")];
        // Fill took the recipe from the keys of this dictionary, so its id is expected to be
        // there.
        var learned = boot.Craft.KnownRecipes[recipe.Id];
        // With 60 learned, a percent of 60 is offered and 70 is not. The chance comes from the
        // percent and the craft level, not from the recipe's SuccessChance.
        return Crafting.RecipePercentsFor(recipe.GearItemLevel).Where(percent => percent <= learned).Select(percent =>
            new Attempt(percent, Crafting.GearSuccessChance(percent, LevelOf(recipe)), ItemCatalog.RecipeBookId(recipe.Id, percent), $"(learned {learned}%)"));
    }

    private void AddRow(Recipe recipe, Attempt attempt)
    {
        var def = ItemCatalog.Get(recipe.OutputId);
        var name = ItemLook.NameOf(recipe.OutputId);
        var title = (def == null ? name : ItemLook.Coloured(name, def.Rarity)) + (recipe.OutputQty > 1 ? $"  x{recipe.OutputQty}" : "");
        var needs = new List<string>();
        var ready = AddNeeds(needs, recipe, attempt);

        // Quest recipes ignore the unlock level.
        var allowed = recipe.QuestOnly || LevelOf(recipe) >= recipe.UnlockLevel;
        // For display only. Craft and the status compare the raw chance with 1, so 0.996 reads
        // "100% success" and still asks for confirmation.
        var percent = (int)MathF.Round(attempt.Chance * 100);
        var status = !allowed ? CraftTexts.Tinted($"Locked: {CraftTexts.NameOf(recipe.Type)} L{recipe.UnlockLevel}", false)
            : CraftTexts.Tinted(attempt.Chance >= 1 ? "Guaranteed" : $"{percent}% success", true);
        var remark = attempt.Remark.Length > 0 ? $"  <size=13>{attempt.Remark}</size>" : "";
        var enabled = allowed && ready && boot.Craft.AtAnvil;
        list.Rows.Add(new ItemRow(ui.Icons) { DisabledTint = new(0.65f, 0.65f, 0.7f) })
            .Show(def, $"{title}{remark}   <size=13>{status}</size>\n<size=13>{string.Join("   ", needs)}</size>", "", 62, enabled ? () => Craft(recipe, attempt, name, percent) : null);
    }

    /// <returns>Whether everything is there.</returns>
    private bool AddNeeds(List<string> needs, Recipe recipe, Attempt attempt)
    {
        // Need lowers this through &=, which still evaluates its right side, so the list is
        // completed even after something is missing.
        var ready = true;
        foreach (var input in recipe.Inputs)
            Need(ItemLook.NameOf(input.ItemId), stock.GetValueOrDefault(input.ItemId), Crafting.InputQty(recipe, input, attempt.Percent));
        if (attempt.Book != null)
            Need($"Recipe {attempt.Percent}%", stock.GetValueOrDefault(attempt.Book), 1);
        var gold = recipe.GoldAt(LevelOf(recipe));
        if (gold > 0)
        {
            needs.Add(CraftTexts.Tinted($"{gold:N0} Gold", boot.Character.Gold >= gold));
            ready &= boot.Character.Gold >= gold;
        }
        // Listed without a check: MP does not affect the result.
        if (recipe.MpCost > 0)
            needs.Add($"{recipe.MpCost} MP");
        var exp = Crafting.CraftPoints(recipe, attempt.Percent);
        needs.Add(exp < 1 ? "no craft exp" : $"+{exp} craft exp");
        return ready;

        void Need(string what, long have, int need)
        {
            needs.Add(CraftTexts.Tinted($"{what} {have}/{need}", have >= need));
            ready &= have >= need;
        }
    }

    private void Craft(Recipe recipe, Attempt attempt, string name, int percent)
    {
        // The chosen count applies only to recipes that are neither gear nor quest ones.
        var times = recipe.IsGear || recipe.QuestOnly ? 1 : count;
        void Send() => boot.Services.Craft(recipe.Id, useKeeper, attempt.Percent, times);
        if (attempt.Chance >= 1)
            Send();
        else
            ui.Ask($"Craft {name}?\n\n<size=15>{percent}% chance to succeed. A failure still consumes {(attempt.Book != null ? "the materials and the recipe." : "the materials.")}</size>", "Craft", Send);
    }

    /// <summary>
    /// The level of the recipe's craft type, which decides the unlock, the gear chance and the gold
    /// cost.
    /// </summary>
    private int LevelOf(Recipe recipe) => boot.Craft.TypeLevel((int)recipe.Type);
}
