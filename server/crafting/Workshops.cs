using Game.Shared;

namespace Game.Server;

/// <summary>Crafting at an anvil, and what a Master Crafter does for crafters.</summary>
internal sealed class Workshops(World world, Conversations conversations)
{
    private static readonly long LookEvery = World.Ticks(1);

    /// <summary>Whoever has passed the Master's trial.</summary>
    public static bool IsCrafter(Player player) => Quests.IsDone(player.Character, QuestCatalog.QuestBecomeCrafter);

    public static CraftingUpdate Describe(Player player)
    {
        var book = player.Character.Crafts;
        return new(
            IsCrafter(player), [.. book.Recipes.Select(recipe => $"{recipe.Key}:{recipe.Value}")], book.Points, book.Levels, book.FreePoints, book.Respecs,
            Crafting.Slots(book.Level), player.AtCraftMaster, player.AtAnvil);
    }

    /// <summary>Tells players when they come to a workshop or leave it.</summary>
    public void Step()
    {
        if (world.Tick % LookEvery != 0)
            return;
        foreach (var player in world.Players)
        {
            var (master, anvil) = (conversations.IsNear(player, NpcRole.CraftMaster), conversations.IsNear(player, NpcRole.Anvil));
            if ((master, anvil) == (player.AtCraftMaster, player.AtAnvil))
                continue;
            (player.AtCraftMaster, player.AtAnvil) = (master, anvil);
            player.News |= Subject.Crafting;
        }
    }

    /// <returns>Whether the item is a recipe.</returns>
    public static bool Learn(Player player, Guid instanceId)
    {
        if (player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def || RecipeCatalog.Get(def.TeachesRecipeId) is not { } recipe)
            return false;
        var book = player.Character.Crafts;
        var percent = def.RecipePercent > 0 ? def.RecipePercent : 100;
        if (!recipe.QuestOnly && !IsCrafter(player))
            player.Say("Only crafters can learn this.");
        else if (player.Level < recipe.LearnLevel)
            player.Say($"You can learn this at level {recipe.LearnLevel}.");
        else if (book.Recipes.TryGetValue(recipe.Id, out var known) && known >= percent)
            player.Say("You know this recipe already.");
        else if (known == 0 && !recipe.QuestOnly && book.Recipes.Count >= Crafting.Slots(book.Level))
            player.Say("You know as many recipes as you can. Forget one first.");
        else
        {
            book.Recipes[recipe.Id] = percent;
            player.Bag.Take(item, 1);
            player.News |= Subject.Inventory | Subject.Crafting;
            player.Say($"You learned to make {ItemCatalog.NameOf(recipe.OutputId)}.");
        }
        return true;
    }

    public void Craft(Player player, string? recipeId, bool useWarehouse, int percent, int count)
    {
        var book = player.Character.Crafts;
        if (RecipeCatalog.Get(recipeId) is not { } recipe || !book.Recipes.TryGetValue(recipe.Id, out var learned))
            player.Say("You do not know that recipe.");
        else if (!conversations.IsNear(player, NpcRole.Anvil))
            player.Say("Go to an anvil to craft.");
        else if (!recipe.QuestOnly && book.LevelOf(recipe.Type) < recipe.UnlockLevel)
            player.Say("Your craft is not good enough for that yet.");
        else if (recipe.IsGear && (percent > learned || !Crafting.RecipePercentsFor(recipe.GearItemLevel).Contains(percent)))
            player.Say("You have not learned the recipe that well.");
        else
        {
            var (made, tried) = (0, 0);
            var times = recipe.IsGear || recipe.QuestOnly ? 1 : Math.Clamp(count, 1, Crafting.MaxCraftCount);
            string? refusal = null;
            while (tried < times && (refusal = CraftOnce(player, recipe, useWarehouse, percent, ref made)) == null)
                tried++;
            player.Say(tried == 0 ? refusal! : made == 0 ? "The craft failed." : $"You made {made * recipe.OutputQty} × {ItemCatalog.NameOf(recipe.OutputId)}.");
            player.News |= Subject.Inventory | Subject.Storage | Subject.Gold | Subject.Crafting;
        }
    }

