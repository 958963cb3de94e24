namespace Game.Shared;

/// <summary>
/// Everything an NPC offers the player at this moment. A block that is present is a service on offer.
/// </summary>
public sealed record NpcDialog(
    string NpcName,
    string? NpcRole, // The name of an NpcRole, or empty.
    QuestSummary[]? Offered,
    QuestSummary[]? Turnable,
    QuestSummary[]? InProgress,
    ClassChangeOption[]? ClassChanges,
    ShopInfo? Shop = null,
    TeleportInfo? Teleport = null,
    SkillResetInfo? SkillReset = null,
    BufferInfo? Buffer = null,
    bool Warehouse = false,
    CraftMasterInfo? CraftMaster = null,
    SpExchangeInfo? SpExchange = null,
    SubclassOfferInfo? Subclass = null,
    bool Anvil = false);
