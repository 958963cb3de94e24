/*
 * Tests how the game client bears a server or a line that fails, and hands measured times and
 * yes-or-no findings to a Report. Each public method is a scenario of its own that starts its own
 * server: a ServerProcess where it must be killed, frozen or loaded, or a TestHub whose Manners
 * make it misbehave. A Relay in between counts connections and can cut, swallow or corrupt them.
 * The usual path is to bring players in, note counts, cause the fault, let time pass with Until or
 * Wait, and compare. Play, Visit and Silence hold the steps that scenarios share.
 */
using System.Diagnostics;
using Game.Client;
using Game.Shared;
using Game.Tests;

namespace Game.Faults;

/// <summary>
/// The using lines in a scenario are disposed in reverse, so players go before the relay and the
/// relay before the server process. Keep that order when adding one, or a client would see its
/// server vanish while it closes.
/// </summary>
internal static class Faults
{
    /// <summary>The round trip of an awaited call on loopback.</summary>
    public static void Calls(Report report)
    {
        report.Title("Awaited calls");
        using var server = new ServerProcess();
        using var player = Player.Choose(server.Url, "Caller");
        SynchronizationContext.SetSynchronizationContext(null);
        // Runs on the thread pool because this thread blocks until the result is there; a
        // continuation sent back to it would never run.
        var times = Task.Run(async () =>
        {
            await using var link = new NativeHubLink();
            await link.StartAsync(server.Url);
            var (taken, held) = (new List<double>(), new List<double>());
            for (var i = 0; i < 3000; i++)
            {
                var clock = Stopwatch.StartNew();
                var call = link.InvokeAsync<CharacterList?>("ListCharacters");
                // Taken before the await, so it holds only the time until InvokeAsync hands back
                // its task, which is how long a caller is stopped.
                held.Add(clock.Elapsed.TotalMilliseconds);
                await call;
                taken.Add(clock.Elapsed.TotalMilliseconds);
            }
            // The first 1,000 of 3,000 calls are dropped as warm-up, and this must happen before
            // sorting, or the fastest would go instead. Of the 2,000 left, index 1000 is the
            // median and 1980 marks 99 of 100.
            return (Trip: taken.Skip(1000).Order().ToArray(), Held: held.Skip(1000).Order().ToArray());
        }).GetAwaiter().GetResult();
        report.AtMost("round trip, median", times.Trip[1000], 5, "ms");
        report.AtMost("round trip, 99 of 100", times.Trip[1980], 20, "ms");
        report.AtMost("of which the caller is held up, median", times.Held[1000], 0.2, "ms");
    }

    /// <summary>
    /// The same server and players go through the outages one after another, so a later round also
    /// shows whether an earlier one left damage behind.
    /// </summary>
    public static void Restart(Report report, params int[] outages)
    {
        using var server = new ServerProcess();
        using var player = Player.Enter(server.Url, "Mira");
        using var chooser = Player.Choose(server.Url, "Tom");
        foreach (var outage in outages)
        {
            report.Title($"The server is killed and comes back after {outage} s");
            var target = player.Boot.Session.Scene.Entities!.States.Values.First(entity => entity.Kind == EntityKind.Mob).Id;
            player.Boot.Target.TargetId = target;
            player.Boot.ChatLine.Say($"before {outage}");
            player.Until(() => player.Log.Any(line => line.EndsWith($"before {outage}", StringComparison.Ordinal)));

            server.Kill();
            // The condition never comes true, so this simply lets the outage pass while both
            // players keep running and trying.
            Player.Until(() => false, outage, player, chooser);
            server.Restart();
            var back = Player.Until(() => player.IsPlaying && chooser.IsChoosing, 30, player, chooser);
            report.AtMost("back in the world and on the character list", back, 5.5, "s");
            player.Wait(1);
            report.Holds("the target is kept", player.Boot.Target.TargetId == target);
            report.Holds("the chat is kept", player.Log.Any(line => line.EndsWith($"before {outage}", StringComparison.Ordinal)));
            report.Holds("the other player still sees its characters", chooser.Boot.Session.Characters.Length == 1);
        }
    }

