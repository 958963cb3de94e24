using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>An item in a list: its icon, what is to be said about it, and at the right what it costs or brings.</summary>
internal sealed class ItemRow : Button
{
    private readonly ItemSlot slot;
    private readonly Label text, aside;
    private Action? act;

    public ItemRow(IconLibrary icons) : base("ItemRow")
    {
        FitContent = true;
        Color = UiKit.PanelLight;
        LowerColor = UiKit.PanelLight * new Color(0.88f, 0.88f, 0.9f);
        Radius = 5;
        Border = 1;
        BorderColor = UiKit.Border.WithAlpha(0.25f);
        HoverBorderColor = UiKit.Text.WithAlpha(0.6f);
        HoverTint = new(1.2f, 1.2f, 1.2f);
        var row = Add(new Row(10) { Padding = new(5, 3, 12, 3) }).Stretch();
        slot = row.Add(new ItemSlot(icons) { PassThrough = true, Align = Engine.Align.Center });
        text = row.Add(new Label("", 16, UiKit.Text) { Align = Engine.Align.Center }.Flexible());
        aside = row.Add(new Label("", 15, ItemLook.Gold, TextAlign.TopRight) { Align = Engine.Align.Center, Wrap = false });
        Clicked += () =>
        {
            UiKit.ClickSound?.Invoke();
            act?.Invoke();
        };
    }

    public string Text => text.Text;

    /// <param name="content">Marked-up text, also of several lines.</param>
    /// <param name="price">At the right end.</param>
    /// <param name="onClick">None for a row that can only be read.</param>
    public ItemRow Show(ItemDef? def, string content, string price, float height, Action? onClick)
    {
        slot.Show(def, "");
        slot.Size(height - 6, height - 6);
        text.Text = content;
        aside.Text = price;
        MinHeight = height;
        act = onClick;
        Interactable = onClick != null;
        return this;
    }

    /// <summary>Shows that the player cannot have it now; it can still be clicked.</summary>
    public void Dim(bool dimmed)
    {
        text.Color = dimmed ? UiKit.TextDim : UiKit.Text;
        aside.Color = dimmed ? UiKit.Bad : ItemLook.Gold;
        slot.Alpha = dimmed ? 0.6f : 1;
    }

    // Also what cannot be clicked is there to be read.
    protected override float ContentAlpha => 1;
}
