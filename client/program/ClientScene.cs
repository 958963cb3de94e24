using Game.Engine;

namespace Game.Client;

/// <summary>Makes the parts of the scene for the session, each in its line here, and hands them to each other.</summary>
internal sealed class ClientScene : IClientScene
{
    private readonly App app;
    private readonly Ui ui;
    private readonly EntityManager entities;
    private readonly CameraRig camera;
    private readonly ClientParts parts;

    public ClientScene(App app, IPreferences preferences, DisplaySettings settings, GameAssets assets)
    {
        this.app = app;
        app.Interface = ui = new Ui(app.Input, app.Clock, app.Window);
        entities = app.Scene.Add("Entities").Add(new EntityManager(app.Clock, assets, preferences));
        var eye = app.Scene.Add("Main Camera");
        eye.Add(new Camera());
        camera = eye.Add(new CameraRig(preferences, settings, ui, app.Window));
        parts = new()
        {
            Preferences = preferences,
            Assets = assets,
            Display = settings,
            Entities = entities,
            Camera = camera,
            Scene = app.Scene,
            Quit = app.Quit,
        };
    }

    public IEntityManager Entities() => entities;
    public ICameraRig CameraRig() => camera;
    public void TouchInput(GameBoot boot) => boot.Node.Add(new TouchInput(boot, entities, camera, ui));

    public IGameUi Ui(GameBoot boot)
    {
        var windows = new GameUi(boot, ui, parts);
        app.QuitRequests.Add(windows.OnWantsToQuit);
        return windows;
    }

    public void Ground() => PlainGround.AddTo(app.Scene);

    public void Buildings()
    {
    }

    public IDayNight DayNight() => new NoDayNight();
    public IFxPlayer Fx(IEntityManager entityTable) => new NoFx();
    public ISfx Sound(GameBoot boot) => new NoSound();

    public void Music(GameBoot boot)
    {
    }

    // Nothing shows them yet.
    public void Zones()
    {
        var overlay = app.Scene.Add("ZoneOverlay");
        overlay.Active = false;
        overlay.Add(new ZoneOverlay());
    }

    public IMoveMarker Marker() => app.Scene.Add("MoveMarker").Add(new MoveMarker());
    public IGroundDecals Decals() => new NoDecals();
}
