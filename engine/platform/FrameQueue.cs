using System.Collections.Concurrent;

namespace Game.Engine;

/// <summary>
/// Brings work of other threads to the main thread, once a frame. While it is the current context,
/// everything after an await on the main thread goes on there as well. Never wait for a task on the main thread.
/// </summary>
public sealed class FrameQueue : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = new();

    public override void Post(SendOrPostCallback work, object? state) => queue.Enqueue((work, state));

    public void Post(Action work) => queue.Enqueue((static state => ((Action)state!)(), work));

    public override void Send(SendOrPostCallback work, object? state) => throw new NotSupportedException("Post it: the main thread must not be waited for.");

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Does everything that waits, also what is added meanwhile. To let a frame pass, await a delay, not a yield.</summary>
    public void Pump()
    {
        while (queue.TryDequeue(out var item))
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception exception)
            {
                Log.Error(exception);
            }
        }
    }
}
