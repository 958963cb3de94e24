using System.Numerics;

namespace Game.Engine;

public partial class Element
{
    private bool widthSet, heightSet;
    private Vector2 ownSize;   // as set from outside; a layout may give another
    private Vector2 arrangedSize = new(float.NaN);
    private bool arranged;
    private float measuredFor = float.NaN;
    private Vector2 measured;
    private float minWidth, minHeight, flex;
    private Align? align;

    /// <summary>Parts of the parent's rectangle the corners hang on; (0, 0) is its lower left.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => anchorMin = value; }
    public Vector2 AnchorMax { get => anchorMax; set => anchorMax = value; }
    /// <summary>The point of this element that <see cref="Position"/> places, and around which it turns.</summary>
    public Vector2 Pivot { get => pivot; set => pivot = value; }
    /// <summary>Where the pivot lies, from its place between the anchors.</summary>
    public Vector2 Position { get => position; set => position = value; }
    /// <summary>The size, less the part of the parent's size that lies between the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            widthSet = heightSet = true;
            SetOwnSize(value);
        }
    }

    /// <summary>Lower left corner, from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => position - pivot * sizeDelta;
        set
        {
            var max = OffsetMax;
            SizeDelta = max - value;
            position = value + pivot * sizeDelta;
        }
    }

    /// <summary>Upper right corner, from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => position + (Vector2.One - pivot) * sizeDelta;
        set
        {
            var min = OffsetMin;
            SizeDelta = value - min;
            position = min + pivot * sizeDelta;
        }
    }

    /// <summary>Degrees, against the clock.</summary>
    public float Rotation { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>The size as it is now. Call <see cref="LayoutNow"/> first if something in a layout has just changed.</summary>
    public Vector2 Size => (Parent?.Size ?? default) * (anchorMax - anchorMin) + sizeDelta;

    /// <summary>Setting a width or height keeps layouts from choosing it.</summary>
    public float Width
    {
        get => Size.X;
        set
        {
            widthSet = true;
            SetOwnSize(new(value - (anchorMax.X == anchorMin.X ? 0 : Size.X - sizeDelta.X), sizeDelta.Y));
        }
    }

    public float Height
    {
        get => Size.Y;
        set
        {
            heightSet = true;
            SetOwnSize(new(sizeDelta.X, value - (anchorMax.Y == anchorMin.Y ? 0 : Size.Y - sizeDelta.Y)));
        }
    }

    /// <summary>The rectangle in the element's own space, whose origin is the pivot.</summary>
    public Rect Rect => RectOf(Size);

    private Rect RectOf(Vector2 size) => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    /// <summary>Smallest size a layout may give.</summary>
    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }
    /// <summary>Share of the room that is left over in a row or column; 0 = none.</summary>
    public float Flex { get => flex; set => Change(ref flex, value); }
    /// <summary>Across the direction of a row or column; none = as wide as the column or as high as the row.</summary>
    public Align? Align { get => align; set => Change(ref align, value); }

    /// <summary>
    /// The size the content asks for, given the width it may take. Elements without content ask for nothing.
    /// </summary>
    protected virtual Vector2 Measure(float width) => default;

    /// <summary>Places children after the size or the content changed.</summary>
    protected virtual void Arrange(Vector2 size) { }

    /// <summary>Whether <see cref="Measure"/> depends on the children.</summary>
    protected virtual bool FitsChildren => false;
    protected virtual bool HasContent => FitsChildren;

    /// <summary>What this element takes in a layout: its set size, else what its content needs.</summary>
    public Vector2 NaturalSize(float width = float.PositiveInfinity)
    {
        // A stretched element's own size is the room it leaves around itself, below zero.
        var acrossX = anchorMin.X != anchorMax.X;
        var acrossY = anchorMin.Y != anchorMax.Y;
        var limit = !widthSet ? width : acrossX ? width + ownSize.X : ownSize.X;
        if (measuredFor != limit)
        {
            measured = widthSet && heightSet && !acrossX && !acrossY ? default : Measure(limit);
            measuredFor = limit;
        }
        return new(
            Math.Max(minWidth, !widthSet ? measured.X : acrossX ? measured.X - ownSize.X : ownSize.X),
            Math.Max(minHeight, !heightSet ? measured.Y : acrossY ? measured.Y - ownSize.Y : ownSize.Y));
    }

    /// <summary>Tells the layouts above that this element's content needs another size.</summary>
    protected internal void Invalidate()
    {
        for (var element = this; element != null; element = element.Parent)
        {
            element.measuredFor = float.NaN;
            element.arranged = false;
            if (element != this && !element.FitsChildren)
                break;
        }
    }

    /// <summary>Brings the sizes and places of everything in this branch up to date at once.</summary>
    public void LayoutNow()
    {
        LayoutPath(this);
        LayoutBranch();

        static void LayoutPath(Element element)
        {
            if (element.Parent != null)
                LayoutPath(element.Parent);
            element.Settle(element.Parent?.Size ?? default);
        }
    }

    private void LayoutBranch()
    {
        foreach (var child in children)
        {
            if (!child.visible)
                continue;
            child.Settle(Size);
            child.LayoutBranch();
        }
    }

    /// <summary>Fits the element to its content where no size was set, and places its children. Cheap when nothing changed.</summary>
    internal Vector2 Settle(Vector2 parentSize)
    {
        var part = parentSize * (anchorMax - anchorMin);
        if (!(widthSet && heightSet) && HasContent && Parent is not Group)
        {
            var stretched = anchorMin.X != anchorMax.X;
            var natural = NaturalSize(stretched ? part.X : float.PositiveInfinity);
            sizeDelta = new(widthSet || stretched ? sizeDelta.X : natural.X, heightSet || anchorMin.Y != anchorMax.Y ? sizeDelta.Y : natural.Y);
        }
        var size = part + sizeDelta;
        if (!arranged || arrangedSize != size)
        {
            arranged = true;
            arrangedSize = size;
            Arrange(size);
        }
        return size;
    }

    /// <summary>For layouts: puts the element's upper left corner at a place below and right of the parent's.</summary>
    internal void SetFrame(float x, float y, float width, float height)
    {
        anchorMin = anchorMax = Anchor.TopLeft;
        sizeDelta = new(width, height);
        position = new(x + width * pivot.X, -y - height * (1 - pivot.Y));
    }

    /// <summary>From the element's own space into its parent's.</summary>
    internal Matrix3x2 ToParent(Vector2 parentSize)
    {
        var parentPivot = Parent?.pivot ?? default;
        var origin = (anchorMin + (anchorMax - anchorMin) * pivot - parentPivot) * parentSize + position;
        if (Rotation == 0 && Scale == Vector2.One)
            return new(1, 0, 0, 1, origin.X, origin.Y);
        var matrix = Matrix3x2.CreateScale(Scale);
        if (Rotation != 0)
            matrix *= Matrix3x2.CreateRotation(Rotation * MathF.PI / 180);
        matrix.M31 = origin.X;
        matrix.M32 = origin.Y;
        return matrix;
    }

    /// <summary>From the element's own space to screen pixels.</summary>
    public Matrix3x2 ToScreen =>
        Parent == null ? ToParent(default) : ToParent(Parent.Size) * Parent.ToScreen;

    /// <summary>Screen pixels for one unit of this element, along its width.</summary>
    public float PixelsPerUnit
    {
        get
        {
            var matrix = ToScreen;
            return Math.Max(new Vector2(matrix.M11, matrix.M12).Length(), 0.0001f);
        }
    }

    /// <summary>A screen point in this element's own space; false when the element has no extent on the screen.</summary>
    public bool TryFromScreen(Vector2 point, out Vector2 local)
    {
        var found = Matrix3x2.Invert(ToScreen, out var inverse);
        local = found ? Vector2.Transform(point, inverse) : default;
        return found;
    }

    /// <summary>Whether a screen point lies in the rectangle, whatever covers or cuts it.</summary>
    public bool ContainsScreenPoint(Vector2 point) => TryFromScreen(point, out var local) && Rect.Contains(local);

    internal void StretchWidth(float delta)
    {
        widthSet = true;
        SetOwnSize(new(delta, sizeDelta.Y));
    }

    private void SetOwnSize(Vector2 value)
    {
        if (sizeDelta == value && ownSize == value)
            return;
        sizeDelta = ownSize = value;
        Invalidate();
    }

    /// <summary>Sets a field that the size of the content depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Invalidate();
    }
}

/// <summary>Where an element stands across the direction of its row or column.</summary>
public enum Align { Start, Center, End }
