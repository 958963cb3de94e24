using Game.Engine;

namespace Game.Client;

/// <summary>Whether the player wants to see how far the automatic hunt goes. Stored at once.</summary>
internal sealed class FarmView(IPreferences preferences)
{
    private const string Key = "autofarm.showRange";

    private bool showsRange = preferences.GetInt(Key) == 1;

    public bool ShowsRange
    {
        get => showsRange;
        set
        {
            showsRange = value;
            preferences.SetInt(Key, value ? 1 : 0);
            preferences.Save();
        }
    }
}
