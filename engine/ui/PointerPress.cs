/*
 * Follows one button or finger from Down through Move to Up or Cancel and sends the matching
 * events to elements. Down looks up who handles clicks, presses and drags under the pointer; what
 * follows goes to those elements, wherever the pointer is by then. The events share one
 * PointerEvent, rewritten before each stage, so a handler that wants to keep its values must copy
 * them. Handlers may hide elements and so bring about Gone in the middle of a method.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>One pressed button or finger: turns presses, moves and releases into the events that elements get.</summary>
internal sealed class PointerPress(Ui ui, int button, long finger = -1)
{
    private const float DragDistance = 10;
    private const double DoubleClickSeconds = 0.35;

    private readonly PointerEvent data = new() { Button = button, Touch = finger >= 0 };
    private Element? pressed, clickable, dragged;
    private bool mayClick, down;
    private double lastPress = double.NegativeInfinity;
    private Vector2 lastPosition;

    public long Finger => finger;
    public int Button => button;
    public bool IsDown => down;

    /// <summary>Letting go may still click something in this branch.</summary>
    public bool MayClickIn(Element branch) => down && mayClick && !(data.Dragged && dragged != null) && clickable?.IsWithin(branch) == true;

    /// <summary>Whether two presses make a double click.</summary>
    public static bool IsDouble(double seconds, Vector2 first, Vector2 second) =>
        seconds < DoubleClickSeconds && Vector2.Distance(first, second) < DragDistance;

    public void Down(Vector2 position, Element? target)
    {
        // Must come before the next two lines overwrite the earlier time and place. Quick presses
        // keep counting: at 0, 0.3 and 0.6 seconds on one spot they give 1, 2 and 3.
        data.Clicks = IsDouble(ui.Time - lastPress, data.PressPosition, position) ? data.Clicks + 1 : 1;
        lastPress = ui.Time;
        data.PressPosition = data.Position = lastPosition = position;
        data.Delta = default;
        data.Dragged = false;
        data.Target = target;
        down = true;
        clickable = target?.HandlerOf(PointerKind.Click);
        pressed = target?.HandlerOf(PointerKind.Down) ?? clickable;
        dragged = target?.HandlerOf(PointerKind.Drag);
        mayClick = clickable != null;
        pressed?.Send(PointerKind.Down, data);
        dragged?.Send(PointerKind.DragPossible, data);
    }

    public void Move(Vector2 position, Element? target)
    {
        if (!down)
            return;
        data.Position = position;
        data.Target = target;
        // Measured from the press, not from the last move, so slow movement adds up as well.
        if (!data.Dragged && Vector2.Distance(position, data.PressPosition) >= DragDistance)
        {
            data.Dragged = true;
            if (dragged != null && dragged != pressed)
            {
                // The drag belongs to somebody else, a list for example: the press is over without a click.
                data.TakenOver = true;
                Release();
                data.TakenOver = false;
                mayClick = false;
            }
            data.Delta = position - lastPosition;
            dragged?.Send(PointerKind.DragBegin, data);
        }
        // Tests dragged again, since a handler just called may have hidden its branch and Gone
        // then cleared it.
        if (data.Dragged && dragged != null && position != lastPosition)
        {
            data.Delta = position - lastPosition;
            dragged.Send(PointerKind.Drag, data);
        }
        // Until a drag begins, lastPosition stays at the press, so the first Delta holds the whole
        // way: moves of 4 and then 8 begin with 12.
        if (data.Dragged || dragged == null)
            lastPosition = position;
    }

    public void Up(Vector2 position, Element? target)
    {
        if (!down)
            return;
        down = false;
        data.Position = position;
        data.Delta = default;
        data.Target = target;
        // A click needs the release to find the same click handler as the press did. It is
        // settled, like the drag, before Up is sent, whose handler may change the fields.
        var click = mayClick && clickable != null && target?.HandlerOf(PointerKind.Click) == clickable ? clickable : null;
        var drag = data.Dragged ? dragged : null;
        dragged = clickable = null;
        Release();
        click?.Send(PointerKind.Click, data);
        drag?.Send(PointerKind.DragEnd, data);
    }

    public void Cancel()
    {
        down = false;
        clickable = null;
        Release();
        // Read after Release: if the Up handler hid the dragged branch, Gone has already sent
        // DragCancel and cleared dragged.
        var drag = data.Dragged ? dragged : null;
        dragged = null;
        drag?.Send(PointerKind.DragCancel, data);
    }

    /// <summary>A branch is hidden or destroyed: whatever is pressed or dragged in it ends now, without a click or drop.</summary>
    public void Gone(Element branch)
    {
        if (pressed?.IsWithin(branch) == true)
            pressed = null;
        if (clickable?.IsWithin(branch) == true)
            clickable = null;
        if (dragged?.IsWithin(branch) == true)
        {
            var drag = data.Dragged ? dragged : null;
            dragged = null;
            drag?.Send(PointerKind.DragCancel, data);
        }
    }

    private void Release()
    {
        // Cleared before sending, so that an element gets Up once for a press.
        var element = pressed;
        pressed = null;
        element?.Send(PointerKind.Up, data);
    }
}
