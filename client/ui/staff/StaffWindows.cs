namespace Game.Client;

/// <summary>The tools of staff accounts. The menu offers them only to these, and the server refuses them to others.</summary>
internal static class StaffWindows
{
    public static void AddTo(GameUi ui)
    {
        ui.AddWindow(new StaffWindow(ui));
        ui.AdminBagArrived += ui.AddWindow(new StaffBagWindow(ui)).Open;
    }
}
