/*
 * Exercises the recommendations a player receives: who may give one, how many count per day and
 * how the rolling total fades. The daily points live in a ring that Charisma moves forward as days
 * pass, together with the day it stands at and the names of that day's givers. Those three belong
 * together and are passed to each call.
 */
namespace Game.Shared.Tests;

public sealed class CharismaTests
{
    /// <summary>
    /// xUnit creates a new instance for each test, so these fields start fresh every time.
    /// </summary>
    private readonly int[] ring = Charisma.ParseRing("");
    private readonly List<string> givers = [];
    private int ringDay = 1000;

    [Fact]
    public void TakesTenLikesADayEachFromSomebodyElse()
    {
        for (var i = 0; i < 10; i++)
            Assert.Equal(Charisma.Refusal.None, Give("giver" + i, 1000));
        // Givers are compared ignoring case, and a repeated giver is reported ahead of the full
        // day.
        Assert.Equal(Charisma.Refusal.AlreadyToday, Give("GIVER3", 1000));
        Assert.Equal(Charisma.Refusal.FullToday, Give("late", 1000));
        Assert.Equal("Mira has already received 10 recommendations today.", Charisma.RefusalText(Charisma.Refusal.FullToday, "Mira"));
        // The new day forgets yesterday's givers.
        Assert.Equal(Charisma.Refusal.None, Give("giver3", 1001));
    }

    [Fact]
    public void CountsOnlyThirtyDaysAndOnlySoMuch()
    {
        for (var day = 1000; day < 1040; day++)
            Give("giver", day);
        // One like is worth 10 points, so 30 days in the window give 300. On day 1059 only days
        // 1030 to 1039 still count, giving 100, and by 1069 none do.
        Assert.Equal(300, Charisma.Current(ring, ringDay, 1039));
        Assert.Equal(100, Charisma.Current(ring, ringDay, 1059));
        Assert.Equal(0, Charisma.Current(ring, ringDay, 1069));
        // The requested 1500 is capped at 1000, and another like cannot push it over.
        Assert.Equal(1000, Charisma.ForceCurrent(ring, ref ringDay, givers, 1500, 1070));
        Give("giver", 1071);
        Assert.Equal(1000, Charisma.Current(ring, ringDay, 1071));
    }

    /// <summary>
    /// Each full hundred adds 0.1, so 999 still counts as 900; values outside 0 to 1000 are
    /// clamped.
    /// </summary>
    [Theory]
    [InlineData(-5, 1.0f)]
    [InlineData(99, 1.0f)]
    [InlineData(100, 1.1f)]
    [InlineData(999, 1.9f)]
    [InlineData(5000, 2.0f)]
    public void FillsFasterWithEveryHundred(int current, float multiplier) => Assert.Equal(multiplier, Charisma.FillMultiplier(current), 4);

    [Fact]
    public void ReadsADamagedRing()
    {
        // Unreadable and negative entries become 0 but keep their place, so the 7 stays in its own
        // day. Surplus entries are cut off.
        Assert.Equal([5, 0, 0, 7, 0], Charisma.ParseRing("5,x,-3,7").Take(5));
        Assert.Equal(Charisma.WindowDays, Charisma.ParseRing(string.Join(',', Enumerable.Repeat(1, 50))).Length);
    }

    private Charisma.Refusal Give(string giver, int day) => Charisma.TryReceive(ring, ref ringDay, givers, giver, day);
}
