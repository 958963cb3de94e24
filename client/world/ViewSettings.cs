using Game.Engine;
using Game.Shared;

namespace Game.Client;

internal enum ShadowLevel { Off, Characters, All }

internal enum SceneryLevel { Off, Low, Medium, High }

/// <summary>
/// How much of the world is drawn, and the distances that follow from it. Whoever draws reads it anew every frame, so a
/// change takes effect at once. All distances are in server units.
/// </summary>
internal sealed class ViewSettings
{
    public const string ShadowPref = "gfx.shadows", NightPref = "gfx.night", ViewPref = "gfx.view", EntityPref = "gfx.entityView", SceneryPref = "gfx.scenery";
    public const float ViewDefault = GameConstants.WorldDistanceDefault, EntityDefault = GameConstants.EntityDistanceDefault;
    public const float NightDefault = 0.3f, NightMin = 0.1f, NightMax = 0.6f;

    /// <summary>The part of the view distance over which the fog thickens.</summary>
    public const float FogDepth = 0.2f;
    private const float FogPastView = 150, DrawPastView = 200;

    private readonly IPreferences preferences;

    public ViewSettings(IPreferences preferences)
    {
        this.preferences = preferences;
        LoadPrefs();
    }

    /// <summary>The names of <see cref="GameConstants.WorldDistanceSteps"/>.</summary>
    public static IReadOnlyList<string> ViewStepNames { get; } = ["Very low", "Low", "Normal", "High", "Very high"];

    /// <summary>The names of <see cref="GameConstants.EntityDistanceSteps"/>.</summary>
    public static IReadOnlyList<string> EntityStepNames { get; } = ["Very close", "Close", "Normal", "Far"];

    public ShadowLevel ShadowQuality { get; private set; }
    public SceneryLevel Scenery { get; private set; }

    /// <summary>How bright the nights are.</summary>
    public float NightLevel { get; set; }
    public float ViewDistance { get; set; }
    public float EntityDistance { get; set; }

    /// <summary>How far people and creatures matter: the server sends no others.</summary>
    public float EntityReach => Math.Min(EntityDistance, ViewDistance);

    /// <summary>How far people and creatures are drawn.</summary>
    public float DrawDistance => EntityDistance >= ViewDistance ? ViewDistance + DrawPastView : EntityDistance;

    /// <summary>How far buildings are drawn.</summary>
    public float WorldDrawDistance => ViewDistance + DrawPastView;
    public float FogStart => ViewDistance - ViewDistance * FogDepth;

    /// <summary>Here the fog hides everything.</summary>
    public float FogEnd => ViewDistance + FogPastView;

    public string ShadowLabel => ShadowQuality switch
    {
        ShadowLevel.Off => "Shadows: off (faster)",
        ShadowLevel.All => "Shadows: characters + trees",
        _ => "Shadows: characters",
    };

    /// <summary>The part of all plants and stones that stands there.</summary>
    public static float AmountOf(SceneryLevel level) => level switch
    {
        SceneryLevel.Off => 0,
        SceneryLevel.Low => 0.35f,
        SceneryLevel.Medium => 0.65f,
        _ => 1,
    };

    public void LoadPrefs()
    {
        ShadowQuality = (ShadowLevel)Math.Clamp(preferences.GetInt(ShadowPref, (int)ShadowLevel.Characters), 0, (int)ShadowLevel.All);
        Scenery = (SceneryLevel)Math.Clamp(preferences.GetInt(SceneryPref, (int)SceneryLevel.High), 0, (int)SceneryLevel.High);
        NightLevel = Math.Clamp(preferences.GetFloat(NightPref, NightDefault), NightMin, NightMax);
        ViewDistance = NearestStep(GameConstants.WorldDistanceSteps, preferences.GetFloat(ViewPref, ViewDefault));
        EntityDistance = NearestStep(GameConstants.EntityDistanceSteps, preferences.GetFloat(EntityPref, EntityDefault));
    }

    public void SetShadows(ShadowLevel level)
    {
        ShadowQuality = level;
        preferences.SetInt(ShadowPref, (int)level);
    }

    public void SetScenery(SceneryLevel level)
    {
        Scenery = level;
        preferences.SetInt(SceneryPref, (int)level);
    }

    /// <summary>The first of the steps that are nearest to a value.</summary>
    public static int StepIndex(ReadOnlySpan<float> steps, float value)
    {
        var best = 0;
        for (var i = 1; i < steps.Length; i++)
            if (MathF.Abs(steps[i] - value) < MathF.Abs(steps[best] - value))
                best = i;
        return best;
    }

    public static float NearestStep(ReadOnlySpan<float> steps, float value) => steps[StepIndex(steps, value)];
}
