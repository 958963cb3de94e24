using Game.Engine;

namespace Game.Client;

/// <summary>What the server tells about a target. It stays with whom it was opened for while the player targets others.</summary>
internal sealed class TargetWindow : Window
{
    private const int SkillsTab = 1, DropsTab = 2;

    private readonly TargetState target;
    private readonly SkillCommands skillCommands;
    private Label title = null!;
    private Tabs tabs = null!;
    private TextPage page = null!;
    private Guid? pinned;
    private int tab, openings;
    private bool askedForDrops;
    private Seen<(int Tab, int Opening)> placeSeen;

    public TargetWindow(TargetState target, SkillCommands skillCommands) : base("TargetDetails", "Target", 540, 490)
    {
        this.target = target;
        this.skillCommands = skillCommands;
        this.Place(Anchor.TopRight, new(-12, -140), new(540, 490));
    }

    protected override int Revision => HashCode.Combine(target.Details, pinned, IsElsewhere, tab, openings);

    private bool IsElsewhere => target.TargetId is { } now && now != pinned;

    public override void Opened()
    {
        if (target.TargetId is not { } id)
            return;
        (pinned, askedForDrops, tab) = (id, false, 0);
        openings++;
        skillCommands.InspectTarget(id, withDrops: false);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 19, UiKit.Accent).StretchTop(16, UiKit.TitleBarHeight + 8, 16, 26);
        tabs = Add(new Tabs(["Stats", "Skills", "Drops"], chosen => tab = chosen, 15)).Place(Anchor.TopLeft, new(16, -38 - UiKit.TitleBarHeight), new(342, 30));
        page = Add(new TextPage(15)).Stretch(16, UiKit.TitleBarHeight + 78, 12, 14);
    }

    protected override void Refresh()
    {
        var details = target.Details?.Id == pinned ? target.Details : null;
        tabs.Visible = details != null;
        tabs.Show(SkillsTab, details is { IsMob: true });
        tabs.Show(DropsTab, details is { IsMob: true });
        if (details == null)
        {
            title.Text = "";
            page.Show("Select a target and tap Info.", toTop: true);
            return;
        }
        if (!details.IsMob)
            tab = 0;
        tabs.Selected = tab;
        // The table of drops is long, so it is only fetched for those who want to read it.
        if (tab == DropsTab && !askedForDrops)
        {
            askedForDrops = true;
            skillCommands.InspectTarget(details.Id, withDrops: true);
        }
        title.Text = TargetPages.Title(details) + (IsElsewhere ? "   <color=#8A8F98><size=15>[pinned]</size></color>" : "");
        var text = tab switch
        {
            SkillsTab => TargetPages.Skills(details),
            DropsTab => TargetPages.Drops(details),
            _ => TargetPages.Stats(details),
        };
        page.Show(text, toTop: placeSeen.Changed((tab, openings)));
    }
}
