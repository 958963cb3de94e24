using System.Numerics;

namespace Game.Client;

/// <summary>The last positions the server sent for an entity, with their server times.</summary>
internal sealed class PositionBuffer
{
    private const int Capacity = 12;
    private const double RestartAge = 1;
    private const double Gap = 0.15, GapMove = 0.1;

    private readonly double[] times = new double[Capacity];
    private readonly Vector3[] positions = new Vector3[Capacity];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Push(double time, Vector3 position)
    {
        if (Count > 0)
        {
            var last = times[Count - 1];
            if (time < last - RestartAge)
            {
                Count = 0;
            }
            else if (time <= last)
            {
                positions[Count - 1] = position;
                return;
            }
            else if (time - last > Gap)
            {
                // It stood still meanwhile: wait there, and move only in the last moment.
                Append(time - GapMove, positions[Count - 1]);
            }
        }
        Append(time, position);
    }

    /// <summary>The place at a time, between two positions; before the first and after the last it stands still.</summary>
    public Vector3 At(double time, Vector3 fallback)
    {
        while (Count >= 2 && time >= times[1])
            DropFirst();
        if (Count == 0)
            return fallback;
        if (Count == 1 || time <= times[0])
            return positions[0];
        return Vector3.Lerp(positions[0], positions[1], (float)Math.Clamp((time - times[0]) / (times[1] - times[0]), 0, 1));
    }

    private void Append(double time, Vector3 position)
    {
        if (Count == Capacity)
            DropFirst();
        (times[Count], positions[Count]) = (time, position);
        Count++;
    }

    private void DropFirst()
    {
        Count--;
        Array.Copy(times, 1, times, 0, Count);
        Array.Copy(positions, 1, positions, 0, Count);
    }
}
