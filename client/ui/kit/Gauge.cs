using Game.Engine;

namespace Game.Client;

/// <summary>A value bar with a text on it. What is lost stays visible for a moment, as a paler trail.</summary>
internal sealed class Gauge
{
    private const float TrailSeconds = 0.25f;

    private readonly Box fill, trail;
    private float shown = -1;

    public Gauge(Element parent, Color color, float textSize)
    {
        fill = UiKit.ValueBar(parent, color);
        Bar = (Box)fill.Parent!;
        trail = Bar.Add(new Box(Color.Lerp(color, Color.White, 0.35f).WithAlpha(0.55f), "Trail") { Radius = fill.Radius }).Stretch();
        trail.MoveToBack();
        Label = UiKit.BarLabel(fill, textSize);
        Bar.Updated += Follow;
    }

    /// <summary>To be placed.</summary>
    public Box Bar { get; }
    public Label Label { get; }

    public Color Color
    {
        set
        {
            fill.Color = value;
            fill.LowerColor = value * new Color(0.72f, 0.72f, 0.72f);
        }
    }

    /// <param name="jump">Without a trail: the value belongs to somebody else than before.</param>
    public void Show(float value, float max, bool jump = false)
    {
        var part = max > 0 ? Math.Clamp(value / max, 0, 1) : 0;
        if (part == shown && !jump)
            return;
        UiKit.SetBar(fill, value, max);
        if (jump || shown < 0 || part > trail.AnchorMax.X)
            trail.AnchorMax = fill.AnchorMax;
        shown = part;
    }

    private void Follow()
    {
        var behind = trail.AnchorMax.X - fill.AnchorMax.X;
        if (behind == 0)
            return;
        behind *= MathF.Exp(-Bar.Ui!.Clock.RealDelta / TrailSeconds);
        trail.AnchorMax = new(fill.AnchorMax.X + (behind < 0.002f ? 0 : behind), 1);
    }
}
