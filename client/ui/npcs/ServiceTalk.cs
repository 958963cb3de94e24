using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Trade, storage, crafting and the SP bottle. Most open a window of their own.</summary>
internal static class ServiceTalk
{
    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        if (dialog.Shop is { Items: not null } shop)
        {
            page.Header(shop.Title is { Length: > 0 } ? Markup.Literal(shop.Title) : "Trade");
            page.Row("Buy — browse the vendor's wares", "Buy", () => ui.Find<VendorWindow>()?.Open(sellMode: false));
            page.Row("Sell — items from your bag", "Sell", () => ui.Find<VendorWindow>()?.Open(sellMode: true));
            page.Row("Buy back — items you recently sold", "Back", ui.Open<BuyBackWindow>);
        }
        if (dialog.Warehouse)
        {
            page.Header("Warehouse");
            page.Row("Open your warehouse — deposit / withdraw", "Open", () => ui.Find<WarehouseWindow>()?.Open());
        }
        if (dialog.CraftMaster is { } master)
        {
            page.Header("Master Crafter");
            if (master.IsCrafter)
            {
                page.Row("Your crafting points, respec, and forgetting recipes", "Points", () => ui.Find<CraftingWindow>()?.Open(CraftingWindow.AtMaster));
                page.Dim("Craft at the Anvil beside him.");
            }
            else
                page.Dim($"Finish his trial (level {Crafting.CrafterQuestLevel}) to become a crafter.");
        }
        if (dialog.Anvil)
        {
            page.Header("Anvil");
            if (ui.Boot.Craft.CanCraft)
                page.Row("Work at the anvil — craft, and see what you still need", "Craft", () => ui.Find<CraftingWindow>()?.Open(CraftingWindow.AtAnvil));
            else
                page.Dim($"Only a crafter can work here. The Master Crafter beside it gives the trial (level {Crafting.CrafterQuestLevel}).");
        }
        if (dialog.SpExchange is { } exchange)
            AddBottle(page, ui, exchange);
    }

    private static void AddBottle(TalkPage page, GameUi ui, SpExchangeInfo exchange)
    {
        var price = $"{exchange.SpCost:N0} SP + {exchange.GoldCost:N0} Gold";
        var wallet = $"You have {exchange.YourSp:N0} SP and {exchange.YourGold:N0} Gold.";
        page.Header("SP Bottle");
        if (exchange.CanAfford)
            page.Row(
                $"Seal {exchange.SpGranted:N0} SP into a bottle you can trade or sell\n<size=15>{price}. {wallet}</size>",
                "Buy",
                () => ui.Ask(
                    $"Trade {price} for one SP Bottle?\n\n<size=15>The bottle holds {exchange.SpGranted:N0} SP and can be traded or sold. Drinking it gives the SP back.</size>",
                    "Buy",
                    ui.Boot.Services.BuySpBottle));
        else
            page.Dim($"Costs {price} — you cannot afford it yet\n<size=15>{wallet}</size>");
    }
}
