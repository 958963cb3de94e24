/*
 * Runs LocalServer against real server processes and a whole client. The first test kills the
 * server under a connected client, lets LocalServer bring up another on the same data, and then
 * follows that one past the disposal of the LocalServer until nobody needs it. The second gives it
 * an unreadable account database and expects the reason in the status message. Waiting goes
 * through Until, which returns once its condition holds, so each step starts from a state that was
 * reached.
 */
using System.Net.Sockets;

namespace Game.Client.Tests;

/// <summary>The server on the player's own machine, which several games share and nobody looks after.</summary>
public sealed class LocalServerTests
{
    [Fact]
    public void ComesBackWhenItEndsAndStaysForWhoeverNeedsIt()
    {
        using var other = new ServerProcess();   // as another game started it
        using var client = TestClient.Newcomer(other.Url, "Mira");
        using (var server = new LocalServer(["--data", other.Folder], endsWithGame: false))
        {
            client.World.Server = server;
            other.Kill();
            client.Until(() => client.HasLostTheLine, "the loss");
            client.Until(() => client.Boot.Session is { IsConnected: true, Restoring: false, StatusMessage: "In world" }, "a new server");
        }
        client.World.Server = null;   // the game that started it is closed, this one plays on
        // The wait ends at a lost connection or after three seconds on the scene's clock, and the
        // assertion below tells which of the two it was.
        var end = client.Scene.Clock.RealTime + 3;
        client.Until(() => !client.Boot.Session.IsConnected || client.Scene.Clock.RealTime > end);
        Assert.True(client.Boot.Session.IsConnected);

        client.Run(client.Boot.Door.StartOfflineFarm());
        client.Until(() => client.Boot.Session.Phase == ClientPhase.CharacterSelect);
        client.Run(client.Boot.SignOut.Logout());
        // Nobody is connected now, only the farming character is left. The client has no
        // LocalServer any more, so the login below works only if the process has lived through
        // this pause.
        Thread.Sleep(3000);

        client.Run(client.Boot.Login.ConnectAndLogin("Mira", "secret", register: false));
        Assert.Equal(-1, Assert.Single(client.Boot.Session.Characters).OfflineSecondsLeft);
        client.Run(client.Boot.Door.Enter(client.Boot.Session.Characters[0].Id));
        client.Until(() => client.Boot.Session.InWorld);
        client.Run(client.Boot.SignOut.Logout());
        client.Until(() => !Answers(other.Port), "the end of a server that nobody needs");
    }

    [Fact]
    public void TheLoginFormSaysWhyItCannotStart()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "accounts.db"), "not a database, and long enough not to be taken for a new file");
        using var server = new LocalServer(["--data", folder.FullName], endsWithGame: true);
        using var client = new TestClient(LocalServer.FreeAddress());
        client.World.Server = server;
        client.Run(client.Boot.Login.ConnectAndLogin("Mira", "secret", register: false));
        Assert.StartsWith($"The accounts in {folder.FullName}", client.Boot.Session.StatusMessage);
        Assert.Equal(ClientPhase.Offline, client.Boot.Session.Phase);
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// A refused connection throws and counts as no answer; an accepted one is closed again at once
    /// by the using.
    /// </summary>
    private static bool Answers(int port)
    {
        try
        {
            using var probe = new TcpClient("127.0.0.1", port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
