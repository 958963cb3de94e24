namespace Game.Engine;

/// <summary>
/// Lowers the resolution of the 3D view while a machine misses 30 frames a second, and raises it again slowly. A single
/// long frame, such as one that loads something, changes nothing.
/// </summary>
public sealed class FittingScale
{
    public const float Least = 0.5f;
    private const float Step = 1 / 16f;
    private const double Wanted = 1 / 30.0, Missed = 1 / 28.0;   // a screen that shows every second picture is in time
    private const double SecondsToFall = 0.7, SecondsToRise = 3;

    private readonly double[] recent = new double[9], sorted = new double[9];
    private int count;
    private double slowFor, fastFor;

    /// <summary>A part of the resolution that the player has chosen.</summary>
    public float Scale { get; private set; } = 1;

    /// <param name="seconds">What the last frame took, without waiting for the next one.</param>
    public void Add(double seconds)
    {
        recent[count++ % recent.Length] = seconds;
        recent.CopyTo(sorted, 0);
        Array.Sort(sorted);
        var usual = sorted[sorted.Length / 2];
        slowFor = usual > Missed ? slowFor + seconds : 0;
        // The time grows at most with the number of pixels.
        var finer = (Scale + Step) / Scale;
        fastFor = usual * finer * finer < Wanted * 0.9 ? fastFor + seconds : 0;
        if (slowFor > SecondsToFall && Scale > Least)
            Change(-Step);
        else if (fastFor > SecondsToRise && Scale < 1)
            Change(Step);
    }

    private void Change(float by)
    {
        Scale = Math.Clamp(Scale + by, Least, 1);
        (slowFor, fastFor) = (0, 0);
    }
}
