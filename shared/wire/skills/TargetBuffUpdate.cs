namespace Game.Shared;

/// <summary>Every effect on the player's target.</summary>
public sealed record TargetBuffUpdate(Guid TargetId, BuffDto[]? Buffs);
