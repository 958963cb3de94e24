namespace Game.Engine;

/// <summary>A sound to play: short ones lie in memory, long ones are read while they play.</summary>
public sealed class SoundClip
{
    private const double LongestInMemory = 12;

    private readonly string? path;

    /// <summary>Samples as pairs of left and right.</summary>
    public SoundClip(float[] pairs, int rate)
    {
        Pairs = pairs;
        Rate = rate;
        Seconds = pairs.Length / 2.0 / rate;
    }

    private SoundClip(string path, int rate, double seconds) => (this.path, Rate, Seconds) = (path, rate, seconds);

    public double Seconds { get; }
    internal int Rate { get; }
    internal float[]? Pairs { get; }

    public static SoundClip Read(string path)
    {
        using var source = SampleSource.Open(path);
        if (source.Seconds > LongestInMemory)
            return new(path, source.Rate, source.Seconds);
        var pairs = new float[(int)(source.Seconds * source.Rate + 1) * 2 + 16];
        int length = 0, got;
        while (length < pairs.Length && (got = source.Read(pairs.AsSpan(length))) > 0)
            length += got;
        return new(pairs[..length], source.Rate);
    }

    internal SampleSource Open() => SampleSource.Open(path!);
}
