namespace Game.Shared;

public sealed record QuestEntry(
    string Id,
    string Name,
    string Description,
    QuestAvailability State,
    string Status,
    string GiverName,
    string GiverLocation,
    int MinLevel,
    int MaxLevel, // 0 or less for no upper bound.
    bool Repeatable,
    bool Daily,
    bool CanComplete,
    int StepIndex, // Counted from 0.
    QuestStepDto[]? Steps,
    QuestGatherDto[]? Gathers,
    string RewardText,
    bool Tracked = false);

public sealed record QuestStepDto(
    string Text,
    string Location,
    int Counter,
    int Needed, // The count that ends the step.
    bool Done,
    bool Current);

/// <summary>An item that drops only while the quest runs.</summary>
public sealed record QuestGatherDto(
    string ItemName,
    string MobName,
    int Held,
    float DropChance, // A fraction; 1 for every kill.
    float RewardModifier); // The share of the creature's experience and gold that each item pays.
