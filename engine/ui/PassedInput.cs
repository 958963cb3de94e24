using System.Numerics;

namespace Game.Engine;

/// <summary>
/// What the pointer did in this frame where the interface had nothing in its way. It is told of each event before the elements
/// are, since a press may well close what it lands on.
/// </summary>
public sealed class PassedInput
{
    private readonly Vector2?[] presses = new Vector2?[3];
    private readonly List<long> keptFingers = new(8);
    private Vector2 keptPlace;
    private double keptAt = double.NegativeInfinity;

    /// <summary>Wheel steps, away from the player = positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Where a mouse button went down; none = it did not, or on the interface.</summary>
    public Vector2? Press(int button) => presses[button];

    /// <summary>Whether a finger on the screen came down beside the interface.</summary>
    public bool Has(in Touch touch) => !keptFingers.Contains(touch.Finger);

    internal void BeginFrame(int fingers)
    {
        Array.Clear(presses);
        Wheel = 0;
        if (fingers == 0)
            keptFingers.Clear();
    }

    internal void AddWheel(float steps) => Wheel += steps;

    internal void AddPress(int button, Vector2 place, bool overInterface, double time) =>
        presses[button] = Keeps(place, overInterface, time) ? null : place;

    internal void AddFinger(long finger, Vector2 place, bool overInterface, double time)
    {
        keptFingers.Remove(finger);
        if (Keeps(place, overInterface, time))
            keptFingers.Add(finger);
    }

    // The second half of a double click belongs to what the first half has closed.
    private bool Keeps(Vector2 place, bool overInterface, double time)
    {
        if (overInterface)
            (keptPlace, keptAt) = (place, time);
        return overInterface || PointerPress.IsDouble(time - keptAt, keptPlace, place);
    }
}
