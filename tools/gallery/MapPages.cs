/*
 * Opens the key window or the overworld picture alone on a stage.
 */
using Game.Client;
using Game.Engine;

namespace Game.Gallery;

/// <summary>The keys and the maps.</summary>
internal static class MapPages
{
    public static void Keys(App app)
    {
        var keys = new KeyBindings(app.Input, new Preferences());
        Stage.Open(app).Add(new KeysWindow(keys)).Visible = true;
    }

    /// <summary>The picture under all maps.</summary>
    public static void Overworld(App app)
    {
        var map = new MapTexture();
        var picture = Stage.Open(app).Add(new Box { Fit = Fit.Inside }).Stretch();
        // The map is advanced at each update and its texture fetched again afterwards, so the box
        // shows the latest state.
        picture.Updated += () =>
        {
            map.Step();
            picture.Texture = map.Texture;
        };
    }
}
