namespace Game.Content;

/// <summary>How a body on four legs gets about.</summary>
internal sealed record Gait
{
    /// <summary>Seconds of one full step when walking and running.</summary>
    public float WalkSeconds { get; init; } = 0.95f;

    public float RunSeconds { get; init; } = 0.5f;

    /// <summary>Length of one full step, as a share of the height.</summary>
    public float WalkStride { get; init; } = 0.95f;

    public float RunStride { get; init; } = 1.9f;

    /// <summary>When each foot sets out, as a share of a step: hind left, front left, hind right, front right.</summary>
    public float[] Walk { get; init; } = [0, 0.25f, 0.5f, 0.75f];

    /// <summary>A gallop: the hind legs push together, the body stretches, the front legs catch it.</summary>
    public float[] Run { get; init; } = [0, 0.48f, 0.1f, 0.6f];

    /// <summary>How much the body rolls from side to side; 1 is a wolf.</summary>
    public float Roll { get; init; } = 1;

    /// <summary>How much it stretches and gathers when running.</summary>
    public float Stretch { get; init; } = 1;
}
