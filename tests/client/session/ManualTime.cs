/*
 * Provides a clock that only Advance moves, for code that takes a TimeProvider. Timers enter a
 * shared list through Change and leave it when due, changed or disposed; Advance rings the due
 * ones on the caller's thread. The list doubles as the lock for itself.
 */
namespace Game.Client.Tests;

/// <summary>Time that stands still until the test moves it, however slow the machine is.</summary>
internal sealed class ManualTime : TimeProvider
{
    private readonly List<Timer> timers = [];
    /// <summary>
    /// In ticks; read without the lock, hence the Interlocked calls.
    /// </summary>
    private long now;

    public TimeSpan Now => new(Interlocked.Read(ref now));

    /// <summary>How many timers are running.</summary>
    public int Waiting
    {
        get
        {
            lock (timers)
                return timers.Count;
        }
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => Now.Ticks;

    public void Advance(double seconds)
    {
        Timer[] due;
        lock (timers)
        {
            Interlocked.Add(ref now, TimeSpan.FromSeconds(seconds).Ticks);
            // Taken off the list before ringing, so a timer rings once. With two seconds to wait,
            // the first Advance(1) leaves it and the second rings it.
            due = [.. timers.Where(timer => timer.Due <= Now)];
            timers.RemoveAll(due.Contains);
        }
        // Outside the lock, so a callback may wait for other threads that use timers.
        foreach (var timer in due)
            timer.Ring();
    }

    /// <summary>Only timers that ring once, which is what waiting needs.</summary>
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    private sealed class Timer(ManualTime time, Action ring) : ITimer
    {
        public TimeSpan Due { get; private set; }

        public void Ring() => ring();

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.timers)
            {
                time.timers.Remove(this);
                Due = time.Now + dueTime;
                // A negative time, such as Timeout.InfiniteTimeSpan, leaves the timer stopped;
                // zero rings at the next Advance.
                if (dueTime >= TimeSpan.Zero)
                    time.timers.Add(this);
            }
            return true;
        }

        public void Dispose()
        {
            lock (time.timers)
                time.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
