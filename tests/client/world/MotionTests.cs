/*
 * Plays the server against the entity table and checks where figures stand on the screen, frame by
 * frame. A test spawns a wolf or the own character through WorldStage, sends moves at chosen
 * times, and reads the view's Motion after stepping the clock. Server positions are in units of
 * which a hundred make one on the screen. Others are shown from received positions, while the own
 * character is predicted until the server catches up or contradicts it.
 */
using System.Numerics;

namespace Game.Client.Tests;

/// <summary>How entities move on the screen between the server's ten positions a second.</summary>
public sealed class MotionTests : IDisposable
{
    private readonly WorldStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OthersWalkEvenlyThoughPositionsComeSeldomAndLate()
    {
        // The fixed seed makes the delays repeat, so a failure can be reproduced.
        var random = new Random(3);
        stage.Send(WorldStage.Mob());
        double arrival = 0;
        var (sent, last) = (0, 0f);
        while (stage.Scene.Clock.Time < 20)
        {
            // Position n is due at n * 0.1 seconds plus up to 0.05 of delay. The maximum keeps
            // arrivals in order, and the loop delivers whatever has fallen due since the last
            // frame.
            for (; arrival <= stage.Scene.Clock.Time; arrival = Math.Max(arrival, sent * 0.1 + random.NextDouble() * 0.05))
                stage.Move(WorldStage.Wolf, 25 * ++sent, 0);
            stage.Frame();
            var x = stage.WolfView.Motion.Position.X;
            // The first two seconds are left out as a start. After them 25 units a tick mean 2.5 a
            // second on the screen, and the range allows for evening out the delays.
            if (stage.Scene.Clock.Time > 2)
                Assert.InRange((x - last) * 60, 2.2f, 3f);
            last = x;
        }
    }

    [Fact]
    public void WhoStoodStillStartsLateAndNeverRunsAhead()
    {
        stage.Send(WorldStage.Mob());
        for (var i = 0; i < 10; i++)
        {
            stage.Move(WorldStage.Wolf, 0, 0);
            stage.Wait(0.1);
        }
        // The first step after a rest is still unseen after 0.08 seconds, and later the figure
        // stops at exactly 25 / 100, not beyond it.
        stage.Move(WorldStage.Wolf, 25, 0);
        stage.Wait(0.08);
        Assert.Equal(0, stage.WolfView.Motion.Position.X);
        stage.Wait(1);
        Assert.Equal(0.25f, stage.WolfView.Motion.Position.X);
    }

    [Theory]
    [InlineData(100, 1, true)]     // the server says that it jumped
    [InlineData(100, 0, false)]
    [InlineData(499, 0, false)]
    [InlineData(501, 0, true)]     // nobody walks that far in a tick
    public void JumpsAreNotWalked(float x, byte warp, bool jumps)
    {
        stage.Send(WorldStage.Mob());
        stage.Wait(0.1);
        stage.Move(WorldStage.Wolf, x, 0, warp);
        stage.Frame();
        Assert.Equal(jumps ? x / 100 : 0, stage.WolfView.Motion.Position.X, 4);
        // Step stays zero for a jump too, or the figure would seem to walk the distance it was
        // moved.
        Assert.Equal(0, stage.WolfView.Motion.Step.Length());
    }

    [Fact]
    public void TheOwnCharacterWalksAtOnceAndArrivesWithoutASlip()
    {
        EnterAsSelf();
        stage.Entities.PredictSelfMoveTo(500, 0);
        stage.Frame();
        // At 250 units a second one frame covers 0.0417, so a single frame of delay would fail
        // here.
        Assert.True(stage.SelfView.Motion.Position.X > 0.04f);

        // The server follows 0.15 seconds later.
        var (last, sent) = (0f, 0);
        for (var start = stage.Scene.Clock.Time; stage.Scene.Clock.Time < start + 4; last = stage.SelfView.Motion.Position.X)
        {
            if (stage.Scene.Clock.Time - start >= 0.15 + sent * 0.1)
                stage.Move(WorldStage.Self, Math.Min(25 * ++sent, 500), 0);
            stage.Frame();
            // Hardly any step back is allowed, and no frame may cover much more than twice the
            // normal 0.042, so the correction has to be spread out.
            Assert.InRange(stage.SelfView.Motion.Position.X - last, -0.0001f, 0.09f);
        }
        Assert.Equal(5, last);
        Assert.False(stage.Entities.SelfIsPredicting);
    }

    [Theory]
    // What the server does after an order to walk east; for how long the client goes on by itself.
    [InlineData("nothing", 0.7, 0.9)]
    [InlineData("stops after half a second", 0.8, 1.0)]
    [InlineData("walks north after half a second", 0.5, 0.65)]
    [InlineData("roots the character", 0, 0.05)]
    public void TheServerEndsAWalkThatItDoesNotFollow(string what, double earliest, double latest)
    {
        EnterAsSelf();
        stage.Entities.PredictSelfMoveTo(5000, 0);
        var start = stage.Scene.Clock.Time;
        // One round is one server tick: a position, then six frames of 1/60 second. At i = 7 the
        // walker to the north is at (125, -50).
        for (var i = 1; stage.Entities.SelfIsPredicting; i++)
        {
            var (x, y) = what switch
            {
                "nothing" or "roots the character" => (0, 0),
                "stops after half a second" => (25 * Math.Min(i, 5), 0),
                _ => (25 * Math.Min(i, 5), -25 * Math.Max(i - 5, 0)),
            };
            stage.Move(WorldStage.Self, x, y, speed: what == "roots the character" ? 0 : 250);
            // The inner loop also ends with the prediction, so the time measured below is exact to
            // one frame.
            for (var frame = 0; frame < 6 && stage.Entities.SelfIsPredicting; frame++)
                stage.Frame();
        }
        Assert.InRange(stage.Scene.Clock.Time - start, earliest - 1e-6, latest);

        // It glides back instead of jumping.
        var shown = stage.SelfView.Motion.Position;
        stage.Frame();
        Assert.True(Vector3.Distance(shown, stage.SelfView.Motion.Position) < 0.2f);
    }

    /// <summary>
    /// The own id is set before the spawn arrives, and the wait gives the figure half a second at
    /// rest before an order.
    /// </summary>
    private void EnterAsSelf()
    {
        stage.Entities.SetSelf(WorldStage.Self);
        stage.Send(WorldStage.Player());
        stage.Wait(0.5);
    }
}
