/*
 * Plays through a whole client against a GameServer that runs inside the test process on a data
 * folder of its own. Each test makes a newcomer, acts through the parts of client.Boot, and waits
 * with Until for what the server sends back. One walks from the first fight to signing out; the
 * other puts a relay between the two sides and cuts it. The constructor starts the server and
 * Dispose ends it before the folder goes.
 */
using Game.Server;

namespace Game.Client.Tests;

/// <summary>A player's first minutes with the whole client against the local server.</summary>
public sealed class ServerStoryTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameServer server;

    /// <summary>
    /// Port 0 leaves the choice of a free port to the system, so the tests must take the address
    /// from server.Url.
    /// </summary>
    public ServerStoryTests() => server = GameServer.StartAsync(new ServerOptions { Port = 0, DataFolder = folder }).GetAwaiter().GetResult();

    public void Dispose()
    {
        // The pool thread has no synchronization context, so the blocking Wait cannot hold up the
        // continuations of the disposal. The folder can go only after the server has let go of its
        // files.
        Task.Run(async () => await server.DisposeAsync()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void PlaysTheFirstMinutes()
    {
        using var client = TestClient.Newcomer(server.Url, "Mira");
        var boot = client.Boot;
        client.Until(() => boot.Character.Gold > 0 && boot.Bag.Items.Length > 0 && boot.Character.Stats != null, "what the character owns");

        var pup = client.Find("Ridgeback Pup");
        boot.SkillBar.UseSlot("action:basic_attack");
        Assert.Equal("No target.", client.LogTexts.Last());
        boot.Target.TargetId = pup.Id;
        boot.SkillBar.UseSlot("action:basic_attack");
        client.Until(() => client.LogTexts.Any(line => line.StartsWith("You looted")), "the death of the pup", 60);
        client.Until(() => boot.Target.TargetId == null, "letting go of the dead pup");
        client.Until(() => boot.Character.Progress is { Exp: > 0 } or { Level: > 1 }, "the experience");

        var miren = client.Find("Miren");
        boot.Movement.ApproachAndTalk(miren.Id);
        client.Until(() => boot.Talk.Dialog?.Shop != null, "the shop", 60);
        // Read before buying, because the purchase is recognised by the gold falling below this
        // amount.
        var gold = boot.Character.Gold;
        boot.Services.BuyItem("potion_minor", 1);
        client.Until(() => boot.Character.Gold < gold, "the purchase");
        boot.Talk.Close();

        using (var brom = TestClient.Newcomer(server.Url, "Brom"))
        {
            brom.Boot.ChatLine.Say("/w Mira well met");
            client.Until(() => boot.Social.LastWhisperName == "Brom", "the whisper");
        }

        client.Run(boot.Door.Leave());
        client.Until(() => boot.Session.Phase == ClientPhase.CharacterSelect);
        Assert.Empty(boot.Session.Scene.Entities!.States);
        client.Run(boot.SignOut.Logout());
        client.Until(() => boot.Session.Phase == ClientPhase.Offline);
        Assert.Equal("Signed out.", boot.Session.StatusMessage);
    }

    [Fact]
    public void KeepsPlaceChatAndTargetWhenTheLineIsCut()
    {
        // The client connects to the relay, so the line can be cut while the server and its world
        // keep running.
        using var relay = new Relay(new Uri(server.Url).Port);
        using var client = TestClient.Newcomer(relay.Url, "Mira");
        var boot = client.Boot;
        var pup = client.Find("Ridgeback Pup").Id;   // one of several
        boot.Target.TargetId = pup;
        boot.ChatLine.Say("is anybody here?");
        client.Until(() => client.LogTexts.Contains("Mira: is anybody here?"));

        relay.Cut();
        client.Until(() => client.HasLostTheLine, "the loss");
        client.Until(() => boot.Session is { IsConnected: true, Restoring: false, StatusMessage: "In world" } && boot.Session.Self != null, "the return");
        // Twenty frames with 20 ms between them give messages that follow the return at least 400
        // ms to arrive, so a target or a chat line that is lost late is noticed too.
        for (var i = 0; i < 20; i++)
        {
            Thread.Sleep(20);
            client.Frame();
        }
        Assert.Equal(pup, boot.Target.TargetId);
        Assert.Contains("Mira: is anybody here?", client.LogTexts);
    }
}
