namespace Game.Shared;

/// <summary>The details of one effect on a member.</summary>
public sealed record PartyBuffInfo(
    Guid MemberId,
    string Key, // The key of the effect.
    string? Description,
    float SecondsLeft);
