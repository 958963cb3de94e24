using System.Numerics;

namespace Game.Engine;

/// <summary>
/// A box that places its children. A child with a set width or height keeps it along the group's direction; otherwise it
/// gets what its content needs, or a share of the free room if it is flexible. A group without a set height is as high
/// as its children.
/// </summary>
public abstract class Group : Box
{
    private Insets padding;
    private float spacing;

    public Insets Padding { get => padding; set => Change(ref padding, value); }
    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    protected override bool FitsChildren => true;

    // A child across the group's direction: filling it, or its own size at one of the ends.
    private protected static (float At, float Size) Across(Align? align, float own, float room) => align switch
    {
        null => (0, room),
        Engine.Align.Start => (0, own),
        Engine.Align.Center => ((room - own) / 2, own),
        _ => (room - own, own),
    };
}

/// <summary>Children below each other, as wide as the column.</summary>
public sealed class Column : Group
{
    public Column(float spacing = 0) => Spacing = spacing;

    protected override Vector2 Measure(float width)
    {
        var size = new Vector2(0, Padding.Height);
        var count = 0;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var natural = child.NaturalSize(width - Padding.Width);
            size = new(Math.Max(size.X, natural.X), size.Y + natural.Y + (count++ > 0 ? Spacing : 0));
        }
        return new(size.X + Padding.Width, size.Y);
    }

    protected override void Arrange(Vector2 size)
    {
        var width = size.X - Padding.Width;
        var (free, flex) = (size.Y - Padding.Height + Spacing, 0f);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            free -= child.NaturalSize(width).Y + Spacing;
            flex += child.Flex;
        }
        var y = Padding.Top;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var natural = child.NaturalSize(width);
            var height = natural.Y + (flex > 0 ? Math.Max(free, 0) * child.Flex / flex : 0);
            var (x, across) = Across(child.Align, Math.Min(natural.X, width), width);
            child.SetFrame(Padding.Left + x, y, across, height);
            y += height + Spacing;
        }
    }
}

/// <summary>Children side by side, as high as the row.</summary>
public sealed class Row : Group
{
    public Row(float spacing = 0) => Spacing = spacing;

    protected override Vector2 Measure(float width)
    {
        Share(width, out var unit, out var fixedWidth);
        var height = 0f;
        foreach (var child in Children)
            if (child.Visible)
                height = Math.Max(height, child.NaturalSize(ChildWidth(child, unit)).Y);
        return new(fixedWidth + Padding.Width, height + Padding.Height);
    }

    protected override void Arrange(Vector2 size)
    {
        Share(size.X, out var unit, out _);
        var x = Padding.Left;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var width = ChildWidth(child, unit);
            var (y, height) = Across(child.Align, child.NaturalSize(width).Y, size.Y - Padding.Height);
            child.SetFrame(x, Padding.Top + y, width, height);
            x += width + Spacing;
        }
    }

    // Flexible children share what the others leave, whatever their content asks for.
    private void Share(float width, out float unit, out float fixedWidth)
    {
        fixedWidth = -Spacing;
        var flex = 0f;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            fixedWidth += Spacing + (child.Flex > 0 ? child.MinWidth : child.NaturalSize().X);
            flex += child.Flex;
        }
        fixedWidth = Math.Max(fixedWidth, 0);
        var free = width - Padding.Width - fixedWidth;
        unit = flex > 0 && float.IsFinite(free) ? Math.Max(free, 0) / flex : 0;
    }

    private static float ChildWidth(Element child, float unit) =>
        child.Flex > 0 ? child.MinWidth + unit * child.Flex : child.NaturalSize().X;
}

/// <summary>Cells of one size, row by row, as many in a row as fit.</summary>
public sealed class Grid : Group
{
    private Vector2 cell;

    public Grid(float cellWidth, float cellHeight, float spacing = 0)
    {
        cell = new(cellWidth, cellHeight);
        Spacing = spacing;
    }

    public Vector2 Cell { get => cell; set => Change(ref cell, value); }

    public int Columns(float width) =>
        float.IsFinite(width) ? Math.Max(1, (int)((width - Padding.Width + Spacing + 0.01f) / (cell.X + Spacing))) : Math.Max(1, Children.Count);

    protected override Vector2 Measure(float width)
    {
        var count = 0;
        foreach (var child in Children)
            if (child.Visible)
                count++;
        var columns = Math.Min(Columns(width), Math.Max(count, 1));
        var rows = (count + columns - 1) / columns;
        return new(columns * (cell.X + Spacing) - Spacing + Padding.Width, Math.Max(0, rows * (cell.Y + Spacing) - Spacing) + Padding.Height);
    }

    protected override void Arrange(Vector2 size)
    {
        var columns = Columns(size.X);
        var i = 0;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            child.SetFrame(Padding.Left + i % columns * (cell.X + Spacing), Padding.Top + i / columns * (cell.Y + Spacing), cell.X, cell.Y);
            i++;
        }
    }
}

/// <summary>Children side by side, going on in a new row when one is full.</summary>
public sealed class FlowBox : Group
{
    public FlowBox(float spacing = 0) => Spacing = spacing;

    protected override Vector2 Measure(float width) => Walk(width, place: false);

    protected override void Arrange(Vector2 size) => Walk(size.X, place: true);

    private Vector2 Walk(float width, bool place)
    {
        var (x, y, rowHeight, widest) = (0f, 0f, 0f, 0f);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var size = child.NaturalSize();
            if (x > 0 && x + size.X > width - Padding.Width + 0.01f)
            {
                y += rowHeight + Spacing;
                x = rowHeight = 0;
            }
            if (place)
                child.SetFrame(Padding.Left + x, Padding.Top + y, size.X, size.Y);
            x += size.X + Spacing;
            rowHeight = Math.Max(rowHeight, size.Y);
            widest = Math.Max(widest, x - Spacing);
        }
        return new(widest + Padding.Width, y + rowHeight + Padding.Height);
    }
}
