namespace Game.Client;

/// <summary>Minimap, world map and what tells about regions.</summary>
internal static class MapWindows
{
    public static void AddTo(GameUi ui)
    {
    }
}
