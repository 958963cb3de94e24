/*
 * Repeats work for a set time instead of a set number of runs, so quick and slow work both fill
 * the measurement. Print calls Repeat twice and keeps only the second result.
 */
using System.Diagnostics;

namespace Game.Bench;

internal static class Measure
{
    /// <summary>Runs the work for about two seconds after a warm-up and prints its pace and its garbage.</summary>
    public static void Print(string title, Action work)
    {
        Repeat(work, seconds: 1);

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var clock = Stopwatch.StartNew();
        var count = Repeat(work, seconds: 2);
        var elapsed = clock.Elapsed.TotalSeconds;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        Console.WriteLine($"{title,-32} {count / elapsed,12:N0} a second {allocated / count,12:N0} bytes each");
    }

    private static long Repeat(Action work, double seconds)
    {
        // The clock is looked at between runs only, so long work overshoots; the pace is therefore
        // computed from the time really elapsed.
        var clock = Stopwatch.StartNew();
        long count = 0;
        while (clock.Elapsed.TotalSeconds < seconds)
        {
            work();
            count++;
        }

        return count;
    }
}
