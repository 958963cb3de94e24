/*
 * Pairs each message name with the one type it carries, so that code using a field gets both
 * together and the compiler checks the payload. The name travels as text, which makes the string,
 * not the field's name, what both sides must agree on. The names must stay distinct, because
 * several fields share a payload type. A payload type also has to be listed in WireTypes, since
 * WireJson resolves metadata only from there and serializing an unlisted type throws. The fields
 * are immutable and hold no connection state.
 */
namespace Game.Shared;

/// <summary>Everything that a server tells a client unasked: the name on the wire, and the one record that goes with it.</summary>
public static class Pushes
{
    // The world around the player.
    public static readonly Push<WorldSnapshot> Snapshot = new("Snapshot");
    public static readonly Push<SnapshotDelta> SnapshotDelta = new("SnapshotDelta");
    public static readonly Push<CombatEvent> Combat = new("Combat");
    /// <summary>
    /// CastInfo has no caster id, so this can only describe the receiver's own cast; casts of other
    /// entities go through MobCast.
    /// </summary>
    public static readonly Push<CastInfo> Cast = new("Cast");
    public static readonly Push<MobCastInfo> MobCast = new("MobCast");
    public static readonly Push<TotemList> Totems = new("Totems");
    public static readonly Push<TrapList> Traps = new("Traps");
    public static readonly Push<WhispList> Whisps = new("Whisps");
    public static readonly Push<AreaEffectEvent> AreaEffect = new("AreaEffect");
    /// <summary>
    /// Carries the same epoch and frozen hour that LoginResult already holds.
    /// </summary>
    public static readonly Push<ClockState> Clock = new("Clock");
    public static readonly Push<RegionNotice> Region = new("Region");
    /// <summary>
    /// The payload is a bare string, which meets the class constraint of Push; a value type such as
    /// int would need a record around it.
    /// </summary>
    public static readonly Push<string> Notice = new("Notice");

    // The player's own character.
    public static readonly Push<StatsUpdate> Stats = new("Stats");
    public static readonly Push<FavorUpdate> Favor = new("Favor");
    /// <summary>
    /// ExpToNext can be below 1, so check it before dividing Exp by it. With Exp 250 and ExpToNext
    /// 1000 the level is a quarter done.
    /// </summary>
    public static readonly Push<ProgressUpdate> Progress = new("Progress");
    public static readonly Push<GoldUpdate> Gold = new("Gold");
    public static readonly Push<SubclassListDto> Subclasses = new("Subclasses");
    public static readonly Push<PvpState> PvpState = new("PvpState");
    public static readonly Push<SelfStateDto> SelfState = new("SelfState");
    public static readonly Push<TitlesDto> Titles = new("Titles");
    /// <summary>
    /// Carries colour names, whereas CustomColor in Titles is RRGGBB; TitleCatalog.TryPaletteColor
    /// turns a name such as "gold" into F2D473.
    /// </summary>
    public static readonly Push<TitleColorOffer> TitleColors = new("TitleColors");
    public static readonly Push<SkillBarDto> SkillBar = new("SkillBar");
    public static readonly Push<LearnedSkills> Learned = new("Learned");
    public static readonly Push<BuffUpdate> Buffs = new("Buffs");
    public static readonly Push<CooldownUpdate> Cooldowns = new("Cooldowns");
    public static readonly Push<AutoHuntConfigDto> AutoConfig = new("AutoConfig");
    /// <summary>
    /// Status only, with the reuse times and remaining allowances; the settings travel separately
    /// as AutoConfig.
    /// </summary>
    public static readonly Push<AutoHuntStatus> AutoHunt = new("AutoHunt");

    // The target.
    public static readonly Push<AutoTargetUpdate> AutoTarget = new("AutoTarget");
    public static readonly Push<TargetBuffUpdate> TargetBuffs = new("TargetBuffs");
    public static readonly Push<TargetDetails> TargetDetails = new("TargetDetails");

    // Items, crafting and trade.
    public static readonly Push<InventoryUpdate> Inventory = new("Inventory");
    public static readonly Push<WarehouseUpdate> Warehouse = new("Warehouse");
    public static readonly Push<AccountWarehouseUpdate> AccountWarehouse = new("AccountWarehouse");
    public static readonly Push<BuyBackUpdate> BuyBack = new("BuyBack");
    public static readonly Push<RestoreUpdate> Restore = new("Restore");
    public static readonly Push<DropLookupResult> DropLookupResult = new("DropLookupResult");
    public static readonly Push<SelectionOffer> Selection = new("Selection");
    public static readonly Push<CraftingUpdate> Crafting = new("Crafting");
    public static readonly Push<TradeRequestNotice> TradeRequest = new("TradeRequest");
    public static readonly Push<TradeStateUpdate> Trade = new("Trade");

    // Conversations and quests.
    public static readonly Push<NpcDialog> Dialog = new("Dialog");
    public static readonly Push<QuestLog> QuestLog = new("QuestLog");
    public static readonly Push<QuestMarks> QuestMarks = new("QuestMarks");

    // Other players.
    public static readonly Push<ChatMessage> Chat = new("Chat");
    public static readonly Push<PartyUpdate> Party = new("Party");
    public static readonly Push<PartyInviteDto> PartyInvite = new("PartyInvite");
    public static readonly Push<PartyBuffInfo> PartyBuffInfo = new("PartyBuffInfo");
    public static readonly Push<ResurrectOffer> ResurrectOffer = new("ResurrectOffer");
    public static readonly Push<SocialOptionsUpdate> SocialOptions = new("SocialOptions");

    // Staff.
    public static readonly Push<DebugConfigDto> DebugConfig = new("DebugConfig");
    public static readonly Push<AdminWhoDto> AdminWho = new("AdminWho");
    public static readonly Push<AdminBagDto> AdminBag = new("AdminBag");
    /// <summary>
    /// Same payload type as AdminBag, so only the name tells the two apart.
    /// </summary>
    public static readonly Push<AdminBagDto> AdminGivePicker = new("AdminGivePicker");

    // The end of the connection, with the reason.
    public static readonly Push<string> ForceDisconnect = new("ForceDisconnect");
}
