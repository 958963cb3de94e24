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
        // One broken turn must not end the game for everybody.
        realm.World.Failed += (who, fault) => log.LogError(fault, "{Who}: a turn failed.", who);
        try
        {
            while (await timer.WaitForNextTickAsync(stopping))
            {
                tick = Math.Max(tick + 1, World.Ticks(running.Elapsed.TotalSeconds * options.Haste));
                lock (realm.World.Gate)
                    realm.Step(tick);
            }
        }
        catch (OperationCanceledException)
        {
        }
        lock (realm.World.Gate)
            realm.Save();
    }
}
