/*
 * Runs a trade from request to exchange. Ask notes who asked whom, Answer turns that into a Deal,
 * and Offer, OfferGold and Ready change the player's own side of it. Any change to an offer passes
 * through Reconsider, which withdraws both agreements; once both sides are ready, Close checks
 * everything again and swaps the goods. Step must be called regularly to end trades that have
 * become impossible and to trim offers that no longer hold. Tell and the final End keep both
 * clients up to date.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Trades between two players. Everything changes hands at once when both have agreed to the same offers.</summary>
internal sealed class Barter(World world, Acquaintances acquaintances)
{
    /// <summary>
    /// A player is in one deal at most, as Answer refuses to open another for either of the two.
    /// </summary>
    private readonly List<Deal> deals = [];
    /// <summary>
    /// The key is the player who was asked, so each has one open request and a newer one replaces
    /// it.
    /// </summary>
    private readonly Dictionary<Player, Player> askers = []; // by whom they have asked

    private sealed class Side(Player player)
    {
        public Player Player { get; } = player;
        public InventoryItemDto[] Offer { get; set; } = []; // As the other one sees them, with the quantity that is offered.
        public long Gold { get; set; }
        public bool Ready { get; set; }
    }

    /// <summary>
    /// Of and Facing take for granted that the player is part of the deal; for a stranger Of would
    /// give the second side. Callers get the deal from DealOf first.
    /// </summary>
    private sealed record Deal(Side First, Side Second)
    {
        public bool Has(Player player) => First.Player == player || Second.Player == player;
        public Side Of(Player player) => First.Player == player ? First : Second;
        public Side Facing(Player player) => First.Player == player ? Second : First;
    }

    /// <summary>Goods have changed hands; the players are told of it once this has been dealt with.</summary>
    public event Action? Settled;

    public void Ask(Player player, Guid targetId)
    {
        // The other one must be in the world with a client connected, as the request is pushed
        // there.
        if (world.Find(targetId) is not Player { Client: { } client } other || other == player || other.DistanceTo(player) > GameConstants.TradeRange)
            player.Say("There is nobody near to trade with.");
        else if (acquaintances.Refuses(other, player, SocialOptions.DeclineTrades))
            player.Say($"{other.Name} does not trade.");
        else if (DealOf(player) != null || DealOf(other) != null)
            player.Say($"{(DealOf(player) != null ? "You are" : $"{other.Name} is")} trading already.");
        else
        {
            askers[other] = player;
            client.Push(Pushes.TradeRequest, new(player.Id, player.Name));
            player.Say($"You asked {other.Name} to trade.");
        }
    }

    public void Answer(Player player, bool accept)
    {
        // Removing the request first uses it up whatever the answer is. The rest is checked again
        // because the asker may have left or either may have begun another trade since.
        if (!askers.Remove(player, out var asker) || !world.Players.Contains(asker) || DealOf(asker) != null || DealOf(player) != null)
        {
            player.Say("Nobody is asking you to trade any more.");
            return;
        }
        // Accepting from too far away counts as declining.
        if (!accept || asker.DistanceTo(player) > GameConstants.TradeRange)
        {
            asker.Say($"{player.Name} does not want to trade.");
            return;
        }
        var deal = new Deal(new(asker), new(player));
        deals.Add(deal);
        Tell(deal);
    }

    public void Offer(Player player, TradeOfferEntry[] entries)
    {
        if (DealOf(player) is not { } deal)
            return;
        // Keyed by item, so the same stack cannot be offered twice: entries of 5 and then 30 for a
        // stack of 20 leave one offer of 20. Things that cannot be given are left out without a
        // word.
        var offer = new Dictionary<Guid, InventoryItemDto>();
        foreach (var entry in entries)
            if (player.Bag.Find(entry.InstanceId) is { } item && CanGive(player, item))
                offer[item.InstanceId] = item with { Quantity = Math.Clamp(entry.Quantity, 1, item.Quantity) };
        // The earlier offer stays in force, and Tell shows it to the clients again.
        if (offer.Count > GameConstants.TradeMaxOfferSlots)
        {
            player.Say($"You can offer {GameConstants.TradeMaxOfferSlots} things at a time.");
            Tell(deal);
            return;
        }
        deal.Of(player).Offer = [.. offer.Values];
        Reconsider(deal);
    }

    public void OfferGold(Player player, long gold)
    {
        if (DealOf(player) is not { } deal)
            return;
        // Held between nothing and what the player owns: with 300 gold, 500 becomes 300 and -5
        // becomes 0.
        deal.Of(player).Gold = Math.Clamp(gold, 0, player.Character.Gold);
        Reconsider(deal);
    }

    public void Ready(Player player)
    {
        if (DealOf(player) is not { } deal)
            return;
        deal.Of(player).Ready = true;
        if (deal.Facing(player).Ready)
            Close(deal);
        else
            Tell(deal);
    }

    public void Cancel(Player player) => End(player, $"{player.Name} ended the trade.");

    /// <summary>While both can still be told.</summary>
    public void Leave(Player player)
    {
        askers.Remove(player);
        End(player, $"{player.Name} has left. The trade has ended.");
    }

    /// <summary>Ends the trades of those who went away, and takes back what somebody no longer has, or has changed.</summary>
    public void Step()
    {
        // Backwards, because End removes the deal from this list.
        for (var i = deals.Count - 1; i >= 0; i--)
        {
            var deal = deals[i];
            var (first, second) = (deal.First, deal.Second);
            if (first.Player.Client == null || second.Player.Client == null || first.Player.Dead || second.Player.Dead
                || first.Player.DistanceTo(second.Player) > GameConstants.TradeRange)
                End(deal, "The trade has ended.");
            else if (Clean(first) | Clean(second))
                Reconsider(deal);
        }
    }

    private void End(Player player, string why)
    {
        if (DealOf(player) is { } deal)
            End(deal, why);
    }

    private Deal? DealOf(Player player) => deals.Find(deal => deal.Has(player));

    private static bool CanGive(Player player, InventoryItemDto item) =>
        !item.Equipped && !player.IsLocked(item) && ItemCatalog.Get(item.DefId) is { } def && !ItemCatalog.IsQuestItem(def) && ItemTag.Tradable(def, item.TradableOverride);

    /// <returns>Whether anything was taken back.</returns>
    private static bool Clean(Side side)
    {
        // The item must be unchanged in everything but its quantity, since the other player agreed
        // to what was shown. With 5 offered, a stack that grew from 20 to 25 stays, but one that
        // shrank to 4 is taken back whole.
        var left = Array.FindAll(side.Offer, offered => side.Player.Bag.Find(offered.InstanceId) is { } item
            && item.Quantity >= offered.Quantity && item with { Quantity = offered.Quantity } == offered && CanGive(side.Player, item));
        var anyGone = left.Length < side.Offer.Length;
        side.Offer = left;
        if (side.Gold <= side.Player.Character.Gold)
            return anyGone;
        // Gold is lowered rather than withdrawn: of 500 offered with 300 left, 300 stay, and it
        // counts as a change.
        side.Gold = side.Player.Character.Gold;
        return true;
    }

    // Nobody agrees to an offer that has changed since.
    private static void Reconsider(Deal deal)
    {
        deal.First.Ready = deal.Second.Ready = false;
        Tell(deal);
    }

    /// <summary>
    /// Nothing moves until all checks have passed, so a trade that fails here leaves both bags and
    /// purses as they were.
    /// </summary>
    private void Close(Deal deal)
    {
        var (first, second) = (deal.First, deal.Second);
        // The single bar runs both checks even if the first finds something, so both sides are
        // trimmed at once. When it gives false, each offered item is known to be in its bag, which
        // HasRoom and Take rely on.
        if (Clean(first) | Clean(second))
        {
            Reconsider(deal);
            return;
        }
        if (!HasRoom(first.Player, second, first) || !HasRoom(second.Player, first, second))
        {
            End(deal, "There is not enough room for everything.");
            return;
        }
        // Both sides give up their goods before either receives any, so what comes in cannot mix
        // with what is still to be taken out.
        var (fromFirst, fromSecond) = (Take(first), Take(second));
        Give(second.Player, fromFirst, first.Gold);
        Give(first.Player, fromSecond, second.Gold);
        Settled?.Invoke();
        End(deal, "The trade is done.");
    }

    /// <summary>
    /// Only stacks given away whole free a slot, and each thing received is counted as needing one.
    /// With 98 items, two whole stacks and half of a third given and four things received, 98 - 2 +
    /// 4 = 100 must fit.
    /// </summary>
    private static bool HasRoom(Player player, Side gets, Side gives) =>
        player.Bag.Items.Count - gives.Offer.Count(item => player.Bag.Find(item.InstanceId)!.Quantity == item.Quantity) + gets.Offer.Length <= GameConstants.InventorySize;

    /// <summary>
    /// Returns the offered copies, which carry the offered quantity and not that of the whole
    /// stack.
    /// </summary>
    private static InventoryItemDto[] Take(Side side)
    {
        var items = side.Offer;
        foreach (var item in items)
            side.Player.Bag.Take(side.Player.Bag.Find(item.InstanceId)!, item.Quantity);
        side.Player.Character.Gold -= side.Gold;
        return items;
    }

    private static void Give(Player player, InventoryItemDto[] items, long gold)
    {
        foreach (var item in items)
            player.Bag.Accept(item, item.Quantity);
        player.Character.Gold += gold;
        // Take marks nothing itself; as Close calls Give for both players, this also covers what
        // each has lost.
        player.News |= Subject.Inventory | Subject.Gold;
    }

    private void End(Deal deal, string why)
    {
        deals.Remove(deal);
        foreach (var side in (Side[])[deal.First, deal.Second])
        {
            side.Player.Say(why);
            // An inactive, empty trade tells the client that it is over; a player without a client
            // is skipped.
            side.Player.Client?.Push(Pushes.Trade, new(Active: false, "", [], [], false, false));
        }
    }

    private static void Tell(Deal deal)
    {
        // Each player gets the same deal seen from its own side, with its own offer first.
        foreach (var (mine, theirs) in new[] { (deal.First, deal.Second), (deal.Second, deal.First) })
            mine.Player.Client?.Push(Pushes.Trade, new(
                Active: true, theirs.Player.Name, mine.Offer, theirs.Offer, mine.Ready, theirs.Ready, mine.Gold, theirs.Gold));
    }
}
