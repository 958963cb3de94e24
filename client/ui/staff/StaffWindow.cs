using Game.Engine;

namespace Game.Client;

/// <summary>
/// Staff give themselves items, levels and classes here, travel, and tune the server. Every control only asks the server,
/// which checks the role and does the work.
/// </summary>
internal sealed class StaffWindow : Window
{
    private readonly StaffPage page;
    private readonly (string Name, StaffTab Tab)[] tabs;
    private int current;

    public StaffWindow(GameUi ui) : base("Debug", "Admin", 720, 560)
    {
        var boot = ui.Boot;
        page = new(boot.StaffCommands, ui.Icons);
        tabs =
        [
            ("Equip", new EquipTab()),
            ("Items", new ItemsTab()),
            ("Func", new FunctionsTab()),
            ("TP", new TeleportTab()),
            ("Class", new ClassTab(boot.Character, boot.Craft, boot.StaffCommands, new(boot.Session, boot.StaffCommands))),
            ("Tune", new TuningTab(boot.Staff, boot.StaffCommands, boot.Log)),
        ];
    }

    protected override int Revision => HashCode.Combine(page.Revision, tabs[current].Tab.Revision);

    protected override void Build()
    {
        Add(new Tabs([.. tabs.Select(tab => tab.Name)], Enter, 15, bracketed: true)).StretchTop(14, UiKit.TitleBarHeight + 8, 14, 38);
        Add(page).Stretch(14, UiKit.TitleBarHeight + 52, 14, 14);
    }

    protected override void Refresh() => page.Show(tabs[current].Tab);

    public override void Opened() => MarkStale();

    private void Enter(int tab)
    {
        current = tab;
        tabs[tab].Tab.Enter();
        page.Turn();
    }
}
