using Game.Shared;

namespace Game.Client.Tests;

public sealed class SessionTests
{
    [Fact]
    public void GoesFromTheLoginFormIntoTheWorldAndOut()
    {
        using var client = new TestClient();
        var boot = client.Boot;

        client.Run(boot.ConnectAndLogin("mira", "secret", register: false));
        Assert.Equal(ClientPhase.CharacterSelect, boot.Phase);
        Assert.Equal("1 character(s) on this account.", boot.StatusMessage);

        client.Run(boot.EnterWorld(7));
        client.Frame();
        Assert.Equal((ClientPhase.InWorld, "In world", "Mira"), (boot.Phase, boot.StatusMessage, boot.CharacterName));

        client.Link.Push("Snapshot", new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player)]));
        client.Frame();
        Assert.NotNull(boot.CameraRig!.Target);

        client.Run(boot.LeaveWorld());
        client.Frame();
        Assert.Equal((ClientPhase.CharacterSelect, "Left the world."), (boot.Phase, boot.StatusMessage));
        Assert.Empty(boot.Entities!.States);

        client.Run(boot.Logout());
        client.Frame();
        Assert.Equal((ClientPhase.Offline, "Signed out.", 0), (boot.Phase, boot.StatusMessage, boot.Characters.Length));
    }
}
