namespace Game.Client;

/// <summary>The windows in which the player sets the game up. They keep their size, whatever the interface size is.</summary>
internal static class SettingsWindows
{
    public static void AddTo(GameUi ui)
    {
        ui.AddWindow(new SettingsWindow(ui), ui.Setup);
        ui.AddWindow(new SoundWindow(ui.Parts.Sound ?? new(ui.Parts.Preferences)), ui.Setup);
        var options = ui.AddWindow(new OptionsWindow(ui.Boot.Social, ui.Boot.Chat), ui.Setup);
        ui.PhaseChanged += _ =>
        {
            if (!ui.Boot.Session.InWorld)
                ui.CloseWindow(options);
        };
    }
}
