/*
 * Sends the player's party orders to the server. Invitations to others go out only in the world;
 * answers and all other orders use the private Send, which works in every phase.
 */
using Game.Shared;

namespace Game.Client;

internal sealed class PartyCommands(CommandFrame frame, SocialState social)
{
    public void PartyInvite(Guid targetId) => frame.SendInWorld("Invite: ", net => net.PartyInviteAsync(targetId));

    public void PartyInviteByName(string? name)
    {
        // Blank names are dropped, and others are trimmed before they are sent.
        if (!string.IsNullOrWhiteSpace(name))
            frame.SendInWorld("Invite: ", net => net.PartyInviteByNameAsync(name.Trim()));
    }

    public void AnswerPartyInvite(bool accept)
    {
        // Cleared before the answer is sent, so the invitation does not come back if sending
        // fails.
        social.PendingInvite = null;
        Send(net => net.PartyRespondAsync(accept));
    }

    public void PartyLeave() => Send(net => net.PartyLeaveAsync());
    public void PartyKick(Guid targetId) => Send(net => net.PartyKickAsync(targetId));
    public void PartyChangeLeader(Guid targetId) => Send(net => net.PartyChangeLeaderAsync(targetId));
    public void PartySetLoot(LootMode mode) => Send(net => net.PartySetLootModeAsync(mode));
    public void RequestPartyBuffInfo(Guid memberId, string key) => Send(net => net.PartyBuffInfoAsync(memberId, key));

    // The party outlives a stay in the world.
    private void Send(Func<NetworkChannel, Task> call) => frame.Send("Party: ", call);
}
