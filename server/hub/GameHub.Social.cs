using Game.Shared;

namespace Game.Server;

// Chat, parties, titles and class slots.
internal sealed partial class GameHub
{
    public void Chat(string? text, ChatChannel channel, string? whisperTarget) =>
        Play(player => realm.Chat.Say(player, text, channel, whisperTarget));

    public void FriendCommand(string? action, string? name) => Missing("friend lists");
    public void BlockCommand(string? action, string? name) => Missing("block lists");
    public void Like(string? name) => Missing("likes");

    public void PartyInvite(Guid targetId) => Missing("parties");
    public void PartyInviteByName(string? name) => Missing("parties");
    public void PartyRespond(bool accept) => Missing("parties");
    public void PartyLeave() => Missing("parties");
    public void PartyKick(Guid targetId) => Missing("parties");
    public void PartyBuffInfo(Guid memberId, string? key) => Missing("parties");
    public void PartyChangeLeader(Guid targetId) => Missing("parties");
    public void PartySetLootMode(LootMode mode) => Missing("parties");

    public LeaderboardDto RequestLeaderboard(string? category) => new(category ?? "", []);
    public void SetTitle(string? category) => Missing("titles");
    public void SetCustomTitle(string? text) => Missing("titles");
    public void SetTitleColor(string? color) => Missing("titles");

    public void TakeSubclass(int thirdClassId) => Missing("subclasses");
    public void SwitchSubclass(int slot) => Missing("subclasses");
    public void BuySubclassTicket() => Missing("subclasses");
}
