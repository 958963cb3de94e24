using System.Net;
using Game.Shared;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Options;

namespace Game.Client;

/// <summary>
/// The link over the hub client library. The library's own reconnecting and time-outs are not used: they measure with
/// the wall clock, so that a corrected clock drops a healthy connection, and they notice a dead one only after 30 seconds.
/// </summary>
/// <param name="beforeRetry">Gets the server at an address ready; a failure counts as one of the connection.</param>
internal sealed class NativeHubLink(TimeProvider? time = null, Func<string, Task>? beforeRetry = null) : IHubLink
{
    /// <summary>A connection that lived shorter than this does not start the retries afresh, or a fault that comes back at once would make a tight loop.</summary>
    private static readonly TimeSpan SteadyAfter = TimeSpan.FromSeconds(10);

    /// <summary>The first attempt to come back takes a dead line for what it is; the next ones give a slow server more and more time.</summary>
    private static readonly TimeSpan ShortestAttempt = TimeSpan.FromSeconds(8), LongestAttempt = TimeSpan.FromSeconds(30);

    /// <summary>Servers give a sign of life every 15 seconds, however little there is to say and however long a call takes them.</summary>
    private static readonly TimeSpan SilenceLimit = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan ProbeAfter = TimeSpan.FromSeconds(3), ProbeLimit = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan WatchInterval = TimeSpan.FromSeconds(0.5);

    private readonly TimeProvider time = time ?? TimeProvider.System;
    private readonly List<Action<Line>> registrations = [];
    private readonly RideOutRestart policy = new();
    private readonly CancellationTokenSource ended = new();
    private string url = "";
    private volatile Line? line;
    private long connectedAt;
    private int retries;
    private int asked;

    public event Action<Exception?>? Closed;
    public event Action? Reconnecting;
    public event Action? Reconnected;
    public event Action<string>? PushRefused;

    public string? Probe { get; set; }

    public bool IsConnected => line is { IsConnected: true };

    /// <summary>The first connection of a program takes a tenth of a second to put together; a worker can do it before anybody waits.</summary>
    public static void WarmUp()
    {
        var link = new NativeHubLink { url = "http://127.0.0.1" };
        link.On<ChatMessage>(Pushes.Chat.Name, _ => { });
        _ = Discard(link.CreateLine());
    }

    public void On<T>(string method, Action<T> handler) => registrations.Add(to => to.Hub.On<T>(method, payload =>
    {
        if (!to.Lost)
            handler(payload);
    }));

    public async Task StartAsync(string url)
    {
        this.url = url;
        await OpenAsync(LongestAttempt).ConfigureAwait(false);
    }

    public Task SendCoreAsync(string method, object?[] args) => Connected.SendCoreAsync(method, args);

    public async Task<T> InvokeCoreAsync<T>(string method, object?[] args)
    {
        Interlocked.Increment(ref asked);
        try
        {
            return (T)(await Connected.InvokeCoreAsync(method, typeof(T), args).ConfigureAwait(false))!;
        }
        finally
        {
            Interlocked.Decrement(ref asked);
        }
    }

    public async ValueTask DisposeAsync()
    {
        await ended.CancelAsync().ConfigureAwait(false);
        if (line is { } last)
            await last.Hub.DisposeAsync().ConfigureAwait(false);
    }

    private HubConnection Connected =>
        line is { IsConnected: true } current ? current.Hub : throw new InvalidOperationException("Not connected to the server.");

    private async Task OpenAsync(TimeSpan patience)
    {
        var opening = CreateLine();
        using var limit = new CancellationTokenSource(patience);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(limit.Token, ended.Token);
        try
        {
            await opening.Hub.StartAsync(either.Token).ConfigureAwait(false);
        }
        catch (Exception fault)
        {
            opening.Lost = true;
            _ = Discard(opening);
            if (limit.IsCancellationRequested)
                throw new TimeoutException("No connection: the server does not answer.");
            if (IsOfAnotherProgram(fault))
                throw new IOException("Something else answers at this address.");
            if (fault is HttpRequestException { StatusCode: { } status })
                throw new IOException($"The server answers with an error ({(int)status}).");
            throw;
        }
        lock (registrations)
        {
            if (opening.Lost)
                throw new IOException("The connection broke at once.");
            connectedAt = time.GetTimestamp();
            line = opening;
        }
        if (ended.IsCancellationRequested)
            await Discard(opening).ConfigureAwait(false);
        else
            _ = WatchAsync(opening);
    }