    /// <summary>What the player was told of must be true after a crash as well.</summary>
    public static void Purchase(Report report)
    {
        report.Title("The server is killed the moment a purchase shows");
        using var server = new ServerProcess();
        using var player = Player.Enter(server.Url, "Mira");
        var vendor = player.Boot.Session.Scene.Entities!.States.Values.First(entity => entity.Name == "Miren");
        player.Boot.Movement.ApproachAndTalk(vendor.Id);
        player.Until(() => player.Boot.Talk.Dialog?.Shop != null);
        for (var i = 0; i < 3; i++)
        {
            var gold = player.Boot.Character.Gold;
            var potions = player.Boot.Bag.Count(ItemCatalog.MinorPotion);
            player.Boot.Services.BuyItem(ItemCatalog.MinorPotion, 1);
            // Waits for both values to change, so that the pair noted next is not half old and
            // half new.
            player.Until(() => player.Boot.Character.Gold != gold && player.Boot.Bag.Count(ItemCatalog.MinorPotion) != potions);
            var told = (player.Boot.Character.Gold, player.Boot.Bag.Count(ItemCatalog.MinorPotion));
            server.Kill();
            // The loss must be noticed first. Otherwise IsPlaying could still be true from the old
            // connection, and the check would compare the client's memory with itself.
            player.Until(() => !player.Boot.Session.IsConnected);
            server.Restart();
            player.Until(() => player.IsPlaying);
            player.Wait(0.5);
            // Equal values alone would also pass if gold had changed the wrong way, so it must
            // have fallen too.
            report.Holds($"purchase {i + 1} is kept", told == (player.Boot.Character.Gold, player.Boot.Bag.Count(ItemCatalog.MinorPotion)) && told.Gold < gold);
        }
    }

    /// <summary>The connection stays open but nothing comes any more.</summary>
    public static void Freeze(Report report)
    {
        using var server = new ServerProcess();
        Silence(report, "The server is frozen", server, _ => server.Freeze(), server.Thaw);
    }

    /// <summary>
    /// Nothing is undone at the end here, unlike in Freeze, so the player has to recover over a new
    /// connection.
    /// </summary>
    public static void Swallow(Report report)
    {
        using var server = new ServerProcess();
        Silence(report, "The line swallows everything", server, relay => relay.Swallow(), () => { });
    }

    public static void Corrupt(Report report)
    {
        report.Title("Every message of the server is broken for 30 s");
        using var server = new ServerProcess();
        using var relay = new Relay(server.Port);
        using var player = Player.Enter(relay.Url, "Mira");
        // Both counts are noted before the fault, so entering the world does not weigh on the
        // limits. Dividing by 2.0 later keeps halves: 33 new connections count as 16.5, not 16.
        var (lines, log) = (relay.Connections, player.Log.Count());
        relay.Corrupt = true;
        player.Wait(30);
        // Each try opens two.
        report.AtMost("new connections", (relay.Connections - lines) / 2.0, 16, "");
        report.AtMost("lines in the log", player.Log.Count() - log, 2, "");
        relay.Corrupt = false;
        report.AtMost("playing again", player.Until(() => player.IsPlaying && !player.IsStalled), 6, "s");
    }

    public static void TwoClients(Report report)
    {
        report.Title("The same account plays twice");
        using var server = new ServerProcess();
        using var relay = new Relay(server.Port);
        using var first = Player.Enter(relay.Url, "Mira");
        using var second = new Player(relay.Url, "Mira");
        second.Login();
        var entry = second.Boot.Door.Enter(second.Boot.Session.Characters[0].Id);
        report.AtMost("the second one plays and the first one is out",
            Player.Until(() => entry.IsCompleted && second.IsPlaying && first.Boot.Session.Phase == ClientPhase.Offline, 20, first, second), 5, "s");
        report.Holds("the first one is told why", first.Boot.Session.StatusMessage == "Somebody else has logged in to this account.");
        var lines = relay.Connections;
        // Two clients that kept throwing each other out could look right at the end by chance. The
        // unchanged number of connections shows that nobody came back in these 15 s.
        Player.Until(() => false, 15, first, second);
        report.Holds("and it stays so", relay.Connections == lines && second.IsPlaying && first.Boot.Session.Phase == ClientPhase.Offline);
    }

