using Game.Shared;

namespace Game.Client;

/// <summary>What happens when the link to the server breaks, comes back or ends.</summary>
internal sealed class LinkWatch(Session session, CharacterRoster roster, WorldDoor door, SignOutFlow signOut)
{
    /// <summary>Losses that follow each other faster than this are one for the player.</summary>
    private const float SteadySeconds = 10;

    private static readonly TimeSpan RetryEvery = TimeSpan.FromSeconds(2);

    private double backSince = double.NegativeInfinity;
    private int restores;

    public void Subscribe(NetworkChannel net)
    {
        // The channel may have been replaced by the time the main thread hears of it.
        void OnMain(Action react) => session.Queue.Post(() =>
        {
            if (session.Net == net)
                react();
        });

        net.Disconnected += reason => OnMain(() => Ended(reason));
        net.On(Pushes.ForceDisconnect, reason => OnMain(() => Dismissed(reason ?? "")));
        net.Reconnecting += () => OnMain(Broken);
        net.Reconnected += () => OnMain(() => _ = Restore());
    }

    private void Ended(string reason)
    {
        restores++;
        session.Restoring = false;
        var isExpected = session.OfflineFarm != OfflineFarm.None;
        session.Phase = ClientPhase.Offline;
        session.OfflineFarm = OfflineFarm.None;
        session.StatusMessage = isExpected ? WorldDoor.FarmingText : "Disconnected: " + reason;
        if (isExpected)
            session.Log.Info(session.StatusMessage);
        else
            session.Log.Error(session.StatusMessage);
        session.Scene.ClearEntities();
        session.EndStay();
    }

    private void Dismissed(string reason)
    {
        if (session.OfflineFarm == OfflineFarm.Requested)
        {
            session.OfflineFarm = OfflineFarm.Dismissed;
            session.StatusMessage = reason;
            session.Log.Info(reason);
            return;
        }
        session.Log.Error(reason);
        _ = signOut.SignOut(reason, leaveWorld: false);
    }

    private void Broken()
    {
        // The login form says what became of the login.
        if (session.Credentials == null)
            return;
        session.StatusMessage = "Connection dropped — reconnecting …";
        if (session.Now - backSince >= SteadySeconds)
            session.Log.Warn(session.StatusMessage);
    }

    /// <summary>Logs in again on the new connection and goes back to where the player was.</summary>
    private async Task Restore()
    {
        backSince = session.Now;
        if (session.Credentials is not { } login)
            return;
        var net = session.Channel;
        var run = ++restores;
        // Else the link broke again, or the player signed out or connected anew meanwhile.
        bool IsCurrent() => run == restores && session.Net == net && session.Credentials == login;
        session.Restoring = true;
        for (var told = false; IsCurrent(); told = true)
        {
            try
            {
                var answer = await net.LoginAsync(login.Username, login.Password);
                if (IsCurrent())
                    await GoBack(answer);
                break;
            }
            catch (Exception exception)
            {
                // Broken again: the next restore follows by itself.
                if (!IsCurrent() || !session.IsConnected)
                    break;
                // A server that has just started may not be ready yet.
                if (!told)
                    session.Fail("Restore failed: " + session.Describe(exception));
                await Task.Delay(RetryEvery);
            }
        }
        if (run == restores)
            session.Restoring = false;
    }

    private async Task GoBack(AuthResponse? answer)
    {
        if (answer is not { Success: true })
        {
            var refusal = "Re-login failed: " + answer?.Error;
            session.Log.Error(refusal);
            await signOut.SignOut(refusal, leaveWorld: false);
        }
        else if (session is { InWorld: true, OfflineFarm: OfflineFarm.None, LastCharacterId: { } characterId })
        {
            if (await door.Enter(characterId, silent: true) is { } refusal)
                await BackToCharacters(refusal);
        }
        else
        {
            await roster.Refresh();
            session.OfflineFarm = OfflineFarm.None;
        }
    }

    // The character cannot come back, and the world behind the screen is empty.
    private async Task BackToCharacters(string refusal)
    {
        door.ResetWorldTransients();
        session.Phase = ClientPhase.CharacterSelect;
        await roster.Refresh();
        session.StatusMessage = refusal;
    }
}
