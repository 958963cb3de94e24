/*
 * Maps page names to actions that set up an App with one item window or NPC talk open. Each entry
 * goes through With, which builds on CharacterPages, sends the sample bag and then runs the
 * entry's own step on the main queue. Steps push made-up server messages, open windows, or both.
 * Where a page lies behind a button, ClickOnce hooks the window's Updated event and presses the
 * button as soon as it is found.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>The windows about items and the talk with NPCs, with a bag from the middle of the game.</summary>
internal static class ItemPages
{
    /// <summary>
    /// Building this table opens nothing; an entry does its work when its action is called with an
    /// App.
    /// </summary>
    public static readonly Dictionary<string, Action<App>> All = new()
    {
        ["bag"] = With((ui, _) => ui.OpenWindow(ui.Find("Bag"))),
        ["bag-equipment"] = With((ui, _) =>
        {
            ui.OpenWindow(ui.Find("Bag"));
            // The button may not be there yet right after opening, so the press waits for an
            // update in which it is found.
            ui.Find("Bag")!.Updated += ClickOnce(ui, "Equip");
        }),
        ["item"] = With((ui, evening) => ui.OpenItemDetails(Item(evening, SampleBag.Sword))),
        ["item-compare"] = With((ui, evening) =>
        {
            ui.OpenItemDetails(Item(evening, SampleBag.Ring));
            ui.Find("ItemDetails")!.Updated += ClickOnce(ui, "Compare");
        }),
        ["enchant"] = With((ui, evening) => ui.ItemHandling.ChooseScroll(Item(evening, SampleBag.Sword), ItemCatalog.Get("sword1h_t40")!, attribute: false)),
        ["box"] = With((_, evening) => evening.Push(Pushes.Selection, new SelectionOffer(SampleBag.Ring, "Box of Blessing Scrolls", [.. BoxCatalog.Get("box_buff_scrolls")!.Entries.Select(entry => new SelectionOption(entry.ItemId, ItemCatalog.Get(entry.ItemId)!.Name))], 10))),
        ["pickup"] = With((ui, _) => ui.OpenWindow(ui.Find("PickupFilter"))),
        ["vendor"] = With((ui, evening) => Trade(ui, evening, "merchant_potions", sell: false)),
        ["vendor-gear"] = With((ui, evening) => Trade(ui, evening, "merchant_gear", sell: false)),
        ["vendor-essence"] = With((ui, evening) => Trade(ui, evening, "merchant_essence", sell: false)),
        ["vendor-sell"] = With((ui, evening) => Trade(ui, evening, "merchant_potions", sell: true)),
        ["warehouse"] = With((ui, evening) =>
        {
            // The contents are pushed before the window opens, so that it has something to show.
            evening.Push(Pushes.Warehouse, new WarehouseUpdate([.. SampleBag.Items().Take(9)]));
            ui.Find<WarehouseWindow>()!.Open();
        }),
        ["buy-back"] = With((ui, evening) =>
        {
            // The talk comes first because the Back button is pressed from the updates of its
            // Dialog window.
            SampleBag.MeetVendor(evening);
            evening.Push(Pushes.BuyBack, new BuyBackUpdate([new(0, "potion_minor", "Healing Potion", 50, 0, 15), new(1, "sword1h_t40", "Darksteel Blade", 1, 4, 1_900_000), new(2, "helm_t20", "Electrum Helm", 1, 0, 41_000)]));
            ui.Find("Dialog")!.Updated += ClickOnce(ui, "Back");
        }),
        ["restore"] = With((ui, evening) =>
        {
            evening.Push(Pushes.Restore, new RestoreUpdate([new(0, "potion_minor", "Healing Potion", 50, 0, 0), new(1, "sword1h_t40", "Darksteel Blade", 1, 4, 0)]));
            ui.OpenWindow(ui.Find("Restore"));
        }),
        ["trade"] = With((ui, evening) => ui.OnTradeState(new(true, "Rowan", [.. SampleBag.Items().TakeLast(3)], [.. SampleBag.Items().Take(2)], false, true, 25_000, 1_000_000))),
        ["drops"] = With((ui, _) => ui.OpenWindow(ui.Find("DropSearch"))),
        ["drops-found"] = With((ui, evening) =>
        {
            ui.OpenWindow(ui.Find("DropSearch"));
            // Without a label the first visible row is pressed. That press sends a lookup, so the
            // last recorded call holds the item asked for, and the made-up answer is pushed for
            // that item.
            ui.Find("DropSearch")!.Updated += ClickOnce<ItemRow>(ui, _ => evening.Push(Pushes.DropLookupResult, SampleBag.DropsOf(evening.Link.Calls.Last().Args[0] as string ?? "")));
        }),
        ["crafting"] = With((ui, evening) => Craft(ui, evening, CraftingWindow.Everywhere, "")),
        ["crafting-materials"] = With((ui, evening) => Craft(ui, evening, CraftingWindow.Everywhere, "Mats")),
        ["crafting-points"] = With((ui, evening) => Craft(ui, evening, CraftingWindow.AtMaster, "Points")),
        ["talk"] = With((_, evening) => SampleBag.MeetMaster(evening)),
        ["talk-vendor"] = With((_, evening) => SampleBag.MeetVendor(evening)),
        ["talk-travel"] = With((_, evening) => SampleBag.MeetGatekeeper(evening)),
    };

    private static Action<App> With(Action<GameUi, SampleEvening> open) => CharacterPages.With((ui, evening) =>
    {
        SampleBag.Tell(evening);
        evening.Boot.Main(() => open(ui, evening));   // after the bag has arrived
    });

    /// <summary>
    /// The id must be one from the sample bag: a missing item would come back as null despite the
    /// type.
    /// </summary>
    private static InventoryItemDto Item(SampleEvening evening, Guid id) => Array.Find(SampleBag.Items(), item => item.InstanceId == id)!;

    private static void Trade(GameUi ui, SampleEvening evening, string shop, bool sell)
    {
        // Meeting the vendor brings up the Dialog window whose updates the next line hooks.
        SampleBag.MeetVendor(evening, shop);
        ui.Find("Dialog")!.Updated += ClickOnce(ui, sell ? "Sell" : "Buy");
    }

    private static void Craft(GameUi ui, SampleEvening evening, CraftingWindow.Tab[] pages, string page)
    {
        // AtMaster follows from the number of tabs: a single tab means the talk with the master,
        // more mean crafting anywhere.
        evening.Push(Pushes.Crafting, new CraftingUpdate(
            true, ["craft_sword1h_t40:100", "craft_ring_t40:100", "craft_heavy_t76:40", "craft_potion_greater", .. RecipeCatalog.All.Where(recipe => !recipe.IsGear).Select(recipe => recipe.Id).Take(6)],
            35_000, [0, 3, 2, 0, 1, 0], FreePoints: 2, Respecs: 1, Slots: 25, AtMaster: pages.Length == 1, AtAnvil: true));
        ui.Find<CraftingWindow>()!.Open(pages);
        // An empty page name leaves the window on the tab it opens with.
        if (page.Length > 0)
            ui.Find("Crafting")!.Updated += ClickOnce(ui, page);
    }

    private static Action ClickOnce(GameUi ui, string label) => ClickOnce<Button>(ui, _ => { }, label);

    /// <summary>
    /// Returns a handler with its own done flag. It stays subscribed after the press and does
    /// nothing from then on.
    /// </summary>
    private static Action ClickOnce<T>(GameUi ui, Action<T> then, string? label = null) where T : Button
    {
        var done = false;
        return () =>
        {
            // The search covers the whole interface, not just the hooked window, so a label that
            // occurs twice presses the first one in tree order.
            if (done || Find<T>(ui.World, label) is not { } button)
                return;
            // Set before the press, so an update caused by the press cannot press again.
            done = true;
            button.Press();
            then(button);
        };
    }

    /// <summary>
    /// Searches depth first and stops at the first match. A hidden element rules out its whole
    /// branch.
    /// </summary>
    private static T? Find<T>(Element branch, string? label) where T : Button
    {
        if (!branch.Visible)
            return null;
        // The label must match exactly, so "Buy" does not find a button that reads "Buy back".
        // With no label, the first button of type T is taken.
        if (branch is T button && (label == null || button.FindInChildren<Label>()?.Text == label))
            return button;
        return branch.Children.Select(child => Find<T>(child, label)).FirstOrDefault(found => found != null);
    }
}
