/*
 * Moves whole stacks between the bag and a character's own warehouse or the one its account
 * shares. Both warehouses are plain lists, which BankOf wraps in a Bag so that the same rules for
 * stacks and room apply. Players have to be alive and near a keeper, as IsOpen checks; Deliver
 * works without either, on the character alone.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>The warehouses. Their keepers stand in the towns.</summary>
internal sealed class Storage(Conversations conversations)
{
    /// <summary>
    /// The content is not sent here: the flag makes News push it.
    /// </summary>
    public void Show(Player player)
    {
        if (IsOpen(player))
            player.News |= Subject.Storage;
    }

    /// <summary>Gives what must not be lost: with a full bag it waits in the warehouse.</summary>
    public static void Deliver(Character to, string itemId, int count)
    {
        // Add puts in all or nothing, so a delivery is never split between bag and warehouse.
        if (!new Bag(to.Items).Add(itemId, count))
            new Bag(to.Warehouse, GameConstants.WarehouseSize).Add(itemId, count);
    }

    public void Deposit(Player player, Guid instanceId, bool shared)
    {
        if (!IsOpen(player) || player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def)
            return;
        if (item.Equipped)
        {
            player.Say("Take it off first.");
            return;
        }
        var allowed = shared
            ? ItemTag.StorableAccount(def, item.CanStoreAccount, item.TradableOverride)
            : ItemTag.StorablePrivate(def, item.CanStorePrivate);
        if (player.IsLocked(item) || ItemCatalog.IsQuestItem(def) || !allowed)
        {
            player.Say("The keeper will not accept this.");
            return;
        }
        // Only a new kind in the shared warehouse costs something. A sword pays each time; potions
        // pay nothing if some of the same kind already lie there.
        var fee = shared && !player.Account.Warehouse.Exists(stored => def.IsStackable && stored.DefId == def.Id) ? GameConstants.AccountWarehouseSlotFee : 0;
        if (player.Character.Gold < fee)
            player.Say($"A new slot costs {fee:N0} {GameConstants.CurrencyName}.");
        else if (Move(player, player.Bag, BankOf(player, shared), item))
        {
            // Charged after the move, so a full warehouse costs nothing.
            player.Character.Gold -= fee;
            player.News |= Subject.Gold;
        }
    }

    public void Withdraw(Player player, Guid instanceId, bool shared)
    {
        var bank = BankOf(player, shared);
        if (IsOpen(player) && bank.Find(instanceId) is { } item)
            Move(player, bank, player.Bag, item);
    }

    private static bool Move(Player player, Bag from, Bag to, InventoryItemDto item)
    {
        // The target must accept before the source gives anything up, or a full target would lose
        // the item.
        if (!to.Accept(item, item.Quantity))
        {
            player.Say("There is no room for it.");
            return false;
        }
        from.Take(item, item.Quantity);
        player.News |= Subject.Inventory | Subject.Storage;
        return true;
    }

    private static Bag BankOf(Player player, bool shared) => shared
        ? new(player.Account.Warehouse, GameConstants.AccountWarehouseSize)
        : new(player.Character.Warehouse, GameConstants.WarehouseSize);

    /// <summary>
    /// Tells the player itself when the answer is no, so callers just return.
    /// </summary>
    private bool IsOpen(Player player)
    {
        if (!player.Dead && conversations.IsNear(player, NpcRole.Warehouse))
            return true;
        player.Say("No warehouse keeper is near.");
        return false;
    }
}
