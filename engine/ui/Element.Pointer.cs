using System.Numerics;

namespace Game.Engine;

/// <summary>What a pointer can do to an element. Each kind goes to the nearest element, upward, that handles it.</summary>
public enum PointerKind
{
    Enter, Exit, Down, Up,
    /// <summary>Pressed and released on the same element, also after a drag of its own (see <see cref="PointerEvent.Dragged"/>).</summary>
    Click,
    /// <summary>A press that may become a drag.</summary>
    DragPossible,
    DragBegin, Drag, DragEnd,
    /// <summary>The dragged element went away, or the finger was taken over; nothing must be dropped.</summary>
    DragCancel,
    Scroll,
    /// <summary>Something was dropped here; see <see cref="PointerEvent.Payload"/>. Sent by whoever carried it.</summary>
    Drop,
}

public partial class Element
{
    private Action<PointerEvent>?[]? handlers;

    /// <summary>Handles a kind of pointer event. Several handlers may share an element.</summary>
    public Element On(PointerKind kind, Action<PointerEvent> handler)
    {
        handlers ??= new Action<PointerEvent>?[(int)PointerKind.Drop + 1];
        handlers[(int)kind] += handler;
        return this;
    }

    public bool Handles(PointerKind kind) => handlers?[(int)kind] != null;

    /// <summary>Hands an event to this element's own handlers, for example to let a list take over a drag.</summary>
    public void Send(PointerKind kind, PointerEvent e)
    {
        if (handlers?[(int)kind] is not { } handler)
            return;
        var ui = Ui;   // the handler may take the element out
        try
        {
            handler(e);
        }
        catch (Exception exception) when (ui != null)
        {
            ui.Failed(exception);
        }
    }

    /// <summary>The nearest element, from this one upward, that handles a kind of event.</summary>
    public Element? HandlerOf(PointerKind kind)
    {
        for (var element = this; element != null; element = element.Parent)
            if (element.Handles(kind))
                return element;
        return null;
    }

    /// <summary>Adds the elements under a point of the parent's space, topmost first; with a limit it stops early.</summary>
    internal bool Hit(Vector2 point, Vector2 parentSize, List<Element> hits, int limit)
    {
        if (!visible || PassThrough)
            return false;
        var size = Settle(parentSize);
        var toParent = ToParent(parentSize);
        Vector2 local;
        if (Rotation == 0 && Scale == Vector2.One)
            local = point - toParent.Translation;
        else if (Matrix3x2.Invert(toParent, out var inverse))
            local = Vector2.Transform(point, inverse);
        else
            return false;
        var rect = RectOf(size);
        if (Clip != ClipShape.None && !WithinClip(rect, local))
            return false;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].layer == 0 && children[i].Hit(local, size, hits, limit))
                return true;
        if (CatchesInput && Painted && rect.Contains(local))
            hits.Add(this);
        return hits.Count >= limit;
    }

    private bool WithinClip(Rect rect, Vector2 point)
    {
        if (!rect.Contains(point))
            return false;
        var radius = Clip == ClipShape.Circle ? Math.Min(rect.Width, rect.Height) / 2 : Clip == ClipShape.Rounded ? ClipRadius : 0;
        var beyond = Vector2.Max(Vector2.Abs(point - rect.Center) - rect.Size / 2 + new Vector2(radius), Vector2.Zero);
        return beyond.LengthSquared() <= radius * radius || radius == 0;
    }
}

/// <summary>One pointer event. The object is reused: keep values, not the event.</summary>
public sealed class PointerEvent
{
    /// <summary>Screen pixels from the bottom left.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>Movement since the last event of this drag, in pixels.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>0 left, 1 right, 2 middle; 0 for a finger.</summary>
    public int Button { get; internal set; }
    public bool Touch { get; internal set; }
    /// <summary>The press has moved far enough to be a drag.</summary>
    public bool Dragged { get; internal set; }
    /// <summary>With <see cref="PointerKind.Up"/>: the press ended because a drag of another element began.</summary>
    public bool TakenOver { get; internal set; }
    /// <summary>1 for a single click or press, 2 for the second in quick succession, and so on.</summary>
    public int Clicks { get; internal set; }
    /// <summary>Wheel steps; Y up = positive.</summary>
    public Vector2 Wheel { get; internal set; }
    public object? Payload { get; set; }
    /// <summary>The topmost element under the pointer.</summary>
    public Element? Target { get; internal set; }
}
