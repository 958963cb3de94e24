using Game.Engine;

namespace Game.Client;

/// <summary>
/// Shows the newest lines of the message log that it accepts. Only new lines become rows; all are made again when lines
/// were removed from the log.
/// </summary>
internal sealed class LogView
{
    public const int MostRows = 300;
    private const float GripWidth = 52;

    private readonly ClientLog log;
    private readonly Func<ClientLog.Tab, bool> accepts;
    private readonly Element content;
    private readonly ScrollView scroll;
    private int seenRevision = -1, seenClearing = -1;
    private long shownSeq = -1;

    public LogView(ClientLog log, Element parent, float top, Func<ClientLog.Tab, bool> accepts)
    {
        this.log = log;
        this.accepts = accepts;
        content = UiKit.ScrollArea(parent, out scroll);
        scroll.Stretch(10, top, GripWidth, 10);   // the newest line ends in front of the grip
        var bar = UiKit.VerticalScrollbar(parent, scroll, 0, top, 4, 44);
        bar.AnchorMin = Anchor.BottomRight;
        (bar.OffsetMin, bar.OffsetMax) = (new(-14, 44), new(-4, -top));
    }

    /// <summary>Forgets the rows; the next refresh makes those that are accepted now.</summary>
    public void Rebuild()
    {
        content.Clear();
        seenRevision = -1;
        shownSeq = -1;
    }

    /// <summary>Costs nothing while the log stands still. A hidden view catches up when it is shown again.</summary>
    public void Refresh()
    {
        if (seenRevision == log.Revision)
            return;
        if (seenClearing != log.ClearGeneration)
            Rebuild();
        seenRevision = log.Revision;
        seenClearing = log.ClearGeneration;
        var lines = log.Lines;
        var first = FirstNew(lines);
        for (var i = first; i < lines.Count; i++)
            if (accepts(lines[i].Where))
                content.Add(Row(lines[i]));
        if (lines.Count > 0)
            shownSeq = lines[^1].Seq;
        if (first == lines.Count)
            return;
        while (content.Children.Count > MostRows)
            content.Children[0].Destroy();
        scroll.ToBottom();
    }

    // Backwards from the newest line, until enough are found or the rest is shown already.
    private int FirstNew(IReadOnlyList<ClientLog.Line> lines)
    {
        var first = lines.Count;
        var count = 0;
        for (var i = lines.Count - 1; i >= 0 && lines[i].Seq > shownSeq && count < MostRows; i--)
        {
            if (!accepts(lines[i].Where))
                continue;
            first = i;
            count++;
        }
        return first;
    }

    // Players wrote it: no markup.
    private static Label Row(ClientLog.Line line) => new(line.Text, 15, line.Color) { RichText = false };
}
