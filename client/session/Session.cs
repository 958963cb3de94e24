using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What all parts of the session share: the phase, the line to the server, and who is playing. Main thread only.</summary>
internal sealed class Session
{
    public Session(Clock clock, FrameQueue queue)
    {
        (Clock, Queue) = (clock, queue);
        Log = new ClientLog(clock, queue);
    }

    public Clock Clock { get; }
    public FrameQueue Queue { get; }
    public ClientLog Log { get; }
    public SceneRefs Scene { get; } = new();

    public ClientPhase Phase
    {
        get;
        set
        {
            field = value;
            Net?.ExpectWorld(value == ClientPhase.InWorld);
        }
    }

    public string StatusMessage { get; set; } = "Not connected";
    public string? LastError { get; set; }
    public CharacterSlot[] Characters { get; set; } = [];
    public string ServerUrl { get; set; } = "";

    /// <summary>One login, character change or world entry at a time.</summary>
    public bool IsBusy { get; set; }

    /// <summary>The link is back, and the login and the character with it soon.</summary>
    public bool Restoring { get; set; }

    /// <summary>A new one for each connection; null when signed out.</summary>
    public NetworkChannel? Net { get; set; }

    /// <summary>The same for flows that need one.</summary>
    public NetworkChannel Channel => Net ?? throw new InvalidOperationException("Not connected to the server.");
    public Credentials? Credentials { get; set; }

    public Guid SelfId { get; set; }
    public string CharacterName { get; set; } = "Pathfinder";

    /// <summary>The character last entered, to come back with after a lost link; null for none.</summary>
    public int? LastCharacterId { get; set; }

    public OfflineFarm OfflineFarm { get; set; }

    /// <summary>The character is out of the world, and the next one may be another. Whoever keeps something of it forgets it now.</summary>
    public event Action? LeftWorld;

    /// <summary>The account is gone as well, and the next one may be on another server.</summary>
    public event Action? SignedOut;

    /// <summary>The player's own character as the server last showed it; null while it is not in sight.</summary>
    public EntityDto? Self => Scene.Entities?.States.GetValueOrDefault(SelfId);

    public bool InWorld => Phase == ClientPhase.InWorld;
    public bool IsConnected => Net is { IsConnected: true };

    /// <summary>Real seconds since the start.</summary>
    public double Now => Clock.RealTime;

    public void EndStay() => LeftWorld?.Invoke();

    public void EndAccount() => SignedOut?.Invoke();

    /// <summary>Shows a failure and falls back to the phase in which the player can try again.</summary>
    public void Fail(string message)
    {
        // Only what was still under way when the connection ended; the reason for that end is shown already.
        if (Phase == ClientPhase.Offline)
            return;
        LastError = StatusMessage = message;
        Log.Error(message);
        Phase = Phase switch
        {
            // Whoever has logged in already goes on to the characters when the line comes back.
            ClientPhase.Connecting or ClientPhase.Authenticating => IsConnected || Credentials != null ? ClientPhase.Authenticating : ClientPhase.Offline,
            ClientPhase.Entering => ClientPhase.CharacterSelect,
            _ => Phase,
        };
    }

    public void Fail(Exception exception) => Fail(Describe(exception));

    /// <summary>What went wrong, without the address of the server.</summary>
    public string Describe(Exception exception)
    {
        var message = Failure.Text(exception.GetBaseException());
        if (Uri.TryCreate(ServerUrl, UriKind.Absolute, out var address) && address.Host.Length > 0)
            message = message.Replace(address.Host, "server", StringComparison.Ordinal);
        if (message.Contains("refused") || message.Contains("No connection") || message.Contains("unreachable"))
            message += "  — the world server is down or out of reach. Check your connection and try again.";
        return message;
    }
}
