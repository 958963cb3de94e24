/*
 * Condenses a quest to its current step for NpcDialog and QuestLog; QuestEntry lists the steps in
 * full.
 */
namespace Game.Shared;

public sealed record QuestSummary(
    string Id,
    string Name,
    string Description,
    string CurrentStepText,
    int StepIndex,
    int StepCount,
    int Counter,
    int CounterNeeded,
    bool Completed,
    bool CanComplete,
    string Location = "",
    bool Tracked = false);
