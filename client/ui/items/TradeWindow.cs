using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>A trade with another player. It shows what the server knows of both sides; every change is sent and comes back.</summary>
internal sealed class TradeWindow : Window
{
    private const float ColumnWidth = 414, RightColumn = 444, RowHeight = 32;

    private readonly GameUi ui;
    private readonly GameBoot boot;
    private readonly Dictionary<Guid, int> offer = [];
    private TradeStateUpdate? state;
    private ItemCategory category;
    private Label partner = null!, myGold = null!, theirGold = null!, status = null!, nothing = null!;
    private ScrollList mine = null!, theirs = null!, bag = null!;
    private KeptRows<Guid, ItemRow> bagRows = null!;
    private TextField gold = null!;
    private Button confirm = null!;

    public TradeWindow(GameUi ui) : base("Trade", "Trade", 880, 560)
    {
        (this.ui, boot) = (ui, ui.Boot);
        ui.TradeRequested += Ask;
        ui.TradeChanged += Apply;
    }

    protected override int Revision => HashCode.Combine(state, boot.Bag.Items, boot.Bag.LockRevision, ui.ItemOrder.Revision, ui.Icons.Revision);

    public override void Forget()
    {
        state = null;
        offer.Clear();
    }

    protected override void Build()
    {
        partner = UiKit.Label(Inner, "", 15, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(16, -50), new(500, 24));
        mine = OfferList("You offer", -80);
        myGold = Line(-258);
        theirs = OfferList("They offer", -284);
        theirGold = Line(-462);
        gold = UiKit.InputField(Inner, "gold to offer", size: 15).Place(Anchor.TopLeft, new(16, -490), new(250, 36));
        gold.Submitted += _ => SendGold();
        UiKit.TextButton(Inner, "Set", SendGold, 15).Place(Anchor.TopLeft, new(274, -490), new(90, 36));

        Heading("Your bag — tap to add or remove", RightColumn, -80);
        Add(new Tabs([.. ItemLook.StockCategories.Select(each => each.ToString())], Choose, 14)).Place(Anchor.TopLeft, new(RightColumn, -106), new(314, 30));
        ui.ItemOrder.AddButton(Inner).Place(Anchor.TopLeft, new(RightColumn + 326, -106), new(88, 30));
        bag = Add(new ScrollList(2)).Place(Anchor.TopLeft, new(RightColumn, -142), new(ColumnWidth, 318));
        bagRows = new(bag.Rows.Add(new Column(2)), _ => new ItemRow(ui.Icons));
        nothing = bag.Note("", size: 14);
        status = UiKit.Label(Inner, "", 14, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(RightColumn + 4, -464), new(400, 22));
        confirm = UiKit.TextButton(Inner, "Confirm", () => boot.Services.Trade(net => net.TradeReadyAsync(), "ready"), 16)
            .Place(Anchor.TopLeft, new(RightColumn, -490), new(203, 38));
        UiKit.TextButton(Inner, "Cancel", Cancel, 16).Place(Anchor.TopLeft, new(RightColumn + 211, -490), new(203, 38));
    }

    protected override void Refresh()
    {
        if (state is not { } trade)
            return;
        partner.Text = $"Trade with {Markup.Literal(trade.PartnerName)}";
        myGold.Text = $"gold: {trade.MyGold:N0}";
        theirGold.Text = $"gold: {trade.TheirGold:N0}";
        status.Text = $"you: {Readiness(trade.MyReady)}    them: {Readiness(trade.TheirReady)}";
        status.Color = trade is { MyReady: true, TheirReady: true } ? UiKit.Good : UiKit.TextDim;
        UiKit.SetButtonText(confirm, trade.MyReady ? "Ready (waiting)" : "Confirm");
        Fill(mine, trade.MyOffer);
        Fill(theirs, trade.TheirOffer);
        FillBag();
    }

    private static string Readiness(bool ready) => ready ? "READY" : "not ready";

    private void Ask(TradeRequestNotice? notice)
    {
        if (notice != null)
            ui.AskInTurn(this, $"{Markup.Literal(notice.FromName)} wants to trade.", "Accept", () => Send(net => net.TradeRespondAsync(true), "accept"));
    }

    private void Apply(TradeStateUpdate? now)
    {
        if (now == null)
            return;
        offer.Clear();
        state = now;
        if (!now.Active)
        {
            Close();
            return;
        }
        foreach (var item in now.MyOffer ?? [])
            offer[item.InstanceId] = item.Quantity;
        if (!Visible)
        {
            gold?.SetWithoutEvent("");
            ui.OpenWindow(this);
        }
    }

    protected override void CloseClicked() => Cancel();

    private void Cancel()
    {
        Send(net => net.TradeCancelAsync(), "cancel");
        Close();
    }

    private void Send(Func<NetworkChannel, Task> call, string what) => boot.Services.Trade(call, what);

