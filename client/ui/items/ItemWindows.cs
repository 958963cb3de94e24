using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The windows about items: what the player carries, and what is done with it.</summary>
internal static class ItemWindows
{
    public static void AddTo(GameUi ui)
    {
        Add(new BagWindow(ui));
        Add(new DialogWindow(ui));
        Add(new VendorWindow(ui));
        Add(new BuyBackWindow(ui));
        Add(new WarehouseWindow(ui));
        Add(new CraftingWindow(ui));
        Add(new TradeWindow(ui));
        Add(new RestoreWindow(ui));
        Add(new DropSearchWindow(ui));
        Add(new ItemDetailsWindow(ui));
        Add(new ChoiceWindow(ui));
        Add(new PickupFilterWindow(ui.Boot));

        // They often lie on top of each other, and are full of text.
        void Add(Window window) => UiKit.MakeOpaque(ui.AddWindow(window));

        ui.AdminEnchantBegan += ui.ItemHandling.ChooseForStaff;
        ui.BoxSelectionOffered += offer => OpenBox(ui, offer);
        ui.TitleColorOffered += offer => ChooseTitleColor(ui, offer);
    }

    private static void OpenBox(GameUi ui, SelectionOffer? offer)
    {
        if (offer?.Options is not { Length: > 0 } options)
            return;
        void Take(string[] ids) => ui.Boot.SelectBoxItems(offer.BoxInstanceId, ids);
        var choices = Array.ConvertAll(options, option =>
        {
            var def = ItemCatalog.Get(option.ItemId);
            var name = Markup.Literal(option.Name);
            return new ChoiceWindow.Choice(def == null ? name : ItemLook.Coloured(name, def.Rarity), () => Take([option.ItemId]), option.ItemId, def);
        });
        if (offer.PickCount > 1)
            ui.Find<ChoiceWindow>()?.AskForSeveral(Markup.Literal(offer.BoxName), offer.PickCount, choices, Take);
        else
            ui.ShowSelection(Markup.Literal(offer.BoxName), choices);
    }

    private static void ChooseTitleColor(GameUi ui, TitleColorOffer? offer)
    {
        if (offer?.Colors is { Length: > 0 } colors)
            ui.ShowSelection("Rune of Tincture", Array.ConvertAll(colors, color => new ChoiceWindow.Choice(Swatch(color), () => ui.Boot.SetTitleColor(color))));
    }

    // The text as the server sent it, in its colour where it is one.
    private static string Swatch(string color) =>
        Color.TryParseHex(color.TrimStart('#'), out var shown) ? Markup.Colored(Markup.Literal(color), shown) : Markup.Literal(color);
}
