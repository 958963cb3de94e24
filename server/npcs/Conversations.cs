using Game.Shared;

namespace Game.Server;

/// <summary>What NPCs say and offer when they are spoken to.</summary>
internal sealed class Conversations(World world)
{
    // The client starts talking at the edge of the range, by positions that are a moment old.
    private const float Slack = 100;

    public void Talk(Player player, Guid npcId)
    {
        if (FindNear(player, npcId) is { } npc)
            player.Client?.Push("Dialog", DialogOf(player, npc));
        else
            player.Say("Nobody is close enough to talk to.");
    }

    public Npc? FindNear(Player player, Guid npcId) =>
        !player.Dead && world.Find(npcId) is Npc npc && npc.DistanceTo(player) <= GameConstants.TalkRange + Slack ? npc : null;

    private static NpcDialog DialogOf(Player player, Npc npc) =>
        new(npc.Def.Name, npc.Def.Role.ToString(), Offered: [], Turnable: [], InProgress: [], ClassChanges: [],
            Shop: ShopCatalog.Get(npc.Def.Id) is { } shop ? ToInfo(shop) : null,
            Teleport: npc.Def.Role == NpcRole.Teleporter ? Gates.Offer(player, npc) : null,
            Buffer: npc.Def.Role == NpcRole.Buffer ? Blessings.Offer : null);

    private static ShopInfo ToInfo(ShopDef shop) => new(shop.Title,
        [.. shop.ItemIds.Select(ItemCatalog.Get).OfType<ItemDef>().Select(def => ToWare(shop, def))],
        shop.NpcId);

    private static ShopItemDto ToWare(ShopDef shop, ItemDef def) =>
        new(def.Id, def.Name, Math.Max(0, ItemCatalog.BuyPrice(def)), ItemCatalog.PlatinumPrice(def),
            ShopCatalog.ItemPrice(shop, def)?.Cost
                .Select(cost => new ItemCostDto(cost.ItemId, ItemCatalog.Get(cost.ItemId)?.Name ?? cost.ItemId, cost.Qty))
                .ToArray());
}
