/*
 * Polls a condition about every 5 ms without blocking the thread and fails the test after the
 * given time.
 */
using System.Diagnostics;

namespace Game.Client.Tests;

internal static class Wait
{
    public static async Task Until(Func<bool> condition, double seconds = 60)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); await Task.Delay(5))
            Assert.True(watch.Elapsed.TotalSeconds < seconds, $"Waited {seconds} s in vain.");
    }
}
