/*
 * Feeds the entity table with snapshots, deltas and moves as a server would send them, and checks
 * which entities it keeps, hides, reports or picks. Most tests send a player and a wolf first and
 * then look at the wolf's view or state.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class EntityTableTests : IDisposable
{
    private readonly WorldStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void HoldsWhatTheServerShowsAndNothingElse()
    {
        var missing = 0;
        stage.Entities.MissingEntity += () => missing++;
        stage.Send(WorldStage.Player(), WorldStage.Mob());
        stage.Entities.ApplyDelta(new(null, [new(TestClient.Id(9), 1, 1, 0, 1, 0, false, false, PvpFlag.Innocent)], [WorldStage.Self], 200));
        // Two entities were sent and the delta removes the own one, which leaves one. The unknown
        // id 9 is reported once and not added.
        Assert.Equal((1, 1), (missing, stage.Entities.Count));

        var wolf = stage.WolfView;
        stage.Entities.ApplySnapshot([WorldStage.Mob() with { Hp = 7 }, TestClient.Entity(3)]);
        // A snapshot updates an entity it already knows in the same view, so references to that
        // view stay good; one it leaves out is dropped and its view dies.
        Assert.Same(wolf, stage.WolfView);
        Assert.Equal(7, stage.Entities.States[WorldStage.Wolf].Hp);
        stage.Entities.ApplySnapshot([TestClient.Entity(3)]);
        Assert.False(wolf.IsAlive);
        Assert.Equal([TestClient.Id(3)], stage.Entities.States.Keys);
    }

    /// <summary>
    /// The entity is sent dead and then moved alive. An unchanged warp means it rose where it lay,
    /// a changed one that it was taken elsewhere.
    /// </summary>
    [Theory]
    [InlineData(EntityKind.Player, 0, true)]
    [InlineData(EntityKind.Player, 1, false)]   // back in town
    [InlineData(EntityKind.Mob, 0, false)]
    public void TellsWhenAPlayerIsRevivedInPlace(EntityKind kind, byte warp, bool revived)
    {
        var seen = false;
        stage.Entities.Revived += _ => seen = true;
        stage.Send(WorldStage.Mob() with { Kind = kind, Dead = true });
        stage.Move(WorldStage.Wolf, 0, 0, warp);
        Assert.Equal(revived, seen);
    }

    [Fact]
    public void HidesWhoIsFarFromTheOwnCharacter()
    {
        stage.Entities.DrawDistance = () => 1000;
        stage.Entities.SetSelf(WorldStage.Self);
        stage.Send(WorldStage.Player(), WorldStage.Mob(x: 999), TestClient.Entity(3, x: 0, y: 1010));
        stage.Frame();
        Assert.Equal((false, true), (stage.WolfView.Far, stage.Entities.Find(TestClient.Id(3))!.Far));
    }

    [Fact]
    public void ATapMeansWhoStandsNearestToItOnTheScreen()
    {
        var eye = stage.Scene.Add("Camera");
        CameraRig.Pose(eye, default, 90, 0, 15);
        var camera = eye.Add(new Camera());
        stage.Entities.SetSelf(WorldStage.Self);
        stage.Send(WorldStage.Player(), WorldStage.Mob(x: 60), TestClient.Entity(3, x: 150, y: 0));
        stage.Frame();
        // At 100 world units to one scene unit the wolf stands at 0.6 and the other at 1.5, so the
        // border between them is 1.05: 0.9 gives the wolf and 1.2 the other. At 4 the nearest is
        // 2.5 away, too far to be meant.
        Assert.Equal(WorldStage.Wolf, Tap(0));      // never the own character
        Assert.Equal(WorldStage.Wolf, Tap(0.9f));
        Assert.Equal(TestClient.Id(3), Tap(1.2f));
        Assert.Null(Tap(4));

        Guid? Tap(float x)
        {
            var point = camera.ToScreen(new(x, 0.75f, 0));
            return stage.Entities.Pick(camera, new(point.X, point.Y))?.Id;
        }
    }
}
