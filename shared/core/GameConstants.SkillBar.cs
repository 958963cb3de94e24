/*
 * Writes and reads the text tokens that skill bar slots hold. Tests by prefix tell the kinds
 * apart, builders put the prefix in front, and readers cut it off again. A token that passes none
 * of the three tests is left to be a skill id, so no skill id may begin with one of the prefixes.
 * Test a token before reading it, because the readers cut by length alone.
 */
namespace Game.Shared;

// A slot of the skill bar holds one token: a skill id, or a prefix and the id of an item, preset or action.
public static partial class GameConstants
{
    public const int SkillBarSlots = 150;
    public const int SkillBarColumns = 10;
    public const string SkillBarItemPrefix = "item:";
    public const string SkillBarPresetPrefix = "preset:";
    public const string SkillBarActionPrefix = "action:";

    /// <summary>
    /// Action ids are bare here; ActionSlotToken makes this one "action:basic_attack".
    /// </summary>
    public const string ActionBasicAttack = "basic_attack";
    public const string ActionTargetClosest = "target_closest";
    public const string ActionSitStand = "sit_stand";
    public const string ActionRunWalk = "run_walk";
    public const string ActionTradeTarget = "trade_target";
    public const string ActionPartyInvite = "party_invite";
    public const string ActionFollowTarget = "follow_target";
    public const string ActionAssistTarget = "assist_target";
    public const string ActionFriendAdd = "friend_add";
    public const string ActionFriendRemove = "friend_remove";
    public const string ActionFriendList = "friend_list";
    public const string ActionPartyLeave = "party_leave";
    public const string ActionPartyKick = "party_kick";
    public const string ActionPartyLeader = "party_leader";
    public const string ActionWhisperTarget = "whisper_target";
    public const string ActionLike = "like_target";
    public const string ActionBlock = "block_target";
    public const string ActionUnblock = "unblock_target";
    public const string ActionUnequipAll = "unequip_all";

    public static bool IsItemSlot(string? id) => StartsWith(id, SkillBarItemPrefix);

    public static bool IsPresetSlot(string? id) => StartsWith(id, SkillBarPresetPrefix);

    public static bool IsActionSlot(string? id) => StartsWith(id, SkillBarActionPrefix);

    public static string ItemSlotToken(string defId) => SkillBarItemPrefix + defId;

    public static string PresetSlotToken(int slot) => SkillBarPresetPrefix + slot;

    public static string ActionSlotToken(string actionId) => SkillBarActionPrefix + actionId;

    /// <summary>
    /// Drops the first five characters unchecked: "item:ring" gives "ring", and a token shorter
    /// than the prefix throws.
    /// </summary>
    public static string ItemSlotDefId(string token) => token[SkillBarItemPrefix.Length..];

    public static string ActionSlotId(string token) => token[SkillBarActionPrefix.Length..];

    /// <summary>
    /// Null has no prefix, and case counts: "Item:ring" is not an item slot.
    /// </summary>
    private static bool StartsWith(string? id, string prefix) =>
        id is not null && id.StartsWith(prefix, StringComparison.Ordinal);
}
