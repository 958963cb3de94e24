using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>Questions and quantities: who gets the keys, and what happens when the world has moved on before the answer.</summary>
public sealed class QuestionTests : IDisposable
{
    private static readonly Guid Stack = TestClient.Id(101);

    private WindowStage? made;

    private WindowStage Stage => made ??= new();

    public void Dispose() => made?.Dispose();

    [Fact]
    public void NoHotkeyActsBehindAQuestionOrAQuantity()
    {
        Stage.Push(Pushes.SkillBar, new SkillBarDto(["strike", .. new string?[GameConstants.SkillBarSlots - 1]]));
        Stage.Ui.Ask("Sure?", "Yes", () => Assert.Fail("Enter is no answer."));
        Press(Key.Alpha1, Key.B, Key.Return);
        Assert.Equal((0, false, true), (Stage.Link.Calls.Count, Stage.Ui.Find("Bag")!.Visible, Question.Visible));
        Press(Key.Escape);
        Assert.False(Question.Visible);

        var chosen = 0;
        Stage.Ui.OpenNumpad(null, "Buy", 500, "Take", quantity => chosen = quantity);
        Stage.Frame();
        Stage.Click("4", Pad);
        Stage.Driver.Type("2");
        Press(Key.Alpha1, Key.Return);
        Assert.Equal((42, 0), (chosen, Stage.Link.Calls.Count));
        Press(Key.Escape, Key.Alpha1);
        Assert.Equal((false, "UseSkill"), (Pad.Visible, Stage.Link.Calls.Single().Method));
    }

    [Theory]
    [InlineData("PartyInvite", "PartyRespond[false]")]
    [InlineData("Confirm", null)]
    [InlineData("Resurrect", null)]
    public void WhatOthersAskLeavesThePlayerTheKeys(string panel, string? refusal)
    {
        Stage.Push(Pushes.SkillBar, new SkillBarDto(["strike", .. new string?[GameConstants.SkillBarSlots - 1]]));
        switch (panel)
        {
            case "PartyInvite":
                Stage.Push(Pushes.PartyInvite, new PartyInviteDto(TestClient.Id(2), "Rowan", LootMode.Random));
                break;
            case "Confirm":
                Stage.Ui.OnTradeRequest(new(TestClient.Id(2), "Rowan"));
                break;
            default:
                Stage.Push(Pushes.ResurrectOffer, new ResurrectOffer("Rowan", 0.5f, 100, SelfRes: false));
                break;
        }
        Stage.Driver.Wait(1);
        Press(Key.Alpha1, Key.Return, Key.Escape);   // Enter goes to the chat line, and Escape out of it
        Assert.Equal("UseSkill", Stage.Link.Calls.Single().Method);
        Assert.Contains(WindowStage.All(Stage.Ui.Main), element => element.Name == panel);
        Press(Key.Escape);
        Assert.Equal(refusal, Stage.Link.Written.ElementAtOrDefault(1));
    }

    [Fact]
    public void OnlyTheLeftButtonUsesTheSkillBar()
    {
        Stage.Push(Pushes.SkillBar, new SkillBarDto(["strike", .. new string?[GameConstants.SkillBarSlots - 1]]));
        var square = Stage.Ui.Hud.SkillBar.Squares[0];
        Stage.Driver.Click(square, button: 1);
        Stage.Driver.Click(square, button: 2);
        Assert.Empty(Stage.Link.Calls);
        Stage.Driver.Click(square);
        Assert.Single(Stage.Link.Calls);
    }

    [Fact]
    public void WhatOthersAskWaitsForItsTurn()
    {
        var deleted = false;
        Stage.Ui.Ask("Delete?", "Delete", () => deleted = true);
        Stage.Ui.OnTradeRequest(new(TestClient.Id(2), "Orla"));
        Stage.Ui.OnTradeRequest(new(TestClient.Id(2), "Rowan"));   // the server only takes an answer for the last one
        Stage.Push(Pushes.PartyInvite, new PartyInviteDto(TestClient.Id(2), "Rowan", LootMode.Random));
        Stage.Driver.Wait(1);
        Stage.Click("Delete", Question);
        Assert.True(deleted);
        Assert.False(Question.Visible);
        Stage.Driver.Wait(1);
        Assert.Contains("Rowan wants to trade.", Stage.Read(Question));
        Stage.Ui.Ask("Quit?", "Quit", () => { });   // the player's own question comes first, and the other one again
        Stage.Driver.Wait(1);
        Stage.Click("Cancel", Question);
        Stage.Driver.Wait(1);
        Stage.Click("Accept", Question);
        Assert.Equal(["TradeRespond[true]"], Stage.Link.Written);
        Stage.Driver.Wait(1);
        Stage.Click("Join");
        Assert.Equal("PartyRespond[true]", Stage.Link.Written.Last());
    }

    [Theory]
    [InlineData(5, 500, "false,5")]   // loot has joined the stack: no more goes than the player saw
    [InlineData(5, 3, "true,5")]
    [InlineData(1, 40, "false,1")]
    [InlineData(1, 1, "true,0")]
    public void DeletingTakesNoMoreThanWasShown(int shown, int now, string sent)
    {
        Hold(shown);
        Stage.Ui.ItemHandling.Bin(Stage.Boot.Bag.Items[0], ItemCatalog.Get("potion_minor")!);
        Stage.Frame();
        if (shown > 1)
            Stage.Click("Max", Pad);
        Hold(now);
        Stage.Click("Delete", shown > 1 ? Pad : Question);
        Assert.Equal([$"RemoveItem[\"{Stack}\",{sent}]"], Stage.Link.Written);
    }

