/*
 * Pop-up menu for one square of the skill bar. The constructor builds six entries, hands Open to
 * the bar as the way to ask for the menu, and has Watch run on the world's updates. Open notes the
 * square and page, hides the entries that don't apply, then sizes and places the menu. An entry
 * looks up the square only when it is clicked, so it acts on what the square holds at that moment.
 * Watch keeps the scrim and the square's mark in step with the menu's visibility.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What can be done with a square of the skill bar besides firing it. A click anywhere else closes it.</summary>
internal sealed class SlotMenu : Box
{
    private const float RowStep = 44;

    private readonly GameUi ui;
    private readonly SkillBarPanel bar;
    private readonly Box scrim;
    private readonly Button auto, delay, custom, details;
    private int square, page;

    public SlotMenu(GameUi ui, SkillBarPanel bar) : base("SlotMenu")
    {
        this.ui = ui;
        this.bar = bar;
        scrim = UiKit.Box(ui.World, "SlotMenuScrim", Color.Black.WithAlpha(0.001f)).Stretch();
        scrim.On(PointerKind.Click, _ => Close());
        scrim.On(PointerKind.Down, _ => { });
        scrim.Visible = Visible = false;
        var inner = UiKit.FramePanel(this);
        FadeIn.Add(this);

        Entry(inner, 0, "Move", () => bar.BeginMove(square));
        Entry(inner, 1, "Remove", () => bar.Clear(square));
        auto = Entry(inner, 2, "Auto", () => ui.Boot.HuntCommands.ToggleAutoSkill(AutoId));
        delay = Entry(inner, 3, "Delay", SwitchDelay);
        custom = Entry(inner, 4, "Custom delay", () => PickDelay(AutoId!), 15);
        details = Entry(inner, 5, "Details", ShowDetails);
        bar.MenuWanted = Open;
        ui.World.Updated += Watch;
    }

    /// <summary>
    /// Worked out anew on each read from the token now in the square. Null means that the automatic
    /// hunt has no use for it, and Open then hides the three entries for it.
    /// </summary>
    private string? AutoId => HuntCommands.AutoIdFor(bar.TokenAt(square));

    public void Open(int at)
    {
        // An empty square opens nothing and leaves the remembered square and page as they were.
        if (bar.TokenAt(at) is not { } token)
            return;
        (square, page) = (at, bar.Page);
        var id = AutoId;
        auto.Visible = delay.Visible = custom.Visible = id != null;
        if (id != null)
        {
            UiKit.SetButtonText(auto, ui.Boot.Hunt.Skills.Contains(id) ? "Auto: ON" : "Auto: off");
            UiKit.SetButtonText(delay, ui.Boot.HuntCommands.AutoDelayActive(id) ? "Delay: ON" : "Delay: off");
        }
        details.Visible = SkillCatalog.Get(token) != null;
        // With an id, rows 0 to 4 are in use and Details takes row 5. Without one, rows 2 to 4 are
        // hidden and Details moves up to row 2. The height follows: six rows give 6 * 44 + 18 =
        // 282, Move and Remove alone give 106.
        var rows = id != null ? 5 : 2;
        details.Position = new(0, -8 - RowStep * rows);
        var height = (rows + (details.Visible ? 1 : 0)) * RowStep + 18;
        var highest = ui.World.Height - GameUi.HudLift - 12 - height;
        // Near the bar, as far as the switches above leave room.
        this.Place(Anchor.BottomRight, new(-12, Math.Min(300, Math.Min(highest, bar.Occupied.Top + 8))), new(150, height));
        scrim.Visible = true;
        scrim.MoveToFront();
        ui.OpenWindow(this);
    }

    private void Close() => ui.CloseWindow(this);

    // The back key closes the menu alone. On another page the square is not the one that the player chose.
    private void Watch()
    {
        if (Visible && page != bar.Page)
            Close();
        // Copied on each update, so the scrim goes away with the menu whichever way the menu was
        // closed. The marks below are rewritten in the same way, which also clears the old one.
        scrim.Visible = Visible;
        for (var i = 0; i < bar.Squares.Count; i++)
            bar.Squares[i].IsMarked = Visible && i == square;
    }

    private void SwitchDelay()
    {
        // Relies on Open showing this entry only for a square that has an id.
        var id = AutoId!;
        // A delay that is already stored is switched on or off. Without one there is nothing to
        // switch, so the player is asked for its length first.
        if (ui.Boot.Hunt.Delays.ContainsKey(id))
            ui.Boot.HuntCommands.ToggleAutoDelay(id);
        else
            PickDelay(id);
    }

    private void ShowDetails()
    {
        if (SkillCatalog.Get(bar.TokenAt(square)) is { } skill)
            ui.Find<SkillDetailWindow>()?.Open(skill.Id, ui.Boot.Skills.Learned.GetValueOrDefault(skill.Id, 1));
    }

    /// <summary>How long the automatic hunt waits before it uses the skill again.</summary>
    private void PickDelay(string id)
    {
        // The callbacks below share these locals: the mode button flips exact, and the hint and OK
        // then read the new value.
        var (exact, initial) = (false, 1);
        if (ui.Boot.Hunt.Delays.TryGetValue(id, out var held))
        {
            exact = held.DelayExact;
            // Ticks become whole seconds for the numpad, at least 1: 2.4 seconds start as 2, and
            // 0.3 as 1. The cast keeps the division from dropping the fraction before it is
            // rounded.
            initial = Math.Max(1, (int)Math.Round(held.ExtraDelayTicks / (double)GameConstants.TickRate));
        }
        ui.OpenNumpad(
            owner: null, $"Custom delay: {SkillCatalog.Get(id)?.Name ?? "Basic attack"} (s)",
            GameConstants.AutoDelayMaxSeconds,
            "OK",
            seconds =>
            {
                ui.Boot.HuntCommands.SetAutoDelay(id, seconds, exact);
                ui.CloseNumpad();
            },
            seconds => exact
                ? $"Exact: used every {seconds}s (never faster than its own reuse)"
                : $"Added: its own reuse, then {seconds}s more",
            initial,
            () => exact ? "Exact" : "Added",
            () => exact = !exact);
    }

    /// <summary>
    /// Closes the menu before acting. Only Open sets the square, so the action still finds the
    /// chosen one.
    /// </summary>
    private Button Entry(Element inner, int row, string label, Action act, float size = 16) =>
        UiKit.TextButton(inner, label, () =>
        {
            Close();
            act();
        }, size).Place(Anchor.Top, new(0, -8 - RowStep * row), new(130, 40));
}
