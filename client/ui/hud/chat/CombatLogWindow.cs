using Game.Engine;

namespace Game.Client;

/// <summary>What happened in fights, and the loot.</summary>
internal sealed class CombatLogWindow(ClientLog log, IPreferences preferences, SkillBarPanel skills) : Window("CombatLog", "Combat", 480, 320)
{
    private LogView view = null!;

    public override bool IsSeeThrough => true;

    protected override void Build()
    {
        // Above the skill bar, or beside it if that stands upright.
        var (left, top) = skills.Occupied;
        var above = top + 330 < skills.Height - 100;
        this.Place(Anchor.BottomRight, above ? new(-12, Math.Max(132, top + 8)) : new(left - 8 - skills.Width, 132), new(480, 320));
        view = new LogView(log, Inner, UiKit.TitleBarHeight + 6, where => where == ClientLog.Tab.Combat);
        UiKit.MakeAdjustable(preferences, this, "combat", new(300, 160));
        UiKit.TitleBarIcon(this, 1, UiKit.Icon.Bin, () => log.ClearTab(ClientLog.Tab.Combat));
    }

    protected override void EveryFrame() => view.Refresh();
}
