using Game.Shared;

namespace Game.Server;

// Chat, parties, titles and class slots.
internal sealed partial class GameHub
{
    public void Chat(string? text, ChatChannel channel, string? whisperTarget) =>
        Play(player => realm.Chat.Say(player, text, channel, whisperTarget));

    public void FriendCommand(string? action, string? name) => Play(player => realm.Acquaintances.Friend(player, action ?? "", name ?? ""));
    public void BlockCommand(string? action, string? name) => Play(player => realm.Acquaintances.Block(player, action ?? "", name ?? ""));
    public void Like(string? name) => Play(player => realm.Likes.Give(player, name ?? ""));

    public void PartyInvite(Guid targetId) => Play(player => realm.Parties.Invite(player, realm.World.Find(targetId) as Player));
    public void PartyInviteByName(string? name) => Play(player => realm.Parties.Invite(player, realm.World.FindPlayer(name ?? "")));
    public void PartyRespond(bool accept) => Play(player => realm.Parties.Respond(player, accept));
    public void PartyLeave() => Play(realm.Parties.Leave);
    public void PartyKick(Guid targetId) => Play(player => realm.Parties.Kick(player, targetId));
    public void PartyBuffInfo(Guid memberId, string? key) => Play(player => realm.Parties.ExplainEffect(player, memberId, key ?? ""));
    public void PartyChangeLeader(Guid targetId) => Play(player => realm.Parties.ChangeLeader(player, targetId));
    public void PartySetLootMode(LootMode mode) => Play(player => realm.Parties.SetLoot(player, mode));

    public LeaderboardDto RequestLeaderboard(string? category)
    {
        lock (realm.World.Gate)
            return realm.Ranks.Board(category);
    }

    public void SetTitle(string? category) => Play(player => realm.Ranks.Wear(player, category ?? ""));
    public void SetCustomTitle(string? text) => Play(player => realm.Ranks.Write(player, text ?? ""));
    public void SetTitleColor(string? color) => Play(player => realm.Ranks.Paint(player, color ?? ""));

    public void TakeSubclass(int thirdClassId) => Play(player => Subclasses.Take(player, thirdClassId));
    public void SwitchSubclass(int slot) => Play(player => ClassChanges.Switch(player, slot));
    public void BuySubclassTicket() => Play(Subclasses.BuyTicket);
}