    public static void Quit(Report report)
    {
        report.Title("The player quits while the client reconnects");
        using var server = new ServerProcess();
        // Not a using line, because the Dispose below is the very thing being timed.
        var player = Player.Enter(server.Url, "Mira");
        server.Kill();
        player.Wait(5);
        var clock = Stopwatch.StartNew();
        player.Dispose();
        report.AtMost("until the client is gone", clock.Elapsed.TotalSeconds, 1, "s");
    }

    /// <summary>A server that says nothing while nothing changes.</summary>
    public static void Quiet(Report report)
    {
        foreach (var once in new[] { false, true })
        {
            report.Title($"The server is quiet for 40 s{(once ? " and does not send the world again" : "")}");
            var server = Play(new() { TellsOnce = once });
            using var relay = new Relay(server.Port);
            using var player = Visit(relay.Url);
            var (lines, log) = (relay.Connections, player.Log.Count());
            player.Wait(40);
            // A quick reconnect would leave IsPlaying true, so the connections are compared as
            // well.
            report.Holds("the connection is kept", relay.Connections == lines && player.IsPlaying);
            report.Holds("and nothing is said about it", player.Log.Count() == log);
        }
    }

    /// <summary>A server that has just started may take players before it is ready for them.</summary>
    public static void FailingLogin(Report report)
    {
        // Kept in a variable because the server is already running with it when FailingLogins is
        // set; the first logins have to succeed.
        var manners = new TestHub.Manners();
        var server = Play(manners);
        using var relay = new Relay(server.Port);
        using var player = Visit(relay.Url);
        using var chooser = new Player(relay.Url, "Tom");
        chooser.Login();
        report.Title("After a lost line the next six logins of two players end in an error");
        var log = player.Log.Count();
        // Set before the cut, so that the first login on the way back already fails.
        manners.FailingLogins = 6;
        relay.Cut();
        // Both must have dropped out first, or the next wait would be over at once and measure
        // nothing.
        Player.Until(() => !player.IsPlaying && !chooser.IsChoosing, 20, player, chooser);
        report.AtMost("back in the world and on the character list", Player.Until(() => player.IsPlaying && chooser.IsChoosing, 30, player, chooser), 13, "s");
        report.AtMost("lines in the log", player.Log.Count() - log, 2, "");
        var entry = chooser.Boot.Door.Enter(chooser.Boot.Session.Characters[0].Id);
        report.AtMost("and the other one can enter", Player.Until(() => entry.IsCompleted && chooser.IsPlaying, 5, player, chooser), 2, "s");
    }

    /// <summary>The line breaks again before the player is quite back.</summary>
    public static void Shaky(Report report)
    {
        report.Title("The line breaks at every moment of the way back, for 30 s");
        using var server = new ServerProcess();
        using var relay = new Relay(server.Port);
        using var player = Player.Enter(relay.Url, "Mira");
        var log = player.Log.Count();
        // The pause in milliseconds runs 0, 7, 14 … 98, then 5, 12 and so on. As 7 and 100 share
        // no divisor, it meets all values from 0 to 99 before one repeats, and the cuts fall at
        // different moments after connecting.
        for (var (clock, pause) = (Stopwatch.StartNew(), 0); clock.Elapsed.TotalSeconds < 30; pause = (pause + 7) % 100)
        {
            relay.Cut();
            player.Until(() => player.Boot.Session.IsConnected);
            player.Wait(pause / 1000.0);
        }
        report.AtMost("lines in the log", player.Log.Count() - log, 2, "");
        report.AtMost("playing again", player.Until(() => player.IsPlaying && !player.IsStalled), 6, "s");
    }

    public static void Slow(Report report)
    {
        report.Title("The server takes 12 s for every answer");
        var server = Play(new() { Slowness = TimeSpan.FromSeconds(12) });
        using var relay = new Relay(server.Port);
        using var player = Visit(relay.Url);
        report.Holds("the player gets in", player.IsPlaying);
        relay.Cut();
        player.Until(() => !player.IsPlaying);
        // 26 s leave room for two answers of 12 s in a row, but not for three.
        report.AtMost("back after a cut line", player.Until(() => player.IsPlaying, 60), 26, "s");
    }

