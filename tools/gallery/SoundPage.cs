/*
 * Shows the sound window on a fresh stage, with levels from new Preferences.
 */
using Game.Client;
using Game.Engine;

namespace Game.Gallery;

internal static class SoundPage
{
    public static void Open(App app) =>
        Stage.Open(app).Add(new SoundWindow(new SoundLevels(new Preferences()))).Visible = true;
}
