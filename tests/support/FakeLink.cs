using System.Text.Json;
using Game.Shared;

namespace Game.Tests;

/// <summary>A line to a server that a test plays itself: it notes the calls, gives the prepared answers and pushes at will.</summary>
internal sealed class FakeLink : IHubLink
{
    private readonly Dictionary<string, Action<object?>> handlers = [];

    public List<(string Method, object?[] Args)> Calls { get; } = [];
    public Dictionary<string, Func<object?[], object?>> Answers { get; } = [];

    /// <summary>Every call fails with this text.</summary>
    public string? Failure { get; set; }
    public bool IsDisposed { get; private set; }

    public event Action<Exception?>? Closed;
    public event Action? Reconnecting;
    public event Action? Reconnected;
    public event Action<string>? PushRefused;

    public bool IsConnected { get; private set; }
    public string? Probe { get; set; }
    public IEnumerable<string> Pushes => handlers.Keys;

    /// <summary>The calls as they look on the wire, such as Attack["…"].</summary>
    public IEnumerable<string> Written => Calls.Select(call => call.Method + JsonSerializer.Serialize(call.Args.Select(ToJson)));

    public void On<T>(string method, Action<T> handler) => handlers.Add(method, payload => handler((T)payload!));

    public Task StartAsync(string url)
    {
        if (Failure != null)
            return Task.FromException(new HttpRequestException(Failure));
        IsConnected = true;
        return Task.CompletedTask;
    }

    public Task SendCoreAsync(string method, object?[] args)
    {
        if (Failure != null)
            return Task.FromException(new InvalidOperationException(Failure));
        Calls.Add((method, args));
        return Task.CompletedTask;
    }

    public async Task<T> InvokeCoreAsync<T>(string method, object?[] args)
    {
        await SendCoreAsync(method, args);
        return (T)(Answers.TryGetValue(method, out var answer) ? answer(args) : null)!;
    }

    public void Push<T>(Push<T> push, T? payload)
        where T : class =>
        handlers[push.Name](payload);

    public void Break()
    {
        IsConnected = false;
        Reconnecting?.Invoke();
    }

    public void ComeBack()
    {
        IsConnected = true;
        Reconnected?.Invoke();
    }

    public void End(string? error = null)
    {
        IsConnected = false;
        Closed?.Invoke(error == null ? null : new IOException(error));
    }

    public void Refuse(string push) => PushRefused?.Invoke(push);

    // As the real link does it: ending the line is reported as well.
    public ValueTask DisposeAsync()
    {
        IsDisposed = true;
        End();
        return ValueTask.CompletedTask;
    }

    public static JsonElement? ToJson(object? value) =>
        value == null ? null : JsonSerializer.SerializeToElement(value, value.GetType(), WireJson.Options);
}
