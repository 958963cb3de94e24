namespace Game.Shared;

/// <summary>The service that an NPC offers.</summary>
public enum NpcRole
{
    QuestGiver = 0,
    ClassChange = 1,
    Vendor = 2,
    Teleporter = 3,
    Buffer = 4,
    SkillReset = 5,
    Warehouse = 6,
    CraftMaster = 7,
    SpExchange = 8,
    Anvil = 9,
}