    public void Forget(Player player, string? recipeId)
    {
        if (AtMaster(player) && recipeId != Crafting.HammerRecipeId && player.Character.Crafts.Recipes.Remove(recipeId ?? ""))
            player.News |= Subject.Crafting;
    }

    public void SpendPoint(Player player, CraftType type)
    {
        var book = player.Character.Crafts;
        if (!AtMaster(player) || book.FreePoints < 1 || !Crafting.SpendableTypes.Contains(type) || book.Levels[(int)type] >= Crafting.MaxCraftLevel)
            return;
        book.Levels[(int)type]++;
        player.News |= Subject.Crafting;
    }

    public void Respec(Player player)
    {
        var book = player.Character.Crafts;
        if (!AtMaster(player) || book.Respecs >= Crafting.MaxRespecs || player.Character.Gold < Crafting.RespecPrices[book.Respecs])
            return;
        player.Character.Gold -= Crafting.RespecPrices[book.Respecs++];
        Array.Clear(book.Levels);
        player.News |= Subject.Gold | Subject.Crafting;
    }

    /// <summary>For staff: as if the trial were passed.</summary>
    public static void MakeCrafter(Player player)
    {
        player.Character.Quests.RemoveAll(quest => quest.QuestId == QuestCatalog.QuestBecomeCrafter);
        player.Character.Quests.Add(new(QuestCatalog.QuestBecomeCrafter, StepIndex: 0, Counter: 0, Completed: true, Tracked: false));
        player.News |= Subject.Quests;
    }

    /// <param name="levels">By craft, the general one first.</param>
    public static void SetLevels(Player player, int[] levels)
    {
        var book = player.Character.Crafts;
        book.Points = Crafting.PointsForLevel(levels[0]);
        for (var i = 1; i < levels.Length; i++)
            book.Levels[i] = Math.Clamp(levels[i], 0, Crafting.MaxCraftLevel);
        player.News |= Subject.Crafting;
    }

    /// <returns>Why it cannot be tried; null when it was, whether or not it succeeded.</returns>
    private string? CraftOnce(Player player, Recipe recipe, bool useWarehouse, int percent, ref int made)
    {
        var book = player.Character.Crafts;
        var gold = recipe.GoldAt(book.LevelOf(recipe.Type));
        var recipeBook = recipe.QuestOnly ? ItemCatalog.CrafterQuestRecipe : recipe.IsGear ? ItemCatalog.RecipeBookId(recipe.Id, percent) : null;
        var needs = recipe.Inputs.Select(input => (input.ItemId, Quantity: Crafting.InputQty(recipe, input, percent))).ToList();
        if (recipeBook != null)
            needs.Add((recipeBook, 1));
        Bag[] stores = useWarehouse ? [player.Bag, new(player.Character.Warehouse, GameConstants.WarehouseSize)] : [player.Bag];
        if (player.Character.Gold < gold || player.Mp < recipe.MpCost || needs.Exists(need => stores.Sum(store => store.Count(need.ItemId)) < need.Quantity))
            return "Something that it takes is missing.";
        // Asked before luck decides, or with a full bag only failures would be paid for.
        var after = new Bag([.. player.Bag.Items]);
        foreach (var (itemId, quantity) in needs)
            after.Take(itemId, quantity);
        if (!after.Add(recipe.OutputId, recipe.OutputQty))
            return "Your bag is full.";

        var chance = recipe.IsGear ? Crafting.GearSuccessChance(percent, book.LevelOf(recipe.Type)) : recipe.SuccessChance;
        var success = world.Random.NextSingle() < chance;
        foreach (var (itemId, quantity) in needs)
        {
            var left = quantity;
            foreach (var store in stores)
            {
                var taken = Math.Min(left, store.Count(itemId));
                store.Take(itemId, taken);
                left -= taken;
            }
        }
        if (success)
        {
            player.Bag.Add(recipe.OutputId, recipe.OutputQty);
            made++;
        }
        player.Character.Gold -= gold;
        player.SetMp(player.Mp - recipe.MpCost);
        book.Points += Crafting.CraftPoints(recipe, percent);
        return null;
    }

    private bool AtMaster(Player player)
    {
        if (conversations.IsNear(player, NpcRole.CraftMaster))
            return true;
        player.Say("Only a Master Crafter can do that.");
        return false;
    }
}
