using Game.Engine;

namespace Game.Client;

/// <summary>Ends the game properly: out of the world, off the server, then out of the program. It never waits for long.</summary>
internal sealed class QuitFlow(Session session, WorldDoor door, SignOutFlow signOut, Clock clock, Action quit)
{
    private const double PatienceInWorld = 1.5, LogoutSeconds = 0.6;

    private double leaveUntil = -1, quitAt = -1;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        // Without a connection nobody would hear the farewell.
        if (session is { InWorld: true, IsConnected: true })
        {
            leaveUntil = clock.RealTime + PatienceInWorld;
            _ = door.Leave();
        }
        else
            LogOut();
    }

    public void Update()
    {
        if (leaveUntil >= 0 && (!session.InWorld || clock.RealTime >= leaveUntil))
            LogOut();
        if (quitAt < 0 || (session.Phase != ClientPhase.Offline && clock.RealTime < quitAt))
            return;
        quitAt = -1;
        quit();
    }

    private void LogOut()
    {
        leaveUntil = -1;
        quitAt = clock.RealTime + LogoutSeconds;
        _ = signOut.Logout();
    }
}
