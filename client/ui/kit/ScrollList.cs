using Game.Engine;

namespace Game.Client;

/// <summary>A list that scrolls, with its bar. Rows are added to <see cref="Rows"/>.</summary>
internal sealed class ScrollList : Element
{
    private const float BarWidth = 10;

    private readonly ScrollView scroll;

    public ScrollList(float spacing = 4) : base("List")
    {
        scroll = Add(new ScrollView(spacing: spacing)).Stretch(right: BarWidth + 4);
        var bar = UiKit.VerticalScrollbar(this, scroll, 0, 0, 0, 0);
        bar.AnchorMin = Anchor.BottomRight;
        bar.Pivot = Anchor.Right;
        bar.Position = default;
        bar.SizeDelta = new(BarWidth, 0);
    }

    public Element Rows => scroll.Content;
    public ScrollView Scroll => scroll;

    /// <summary>Lays out what was just added or changed, and shows the beginning if wanted.</summary>
    public void Refit(bool toTop)
    {
        scroll.LayoutNow();
        if (toTop)
            scroll.ToTop();
    }

    /// <summary>A line between or instead of rows.</summary>
    public Label Note(string text, Color? color = null, float size = 16) =>
        Rows.Add(new Label(text, size, color ?? UiKit.TextDim) { Margin = new(2, 6, 2, 4) });
}
