namespace Game.Shared;

/// <param name="PreClassChange">Offered only before the first class change.</param>
/// <param name="ForSecondClass">Offered only to this second class, and only before its third.</param>
/// <param name="MaxLevel">0 is no limit.</param>
/// <param name="AnyTownNpc">Every town's NPC of the same service offers and takes the quest.</param>
/// <param name="DailyGroup">Daily quests of one group share one turn a day.</param>
/// <param name="Guide">Given by the game itself, never offered by an NPC.</param>
public sealed record QuestDef(
    string Id,
    string Name,
    string Description,
    string OfferNpcId,
    IReadOnlyList<QuestStep> Steps,
    QuestReward Reward,
    int MinLevel = 1,
    string? RequiresQuestId = null,
    Race? ForRace = null,
    BaseClass? ForBaseClass = null,
    bool PreClassChange = false,
    int? ForSecondClass = null,
    int MaxLevel = 0,
    bool Daily = false,
    bool Repeatable = false,
    IReadOnlyList<QuestGather>? Gathers = null,
    bool AnyTownNpc = false,
    string? DailyGroup = null,
    bool Guide = false)
{
    public string DailyKey => DailyGroup ?? Id;

    public IReadOnlyList<QuestGather> GatherLines => Gathers ?? [];

    /// <summary>A standing order: whoever brings any of the goods is paid by the piece.</summary>
    public bool IsContract => GatherLines.Count > 0 && Steps is [{ Type: QuestStepType.TalkTo }];

    public bool GivenBy(string? npcId) => IsNpc(OfferNpcId, npcId);

    public bool StepTargetMatches(string? stepTargetId, string? npcId) => stepTargetId != null && IsNpc(stepTargetId, npcId);

    public bool LevelInRange(int level) => level >= MinLevel && (MaxLevel < 1 || level <= MaxLevel);

    private bool IsNpc(string wanted, string? npcId) =>
        AnyTownNpc ? WorldMap.IsSameService(wanted, npcId) : wanted == npcId;
}