    private void SendGold()
    {
        // Emptying the field takes the gold back.
        if ((string.IsNullOrWhiteSpace(gold.Text) ? 0 : Amounts.Read(gold.Text)) is { } amount)
            Send(net => net.TradeGoldAsync(Math.Max(0, amount)), "gold");
        else
            boot.Log.Warn($"\"{gold.Text}\" is no amount of gold.");
    }

    private void Choose(int tab)
    {
        category = ItemLook.StockCategories[tab];
        MarkStale();
    }

    private void Fill(ScrollList list, InventoryItemDto[]? items)
    {
        list.Rows.Clear();
        foreach (var item in items ?? [])
            list.Rows.Add(new ItemRow(ui.Icons)).Show(ItemCatalog.Get(item.DefId), NameOf(item, item.Quantity), "", RowHeight, () => Inspect(item));
        if (items is not { Length: > 0 })
            list.Note("Nothing offered yet.", size: 14);
    }

    private void Inspect(InventoryItemDto item) => ui.Find<ItemDetailsWindow>()?.Open(item, isTracked: false, _ => [], owner: this);

    private void FillBag()
    {
        foreach (var item in ui.ItemOrder.Sorted(boot.Bag.Items))
        {
            var def = ItemCatalog.Get(item.DefId);
            if (item.Equipped || (def != null && !CanTrade(item, def)))
                continue;
            var offered = offer.GetValueOrDefault(item.InstanceId);
            var isOffered = IsOffered(item, def);
            var text = isOffered ? $"- {NameOf(item, item.Quantity)}" : $"+ {NameOf(item, item.Quantity - offered)}";
            bagRows.Take(item.InstanceId).Show(def, text, "", RowHeight, () => Tap(item, def)).Dim(isOffered);
        }
        nothing.Visible = bagRows.End() == 0;
        nothing.Text = category == ItemCategory.All ? "Nothing here can be traded." : "Nothing tradable in this category — try All.";
    }

    private bool CanTrade(InventoryItemDto item, ItemDef def) =>
        ItemTag.Tradable(def, item.TradableOverride) && !ItemCatalog.IsQuestItem(def) && !boot.Bag.IsLocked(def, item)
        && ItemCatalog.InCategory(category, def);

    private static bool IsStack(InventoryItemDto item, ItemDef? def) => item.Quantity > 1 && def is { IsStackable: true };

    /// <summary>Of a stack a part can be offered; anything else is offered or not.</summary>
    private bool IsOffered(InventoryItemDto item, ItemDef? def) =>
        offer.GetValueOrDefault(item.InstanceId) is var offered && (offered >= item.Quantity || (offered > 0 && !IsStack(item, def)));

    private void Tap(InventoryItemDto item, ItemDef? def)
    {
        var offered = offer.GetValueOrDefault(item.InstanceId);
        if (IsOffered(item, def))
        {
            offer.Remove(item.InstanceId);
            SendOffer();
        }
        else if (IsStack(item, def))
            ui.OpenNumpad(
                this, $"Offer {def!.Name}", item.Quantity - offered, "Offer",
                quantity =>
                {
                    ui.CloseNumpad();
                    Add(item.InstanceId, quantity);
                },
                quantity => $"{quantity} of {item.Quantity}, keeping {item.Quantity - offered - quantity}");
        else
        {
            offer[item.InstanceId] = 1;
            SendOffer();
        }
    }

    // To what is offered by now, of what is left by now.
    private void Add(Guid stack, int quantity)
    {
        if (boot.Bag.Find(stack) is not { } now)
            return;
        offer[stack] = Math.Min(offer.GetValueOrDefault(stack) + quantity, now.Quantity);
        SendOffer();
    }

    // The whole offer each time. The bag shows it at once, the offers when the server has agreed.
    private void SendOffer()
    {
        TradeOfferEntry[] entries = [.. offer.Select(entry => new TradeOfferEntry(entry.Key, entry.Value))];
        Send(net => net.TradeOfferAsync(entries), "offer");
        MarkStale();
    }

    private static string NameOf(InventoryItemDto item, int quantity)
    {
        var def = ItemCatalog.Get(item.DefId);
        var text = $"{Markup.Literal(def == null ? item.DefId : ItemTag.RowName(def, item))}{(item.Enchant > 0 ? $" +{item.Enchant}" : "")}{(quantity > 1 ? $"  x{quantity}" : "")}";
        return def == null ? text : ItemLook.Coloured(text, def.Rarity);
    }

    private ScrollList OfferList(string heading, float y)
    {
        Heading(heading, 16, y);
        return Add(new ScrollList(2)).Place(Anchor.TopLeft, new(16, y - 26), new(ColumnWidth, 148));
    }

    private void Heading(string text, float x, float y) => UiKit.Label(Inner, text, 14, UiKit.Accent, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(x, y), new(400, 22));

    private Label Line(float y) => UiKit.Label(Inner, "gold: 0", 13, ItemLook.Gold, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(20, y), new(400, 20));
}
