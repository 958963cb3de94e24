namespace Game.Engine;

/// <summary>How a window stands on the screen. Its size is that beside other windows, in the units of the system.</summary>
public sealed record WindowShape(int Width, int Height)
{
    /// <summary>The part of the screen that a first window takes at most: its frame needs room too.</summary>
    private const float FirstPart = 0.9f;

    public bool Maximised { get; init; }
    public bool Fullscreen { get; init; }

    /// <summary>What the monitor changes to in full screen; null leaves it as it is.</summary>
    public (int Width, int Height)? MonitorMode { get; init; }

    /// <summary>As large to the eye on every display.</summary>
    public WindowShape AtFirst(float displayScale, int roomWidth, int roomHeight)
    {
        var scale = Math.Min(displayScale, FirstPart * Math.Min((float)roomWidth / Width, (float)roomHeight / Height));
        return this with { Width = (int)MathF.Round(Width * scale), Height = (int)MathF.Round(Height * scale) };
    }

    /// <summary>The monitor may be a smaller one than the last time.</summary>
    public WindowShape Within(int roomWidth, int roomHeight) =>
        this with { Width = Math.Min(Width, roomWidth), Height = Math.Min(Height, roomHeight) };
}
