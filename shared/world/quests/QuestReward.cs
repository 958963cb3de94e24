namespace Game.Shared;

/// <param name="ItemIds">One item for each entry: an id listed 50 times gives 50.</param>
/// <param name="RandomItemIds">One of these is given at random.</param>
/// <param name="RandomLabel">How the random item is described to the player.</param>
public sealed record QuestReward(
    int Exp = 0,
    int SkillPoints = 0,
    IReadOnlyList<string>? ItemIds = null,
    int Gold = 0,
    IReadOnlyList<string>? RandomItemIds = null,
    string? RandomLabel = null);