    /// <summary>A server may end the connection of a player who leaves the character hunting.</summary>
    public static void Closing(Report report)
    {
        foreach (var manners in new TestHub.Manners[] { new() { ClosesForFarm = true }, new() { CutsForFarm = true } })
        {
            report.Title($"The server {(manners.CutsForFarm ? "cuts" : "closes")} the line of a player who farms offline");
            var server = Play(manners);
            using var player = Visit(server.Url);
            // Not awaited, since the line may end before an answer comes; the state after 5 s is
            // what counts.
            _ = player.Boot.Door.StartOfflineFarm();
            player.Wait(5);
            // Visit made the one entry. A second would mean that the client reconnected and took
            // the character away from its hunting.
            report.Holds("the character is not taken back", server.Entries == 1);
            report.Holds("the player is out of the world, without an error",
                player.Boot.Session.Phase == (manners.CutsForFarm ? ClientPhase.CharacterSelect : ClientPhase.Offline)
                && !player.Log.Any(line => line.Contains("Disconnected", StringComparison.Ordinal)));
        }
    }

    public static void Crowd(Report report)
    {
        report.Title("2,000 moving entities, ten times as many messages, for a minute");
        using var server = new ServerProcess("--mobs", "2000", "--haste", "10");
        using var player = Player.Enter(server.Url, "Mira");
        player.Wait(10);
        // A full collection before and after leaves only living objects in the difference, not
        // garbage that happens to be waiting.
        var heap = GC.GetTotalMemory(forceFullCollection: true);
        var (frames, cpu) = (player.Boot.World.FramesReceived, server.CpuSeconds);
        // Drops the frames of entering and settling; the sorting after the minute is what lets an
        // index stand for a share of the frames.
        player.FrameTimes.Clear();
        player.Wait(60);
        player.FrameTimes.Sort();
        Console.WriteLine($"        {player.Boot.Session.Scene.Entities!.States.Count} entities, {(player.Boot.World.FramesReceived - frames) / 60} messages a second, "
            + $"server at {(server.CpuSeconds - cpu) / 60:0%} of a core");
        report.AtMost("main thread, half of the frames", player.FrameTimes[player.FrameTimes.Count / 2], 2, "ms");
        report.AtMost("main thread, 99 of 100 frames", player.FrameTimes[player.FrameTimes.Count * 99 / 100], 16, "ms");
        report.AtMost("growth of the heap", (GC.GetTotalMemory(forceFullCollection: true) - heap) / 1e6, 5, "MB");
    }

    // It ends with the program.
    private static TestHub Play(TestHub.Manners manners) => Task.Run(() => TestHub.StartAsync(manners: manners)).GetAwaiter().GetResult();

    private static Player Visit(string url)
    {
        var player = new Player(url, "Mira");
        player.Login();
        player.Enter();
        return player;
    }

    /// <summary>
    /// Begin causes the silence and end lifts it, where there is something to lift. The first two
    /// limits run on one clock from the start of the silence, so the 10 s include the time until
    /// the stall shows; the last one counts anew from end.
    /// </summary>
    private static void Silence(Report report, string title, ServerProcess server, Action<Relay> begin, Action end)
    {
        report.Title(title);
        using var relay = new Relay(server.Port);
        using var player = Player.Enter(relay.Url, "Mira");
        // Noted before the silence begins, so that any connection above it is a new try.
        var lines = relay.Connections;
        begin(relay);
        var clock = Stopwatch.StartNew();
        player.Until(() => player.IsStalled);
        report.AtMost("until \"STALLED\" shows", clock.Elapsed.TotalSeconds, 2.3, "s");
        player.Until(() => relay.Connections > lines);
        report.AtMost("until a new connection is tried", clock.Elapsed.TotalSeconds, 10, "s");
        // Only after a new try has been seen, so the client must give up the silent line by itself
        // and not be saved by its return.
        end();
        report.AtMost("from then until it plays again", player.Until(() => player.IsPlaying && !player.IsStalled, 30), 12, "s");
    }
}
