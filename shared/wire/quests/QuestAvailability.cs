namespace Game.Shared;

/// <summary>The state of an entry of the quest journal.</summary>
public enum QuestAvailability
{
    Available = 0,
    Active = 1,
    Completed = 2,
    Locked = 3,
}
