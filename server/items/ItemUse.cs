/*
 * Carries out what a player does with an item in the bag, found by its instance id. Bag moves the
 * items, while this class checks whether the player may and passes on the consequences:
 * GearChanged after a change of what is worn, News flags after a removal, an order to Casting for
 * items with a skill. Thrown away items go to the Deleted shelf, from which Restore fetches them.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Wearing, drinking, reading and throwing away what is in the bag.</summary>
internal sealed class ItemUse(Casting casting)
{
    /// <summary>Puts an item on, or takes it off.</summary>
    /// <returns>Whether it is worn now.</returns>
    public bool Wear(Player player, Guid instanceId)
    {
        if (player.Dead)
            player.Say("You are dead.");
        // Bag.Wear stands last because it makes the change; it runs only when the other checks
        // have passed.
        if (player.Dead || player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def || !player.Bag.Wear(item, def))
            return false;
        player.GearChanged();
        // The bag replaced its entry with a changed copy, so this item still shows the state from
        // before.
        return !item.Equipped;
    }

    public void TakeAllOff(Player player)
    {
        player.Bag.TakeAllOff();
        player.GearChanged();
    }

    public void ChangeInto(Player player, int set)
    {
        if (player.Dead || !player.Character.GearSets.TryGetValue(set, out var pieces))
        {
            player.Say("Nothing is saved there yet.");
            return;
        }
        // Bag.Wear takes off what is already worn, so everything has to be off before the set goes
        // on.
        player.Bag.TakeAllOff();
        // Pieces that have left the bag since are skipped.
        foreach (var id in pieces)
            if (player.Bag.Find(id) is { Equipped: false } item && ItemCatalog.Get(item.DefId) is { } def)
                player.Bag.Wear(item, def);
        player.GearChanged();
    }

    /// <summary>
    /// Special items are matched by id first, then those with a skill. For a skill item nothing is
    /// taken from the bag here; its id goes along with the order.
    /// </summary>
    public void Use(Player player, Guid instanceId, Guid? targetId)
    {
        if (player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def)
            return;
        if (def.Id == ItemCatalog.SubclassTicket)
            Subclasses.UseTicket(player);
        else if (def.Id == ItemCatalog.TitleColorRune)
            player.Client?.Push(Pushes.TitleColors, new(TitleCatalog.PaletteNames().Split(", ")));
        else if (def.Id == ItemCatalog.FavorRestorePotion)
        {
            // A refused drink leaves the potion in the bag.
            if (!Favor.Drink(player))
                return;
            player.Bag.Take(def.Id, 1);
            player.News |= Subject.Inventory;
        }
        else if (SkillCatalog.Get(def.UseSkillId) is { } skill)
            casting.Order(player, skill, level: 1, targetId, def.Id);
        else
            player.Say($"{def.Name} cannot be used by itself.");
    }

    public void Remove(Player player, Guid instanceId, bool all, int quantity)
    {
        if (player.Bag.Find(instanceId) is not { } item || (!all && quantity < 1))
            return;
        if (item.Equipped || player.IsLocked(item) || !ItemTag.Deletable(ItemCatalog.Get(item.DefId)))
        {
            player.Say(item.Equipped ? "Take it off first." : player.IsLocked(item) ? "That is locked." : "That can't be deleted.");
            return;
        }
        // More than there is means all of it: 500 of a stack of 20 removes 20.
        var gone = all ? item.Quantity : Math.Min(quantity, item.Quantity);
        player.Bag.Take(item, gone);
        // The shelf needs the item with its old quantity. If 5 of 20 go, it sees that a rest keeps
        // the id and gives the 5 a new one. The price of 0 makes the return free.
        Shelf.Put(player.Character.Deleted, GameConstants.RestoreSlots, item, gone, unitPrice: 0);
        player.News |= Subject.Inventory | Subject.Storage;
    }

    public static void Restore(Player player, int index)
    {
        if (!Shelf.Return(player, player.Character.Deleted, index))
            player.Say("That cannot be brought back.");
    }
}
