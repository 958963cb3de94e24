namespace Game.Client;

/// <summary>
/// One connection to the game server: calls named methods and receives named pushes of one argument each.
/// Handlers and notifications run on the connection's own threads.
/// </summary>
internal interface IHubLink : IAsyncDisposable
{
    bool IsConnected { get; }

    /// <summary>Ended for good, by either side or because it could not come back; carries the error, if there was one.</summary>
    event Action<Exception?>? Closed;
    event Action? Reconnecting;
    event Action? Reconnected;

    /// <summary>A push was dropped because its content could not be read or nobody listens to its name.</summary>
    event Action<string>? PushRefused;

    /// <summary>
    /// A call that every living server acknowledges, whether or not it does anything for it. A server that falls silent is
    /// asked, and the connection given up soon when nothing comes. None where silence is normal.
    /// </summary>
    string? Probe { get; set; }

    /// <summary>Only before the start.</summary>
    void On<T>(string method, Action<T> handler);

    Task StartAsync(string url);

    /// <summary>Done when the call has been sent; no answer is awaited.</summary>
    Task SendCoreAsync(string method, object?[] args);

    Task<T> InvokeCoreAsync<T>(string method, object?[] args);
}
