using Game.Engine;

namespace Game.Client;

/// <summary>The open windows in the order in which the back key closes them, the last one first.</summary>
internal sealed class WindowStack
{
    private readonly List<Element> open = [];
    private readonly HashSet<Element> exempt = [];

    public event Action<Element>? Closed;

    /// <summary>The back key never closes this one: it belongs to the screen like the skill bar does.</summary>
    public void Exempt(Element panel) => exempt.Add(panel);

    public void Open(Element panel)
    {
        if (!exempt.Contains(panel))
        {
            open.Remove(panel);
            open.Add(panel);
        }
        panel.Visible = true;
        panel.MoveToFront();
        (panel as Window)?.Opened();
    }

    public void Close(Element panel)
    {
        open.Remove(panel);
        panel.Visible = false;
        Closed?.Invoke(panel);
    }

    public void CloseWithin(Element place)
    {
        foreach (var panel in open.ToArray())
        {
            for (var above = panel.Parent; above != null; above = above.Parent)
                if (above == place)
                    Close(panel);
        }
    }

    /// <returns>Whether there was a window to close.</returns>
    public bool CloseTop()
    {
        for (var i = open.Count - 1; i >= 0; i--)
        {
            var panel = open[i];
            // Out of sight for the moment, as while the way back into the world is tried.
            if (panel is { Visible: true, VisibleInTree: false, Destroyed: false })
                continue;
            if (!panel.VisibleInTree)
            {
                open.RemoveAt(i);
                continue;
            }
            Close(panel);
            return true;
        }
        return false;
    }
}
