using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The look every window shares: the palette, and builders that make one named element under a parent and return it to be placed.
/// </summary>
internal static partial class UiKit
{
    public static readonly Color Panel = new(0.11f, 0.13f, 0.16f, 0.92f);
    public static readonly Color PanelLight = new(0.17f, 0.2f, 0.24f, 0.95f);
    public static readonly Color Border = new(0.35f, 0.41f, 0.5f);
    public static readonly Color Text = new(0.9f, 0.92f, 0.95f);
    public static readonly Color TextDim = new(0.68f, 0.72f, 0.78f);
    public static readonly Color Accent = new(0.35f, 0.65f, 1);
    public static readonly Color TabActive = new(0.22f, 0.34f, 0.5f, 0.9f);
    public static readonly Color Good = new(0.45f, 0.85f, 0.5f);
    public static readonly Color Bad = new(0.9f, 0.35f, 0.35f);
    public static readonly Color Hp = new(0.78f, 0.22f, 0.22f);
    public static readonly Color Mp = new(0.25f, 0.45f, 0.85f);
    public static readonly Color Xp = new(0.19f, 0.45f, 0.19f);
    public static readonly Color BarBg = new(0.08f, 0.09f, 0.11f);

    private static readonly Color Gilt = new(0.95f, 0.83f, 0.45f);

    /// <summary>Height of the reference at interface size 1.</summary>
    public const float ReferenceHeightAtX1 = 800;

    // Brings the usual face to the colour of a highlighted one. A button that grew darker would look switched off.
    private static readonly Color Highlighted = new(0.26f / PanelLight.R, 0.31f / PanelLight.G, 0.37f / PanelLight.B);

    private const float Corner = 5;
    public const float SmallestTextPixels = 10;

    /// <summary>The reference of canvases made without one of their own; its height follows the interface size.</summary>
    public static Vector2 Reference { get; set; } = new(1280, ReferenceHeightAtX1);

    /// <summary>Played before a button's own action. None while there is no sound.</summary>
    public static Action? ClickSound { get; set; }

    public static Canvas CreateCanvas(Ui ui, string name, int sortOrder = 0, Vector2? reference = null) =>
        ui.AddCanvas(name, sortOrder, reference ?? Reference);

    /// <summary>A plain coloured box. The pointer goes through it unless it blocks input.</summary>
    public static Box Box(Element parent, string name, Color color, bool blocksInput = true) =>
        parent.Add(new Box(color, name) { CatchesInput = blocksInput });

    /// <summary>A window's body. Its first child "Inner" holds the content, inside the frame of one unit.</summary>
    public static Box PanelBox(Element parent, string name)
    {
        var panel = parent.Add(new Box(name));
        FramePanel(panel);
        return panel;
    }

    internal static Box FramePanel(Box panel)
    {
        panel.CatchesInput = true;
        panel.Color = Panel;
        panel.LowerColor = Panel * new Color(0.8f, 0.8f, 0.82f);
        panel.Radius = 8;
        panel.Border = 1;
        panel.BorderColor = Border.WithAlpha(0.8f);
        panel.Shadow = 14;
        return panel.Add(new Box("Inner") { CatchesInput = true }).Stretch(1, 1, 1, 1);
    }

    /// <summary>For a panel that stands in front of texts: they would shine through.</summary>
    public static void MakeOpaque(Box panel)
    {
        panel.Color = panel.Color with { A = 1 };
        panel.LowerColor = (panel.LowerColor ?? panel.Color) with { A = 1 };
    }

    public static Label Label(Element parent, string text, float size = 18, Color? color = null, TextAlign align = TextAlign.TopLeft) =>
        parent.Add(new Label(text, size, color ?? Text, align));

    /// <summary>A size for small marks that can still be read where the interface is drawn small.</summary>
    public static float Legible(float size, float pixelsPerUnit) => Math.Max(size, SmallestTextPixels / pixelsPerUnit);

    public static Button TextButton(Element parent, string text, Action? onClick = null, float size = 18)
    {
        var button = MakeButton(parent, "Button", onClick);
        button.FitContent = true;
        Label(button, text, size, align: TextAlign.Center).Stretch(2, 2, 2, 2);
        return button;
    }

    public static void SetButtonText(Button? button, string text)
    {
        if (button?.FindInChildren<Label>() is { } label)
            label.Text = text;
    }

    public static Button IconButton(Element parent, Icon icon, Action? onClick = null)
    {
        var button = MakeButton(parent, "IconButton", onClick);
        PaintIcon(button.Add(new Element("Icon")).Stretch(9, 5, 9, 5), icon);
        return button;
    }

    /// <summary>Places items in wrapping rows and returns the height they use.</summary>
    public static float Flow(IReadOnlyList<Element> items, Vector2 topLeft, float maxWidth, float rowHeight = 30, float gap = 6)
    {
        var (x, down) = (0f, 0f);
        foreach (var item in items)
        {
            var width = item.Width;
            if (x > 0 && x + width > maxWidth)
            {
                x = 0;
                down += rowHeight + gap;
            }
            item.Place(Anchor.TopLeft, topLeft + new Vector2(x, -down), new(width, rowHeight));
            x += width + gap;
        }
        return down + rowHeight;
    }

    private static Button MakeButton(Element parent, string name, Action? onClick)
    {
        var button = parent.Add(new Button(name)
        {
            Color = PanelLight,
            Radius = Corner,
            Border = 1,
            BorderColor = Border.WithAlpha(0.55f),
            HoverBorderColor = Text.WithAlpha(0.75f),
            HoverTint = Highlighted,
            PressedTint = Accent,
            DisabledTint = new(0.13f, 0.15f, 0.18f, 0.6f),
        });
        if (onClick != null)
            button.Clicked += () =>
            {
                ClickSound?.Invoke();
                onClick();
            };
        return button;
    }
}
