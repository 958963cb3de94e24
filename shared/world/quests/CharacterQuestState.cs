namespace Game.Shared;

/// <summary>How far a character has come in a quest.</summary>
/// <param name="Tracked">The quest is pinned to the tracker.</param>
public sealed record CharacterQuestState(string QuestId, int StepIndex, int Counter, bool Completed, bool Tracked = false);
