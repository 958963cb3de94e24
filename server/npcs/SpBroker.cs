using Game.Shared;

namespace Game.Server;

/// <summary>Seals skill points into bottles that can be traded.</summary>
internal sealed class SpBroker(Conversations conversations)
{
    public static SpExchangeInfo Offer(Player player) => new(
        GameConstants.SpBottleSpCost, GameConstants.SpBottleGoldCost, GameConstants.SpBottleSpGranted,
        player.Character.SkillPoints, player.Character.Gold, CanAfford(player.Character));

    public void Sell(Player player, Guid npcId)
    {
        var character = player.Character;
        if (conversations.FindNear(player, npcId) is not { Def.Role: NpcRole.SpExchange } || !CanAfford(character) || !player.Bag.Add(ItemCatalog.SpBottle, 1))
        {
            player.Say("You cannot have a bottle now.");
            return;
        }
        character.SkillPoints -= GameConstants.SpBottleSpCost;
        character.Gold -= GameConstants.SpBottleGoldCost;
        player.News |= Subject.Gold | Subject.Inventory | Subject.Progress | Subject.Learned | Subject.Stats;
    }

    public static void Drink(Player player, int points)
    {
        player.Character.GainSkillPoints(points);
        player.News |= Subject.Progress | Subject.Learned | Subject.Stats;
    }

    private static bool CanAfford(Character character) =>
        character.SkillPoints >= GameConstants.SpBottleSpCost && character.Gold >= GameConstants.SpBottleGoldCost;
}
