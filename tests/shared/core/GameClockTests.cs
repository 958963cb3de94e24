/*
 * Checks the game clock, which derives the hour from the real time elapsed since an epoch, and the
 * reading and writing of hours as text. The clock is static state, so the constructor pins the
 * epoch before each test case and Dispose resets it afterwards. Times are passed in explicitly,
 * which keeps the results independent of the real clock.
 */
namespace Game.Shared.Tests;

public sealed class GameClockTests : IDisposable
{
    private static readonly DateTime Dawn = new(2024, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    public GameClockTests() => GameClock.Epoch = Dawn;

    public void Dispose() => GameClock.Reset();

    /// <summary>
    /// Ten real minutes make one game hour, so 240 minutes wrap to 0, and 60 minutes before the
    /// epoch is minus 6 hours, which wraps to 18.
    /// </summary>
    [Theory]
    [InlineData(10, 1)]
    [InlineData(240, 0)]
    [InlineData(-60, 18)]
    public void RunsSixTimesAsFastAsRealTime(int realMinutes, double hour) =>
        Assert.Equal(hour, GameClock.HourOfDay(Dawn.AddMinutes(realMinutes)), 9);

    [Fact]
    public void StandsStillWhileFrozenAndRunsOnFromThere()
    {
        GameClock.Stop(Dawn.AddMinutes(10));
        Assert.Equal(1, GameClock.HourOfDay(Dawn.AddDays(3)), 9);

        // While frozen, setting the hour replaces the frozen hour and leaves the epoch alone.
        GameClock.SetHour(6, Dawn);
        Assert.Equal((6, Dawn), (GameClock.FrozenHour, GameClock.Epoch));

        // Running resumes from the frozen 6 at minute 50, so ten minutes later it is 7; the frozen
        // time is not caught up.
        GameClock.Start(Dawn.AddMinutes(50));
        Assert.Equal(7, GameClock.HourOfDay(Dawn.AddMinutes(60)), 9);

        GameClock.SetHour(20, Dawn);
        Assert.Equal(20, GameClock.HourOfDay(Dawn), 9);
        Assert.Null(GameClock.FrozenHour);
    }

    /// <summary>
    /// Keywords are trimmed and matched in any case. Minutes need two digits, and a failed parse
    /// leaves the hour at 0.
    /// </summary>
    [Theory]
    [InlineData(" Dusk ", 19.5)]
    [InlineData("7:30", 7.5)]
    [InlineData("07:15", 7.25)]
    [InlineData("7:5", null)]
    [InlineData("24:00", null)]
    [InlineData("12:60", null)]
    [InlineData(":30", null)]
    [InlineData("noon2", null)]
    [InlineData(null, null)]
    public void ReadsHours(string? text, double? expected)
    {
        Assert.Equal(expected is not null, GameClock.TryParseHour(text, out var hour));
        Assert.Equal(expected ?? 0, hour);
    }

    [Fact]
    public void WritesHours()
    {
        // Rounding to the minute must wrap past midnight instead of printing 24:00.
        Assert.Equal("00:00", GameClock.Format(23.99999999999));
        Assert.Equal(
            "midnight 00:00, dawn 05:00, morning/day 07:30, noon 12:00, dusk/evening 19:30, night 22:00",
            GameClock.KeywordList());
    }

    [Theory]
    [InlineData(4.999, DayPhase.Night)]
    [InlineData(5, DayPhase.Day)]
    [InlineData(21.999, DayPhase.Day)]
    [InlineData(22, DayPhase.Night)]
    public void KnowsDayFromNight(double hour, DayPhase phase) => Assert.Equal(phase, GameClock.PhaseAt(hour));
}
