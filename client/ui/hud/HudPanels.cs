namespace Game.Client;

/// <summary>What surrounds the view of the world.</summary>
internal static class HudPanels
{
    public static void AddTo(GameUi ui)
    {
    }

    /// <summary>What lies above every window of the world: the menu of a skill-bar square.</summary>
    public static void AddTopmostTo(GameUi ui)
    {
    }
}
