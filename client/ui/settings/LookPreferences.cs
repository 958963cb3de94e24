using Game.Engine;

namespace Game.Client;

/// <summary>How large the interface and the skill bar are, and what they show. What is changed is stored and holds at once.</summary>
internal sealed class LookPreferences
{
    public const float UiScaleMin = 0.6f, UiScaleMax = 1.6f, UiScaleFirst = 0.8f;
    public const float BarScaleMin = 1.25f, BarScaleMax = 5, BarScaleFirst = 2;

    /// <summary>The bar size that the player sees as 1.</summary>
    public const float BarScaleShown = 2.5f;

    private static readonly string[] Own = ["ui.scale", "ui.skillBarSize", "ui.damageNumbers", "ui.combatTickLines", "ui.barShape", "ui.extraBars"];
    private static readonly string[] Outdated = ["ui.entityScale", "ui.nameplateHeight", "ui.zoneOverlay"];

    private readonly IPreferences preferences;
    private float uiScale, barScale;
    private int barShape, extraBars;
    private bool damageNumbers, tickLines;

    public LookPreferences(IPreferences preferences)
    {
        this.preferences = preferences;
        foreach (var key in Outdated)
            preferences.Delete(key);
        uiScale = Math.Clamp(preferences.GetFloat("ui.scale", UiScaleFirst), UiScaleMin, UiScaleMax);
        barScale = Math.Clamp(preferences.GetFloat("ui.skillBarSize", BarScaleFirst), BarScaleMin, BarScaleMax);
        barShape = preferences.GetInt("ui.barShape") is var shape and >= 0 and < 3 ? shape : 0;
        extraBars = Math.Clamp(preferences.GetInt("ui.extraBars"), 0, 2);
        damageNumbers = preferences.GetInt("ui.damageNumbers", 1) == 1;
        tickLines = preferences.GetInt("ui.combatTickLines") == 1;
    }

    /// <summary>For the reset of the settings.</summary>
    public static IReadOnlyList<string> AllPrefs => Own;

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    public float UiScale
    {
        get => uiScale;
        set => Store("ui.scale", uiScale = Math.Clamp(value, UiScaleMin, UiScaleMax));
    }

    /// <summary>Size of the skill bar's squares; the bar is drawn at a third of it.</summary>
    public float BarScale
    {
        get => barScale;
        set => Store("ui.skillBarSize", barScale = Math.Clamp(value, BarScaleMin, BarScaleMax));
    }

    /// <summary>0 = two rows of five, 1 = one row, 2 = two columns of five.</summary>
    public int BarShape { get => barShape; set => Store("ui.barShape", barShape = value); }

    /// <summary>Bars beside the first one: 0 to 2.</summary>
    public int ExtraBars { get => extraBars; set => Store("ui.extraBars", extraBars = value); }

    public bool DamageNumbers
    {
        get => damageNumbers;
        set => Store("ui.damageNumbers", (damageNumbers = value) ? 1 : 0);
    }

    /// <summary>Chat lines for damage and healing over time.</summary>
    public bool TickLines
    {
        get => tickLines;
        set => Store("ui.combatTickLines", (tickLines = value) ? 1 : 0);
    }

    private void Store(string key, float value)
    {
        preferences.SetFloat(key, value);
        Revision++;
    }

    private void Store(string key, int value)
    {
        preferences.SetInt(key, value);
        Revision++;
    }
}
