namespace Game.Content;

/// <summary>One channel of sound that instruments add to. Times are seconds, pitches hertz, levels about 0 … 1.</summary>
internal sealed class Track(double seconds)
{
    public const int Rate = 32000;

    public float[] Samples { get; private set; } = new float[(int)(seconds * Rate)];

    public double Seconds => Samples.Length / (double)Rate;

    /// <summary>Runs through the samples of a stretch; what lies outside is left out.</summary>
    /// <param name="sample">Gets the seconds since the start, and adds to the sample.</param>
    public void Add(double at, double length, Func<float, float> sample)
    {
        var first = (int)(at * Rate);
        var count = Math.Min((int)(length * Rate), Samples.Length - first);
        for (var i = Math.Max(0, -first); i < count; i++)
            Samples[first + i] += sample(i / (float)Rate);
    }

    public Track Add(Track other, double at = 0, float level = 1)
    {
        var first = (int)(at * Rate);
        for (var i = Math.Max(0, -first); i < other.Samples.Length && first + i < Samples.Length; i++)
            Samples[first + i] += other.Samples[i] * level;
        return this;
    }

    /// <summary>Changes every sample in its order.</summary>
    public Track Each(Func<float, float> change)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = change(Samples[i]);
        return this;
    }

    /// <summary>Cuts the silence at the end and fades the last hundredth of a second, so that nothing clicks.</summary>
    public Track Trim(float silence = 0.0015f)
    {
        var end = Samples.Length;
        while (end > Rate / 50 && MathF.Abs(Samples[end - 1]) < silence)
            end--;
        Samples = Samples[..Math.Min(Samples.Length, end + Rate / 100)];
        Ends.Fade(Samples, 0.001, 0.012);
        return this;
    }
}
