using Game.Shared;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Options;

namespace Game.Client;

/// <summary>
/// The link over the hub client library. The library's own reconnecting and time-outs are not used: they measure with
/// the wall clock, so that a corrected clock drops a healthy connection, and notice a silent server only after 30 seconds.
/// </summary>
/// <param name="beforeRetry">Gets the server at an address ready; a failure counts as one of the connection.</param>
internal sealed class NativeHubLink(TimeProvider? time = null, Func<string, Task>? beforeRetry = null) : IHubLink
{
    /// <summary>A connection that lived shorter than this does not start the retries afresh, or a fault that comes back at once would make a tight loop.</summary>
    private static readonly TimeSpan SteadyAfter = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan AttemptLimit = TimeSpan.FromSeconds(8);

    /// <summary>A server that owes an answer and says nothing at all for so long is not there any more.</summary>
    private static readonly TimeSpan AnswerLimit = TimeSpan.FromSeconds(8);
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
    private long askedAt;

    public event Action<Exception?>? Closed;
    public event Action? Reconnecting;
    public event Action? Reconnected;
    public event Action<string>? PushRefused;

    public TimeSpan SilenceLimit { get; set; } = TimeSpan.FromSeconds(35);

    public bool IsConnected => line is { IsConnected: true };

    public void On<T>(string method, Action<T> handler) => registrations.Add(to => to.Hub.On<T>(method, payload =>
    {
        if (!to.Lost)
            handler(payload);
    }));

    public async Task StartAsync(string url)
    {
        this.url = url;
        await OpenAsync().ConfigureAwait(false);
    }

    public Task SendCoreAsync(string method, object?[] args) => Connected.SendCoreAsync(method, args);

    public async Task<T> InvokeCoreAsync<T>(string method, object?[] args)
    {
        Volatile.Write(ref askedAt, time.GetTimestamp());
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

    private async Task OpenAsync()
    {
        var opening = CreateLine();
        using var limit = new CancellationTokenSource(AttemptLimit);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(limit.Token, ended.Token);
        try
        {
            await opening.Hub.StartAsync(either.Token).ConfigureAwait(false);
        }
        catch (Exception exception)
        {
            opening.Lost = true;
            _ = Discard(opening);
            if (limit.IsCancellationRequested)
                throw new TimeoutException("No connection: the server does not answer.", exception);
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
        while (!watched.Lost && !ended.IsCancellationRequested)
        {
            var silence = watched.Protocol.Silence;
            var ignoresUs = asked > 0 && silence > AnswerLimit && time.GetElapsedTime(Volatile.Read(ref askedAt)) > AnswerLimit;
            if (silence > SilenceLimit || ignoresUs)
                Lose(watched, new TimeoutException("The server went silent."));
            await Task.Delay(WatchInterval, time).ConfigureAwait(false);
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
        _ = Discard(losing);
        if (ended.IsCancellationRequested || losing.Protocol.Dismissed)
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
                await OpenAsync().ConfigureAwait(false);
                Reconnected?.Invoke();
                return;
            }
            catch (Exception exception)
            {
                error = exception;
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
