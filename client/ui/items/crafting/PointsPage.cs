/*
 * Lists what a crafter can do with points and recipes: spend a point on a type, take all points
 * back, or forget a recipe. Fill builds the rows from the state in boot.Craft, and a row can be
 * tapped when its conditions hold at that time. A tap opens a question first, and the request goes
 * to boot.Services once the player agrees.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Spending the points of crafting, taking them back, and forgetting recipes. All of it is done at a Master Crafter.</summary>
internal sealed class PointsPage(GameUi ui, ScrollList list)
{
    private readonly GameBoot boot = ui.Boot;

    public void Fill()
    {
        list.Note(
            $"Each crafting level gives one point to spend on a type ({boot.Craft.PointsFree} free). Smiths: D grade at L0, C needs L2, B L4, A L6, S L8; L9 and L10 add +5% each. "
            + "The Apothecary: HP/MP L0, Greater buff potions L1, better HP/MP L2, 1h runes L4, rare HP/MP L6, 2h runes L8, Instant Healing and Supreme Dash L10; it crafts cheaper each level (x0.90 down to x0.55).",
            size: 14);
        foreach (var type in Crafting.SpendableTypes)
            AddType(type);
        AddRespec();
        list.Note($"Slots {boot.Craft.SlotsUsed}/{boot.Craft.Slots}. Each crafting level adds {Crafting.SlotsPerLevel}. Forgetting a recipe frees its slot and refunds nothing.", size: 14);
        // Ordered by id, so rows keep their places whatever order the recipes are stored in. The
        // hammer recipe is left out, and so are ids that the catalog doesn't know.
        foreach (var (id, percent) in boot.Craft.KnownRecipes.OrderBy(known => known.Key, StringComparer.Ordinal))
            if (id != Crafting.HammerRecipeId && RecipeCatalog.Get(id) is { } recipe)
                AddRecipe(recipe, percent);
    }

    private void AddType(CraftType type)
    {
        var level = boot.Craft.TypeLevel((int)type);
        // Spending needs a free point, a type below the highest level and a Master Crafter nearby.
        // If just the last is missing, the hint says where to go; otherwise it stays empty.
        var canSpend = boot.Craft.PointsFree >= 1 && level < Crafting.MaxCraftLevel && boot.Craft.AtMaster;
        var hint = canSpend ? "tap to spend a point"
            : boot.Craft.PointsFree >= 1 && level < Crafting.MaxCraftLevel ? "spend at a Master Crafter"
            : "";
        var name = CraftTexts.NameOf(type);
        Add($"{name}  L{level}", hint, canSpend, () => ui.Ask(
            $"Spend a point on {name} (L{level} -> L{level + 1})?\n\n<size=15>Points only come back with a respec at a Master Crafter.</size>",
            "Spend",
            () => boot.Services.SpendCraftPoint((int)type)));
    }

    private void AddRespec()
    {
        var used = boot.Craft.Respecs;
        // This return also guards the price lookup below, which uses the number of respecs already
        // made as its index: after two, the third costs RespecPrices[2].
        if (used >= Crafting.MaxRespecs)
        {
            list.Note($"All {Crafting.MaxRespecs} respecs used.");
            return;
        }
        var price = Crafting.RespecPrices[used];
        var spent = Crafting.SpendableTypes.Any(type => boot.Craft.TypeLevel((int)type) > 0);
        // Being near the Master isn't enough here; the open dialog must be one that offers
        // crafting services.
        var here = boot.Craft.AtMaster && boot.Talk.Dialog?.CraftMaster != null;
        var enabled = here && spent && boot.Character.Gold >= price;
        // Having nothing to take back is reported before the place or the price. Too little gold
        // still shows the price, tinted as bad.
        var hint = !spent ? "nothing spent" : here ? $"{price:N0} Gold" : "at a Master Crafter";
        Add($"Respec ({used}/{Crafting.MaxRespecs} used)", CraftTexts.Tinted(hint, enabled), enabled, () => ui.Ask(
            $"Respec your crafting points for {price:N0} Gold?\n\n<size=15>Every point comes back. Recipes above your new levels stay in their slots, LOCKED, until you reach them again. You get {Crafting.MaxRespecs} respecs a lifetime.</size>",
            "Respec",
            boot.Services.RespecCraft));
    }

    private void AddRecipe(Recipe recipe, int percent)
    {
        var name = ItemLook.NameOf(recipe.OutputId);
        // Gear recipes show the percentage stored with the known recipe, the others "generic".
        var hint = $"{(recipe.IsGear ? $"{percent}%" : "generic")}{(boot.Craft.AtMaster ? " — tap to forget" : " — forget at a Master Crafter")}";
        Add(name, hint, boot.Craft.AtMaster, () => ui.Ask(
            $"Forget the {name} recipe?\n\n<size=15>Nothing is refunded; you would have to learn it again from a new recipe.</size>",
            "Forget",
            () => boot.Services.ForgetRecipe(recipe.Id)));
    }

    private void Add(string text, string hint, bool enabled, Action act)
    {
        var row = list.Rows.Add(new ListRow($"{text}   <size=13>{hint}</size>", height: 44));
        // A row that is not enabled gets no click handler and is dimmed, so the questions above
        // can't be reached from it.
        row.Interactable = enabled;
        if (enabled)
            row.OnClick(act);
        else
            row.Dim();
    }
}
