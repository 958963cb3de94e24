namespace Game.Content;

/// <summary>A filter of second order whose pitch may glide while it runs.</summary>
internal sealed class Filter(float hertz, float sharpness = 0.7f)
{
    private float low, band;
    private float g, k = 1 / sharpness, scale;
    private float tuned = -1;

    public float Hertz { get; set; } = hertz;

    public float Low(float input) => Run(input).Low;
    public float High(float input) => Run(input).High;

    /// <summary>As loud in the middle of the band as before.</summary>
    public float Band(float input) => Run(input).Band * k;

    private (float Low, float Band, float High) Run(float input)
    {
        if (Hertz != tuned)
        {
            tuned = Hertz;
            g = MathF.Tan(MathF.PI * Math.Clamp(Hertz, 10, Track.Rate * 0.45f) / Track.Rate);
            scale = 1 / (1 + g * (g + k));
        }
        var high = (input - (g + k) * band - low) * scale;
        var middle = g * high + band;
        var bottom = g * middle + low;
        band = g * high + middle;
        low = g * middle + bottom;
        return (bottom, middle, high);
    }
}
