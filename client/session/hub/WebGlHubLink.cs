using System.Text.Json;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The link of a client that runs in a web page, where only the page can connect. Everything runs on the page's one thread.</summary>
/// <param name="page">None outside a page: every call of it is refused.</param>
internal sealed class WebGlHubLink(IHubPage? page = null) : IHubLink
{
    /// <summary>The page's callbacks know no object: they go to the link that was started last.</summary>
    private static WebGlHubLink? live;

    private readonly OrderedDictionary<string, Action<JsonElement[]>> handlers = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<int, TaskCompletionSource<string?>> pending = [];
    private int lastCall;

    public event Action<Exception?>? Closed;
    public event Action? Reconnecting;
    public event Action? Reconnected;

    /// <summary>Never raised: what cannot be read is written to the program's log.</summary>
    public event Action<string>? PushRefused { add { } remove { } }

    public bool IsConnected { get; private set; }

    /// <summary>Not used: the page watches its connection itself.</summary>
    public string? Probe { get; set; }

    private IHubPage Page => page ?? throw new PlatformNotSupportedException("WebGlHubLink runs only in a WebGL player.");

    public void On<T>(string method, Action<T> handler) =>
        handlers[method] = args => handler(args.Length > 0 ? args[0].Deserialize<T>(WireJson.Options)! : default!);

    public async Task StartAsync(string url)
    {
        live = this;
        Page.Init(Hear, Answer, ChangeState);
        var (call, done) = NewCall();
        Page.Start(call, url, JsonSerializer.Serialize(handlers.Keys.ToArray(), WireJson.Options));
        await done;
        IsConnected = true;
    }

    public Task SendCoreAsync(string method, object?[] args)
    {
        var (call, done) = NewCall();
        Page.Send(call, method, ToJson(args));
        return done;
    }

    public async Task<T> InvokeCoreAsync<T>(string method, object?[] args)
    {
        var (call, done) = NewCall();
        Page.Invoke(call, method, ToJson(args));
        var result = await done;
        return string.IsNullOrEmpty(result) ? default! : JsonSerializer.Deserialize<T>(result, WireJson.Options)!;
    }

    public ValueTask DisposeAsync()
    {
        IsConnected = false;
        Page.Stop();
        return ValueTask.CompletedTask;
    }

    private static void Hear(string method, string args)
    {
        if (live == null || !live.handlers.TryGetValue(method, out var handler))
            return;
        try
        {
            using var document = JsonDocument.Parse(args);
            handler([.. document.RootElement.EnumerateArray()]);
        }
        catch (Exception exception)
        {
            Log.Error($"[hub] {method}: {exception}");
        }
    }

    private static void Answer(int call, int ok, string? text)
    {
        if (live == null || !live.pending.Remove(call, out var waiting))
            return;
        if (ok != 0)
            waiting.SetResult(text);
        else
            waiting.SetException(new IOException(text));
    }

    private static void ChangeState(int kind, string? text)
    {
        if (live is not { } link || kind is not (0 or 1 or 2))
            return;
        link.IsConnected = kind == 2;
        switch (kind)
        {
            case 0:
                link.End(string.IsNullOrEmpty(text) ? null : new IOException(text));
                break;
            case 1:
                link.Reconnecting?.Invoke();
                break;
            case 2:
                link.Reconnected?.Invoke();
                break;
        }
    }

    // Nobody answers any more what is still waiting; a login would wait for ever.
    private void End(Exception? error)
    {
        var left = pending.Values.ToArray();
        pending.Clear();
        foreach (var waiting in left)
            waiting.SetException(error ?? new IOException("Connection closed."));
        Closed?.Invoke(error);
    }

    private (int Call, Task<string?> Done) NewCall()
    {
        var waiting = pending[++lastCall] = new();
        return (lastCall, waiting.Task);
    }

    private static string ToJson(object?[] args) =>
        $"[{string.Join(',', args.Select(arg => arg == null ? "null" : JsonSerializer.Serialize(arg, arg.GetType(), WireJson.Options)))}]";
}
