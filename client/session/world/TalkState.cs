using Game.Shared;

namespace Game.Client;

/// <summary>Conversations with NPCs, and the quests they give.</summary>
internal sealed class TalkState
{
    public NpcDialog? Dialog { get; private set; }

    /// <summary>The NPC that was asked for the dialog; empty for none.</summary>
    public Guid NpcId { get; private set; }
    public bool IsOpen => NpcId != Guid.Empty;
    public QuestLog? Quests { get; private set; }
    public QuestMark[] Marks { get; private set; } = [];

    /// <summary>What another NPC offered no longer counts.</summary>
    public void Begin(Guid npcId)
    {
        if (NpcId != npcId)
            Dialog = null;
        NpcId = npcId;
    }

    public void Apply(NpcDialog? dialog) => Dialog = dialog;
    public void Apply(QuestLog? quests) => Quests = quests;
    public void Apply(QuestMarks? marks) => Marks = marks?.Marks ?? [];

    public void Close()
    {
        Dialog = null;
        NpcId = Guid.Empty;
    }
}
