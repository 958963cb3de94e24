using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What is done with items in towns and between players. Nothing may be lost or doubled on the way.</summary>
public sealed class ItemServiceTests
{
    [Fact]
    public async Task ATradeNeedsBothToAgreeToTheSameOffers()
    {
        await using var server = await TestServer.Start();
        await using var giver = await TestPlayer.Enter(server.Game, "Boss");
        await using var taker = await TestPlayer.Enter(server.Game, "Tom");
        await giver.Run("DebugGive", "essence_d", 100);
        var essence = await ItemOf(giver, "essence_d", 100);
        await giver.Run("TradeRequest", taker.Id);
        await taker.Next<TradeRequestNotice>("TradeRequest");
        await taker.Run("TradeRespond", true);
        await giver.Next<TradeStateUpdate>("Trade", trade => trade.Active);

        await giver.Run("TradeOffer", new object?[] { new TradeOfferEntry[] { new(essence.InstanceId, 40) } });
        await taker.Run("TradeGold", 300L);
        await taker.Run("TradeReady");
        await giver.Run("TradeOffer", new object?[] { new TradeOfferEntry[] { new(essence.InstanceId, 1) } });
        await giver.Run("TradeReady");
        var state = await taker.Next<TradeStateUpdate>("Trade", trade => trade.TheirReady);
        Assert.False(state.MyReady, "The offer was changed after the taker had agreed.");
        await taker.Run("TradeReady");

        await taker.Next<TradeStateUpdate>("Trade", trade => !trade.Active);
        await ItemOf(taker, "essence_d", 1);
        Assert.Equal(800, (await giver.Next<GoldUpdate>("Gold", gold => gold.Gold > 500)).Gold);
        await ItemOf(giver, "essence_d", 99);
    }

    [Fact]
    public void NobodyGetsAnotherThingThanWasAgreedTo()
    {
        using var realm = new TestRealm();
        var (giver, taker) = (realm.Enter(), realm.Enter());
        giver.Bag.Add("sword1h_t40", 1);
        var id = giver.Bag.Items[0].InstanceId;
        giver.Bag.SetEnchant(id, 9);
        var barter = realm.Realm.Barter;
        barter.Ask(giver, taker.Id);
        barter.Answer(taker, accept: true);
        Offer();
        barter.Ready(taker);
        giver.Bag.SetEnchant(id, 8);
        barter.Ready(giver);
        Assert.Empty(taker.Bag.Items);

        Offer();
        barter.Ready(taker);
        barter.Ready(giver);
        Assert.Equal(8, Assert.Single(taker.Bag.Items).Enchant);

        void Offer() => barter.Offer(giver, [new(id, 1)]);
    }

    [Fact]
    public async Task WhatWasSoldOrThrownAwayComesBackButNothingLockedGoes()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        await player.Run("DebugGive", "sword1h_t40", 1);
        var blade = await ItemOf(player, "sword1h_t40", 1);
        var miren = await GoTo(player, "Miren");

        await player.Run("SetItemLock", blade.InstanceId.ToString(), true);
        await player.Run("SellItem", miren.Id, blade.InstanceId, 1);
        await player.Run("RemoveItem", blade.InstanceId, true, 0);
        await player.Run("SetItemLock", blade.InstanceId.ToString(), false);
        player.Forget();
        await player.Run("InstantSell", miren.Id, (int)ItemCategory.Gear, (int)ItemRarity.Mythic);
        var sold = await player.Next<BuyBackUpdate>("BuyBack", update => update.Items!.Length > 0);
        Assert.Equal("sword1h_t40", Assert.Single(sold.Items!).DefId);
        await player.Run("BuyBack", miren.Id, sold.Items![0].Index);
        Assert.Equal(blade.InstanceId, (await ItemOf(player, "sword1h_t40", 1)).InstanceId);

