/*
 * Applies enchant and attribute scrolls to gear and breaks gear down into essence. Each method
 * first looks up the items through Find and checks the rules, and touches the bag only after that.
 * The odds and yields come from EnchantRules, AttributeSystem and Crafting, with the world's
 * random numbers; here the results are written into the bag and told to the player.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Scrolls that improve gear, and breaking gear into essence.</summary>
internal sealed class Smithy(World world)
{
    public void Enchant(Player player, Guid scrollId, Guid targetId)
    {
        if (!Find(player, scrollId, out var scroll, out var scrollDef) || !Find(player, targetId, out var item, out var def))
            return;
        // Checked before the scroll is taken, so a scroll that does not fit is not lost.
        if (!EnchantRules.CanEnchant(scrollDef, def, item.Enchant))
        {
            player.Say($"{scrollDef.Name} does not fit {def.Name}.");
            return;
        }
        // The scroll is spent whatever comes of the attempt.
        player.Bag.Take(scroll, 1);
        var (result, enchant) = EnchantRules.Attempt(item.Enchant, scrollDef.ScrollKind, world.Random);
        if (result == EnchantResult.Broke)
        {
            player.Bag.Take(item, item.Quantity);
            // This item was read before the attempt, so the yield follows the enchant it had when
            // it broke.
            if (Crafting.ShatterYield(def, item.Enchant) is { } rest)
                player.Bag.Add(rest.EssenceId, rest.Qty);
        }
        else
            player.Bag.SetEnchant(targetId, enchant);
        player.Say(result switch
        {
            EnchantResult.Success => $"{def.Name} is now +{enchant}.",
            EnchantResult.Broke => $"The enchant failed and {def.Name} is destroyed.",
            EnchantResult.Downgraded => $"The enchant failed: {def.Name} falls to +{enchant}.",
            _ => $"The enchant failed. {def.Name} stays +{enchant}.",
        });
        player.GearChanged();
    }

    public void Reroll(Player player, Guid scrollId, Guid targetId)
    {
        if (!Find(player, scrollId, out var scroll, out var scrollDef) || !Find(player, targetId, out var item, out var def) || !ItemCatalog.IsAttributeScroll(scrollDef))
            return;
        // Only the first attribute goes in, and SetAttribute replaces the whole list with the one
        // that comes out.
        var result = AttributeSystem.ApplyScroll(def, item.Attributes?.FirstOrDefault(), scrollDef.AttrScroll, world.Random);
        if (result.Ok)
        {
            // Unlike with enchanting, a scroll that is refused stays in the bag. The message is
            // told either way.
            player.Bag.Take(scroll, 1);
            player.Bag.SetAttribute(targetId, result.Attribute!);
            player.GearChanged();
        }
        player.Say(result.Message);
    }

    public static void BreakDown(Player player, Guid instanceId)
    {
        // Worn, locked, unknown and worthless items all get the same answer.
        if (!Find(player, instanceId, out var item, out var def) || item.Equipped || player.IsLocked(item) || Crafting.BreakYield(def) is not { } yield)
        {
            player.Say("That cannot be broken down.");
            return;
        }
        player.Bag.Take(item, 1);
        player.Bag.Add(yield.EssenceId, yield.Qty);
        // Worn items were refused above, so the sheet needs no refresh.
        player.News |= Subject.Inventory;
    }

    /// <summary>
    /// False if the item is not in the bag or its kind is unknown; item and def may then be null
    /// despite their types, so callers must stop.
    /// </summary>
    private static bool Find(Player player, Guid id, out InventoryItemDto item, out ItemDef def)
    {
        item = player.Bag.Find(id)!;
        def = ItemCatalog.Get(item?.DefId)!;
        return def != null;
    }
}
