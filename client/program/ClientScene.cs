/*
 * Builds the scene's nodes and components and wires them to one another for the session. The
 * constructor makes what the others depend on: the settings, sound output, interface, entities and
 * camera. The session then asks for the rest through the methods, which share these fields. Ground
 * and Buildings only queue their work in Later, which runs it after the first picture in the order
 * it was queued, so Ground has to be called before Buildings.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Makes the parts of the scene for the session, each in its line here, and hands them to each other.</summary>
internal sealed class ClientScene : IClientScene
{
    private readonly App app;
    private readonly Ui ui;
    private readonly EntityManager entities;
    private readonly CameraRig camera;
    private readonly ClientParts parts;
    private readonly ViewSettings view;
    private readonly GameAssets assets;
    /// <summary>
    /// Null until the queued work of Ground has run.
    /// </summary>
    private Lamps? lamps;
    private readonly SoundLevels levels;
    private readonly Mixer mixer = new();

    public ClientScene(App app, IPreferences preferences, DisplaySettings settings, GameAssets assets)
    {
        (this.app, this.assets, Later) = (app, assets, new(app));
        view = new ViewSettings(preferences);
        levels = new SoundLevels(preferences);
        // An offscreen run has no use for sound, so its output is silent. The output is disposed
        // when the app ends.
        var output = new SoundOutput(mixer, silent: app.Window.Offscreen);
        app.Ended += output.Dispose;
        app.Interface = ui = new Ui(app.Input, app.Clock, app.Window);
        // The draw distance is passed as a function, so that a change in the view settings counts
        // without telling the entities.
        entities = app.Scene.Add("Entities").Add(new EntityManager(app.Clock, assets, preferences) { DrawDistance = () => view.DrawDistance });
        app.Scene.Add("FootShade").Add(new FootShade(entities));
        var eye = app.Scene.Add("Main Camera");
        eye.Add(new Camera { Enabled = false });   // the account screens cover the world at first
        camera = eye.Add(new CameraRig(preferences, settings, ui, app.Window));
        // The bundle given to the interface. It holds the same instances as the fields here, so a
        // setting changed in a window reaches the scene.
        parts = new()
        {
            Preferences = preferences,
            Assets = assets,
            Display = settings,
            Entities = entities,
            Camera = camera,
            Scene = app.Scene,
            View = view,
            Map = new(),
            Sound = levels,
            Quit = app.Quit,
        };
    }

    public AfterTheFirstPicture Later { get; }

    public IEntityManager Entities() => entities;
    public ICameraRig CameraRig() => camera;
    public void TouchInput(GameBoot boot) => boot.Node.Add(new TouchInput(boot, entities, camera, ui));

    public IGameUi Ui(GameBoot boot)
    {
        var windows = new GameUi(boot, ui, parts);
        // Lets the windows have their say when the program is asked to quit.
        app.QuitRequests.Add(windows.OnWantsToQuit);
        return windows;
    }

    public void Ground() => Later.Do(() => lamps = Land.AddGround(app.Scene, view, Focus, assets));

    public void Buildings() => Later.Do(() =>
    {
        // The lamps are read when this work runs, not when it is queued; by then the work of
        // Ground, queued earlier, has set them.
        var buildings = app.Scene.Add("Buildings").Add(new Buildings(view, Focus, assets, lamps!));
        // Waits for the buildings to be complete, so that the camera rehearses the starting town
        // with them in place.
        buildings.Complete += () => camera.Rehearse(WorldMapper.ToScene(WorldMap.StartingTown.X, WorldMap.StartingTown.Y));
    });

    public IDayNight DayNight() => app.Scene.Add("DayNight").Add(new DayNight(view, Focus));
    public IFxPlayer Fx(IEntityManager entityTable) => app.Scene.Add("FxPlayer").Add(new FxPlayer(entities));

    public ISfx Sound(GameBoot boot)
    {
        var node = app.Scene.Add("Sfx");
        var sfx = node.Add(new Sfx(entities, assets, levels, mixer));
        // A static hook: interface clicks sound through this Sfx, and a later call of Sound would
        // replace it.
        UiKit.ClickSound = () => sfx.Play("ui_click");
        // GameSounds gets the move state as a function, because the stats can be missing now and
        // change later.
        return node.Add(new GameSounds(() => boot.Character.Stats?.MoveState, entities, sfx));
    }

    public void Music(GameBoot boot) =>
        app.Scene.Add("Music").Add(new Music(() => boot.Session.InWorld, entities, assets, levels, mixer));

    // Nothing shows them yet.
    public void Zones()
    {
        var overlay = app.Scene.Add("ZoneOverlay");
        // Switched off before the overlays are added, so that they join an inactive node.
        overlay.Active = false;
        overlay.Add(new ZoneOverlay());
        overlay.Add(new RegionOutlines());
    }

    public IMoveMarker Marker() => app.Scene.Add("MoveMarker").Add(new MoveMarker());
    public IGroundDecals Decals() => app.Scene.Add("GroundDecals").Add(new GroundDecals());

    /// <summary>The middle of what the player sees: the land, its fog and its light are fitted to it.</summary>
    private Vector3? Focus() => camera.Focus;
}
