using Game.Engine;

namespace Game.Client.Tests;

internal static class Allocation
{
    /// <summary>
    /// Bytes that a hundred frames of an interface take. The clock of the world follows the real one and writes a new time
    /// now and then, so the least of several rounds counts.
    /// </summary>
    public static long In(UiDriver driver)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
                driver.Frame();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