    // A server of the game may be overloaded, broken or closed to somebody; but it knows this address and how it is asked.
    private static bool IsOfAnotherProgram(Exception fault) => fault switch
    {
        InvalidDataException or HttpRequestException { HttpRequestError: HttpRequestError.InvalidResponse } => true,
        HttpRequestException { StatusCode: { } status } => status is HttpStatusCode.NotFound or HttpStatusCode.MethodNotAllowed or HttpStatusCode.NotImplemented,
        _ => false,
    };

    private Line CreateLine()
    {
        var protocol = new ListeningProtocol(
            new JsonHubProtocol(Options.Create(new JsonHubProtocolOptions { PayloadSerializerOptions = WireJson.Options })),
            time, push => PushRefused?.Invoke(push));
        var builder = new HubConnectionBuilder().WithUrl(url);
        builder.Services.AddSingleton<IHubProtocol>(protocol);
        var hub = builder.Build();
        hub.ServerTimeout = TimeSpan.FromDays(365);      // this class watches for silence itself
        hub.KeepAliveInterval = TimeSpan.FromDays(-1);   // always due: a ping a second, even after the wall clock was set back
        var created = new Line(hub, protocol);
        foreach (var register in registrations)
            register(created);
        hub.Closed += error =>
        {
            Lose(created, error);
            return Task.CompletedTask;
        };
        return created;
    }

    private async Task WatchAsync(Line watched)
    {
        long? probedAt = null;
        while (!watched.Lost && !ended.IsCancellationRequested)
        {
            var silence = watched.Protocol.Silence;
            if (Probe == null || (probedAt is { } asking && silence <= time.GetElapsedTime(asking)))
                probedAt = null;   // not wanted any more, or answered
            // Servers take one call after the other: behind a slow one a probe would wait in vain.
            if (Probe is { } probe && probedAt == null && asked == 0 && silence >= ProbeAfter)
            {
                probedAt = time.GetTimestamp();
                _ = Ask(watched, probe);
            }
            if (silence > SilenceLimit || (probedAt is { } since && time.GetElapsedTime(since) > ProbeLimit))
                Lose(watched, new TimeoutException("The server went silent."));
            await Task.Delay(WatchInterval, time).ConfigureAwait(false);
        }
    }

    private static async Task Ask(Line silent, string probe)
    {
        try
        {
            // Awaited, so that a server which does not send the world again so soon still has to say that it has heard.
            await silent.Hub.InvokeCoreAsync(probe, typeof(object), []).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // Whoever watches the line sees that nothing comes back.
        }
    }

    private void Lose(Line losing, Exception? error)
    {
        lock (registrations)
        {
            if (losing.Lost)
                return;
            losing.Lost = true;
            // Still opening: whoever opens it sees the failure.
            if (losing != line)
                return;
        }
        // Asked first: a server takes leave of a connection that is being closed as it does of one that it ends itself.
        var isOver = ended.IsCancellationRequested || losing.Protocol.Dismissed;
        _ = Discard(losing);
        if (isOver)
            Closed?.Invoke(error);
        else
            _ = ReconnectAsync(error);
    }

    private async Task ReconnectAsync(Exception? error)
    {
        var lostAt = time.GetTimestamp();
        if (time.GetElapsedTime(connectedAt) >= SteadyAfter)
            retries = 0;
        Reconnecting?.Invoke();
        var patience = ShortestAttempt;
        while (!ended.IsCancellationRequested)
        {
            var context = new RetryContext { PreviousRetryCount = retries, ElapsedTime = time.GetElapsedTime(lostAt), RetryReason = error };
            if (policy.NextRetryDelay(context) is not { } delay)
            {
                Closed?.Invoke(error);
                return;
            }
            retries++;
            try
            {
                await Task.Delay(delay, time, ended.Token).ConfigureAwait(false);
                if (beforeRetry != null)
                    await beforeRetry(url).WaitAsync(ended.Token).ConfigureAwait(false);
                await OpenAsync(patience).ConfigureAwait(false);
                Reconnected?.Invoke();
                return;
            }
            catch (Exception exception)
            {
                error = exception;
                if (exception is TimeoutException && (patience *= 2) > LongestAttempt)
                    patience = LongestAttempt;
            }
        }
    }

    private static async Task Discard(Line old)
    {
        try
        {
            await old.Hub.DisposeAsync().ConfigureAwait(false);
        }
        catch (Exception)
        {
            // It is gone either way.
        }
    }

    private sealed class Line(HubConnection hub, ListeningProtocol protocol)
    {
        private volatile bool lost;

        public HubConnection Hub => hub;
        public ListeningProtocol Protocol => protocol;
        public bool Lost { get => lost; set => lost = value; }
        public bool IsConnected => !lost && hub.State == HubConnectionState.Connected;
    }
}
