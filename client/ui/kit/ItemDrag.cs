using Game.Engine;

namespace Game.Client;

/// <summary>
/// Makes the icon of an item, skill or action clickable, double-clickable and draggable onto whatever handles <see cref="PointerKind.Drop"/>.
/// A quick swipe of a finger scrolls the list instead.
/// </summary>
internal sealed class ItemDrag
{
    private const double HoldToLift = 0.3, DoubleWindow = 0.28;

    private readonly Element element;
    private double pressedAt, clickedAt = -1;
    private bool lifted, forwarding;
    private Box? ghost;

    public ItemDrag(Element element)
    {
        this.element = element;
        element.On(PointerKind.Down, _ => pressedAt = element.Ui!.Time);
        element.On(PointerKind.Click, OnClick);
        element.On(PointerKind.DragPossible, e => Scroll?.Send(PointerKind.DragPossible, e));
        element.On(PointerKind.DragBegin, Begin);
        element.On(PointerKind.Drag, Move);
        element.On(PointerKind.DragEnd, End);
        element.On(PointerKind.DragCancel, e =>
        {
            if (forwarding)
                Scroll?.Send(PointerKind.DragCancel, e);
            PutDown();
        });
        element.Updated += DeliverClick;
    }

    /// <summary>The item shown; without one, and without a token, nothing can be dragged.</summary>
    public Guid Item { get; set; }
    /// <summary>What a square of the skill bar holds once this was dropped on it.</summary>
    public string? BarToken { get; set; }
    /// <summary>Set where the icon sits in the equipment column, for those who receive the drop.</summary>
    public bool FromEquip { get; set; }
    public Sprite? Icon { get; set; }
    public Color Tint { get; set; } = Color.White;
    public Action? Click { get; set; }
    /// <summary>While there is one, a single click is delivered a moment late.</summary>
    public Action? DoubleClick { get; set; }
    /// <summary>The list the icon sits in.</summary>
    public ScrollView? Scroll { get; set; }

    private void OnClick(PointerEvent e)
    {
        if (lifted || e.Dragged || e.Button != 0)
            return;
        var now = element.Ui!.Time;
        if (DoubleClick == null)
            Click?.Invoke();
        else if (clickedAt >= 0 && now - clickedAt <= DoubleWindow)
        {
            clickedAt = -1;
            DoubleClick();
        }
        else
            clickedAt = now;
    }

    private void DeliverClick()
    {
        if (clickedAt < 0 || element.Ui!.Time - clickedAt <= DoubleWindow)
            return;
        clickedAt = -1;
        Click?.Invoke();
    }

    private void Begin(PointerEvent e)
    {
        if (Item == Guid.Empty && BarToken == null)
            return;
        if (e.Touch ? element.Ui!.Time - pressedAt < HoldToLift : e.Button != 0)
        {
            forwarding = Scroll != null;
            Scroll?.Send(PointerKind.DragBegin, e);
            return;
        }
        lifted = true;
        clickedAt = -1;
        MakeGhost(e);
    }

    private void MakeGhost(PointerEvent e)
    {
        if (element.FindInParents<Canvas>() is not { } canvas)
            return;
        ghost = canvas.Add(new Box("DragGhost")
        {
            Sprite = Icon,
            Fit = Fit.Inside,
            Color = Icon != null ? Tint.WithAlpha(0.85f) : Color.White.WithAlpha(0.35f),
            Radius = 4,
            PassThrough = true,
            Layer = 900,
        }).Place(Anchor.BottomLeft, Anchor.Center, default, element.Size);
        Move(e);
    }

    private void Move(PointerEvent e)
    {
        if (forwarding)
            Scroll?.Send(PointerKind.Drag, e);
        else if (ghost?.Parent is { } canvas && canvas.TryFromScreen(e.Position, out var place))
            ghost.Position = place;
    }

    private void End(PointerEvent e)
    {
        if (forwarding)
            Scroll?.Send(PointerKind.DragEnd, e);
        var drop = lifted;
        PutDown();
        if (!drop)
            return;
        foreach (var hit in element.Ui!.HitAll(e.Position))
        {
            if (hit.HandlerOf(PointerKind.Drop) is not { } target || target == element)
                continue;
            e.Payload = this;
            target.Send(PointerKind.Drop, e);
            e.Payload = null;
            return;
        }
    }

    private void PutDown()
    {
        lifted = forwarding = false;
        ghost?.Destroy();
        ghost = null;
    }
}

/// <summary>Makes an element a place where items can be dropped.</summary>
internal static class ItemDropTarget
{
    public static void Add(Element element, Action<ItemDrag> drop) => element.On(PointerKind.Drop, e =>
    {
        if (e.Payload is ItemDrag drag)
            drop(drag);
    });
}
