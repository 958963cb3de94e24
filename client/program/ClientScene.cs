using Game.Engine;

namespace Game.Client;

/// <summary>Makes the parts of the scene for the session, each in its line here.</summary>
internal sealed class ClientScene(App app, IPreferences preferences, GameAssets assets) : IClientScene
{
    private readonly Camera camera = app.Scene.Add("Main Camera").Add(new Camera());

    public IEntityManager Entities() => app.Scene.Add("Entities").Add(new EntityManager(assets, preferences));
    public ICameraRig CameraRig() => camera.Node.Add(new CameraRig());

    public void TouchInput(GameBoot boot)
    {
    }

    public IGameUi Ui(GameBoot boot) => new NoUi();
    public void Ground() => PlainGround.AddTo(app.Scene);

    public void Buildings()
    {
    }

    public IDayNight DayNight() => new NoDayNight();
    public IFxPlayer Fx(IEntityManager entities) => new NoFx();
    public ISfx Sound(GameBoot boot) => new NoSound();

    public void Music(GameBoot boot)
    {
    }

    public void Zones()
    {
    }

    public IMoveMarker Marker() => new NoMarker();
    public IGroundDecals Decals() => new NoDecals();
}
