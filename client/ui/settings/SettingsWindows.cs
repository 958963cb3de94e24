namespace Game.Client;

/// <summary>The windows in which the player sets the game up. They keep their size, whatever the interface size is.</summary>
internal static class SettingsWindows
{
    public static void AddTo(GameUi ui)
    {
    }
}
