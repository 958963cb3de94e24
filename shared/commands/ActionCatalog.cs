/*
 * Holds the fixed table of skill-bar actions and finds an entry by its id or by the token stored
 * in a slot. An entry is only data: its texts, what must be targeted and the chat command that
 * does the same; nothing here carries an action out. A token goes through FromToken, which lets
 * GameConstants decide whether it names an action and cut out the id, then through Get to the
 * dictionary ById. That dictionary is filled from All once, when the class is first used.
 */
namespace Game.Shared;

/// <summary>The built-in actions of the skill bar, in the order in which they are offered.</summary>
public static class ActionCatalog
{
    /// <summary>
    /// The arguments are positional, so an action that has a command but no target must still spell
    /// out ActionNeeds.Nothing to reach the last one, as "Friend List" does for "/flist". Ids must
    /// be distinct, because ById is keyed by them. Replacing an element at run time would not reach
    /// ById, which keeps the entry it was built with.
    /// </summary>
    public static readonly ActionDef[] All =
    [
        new(GameConstants.ActionBasicAttack, "Attack", "⚔",
            "Basic-attack your current target.",
            ActionNeeds.EnemyTarget),
        new(GameConstants.ActionTargetClosest, "Target Closest", "🎯",
            "Select the nearest enemy. Press again to step to the next-nearest, so you can flick between the two in front of you. Search radius is set in Settings."),
        new(GameConstants.ActionSitStand, "Sit / Stand", "🪑",
            "Toggle sitting. Sitting boosts regen but you can't move, and standing up after a hit takes a moment."),
        new(GameConstants.ActionRunWalk, "Run / Walk", "🏃",
            "Toggle walking. Walking is slower but regenerates faster."),
        new(GameConstants.ActionTradeTarget, "Trade", "🤝",
            "Ask the targeted player to trade.",
            ActionNeeds.PlayerTarget),
        new(GameConstants.ActionPartyInvite, "Invite to Party", "👥",
            "Invite the targeted player to your party.",
            ActionNeeds.PlayerTarget, "/ptinv <name>"),
        new(GameConstants.ActionFollowTarget, "Follow", "👣",
            "Walk after the targeted player until you move or they leave.",
            ActionNeeds.PlayerTarget),
        new(GameConstants.ActionAssistTarget, "Assist", "🫱",
            "Attack whatever the targeted player is attacking.",
            ActionNeeds.PlayerTarget),
        new(GameConstants.ActionFriendAdd, "Add Friend", "➕",
            "Send the targeted player a friend request. Friendship is MUTUAL: until they add you back you are only [pending] and neither of you sees the other's comings and goings.",
            ActionNeeds.PlayerTarget, "/fadd <name>"),
        new(GameConstants.ActionFriendRemove, "Remove Friend", "➖",
            "Remove the targeted player from your friend list.",
            ActionNeeds.PlayerTarget, "/frem <name>"),
        new(GameConstants.ActionFriendList, "Friend List", "📖",
            "Show your friends and which of them are online.",
            ActionNeeds.Nothing, "/flist"),
        new(GameConstants.ActionPartyLeave, "Leave Party", "🚪",
            "Leave your current party.",
            ActionNeeds.Nothing, "/ptleave"),
        new(GameConstants.ActionPartyKick, "Kick from Party", "👢",
            "Remove the targeted player from the party. Leader only.",
            ActionNeeds.PlayerTarget, "/ptkick <name>"),
        new(GameConstants.ActionPartyLeader, "Pass Leadership", "👑",
            "Make the targeted party member the leader. Leader only, and it cannot be undone by you.",
            ActionNeeds.PlayerTarget, "/ptcl <name>"),
        new(GameConstants.ActionWhisperTarget, "Whisper", "✉",
            "Start a whisper to the targeted player: the command box is filled in with their name and you type the message.",
            ActionNeeds.PlayerTarget, "/w <name> <message>"),
        new(GameConstants.ActionLike, "Like", "👍",
            "Give the targeted player +1 charisma from your daily budget (20/day). Their reputation grants an exp/sp bonus and ranks on the charisma board.",
            ActionNeeds.PlayerTarget, "/like <name>"),
        new(GameConstants.ActionBlock, "Block", "🚫",
            "Ignore the targeted player — you stop seeing their chat (whisper / world / local). They are not told.",
            ActionNeeds.PlayerTarget, "/block <name>"),
        new(GameConstants.ActionUnblock, "Unblock", "🔊",
            "Stop ignoring the targeted player.",
            ActionNeeds.PlayerTarget, "/unblock <name>"),
        new(GameConstants.ActionUnequipAll, "Unequip All", "🧺",
            "Take off everything you are wearing, in one tap. The same as the button in the bag."),
    ];

    /// <summary>
    /// Must stay below All: static fields are set in the order of the text, and above it All would
    /// still be null. A duplicate id makes ToDictionary throw, and then each use of the class fails
    /// with a TypeInitializationException. Ids match by exact case.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, ActionDef> ById = All.ToDictionary(action => action.Id, StringComparer.Ordinal);

    /// <summary>
    /// The null check comes first because a dictionary lookup throws on a null key. An unknown id
    /// also gives null, so callers can't tell the two apart.
    /// </summary>
    public static ActionDef? Get(string? id) => id == null ? null : ById.GetValueOrDefault(id);

    /// <summary>The action of a slot; null for a skill, an item or a preset.</summary>
    public static ActionDef? FromToken(string? token) =>
        GameConstants.IsActionSlot(token) ? Get(GameConstants.ActionSlotId(token!)) : null;
}
