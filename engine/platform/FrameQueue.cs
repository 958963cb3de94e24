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

    /// <summary>Does what is there now; work that is added meanwhile waits for the next frame.</summary>
    public void Pump()
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var item); left--)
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
