/*
 * Keeps the volumes and the mute switch in the preferences, with no copy here: a read fetches and
 * clamps to 0..1, a set clamps, stores and raises Revision. Save passes on to the preferences and
 * is not called by the setters.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>How loud effects and music are, from the player's settings. Changes hold at once.</summary>
internal sealed class SoundLevels(IPreferences preferences)
{
    public int Revision { get; private set; }

    public float Master { get => Read("snd.master", 1); set => Write("snd.master", value); }
    public float Effects { get => Read("snd.volume", 0.8f); set => Write("snd.volume", value); }
    public float MusicVolume { get => Read("snd.music", 0.5f); set => Write("snd.music", value); }

    public bool Muted
    {
        get => preferences.GetInt("snd.mute") == 1;
        set
        {
            preferences.SetInt("snd.mute", value ? 1 : 0);
            Revision++;
        }
    }

    /// <summary>
    /// With Master 0.5 and Effects 0.8 the level is 0.4. Muting leaves the stored volumes alone.
    /// </summary>
    public float EffectsLevel => Muted ? 0 : Master * Effects;
    public float MusicLevel => Muted ? 0 : Master * MusicVolume;

    public void Save() => preferences.Save();

    private float Read(string key, float fallback) => Math.Clamp(preferences.GetFloat(key, fallback), 0, 1);

    private void Write(string key, float value)
    {
        preferences.SetFloat(key, Math.Clamp(value, 0, 1));
        Revision++;
    }
}
