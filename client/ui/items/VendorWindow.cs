/*
 * Shows what the NPC's shop sells, or what the bag can sell to it, and sends the buy, sell and
 * sweep requests to boot.Services. Buttons and tabs change a field through Change, which marks the
 * window stale; Refresh then redraws title, strip and rows from those fields and from the live
 * state in boot. ShowStrip has to run before the rows are listed, because InTab reads the stripOf
 * and shopTab it settles. A tapped row leads through Offer to the details window and from there to
 * a request or to the numpad, while quick sell sends its request at once.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The wares of the NPC spoken to, and what it takes from the player's bag.</summary>
internal sealed class VendorWindow(GameUi ui) : Window("Vendor", "Vendor", 660, 500)
{
    /// <summary>
    /// At its full 526 the strip ends at 544, the order button starts at 556 and ends at 642, which
    /// leaves the same margin of 18 on both sides of a window 660 wide. Changing one of the widths
    /// means checking this sum.
    /// </summary>
    private const float StripWidth = 526, WidestTab = 88, OrderWidth = 86;

    private readonly GameBoot boot = ui.Boot;
    private bool selling, quick, detailed = true;
    private ItemCategory category;
    /// <summary>
    /// Names the shop that shopTab belongs to, so that ShowStrip can tell when the index has gone
    /// out of date.
    /// </summary>
    private string? shopId;
    private int shopTab; // 0 shows everything.
    private Label title = null!, nothing = null!;
    private Button buy = null!, sell = null!, quickSell = null!, view = null!, sweep = null!, order = null!;
    private Tabs? strip;
    /// <summary>
    /// The shop tabs that the present strip was built from, or null while it shows the item
    /// categories. InTab takes its mode from this field too.
    /// </summary>
    private ShopTab[]? stripOf;
    private ScrollList list = null!;
    /// <summary>
    /// The key is an object because wares are keyed by their ShopItemDto and bag items by their
    /// instance id.
    /// </summary>
    private KeptRows<object, ItemRow> rows = null!;

    public override bool IsConversation => true;

    /// <summary>
    /// Both currencies count here because the title shows the wallet and CanAfford dims rows by it;
    /// Craft.Revision counts because RecipeGate compares craft levels.
    /// </summary>
    protected override int Revision => HashCode.Combine(
        boot.Bag.Items, boot.Talk.Dialog?.Shop, boot.Character.Gold, boot.Character.Platinum, boot.Bag.LockRevision, boot.Craft.Revision,
        ui.ItemOrder.Revision, ui.Icons.Revision);

    public void Open(bool sellMode)
    {
        SetMode(sellMode);
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 17, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -50), new(620, 24));
        buy = UiKit.TextButton(Inner, "Buy", () => SetMode(false), 15).Place(Anchor.TopLeft, new(18, -78), new(120, 30));
        sell = UiKit.TextButton(Inner, "Sell", () => SetMode(true), 15).Place(Anchor.TopLeft, new(144, -78), new(120, 30));
        quickSell = UiKit.TextButton(Inner, "", () => Change(() => quick = !quick), 14).Place(Anchor.TopLeft, new(270, -78), new(122, 30));
        view = UiKit.TextButton(Inner, "", () => Change(() => detailed = !detailed), 15).Place(Anchor.TopRight, new(-18, -78), new(120, 30));
        sweep = UiKit.TextButton(Inner, "Instant sale", ChooseSweep, 14).Place(Anchor.TopRight, new(-18, -112), new(144, 32));
        order = ui.ItemOrder.AddButton(Inner);
        list = Add(new ScrollList(3)).Stretch(16, 152, 12, 14);
        rows = new(list.Rows.Add(new Column(3)), _ => new ItemRow(ui.Icons));
        nothing = list.Note("");
    }

    protected override void Refresh()
    {
        // Without a dialog there is no shop to trade with, so the window closes itself before
        // anything is drawn.
        if (boot.Talk.Dialog == null)
        {
            Close();
            return;
        }
        ShowStrip();
        title.Text = !selling ? $"Buy — you have {Wallet}" : quick ? "Sell — one tap sells the WHOLE stack" : "Sell — pick an item from your bag";
        buy.Color = selling ? UiKit.PanelLight : UiKit.TabActive;
        sell.Color = selling ? UiKit.TabActive : UiKit.PanelLight;
        quickSell.Visible = sweep.Visible = selling;
        quickSell.Color = quick ? ItemLook.Destroys : UiKit.PanelLight;
        UiKit.SetButtonText(quickSell, quick ? "QSell: ON" : "QSell: off");
        view.Color = detailed ? UiKit.TabActive : UiKit.PanelLight;
        UiKit.SetButtonText(view, detailed ? "Compact" : "Detail");
        if (selling)
            ListBag();
        else
            ListWares();
        // End has to follow the Take calls of the listing. When it reports zero rows, the note
        // appears with the text that ListWares or ListBag has just chosen.
        nothing.Visible = rows.End() == 0;
    }

    private string Wallet => boot.Character.Platinum >= 1 ? $"{Gold(boot.Character.Gold)}  ·  {boot.Character.Platinum:N0} Platinum" : Gold(boot.Character.Gold);

    private void SetMode(bool sellMode) => Change(() => selling = sellMode);

    private void Change(Action change)
    {
        change();
        // Open can get here before Build has made the list, hence the null check. The scroll
        // returns to the top because the rows about to be listed may be quite different ones.
        list?.Scroll.ToTop();
        MarkStale();
    }

    // A shop may have tabs of its own; selling always goes by category.
    private void ShowStrip()
    {
        var shop = ShopCatalog.Get(boot.Talk.Dialog?.Shop?.ShopId);
        // A tab index means nothing in another shop: with tab 5 still chosen, a shop of two tabs
        // would make InTab read past the end of stripOf. A change of shop therefore goes back to
        // 0.
        if (shopId != shop?.NpcId)
            (shopId, shopTab) = (shop?.NpcId, 0);
        var tabs = selling ? null : shop?.Tabs;
        // The arrays are compared by reference, so the strip is rebuilt when the shop or the mode
        // brings another set of tabs. The test for a null strip is needed because stripOf starts
        // as null as well, which would otherwise look like a finished category strip.
        if (strip == null || stripOf != tabs)
        {
            stripOf = tabs;
            strip?.Destroy();
            strip = Add(tabs == null
                ? new Tabs([.. ItemLook.StockCategories.Select(each => each.ToString())], i => Change(() => category = ItemLook.StockCategories[i]), 14)
                : new Tabs(["All", .. tabs.Select(tab => tab.Name)], i => Change(() => shopTab = i), tabs.Length > 6 ? 12 : 14));
        }
        var count = tabs == null ? ItemLook.StockCategories.Length : tabs.Length + 1;
        // A shop with three tabs of its own gets 4 x 88 = 352, and the order button then starts at
        // 18 + 352 + 12 = 382. Eight tabs would need 9 x 88 = 792 and are held to 526.
        var width = Math.Min(StripWidth, count * (tabs == null ? 74 : WidestTab));
        strip.Selected = tabs == null ? Array.IndexOf(ItemLook.StockCategories, category) : shopTab;
        strip.Place(Anchor.TopLeft, new(18, -112), new(width, 32));
        order.Place(Anchor.TopLeft, new(18 + width + 12, -112), new(OrderWidth, 32));
    }

    private void ListWares()
    {
        var wares = boot.Talk.Dialog?.Shop?.Items ?? [];
        nothing.Text = wares.Length == 0 ? "This vendor has nothing to sell." : "Nothing in this category here — try All.";
        // What is still far above the player comes last.
        var level = boot.Character.ActiveClass?.Level ?? 0;
        // False sorts before true and OrderBy is stable, so the player's chosen order holds within
        // both groups. At level 20 an item of level 20 stays in the first group and one of level
        // 21 moves to the second; without an active class the limit is 1.
        foreach (var ware in ui.ItemOrder.Sorted(wares).OrderBy(ware => ItemCatalog.Get(ware.DefId)?.ItemLevel > Math.Max(1, level)))
        {
            if (ItemCatalog.Get(ware.DefId) is not { } def || !InTab(def))
                continue;
            var gate = RecipeGate(def);
            var affordable = gate == null && CanAfford(ware);
            // The literal form is taken first, so that the colour tags added below stay outside
            // it. The rarity colour is kept for wares the player can buy now.
            var name = Markup.Literal(ware.Name);
            if (affordable)
                name = ItemLook.Coloured(name, def.Rarity);
            if (gate != null)
                name += $"  <color=#C86464>({gate})</color>";
            var price = PriceOf(ware, 1);
            rows.Take(ware)
                .Show(def, name + Details(WareTexts.Summary(def)), price, detailed ? 56 : 38, () => ShowWare(ware, def, $"Buy  {price}"))
                .Dim(!affordable);
        }
    }

    private void ListBag()
    {
        nothing.Text = category == ItemCategory.All ? "Nothing here can be sold (equipped or bound items can't)." : "Nothing sellable in this category — try All.";
        foreach (var (item, def) in Sellable(category))
        {
            rows.Take(item.InstanceId)
                .Show(def, ItemLook.StackOf(def, item) + Details(WareTexts.Summary(def) + WareTexts.Attributes(item)), $"{Gold(UnitPrice(item, def))} ea", detailed ? 56 : 44, () => Sell(item, def))
                .Dim(false);
        }
    }

    private string Details(string summary) => detailed ? ItemLook.Small(summary) : "";

    /// <summary>
    /// Tab 0 is All, so the shop's own tabs start one later: shopTab 2 reads stripOf[1].
    /// </summary>
    private bool InTab(ItemDef def) =>
        stripOf == null ? ItemCatalog.InCategory(category, def) : shopTab == 0 || ShopCatalog.InTab(stripOf[shopTab - 1], def);

    /// <summary>
    /// Returns null when nothing stands in the way, which includes items that teach no known
    /// recipe. A Scribe recipe unlocked at level 3 gives "needs Scribe L3" to a player whose Scribe
    /// level is 2.
    /// </summary>
    private string? RecipeGate(ItemDef def) =>
        RecipeCatalog.Get(def.TeachesRecipeId) is { } recipe && boot.Craft.TypeLevel((int)recipe.Type) < recipe.UnlockLevel
            ? $"needs {CraftTexts.NameOf(recipe.Type)} L{recipe.UnlockLevel}"
            : null;

    /// <summary>
    /// A price in essence replaces the one in coins. Stacks of the same item are added up, so 20
    /// and 15 together cover a cost of 30; the sum is a long so that large stacks can't overflow
    /// it. With coins, gold and platinum must both suffice for one unit.
    /// </summary>
    private bool CanAfford(ShopItemDto ware) => ware.Essence is { Length: > 0 } costs
        ? Array.TrueForAll(costs, cost => boot.Bag.Items.Where(item => item.DefId == cost.DefId).Sum(item => (long)item.Quantity) >= cost.Qty)
        : boot.Character.Gold >= ware.BuyPrice && boot.Character.Platinum >= ware.PlatinumPrice;

    /// <summary>
    /// Quantity multiplies coin prices but not essence, so callers ask for essence prices with a
    /// quantity of 1. A gold price of 50 with 2 platinum gives, for 3 units, 150 gold + 6 Platinum;
    /// a negative gold price counts as 0.
    /// </summary>
    private static string PriceOf(ShopItemDto ware, long quantity)
    {
        if (ware.Essence is { Length: > 0 } costs)
            return string.Join(" + ", costs.Select(cost => $"{cost.Qty:N0} {Markup.Literal(cost.Name)}"));
        var (gold, platinum) = (Math.Max(0, ware.BuyPrice) * quantity, ware.PlatinumPrice * quantity);
        return platinum < 1 ? Gold(gold) : gold < 1 ? $"{platinum:N0} Platinum" : $"{Gold(gold)} + {platinum:N0} Platinum";
    }

    private void ShowWare(ShopItemDto ware, ItemDef def, string label)
    {
        // The details window takes a bag item, and a ware isn't one yet, so this sample with an
        // empty id is shown in its place, untracked.
        var sample = new InventoryItemDto(Guid.Empty, def.Id, Equipped: false, Enchant: 0, Quantity: 1, Attributes: null);
        Offer(sample, isTracked: false, _ => new(label, () =>
        {
            // Stackable wares paid in coins go on to the numpad; the rest are bought one at a
            // time.
            if (def.IsStackable && ware.Essence is not { Length: > 0 })
                AskQuantity(ware, def);
            else
                boot.Services.BuyItem(def.Id, 1);
        }));
    }

    private void AskQuantity(ShopItemDto ware, ItemDef def)
    {
        // Starts at the stack limit and falls to what the purse allows: a limit of 100, 450 gold
        // and a price of 7 give 64. The tests for a price above 0 also prevent a division by zero.
        // The result is 0 when not even one can be paid for.
        long most = def.MaxStack;
        if (ware.BuyPrice > 0)
            most = Math.Min(most, boot.Character.Gold / ware.BuyPrice);
        if (ware.PlatinumPrice > 0)
            most = Math.Min(most, boot.Character.Platinum / ware.PlatinumPrice);
        ui.OpenNumpad(
            this, $"Buy {Markup.Literal(ware.Name)}", (int)most, "Buy",
            quantity =>
            {
                ui.CloseNumpad();
                boot.Services.BuyItem(def.Id, quantity);
            },
            quantity => $"{quantity} x {PriceOf(ware, 1)} = {PriceOf(ware, quantity)}\n(you have {Wallet})");
    }

    private void Sell(InventoryItemDto item, ItemDef def)
    {
        // Quick mode sends the whole stack without a question, and a quantity of 0 is sent as 1.
        // Otherwise the label and the sale use the item that the details window hands back as
        // "now", not the one that was tapped.
        if (quick)
            boot.Services.SellItem(item.InstanceId, Math.Max(1, item.Quantity));
        else
            Offer(item, isTracked: true, now => new($"Sell  {Gold(UnitPrice(now, def))}{(now.Quantity >= 2 ? " ea" : "")}", () => SellSome(now, def)));
    }

    private void SellSome(InventoryItemDto item, ItemDef def)
    {
        // With one unit to sell there is no amount to ask for.
        if (!def.IsStackable || item.Quantity < 2)
        {
            boot.Services.SellItem(item.InstanceId, 1);
            return;
        }
        ui.OpenNumpad(
            this, $"Sell {ItemLook.Enchanted(item.Enchant, def.Name)}", item.Quantity, "Sell",
            quantity =>
            {
                ui.CloseNumpad();
                boot.Services.SellItem(item.InstanceId, quantity);
            },
            quantity => $"{quantity} of {item.Quantity}   you get {Gold(UnitPrice(item, def) * quantity)}");
    }

    // The details window with one thing to do and a way out.
    private void Offer(InventoryItemDto item, bool isTracked, Func<InventoryItemDto, ItemAction> action) =>
        ui.Find<ItemDetailsWindow>()?.Open(item, isTracked, shown =>
        {
            // The copy made by "with" gets a new Act, while "offered" still holds the one it
            // wraps, so the call inside doesn't loop. The item views are closed first because the
            // action may open a view of its own, such as the numpad.
            var offered = action(shown);
            return [offered with { Act = () => { ui.CloseAllItemViews(); offered.Act(); } }, new("Cancel", ui.CloseAllItemViews)];
        }, owner: this);

    /// <summary>Sells everything of one rarity in the chosen category.</summary>
    private void ChooseSweep()
    {
        // Kept in a local so that the choices still refer to this category if the player changes
        // tabs before answering.
        var swept = category;
        var choices = Sellable(swept).Select(entry => entry.Def.Rarity).Distinct().Order().Select(rarity =>
        {
            var (stacks, units, value) = Sweep(swept, rarity);
            // Three stacks holding 45 units read "3 stacks"; three single items read "3 items".
            var label = $"{ItemLook.Coloured(rarity.ToString(), rarity)}   {stacks}{(stacks < units ? " stacks" : " items")}   {Gold(value)}";
            return new ChoiceWindow.Choice(label, () => ConfirmSweep(swept, rarity));
        }).ToArray();
        if (choices.Length == 0)
            boot.Log.Info("Nothing sellable on this tab. (Locked and equipped items are never swept.)");
        else
            ui.ShowSelection($"Instant sale — {swept}", choices, owner: this);
    }

    /// <summary>
    /// Counts what a sweep would sell now. A stack of 20 at 5 gold and a single item at 12 give 2
    /// stacks, 21 units and a value of 112.
    /// </summary>
    private (int Stacks, long Units, long Value) Sweep(ItemCategory swept, ItemRarity rarity)
    {
        var (stacks, units, value) = (0, 0L, 0L);
        foreach (var (item, def) in Sellable(swept).Where(entry => entry.Def.Rarity == rarity))
        {
            var count = Math.Max(1, item.Quantity);
            (stacks, units, value) = (stacks + 1, units + count, value + count * UnitPrice(item, def));
        }
        return (stacks, units, value);
    }

    private void ConfirmSweep(ItemCategory swept, ItemRarity rarity)
    {
        // These totals are what the player agrees to. On confirming, the bag is counted again, and
        // the request goes out if stacks, units and value all still match; otherwise the question
        // returns with the new figures, or ends here if nothing is left.
        var asked = Sweep(swept, rarity);
        var (stacks, units, value) = asked;
        if (stacks == 0)
            return;
        var kind = swept switch
        {
            ItemCategory.Gear => "gear",
            ItemCategory.Use => "consumables",
            ItemCategory.Mats => "materials",
            ItemCategory.Boxes => "boxes",
            _ => "items",
        };
        var amount = stacks < units ? $" ({units} items)" : "";
        ui.Ask(
            $"Sell {stacks} {rarity} {kind}{amount} for {Gold(value)}?\n\n<size=15>Buy-back holds the last {GameConstants.BuyBackSlots} sales, so a long sweep can push the earliest ones off the shelf.</size>",
            "Sell all",
            () =>
            {
                // The server sells whatever is there by then.
                if (Sweep(swept, rarity) == asked)
                    boot.Services.InstantSell(swept, rarity);
                else
                    ConfirmSweep(swept, rarity);
            });
    }

    /// <summary>
    /// Takes the bag as it is at each call, which is what lets ConfirmSweep notice a change. The
    /// null test on def must stay first, since the conditions after it use def.
    /// </summary>
    private IEnumerable<(InventoryItemDto Item, ItemDef Def)> Sellable(ItemCategory within) =>
        from item in ui.ItemOrder.Sorted(boot.Bag.Items)
        let def = ItemCatalog.Get(item.DefId)
        where def != null && !item.Equipped && !boot.Bag.IsLocked(def, item) && ItemCatalog.InCategory(within, def)
            && ItemTag.Sellable(def, item.SellPriceOverride, item.TradableOverride)
        select (item, def);

    private static long UnitPrice(InventoryItemDto item, ItemDef def) => ItemTag.SellPrice(def, item.SellPriceOverride);

    private static string Gold(long amount) => $"{amount:N0} {GameConstants.CurrencyName}";
}
