using Game.Engine;

namespace Game.Client;

/// <summary>What windows may need besides the session. Pass each window only what it uses.</summary>
internal sealed record ClientParts
{
    public required IPreferences Preferences { get; init; }
    public required GameAssets Assets { get; init; }

    // Missing in tests and in the gallery.
    public DisplaySettings? Display { get; init; }
    public EntityManager? Entities { get; init; }
    public CameraRig? Camera { get; init; }
    public Scene? Scene { get; init; }
    public ViewSettings? View { get; init; }
    public SoundLevels? Sound { get; init; }
    public MapTexture? Map { get; init; }

    /// <summary>Ends the program.</summary>
    public Action Quit { get; init; } = () => { };
}
