using Game.Client;
using Game.Client.Tests;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>The windows of a character, in front of a plain backdrop.</summary>
internal static class CharacterPages
{
    /// <param name="open">Clicks and openings once everything is there.</param>
    public static Action<App> With(Action<GameUi, SampleEvening> open) => app =>
    {
        var scene = new PlainScene(app);
        var evening = new SampleEvening(app.Clock, scene.World, scene, scene.Preferences);
        app.Scene.Add("GameBoot").Add(evening.Boot);
        _ = Play();

        async Task Play()
        {
            await evening.Begin();
            SampleCharacter.Tell(evening);
            await Task.Delay(100);
            open((GameUi)evening.Boot.Ui!, evening);
        }
    };

    public static Action<App> Window(string name) => With((ui, _) => ui.OpenWindow(ui.Find(name)));

    /// <summary>The interface alone, without a land.</summary>
    private sealed class PlainScene(App app) : IClientScene
    {
        public FakeScene World { get; } = new(app.Scene);
        public Preferences Preferences { get; } = new();

        public IGameUi Ui(GameBoot boot)
        {
            Preferences.SetFloat("ui.scale", UiKit.ReferenceHeightAtX1 / UiKit.Reference.Y);
            var ui = new Ui(app.Input, app.Clock, app.Window);
            app.Interface = ui;
            var windows = new GameUi(boot, ui, new() { Preferences = Preferences, Assets = new(new ContentFolder()) });
            windows.Main.Add(new Box("Backdrop") { Color = new(0.24f, 0.33f, 0.38f), LowerColor = new(0.13f, 0.2f, 0.14f) }).Stretch().MoveToBack();
            return windows;
        }

        public IEntityManager Entities() => World.Entities();
        public ICameraRig CameraRig() => World;
        public IMoveMarker Marker() => World;
        public IGroundDecals Decals() => World;
        public IDayNight DayNight() => World;
        public IFxPlayer Fx(IEntityManager entities) => World;
        public ISfx Sound(GameBoot boot) => World;
        public void TouchInput(GameBoot boot) { }
        public void Ground() { }
        public void Buildings() { }
        public void Music(GameBoot boot) { }
        public void Zones() { }
    }
}
