namespace Game.Engine;

/// <summary>
/// Time as the frame sees it: constant within a frame. The frame loop advances it; tests step it by hand.
/// </summary>
public sealed class Clock(TimeProvider? wallClock = null)
{
    private readonly TimeProvider wallClock = wallClock ?? TimeProvider.System;

    /// <summary>Game seconds since the start, scaled.</summary>
    public double Time { get; private set; }
    /// <summary>Game seconds since the last frame, scaled.</summary>
    public float Delta { get; private set; }
    /// <summary>Real seconds since the start: for the interface, sounds and music.</summary>
    public double RealTime { get; private set; }
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }
    public float Scale { get; set; } = 1;

    public DateTime UtcNow => wallClock.GetUtcNow().UtcDateTime;
    public DateTime LocalNow => wallClock.GetLocalNow().DateTime;

    public void Advance(double realSeconds)
    {
        RealDelta = (float)realSeconds;
        RealTime += realSeconds;
        Delta = (float)(realSeconds * Scale);
        Time += realSeconds * Scale;
        Frame++;
    }
}
