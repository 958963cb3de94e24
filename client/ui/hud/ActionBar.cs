using Game.Engine;

namespace Game.Client;

/// <summary>The switches and windows needed most, in two rows.</summary>
internal sealed class ActionBar : Element
{
    private static readonly Color PvpOn = new(0.55f, 0.2f, 0.2f, 0.95f), AutoOn = new(0.2f, 0.45f, 0.25f, 0.95f);

    private readonly GameBoot boot;
    private readonly Button pvp, auto;
    private Seen<(bool Pvp, bool Hunting, int SecondsLeft)> seen;

    public ActionBar(GameUi ui, Action toggleMenu) : base("ActionBar")
    {
        boot = ui.Boot;
        this.Place(Anchor.TopRight, new(-12, -48), new(3 * 138 - 6, 98));
        pvp = Entry(0, 0, "PvP: off", boot.HuntCommands.TogglePvp);
        auto = Entry(0, 1, "Auto: off", boot.HuntCommands.ToggleAutoHunt);
        Entry(0, 2, "Menu", toggleMenu);
        Entry(1, 0, "Bag", ui.Toggle<BagWindow>);
        Entry(1, 1, "Char", ui.Toggle<CharacterWindow>);
        Entry(1, 2, "Skills", ui.Toggle<SkillsWindow>);
        Updated += Refresh;
    }

    private void Refresh()
    {
        var seconds = boot.Hunt.IsHunting ? boot.Hunt.IdleSecondsLeftNow : 0;
        if (!seen.Changed((boot.Character.PvpEnabled, boot.Hunt.IsHunting, seconds)))
            return;
        UiKit.SetButtonText(pvp, boot.Character.PvpEnabled ? "PvP: ON" : "PvP: off");
        pvp.Color = boot.Character.PvpEnabled ? PvpOn : UiKit.PanelLight;
        UiKit.SetButtonText(auto, !boot.Hunt.IsHunting ? "Auto: off" : seconds < 1 ? "Auto: ON" : "Auto " + GameUi.ShortTime(seconds));
        auto.Color = boot.Hunt.IsHunting ? AutoOn : UiKit.PanelLight;
    }

    private Button Entry(int row, int column, string label, Action act) =>
        UiKit.TextButton(this, label, act, 15).Place(Anchor.TopLeft, new(138 * column, -52 * row), new(132, 46));
}
