/*
 * Plays the host, the scene and most of the scene's parts in one object: the factory methods
 * return this same instance, while entities and windows have fakes of their own. A test can thus
 * read the results in one place, such as Sounds, IsShown and Traps. Calls that leave nothing to
 * check have empty bodies.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Tests;

/// <summary>A scene without pictures: it keeps what the session tells it.</summary>
internal sealed class FakeScene(Scene scene) : IClientScene, IClientHost, ICameraRig, IMoveMarker, IGroundDecals, IFxPlayer, ISfx, IDayNight
{
    public FakeEntities EntityTable { get; } = new(scene);
    public FakeUi Windows { get; } = new();
    public List<string> Sounds { get; } = [];
    public Dictionary<string, string> Texts { get; } = [];
    public LocalServer? Server { get; set; }

    public IEntityManager Entities() => EntityTable;
    public ICameraRig CameraRig() => this;
    public void TouchInput(GameBoot boot) { }
    public IGameUi Ui(GameBoot boot) => Windows;
    public void Ground() { }
    public void Buildings() { }
    public IDayNight DayNight() => this;
    public IFxPlayer Fx(IEntityManager entities) => this;
    public ISfx Sound(GameBoot boot) => this;
    public void Music(GameBoot boot) { }
    public void Zones() { }
    public IMoveMarker Marker() => this;
    public IGroundDecals Decals() => this;

    public void SetTargetFrameRate(int framesPerSecond) { }
    public void LoadDisplaySettings() { }
    /// <summary>
    /// Gives null for a name that the test has not put into Texts.
    /// </summary>
    public string? ReadText(string name) => Texts.GetValueOrDefault(name);
    /// <summary>
    /// Without a Server the preparation counts as finished at once.
    /// </summary>
    public Task PrepareServer(string url) => Server?.Prepare(url) ?? Task.CompletedTask;

    public float EntityReach { get; set; } = 4000;
    public Node? Target { get; set; }
    public Node? Follow { get; set; }
    public bool IsShown { get; private set; }
    /// <summary>
    /// The position is dropped; only the visibility can be checked.
    /// </summary>
    public void ShowAt(float x, float y) => IsShown = true;
    public void Hide() => IsShown = false;

    public int Traps { get; private set; }
    public void SetTotems(TotemList? totems) { }
    /// <summary>
    /// Holds the size of the latest list, not a running total; a null list or a null array inside
    /// it gives 0.
    /// </summary>
    public void SetTraps(TrapList? traps) => Traps = traps?.Traps?.Length ?? 0;
    public void SetWhisps(WhispList? whisps) { }
    public void Flash(AreaEffectEvent effect) { }

    public void Pillar(IEntityView view) { }
    /// <summary>
    /// Both interfaces ask for the same Play signature, so each gets an explicit implementation.
    /// Neither adds to Sounds, which keeps combat events out of the list.
    /// </summary>
    void IFxPlayer.Play(CombatEvent combat) { }
    void ISfx.Play(CombatEvent combat) { }
    public void CastStart(Guid casterId) => Sounds.Add("cast");
    public void LevelUp() => Sounds.Add("level");
    public void Gold() => Sounds.Add("gold");
    public void Loot() => Sounds.Add("loot");
}
