namespace Game.Shared;

/// <summary>Every reuse timer that runs.</summary>
public sealed record CooldownUpdate(CooldownEntry[]? Entries);

public sealed record CooldownEntry(
    string Id, // A token of the skill bar.
    float Seconds);
