namespace Game.Shared;

/// <summary>Every entity in view. Entities that are missing here are gone.</summary>
public sealed record WorldSnapshot(EntityDto[]? Entities);
