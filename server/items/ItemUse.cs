using Game.Shared;

namespace Game.Server;

/// <summary>Wearing, drinking, reading and throwing away what is in the bag.</summary>
internal sealed class ItemUse(Casting casting)
{
    public void Wear(Player player, Guid instanceId)
    {
        if (player.Dead || player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def || !player.Bag.Wear(item, def))
            return;
        GearChanged(player);
    }

    public void TakeAllOff(Player player)
    {
        player.Bag.TakeAllOff();
        GearChanged(player);
    }

    public void Use(Player player, Guid instanceId, Guid? targetId)
    {
        if (player.Bag.Find(instanceId) is not { } item || ItemCatalog.Get(item.DefId) is not { } def)
            return;
        if (SkillCatalog.Get(def.UseSkillId) is { } skill)
            casting.Order(player, skill, level: 1, targetId, def.Id);
        else
            player.Say($"Nothing happens: the local server does not know what {def.Name} does.");
    }

    public void Remove(Player player, Guid instanceId, bool all, int quantity)
    {
        if (player.Bag.Find(instanceId) is not { Equipped: false } item || (!all && quantity < 1))
            return;
        player.Bag.Take(item, all ? item.Quantity : quantity);
        player.News |= Subject.Inventory;
    }

    private static void GearChanged(Player player)
    {
        player.RefreshSheet();
        player.News |= Subject.Inventory;
    }
}
