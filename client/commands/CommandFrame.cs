namespace Game.Client;

/// <summary>
/// How every command of the player reaches the server: it is sent during the call, its outcome comes back as pushes,
/// and a failure becomes one warning in the message log.
/// </summary>
internal sealed class CommandFrame(Session session)
{
    public bool InWorld => session.InWorld;

    /// <summary>Does nothing outside the world.</summary>
    public void SendInWorld(string failurePrefix, Func<NetworkChannel, Task> call)
    {
        if (InWorld)
            Send(failurePrefix, call);
    }

    /// <summary>In every phase.</summary>
    public void Send(string failurePrefix, Func<NetworkChannel, Task> call) => _ = TrySend(failurePrefix, call);

    /// <returns>Whether it was sent.</returns>
    public async Task<bool> TrySend(string failurePrefix, Func<NetworkChannel, Task> call)
    {
        try
        {
            await call(session.Channel);
            return true;
        }
        catch (Exception exception)
        {
            session.Log.Warn(failurePrefix + Failure.Text(exception));
            return false;
        }
    }
}
