using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The windows about items: what the player carries, and what is done with it.</summary>
internal static class ItemWindows
{
    public static void AddTo(GameUi ui)
    {
        ui.AddWindow(new BagWindow(ui));
        ui.AddWindow(new DialogWindow(ui));
        ui.AddWindow(new VendorWindow(ui));
        ui.AddWindow(new BuyBackWindow(ui));
        ui.AddWindow(new WarehouseWindow(ui));
        ui.AddWindow(new CraftingWindow(ui));
        ui.AddWindow(new TradeWindow(ui));
        ui.AddWindow(new RestoreWindow(ui.Boot.Bag, ui.Boot.Services, ui.Icons));
        ui.AddWindow(new DropSearchWindow(ui.Boot.Bag, ui.Boot.Items, ui.Icons));
        ui.AddWindow(new ItemDetailsWindow(ui));
        ui.AddWindow(new ChoiceWindow(ui));
        ui.AddWindow(new PickupFilterWindow(ui.Boot.Bag, ui.Boot.Items));

        ui.AdminEnchantBegan += ui.ItemHandling.ChooseForStaff;
        ui.BoxSelectionOffered += offer => OpenBox(ui, offer);
        ui.TitleColorOffered += offer => ChooseTitleColor(ui, offer);
    }

    private static void OpenBox(GameUi ui, SelectionOffer? offer)
    {
        if (offer?.Options is not { Length: > 0 } options)
            return;
        void Take(string[] ids) => ui.Boot.Items.SelectBoxItems(offer.BoxInstanceId, ids);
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
            ui.ShowSelection("Rune of Tincture", Array.ConvertAll(
                colors, color => new ChoiceWindow.Choice(Swatch(color), () => ui.Boot.TitleCommands.SetTitleColor(color))));
    }

    // The text as the server sent it, in the colour that the title would have.
    private static string Swatch(string color) => Markup.Colored(Markup.Literal(color), EntityColours.TitleOf(color.TrimStart('#')));
}
