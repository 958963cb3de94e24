namespace Game.Shared;

/// <summary>What a <see cref="QuestStepType.DoAction"/> step can ask for.</summary>
public static class QuestActions
{
    public const string OpenBox = "open_box";
    public const string EquipItem = "equip_item";
    public const string UseSkill = "use_skill";
    public const string AutoHunt = "auto_hunt";
    public const string Teleport = "teleport";
    public const string AssignBar = "assign_bar";
    public const string LearnRecipe = "learn_recipe";
}

public sealed record QuestItemNeed(string ItemId, int Count);

/// <param name="TargetId">The NPC, mob, item or action, by the type of the step.</param>
/// <param name="Count">Kills, items, times, or the level to reach.</param>
/// <param name="MinLevel">The lowest level at which the mob is hunted; 0 leaves that end open.</param>
/// <param name="MaxLevel">The highest such level; 0 leaves that end open.</param>
/// <param name="SupplyItemIds">Items that the step hands to the player.</param>
/// <param name="PaidAtHandIn">Whether the counted items are taken from the player at the end.</param>
public sealed record QuestStep(
    QuestStepType Type,
    string Text,
    string? TargetId = "",
    int Count = 1,
    int MinLevel = 0,
    int MaxLevel = 0,
    IReadOnlyList<string>? SupplyItemIds = null,
    bool PaidAtHandIn = true,
    IReadOnlyList<QuestItemNeed>? Items = null);
