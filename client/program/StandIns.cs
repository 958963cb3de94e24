using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

// Parts of the scene that are not built yet. Whoever builds one deletes its stand-in here.

internal static class PlainGround
{
    public static void AddTo(Scene scene)
    {
        var node = scene.Add("Ground");
        node.Position = new(240, 0, -240);
        node.Scale = new(1000, 1, 1000);
        node.Add(new MeshRenderer(Shapes.Quad, new Material(Shader.Lit) { Colour = new(0.30f, 0.40f, 0.18f) }) { Layer = DrawLayer.Ground });
    }
}

internal sealed class NoDayNight : IDayNight
{
    public float EntityReach => 4000;
}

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

internal sealed class NoDecals : IGroundDecals
{
    public void SetTotems(TotemList? totems) { }
    public void SetTraps(TrapList? traps) { }
    public void SetWhisps(WhispList? whisps) { }
    public void Flash(AreaEffectEvent effect) { }
}
