using Game.Shared;

namespace Game.Client;

/// <summary>Whom the player has targeted, and who attacked the player lately.</summary>
internal sealed class TargetState(Session session)
{
    /// <summary>Seconds an attacker counts as a recent one.</summary>
    public const float RetaliationMemory = 10;

    private Guid? targetId;
    private Guid? seenAlive;

    /// <summary>A change is told to the server.</summary>
    public Guid? TargetId
    {
        get => targetId;
        set
        {
            if (targetId == value)
                return;
            targetId = value;
            Buffs = [];
            TellServer();
        }
    }

    public BuffDto[] Buffs { get; private set; } = [];

    /// <summary>The sheet of the entity inspected last.</summary>
    public TargetDetails? Details { get; private set; }

    /// <summary>When each attacker last hit the player.</summary>
    public Dictionary<Guid, double> RecentAttackers { get; } = [];

    public void Apply(AutoTargetUpdate? update)
    {
        if (update != null)
            TargetId = update.TargetId;
    }

    public void Apply(TargetBuffUpdate? update)
    {
        if (update != null && update.TargetId == TargetId)
            Buffs = update.Buffs ?? [];
    }

    public void Apply(TargetDetails? details) => Details = details;

    /// <summary>Lets go of a target that left, or that died while it was targeted. One targeted as a corpse stays.</summary>
    public void Follow(IEntityManager entities, SocialState social)
    {
        if (TargetId is not { } id)
            return;
        if (!entities.States.TryGetValue(id, out var state))
        {
            if (social.FindMember(id) == null)
                TargetId = null;
        }
        else if (!state.Dead)
        {
            seenAlive = id;
        }
        else if (seenAlive == id)
        {
            TargetId = null;
            seenAlive = null;
        }
    }

    public void TellServer()
    {
        if (session is { InWorld: true, Net: { } net })
            _ = Send(net.SetTargetAsync, TargetId);
    }

    public void Reset()
    {
        TargetId = null;
        seenAlive = null;
        RecentAttackers.Clear();
        Details = null;
    }

    // Nobody waits for it, and a lost link is reported elsewhere.
    private static async Task Send(Func<Guid?, Task> send, Guid? id)
    {
        try
        {
            await send(id);
        }
        catch (Exception)
        {
        }
    }
}
