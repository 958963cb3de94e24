using System.Diagnostics;
using Game.Shared;

namespace Game.Server;

/// <summary>Gives the game its turn ten times a second, and saves it at the end.</summary>
internal sealed class Ticker(Realm realm, ServerOptions options, ILogger<Ticker> log) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(GameConstants.TickSeconds / options.Haste));
        var running = Stopwatch.StartNew();
        var tick = 0L;
        try
        {
            while (await timer.WaitForNextTickAsync(stopping))
            {
                tick = Math.Max(tick + 1, World.Ticks(running.Elapsed.TotalSeconds * options.Haste));
                lock (realm.World.Gate)
                {
                    try
                    {
                        realm.Step(tick);
                    }
                    catch (Exception fault)
                    {
                        // One broken turn must not end the game for everybody.
                        log.LogError(fault, "Tick {Tick} failed.", tick);
                    }
                }
            }
        }
        catch (OperationCanceledException)
        {
        }
        lock (realm.World.Gate)
            realm.Save();
    }
}
