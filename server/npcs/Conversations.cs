using Game.Shared;

namespace Game.Server;

/// <summary>What NPCs say and offer when they are spoken to.</summary>
internal sealed class Conversations(World world, Quests quests)
{
    // The client starts talking at the edge of the range, by positions that are a moment old.
    private const float Slack = 100;

    public void Talk(Player player, Guid npcId)
    {
        if (FindNear(player, npcId) is not { } npc)
        {
            player.Say("Nobody is close enough to talk to.");
            return;
        }
        quests.Talked(player, npc);
        Renew(player, npc);
    }

    /// <summary>Tells what the NPC says and offers now.</summary>
    public void Renew(Player player, Npc npc) => player.Tell(Pushes.Dialog, DialogOf(player, npc));

    /// <summary>Journal entries are changed anywhere; taking and handing in needs the NPC, whose dialog is then renewed.</summary>
    public void QuestAction(Player player, string action, string id, Guid npcId)
    {
        var npc = FindNear(player, npcId);
        if (action == "changeclass" && npc != null)
            Promotions.Take(player, npc.Def.Id, id);
        else
            quests.Act(player, action, id, npc);
        if (npc != null && action is "accept" or "complete" or "changeclass")
            Renew(player, npc);
    }

    public void ForgetSkill(Player player, Guid npcId, string? skillId)
    {
        if (FindNear(player, npcId) is not { Def.Role: NpcRole.SkillReset } npc)
        {
            player.Say("Nobody is close enough to make you forget.");
            return;
        }
        Learning.Forget(player, skillId);
        Renew(player, npc);
    }

    public Npc? FindNear(Player player, Guid npcId) =>
        !player.Dead && world.Find(npcId) is Npc npc && npc.DistanceTo(player) <= GameConstants.TalkRange + Slack ? npc : null;

    /// <summary>Whether somebody, or something, of a kind is in reach.</summary>
    public bool IsNear(Player player, NpcRole role)
    {
        foreach (var creature in world.Creatures)
            if (creature is Npc npc && npc.Def.Role == role && npc.DistanceTo(player) <= GameConstants.TalkRange + Slack)
                return true;
        return false;
    }

    private static NpcDialog DialogOf(Player player, Npc npc)
    {
        var (offered, turnable, inProgress) = QuestPages.Of(player, npc.Def.Id);
        return new(npc.Def.Name, npc.Def.Role.ToString(), offered, turnable, inProgress, Promotions.OfferedTo(player, npc.Def.Id),
            Shop: ShopCatalog.Get(npc.Def.Id) is { } shop ? ToInfo(shop) : null,
            Teleport: npc.Def.Role == NpcRole.Teleporter ? Gates.Offer(player, npc) : null,
            Buffer: npc.Def.Role == NpcRole.Buffer ? Blessings.OfferTo(player) : null,
            SpExchange: npc.Def.Role == NpcRole.SpExchange ? SpBroker.Offer(player) : null,
            SkillReset: npc.Def.Role == NpcRole.SkillReset ? Learning.ForgettableBy(player) : null,
            Subclass: npc.Def.Role == NpcRole.ClassChange ? Subclasses.OfferTo(player) : null,
            Warehouse: npc.Def.Role == NpcRole.Warehouse,
            CraftMaster: npc.Def.Role == NpcRole.CraftMaster ? new(Workshops.IsCrafter(player), player.Character.Crafts.Level) : null,
            Anvil: npc.Def.Role == NpcRole.Anvil);
    }

    private static ShopInfo ToInfo(ShopDef shop) => new(shop.Title,
        [.. shop.ItemIds.Select(ItemCatalog.Get).OfType<ItemDef>().Select(def => ToWare(shop, def))],
        shop.NpcId);

    private static ShopItemDto ToWare(ShopDef shop, ItemDef def) =>
        new(def.Id, def.Name, Math.Max(0, ItemCatalog.BuyPrice(def)), ItemCatalog.PlatinumPrice(def),
            ShopCatalog.ItemPrice(shop, def)?.Cost
                .Select(cost => new ItemCostDto(cost.ItemId, ItemCatalog.NameOf(cost.ItemId), cost.Qty))
                .ToArray());
}
