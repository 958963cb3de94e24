namespace Game.Client;

internal sealed class SignOutFlow(Session session, PlayerMirror mirror, WorldDoor door)
{
    /// <summary>A dead link must not hold up the player.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    public Task Logout() => SignOut("Signed out.", leaveWorld: true);

    public async Task SignOut(string status, bool leaveWorld)
    {
        // From here on a link that comes back restores nothing.
        session.Credentials = null;
        session.Restoring = false;
        session.LastCharacterId = null;
        session.OfflineFarm = OfflineFarm.None;
        mirror.Character.DropRole();

        var net = session.Net;
        if (leaveWorld && net is { IsConnected: true } && session.InWorld)
            await Try("Logout (leave): ", () => net.LeaveWorldAsync());
        // The channel is let go first: its end must not look like a lost connection.
        if (session.Net == net)
            session.Net = null;
        if (net != null)
            await Try("Logout (close): ", () => net.DisposeAsync().AsTask());
        session.Queue.Post(() =>
        {
            if (session.Net == null)
                Finish(status);
        });
    }

    private void Finish(string status)
    {
        session.Scene.ClearEntities();
        session.Scene.ReleaseSelf();
        door.ResetWorldTransients();
        session.EndAccount();
        session.Characters = [];
        session.LastError = null;
        session.StatusMessage = status;
        session.Phase = ClientPhase.Offline;
    }

    private async Task Try(string prefix, Func<Task> step)
    {
        try
        {
            await step().WaitAsync(Patience);
        }
        catch (Exception exception)
        {
            session.Log.Warn(prefix + Failure.Text(exception));
        }
    }
}
