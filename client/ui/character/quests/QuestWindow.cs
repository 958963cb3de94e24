using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The quest journal: what runs, what can be taken and what is done.</summary>
internal sealed class QuestWindow(GameUi ui) : Window("Quests", "Quests", 680, 500)
{
    public static readonly Color AbandonColour = new(0.42f, 0.2f, 0.2f, 0.95f);

    private const int Active = 0, Available = 1;

    private readonly GameBoot boot = ui.Boot;
    private ScrollList list = null!;
    private int tab, shownTab = -1;

    protected override int Revision => HashCode.Combine(tab, boot.Talk.Quests);

    protected override void Build()
    {
        Add(new Tabs(["Active", "Available", "Completed"], chosen => tab = chosen, 17)).Place(Anchor.TopLeft, new(18, -8 - UiKit.TitleBarHeight), new(456, 38));
        list = Add(new ScrollList()).Stretch(16, UiKit.TitleBarHeight + 54, 12, 16);
    }

    protected override void Refresh()
    {
        list.Rows.Clear();
        foreach (var entry in boot.Talk.Quests?.Entries ?? [])
            if (TabOf(entry) == tab)
                list.Rows.Add(RowOf(entry));
        if (list.Rows.Children.Count == 0)
            list.Note(tab switch
            {
                Active => "Nothing in progress — talk to an NPC with a mark over their head.",
                Available => "Nothing left to take at your level.",
                _ => "You have not finished a quest yet.",
            });
        list.Refit(toTop: tab != shownTab);
        shownTab = tab;
    }

    private static int TabOf(QuestEntry entry) => entry.State switch
    {
        QuestAvailability.Active => Active,
        QuestAvailability.Completed => 2,
        _ => Available,
    };

    private ListRow RowOf(QuestEntry entry)
    {
        var row = new ListRow(QuestTexts.Row(entry))
            .Tinted(entry.CanComplete ? UiKit.Good : entry.State is QuestAvailability.Completed or QuestAvailability.Locked ? UiKit.TextDim : UiKit.Text)
            .OnClick(() => ui.Find<QuestDetailWindow>()?.Open(entry.Id));
        row.Text.FontSize = 15;
        var buttons = row.Aside(new Column(4));
        Button("Details", () => ui.Find<QuestDetailWindow>()?.Open(entry.Id));
        if (entry.State != QuestAvailability.Active)
            return row;
        Button(entry.Tracked ? "Untrack" : "Track", () => boot.Services.QuestAction("track", entry.Id)).Color =
            entry.Tracked ? UiKit.TabActive : UiKit.PanelLight;
        Button("Abandon", () => Abandon(entry)).Color = AbandonColour;
        return row;

        Button Button(string text, Action act) => UiKit.TextButton(buttons, text, act, 14).Size(100, 34);
    }

    private void Abandon(QuestEntry entry) => ui.Ask(
        $"Abandon \"{Markup.Literal(entry.Name)}\"?\nAll progress on it is lost, and if you are outside its level range you will not be able to take it again.",
        "Abandon", () => boot.Services.QuestAction("abandon", entry.Id));
}
