namespace Game.Content;

/// <summary>Measures how loud something seems to an ear, and evens it out.</summary>
internal static class Loudness
{
    private const float HighestPeak = 0.89f;

    /// <summary>The loudest stretch, as the ear weighs it: deep tones count little, bright ones more. In decibels below full.</summary>
    public static float Of(float[][] channels, double stretchSeconds)
    {
        var length = channels[0].Length;
        var power = new double[length + 1];
        foreach (var channel in channels)
        {
            var (deep, bright) = (new Filter(90), new Filter(1700, 0.7f));
            for (var i = 0; i < length; i++)
            {
                var heard = deep.High(channel[i]);
                heard += 0.58f * bright.High(heard);
                power[i + 1] += heard * (double)heard / channels.Length;
            }
        }
        for (var i = 1; i <= length; i++)
            power[i] += power[i - 1];
        var stretch = Math.Min(length, (int)(stretchSeconds * Track.Rate));
        var loudest = 1e-12;
        for (var i = stretch; i <= length; i += 64)
            loudest = Math.Max(loudest, (power[i] - power[i - stretch]) / stretch);
        return (float)(10 * Math.Log10(loudest));
    }

    /// <summary>Brings sounds to a loudness; peaks bend softly below the limit.</summary>
    public static void Set(float[][] channels, float decibels, double stretchSeconds)
    {
        var gain = MathF.Pow(10, (decibels - Of(channels, stretchSeconds)) / 20);
        foreach (var channel in channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] = Bend(channel[i] * gain);
    }

    private static float Bend(float sample)
    {
        const float knee = 0.6f;
        var size = MathF.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (HighestPeak - knee) * MathF.Tanh((size - knee) / (HighestPeak - knee)), sample);
    }
}
