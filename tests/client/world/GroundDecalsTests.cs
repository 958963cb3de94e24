/*
 * Checks the marks drawn on the ground: totems, traps, whisps and flashes. Each list replaces the
 * former one of its kind, and the tests find the results by name among the children of the decals'
 * node. Time moves only through Run.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class GroundDecalsTests
{
    private readonly Scene scene = new();
    private readonly GroundDecals decals;

    public GroundDecalsTests() => decals = scene.Add("GroundDecals").Add(new GroundDecals());

    [Fact]
    public void TotemsInOnePlaceNest()
    {
        decals.SetTotems(new([Totem(100.4f, 200), Totem(99.6f, 200), Totem(100, 200.2f)]));
        // Totems less than one unit apart count as one place. Each further disc has 0.86 of the
        // size before it (2, 1.72, 1.4792) and lies 0.004 higher.
        Assert.Equal([2, 1.72f, 1.4792f], Shown("Totem").Select(disc => disc.Scale.X), (a, b) => MathF.Abs(a - b) < 0.0001f);
        Assert.Equal([0.11f, 0.114f, 0.118f], Shown("Totem").Select(disc => disc.Position.Y), (a, b) => MathF.Abs(a - b) < 0.0001f);
    }

    [Fact]
    public void MarksStandAsLongAsTheyAreListed()
    {
        var (stays, goes) = (new TrapDto(Guid.NewGuid(), 1, 1, 100, 9), new TrapDto(Guid.NewGuid(), 500, 1, 100, 9));
        decals.SetTraps(new([stays, goes]));
        decals.SetTotems(new([Totem(1, 1)]));
        var kept = Shown("Trap").First();
        decals.SetTraps(new([stays with { X = 900 }]));
        // The trap keeps its id, so its node is reused although it has moved.
        Assert.Same(kept, Assert.Single(Shown("Trap")));

        decals.SetTraps(null);
        Assert.Empty(Shown("Trap"));
        Assert.Single(Shown("Totem"));
    }

    [Fact]
    public void AWhispGlidesAfterItsOwner()
    {
        var whisp = new WhispDto("healing_whisp", Guid.NewGuid(), "Healing Whisp", 0, 0, 60);
        decals.SetWhisps(new([whisp]));
        var orb = Assert.Single(Shown("Whisp"));
        // The owner is the same in both, so the differing skill id is what earns the second whisp
        // its own orb.
        decals.SetWhisps(new([whisp with { X = 500 }, whisp with { SummonSkillId = "binding_whisp" }]));
        Assert.Equal(2, Shown("Whisp").Count());
        Run(0.1f);
        Assert.InRange(orb.Position.X, 1, 4.9f);
        Run(2);
        Assert.Equal(5, orb.Position.X, 0.01f);
    }

    [Fact]
    public void AFlashIsOverSoon()
    {
        decals.Flash(new(0, 0, 0, AreaEffectKind.Harm));
        decals.Flash(new(0, 0, 200, AreaEffectKind.Harm));
        // The flash of radius 0 leaves no node, so only the second is found.
        var flash = Assert.Single(Shown("AreaFlash"));
        Run(0.1375f);
        Assert.Equal(0.875f * 4, flash.Scale.X, 0.05f);
        Run(0.5f);
        Assert.Empty(Shown("AreaFlash"));
    }

    private static TotemDto Totem(float x, float y) => new(Guid.NewGuid(), x, y, 100, false, false);

    private IEnumerable<Node> Shown(string name) => decals.Node.Children.Where(child => child.Name == name);

    /// <summary>
    /// Cuts the time into 20 steps, the clock first and then the scene, so that gliding and fading
    /// run over many updates instead of one jump.
    /// </summary>
    private void Run(float seconds)
    {
        for (var i = 0; i < 20; i++)
        {
            scene.Clock.Advance(seconds / 20);
            scene.Update();
        }
    }
}
