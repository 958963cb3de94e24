using Game.Engine;

namespace Game.Client;

/// <summary>A strip of buttons of equal width, one of which is chosen.</summary>
internal sealed class Tabs : Element
{
    private const float Gap = 6;

    private readonly Button[] buttons;
    private readonly IReadOnlyList<string> names;
    private readonly bool bracketed;
    private int selected;

    /// <param name="chosen">A tab was pressed, perhaps the one that is shown already; its number comes with it.</param>
    /// <param name="bracketed">Also puts the chosen tab's name into brackets.</param>
    public Tabs(IReadOnlyList<string> names, Action<int> chosen, float size = 16, bool bracketed = false) : base("Tabs")
    {
        this.names = names;
        this.bracketed = bracketed;
        buttons = new Button[names.Count];
        for (var i = 0; i < buttons.Length; i++)
        {
            var tab = i;
            buttons[i] = UiKit.TextButton(this, names[i], () =>
            {
                Selected = tab;
                chosen(tab);
            }, size);
            // The chosen tab lies under the pointer, and must still look chosen.
            buttons[i].HoverTint = new(1.2f, 1.2f, 1.2f);
        }
        Selected = 0;
    }

    public int Selected
    {
        get => selected;
        set
        {
            selected = value;
            for (var i = 0; i < buttons.Length; i++)
            {
                buttons[i].Color = i == value ? UiKit.TabActive : UiKit.PanelLight;
                if (bracketed)
                    UiKit.SetButtonText(buttons[i], i == value ? $"[{names[i]}]" : names[i]);
            }
        }
    }

    /// <summary>A tab that leads nowhere at the moment is hidden, and the others keep their places.</summary>
    public void Show(int tab, bool shown) => buttons[tab].Visible = shown;

    protected override void Arrange(System.Numerics.Vector2 size)
    {
        var width = (size.X - Gap * (buttons.Length - 1)) / buttons.Length;
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].Place(Anchor.TopLeft, new(i * (width + Gap), 0), new(width, size.Y));
    }
}
