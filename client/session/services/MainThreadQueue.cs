using Game.Engine;

namespace Game.Client;

/// <summary>
/// Brings work of other threads to the main thread, in the order in which it was added.
/// The session empties it at the start of each of its frames.
/// </summary>
internal sealed class MainThreadQueue
{
    private readonly Queue<Action> queue = new();

    /// <summary>From any thread.</summary>
    public void Enqueue(Action? action)
    {
        if (action == null)
            return;
        lock (queue)
            queue.Enqueue(action);
    }

    /// <summary>Runs everything that waits, also what is added meanwhile.</summary>
    public void Drain()
    {
        while (Next() is { } action)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Error(exception);
            }
        }
    }

    private Action? Next()
    {
        lock (queue)
            return queue.TryDequeue(out var action) ? action : null;
    }
}
