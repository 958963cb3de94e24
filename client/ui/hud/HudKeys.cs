namespace Game.Client;

/// <summary>The keys of the panels around the view: skill bars, their pages, the menu and the chat line.</summary>
internal static class HudKeys
{
    public static void Add(GameUi ui)
    {
        var (keys, bar) = (ui.Keys, ui.Hud.SkillBar);
        for (var i = 0; i < SkillBarPanel.PageSpan; i++)
        {
            var square = i;
            // The key of a bar that is not shown does nothing. Whoever keeps hitting a spell's key wants to cast it, not to break off.
            keys.On(ActionOf(square), () =>
            {
                if (square < bar.VisibleSquares && !bar.IsBeingCast(square))
                    bar.Fire(square);
            });
        }
        keys.On(KeyBindings.PageNext, () => bar.PageBy(1));
        keys.On(KeyBindings.PagePrev, () => bar.PageBy(-1));
        keys.On(KeyBindings.Menu, () => ui.ToggleWindow(ui.Hud.Menu));
        keys.On(KeyBindings.Chat, ui.Hud.CommandBar.Focus);

        bar.KeyTag = square => keys.Get(ActionOf(square))!.Keys.FirstOrDefault(key => !key.IsNone).Short;
        var shown = -1;
        ui.World.Updated += () =>
        {
            if (shown == keys.Revision)
                return;
            shown = keys.Revision;
            bar.ShowKeys();
        };
    }

    private static string ActionOf(int square) => KeyBindings.BarSlot(square / KeyBindings.BarSlots, square % KeyBindings.BarSlots);
}
