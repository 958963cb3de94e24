using System.Numerics;

namespace Game.Engine;

/// <summary>A text. Without a set size it is as large as the text; the pointer passes through it.</summary>
public sealed class Label : Element
{
    private readonly TextLayout layout = new();
    private TextStyle style;
    private string text;
    private Vector2 laidFor = new(float.NaN);
    private float laidSize;
    private Insets margin;

    public Label(string text = "", float size = 18, Color? color = null, TextAlign align = TextAlign.TopLeft)
    {
        this.text = text;
        style = new(size);
        Color = color ?? Color.White;
        Alignment = align;
    }

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            text = value ?? "";
            Renew();
        }
    }

    public Color Color { get; set; }
    public TextAlign Alignment { get; set; }
    /// <summary>Thickness of the outline, as part of the letters; 0 = none, 0.2 is a good measure.</summary>
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = new(0, 0, 0, 0.8f);

    public float FontSize { get => style.Size; set => Style = style with { Size = value }; }
    public bool Bold { get => style.Bold; set => Style = style with { Bold = value }; }
    public bool Wrap { get => style.Wrap; set => Style = style with { Wrap = value }; }
    public TextOverflow Overflow { get => style.Overflow; set => Style = style with { Overflow = value }; }
    /// <summary>Whether tags are read; off for anything typed by players.</summary>
    public bool RichText { get => style.Markup; set => Style = style with { Markup = value }; }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            style = value;
            Renew();
        }
    }

    /// <summary>Room kept free inside the label's rectangle.</summary>
    public Insets Margin { get => margin; set => Change(ref margin, value); }

    /// <summary>The size any text would take in this label, without changing it.</summary>
    public Vector2 PreferredSize(string text, float maxWidth = float.PositiveInfinity) => WithMargin(TextLayout.Measure(text, Legible(), maxWidth - margin.Width));

    public Vector2 PreferredSize(float maxWidth = float.PositiveInfinity) => PreferredSize(text, maxWidth);

    /// <summary>Where a character begins, from the left edge of a left-aligned text on one line.</summary>
    internal float CaretAt(int character)
    {
        Lay(Width, Height);
        return layout.CaretAt(character);
    }

    internal int CharacterAt(float x)
    {
        Lay(Width, Height);
        return layout.CharacterAt(x, text.Length);
    }

    protected override bool HasContent => true;

    protected override Vector2 Measure(float width)
    {
        Lay(width - margin.Width, float.PositiveInfinity);
        return WithMargin(new(layout.Width, layout.Height));
    }

    protected override void Draw(Painter painter, Rect rect)
    {
        if (text.Length == 0 || Color.A <= 0)
            return;
        rect = new(rect.X + margin.Left, rect.Y + margin.Bottom, rect.Width - margin.Width, rect.Height - margin.Height);
        Lay(rect.Width, rect.Height);
        painter.Text(layout, rect, Alignment, Color, Outline, OutlineColor);
    }

    private Vector2 WithMargin(Vector2 size) => new(size.X + margin.Width, size.Y + margin.Height);

    private void Renew()
    {
        laidFor = new(float.NaN);
        Invalidate();
    }

    private TextStyle Legible()
    {
        for (Element? element = this; element != null; element = element.Parent)
            if (element.SmallestText > 0)
                return style with { Size = Math.Max(style.Size, element.SmallestText / PixelsPerUnit) };
        return style;
    }

    private void Lay(float width, float height)
    {
        var shown = Legible();
        if (shown.Size != laidSize)
            (laidFor, laidSize) = (new(float.NaN), shown.Size);
        if (style.Overflow == TextOverflow.Show)
        {
            height = float.PositiveInfinity;
            // A text on one line stays as it is in any box that is wide enough, and one that never wraps in every box.
            if (!style.Wrap || laidFor.X >= width && layout.Lines.Length == 1 && layout.Width <= width)
                width = float.IsNaN(laidFor.X) ? width : laidFor.X;
        }
        if (laidFor == new Vector2(width, height))
            return;
        laidFor = new(width, height);
        layout.Set(text, shown, width, height);
    }
}
