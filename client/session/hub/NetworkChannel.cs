using Game.Shared;

namespace Game.Client;

/// <summary>
/// The typed line to the game server: pushes by their record, one method per call. It interprets nothing and keeps nothing.
/// Handlers and events run on the connection's own threads. One channel serves one connection and is not used again.
/// </summary>
internal sealed partial class NetworkChannel(Func<IHubLink>? createLink = null) : IAsyncDisposable
{
    private readonly IHubLink link = createLink?.Invoke() ?? HubLinkCalls.CreateForPlatform();
    private volatile bool detached;

    /// <summary>The link has closed for good; carries the reason.</summary>
    public event Action<string>? Disconnected;
    public event Action? Reconnecting;
    public event Action? Reconnected;

    /// <summary>A push that could not be read, or that nobody knows; carries its name.</summary>
    public event Action<string>? PushRefused;

    public bool IsConnected => link.IsConnected;

    /// <summary>Only before connecting.</summary>
    public void On<T>(Push<T> push, Action<T?> handler)
        where T : class =>
        link.On<T?>(push.Name, payload =>
        {
            if (!detached)
                handler(payload);
        });

    public async Task ConnectAsync(string url)
    {
        link.Closed += error => Raise(() => Disconnected?.Invoke(error?.Message ?? "Connection closed."));
        link.Reconnecting += () => Raise(() => Reconnecting?.Invoke());
        link.Reconnected += () => Raise(() => Reconnected?.Invoke());
        link.PushRefused += push => Raise(() => PushRefused?.Invoke(push));
        await link.StartAsync(url);
    }

    /// <summary>In the world a server that falls silent is asked for a new snapshot, to tell a quiet one from a dead one.</summary>
    public void ExpectWorld(bool expected) => link.Probe = expected ? "RequestResync" : null;

    /// <summary>Calls no handler from now on: a replaced channel must not act on the session any more.</summary>
    public void Detach() => detached = true;

    public ValueTask DisposeAsync() => link.DisposeAsync();

    private void Raise(Action notify)
    {
        if (!detached)
            notify();
    }
}
