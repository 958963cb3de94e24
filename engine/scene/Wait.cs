namespace Game.Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(0.5f);</c></summary>
public readonly struct Wait
{
    internal double RealSeconds { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;
    /// <summary>Real time, whatever the speed of the game's clock.</summary>
    public static Wait Seconds(double seconds) => new() { RealSeconds = seconds };
    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}
