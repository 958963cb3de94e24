using Game.Shared;

namespace Game.Client;

/// <summary>Hands the server's world frames to the entity table, and notices when they are missing or do not fit.</summary>
internal sealed class WorldFeed(Session session, TargetState target, SocialState social, TalkState talk)
{
    private const float ResyncEvery = 3;
    private const float SelfMissingGrace = 2;

    private readonly FrameOrder order = new();
    private double windowStart;
    private int windowCount;
    private double lastResync = -99;
    private bool resyncLogged;

    /// <summary>World frames since the session began.</summary>
    public int FramesReceived { get; private set; }
    public double LastFrameTime { get; private set; }

    /// <summary>World frames a second, not drawn ones.</summary>
    public float FramesPerSecond { get; private set; }
    public double SecondsSinceFrame => FramesReceived == 0 ? -1 : session.Now - LastFrameTime;

    public double EnteredAt { get; set; }

    public void Apply(WorldSnapshot? snapshot)
    {
        CountFrame();
        if (session.Scene.Entities is not { } entities || snapshot == null)
            return;
        order.Reset();
        entities.ApplySnapshot(snapshot.Entities);
        AcquireCamera(entities);
    }

    public void Apply(SnapshotDelta? delta)
    {
        CountFrame();
        if (session.Scene.Entities is not { } entities || delta == null)
            return;
        switch (order.Judge(delta.Tick))
        {
            case FrameOrder.Verdict.Copy:
                return;
            case FrameOrder.Verdict.Late:
                // What it says about positions is overtaken, but somebody may have come or gone in it.
                RequestResync();
                return;
        }
        entities.ApplyDelta(delta);
        AcquireCamera(entities);
        // Before the own entity is there, the table is still being filled.
        if (!entities.States.ContainsKey(session.SelfId))
            return;
        target.Follow(entities, social);
        talk.Follow(entities);
    }

    public void Update()
    {
        var elapsed = session.Now - windowStart;
        if (elapsed >= 1)
        {
            FramesPerSecond = (float)(windowCount / elapsed);
            windowCount = 0;
            windowStart = session.Now;
        }
        if (!session.InWorld || FramesReceived == 0 || session.Scene.Entities is not { } entities)
            return;
        if (entities.States.ContainsKey(session.SelfId))
            resyncLogged = false;
        else if (session.Now - EnteredAt > SelfMissingGrace)
            RequestResync();
    }

    /// <summary>Asks the server to send the world again, but not all the time.</summary>
    public async void RequestResync()
    {
        // On the way back after a lost link the world comes by itself.
        if (!session.InWorld || !session.IsConnected || session.Restoring || session.Now - lastResync < ResyncEvery)
            return;
        lastResync = session.Now;
        // Once, however often it takes until the player is in the world again.
        if (!resyncLogged)
            session.Log.Warn("World state out of sync — asking the server to re-send it.");
        resyncLogged = true;
        try
        {
            await session.Channel.RequestResyncAsync();
        }
        catch (Exception exception)
        {
            session.Log.Warn("Resync: " + Failure.Text(exception));
        }
    }

    private void CountFrame()
    {
        FramesReceived++;
        windowCount++;
        LastFrameTime = session.Now;
    }

    private void AcquireCamera(IEntityManager entities)
    {
        if (session.Scene.CameraRig is not { Target: null } camera || entities.Find(session.SelfId) is not { } self)
            return;
        camera.Target = self.Node;
        if (session.Scene.Marker is { } marker)
            marker.Follow = self.Node;
    }
}
