namespace Game.Shared;

/// <summary>What an NPC means for the player's quests.</summary>
public enum QuestMarkState
{
    None = 0,
    Available = 1,
    InProgress = 2,
    ReadyToHandIn = 3,
}
