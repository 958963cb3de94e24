namespace Game.Client;

/// <summary>Every panel and window, in drawing order: the later ones lie above until the player brings one to the front.</summary>
internal static class GameWindows
{
    public static void AddTo(GameUi ui)
    {
        var hud = ui.AddHud();
        HudKeys.Add(ui);
        SettingsWindows.AddTo(ui);
        KeyWindows.AddTo(ui);
        MapWindows.AddTo(ui);
        CharacterWindows.AddTo(ui);
        StaffWindows.AddTo(ui);
        ItemWindows.AddTo(ui);
        hud.AddTopmost();
    }
}
