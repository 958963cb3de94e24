namespace Game.Client;

/// <summary>Says across the screen why something did not happen while the chat, which tells it too, is closed.</summary>
internal sealed class UnreadRefusals(ClientLog log, Window chat, Action<string> show)
{
    private int seenRevision = -1;
    private long seenSeq = -1;

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (seenRevision == log.Revision)
            return;
        seenRevision = log.Revision;
        var lines = log.Lines;
        for (var i = lines.Count - 1; i >= 0 && lines[i].Seq > seenSeq; i--)
            if (lines[i].Notice is { } notice)
            {
                if (!chat.Visible)
                    show(notice);
                break;
            }
        if (lines.Count > 0)
            seenSeq = lines[^1].Seq;
    }
}
