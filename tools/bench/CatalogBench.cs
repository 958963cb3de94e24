using System.Diagnostics;
using Game.Shared;

namespace Game.Bench;

/// <summary>How long a freshly started game takes to build its tables. Only the first run of a process tells.</summary>
internal static class CatalogBench
{
    public static void Run()
    {
        var clock = Stopwatch.StartNew();
        Catalogs.BuildAsync().Wait();
        Console.WriteLine($"All tables, first use            {clock.Elapsed.TotalMilliseconds,12:N0} ms");
    }
}
