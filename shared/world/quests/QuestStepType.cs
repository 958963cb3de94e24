namespace Game.Shared;

/// <summary>What a step of a quest asks for.</summary>
public enum QuestStepType
{
    TalkTo = 0,
    KillMobs = 1,
    CollectItem = 2,
    ReachLevel = 3,
    DoAction = 4,
}
