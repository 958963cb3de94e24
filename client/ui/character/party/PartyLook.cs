using Game.Engine;

namespace Game.Client;

/// <summary>How the player wants to see the party. Stored at once.</summary>
internal sealed class PartyLook(IPreferences preferences)
{
    private const string ViewKey = "party.view", SmallKey = "party.small";

    private PartyView view = (PartyView)Math.Clamp(preferences.GetInt(ViewKey, (int)PartyView.All), 0, (int)PartyView.None);
    private bool small = preferences.GetInt(SmallKey) == 1;

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    /// <summary>Which effects stand beside the members.</summary>
    public PartyView View { get => view; set => Store(ViewKey, (int)(view = value)); }

    public bool Small { get => small; set => Store(SmallKey, (small = value) ? 1 : 0); }

    private void Store(string key, int value)
    {
        preferences.SetInt(key, value);
        preferences.Save();
        Revision++;
    }
}

/// <summary>Stored by number.</summary>
internal enum PartyView { Buffs, Debuffs, All, None }
