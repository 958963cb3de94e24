using System.Numerics;

namespace Game.Engine;

/// <summary>Short ways to place an element; each returns it, so calls can be chained.</summary>
public static class Placing
{
    /// <summary>Hangs the element's pivot on a point of the parent, at an offset from it (x right, y up).</summary>
    public static T Place<T>(this T element, Vector2 anchor, Vector2 pivot, Vector2 offset, Vector2 size) where T : Element
    {
        element.AnchorMin = element.AnchorMax = anchor;
        element.Pivot = pivot;
        element.Position = offset;
        element.SizeDelta = size;
        return element;
    }

    /// <summary>Anchor and pivot are the same point.</summary>
    public static T Place<T>(this T element, Vector2 anchor, Vector2 offset, Vector2 size) where T : Element =>
        element.Place(anchor, anchor, offset, size);

    /// <summary>The same without a size: the element is as large as its content.</summary>
    public static T Place<T>(this T element, Vector2 anchor, Vector2 offset) where T : Element
    {
        element.AnchorMin = element.AnchorMax = element.Pivot = anchor;
        element.Position = offset;
        return element;
    }

    /// <summary>Fills the parent, leaving room on its sides.</summary>
    public static T Stretch<T>(this T element, float left = 0, float top = 0, float right = 0, float bottom = 0) where T : Element
    {
        element.AnchorMin = Vector2.Zero;
        element.AnchorMax = Vector2.One;
        element.Pivot = Anchor.Center;
        element.SizeDelta = new(-left - right, -top - bottom);
        element.Position = new((left - right) / 2, (bottom - top) / 2);
        return element;
    }

    /// <summary>Spans the parent's width at its top edge; without a height it is as high as its content.</summary>
    public static T StretchTop<T>(this T element, float left = 0, float top = 0, float right = 0, float? height = null) where T : Element
    {
        element.AnchorMin = Anchor.TopLeft;
        element.AnchorMax = Anchor.TopRight;
        element.Pivot = Anchor.Top;
        element.Position = new((left - right) / 2, -top);
        element.StretchWidth(-left - right);
        if (height != null)
            element.Height = height.Value;
        return element;
    }

    public static T Size<T>(this T element, float width, float height) where T : Element
    {
        element.SizeDelta = new(width, height);
        return element;
    }

    public static T High<T>(this T element, float height) where T : Element
    {
        element.Height = height;
        return element;
    }

    public static T Wide<T>(this T element, float width) where T : Element
    {
        element.Width = width;
        return element;
    }

    /// <summary>Takes a share of the room left over in a row or column.</summary>
    public static T Flexible<T>(this T element, float share = 1) where T : Element
    {
        element.Flex = share;
        return element;
    }

    public static T Named<T>(this T element, string name) where T : Element
    {
        element.Name = name;
        return element;
    }
}
