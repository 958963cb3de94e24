using Game.Engine;

namespace Game.Client;

/// <summary>
/// What others ask the player, such as whether to trade: it waits until no other question is open, so that it never takes the
/// place of one the player is about to answer.
/// </summary>
internal sealed class PushedQuestions(Clock clock, Func<bool> isBusy)
{
    /// <summary>After the last question, so that a second tap does not answer the next.</summary>
    private const double Pause = 0.5;

    /// <summary>A question that has just come up lets taps through to what was there before.</summary>
    private const double Grace = 0.4;

    private readonly List<Question> waiting = [];
    private Question? shown;
    private double freeAt, shownAt;

    private sealed record Question(object Asker, Element Panel, Action Show, Action? Refuse);

    private bool IsOpen => shown is { Panel.VisibleInTree: true };

    /// <param name="asker">What it asks anew replaces what it asked before: only the last can be answered.</param>
    /// <param name="show">Makes the panel visible, unless nobody wants to know any more.</param>
    /// <param name="refuse">What the back key answers; without it the player has to choose.</param>
    public void Add(object asker, Element panel, Action show, Action? refuse = null)
    {
        waiting.RemoveAll(question => question.Asker == asker);
        if (shown?.Asker == asker)
            Hide();
        waiting.Add(new(asker, panel, show, refuse));
    }

    /// <returns>Whether there was a question that the back key can refuse.</returns>
    public bool Refuse()
    {
        if (!IsOpen || shown!.Refuse is not { } refuse)
            return false;
        refuse();
        return true;
    }

    /// <summary>The player asks for something else in the same panel: the pushed question comes again afterwards.</summary>
    public void GiveWay(Element panel)
    {
        if (shown?.Panel != panel)
            return;
        panel.PassThrough = false;
        if (panel.Visible)
            waiting.Insert(0, shown);
        shown = null;
    }

    /// <summary>Nobody is there any more to be answered.</summary>
    public void Forget()
    {
        waiting.Clear();
        Hide();
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        var now = clock.RealTime;
        if (shown != null)
        {
            shown.Panel.PassThrough = shown.Panel.Visible && now < shownAt + Grace;
            if (shown.Panel.Visible)
            {
                freeAt = now + Pause;
                return;
            }
            shown = null;
        }
        if (isBusy())
            freeAt = now + Pause;
        else if (waiting.Count > 0 && now >= freeAt)
        {
            shown = waiting[0];
            waiting.RemoveAt(0);
            shownAt = now;
            shown.Panel.PassThrough = true;
            shown.Show();
        }
    }

    private void Hide()
    {
        if (shown == null)
            return;
        shown.Panel.Visible = shown.Panel.PassThrough = false;
        shown = null;
        freeAt = clock.RealTime + Pause;
    }
}
