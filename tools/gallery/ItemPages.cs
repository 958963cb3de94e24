using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>The windows about items and the talk with NPCs, with a bag from the middle of the game.</summary>
internal static class ItemPages
{
    public static readonly Dictionary<string, Action<App>> All = new()
    {
        ["bag"] = With((ui, _) => ui.OpenWindow(ui.Find("Bag"))),
        ["bag-equipment"] = With((ui, _) =>
        {
            ui.OpenWindow(ui.Find("Bag"));
            ui.Find("Bag")!.Updated += ClickOnce(ui, "Equip");
        }),
        ["item"] = With((ui, evening) => ui.OpenItemDetails(Item(evening, SampleBag.Sword))),
        ["item-compare"] = With((ui, evening) =>
        {
            ui.OpenItemDetails(Item(evening, SampleBag.Ring));
            ui.Find("ItemDetails")!.Updated += ClickOnce(ui, "Compare");
        }),
        ["enchant"] = With((ui, evening) => ui.ItemHandling.ChooseScroll(Item(evening, SampleBag.Sword), ItemCatalog.Get("sword1h_t40")!, attribute: false)),
        ["box"] = With((_, evening) => evening.Push("Selection", new SelectionOffer(SampleBag.Ring, "Box of Blessing Scrolls", [.. BoxCatalog.Get("box_buff_scrolls")!.Entries.Select(entry => new SelectionOption(entry.ItemId, ItemCatalog.Get(entry.ItemId)!.Name))], 10))),
        ["pickup"] = With((ui, _) => ui.OpenWindow(ui.Find("PickupFilter"))),
        ["vendor"] = With((ui, evening) => Trade(ui, evening, "merchant_potions", sell: false)),
        ["vendor-gear"] = With((ui, evening) => Trade(ui, evening, "merchant_gear", sell: false)),
        ["vendor-essence"] = With((ui, evening) => Trade(ui, evening, "merchant_essence", sell: false)),
        ["vendor-sell"] = With((ui, evening) => Trade(ui, evening, "merchant_potions", sell: true)),
        ["talk"] = With((_, evening) => SampleBag.MeetMaster(evening)),
        ["talk-vendor"] = With((_, evening) => SampleBag.MeetVendor(evening)),
        ["talk-travel"] = With((_, evening) => SampleBag.MeetGatekeeper(evening)),
    };

    private static Action<App> With(Action<GameUi, SampleEvening> open) => CharacterPages.With((ui, evening) =>
    {
        SampleBag.Tell(evening);
        evening.Boot.Main(() => open(ui, evening));   // after the bag has arrived
    });

    private static InventoryItemDto Item(SampleEvening evening, Guid id) => Array.Find(SampleBag.Items(), item => item.InstanceId == id)!;

    private static void Trade(GameUi ui, SampleEvening evening, string shop, bool sell)
    {
        SampleBag.MeetVendor(evening, shop);
        ui.Find("Dialog")!.Updated += ClickOnce(ui, sell ? "Sell" : "Buy");
    }

    private static Action ClickOnce(GameUi ui, string label)
    {
        var done = false;
        return () =>
        {
            if (!done && Find(ui.World, label) is { } button)
            {
                done = true;
                button.Press();
            }
        };
    }

    private static Button? Find(Element branch, string label)
    {
        if (!branch.Visible)
            return null;
        if (branch is Button button && button.FindInChildren<Label>()?.Text == label)
            return button;
        return branch.Children.Select(child => Find(child, label)).FirstOrDefault(found => found != null);
    }
}
