/*
 * Lets staff look into the bags of players in the world, take from them and give to them, and
 * enchant their own items. Find looks the player up and reports a missing one, and items are named
 * by instance id.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What staff do with the items of others.</summary>
internal sealed class StaffItems(World world)
{
    public void ShowBag(Player staff, string name)
    {
        if (Find(staff, name) is { } other)
            staff.Tell(Pushes.AdminBag, BagOf(other));
    }

    /// <summary>Lets the staff member choose from the own bag.</summary>
    public void OfferGift(Player staff, string name)
    {
        if (Find(staff, name) is { } other)
            staff.Client?.Push(Pushes.AdminGivePicker, BagOf(other));
    }

    public void Take(Player staff, string name, Guid instanceId)
    {
        if (Find(staff, name) is not { } other)
            return;
        if (other.Bag.Find(instanceId) is { } item)
        {
            // The whole stack is removed and goes to nobody.
            other.Bag.Take(item, item.Quantity);
            other.GearChanged();
        }
        // Sent even if the item was already gone, so the staff member sees the bag as it is now.
        ShowBag(staff, name);
    }

    public void Give(Player staff, string name, Guid instanceId, int quantity)
    {
        if (Find(staff, name) is not { } other || other == staff || staff.Bag.Find(instanceId) is not { } item)
            return;
        // The other bag must accept the item before it leaves the staff member's, so a refusal
        // costs nothing.
        if (quantity < 1 || quantity > item.Quantity || !other.Bag.Accept(item, quantity))
        {
            staff.Say($"{other.Name} has no room for that.");
            return;
        }
        staff.Bag.Take(item, quantity);
        staff.GearChanged();
        other.GearChanged();
    }

    public void Enchant(Player staff, Guid instanceId, int value)
    {
        // Values outside the range are pulled to its ends, and the gear is refreshed only if the
        // enchantment was set.
        if (staff.Bag.SetEnchant(instanceId, Math.Clamp(value, 0, EnchantRules.MaxEnchant)))
            staff.GearChanged();
    }

    /// <summary>
    /// Tells the staff member when nobody is found, so callers need only stop on null.
    /// </summary>
    private Player? Find(Player staff, string name)
    {
        var found = world.FindPlayer(name);
        if (found == null)
            staff.Say($"{name} is not in the world.");
        return found;
    }

    private static AdminBagDto BagOf(Player player) => new(player.Name, player.Character.Gold, [.. player.Bag.Items]);
}
