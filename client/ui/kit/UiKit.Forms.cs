/*
 * Builds the common parts of windows and forms: title bars, text fields, scroll areas, sliders and
 * value bars. WindowChrome puts the title bar into the panel's first child, where SetWindowTitle
 * and TitleBarIcon look it up through TitleBar, so they do nothing on a panel without one. A value
 * bar is handled through its fill: ValueBar returns it, BarLabel writes on the bar around it and
 * SetBar changes its width.
 */
using System.Globalization;
using System.Numerics;
using Game.Engine;

namespace Game.Client;

internal static partial class UiKit
{
    public const float TitleBarHeight = 46;

    /// <summary>Adds the title bar, by which the window is dragged; returns the height that content must leave free.</summary>
    public static float WindowChrome(Element panel, string title, Action onClose)
    {
        // The panel must already have a child, since the first one takes the bar.
        var bar = panel.Children[0].Add(new TitleBar(panel) { Color = PanelLight }).StretchTop(height: TitleBarHeight);
        bar.LowerColor = PanelLight with { A = 0.7f };
        bar.Radius = 7;
        bar.LowerRadius = 0;
        var line = Box(bar, "Line", Gilt.WithAlpha(0.7f), blocksInput: false).Stretch();
        line.RightColor = Gilt.WithAlpha(0.05f);
        // Pulling the upper anchor down to the bottom turns the stretched box into a strip along
        // the lower edge, which Height makes 1 thick.
        line.AnchorMax = Anchor.BottomRight;
        line.Height = 1;
        // SetWindowTitle finds the label by this name, so the two must change together.
        var label = Label(bar, title, 22, align: TextAlign.MiddleLeft).Named("TitleLabel").Place(Anchor.Left, new(16, 0), new(320, 30));
        label.Style = label.Style with { Bold = true, Wrap = false, Overflow = TextOverflow.Ellipsis };
        // The button covers 8 to 54 from the right edge. TitleBarIcon puts slot 0 at 58 and slot 1
        // at 106, so a wider button would run into the icons.
        TextButton(bar, "X", onClose, 20).Place(Anchor.Right, new(-8, 0), new(46, 34)).IsCloser = true;
        return TitleBarHeight;
    }

    public static void SetWindowTitle(Element? panel, string title)
    {
        if (TitleBar(panel)?.Find("TitleLabel") is Label label)
            label.Text = title;
    }

    /// <summary>An icon button left of the close button. Slot 0 belongs to the lock of adjustable windows.</summary>
    public static Button? TitleBarIcon(Element panel, int slot, Icon icon, Action onClick) =>
        TitleBar(panel) is { } bar ? IconButton(bar, icon, onClick).Place(Anchor.Right, new(-58 - 48 * slot, 0), new(44, 34)) : null;

    internal static TitleBar? TitleBar(Element? panel) =>
        panel is { Children.Count: > 0 } ? panel.Children[0].Find("TitleBar") as TitleBar : null;

    /// <summary>Lets the player resize the window, lock it and find it in the same place next time.</summary>
    public static WindowGeometry MakeAdjustable(IPreferences preferences, Element panel, string key, Vector2 minSize) =>
        new(preferences, panel, key, minSize);

    public static TextField InputField(Element parent, string placeholder, bool password = false, float size = 18)
    {
        var field = parent.Add(new TextField(placeholder, password, size)
        {
            Color = new(0.06f, 0.07f, 0.09f),
            Radius = 4,
            Border = 1,
            BorderColor = Border.WithAlpha(0.5f),
            EditBorderColor = Accent,
        });
        field.Shown.Color = Text;
        field.Placeholder.Color = TextDim.WithAlpha(0.75f);
        field.Caret.Color = Text;
        field.Selection.Color = Accent.WithAlpha(0.45f);
        if (!password)
            _ = new ClipboardBar(field);
        return field;
    }

    /// <summary>A vertical scroll area; rows are added to the element it returns.</summary>
    public static Element ScrollArea(Element parent, out ScrollView scroll, float spacing = 2)
    {
        scroll = parent.Add(new ScrollView(spacing: spacing));
        return scroll.Content;
    }

    /// <summary>
    /// The four numbers are margins from the parent's edges. ScrollList passes zeros and then sets
    /// anchors and width itself.
    /// </summary>
    public static Scrollbar VerticalScrollbar(Element parent, ScrollView scroll, float left, float top, float right, float bottom)
    {
        var bar = parent.Add(new Scrollbar(scroll) { Color = BarBg, Radius = 6 }).Stretch(left, top, right, bottom);
        bar.Handle.Color = Border;
        bar.Handle.Radius = 4;
        return bar;
    }

    /// <summary>A slider with its title and value. Building it reports no change.</summary>
    public static Slider SliderRow(Element parent, string title, float min, float max, float value, string format, Action<float>? onChange, Func<float, string>? show = null)
    {
        // The row is not placed here; the caller reaches it as the slider's parent. Its contents
        // extend to 550 across.
        var row = Box(parent, "SliderRow", Color.Clear, blocksInput: false);
        var label = Label(row, "", 15, align: TextAlign.MiddleLeft).Place(Anchor.TopLeft, default, new(240, 22));
        var slider = row.Add(new Slider(min, max, value) { Color = BarBg, Radius = 7, Border = 1, BorderColor = Border.WithAlpha(0.45f) })
            .Place(Anchor.TopLeft, new(250, -4), new(300, 14));
        slider.Fill.Color = Accent;
        slider.Fill.LowerColor = Accent * new Color(0.72f, 0.72f, 0.78f);
        slider.Fill.Radius = 7;

        // The format is used only where show is absent or returns null. The invariant culture
        // keeps the decimal point whatever the player's language: 0.5 with "0.00" gives 0.50.
        void Write(float shown) => label.Text = $"{title}   {show?.Invoke(shown) ?? shown.ToString(format, CultureInfo.InvariantCulture)}";
        // Read back from the slider, so that the label agrees with what it holds. Changed is
        // hooked up only afterwards, so onChange is not called here.
        Write(slider.Value);
        slider.Changed += changed =>
        {
            Write(changed);
            onChange?.Invoke(changed);
        };
        return slider;
    }

    /// <summary>A bar for life, mana and the like. Returns the fill; its parent is the bar to place.</summary>
    public static Box ValueBar(Element parent, Color fill)
    {
        var bar = Box(parent, "Bar", BarBg);
        bar.Radius = 3;
        var filled = Box(bar, "Fill", fill, blocksInput: false).Stretch();
        filled.LowerColor = fill * new Color(0.72f, 0.72f, 0.72f);
        filled.Radius = 3;
        return filled;
    }

    public static Label BarLabel(Element fill, float size = 12)
    {
        // Added to the bar and not to the fill, so the text keeps the full width when the fill
        // shrinks.
        var label = Label(fill.Parent!, "", size, align: TextAlign.Center).Stretch(4, 0, 4, 0);
        label.Wrap = false;
        label.Outline = 0.2f;
        label.OutlineColor = new(0, 0, 0, 200 / 255f);
        return label;
    }

    public static void SetBar(Box? fill, float value, float max)
    {
        // The right edge is a fraction of the bar: 30 of 120 gives 0.25. A max of zero or less
        // gives an empty bar without dividing, and the clamp keeps a value above max from running
        // past the end.
        if (fill != null)
            fill.AnchorMax = new(max > 0 ? Math.Clamp(value / max, 0, 1) : 0, 1);
    }
}
