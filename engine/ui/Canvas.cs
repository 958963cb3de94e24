using System.Numerics;

namespace Game.Engine;

/// <summary>
/// A root that covers the screen. Its units are pixels of a screen as high as <see cref="Reference"/>;
/// how wide it is follows from the screen's shape.
/// </summary>
public sealed class Canvas : Element
{
    internal Canvas(string name, int order, Vector2 reference) : base(name)
    {
        Order = order;
        Reference = reference;
        Pivot = AnchorMin = AnchorMax = Anchor.BottomLeft;
    }

    /// <summary>Higher ones are drawn above lower ones.</summary>
    public int Order { get; }
    /// <summary>May be changed at any time; everything on the canvas grows or shrinks at once.</summary>
    public Vector2 Reference
    {
        get => reference;
        set
        {
            reference = value;
            if (Ui != null)
                Fit(Ui.Width, Ui.Height);
        }
    }
    private Vector2 reference;
    /// <summary>Screen pixels for one unit.</summary>
    public float ScaleFactor => Scale.X;

    internal void Fit(int width, int height)
    {
        var scale = Math.Max(height, 1) / Reference.Y;
        Scale = new(scale);
        SizeDelta = new(width / scale, height / scale);
    }
}
