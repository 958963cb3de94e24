/*
 * Checks how the connection to the server survives cuts, silence, broken messages and strangers on
 * the port. Most tests put a Relay between a NativeHubLink and a TestHub, so that the line can be
 * cut, swallowed or corrupted while the server itself runs on. ManualTime replaces the clock:
 * waits of minutes pass by Advance, while Wait.Until lets the real network work catch up. Listen
 * records the link's events in order, and the tests compare that list.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Microsoft.AspNetCore.SignalR.Client;

namespace Game.Client.Tests;

public sealed class HubLinkTests
{
    /// <summary>
    /// The first try comes at once, later ones after 2 seconds, and from 30 seconds of absence
    /// after 5. Past 180 seconds the delay is null, which tells SignalR to stop trying.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.0)]
    [InlineData(1, 0, 2.0)]
    [InlineData(9, 29.9, 2.0)]
    [InlineData(9, 30, 5.0)]
    [InlineData(40, 180, 5.0)]
    [InlineData(40, 180.1, null)]
    public void WaitsBetweenTries(long tries, double elapsed, double? delay)
    {
        var context = new RetryContext { PreviousRetryCount = tries, ElapsedTime = TimeSpan.FromSeconds(elapsed) };
        Assert.Equal(delay, new RideOutRestart().NextRetryDelay(context)?.TotalSeconds);
    }

    [Fact]
    public async Task ComesBackAfterACutAndGivesUpWhenTheServerStaysAway()
    {
        var time = new ManualTime();
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port);
        await using var link = new NativeHubLink(time);
        var events = Listen(link);
        await link.StartAsync(relay.Url);

        // The clock is not moved here: the first try has no delay, so the link returns by itself.
        relay.Cut();
        await Wait.Until(() => events.Count == 2);
        Assert.Equal(["reconnecting", "reconnected"], events);
        Assert.True(link.IsConnected);

        var before = time.Now;
        relay.Dispose();
        // Sending goes on until it throws, which shows that the link has noticed the loss before
        // the clock starts to run.
        await Assert.ThrowsAnyAsync<InvalidOperationException>(async () =>
        {
            while (true)
                await link.SendAsync("RequestResync");
        });
        // Each look moves the clock by one second, so the tries go on until their time is used up
        // and the link closes.
        await Wait.Until(() =>
        {
            time.Advance(1);
            return events.Count == 4;
        }, 60);
        Assert.Equal(["reconnecting", "closed"], events.Skip(2));
        Assert.True(time.Now - before > TimeSpan.FromSeconds(180));
    }

    /// <summary>
    /// The first three rows leave "told" at its default; only the 429 is recognised as an answer
    /// with an error status. The listener reads the request before it replies, and serves a single
    /// connection.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 501 Unsupported method\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello")]
    [InlineData("SSH-2.0-server\r\n")]
    [InlineData("HTTP/1.1 429 Too Many Requests\r\nContent-Length: 0\r\n\r\n", "The server answers with an error (429).")]
    public void KnowsWhenAnotherProgramAnswers(string answer, string told = "Something else answers at this address.")
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        _ = Task.Run(async () =>
        {
            using var caller = await other.AcceptTcpClientAsync();
            _ = await caller.GetStream().ReadAsync(new byte[4096]);
            await caller.GetStream().WriteAsync(Encoding.ASCII.GetBytes(answer));
        });
        using var client = new TestClient($"http://{other.LocalEndpoint}/game");
        client.Run(client.Boot.Login.ConnectAndLogin("Mira", "secret", register: false));
        Assert.Equal(told, client.Boot.Session.StatusMessage);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]   // it need not send the world again, only acknowledge that it was asked
    public async Task TellsAQuietServerFromADeadOne(bool tellsOnce)
    {
        var time = new ManualTime();
        await using var server = await TestHub.StartAsync(manners: new() { TellsOnce = tellsOnce });
        using var relay = new Relay(server.Port);
        await using var link = new NativeHubLink(time) { Probe = "RequestResync" };
        var events = Listen(link);
        await link.StartAsync(relay.Url);

        // Four quiet spells in a row, each ended by a probe that the relay hears, must not count
        // as a loss.
        for (var i = 0; i < 4; i++)
        {
            var heard = relay.Heard;
            await Pass(time, 3.1);
            await Wait.Until(() => relay.Heard > heard);
            await link.InvokeAsync<string?>("LeaveWorld");   // answered behind all that the server had to say
        }
        // From here nothing gets through. After 3.1 + 4.9 = 8 seconds the link still waits; 0.6
        // later it gives the line up and connects anew.
        relay.Swallow();
        await Pass(time, 3.1);
        await Pass(time, 4.9);
        Assert.Empty(events);
        await Pass(time, 0.6);
        await Wait.Until(() => events.Count == 2);
        Assert.Equal(["reconnecting", "reconnected"], events);
    }

    /// <summary>
    /// An unanswered call earns the server more patience than mere silence: the line is still kept
    /// after 29.5 seconds and given up by 30.5, not after the 8 or so of a quiet link.
    /// </summary>
    [Fact]
    public async Task GivesASlowCallTheTimeItTakes()
    {
        var time = new ManualTime();
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port);
        await using var link = new NativeHubLink(time) { Probe = "RequestResync" };
        var events = Listen(link);
        await link.StartAsync(relay.Url);

        relay.Swallow();
        var asked = link.InvokeAsync<string?>("LeaveWorld");
        await Pass(time, 29.5);
        Assert.Empty(events);
        await Pass(time, 1);
        // What was asked on the dead line must end too.
        await Assert.ThrowsAnyAsync<Exception>(() => asked);
        await Wait.Until(() => events.Count == 2);
        Assert.Equal(["reconnecting", "reconnected"], events);
    }

    [Fact]
    public async Task DoesNotHammerAServerWhoseMessagesAreBroken()
    {
        var time = new ManualTime();
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port) { Corrupt = true };
        await using var link = new NativeHubLink(time);
        var losses = 0;
        link.Reconnecting += () => Interlocked.Increment(ref losses);
        link.On<string>("Notice", _ => { });
        await link.StartAsync(relay.Url);

        await Lose(2);   // the first return is at once
        var before = time.Now;
        await Lose(3);
        Assert.InRange((time.Now - before).TotalSeconds, 2, double.MaxValue);

        // "times" is the total of losses since the start, not a further number. The clock moves
        // only for the third loss, so the second must come without any wait, and the time measured
        // is the delay before the next return.
        Task Lose(int times) => Wait.Until(() =>
        {
            _ = server.PushAsync("Notice", "broken on the way");
            if (times > 2)
                time.Advance(0.1);
            return Volatile.Read(ref losses) >= times;
        });
    }

    /// <summary>
    /// A number cannot be read as the string that "Notice" expects, and "Weather" has no handler;
    /// both are reported by name. The good message is sent last, so once it is heard the two
    /// refusals have been recorded.
    /// </summary>
    [Fact]
    public async Task ReportsPushesItCannotReadAndGoesOn()
    {
        await using var server = await TestHub.StartAsync();
        await using var link = new NativeHubLink();
        var refused = new ConcurrentQueue<string>();
        var heard = new ConcurrentQueue<string>();
        link.PushRefused += refused.Enqueue;
        link.On<string>("Notice", heard.Enqueue);
        await link.StartAsync(server.Url);

        await server.PushAsync("Notice", 5);
        await server.PushAsync("Weather", "rain");
        await server.PushAsync("Notice", "still here");
        await Wait.Until(() => !heard.IsEmpty);
        Assert.Equal(["Notice", "Weather"], refused);
        Assert.Equal(["still here"], heard);
    }

    private static async Task Pass(ManualTime time, double seconds)
    {
        time.Advance(seconds);
        await Wait.Until(() => time.Waiting > 0);   // the link has looked, and will look again
    }

    /// <summary>
    /// Must be called before the link starts, or early events are missed. The queue is concurrent
    /// because the link may raise events on other threads while the test reads.
    /// </summary>
    private static ConcurrentQueue<string> Listen(NativeHubLink link)
    {
        var events = new ConcurrentQueue<string>();
        link.Reconnecting += () => events.Enqueue("reconnecting");
        link.Reconnected += () => events.Enqueue("reconnected");
        link.Closed += _ => events.Enqueue("closed");
        return events;
    }
}