        await player.Run("RemoveItem", blade.InstanceId, true, 0);
        var deleted = await player.Next<RestoreUpdate>("Restore", update => update.Items!.Length > 0);
        await player.Run("RestoreItem", deleted.Items![0].Index);
        await player.Run("RestoreItem", deleted.Items[0].Index);
        await ItemOf(player, "sword1h_t40", 1);
    }

    [Fact]
    public async Task ACrafterMakesThingsFromBagAndWarehouse()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        var recipe = RecipeCatalog.Get("refine_alloy")!;
        var book = ItemCatalog.AllItems.First(def => def.TeachesRecipeId == recipe.Id);
        await player.Run("DebugBecomeCrafter");
        await player.Run("DebugLevel", 60);
        await player.Run("DebugGold", 1_000_000L);
        foreach (var input in recipe.Inputs)
            await player.Run("DebugGive", input.ItemId, input.Qty * 2);
        var first = await ItemOf(player, recipe.Inputs[0].ItemId, recipe.Inputs[0].Qty * 2);
        await player.Run("DebugGive", book.Id, 1);
        await player.Run("OpenBox", (await ItemOf(player, book.Id, 1)).InstanceId);
        await player.Next<CraftingUpdate>("Crafting", crafts => crafts.KnownRecipes!.Length == 1);

        await GoTo(player, WorldMap.Npcs.First(npc => npc.Role == NpcRole.Warehouse).Name);
        await player.Run("WarehouseDeposit", first.InstanceId);
        await player.Next<WarehouseUpdate>("Warehouse", bank => bank.Items!.Length == 1);
        await GoTo(player, "Anvil");
        await player.Run("Craft", recipe.Id, true, 0, 10);
        await ItemOf(player, recipe.OutputId, recipe.OutputQty * 2);
        Assert.Empty((await player.Next<WarehouseUpdate>("Warehouse")).Items!);
    }

    [Fact]
    public void AFullBagIsNotedBeforeACraftCanFail()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        var recipe = RecipeCatalog.All.First(recipe => recipe is { IsGear: true, UnlockLevel: 0 });
        var percent = Crafting.RecipePercentsFor(recipe.GearItemLevel).Min();
        var anvil = WorldMap.Npcs.First(npc => npc.Role == NpcRole.Anvil);
        player.JumpTo(anvil.X, anvil.Y);
        player.Character.Gold = int.MaxValue;
        player.Character.Crafts.Recipes[recipe.Id] = percent;
        foreach (var input in recipe.Inputs)
            player.Bag.Add(input.ItemId, Crafting.InputQty(recipe, input, percent) + 1);
        var book = ItemCatalog.RecipeBookId(recipe.Id, percent);
        player.Bag.Add(book, 2);
        while (player.Bag.Add("sword1h_t1", 1))
        {
        }
        var before = player.Bag.Items.ToArray();
        for (var i = 0; i < 20; i++)
            realm.Realm.Workshops.Craft(player, recipe.Id, useWarehouse: false, percent, count: 1);
        Assert.Equal(before, player.Bag.Items);
        player.Bag.Take("sword1h_t1", 1);
        realm.Realm.Workshops.Craft(player, recipe.Id, useWarehouse: false, percent, count: 1);
        Assert.Equal(1, player.Bag.Count(book));
    }

    [Theory]
    [InlineData("buy")]
    [InlineData("buy back")]
    [InlineData("store for the account")]
    public void APriceIsPaidToTheLastCoinOrNothingHappens(string deed)
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        var npc = realm.World.Creatures.OfType<Npc>().First(npc => deed.StartsWith("buy") ? npc.Name == "Miren" : npc.Def.Role == NpcRole.Warehouse);
        player.JumpTo(npc.X, npc.Y);
        player.Bag.Add("sword1h_t40", 1);
        var blade = player.Bag.Items[0];
        if (deed == "buy back")
            realm.Realm.Trading.Sell(player, npc.Id, blade.InstanceId, 1);
        var (price, act) = deed switch
        {
            "buy" => ((long)ItemCatalog.BuyPrice(ItemCatalog.Get(ItemCatalog.MinorPotion)!), (Action)(() => realm.Realm.Trading.Buy(player, npc.Id, ItemCatalog.MinorPotion, 1))),
            "buy back" => (player.Character.Gold, () => realm.Realm.Trading.BuyBack(player, npc.Id, 0)),
            _ => (GameConstants.AccountWarehouseSlotFee, () => realm.Realm.Storage.Deposit(player, blade.InstanceId, shared: true)),
        };
        var before = player.Bag.Items.ToArray();
        player.Character.Gold = price - 1;
        act();
        Assert.Equal(before, player.Bag.Items);
        Assert.Equal(price - 1, player.Character.Gold);

        player.Character.Gold = price;
        act();
        Assert.NotEqual(before, player.Bag.Items);
        Assert.Equal(0, player.Character.Gold);
    }

    [Fact]
    public void WhatIsLockedOrMustBeKeptIsNeitherDeletedNorBrokenDown()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        foreach (var id in (string[])["sword1h_t40", ItemCatalog.WarRune, ItemCatalog.AllItems.First(ItemCatalog.IsQuestItem).Id])
            player.Bag.Add(id, 1);
        var kept = player.Bag.Items.ToArray();
        BagWishes.Lock(player, kept[0].InstanceId.ToString(), locked: true);
        foreach (var item in kept)
        {
            realm.Realm.Items.Remove(player, item.InstanceId, all: true, quantity: 0);
            Smithy.BreakDown(player, item.InstanceId);
        }
        Assert.Equal(kept, player.Bag.Items);
    }

    private static async Task<InventoryItemDto> ItemOf(TestPlayer player, string defId, int quantity) =>
        (await player.Next<InventoryUpdate>("Inventory", bag => bag.Items!.Any(item => item.DefId == defId && item.Quantity == quantity)))
        .Items!.First(item => item.DefId == defId);

    private static async Task<EntityDto> GoTo(TestPlayer player, string name)
    {
        var npc = WorldMap.Npcs.First(each => each.Name.EndsWith(name, StringComparison.Ordinal));
        await player.Run("DebugTeleport", npc.X, npc.Y);
        await TestPlayer.Until(() => player.Entities.Any(entity => entity.Kind == EntityKind.Npc && name.EndsWith(entity.Name, StringComparison.Ordinal)), name);
        return player.Entities.First(entity => entity.Kind == EntityKind.Npc && name.EndsWith(entity.Name, StringComparison.Ordinal));
    }
}
