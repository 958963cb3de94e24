/*
 * Feeds frame times to FittingScale and checks that its scale falls under lasting slowness, but
 * not for lone long frames or a steady 30 pictures a second.
 */
namespace Game.Engine.Tests;

public class FittingScaleTests
{
    [Fact]
    public void FollowsASlowMachineButNoSingleFrame()
    {
        var fitting = new FittingScale();
        void Run(double seconds, double frame)
        {
            for (var time = 0.0; time < seconds; time += frame)
                fitting.Add(frame);
        }

        Run(5, 1 / 60.0);
        for (var i = 0; i < 3; i++)
        {
            fitting.Add(2);   // something is loaded
            Run(0.5, 1 / 60.0);
        }
        Run(5, 1 / 30.0);     // a screen that shows every second picture
        Assert.Equal(1, fitting.Scale);

        Run(2, 0.06);
        Assert.InRange(fitting.Scale, 0.8f, 0.95f);
        Run(60, 0.06);
        Assert.Equal(FittingScale.Least, fitting.Scale);

        Run(2, 1 / 60.0);
        // Two quick seconds don't raise the scale yet, though two slow ones lowered it: it
        // recovers more slowly than it falls.
        Assert.Equal(FittingScale.Least, fitting.Scale);
        Run(60, 1 / 60.0);
        Assert.Equal(1, fitting.Scale);
    }
}
