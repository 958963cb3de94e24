using Game.Shared;

namespace Game.Server;

/// <summary>An item that left the bag and can come back.</summary>
/// <param name="Index">Names it to the client.</param>
internal sealed record ShelvedItem(int Index, InventoryItemDto Item, long UnitPrice);

/// <summary>Keeps the last few items that were sold, or thrown away.</summary>
internal static class Shelf
{
    public static void Put(List<ShelvedItem> shelf, int size, InventoryItemDto item, int quantity, long unitPrice)
    {
        // What is left of a stack keeps its id.
        var own = quantity < item.Quantity ? item with { InstanceId = Guid.NewGuid() } : item;
        shelf.Add(new(shelf.Count == 0 ? 0 : shelf[^1].Index + 1, own with { Quantity = quantity }, unitPrice));
        if (shelf.Count > size)
            shelf.RemoveAt(0);
    }

    /// <summary>Gives an item back for its price.</summary>
    public static bool Return(Player player, List<ShelvedItem> shelf, int index)
    {
        if (shelf.Find(entry => entry.Index == index) is not { } entry)
            return false;
        var price = entry.UnitPrice * entry.Item.Quantity;
        if (player.Character.Gold < price || !player.Bag.Accept(entry.Item, entry.Item.Quantity))
            return false;
        player.Character.Gold -= price;
        shelf.Remove(entry);
        player.News |= Subject.Gold | Subject.Inventory | Subject.Storage;
        return true;
    }

    public static BuyBackEntryDto[] Describe(List<ShelvedItem> shelf) =>
    [
        .. shelf.Select(entry => new BuyBackEntryDto(
            entry.Index, entry.Item.DefId, ItemCatalog.NameOf(entry.Item.DefId), entry.Item.Quantity, entry.Item.Enchant, entry.UnitPrice)),
    ];
}
