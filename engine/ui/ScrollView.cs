using System.Numerics;

namespace Game.Engine;

/// <summary>
/// Shows a part of a tall content: moved by the wheel, by dragging and by its scrollbar, and stopping hard at the ends.
/// Rows are added to <see cref="Content"/>.
/// </summary>
public sealed class ScrollView : Element
{
    private const float UnitsPerStep = 24;
    private const double SpinSeconds = 0.2;
    private const int FastestSpin = 4;
    private const float CoastSeconds = 0.18f;   // time in which a flick loses most of its speed

    private readonly Viewport viewport;
    private float offset, speed, moved;
    private bool held;
    private double spunAt = double.NegativeInfinity;
    private float lastWheel;
    private int spins;

    /// <summary>Without a content of its own it gets a column.</summary>
    public ScrollView(Element? content = null, float spacing = 2) : base("Scroll")
    {
        viewport = Add(new Viewport(this) { CatchesInput = true, Clip = ClipShape.Rectangle }).Stretch();
        Content = viewport.Add(content ?? new Column(spacing)).Named("Content").StretchTop();
        On(PointerKind.Scroll, e => Offset -= e.Wheel.Y * UnitsPerStep * Spin(e.Wheel.Y));
        On(PointerKind.DragBegin, _ => (held, speed, moved) = (true, 0, 0));
        On(PointerKind.Drag, e =>
        {
            var by = e.Delta.Y / PixelsPerUnit;
            moved += by;
            Offset += by;
        });
        On(PointerKind.DragEnd, _ => held = false);
        On(PointerKind.DragCancel, _ => held = false);
        Updated += Coast;
    }

    public Element Content { get; }

    /// <summary>How far the content is scrolled down.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            offset = Math.Clamp(value, 0, MaxOffset);
            Content.Position = new(Content.Position.X, offset);
        }
    }

    public float MaxOffset => Math.Max(0, Content.Height - viewport.Height);

    public void ToTop()
    {
        speed = 0;
        Offset = 0;
    }

    /// <summary>Lays out what was just added and shows its end.</summary>
    public void ToBottom()
    {
        speed = 0;
        LayoutNow();
        Offset = MaxOffset;
    }

    // A single step moves a line; a wheel that is spun crosses a long list.
    private int Spin(float wheel)
    {
        var goesOn = Ui!.Time - spunAt < SpinSeconds && Math.Sign(wheel) == Math.Sign(lastWheel);
        (spunAt, lastWheel) = (Ui.Time, wheel);
        return spins = goesOn ? Math.Min(spins + 1, FastestSpin) : 1;
    }

    private void Coast()
    {
        var seconds = Ui!.Clock.RealDelta;
        if (held)
        {
            // A finger that rests before it lifts does not throw.
            speed = seconds > 0 ? float.Lerp(moved / seconds, speed, MathF.Exp(-seconds / 0.04f)) : speed;
            moved = 0;
        }
        else if (Math.Abs(speed) > 10)
        {
            Offset += speed * seconds;
            speed *= MathF.Exp(-seconds / CoastSeconds);
        }
    }

    // Told when the content or the view changed its size: the place shown must still exist.
    private sealed class Viewport(ScrollView view) : Element("Viewport")
    {
        protected override void Arrange(Vector2 size)
        {
            view.Content.Settle(size);
            view.Offset = view.offset;
        }
    }
}

/// <summary>The bar beside a scroll view. It hides while everything fits.</summary>
public sealed class Scrollbar : Box
{
    private const float ShortestHandle = 24;

    private readonly ScrollView view;

    public Scrollbar(ScrollView view) : base("Scrollbar")
    {
        this.view = view;
        CatchesInput = true;
        Handle = Add(new Element("Sliding Area")).Stretch(2, 2, 2, 2).Add(new Box("Handle"));
        Handle.AnchorMax = Anchor.TopRight;
        On(PointerKind.Down, e => Jump(e.Position));
        On(PointerKind.Drag, e => view.Offset -= e.Delta.Y / PixelsPerUnit * view.MaxOffset / Math.Max(1, Handle.Parent!.Height - Handle.Height));
        On(PointerKind.Scroll, e => view.Send(PointerKind.Scroll, e));
    }

    public Box Handle { get; }

    protected override void Draw(Painter painter, Rect rect)
    {
        var max = view.MaxOffset;
        Handle.Visible = max > 0;
        CatchesInput = max > 0;
        if (max <= 0)
            return;
        var room = Handle.Parent!.Height;
        var height = Math.Clamp(room * room / (room + max), Math.Min(ShortestHandle, room), room);
        Handle.Height = height;
        Handle.Position = new(0, -(room - height) * view.Offset / max);
        base.Draw(painter, rect);
    }

    // A press beside the handle brings it there; one on it only takes hold.
    private void Jump(Vector2 point)
    {
        if (Handle.ContainsScreenPoint(point) || !Handle.Parent!.TryFromScreen(point, out var local))
            return;
        var area = Handle.Parent!.Rect;
        view.Offset = view.MaxOffset * (area.Top - local.Y - Handle.Height / 2) / Math.Max(1, area.Height - Handle.Height);
    }
}
