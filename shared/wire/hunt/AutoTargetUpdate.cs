namespace Game.Shared;

/// <summary>The target the hunt picked, or none.</summary>
public sealed record AutoTargetUpdate(Guid? TargetId);
