namespace Game.Content;

/// <summary>How a body on two legs carries itself: the same movements look proud, tired or beastly.</summary>
internal sealed record Bearing
{
    /// <summary>Degrees by which the back is bent.</summary>
    public float Stoop { get; init; } = 2;

    /// <summary>How far apart the feet stand; 1 is a man's stance.</summary>
    public float Straddle { get; init; } = 1;

    /// <summary>How far the hands are held from the body, in metres.</summary>
    public float Swagger { get; init; } = 0.03f;

    /// <summary>The right hand is held ready, with whatever is in it pointing up and ahead.</summary>
    public bool Armed { get; init; } = true;

    /// <summary>Liveliness of every movement.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Seconds of one full step (left and right) when walking and running.</summary>
    public float WalkSeconds { get; init; } = 1.0f;

    public float RunSeconds { get; init; } = 0.64f;

    /// <summary>Length of one full step, in leg lengths.</summary>
    public float WalkStride { get; init; } = 1.25f;

    public float RunStride { get; init; } = 2.1f;
}
