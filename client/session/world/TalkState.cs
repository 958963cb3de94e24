using Game.Shared;

namespace Game.Client;

/// <summary>Conversations with NPCs, and the quests they give.</summary>
internal sealed class TalkState
{
    private string? left;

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

    public void Apply(NpcDialog? dialog)
    {
        // The NPC answers what was chosen last, but the player has walked away meanwhile.
        if (!IsOpen && left != null && dialog?.NpcName == left)
            return;
        Dialog = dialog;
    }

    public void Apply(QuestLog? quests) => Quests = quests;
    public void Apply(QuestMarks? marks) => Marks = marks?.Marks ?? [];

    /// <summary>Nobody can be dealt with who is gone. After a restart of the server the same NPC is another entity.</summary>
    public void Follow(IEntityManager entities)
    {
        if (IsOpen && !entities.States.ContainsKey(NpcId))
            Close();
    }

    public void Close()
    {
        left = Dialog?.NpcName ?? left;
        Dialog = null;
        NpcId = Guid.Empty;
    }
}
