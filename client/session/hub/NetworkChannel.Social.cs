using Game.Shared;

namespace Game.Client;

// Chat, party, titles and class slots.
internal sealed partial class NetworkChannel
{
    public Task ChatAsync(string text, ChatChannel channel, string? whisperTarget) =>
        Link.SendAsync("Chat", text, (int)channel, whisperTarget);

    public Task FriendCommandAsync(string action, string name) => Link.SendAsync("FriendCommand", action, name);
    public Task BlockCommandAsync(string action, string name) => Link.SendAsync("BlockCommand", action, name);
    public Task LikeAsync(string? name) => Link.SendAsync("Like", name);

    public Task PartyInviteAsync(Guid targetId) => Link.SendAsync("PartyInvite", targetId);
    public Task PartyInviteByNameAsync(string name) => Link.SendAsync("PartyInviteByName", name);
    public Task PartyRespondAsync(bool accept) => Link.SendAsync("PartyRespond", accept);
    public Task PartyLeaveAsync() => Link.SendAsync("PartyLeave");
    public Task PartyKickAsync(Guid targetId) => Link.SendAsync("PartyKick", targetId);
    public Task PartyBuffInfoAsync(Guid memberId, string key) => Link.SendAsync("PartyBuffInfo", memberId, key);
    public Task PartyChangeLeaderAsync(Guid targetId) => Link.SendAsync("PartyChangeLeader", targetId);
    public Task PartySetLootModeAsync(LootMode mode) => Link.SendAsync("PartySetLootMode", (int)mode);

    public Task<LeaderboardDto?> RequestLeaderboardAsync(string category) => Link.InvokeAsync<LeaderboardDto?>("RequestLeaderboard", category);
    public Task SetTitleAsync(string? category) => Link.SendAsync("SetTitle", category ?? "");
    public Task SetCustomTitleAsync(string? text) => Link.SendAsync("SetCustomTitle", text ?? "");
    public Task SetTitleColorAsync(string? color) => Link.SendAsync("SetTitleColor", color ?? "");

    public Task TakeSubclassAsync(int thirdClassId) => Link.SendAsync("TakeSubclass", thirdClassId);
    public Task SwitchSubclassAsync(int slot) => Link.SendAsync("SwitchSubclass", slot);
    public Task BuySubclassTicketAsync() => Link.SendAsync("BuySubclassTicket");
}
