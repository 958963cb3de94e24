using Game.Shared;

namespace Game.Client;

/// <summary>Through which quest the arrow on the ground leads: the one that the player chose, else the first that is tracked.</summary>
internal sealed class QuestGuide(TalkState talk)
{
    private string chosen = "";
    private bool off;

    /// <summary>Rises when the player chooses.</summary>
    public int Revision { get; private set; }

    /// <summary>None while the arrow is off or nothing is tracked. Asked every frame.</summary>
    public QuestEntry? Quest
    {
        get
        {
            if (off)
                return null;
            QuestEntry? first = null;
            foreach (var entry in talk.Quests?.Entries ?? [])
            {
                if (entry is not { Tracked: true, State: QuestAvailability.Active })
                    continue;
                if (entry.Id == chosen)
                    return entry;
                first ??= entry;
            }
            return first;
        }
    }

    /// <summary>Leads through this quest, or nowhere if it did so already.</summary>
    public void Switch(string questId)
    {
        off = Quest?.Id == questId;
        chosen = off ? "" : questId;
        Revision++;
    }

    public void Reset() => (chosen, off) = ("", false);
}
