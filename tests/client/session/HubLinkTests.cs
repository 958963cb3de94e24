using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.AspNetCore.SignalR.Client;

namespace Game.Client.Tests;

public sealed class HubLinkTests
{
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
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port);
        await using var link = new NativeHubLink(new FastTime(20)) { SilenceLimit = TimeSpan.FromHours(1) };
        var events = Listen(link);
        await link.StartAsync(relay.Url);

        relay.Cut();
        await Wait.Until(() => events.Count == 2);
        Assert.Equal(["reconnecting", "reconnected"], events);
        Assert.True(link.IsConnected);

        relay.Dispose();
        await Assert.ThrowsAnyAsync<InvalidOperationException>(async () =>
        {
            while (true)
                await link.SendAsync("RequestResync");
        });
        await Wait.Until(() => events.Count == 4, 40);
        Assert.Equal(["reconnecting", "closed"], events.Skip(2));
    }

    [Fact]
    public async Task LeavesASilentLineForANewOne()
    {
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port);
        await using var link = new NativeHubLink { SilenceLimit = TimeSpan.FromSeconds(1) };
        var events = Listen(link);
        var heard = 0;
        link.On<string>("Notice", _ => heard++);
        await link.StartAsync(relay.Url);

        relay.Swallow();
        var watch = Stopwatch.StartNew();
        // What was asked on the dead line must end too.
        await Assert.ThrowsAnyAsync<Exception>(() => link.InvokeAsync<string?>("LeaveWorld"));
        await Wait.Until(() => link.IsConnected);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0.5, 5);
        await server.PushAsync("Notice", "hello");
        await Wait.Until(() => heard > 0);
        Assert.Equal(["reconnecting", "reconnected"], events.Take(2));
    }

    [Fact]
    public async Task DoesNotHammerAServerWhoseMessagesAreBroken()
    {
        await using var server = await TestHub.StartAsync();
        using var relay = new Relay(server.Port) { Corrupt = true };
        await using var link = new NativeHubLink(new FastTime(10)) { SilenceLimit = TimeSpan.FromHours(1) };
        var losses = 0;
        link.Reconnecting += () => losses++;
        link.On<string>("Notice", _ => { });
        await link.StartAsync(relay.Url);

        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < 2; await Task.Delay(20))
            await server.PushAsync("Notice", "broken on the way");
        Assert.InRange(losses, 2, 11);   // in twenty seconds of its time
    }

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

    private static ConcurrentQueue<string> Listen(NativeHubLink link)
    {
        var events = new ConcurrentQueue<string>();
        link.Reconnecting += () => events.Enqueue("reconnecting");
        link.Reconnected += () => events.Enqueue("reconnected");
        link.Closed += _ => events.Enqueue("closed");
        return events;
    }
}
