using Game.Engine;

namespace Game.Client;

/// <summary>The list of what an NPC offers: headings, and rows with a button each. Texts may contain markup.</summary>
internal sealed class TalkPage(ScrollList list)
{
    private const float ButtonWidth = 112;

    public void Header(string text) => list.Rows.Add(new Label($"<b>{text}</b>", 16, UiKit.Accent) { Margin = new(2, 8, 2, 2) });

    public void Note(string text) => list.Note(text);

    /// <summary>Something to be had.</summary>
    public void Row(string text, string button, Action act, Color? color = null) => Add(text, color ?? UiKit.Text).Button(button, act, ButtonWidth);

    /// <summary>Something that cannot be had now, with a button that says so or without one.</summary>
    public void Dim(string text, string button = "")
    {
        var row = Add(text, UiKit.TextDim);
        if (button.Length > 0)
            row.Button(button, null, ButtonWidth);
    }

    public void Tabs(string[] names, int selected, Action<int> chosen) =>
        list.Rows.Add(new Tabs(names, chosen, 15) { Selected = selected, Align = Align.Start }.Size(300, 34));

    private ListRow Add(string text, Color color) => list.Rows.Add(new ListRow(text, height: 50).Tinted(color));
}
