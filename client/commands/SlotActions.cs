/*
 * Runs a built-in skill bar action by picking a case from its id and handing the work to the class
 * that owns it. Actions aimed at somebody pass through WithTarget, which supplies the target's id,
 * or WithPlayer, which supplies a player's name; both log a warning and do nothing else when there
 * is none. The sit and walk toggles choose their new state from the mirrored one.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The built-in actions of the skill bar.</summary>
internal sealed class SlotActions(
    Session session, PlayerMirror mirror, Targeting targeting, Movement movement, PartyCommands party,
    ServiceCommands services, ChatCommands chat, ItemCommands items)
{
    public void Run(ActionDef action)
    {
        switch (action.Id)
        {
            case GameConstants.ActionBasicAttack:
                WithTarget("No target.", targeting.AttackOrFollow);
                break;
            case GameConstants.ActionTargetClosest:
                targeting.TargetClosest();
                break;
            case GameConstants.ActionSitStand:
                // Standing up leads to Running whatever came before: a walking character that sits
                // and then stands runs.
                movement.SetMoveState(MoveState == MoveState.Sitting ? MoveState.Running : MoveState.Sitting);
                break;
            case GameConstants.ActionRunWalk:
                // Without this test the toggle below would turn Sitting into Walking, and so make
                // the character stand up.
                if (MoveState == MoveState.Sitting)
                    session.Log.Warn("Stand up first — walk/run only changes speed while standing.");
                else
                    movement.SetMoveState(MoveState == MoveState.Walking ? MoveState.Running : MoveState.Walking);
                break;
            case GameConstants.ActionTradeTarget:
                WithTarget("Target a player to trade.", id => services.Trade(net => net.TradeRequestAsync(id), "request"));
                break;
            case GameConstants.ActionPartyInvite:
                WithTarget("Target a player to invite.", party.PartyInvite);
                break;
            case GameConstants.ActionFollowTarget:
                // The lambda is needed because Follow takes a Guid?, and such a method cannot be
                // passed directly as an Action<Guid>.
                WithTarget("Target a player to follow.", id => targeting.Follow(id));
                break;
            case GameConstants.ActionAssistTarget:
                WithTarget("Target a player to assist.", targeting.Assist);
                break;
            case GameConstants.ActionFriendAdd:
                WithPlayer("Target a player to add as a friend.", name => chat.FriendCommand("add", name));
                break;
            case GameConstants.ActionFriendRemove:
                WithPlayer("Target a player to remove from your friends.", name => chat.FriendCommand("remove", name));
                break;
            case GameConstants.ActionFriendList:
                // Listing concerns no particular friend, so the name is empty and no target is
                // needed.
                chat.FriendCommand("list", "");
                break;
            case GameConstants.ActionPartyLeave:
                party.PartyLeave();
                break;
            case GameConstants.ActionPartyKick:
                WithTarget("Target a party member to remove.", party.PartyKick);
                break;
            case GameConstants.ActionPartyLeader:
                WithTarget("Target a party member to pass leadership to.", party.PartyChangeLeader);
                break;
            case GameConstants.ActionWhisperTarget:
                WithPlayer("Target a player to whisper.", chat.ComposeWhisper);
                break;
            case GameConstants.ActionLike:
                WithPlayer("Target a player to like.", chat.Like);
                break;
            case GameConstants.ActionBlock:
                WithPlayer("Target a player to block.", name => chat.BlockCommand("block", name));
                break;
            case GameConstants.ActionUnblock:
                WithPlayer("Target a player to unblock.", name => chat.BlockCommand("unblock", name));
                break;
            case GameConstants.ActionUnequipAll:
                items.UnequipAll();
                break;
            default:
                // Reached by an id without a case above; the player sees the action's name, not
                // its id.
                session.Log.Warn($"{action.Name} isn't available on the phone yet.");
                break;
        }
    }

    /// <summary>
    /// Until the character's stats are there it counts as running, so a first sit/stand asks for
    /// Sitting and a first run/walk for Walking.
    /// </summary>
    private MoveState MoveState => mirror.Character.Stats?.MoveState ?? MoveState.Running;

    private void WithTarget(string otherwise, Action<Guid> act)
    {
        // The id is taken once, so the test and the action concern the same target. It may belong
        // to any kind of entity, not just a player.
        if (mirror.Target.TargetId is { } id)
            act(id);
        else
            session.Log.Warn(otherwise);
    }

    private void WithPlayer(string otherwise, Action<string> act)
    {
        // The name is null for a mob, for the player's own character and for an entity that is not
        // in the scene, so each of these ends in the warning.
        if (targeting.TargetPlayerName() is { } name)
            act(name);
        else
            session.Log.Warn(otherwise);
    }
}
