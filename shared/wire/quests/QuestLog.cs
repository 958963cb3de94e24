namespace Game.Shared;

/// <summary>The player's whole quest journal.</summary>
public sealed record QuestLog(
    QuestSummary[]? Active,
    string[]? Completed, // Quest ids.
    QuestEntry[]? Entries);
