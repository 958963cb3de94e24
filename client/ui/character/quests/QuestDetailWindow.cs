using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One quest in full. While an NPC offers it, it can be taken here.</summary>
internal sealed class QuestDetailWindow : Window
{
    private readonly TalkState talk;
    private readonly ServiceCommands services;
    private readonly QuestGuide guide;
    private string questId = "";
    private int asked, shown;
    private Label title = null!;
    private TextPage page = null!;
    private Button decline = null!, accept = null!, track = null!, arrow = null!;

    public QuestDetailWindow(TalkState talk, ServiceCommands services, QuestGuide guide) : base("QuestDetail", "Quest", 660, 480)
    {
        (this.talk, this.services, this.guide) = (talk, services, guide);
        Position = new(0, -10);
    }

    protected override int Revision => HashCode.Combine(asked, talk.Quests, talk.Dialog, guide.Revision);

    private QuestEntry? Entry => Array.Find(talk.Quests?.Entries ?? [], entry => entry.Id == questId);
    private QuestSummary? Offer => Array.Find(talk.Dialog?.Offered ?? [], offer => offer.Id == questId);

    /// <returns>Whether anything is known about the quest.</returns>
    public bool Show(string id)
    {
        var before = questId;
        questId = id;
        if (Entry == null && Offer == null)
        {
            questId = before;
            return false;
        }
        asked++;
        return true;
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
