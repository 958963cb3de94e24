using Game.Engine;

namespace Game.Client;

/// <summary>A row of a list: a picture, a text that wraps, and buttons at its right end. The row itself may be clicked as well.</summary>
internal sealed class ListRow : Button
{
    private const float IconSize = 38;

    private readonly Row content;

    public ListRow(string text, Sprite? icon = null, float height = 46) : base("Row")
    {
        FitContent = true;
        MinHeight = height;
        Color = UiKit.PanelLight;
        Radius = 5;
        Border = 1;
        BorderColor = UiKit.Border.WithAlpha(0.25f);
        HoverTint = new(1.25f, 1.25f, 1.25f);
        content = Add(new Row(10) { Padding = new(10, 4, 8, 4) }).Stretch();
        if (icon != null)
            Icon = content.Add(new Box("Icon") { Sprite = icon, Fit = Fit.Inside, Radius = 5, Align = Engine.Align.Center }.Size(IconSize, IconSize));
        Text = content.Add(new Label(text, 16, UiKit.Text) { Align = Engine.Align.Center }.Flexible());
    }

    /// <summary>None for a row without a picture.</summary>
    public Box? Icon { get; }

    public Label Text { get; }

    /// <summary>Shows that nothing can be done with it now.</summary>
    public ListRow Dim()
    {
        Text.Color = UiKit.TextDim;
        if (Icon != null)
            Icon.Color = new(0.75f, 0.75f, 0.75f, 0.8f);
        return this;
    }

    public ListRow Tinted(Color color)
    {
        Text.Color = color;
        return this;
    }

    public ListRow OnClick(Action act)
    {
        Clicked += act;
        return this;
    }

    /// <summary>The icon can be dragged onto the skill bar, which then holds this.</summary>
    public ListRow CanGoToBar(string token)
    {
        if (Icon == null)
            return this;
        Icon.CatchesInput = true;
        _ = new ItemDrag(Icon) { BarToken = token, Icon = Icon.Sprite, Click = Press };
        return this;
    }

    /// <summary>Adds a button at the right end; without an action it cannot be pressed.</summary>
    public ListRow Button(string text, Action? act, float width = 96)
    {
        var button = UiKit.TextButton(content, text, act, 15).Size(width, 34);
        button.Align = Engine.Align.Center;
        button.Interactable = act != null;
        return this;
    }

    /// <summary>Anything else at the right end.</summary>
    public T Aside<T>(T element) where T : Element
    {
        element.Align = Engine.Align.Center;
        return content.Add(element);
    }
}
