/*
 * Sends chat, friend, party, title and subclass requests over the link. Nearly everything is
 * one-way; the leaderboard is the exception and comes back as the call's own result. Players are
 * addressed by name in the friend, block and like calls, and mostly by entity id in the party
 * calls.
 */
using Game.Shared;

namespace Game.Client;

// Chat, party, titles and class slots.
internal sealed partial class NetworkChannel
{
    /// <summary>
    /// The hub method gets three arguments whatever the channel; whisperTarget is passed on as null
    /// when there is none. The channel goes as its enum number.
    /// </summary>
    public Task ChatAsync(string text, ChatChannel channel, string? whisperTarget) =>
        link.SendAsync("Chat", text, (int)channel, whisperTarget);

    public Task FriendCommandAsync(string action, string name) => link.SendAsync("FriendCommand", action, name);
    public Task BlockCommandAsync(string action, string name) => link.SendAsync("BlockCommand", action, name);
    public Task LikeAsync(string? name) => link.SendAsync("Like", name);

    public Task PartyInviteAsync(Guid targetId) => link.SendAsync("PartyInvite", targetId);
    /// <summary>
    /// Takes a name where PartyInviteAsync needs a Guid, so it also serves a caller that holds no
    /// entity id.
    /// </summary>
    public Task PartyInviteByNameAsync(string name) => link.SendAsync("PartyInviteByName", name);
    public Task PartyRespondAsync(bool accept) => link.SendAsync("PartyRespond", accept);
    public Task PartyLeaveAsync() => link.SendAsync("PartyLeave");
    public Task PartyKickAsync(Guid targetId) => link.SendAsync("PartyKick", targetId);
    public Task PartyBuffInfoAsync(Guid memberId, string key) => link.SendAsync("PartyBuffInfo", memberId, key);
    public Task PartyChangeLeaderAsync(Guid targetId) => link.SendAsync("PartyChangeLeader", targetId);
    public Task PartySetLootModeAsync(LootMode mode) => link.SendAsync("PartySetLootMode", (int)mode);

    /// <summary>
    /// The answer may be null, so the caller has to check it before reading the board.
    /// </summary>
    public Task<LeaderboardDto?> RequestLeaderboardAsync(string category) => link.InvokeAsync<LeaderboardDto?>("RequestLeaderboard", category);
    /// <summary>
    /// A null category is turned into an empty string, so the hub method receives a string in
    /// either case. The two title calls below do the same.
    /// </summary>
    public Task SetTitleAsync(string? category) => link.SendAsync("SetTitle", category ?? "");
    public Task SetCustomTitleAsync(string? text) => link.SendAsync("SetCustomTitle", text ?? "");
    public Task SetTitleColorAsync(string? color) => link.SendAsync("SetTitleColor", color ?? "");

    public Task TakeSubclassAsync(int thirdClassId) => link.SendAsync("TakeSubclass", thirdClassId);
    public Task SwitchSubclassAsync(int slot) => link.SendAsync("SwitchSubclass", slot);
    public Task BuySubclassTicketAsync() => link.SendAsync("BuySubclassTicket");
}
