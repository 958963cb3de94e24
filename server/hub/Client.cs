using System.Threading.Channels;
using Game.Shared;
using Microsoft.AspNetCore.SignalR;

namespace Game.Server;

/// <summary>
/// One connection: who is behind it, and the queue of what it is told. A client that stopped reading must hold up nobody,
/// so pushes only go into the queue; when that overflows, the client is given up.
/// </summary>
internal sealed class Client
{
    private const int QueueLength = 5000;
    private static readonly TimeSpan FarewellPatience = TimeSpan.FromSeconds(5);

    private readonly ISingleClientProxy proxy;
    private readonly Action hangUp, cut;
    private readonly Channel<(string Push, object? Payload, TaskCompletionSource? Sent)> queue =
        Channel.CreateBounded<(string, object?, TaskCompletionSource?)>(new BoundedChannelOptions(QueueLength) { SingleReader = true });
    private volatile bool ended;

    /// <param name="hangUp">Closes the connection in order, so that the client does not come back by itself.</param>
    /// <param name="cut">Breaks the connection without a word.</param>
    public Client(ISingleClientProxy proxy, Action hangUp, Action cut)
    {
        this.proxy = proxy;
        (this.hangUp, this.cut) = (hangUp, cut);
        _ = SendAll();
    }

    public Account? Account { get; set; }
    public Player? Player { get; set; }

    public void Push<T>(Push<T> push, T payload)
        where T : class
    {
        if (!queue.Writer.TryWrite((push.Name, payload, null)))
            Cut();
    }

    /// <summary>Waits until everything pushed so far is on its way.</summary>
    public Task Flush()
    {
        var sent = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        return queue.Writer.TryWrite(("", null, sent)) ? sent.Task : Task.CompletedTask;
    }

    /// <summary>Tells the player why, and ends the connection when that is on its way, or when nobody seems to listen.</summary>
    public async void HangUp(string reason)
    {
        Push(Pushes.ForceDisconnect, reason);
        await Task.WhenAny(Flush(), Task.Delay(FarewellPatience));
        hangUp();
    }

    /// <summary>Breaks the connection without a word.</summary>
    public void Cut()
    {
        // The farewell to somebody who has just gone finds the queue closed, and no connection to break.
        if (!ended)
            cut();
    }

    /// <summary>The connection has ended.</summary>
    public void End()
    {
        ended = true;
        queue.Writer.TryComplete();
    }

    private async Task SendAll()
    {
        await foreach (var (push, payload, sent) in queue.Reader.ReadAllAsync())
        {
            if (sent != null)
                sent.SetResult();
            else
                await proxy.SendCoreAsync(push, [payload]);
        }
    }
}
