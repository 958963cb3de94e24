using Game.Engine;

namespace Game.Client;

/// <summary>
/// Estimates the server's clock from the ticks it sends. Other entities are shown as they were a moment ago,
/// so that there nearly always is a next position to move towards.
/// </summary>
internal sealed class NetClock(Clock clock)
{
    private const double Delay = 0.2;
    private const double TickSeconds = 0.1f;   // the server counts with single precision

    private long lastTick;
    private double offset;
    private bool known;

    /// <summary>Server seconds; before the first tick the game's own.</summary>
    public double Now => known ? clock.Time + offset : clock.Time;

    /// <summary>The moment at which entities are shown.</summary>
    public double RenderTime => Now - Delay;

    /// <returns>The server seconds of that tick.</returns>
    public double Observe(long tick)
    {
        if (tick <= 0)
            return Now;
        if (tick < lastTick)
            known = false;
        lastTick = tick;
        var reading = tick * TickSeconds - clock.Time;
        // A message that came faster than the others tells the delay best; slower ones hardly count.
        offset = known ? offset + (reading > offset ? 0.5 : 0.01) * (reading - offset) : reading;
        known = true;
        return tick * TickSeconds;
    }

    public void Reset() => (lastTick, known) = (0, false);
}
