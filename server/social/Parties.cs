/*
 * Keeps the parties of players: inviting, joining, leaving, leadership and the sharing of loot.
 * Invite only notes who asked whom, and Respond creates the party when the first guest accepts.
 * Leave is the one way out, also for Kick and for Step, which drops members who are gone from the
 * world and sends each party its state about once a second. Of finds a player's party by searching
 * the lists, and Led adds the check for the leader. Each member's Fellows points to the party's
 * own member list.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Players who go together. Everybody in a party sees how the others are.</summary>
internal sealed class Parties(World world, Acquaintances acquaintances)
{
    private const int MaxMembers = 9;
    /// <summary>
    /// One second in ticks, the pace at which Step sends out hit points and effects.
    /// </summary>
    private static readonly long TellEvery = World.Ticks(1);

    private readonly List<Party> parties = [];
    /// <summary>
    /// Keyed by the guest, so each guest has one open invitation, and the latest counts.
    /// </summary>
    private readonly Dictionary<Player, Player> inviters = [];   // by whom they have invited

    private sealed class Party(Player leader)
    {
        /// <summary>
        /// Kept in the order of joining, on which Leave relies for choosing a new leader.
        /// </summary>
        public List<Player> Members { get; } = [leader];
        public Player Leader { get; set; } = leader;
        public LootMode Loot { get; set; } = LootMode.Random;
        /// <summary>
        /// FinderAmong takes the remainder by the number of members near and then counts up: with
        /// three near, the turns 0, 1, 2, 3 pick places 0, 1, 2, 0.
        /// </summary>
        public uint Turn { get; set; } // Counts what has been shared in turn.
    }

    public void Invite(Player player, Player? guest)
    {
        var party = Of(player);
        if (guest is not { Client: { } client } || guest == player)
            player.Say("There is nobody to invite.");
        else if (acquaintances.Refuses(guest, player, SocialOptions.DeclineParty))
            player.Say($"{guest.Name} accepts no invitations.");
        else if (Of(guest) != null)
            player.Say($"{guest.Name} is in a party already.");
        else if (party != null && party.Leader != player)
            player.Say("Only the leader can invite.");
        else if (party?.Members.Count >= MaxMembers)
            player.Say("Your party is full.");
        else
        {
            // No party is made yet, so an invitation that is never answered leaves no party of one
            // behind.
            inviters[guest] = player;
            client.Push(Pushes.PartyInvite, new(player.Id, player.Name, party?.Loot ?? LootMode.Random));
            player.Say($"You invited {guest.Name} to a party.");
        }
    }

    public void Respond(Player guest, bool accept)
    {
        // The invitation is taken out before anything else is checked, so it can be answered only
        // once.
        if (!inviters.Remove(guest, out var host) || !world.Players.Contains(host))
        {
            guest.Say("Nobody is inviting you any more.");
            return;
        }
        if (!accept)
        {
            host.Say($"{guest.Name} declined.");
            return;
        }
        // Checked again because time has passed since the invitation: the guest may have joined
        // another party, or the host's may have filled up.
        if (Of(guest) != null || Of(host)?.Members.Count >= MaxMembers)
        {
            guest.Say(Of(guest) != null ? "You are in a party already." : $"The party of {host.Name} is full.");
            return;
        }
        if (Of(host) is not { } party)
        {
            parties.Add(party = new(host));
            // This is the list itself, not a copy, so later arrivals and departures show in
            // Fellows without setting it again. Keep changing this list rather than replacing it.
            host.Fellows = party.Members;
        }
        party.Members.Add(guest);
        guest.Fellows = party.Members;
        Say(party, $"{guest.Name} joined the party.");
        Tell(party);
    }

    public void Leave(Player player)
    {
        // An invitation still open for the player lapses too, even if it is in no party.
        inviters.Remove(player);
        if (Of(player) is not { } party)
            return;
        party.Members.Remove(player);
        player.Fellows = null;
        // The empty update tells the client that it has no party; the player is already off the
        // list and gets no further ones.
        player.Client?.Push(Pushes.Party, new([]));
        Say(party, $"{player.Name} left the party.");
        // New members are added at the end, so the first one left is the one who has been in the
        // party longest.
        if (party.Leader == player && party.Members.Count > 0)
            party.Leader = party.Members[0];
        if (party.Members.Count > 1)
        {
            Tell(party);
            return;
        }
        // One member is no party: when one of two leaves, the other is released as well and its
        // client cleared.
        parties.Remove(party);
        foreach (var last in party.Members)
        {
            last.Fellows = null;
            last.Client?.Push(Pushes.Party, new([]));
        }
    }

    public void Kick(Player leader, Guid memberId)
    {
        // Leaders cannot kick themselves. Anybody who is not the leader is told so by Led.
        if (Led(leader)?.Members.Find(member => member.Id == memberId) is { } member && member != leader)
            Leave(member);
    }

    public void ChangeLeader(Player leader, Guid memberId)
    {
        if (Led(leader) is not { } party || party.Members.Find(member => member.Id == memberId) is not { } next)
            return;
        party.Leader = next;
        Say(party, $"{next.Name} leads the party now.");
        Tell(party);
    }

    public void SetLoot(Player leader, LootMode mode)
    {
        // An enum can hold a number that has no name, and such a mode is turned away here.
        if (Led(leader) is not { } party || !Enum.IsDefined(mode))
            return;
        party.Loot = mode;
        Say(party, $"The party shares its loot differently now: {mode}.");
        Tell(party);
    }

    public void ExplainEffect(Player player, Guid memberId, string key)
    {
        // The regular updates carry effects with empty descriptions, so the text is looked up here
        // for the one effect asked about, if the member still has it.
        if (Of(player)?.Members.Find(member => member.Id == memberId) is { } member
            && Array.Find(member.Effects.ToBuffs(world.Tick), buff => buff.Key == key) is { } buff)
            player.Client?.Push(Pushes.PartyBuffInfo, new(memberId, key, buff.Description, buff.SecondsLeft));
    }

    /// <summary>The player and the members who are near enough to share what it gains.</summary>
    public List<Player> NearTo(Player player) =>
        Of(player)?.Members.FindAll(member => member == player || (!member.Dead && member.DistanceTo(player) <= GameConstants.SendRange)) ?? [player];

    /// <summary>Who gets one of the things that the killer's party finds.</summary>
    /// <param name="near">The killer and the members who share with it.</param>
    public Player FinderAmong(List<Player> near, Player killer) => Of(killer) is not { } party ? killer : party.Loot switch
    {
        LootMode.Random => near[world.Random.Next(near.Count)],
        LootMode.RoundRobin => near[(int)(party.Turn++ % near.Count)],
        LootMode.LeaderOnly when near.Contains(party.Leader) => party.Leader,
        _ => killer,
    };

    /// <summary>
    /// Includes the player itself if it is dead; without a party the list is empty.
    /// </summary>
    public List<Player> FallenNear(Player player, float radius) =>
        Of(player)?.Members.FindAll(member => member.Dead && member.DistanceTo(player) <= radius) ?? [];

    public Player? LeaderOf(Player player) => Of(player)?.Leader;

    /// <summary>A client that has just come knows nothing yet.</summary>
    public PartyUpdate For(Player player) => Of(player) is { } party ? Describe(party) : new([]);

    public void Step()
    {
        // Goes backwards because Leave may remove the party at this index, which then shifts only
        // parties that have been visited already.
        for (var i = parties.Count - 1; i >= 0; i--)
        {
            var party = parties[i];
            // Takes out one missing member per step; if several are gone, the following steps take
            // the others.
            if (party.Members.Find(member => !world.Players.Contains(member)) is { } gone)
                Leave(gone);
            else if (world.Tick % TellEvery == 0)
                Tell(party);
        }
    }

    private Party? Of(Player player) => parties.Find(party => party.Members.Contains(player));

    /// <summary>
    /// Returns null after telling the player why, so callers can simply stop.
    /// </summary>
    private Party? Led(Player leader)
    {
        if (Of(leader) is { } party && party.Leader == leader)
            return party;
        leader.Say("Only the leader of a party can do that.");
        return null;
    }

    private static void Say(Party party, string text)
    {
        foreach (var member in party.Members)
            member.Say(text);
    }

    private void Tell(Party party)
    {
        // Described once and sent to all, since every member sees the same state.
        var update = Describe(party);
        foreach (var member in party.Members)
            member.Client?.Push(Pushes.Party, update);
    }

    // What an effect does is told when somebody asks.
    private PartyUpdate Describe(Party party) => new(
    [
        .. party.Members.Select(member => new PartyMemberDto(
            member.Id, member.Name, member.Level, member.Character.BaseClass.ToString(), member.Hp, member.Stats.MaxHp, member.Mp, member.Stats.MaxMp,
            IsLeader: member == party.Leader,
            Status: member.HuntsOffline ? PartyMemberStatus.Auto : member.Client == null ? PartyMemberStatus.Offline : PartyMemberStatus.Online,
            Effects: [.. member.Effects.ToBuffs(world.Tick).Select(buff => buff with { Description = "" })])),
    ], party.Loot);
}
