/*
 * A panel of buttons that arranges itself in columns. The constructor makes each button once and
 * records its group and whether it is for staff only. LayOut, which the layout pass calls while
 * the menu is visible, shows or hides the entries, fills the columns and sets the panel's size; it
 * has to run before Width and Height are used for scaling. It does nothing while staff rights, the
 * counter-attack state and the reference height stay the same.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>The windows and actions needed less often, in as many columns as the screen's height asks for.</summary>
internal sealed class MenuPanel : Box
{
    private const float ColumnWidth = 200, RowStep = 52;

    private const string OfflineQuestion = """
        Keep hunting offline?

        <size=15>Your character stays in the world under the autopilot until its offline time runs out. Set up Auto Farm first.</size>
        """;

    private readonly GameUi ui;
    private readonly List<Entry> entries = [];
    private readonly Button counter;
    private Seen<(bool Staff, bool Counter, float Height)> seen;

    private readonly record struct Entry(Button Button, int Group, bool StaffOnly);

    public MenuPanel(GameUi ui) : base("Menu")
    {
        this.ui = ui;
        var inner = UiKit.FramePanel(this);
        // This size holds only until the first LayOut.
        this.Place(Anchor.TopRight, new(-12, -100), new(400, 392));
        UiKit.MakeOpaque(this);
        Visible = false;
        FadeIn.Add(this);

        Add("Auto Farm", 0, ui.Open<AutoFarmWindow>);
        Add("Offline", 0, () => ui.Ask(OfflineQuestion, "Offline", () => _ = ui.Boot.Door.StartOfflineFarm()));
        Add("Auto Pots", 0, ui.Open<AutoPotionsWindow>);
        Add("Map", 0, ui.Open<WorldMapWindow>);
        Add("Quests", 0, ui.Toggle<QuestWindow>);
        Add("Drops", 0, ui.Toggle<DropSearchWindow>);
        Add("Rank", 0, ui.Open<RankWindow>);
        Add("Admin", 0, ui.Toggle<StaffWindow>, staffOnly: true);
        Add("Craft", 1, () => ui.Find<CraftingWindow>()?.Open(CraftingWindow.Everywhere));
        Add("Restore", 1, ui.Open<RestoreWindow>);
        // Has no text until LayOut writes the current state on it.
        counter = Add("", 1, ui.Boot.HuntCommands.ToggleCounterAttack);
        Add("Settings", 1, ui.Open<SettingsWindow>);
        Add("Leave", 1, () => _ = ui.Boot.Door.Leave());

        Button Add(string label, int group, Action act, bool staffOnly = false)
        {
            var button = UiKit.TextButton(inner, label, () =>
            {
                // The menu closes first, so that whatever the action opens comes after it has
                // gone.
                ui.CloseWindow(this);
                act();
            }, 16);
            entries.Add(new(button, group, staffOnly));
            return button;
        }
    }

    /// <summary>Takes the size that its entries need now.</summary>
    public void LayOut()
    {
        var (staff, counters) = (ui.Boot.Character.CanUseAdminTools, ui.Boot.Character.CounterAttack);
        if (!seen.Changed((staff, counters, ui.Main.Reference.Y)))
            return;
        // A reference height of 360 gives 270 / 52, so 5 rows. At least one is kept, because the
        // row count is a divisor below.
        UiKit.SetButtonText(counter, counters ? "Counter-attack: ON" : "Counter-attack: off");
        // What the panel's offset, its margins and the bottom row of the screen leave.
        var rows = Math.Max(1, (int)((ui.Main.Reference.Y - 90) / RowStep));
        // Columns used by the groups so far, and the most rows in any column.
        var (columns, tallest) = (0, 1);
        // GroupBy keeps the order of first appearance, so group 0 stands to the left of group 1.
        foreach (var group in entries.GroupBy(entry => entry.Group))
        {
            var count = 0;
            foreach (var entry in group)
            {
                entry.Button.Visible = staff || !entry.StaffOnly;
                // Hidden entries are not counted and so leave no hole.
                if (!entry.Button.Visible)
                    continue;
                // With 5 rows, the entry at count 7 goes one column on, to row 2.
                var (column, row) = (columns + count / rows, count % rows);
                entry.Button.Place(Anchor.TopLeft, Anchor.Top, new(column * ColumnWidth + ColumnWidth / 2, -row * RowStep - 10), new(180, 46));
                count++;
            }
            tallest = Math.Max(tallest, Math.Min(count, rows));
            // Rounds up, so each group starts a new column: 7 entries in 5 rows take 2, and a
            // group with none visible takes none.
            columns += (count + rows - 1) / rows;
        }
        this.Size(Math.Max(1, columns) * ColumnWidth, tallest * RowStep + 24);
    }
}
