using Game.Shared;

namespace Game.Server;

/// <summary>Buying from vendors and selling to them.</summary>
internal sealed class Trading(Conversations conversations)
{
    public void Buy(Player player, Guid npcId, string itemId, int quantity)
    {
        if (VendorNear(player, npcId) is not { } shop || !ShopCatalog.Sells(shop.NpcId, itemId) || ItemCatalog.Get(itemId) is not { } def || quantity < 1)
        {
            player.Say("That is not for sale here.");
            return;
        }
        if (ShopCatalog.ItemPriced(shop))
            BuyForItems(player, ShopCatalog.ItemPrice(shop, def), def, quantity);
        else if (ItemCatalog.BuyPrice(def) > 0)
            BuyForGold(player, def, quantity);
        else
            player.Say("That is not for sale here.");
    }

    public void Sell(Player player, Guid npcId, Guid instanceId, int quantity)
    {
        if (VendorNear(player, npcId) == null || player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def
            || quantity < 1 || !CanSell(player, item, def))
        {
            player.Say("Nobody here buys that.");
            return;
        }
        Sell(player, item, def, Math.Min(quantity, item.Quantity));
    }

    /// <summary>Everything of a category and rarity.</summary>
    public void SellAll(Player player, Guid npcId, ItemCategory category, ItemRarity rarity)
    {
        if (VendorNear(player, npcId) == null)
        {
            player.Say("No merchant is close enough.");
            return;
        }
        var before = player.Bag.Items.Count;
        foreach (var item in player.Bag.Items.ToArray())
            if (ItemCatalog.Get(item.DefId) is { } def && def.Rarity == rarity && ItemCatalog.InCategory(category, def) && CanSell(player, item, def))
                Sell(player, item, def, item.Quantity);
        if (player.Bag.Items.Count == before)
            player.Say("You have nothing of that kind to sell.");
    }

    public void BuyBack(Player player, Guid npcId, int index)
    {
        if (VendorNear(player, npcId) == null)
            player.Say("No merchant is close enough.");
        else if (!Shelf.Return(player, player.Character.Sold, index))
            player.Say("You cannot have that back: it is gone, too dear, or does not fit into your bag.");
    }

    private static bool CanSell(Player player, InventoryItemDto item, ItemDef def) =>
        !item.Equipped && !player.IsLocked(item) && ItemTag.Sellable(def, item.SellPriceOverride, item.TradableOverride);

    private static void Sell(Player player, InventoryItemDto item, ItemDef def, int quantity)
    {
        var price = ItemTag.SellPrice(def, item.SellPriceOverride);
        player.Bag.Take(item, quantity);
        player.Character.Gold += price * quantity;
        Shelf.Put(player.Character.Sold, GameConstants.BuyBackSlots, item, quantity, price);
        player.News |= Subject.Gold | Subject.Inventory | Subject.Storage;
    }

    private static void BuyForGold(Player player, ItemDef def, int quantity)
    {
        var price = (long)ItemCatalog.BuyPrice(def) * quantity;
        if (player.Character.Gold < price)
        {
            player.Say($"You need {price:N0} {GameConstants.CurrencyName} for that.");
            return;
        }
        if (!Receive(player, def, quantity))
            return;
        player.Character.Gold -= price;
        player.News |= Subject.Gold;
    }

    private static void BuyForItems(Player player, ShopRow? price, ItemDef def, int quantity)
    {
        if (price == null || price.Cost.Any(cost => player.Bag.Count(cost.ItemId) < (long)cost.Qty * quantity))
        {
            player.Say("You lack what it costs.");
            return;
        }
        if ((long)price.Gives * quantity > int.MaxValue || !Receive(player, def, price.Gives * quantity))
            return;
        foreach (var cost in price.Cost)
            player.Bag.Take(cost.ItemId, cost.Qty * quantity);
    }

    private static bool Receive(Player player, ItemDef def, int quantity)
    {
        if (!player.Bag.Add(def.Id, quantity))
        {
            player.Say("Your bag is full.");
            return false;
        }
        player.News |= Subject.Inventory;
        return true;
    }

    private ShopDef? VendorNear(Player player, Guid npcId) =>
        conversations.FindNear(player, npcId) is { } npc ? ShopCatalog.Get(npc.Def.Id) : null;
}
