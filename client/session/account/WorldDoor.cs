using Game.Shared;

namespace Game.Client;

/// <summary>The way into the world and back to the character screens.</summary>
internal sealed class WorldDoor(Session session, PlayerMirror mirror, CharacterRoster roster, ViewDistance viewDistance)
{
    public const string FarmingText = "Farming offline — your character keeps hunting.";

    /// <param name="silent">Coming back after a lost link: phase, messages and target stay.</param>
    /// <returns>Why it failed, or null.</returns>
    public async Task<string?> Enter(int characterId, bool silent = false)
    {
        if (session.IsBusy)
            return null;
        session.IsBusy = true;
        try
        {
            if (!silent)
            {
                session.Phase = ClientPhase.Entering;
                session.Log.StartSession();
            }
            session.StatusMessage = silent ? "Reconnecting …" : "Entering world …";
            session.Scene.ClearEntities();
            session.Scene.ReleaseSelf();
            // What was agreed on over the lost connection is off; a server that goes on with it says so.
            session.Scene.Ui?.OnTradeState(new(Active: false, "", [], [], MyReady: false, TheirReady: false));
            var answer = await session.Channel.EnterWorldAsync(characterId);
            if (answer is not { Success: true })
                return Refuse("Enter failed: " + answer?.Error);
            Accept(answer, characterId);
            session.Queue.Post(() => Arrive(silent));
        }
        catch (Exception exception)
        {
            // When the link has broken again, the next return tries it anew.
            if (!silent || session.IsConnected)
                return Refuse(session.Describe(exception));
        }
        finally
        {
            session.IsBusy = false;
        }
        return null;
    }

    public async Task Leave()
    {
        try
        {
            var refusal = await session.Channel.LeaveWorldAsync();
            if (!string.IsNullOrEmpty(refusal))
            {
                session.Queue.Post(() =>
                {
                    session.StatusMessage = refusal;
                    session.Log.Warn(refusal);
                });
                return;
            }
        }
        catch (Exception exception)
        {
            // On a lost connection nobody can answer. The server notices the loss, and whoever comes back finds the characters.
            if (session.IsConnected)
            {
                session.Log.Warn("Leave: " + Failure.Text(exception));
                return;
            }
        }
        await StepOut("Leave", "Left the world.");
    }

    /// <summary>The character goes on hunting by itself while the player is away.</summary>
    public async Task StartOfflineFarm()
    {
        if (!session.InWorld)
            return;
        if (session.Self is { Dead: true })
        {
            session.Log.Warn("You are dead — you can't hunt.");
            return;
        }
        session.OfflineFarm = OfflineFarm.Requested;
        try
        {
            await session.Channel.StartOfflineFarmAsync();
            await Task.Delay(TimeSpan.FromSeconds(0.4));   // the server needs a moment to take the character over
        }
        catch (Exception exception)
        {
            session.OfflineFarm = OfflineFarm.None;
            session.Log.Warn("Offline farm: " + Failure.Text(exception));
            return;
        }
        await StepOut("Offline farm", FarmingText);
    }

    public void ResetWorldTransients()
    {
        session.EndStay();
        session.Log.Clear();
    }

    private string Refuse(string reason)
    {
        session.Fail(reason);
        return reason;
    }

    private async Task StepOut(string what, string status)
    {
        var characters = await roster.FetchOrKeep(what);
        session.Queue.Post(() =>
        {
            if (session.Phase == ClientPhase.Offline)
                return;
            session.Scene.ClearEntities();
            ResetWorldTransients();
            session.Characters = characters;
            session.StatusMessage = status;
            session.Phase = ClientPhase.CharacterSelect;
            // It has said its farewell and keeps the connection.
            if (session is { OfflineFarm: OfflineFarm.Dismissed, IsConnected: true })
                session.OfflineFarm = OfflineFarm.None;
        });
    }

    private void Accept(LoginResult answer, int characterId)
    {
        session.SelfId = answer.EntityId;
        session.LastCharacterId = characterId;
        session.OfflineFarm = OfflineFarm.None;
        mirror.Character.Role = answer.Role;
        session.CharacterName = Array.Find(session.Characters, slot => slot.Id == characterId)?.Name ?? session.CharacterName;
        if (answer.ServerEpochUtc != default)
            ServerClock.Apply(answer.ServerEpochUtc, answer.ClockFrozenHour);
    }

    private void Arrive(bool silent)
    {
        // The connection may have ended right behind the answer.
        if (session.Phase == ClientPhase.Offline)
            return;
        // The player has left the world while the connection was lost.
        if (silent && !session.InWorld)
        {
            _ = Leave();
            return;
        }
        session.Scene.Entities?.SetSelf(session.SelfId);
        mirror.World.EnteredAt = session.Now;
        session.Phase = ClientPhase.InWorld;
        session.StatusMessage = "In world";
        viewDistance.SendAnew();
        // A server that was restarted does not know the kept target any more.
        if (silent && mirror.Target.TargetId != null)
            mirror.Target.TellServer();
    }
}
