using Game.Engine;

namespace Game.Client;

/// <summary>A long text that scrolls.</summary>
internal sealed class TextPage : Element
{
    private readonly ScrollList list;
    private readonly Label body;

    public TextPage(float size = 16) : base("TextPage")
    {
        list = Add(new ScrollList()).Stretch();
        body = list.Rows.Add(new Label("", size, UiKit.Text));
        body.Style = body.Style with { LineHeight = 1.1f };
    }

    public string Text => body.Text;

    /// <summary>Reading goes on at the same place unless it starts anew.</summary>
    public void Show(string text, bool toTop)
    {
        body.Text = text;
        list.Refit(toTop);
    }
}
