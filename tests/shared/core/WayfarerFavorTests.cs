/*
 * Checks the favor pool, which kills drain and credits refill, and the stage that its points
 * reach.
 */
namespace Game.Shared.Tests;

public class WayfarerFavorTests
{
    /// <summary>
    /// A stage includes its upper limit: 500 is still 1, and anything above it is 2.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(500, 1)]
    [InlineData(500.5, 2)]
    [InlineData(12000, 6)]
    [InlineData(25000, 8)]
    public void MorePointsReachHigherStages(double points, int stage) => Assert.Equal(stage, WayfarerFavor.Stage(points));

    [Fact]
    public void AFullPoolLastsTwoHoursOfExpectedKills()
    {
        var kill = StatCalculator.MobExpReward(30);
        var kills = WayfarerFavor.KillsPerHour(30) * 2;
        // The drain is tuned to the expected kill rate, so changing KillsPerHour alone must not
        // change how long a full pool lasts.
        Assert.Equal(WayfarerFavor.MaxPoints, WayfarerFavor.DrainPerKill(kill, 30) * kills, 6);
        Assert.Equal(0, WayfarerFavor.DrainPerKill(0, 30));
        Assert.Equal((90, 59), (WayfarerFavor.KillsPerHour(0), WayfarerFavor.KillsPerHour(150)));
    }

    [Fact]
    public void ThePoolStaysWithinItsBounds()
    {
        // A negative pool counts as empty before 10 × 40 is added. Credits stop at 20000, and a
        // negative credit takes nothing away.
        Assert.Equal(400, WayfarerFavor.Credit(-100, 10, 40));
        Assert.Equal(20000, WayfarerFavor.Credit(19990, 1, 40));
        Assert.Equal(50, WayfarerFavor.Credit(50, -1, 40));
        Assert.Equal(112, WayfarerFavor.BossGrant(680, 1), 6);
        Assert.Equal(20000, WayfarerFavor.BossGrant(68 * 2000, 1));
    }
}
