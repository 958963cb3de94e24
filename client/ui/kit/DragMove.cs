using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Lets an element, mostly a title bar, drag a window. At least a part of the window stays on the screen.</summary>
internal sealed class DragMove
{
    private const float KeptInside = 60;

    public DragMove(Element handle, Element target)
    {
        handle.On(PointerKind.Down, _ => target.MoveToFront());
        handle.On(PointerKind.Drag, e =>
        {
            if (Locked || e.Button != 0)
                return;
            target.Position += e.Delta / (target.FindInParents<Canvas>()?.ScaleFactor ?? 1);
            Clamp(target, KeptInside);
        });
    }

    public bool Locked { get; set; }

    /// <summary>Moves an element so that at least this much of it is visible on both axes.</summary>
    public static void Clamp(Element target, float keptInside) => Clamp(target, new Vector2(keptInside));

    /// <summary>Moves an element so that all of it is visible, after it has grown.</summary>
    public static void KeepWhole(Element target) => Clamp(target, target.Size * target.Scale);

    /// <summary>Moves a window to the right of another, or to its left; where neither side has room it stays.</summary>
    public static void PutBeside(Element target, Element other)
    {
        const float gap = 8;
        if (target.Parent is not { } parent || other.Parent != parent)
            return;
        var (own, taken) = (FrameOf(target), FrameOf(other));
        if (taken.Right + gap + own.Width <= parent.Width)
            target.Position += new Vector2(taken.Right + gap - own.X, 0);
        else if (taken.X - gap - own.Width >= 0)
            target.Position += new Vector2(taken.X - gap - own.Right, 0);
    }

    // In the parent, from its lower left corner.
    private static Rect FrameOf(Element element)
    {
        var size = element.Size * element.Scale;
        var corner = element.Parent!.Size * (element.AnchorMin + element.AnchorMax) / 2 + element.Position - size * element.Pivot;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    private static void Clamp(Element target, Vector2 keptInside)
    {
        if (target is not { Ui: { } ui, Parent: { } parent }
            || !parent.TryFromScreen(Vector2.Zero, out var areaMin) || !parent.TryFromScreen(new(ui.Width, ui.Height), out var areaMax))
            return;
        var frame = FrameOf(target);
        var (min, size) = (parent.Rect.Min + frame.Min, frame.Size);
        var move = new Vector2(
            Correction(min.X, size.X, areaMin.X, areaMax.X, keptInside.X),
            Correction(min.Y, size.Y, areaMin.Y, areaMax.Y, keptInside.Y));
        if (move != Vector2.Zero)
            target.Position += move;
    }

    private static float Correction(float from, float size, float areaFrom, float areaTo, float keptInside) =>
        from + size < areaFrom + keptInside ? areaFrom + keptInside - from - size
        : from > areaTo - keptInside ? areaTo - keptInside - from
        : 0;
}

/// <summary>The bar at a window's top, with the mover that its window can lock.</summary>
internal sealed class TitleBar : Box
{
    public TitleBar(Element panel) : base("TitleBar")
    {
        CatchesInput = true;
        Mover = new DragMove(this, panel);
    }

    public DragMove Mover { get; }
}
