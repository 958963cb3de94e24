using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Lets the player's own character walk before the server answers. The server's positions confirm the walk or end it;
/// then the character glides back to where the server has it.
/// </summary>
internal sealed class SelfWalk(Clock clock)
{
    private const float ErrorDecay = 3;                          // a second
    private const double HoldSeconds = 0.75;
    private const float Settled = 0.02f;
    private const float SameHeading = 0.906f;                    // the cosine of 25 degrees
    private const float HeadingCheckDistance = 0.2f;
    private const double UnconfirmedSeconds = 0.8, StalledSeconds = 0.4;
    private const float MaxDrift = 2.5f;

    private enum State { Following, Walking, Arrived }

    private State state;
    private Vector3 position, destination;
    private float speed;
    private bool confirmed;
    private double startedAt, steppedAt, serverMovedAt, arrivedAt;
    private float arrivalDistance;
    private Vector3 error;                                       // shown place less the server's

    public bool IsPredicting => state == State.Walking;

    /// <param name="from">Where the character is shown now.</param>
    /// <param name="to">As high above the ground as that.</param>
    public void Start(Vector3 from, Vector3 to, float unitsPerSecond)
    {
        (state, position, destination, speed, confirmed) = (State.Walking, from, to, unitsPerSecond, false);
        startedAt = serverMovedAt = steppedAt = clock.Time;
    }

    public void SetSpeed(float unitsPerSecond)
    {
        if (!IsPredicting)
            return;
        if (unitsPerSecond <= 0)
            Cancel();
        else
            speed = unitsPerSecond;
    }

    public void Cancel() => state = State.Following;

    /// <summary>After a jump nothing is left to glide back from.</summary>
    public void Forget()
    {
        Cancel();
        error = default;
    }

    /// <summary>Compares the walk with the way the server moves the character.</summary>
    public void Watch(Vector3 before, Vector3 now)
    {
        if (!IsPredicting)
            return;
        var move = Flat(now - before);
        if (move.LengthSquared() > 1e-6f)
        {
            serverMovedAt = clock.Time;
            var way = Flat(destination - before);
            if (way.LengthSquared() > HeadingCheckDistance * HeadingCheckDistance)
            {
                if (Vector2.Dot(Vector2.Normalize(move), Vector2.Normalize(way)) >= SameHeading)
                    confirmed = true;
                else if (confirmed)
                    Cancel();
            }
        }
        if (Vector3.DistanceSquared(now, position) > MaxDrift * MaxDrift)
            Cancel();
    }

    /// <param name="server">Where the server has the character.</param>
    /// <returns>Where to show it.</returns>
    public Vector3 Place(Vector3 server)
    {
        if (state != State.Following && ServerIsSilent)
            Cancel();
        if (state == State.Walking)
        {
            Step();
            error = position - server;
            return position;
        }
        if (state == State.Arrived)
        {
            error = destination - server;
            if (WaitsForServer(server))
                return destination;
        }
        state = State.Following;
        error *= MathF.Exp(-ErrorDecay * clock.Delta);
        if (error.LengthSquared() < 1e-8f)
            error = default;
        return server + error;
    }

    private bool ServerIsSilent => confirmed
        ? clock.Time - serverMovedAt > StalledSeconds
        : clock.Time - startedAt > UnconfirmedSeconds;

    private void Step()
    {
        // Not the frame's length: the order may have come in the middle of a long one.
        var (way, step) = (destination - position, speed * (float)(clock.Time - steppedAt));
        var left = way.Length();
        steppedAt = clock.Time;
        if (left > step)
        {
            position += way * (step / left);
            return;
        }
        (position, state, arrivedAt, arrivalDistance) = (destination, State.Arrived, clock.Time, float.MaxValue);
    }

    // The server is a little behind: stand at the destination while it still comes closer.
    private bool WaitsForServer(Vector3 server)
    {
        var distance = Vector3.Distance(destination, server);
        if (distance <= Settled || distance > arrivalDistance + 0.001f || clock.Time - arrivedAt >= HoldSeconds)
            return false;
        arrivalDistance = distance;
        return true;
    }

    private static Vector2 Flat(Vector3 way) => new(way.X, way.Z);
}
