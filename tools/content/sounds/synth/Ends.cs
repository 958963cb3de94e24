/*
 * Scales both ends of a sample array in place, with a straight ramp in front and a squared sine
 * behind.
 */
namespace Game.Content;

/// <summary>Lets sounds begin and end at nothing.</summary>
internal static class Ends
{
    public static void Fade(float[] samples, double inSeconds, double outSeconds)
    {
        var (rise, fall) = ((int)(inSeconds * Track.Rate), Math.Min(samples.Length, (int)(outSeconds * Track.Rate)));
        for (var i = 0; i < rise && i < samples.Length; i++)
            samples[i] *= i / (float)rise;
        // Counts from the end, so the very last sample is multiplied by 0.
        for (var i = 0; i < fall; i++)
            samples[^(i + 1)] *= MathF.Pow(MathF.Sin(MathF.PI / 2 * i / fall), 2);
    }
}
