using Game.Client;
using Game.Engine;
using Game.Tests;

namespace Game.Gallery;

/// <summary>The panels around the view of the world on a busy evening, in the town itself.</summary>
internal static class HudPage
{
    /// <param name="open">Clicks and openings once everything is there.</param>
    public static Action<App> With(Action<GameUi>? open = null, params (string Key, string Value)[] settings) => app =>
    {
        var preferences = new Preferences();
        preferences.SetFloat("ui.scale", UiKit.ReferenceHeightAtX1 / UiKit.Reference.Y);
        preferences.SetFloat("cam.pitch", 50);
        preferences.SetFloat("cam.distance", 14);
        foreach (var (key, value) in settings)
            preferences.SetText(key, value);
        var scene = new ClientScene(app, preferences, new DisplaySettings(preferences, app), new GameAssets(new ContentFolder()));
        var evening = new SampleEvening(app.Clock, app.Queue, new FakeScene(app.Scene), scene, preferences);
        app.Scene.Add("GameBoot").Add(evening.Boot);
        _ = Play();

        async Task Play()
        {
            await evening.Begin();
            await Task.Delay(300);
            open?.Invoke((GameUi)evening.Boot.Session.Scene.Ui!);
        }
    };
}
