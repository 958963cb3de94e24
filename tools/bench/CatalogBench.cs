using System.Runtime;
using Game.Shared;

namespace Game.Bench;

/// <summary>
/// How long a freshly started game takes to build its tables, on the one core it may have. Only the first run of a
/// process tells, and only a published one: elsewhere most of the time goes into compiling.
/// <code>
/// dotnet publish tools/bench -c Release -r linux-x64 --self-contained false -p:PublishReadyToRun=true -o /tmp/bench
/// taskset -c 0 /tmp/bench/Game.Bench catalogs
/// </code>
/// </summary>
internal static class CatalogBench
{
    public static void Run()
    {
        // Processor time: a busy machine does not disturb it.
        var begin = Environment.CpuUsage.TotalTime;
        var lines = new List<string>();
        foreach (var (name, build) in Catalogs.InOrder)
        {
            var start = Environment.CpuUsage.TotalTime;
            var compiled = JitInfo.GetCompiledMethodCount();
            build();
            lines.Add($"{name,-18}{(Environment.CpuUsage.TotalTime - start).TotalMilliseconds,8:0.0} ms"
                + $"{JitInfo.GetCompiledMethodCount() - compiled,6} methods compiled on the way");
        }

        lines.Add($"{"together",-18}{(Environment.CpuUsage.TotalTime - begin).TotalMilliseconds,8:0.0} ms");
        Console.WriteLine(string.Join('\n', lines));
    }
}
