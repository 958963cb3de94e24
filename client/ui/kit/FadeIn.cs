using Game.Engine;

namespace Game.Client;

/// <summary>Lets an element appear softly each time it is shown. Never from nothing: a click must feel answered at once.</summary>
internal sealed class FadeIn
{
    private readonly Element element;
    private readonly float seconds, from;
    private int lastFrame = -2;
    private double shownAt;

    private FadeIn(Element element, float seconds, float from) => (this.element, this.seconds, this.from) = (element, seconds, from);

    public static void Add(Element element, float seconds = 0.12f, float from = 0.4f) =>
        element.Updated += new FadeIn(element, seconds, from).Update;

    private void Update()
    {
        var ui = element.Ui!;
        if (ui.Clock.Frame > lastFrame + 1)
            shownAt = ui.Time;
        lastFrame = ui.Clock.Frame;
        element.Alpha = float.Lerp(from, 1, Math.Min(1, (float)(ui.Time - shownAt) / seconds));
    }
}
