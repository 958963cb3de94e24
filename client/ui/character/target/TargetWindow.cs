using Game.Engine;

namespace Game.Client;

/// <summary>What the server tells about a target. It stays with whom it was opened for while the player targets others.</summary>
internal sealed class TargetWindow : Window
{
    private const int SkillsTab = 1, DropsTab = 2;

    private readonly GameBoot boot;
    private Label title = null!;
    private Tabs tabs = null!;
    private TextPage page = null!;
    private Guid? pinned;
    private int tab, openings;
    private bool askedForDrops;
    private Seen<(int Tab, int Opening)> placeSeen;

    public TargetWindow(GameBoot boot) : base("TargetDetails", "Target", 540, 490)
    {
        this.boot = boot;
        this.Place(Anchor.TopRight, new(-12, -140), new(540, 490));
    }

    protected override int Revision => HashCode.Combine(boot.Target.Details, pinned, IsElsewhere, tab, openings);

    private bool IsElsewhere => boot.Target.TargetId is { } now && now != pinned;

    public override void Opened()
    {
        if (boot.Target.TargetId is not { } target)
            return;
        (pinned, askedForDrops, tab) = (target, false, 0);
        openings++;
        boot.SkillCommands.InspectTarget(target, withDrops: false);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 19, UiKit.Accent).StretchTop(16, UiKit.TitleBarHeight + 8, 16, 26);
        tabs = Add(new Tabs(["Stats", "Skills", "Drops"], chosen => tab = chosen, 15)).Place(Anchor.TopLeft, new(16, -38 - UiKit.TitleBarHeight), new(342, 30));
        page = Add(new TextPage(15)).Stretch(16, UiKit.TitleBarHeight + 78, 12, 14);
    }

    protected override void Refresh()
    {
        var target = boot.Target.Details?.Id == pinned ? boot.Target.Details : null;
        tabs.Visible = target != null;
        tabs.Show(SkillsTab, target is { IsMob: true });
        tabs.Show(DropsTab, target is { IsMob: true });
        if (target == null)
        {
            title.Text = "";
            page.Show("Select a target and tap Info.", toTop: true);
            return;
        }
        if (!target.IsMob)
            tab = 0;
        tabs.Selected = tab;
        // The table of drops is long, so it is only fetched for those who want to read it.
        if (tab == DropsTab && !askedForDrops)
        {
            askedForDrops = true;
            boot.SkillCommands.InspectTarget(target.Id, withDrops: true);
        }
        title.Text = TargetPages.Title(target) + (IsElsewhere ? "   <color=#8A8F98><size=15>[pinned]</size></color>" : "");
        var text = tab switch
        {
            SkillsTab => TargetPages.Skills(target),
            DropsTab => TargetPages.Drops(target),
            _ => TargetPages.Stats(target),
        };
        page.Show(text, toTop: placeSeen.Changed((tab, openings)));
    }
}
