using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One quest in full. While an NPC offers it, it can be taken here.</summary>
internal sealed class QuestDetailWindow : Window
{
    private readonly GameUi ui;
    private readonly TalkState talk;
    private readonly ServiceCommands services;
    private readonly QuestGuide guide;
    private string questId = "";
    private int asked, shown;
    private Label title = null!;
    private TextPage page = null!;
    private Button decline = null!, accept = null!, track = null!, arrow = null!;

    public QuestDetailWindow(GameUi ui, QuestGuide guide) : base("QuestDetail", "Quest", 660, 480)
    {
        (this.ui, talk, services, this.guide) = (ui, ui.Boot.Talk, ui.Boot.Services, guide);
        Position = new(0, -10);
    }

    protected override int Revision => HashCode.Combine(asked, talk.Quests, talk.Dialog, guide.Revision);

    private QuestEntry? Entry => Array.Find(talk.Quests?.Entries ?? [], entry => entry.Id == questId);
    private QuestSummary? Offer => Array.Find(talk.Dialog?.Offered ?? [], offer => offer.Id == questId);

    /// <summary>A quest of the journal, or one that an NPC offers at this moment.</summary>
    public void Open(string id)
    {
        var before = questId;
        questId = id;
        if (Entry == null && Offer == null)
        {
            questId = before;
            return;
        }
        asked++;
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 20, UiKit.Accent).StretchTop(18, UiKit.TitleBarHeight + 8, 18, 28);
        page = Add(new TextPage()).Stretch(18, UiKit.TitleBarHeight + 44, 12, 72);
        var buttons = Add(new Row(10)).Stretch(18, 0, 18, 14);
        buttons.AnchorMax = Anchor.BottomRight;
        buttons.Pivot = Anchor.Bottom;
        buttons.Position = new(0, 14);
        buttons.Height = 46;
        decline = UiKit.TextButton(buttons, "", Close, 16).Flexible();
        track = UiKit.TextButton(buttons, "", () => services.QuestAction("track", questId), 16).Flexible();
        arrow = UiKit.TextButton(buttons, "", () => guide.Switch(questId), 16).Flexible();
        accept = UiKit.TextButton(buttons, "Accept", Accept, 16).Flexible();
    }

    protected override void Refresh()
    {
        var (entry, offer) = (Entry, Offer);
        // A quest that has left the journal stays to be read.
        if (entry != null || offer != null)
        {
            title.Text = Markup.Literal(entry?.Name ?? offer!.Name);
            page.Show(QuestTexts.Page(entry, entry?.Description ?? offer!.Description), toTop: shown != asked);
            shown = asked;
        }
        var runs = offer == null && entry is { State: QuestAvailability.Active };
        var tracked = entry is { Tracked: true };
        accept.Visible = offer != null;
        UiKit.SetButtonText(decline, offer != null ? "Decline" : "Close");
        track.Visible = runs;
        Switch(track, tracked, "Untrack", "Track");
        arrow.Visible = runs && tracked;
        Switch(arrow, guide.Quest?.Id == questId, "Location: current", "Location tracking");
    }

    private static void Switch(Button button, bool on, string textOn, string textOff)
    {
        UiKit.SetButtonText(button, on ? textOn : textOff);
        button.Color = on ? UiKit.TabActive : UiKit.PanelLight;
    }

    private void Accept()
    {
        Close();
        services.QuestAction("accept", questId);
    }
}
