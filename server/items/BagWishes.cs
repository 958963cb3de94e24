/*
 * Changes the wishes kept on the character and flags them for the client or for saving. Locks and
 * pickup thresholds are stored here and go out with the inventory. LeavesBehind reads the
 * thresholds back, and saved gear is a list of item ids to be put on again later.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What a player asks for the bag: locks, what not to pick up, and gear to change into.</summary>
internal static class BagWishes
{
    private const int GearSets = 3;

    /// <param name="key">The id of a stackable kind, or that of another item.</param>
    public static void Lock(Player player, string? key, bool locked)
    {
        // Guid.ToString gives lower case, so the key has to be lower case to match an item's id.
        key = key?.ToLowerInvariant() ?? "";
        if (!locked)
            player.Character.LockedItems.Remove(key);
        else if (player.Bag.Items.Any(item => item.DefId == key || item.InstanceId.ToString() == key))
            player.Character.LockedItems.Add(key);
        // Set even if nothing matched, so the client gets the true locks back.
        player.News |= Subject.Inventory;
    }

    public static void SetPickupFilter(Player player, int category, int lowest)
    {
        var place = ItemCatalog.PickupCategoryIndex((ItemCategory)category);
        if (place < 0 || !Enum.IsDefined((ItemRarity)lowest))
            return;
        player.Character.PickupMinRarity[place] = lowest;
        player.News |= Subject.Inventory;
    }

    /// <summary>
    /// The threshold itself is still picked up: with 2 set, rarities 0 and 1 stay behind and 2 does
    /// not. Unknown items give false.
    /// </summary>
    public static bool LeavesBehind(Player player, string itemId)
    {
        var def = ItemCatalog.Get(itemId);
        var place = ItemCatalog.PickupCategoryIndex(ItemCatalog.CategoryOf(def));
        return def != null && place >= 0 && (int)def.Rarity < player.Character.PickupMinRarity[place];
    }

    public static void SaveGear(Player player, int set)
    {
        if (set is < 0 or >= GearSets)
            return;
        // Replaces the whole set; with nothing worn it becomes an empty one.
        player.Character.GearSets[set] = [.. player.Bag.Worn.Select(worn => worn.Item.InstanceId)];
        player.Unsaved = true;
        player.Say($"What you wear is now preset {(char)('A' + set)}.");
    }
}