    [Fact]
    public void ATradeTakesItsQuantityWithIt()
    {
        Hold(20);
        var trade = new TradeStateUpdate(true, "Rowan", [], [], false, false);
        Stage.Ui.OnTradeState(trade);
        Stage.Frame();
        Stage.Click(Stage.Ui.Find("Trade")!.FindInChildren<ItemRow>()!);
        Stage.Ui.OnTradeState(trade with { Active = false });
        Assert.False(Pad.Visible);

        Stage.Ui.OnTradeState(trade);
        Stage.Frame();
        Stage.Click(Stage.Ui.Find("Trade")!.FindInChildren<ItemRow>()!);
        Stage.Click("Max", Pad);
        Hold(6);   // the others were drunk meanwhile
        Stage.Click("Offer", Pad);
        Assert.Contains("\"quantity\":6", Stage.Link.Written.Single());
        Stage.Click("Set", Stage.Ui.Find("Trade"));   // of an empty field
        Assert.Equal("TradeGold[0]", Stage.Link.Written.Last());
    }

    [Fact]
    public void ADoubleClickBuysBackOneThing()
    {
        Talk(1, "Miren");
        Stage.Link.Calls.Clear();
        var sold = new BuyBackUpdate([new(0, "potion_minor", "Small Potion", 1, 0, 3), new(1, "helm_t20", "Helmet", 1, 0, 900)]);
        Stage.Push(Pushes.BuyBack, sold);
        Stage.Push(Pushes.Gold, new GoldUpdate(1000));
        Stage.Open("BuyBack");
        Take();
        Take();
        Assert.Single(Stage.Link.Calls);
        Stage.Push(Pushes.BuyBack, new BuyBackUpdate(sold.Items![1..]));
        Take();
        Assert.Equal(2, Stage.Link.Calls.Count);

        void Take() => Stage.Click(Stage.Ui.Find("BuyBack")!.FindInChildren<ItemRow>()!);
    }

    [Fact]
    public void AnotherNpcEndsTheFormerTalk()
    {
        Talk(1, "Miren");
        Stage.Click("Buy", Stage.Row("Buy — browse"));
        Stage.Click(Stage.Ui.Find("Vendor")!.FindInChildren<ItemRow>()!);
        var (shop, details, dialog) = (Stage.Ui.Find("Vendor")!, Stage.Ui.Find("ItemDetails")!, Stage.Ui.Find("Dialog")!);
        Stage.Push(Pushes.Dialog, Shop("Miren"));
        Assert.Equal((true, true), (shop.Visible, details.Visible));
        Assert.NotSame(dialog, dialog.Parent!.Children[^1]);   // what the same one says anew stays behind

        Talk(2, "Orla");
        Assert.Equal((false, false, true), (shop.Visible, details.Visible, dialog.Visible));
        Assert.Same(dialog, dialog.Parent!.Children.Last(each => each is Window));
        Assert.Contains("Orla", Stage.Read(dialog));
    }

    [Fact]
    public void ARefusalIsSeenWhileTheChatIsClosed()
    {
        var toast = Stage.Ui.World.Find("RegionToast")!;
        Stage.Boot.Targeting.TargetClosest();
        Stage.Frame();
        Assert.Equal("No enemy in range.", Stage.Read(toast));
        Stage.Ui.ShowToast(ChatCommandCatalog.AnsweredInChat);
        Assert.Equal(ChatCommandCatalog.AnsweredInChat, Stage.Read(toast));
        Stage.Driver.Wait(5);
        Stage.Open("Console");
        Stage.Boot.Targeting.TargetClosest();
        Stage.Ui.ShowToast(ChatCommandCatalog.AnsweredInChat);
        Assert.False(toast.Visible);
    }

    [Theory]
    [InlineData("10000", 10000)]
    [InlineData(" 10,000 ", 10000)]
    [InlineData("1 250 000", 1250000)]
    [InlineData("10.000", 10000)]
    [InlineData("-5", -5)]
    [InlineData("1,5", null)]
    [InlineData("10k", null)]
    [InlineData("", null)]
    [InlineData("99999999999999999999", null)]
    public void AmountsAreReadAsPlayersWriteThem(string typed, int? amount) => Assert.Equal(amount, Amounts.Read(typed));

    private Element Question => Stage.Ui.Main.Find("Confirm")!;
    private Element Pad => Stage.Ui.Find("Numpad")!;

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Stage.Driver.Press(key);
            Stage.Frame();
        }
    }

    private void Hold(int quantity) => Stage.Push(Pushes.Inventory, new InventoryUpdate([new(Stack, "potion_minor", false, 0, quantity, null)]));

    private void Talk(int npc, string name)
    {
        Stage.Boot.Movement.TalkToNpc(TestClient.Id(npc));
        Stage.Push(Pushes.Dialog, Shop(name));
    }

    private static NpcDialog Shop(string name) => new(name, "Vendor", [], [], [], [], new("Apothecary", [new("potion_minor", "Small Potion", 30)]));
}
