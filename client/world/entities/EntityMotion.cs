using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Where an entity is shown: a moment behind the server, between the positions it sent. The player's own character walks
/// ahead of the server instead: <see cref="SelfWalk"/>. All positions are centres, <see cref="HalfHeight"/> above the feet.
/// </summary>
internal sealed class EntityMotion
{
    public const float HalfHeight = 0.75f;

    private const float StandingStill = 0.01f;
    private const float SnapDistance = 5;

    private readonly NetClock net;
    private readonly PositionBuffer positions = new();
    private Vector3 newest;
    private Vector3 shown;
    private byte? warp;

    public EntityMotion(Clock clock, NetClock net, Vector3 ground)
    {
        this.net = net;
        Walk = new(clock);
        Position = shown = newest = Raise(ground);
        positions.Push(net.Now, newest);
    }

    public Vector3 Position { get; private set; }

    /// <summary>The way it went in this frame. Jumps are not walked.</summary>
    public Vector3 Step { get; private set; }

    /// <summary>Used for the player's own character only.</summary>
    public SelfWalk Walk { get; }

    /// <summary>The last jump counter seen.</summary>
    public byte LastWarp => warp ?? 0;

    /// <summary>Takes a position from the server. A changed jump counter means that it did not walk there.</summary>
    public void SetTarget(Vector3 ground, byte warpNow, double serverTime)
    {
        var jumped = warp is { } before && before != warpNow;
        warp = warpNow;
        var next = Raise(ground);
        if (!jumped)
        {
            Walk.Watch(newest, next);
            var distance = Vector3.DistanceSquared(newest, next);
            if (distance < StandingStill * StandingStill)
                return;
            jumped = distance > SnapDistance * SnapDistance;
        }
        if (jumped)
        {
            SnapTo(ground, serverTime);
            return;
        }
        newest = next;
        positions.Push(serverTime, next);
    }

    /// <summary>Starts towards a point on the ground before the server says so.</summary>
    public void WalkTo(Vector3 ground, float unitsPerSecond) => Walk.Start(Position, Raise(ground), unitsPerSecond);

    public void SnapTo(Vector3 ground, double serverTime)
    {
        Position = shown = newest = Raise(ground);
        positions.Clear();
        positions.Push(serverTime, newest);
        Walk.Forget();
    }

    public void Update(bool isSelf)
    {
        var seen = positions.At(net.RenderTime, Position);
        Position = isSelf ? Walk.Place(seen) : seen;
        (Step, shown) = (Position - shown, Position);
    }

    private static Vector3 Raise(Vector3 ground) => ground + new Vector3(0, HalfHeight, 0);
}
