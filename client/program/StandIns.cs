using Game.Engine;
using Game.Shared;

namespace Game.Client;

// Parts of the scene that are not built yet. Whoever builds one deletes its stand-in here.

internal sealed class NoFx : IFxPlayer
{
    public void Play(CombatEvent combat) { }
    public void Pillar(IEntityView view) { }
}

internal sealed class NoSound : ISfx
{
    public void Play(CombatEvent combat) { }
    public void CastStart(Guid casterId) { }
    public void LevelUp() { }
    public void Gold() { }
    public void Loot() { }
}

