using System.Diagnostics;
using System.Runtime;
using Game.Shared;

namespace Game.Bench;

/// <summary>
/// How long the first use of every catalog takes. Only the first run in a process counts, so measure a fresh one, built
/// like the game and held to one core:
/// <code>
/// dotnet publish tools/bench -c Release -r linux-x64 -p:PublishReadyToRun=true -o /tmp/bench
/// taskset -c 0 /tmp/bench/Game.Bench catalogs
/// </code>
/// </summary>
internal static class CatalogsBench
{
    public static void Run()
    {
        var whole = Stopwatch.StartNew();
        var lines = new List<string>();
        foreach (var (name, build) in Catalogs.InOrder)
        {
            var start = whole.Elapsed;
            var compiled = JitInfo.GetCompiledMethodCount();
            build();
            lines.Add($"{name,-18}{(whole.Elapsed - start).TotalMilliseconds,8:0.0} ms"
                + $"{JitInfo.GetCompiledMethodCount() - compiled,6} methods that had to be compiled");
        }

        lines.Add($"{"together",-18}{whole.Elapsed.TotalMilliseconds,8:0.0} ms");
        Console.WriteLine(string.Join('\n', lines));
    }
}
