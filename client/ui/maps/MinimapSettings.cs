using Game.Engine;

namespace Game.Client;

/// <summary>How the player wants the minimap.</summary>
internal sealed class MinimapSettings(IPreferences preferences)
{
    private const string ShownKey = "ui.minimap", RotatesKey = "ui.minimap.rotate", RangeKey = "ui.minimap.range";

    /// <summary>From the player to the edge, in server units.</summary>
    private static readonly float[] Ranges = [2000, 4000, 8000];

    private bool shown = preferences.GetInt(ShownKey, 1) == 1;
    private bool rotates = preferences.GetInt(RotatesKey) == 1;
    private int step = Math.Clamp(preferences.GetInt(RangeKey, 1), 0, Ranges.Length - 1);

    public bool Shown { get => shown; set => Store(ShownKey, (shown = value) ? 1 : 0); }

    /// <summary>It turns with the camera; otherwise north is at the top.</summary>
    public bool Rotates { get => rotates; set => Store(RotatesKey, (rotates = value) ? 1 : 0); }

    /// <summary>0 is the closest view.</summary>
    public int Step { get => step; set => Store(RangeKey, step = Math.Clamp(value, 0, Ranges.Length - 1)); }

    public bool IsClosest => step == 0;
    public bool IsWidest => step == Ranges.Length - 1;
    public float Range => Ranges[step];

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    private void Store(string key, int value)
    {
        preferences.SetInt(key, value);
        Revision++;
    }
}
