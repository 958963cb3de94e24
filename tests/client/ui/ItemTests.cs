/*
 * Plays the item windows (bag, details, vendor, box, trade, crafting) through a staged client
 * without a real server. A test gets a stage from Holding, feeds it what the server would send
 * through Push, acts with the mouse and keys, then compares the windows or the calls written on
 * the link. Expected calls are spelled as the method name followed by its arguments as JSON. Each
 * stage is kept in a list that Dispose empties of its resources, and xUnit makes a new instance
 * per test, so no stage is shared between tests.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The item windows and the talk with vendors.</summary>
public sealed class ItemTests : IDisposable
{
    private static readonly Guid Merchant = TestClient.Id(9);

    private readonly List<WindowStage> stages = [];

    public void Dispose() => stages.ForEach(stage => stage.Dispose());

    [Fact]
    public void APushDoesNotTakeAwayTheItemThatIsBeingDragged()
    {
        var (blade, potion, scroll) = (Item(1, "sword1h_t20"), Item(2, "potion_minor", 5), Item(3, "scroll_return"));
        var stage = Holding(blade, potion, scroll);
        stage.Open("Bag");
        stage.Driver.MoveTo(Cell(stage, blade));
        stage.Driver.Down();
        // The press alone is not yet a drag; moving 12 to the right while the button is down makes
        // it one before the push arrives.
        stage.Driver.MoveTo(stage.Driver.Mouse + new Vector2(12, 0));
        // Loot that sorts before everything else moves all squares on.
        Hold(stage, blade, potion, scroll, Item(4, "duals_t76"));
        // Taken after the push, because the drop has to swap within the new order. With blade and
        // potion exchanged and the others untouched, this gives the expected list below.
        var before = stage.Ui.ItemOrder.Sorted(stage.Boot.Bag.Items);
        // The potion's square is looked up again here, since the push has moved it.
        stage.Driver.MoveTo(Cell(stage, potion));
        stage.Driver.Up();
        Assert.Equal(ItemSort.Custom, stage.Ui.ItemOrder.Sort);
        var expected = before.Select(item => item == blade ? potion : item == potion ? blade : item);
        Assert.Equal(expected, stage.Ui.ItemOrder.Sorted(stage.Boot.Bag.Items));
    }

    [Fact]
    public void APushDoesNotTakeAwayTheButtonThatIsBeingClicked()
    {
        var potion = Item(2, "potion_minor", 5);
        var stage = Holding(potion);
        stage.Ui.Find<ItemDetailsWindow>()!.Open(potion);
        stage.Frame();
        stage.Driver.MoveTo(stage.Button("Use", stage.Ui.Find("ItemDetails")));
        stage.Driver.Down();
        // The push comes between press and release. The mouse does not move, so the release counts
        // as a click only if the button under it outlives the refresh of the window.
        Hold(stage, potion, Item(4, "duals_t76"));
        stage.Driver.Up();
        Assert.Equal("UsePotion", stage.Link.Calls.Single().Method);
    }

    [Theory]
    [InlineData(JewelType.Ring)]
    [InlineData(JewelType.Earring)]
    [InlineData(JewelType.Necklace)]
    public void AJewelCanBeComparedOnlyWithAWornOne(JewelType type)
    {
        var def = ItemCatalog.All.Values.First(each => each.Slot == EquipSlot.Jewel && each.JewelType == type);
        // Both share one definition and differ in their instance id and in being worn, so the worn
        // one is all that the comparison depends on.
        var (jewel, worn) = (Item(1, def.Id), Item(2, def.Id) with { Equipped = true });
        var stage = Holding(jewel);
        stage.Ui.Find<ItemDetailsWindow>()!.Open(jewel);
        stage.Frame();
        var details = stage.Ui.Find("ItemDetails")!;
        Assert.Contains(def.Name, stage.Read(details));
        // Button throws when it finds no match, which is how these tests check that a button is
        // absent.
        Assert.Throws<InvalidOperationException>(() => stage.Button("Compare", details));
        stage.Push(Pushes.Inventory, new InventoryUpdate([jewel, worn]));
        stage.Click("Compare", details);
        // The lookup is the check: it would throw if the click had not brought up a Hide button.
        stage.Button("Hide", details);
    }

    [Fact]
    public void ADoubleClickEquipsAndNeitherALockedItemNorARuneIsEverThrownAway()
    {
        var (blade, helmet, rune) = (Item(1, "sword1h_t20"), Item(2, "helm_t20"), Item(3, ItemCatalog.WarRune));
        var stage = Holding(blade, helmet, rune);
        // The second list holds the instance ids of locked items, here only the helmet.
        stage.Push(Pushes.Inventory, new InventoryUpdate([blade, helmet, rune], [helmet.InstanceId.ToString()]));
        var bag = stage.Open("Bag");
        stage.Driver.Click(Cell(stage, blade));
        stage.Driver.Click(Cell(stage, blade));
        // Leaves time for a delayed single click to show itself; the details window must still be
        // closed afterwards, and only one call sent.
        stage.Driver.Wait(0.5);
        Assert.Equal([$"EquipItem[\"{blade.InstanceId}\"]"], stage.Link.Written);
        Assert.False(stage.Ui.Find("ItemDetails")!.Visible);

        // The button shows its present state, so clicking "Del: off" turns deleting on, and
        // squares that may be deleted get a Del button.
        stage.Click("Del: off", bag);
        foreach (var kept in new[] { helmet, rune })
            Assert.Throws<InvalidOperationException>(() => stage.Button("Del", Cell(stage, kept)));
        stage.Click("Del", Cell(stage, blade));
        Assert.Equal($"RemoveItem[\"{blade.InstanceId}\",true,0]", stage.Link.Written.Last());
    }

    [Fact]
    public void BuyingAsksHowManyAndTheTalkEndsWithItsLastWindow()
    {
        var stage = Holding();
        stage.Push(Pushes.Gold, new GoldUpdate(100));
        // The second ware has an id the catalog does not know. It gets no row, which is why Single
        // finds just the potion.
        Meet(stage, new ShopItemDto("potion_minor", "Small Potion", 30), new ShopItemDto("no_such_thing", "?", 1));
        stage.Click("Buy", stage.Row("Buy — browse"));
        var vendor = stage.Ui.Find("Vendor")!;
        stage.Click(Rows(vendor).Single());
        stage.Click("Buy  30 Gold");
        // With 100 gold at 30 each, Max gives 3, costing 90.
        stage.Click("Max");
        stage.Click("Buy", stage.Ui.Find("Numpad"));
        Assert.Equal([$"BuyItem[\"{Merchant}\",\"potion_minor\",3]"], stage.Link.Written);

        // Escape closes one layer at a time: first the vendor window, leaving the dialog and the
        // talk in place, then the dialog, which ends the talk.
        stage.Driver.Press(Key.Escape);
        Assert.Equal((false, true), (vendor.Visible, stage.Ui.Find("Dialog")!.Visible));
        Assert.NotNull(stage.Boot.Talk.Dialog);
        stage.Driver.Press(Key.Escape);
        stage.Frame();
        stage.Push(Pushes.Dialog, new NpcDialog("Miren", "Vendor", [], [], [], []));   // was underway
        Assert.Null(stage.Boot.Talk.Dialog);
        Assert.False(stage.Ui.NpcWindowOpen);
    }

    [Fact]
    public void SellingLeavesOutWhatIsWornOrLocked()
    {
        var (worn, locked, potions) = (Item(1, "sword1h_t20") with { Equipped = true }, Item(2, "helm_t20"), Item(3, "potion_minor", 50));
        var stage = Holding();
        stage.Push(Pushes.Inventory, new InventoryUpdate([worn, locked, potions], [locked.InstanceId.ToString()]));
        Meet(stage, new ShopItemDto("potion_minor", "Small Potion", 30));
        stage.Click("Sell", stage.Row("Sell — "));
        // Turns quick selling on, so the click on the row sends the whole stack of 50 without
        // asking for a number.
        stage.Click("QSell: off");
        stage.Click(Rows(stage.Ui.Find("Vendor")!).Single());
        Assert.Equal([$"SellItem[\"{Merchant}\",\"{potions.InstanceId}\",50]"], stage.Link.Written);
    }

    [Fact]
    public void SeveralChoicesFromABoxAreCounted()
    {
        var box = TestClient.Id(40);
        var stage = Holding();
        stage.Ui.ShowBoxSelection(new(box, "Box", [new("potion_minor", "Small Potion"), new("unknown", "<b>Odd</b>")], 3));
        stage.Frame();
        var window = stage.Ui.Find("Selection")!;
        // Three may be chosen, so the fourth click must change nothing. Rows are looked up anew on
        // each turn.
        for (var i = 0; i < 4; i++)
            stage.Click(Rows(window).First());
        Assert.Contains("Box — 3 / 3", stage.Read(window));
        // Takes one potion back, 3 to 2, which frees a place for the row that is still unchosen.
        // The call then lists an id once per count: potion, potion, unknown.
        stage.Click("-", window);
        stage.Click("[  ] ", window);
        stage.Click("Confirm", window);
        Assert.Equal([$"SelectBoxItems[\"{box}\",[\"potion_minor\",\"potion_minor\",\"unknown\"]]"], stage.Link.Written);
    }

    [Fact]
    public void ATradeOffersPartOfAStackTakesAllOfItBackAndEndsWithItsWindow()
    {
        var stack = Item(1, "essence_d", 20);
        var stage = Holding(stack, Item(2, "sword1h_t20") with { Equipped = true }, Item(3, "sword1h_t40") with { TradableOverride = false });
        stage.Ui.OnTradeState(new(true, "<b>Rowan", [stack with { Quantity = 5 }], [], false, false));
        stage.Frame();
        var trade = stage.Ui.Find("Trade")!;
        Assert.Contains("Trade with <", stage.Read(trade));
        // 5 of 20 are already offered, so the row shows x15. The number window starts at 1, which
        // would leave 14.
        Assert.Contains("keeping 14", Read(stage, "x15"));
        stage.Click("4", stage.Ui.Find("Numpad"));
        stage.Click("Offer", stage.Ui.Find("Numpad"));
        // The number typed is added to what is offered, and the call carries the total: 5 + 4 = 9.
        Assert.Equal(Offer(9), stage.Link.Written.Last());

        // Now the server says all 20 are offered. Clicking the "- " row withdraws the stack whole,
        // so the offer sent is empty.
        stage.Ui.OnTradeState(new(true, "Rowan", [stack], [], false, false));
        stage.Frame();
        stage.Click(Rows(trade).Single(row => row.Text.StartsWith("- ")));
        Assert.Equal("TradeOffer[[]]", stage.Link.Written.Last());
        stage.Driver.Click(UiKit.TitleBar(trade)!.FindInChildren<Button>()!);
        Assert.Equal("TradeCancel[]", stage.Link.Written.Last());

        string Offer(int quantity) => $"TradeOffer[[{{\"instanceId\":\"{stack.InstanceId}\",\"quantity\":{quantity}}}]]";

        // Has a side effect the test relies on: clicking the row opens the number window, which
        // stays open for the clicks that follow.
        string Read(WindowStage on, string row)
        {
            on.Click(Rows(trade).Single(each => each.Text.Contains(row)));
            return on.Read(on.Ui.Find("Numpad"));
        }
    }

    [Fact]
    public void OnlyWhatCanBeMadeHereIsOfferedAndARiskyCraftAsksFirst()
    {
        var recipe = RecipeCatalog.Get("craft_sword1h_t76")!;
        // Plenty of every input, and one book, for 40 percent. The book's number 50 keeps its id
        // apart from those of the inputs, which count from 0.
        var stage = Holding([.. recipe.Inputs.Select((input, i) => Item(i, input.ItemId, 5000)), Item(50, ItemCatalog.RecipeBookId(recipe.Id, 40))]);
        stage.Push(Pushes.Gold, new GoldUpdate(100_000_000));
        Tell(atAnvil: false);
        stage.Ui.Find<CraftingWindow>()!.Open(CraftingWindow.Everywhere);
        stage.Frame();
        var window = stage.Ui.Find("Crafting")!;
        Assert.Equal([false, false], Rows(window).Select(row => row.Interactable));   // learned at 40: books of 20 and 40 percent
        Tell(atAnvil: true);
        // The anvil enables the 40 percent row only, as no 20 percent book is held.
        Assert.Equal([false, true], Rows(window).Select(row => row.Interactable));
        stage.Click(Rows(window).Last());
        Assert.DoesNotContain(stage.Link.Written, call => call.StartsWith("Craft["));
        stage.Click("Craft", stage.Ui.Main.Find("Confirm"));
        Assert.Equal($"Craft[\"{recipe.Id}\",true,40,1]", stage.Link.Written.Last());

        // Between two calls only atAnvil differs, so a change in the rows comes from that alone.
        void Tell(bool atAnvil) => stage.Push(Pushes.Crafting, new CraftingUpdate(true, [recipe.Id + ":40"], 0, [0, 10, 0, 0, 0, 0], Slots: 10, AtAnvil: atAnvil));
    }

    /// <summary>
    /// Numbers must differ within a test, because squares are found by instance id. Adding 100
    /// keeps the ids clear of the merchant's 9 and the box's 40.
    /// </summary>
    private static InventoryItemDto Item(int number, string id, int quantity = 1) => new(TestClient.Id(100 + number), id, false, 0, quantity, null);

    private WindowStage Holding(params InventoryItemDto[] items)
    {
        var stage = new WindowStage();
        // Registered before the first push, so that the stage is disposed even if the push throws.
        stages.Add(stage);
        Hold(stage, items);
        return stage;
    }

    /// <summary>
    /// Sends the full list of what is held, not an addition, so callers repeat the items that stay.
    /// No locked ids are given.
    /// </summary>
    private static void Hold(WindowStage stage, params InventoryItemDto[] items) => stage.Push(Pushes.Inventory, new InventoryUpdate(items));

    private static void Meet(WindowStage stage, params ShopItemDto[] wares)
    {
        // The talk has to be started first, since a dialog that arrives while no talk is on is
        // dropped. The calls made by starting it are cleared, so tests see only their own.
        stage.Boot.Movement.TalkToNpc(Merchant);
        stage.Link.Calls.Clear();
        stage.Push(Pushes.Dialog, new NpcDialog("Miren", "Vendor", [], [], [], [], new("Apothecary", wares)));
    }

    private static BagCell Cell(WindowStage stage, InventoryItemDto item) => Within<BagCell>(stage.Ui.Find("Bag")!).Single(cell => cell.Id == item.InstanceId);

    private static IEnumerable<ItemRow> Rows(Element window) => Within<ItemRow>(window);

    /// <summary>
    /// Searches depth first and skips hidden branches with all they contain. A match is not
    /// searched further, so a T inside another T is not returned, and the starting element's own
    /// type and visibility are not looked at.
    /// </summary>
    private static IEnumerable<T> Within<T>(Element branch) where T : Element =>
        branch.Children.Where(child => child.Visible).SelectMany(child => child is T found ? [found] : Within<T>(child));
}
