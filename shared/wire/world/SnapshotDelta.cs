namespace Game.Shared;

/// <summary>What changed around the player in one tick. Spawns come first, then updates, then despawns.</summary>
public sealed record SnapshotDelta(
    EntityDto[]? Spawns, // Entities that came into view or changed as a whole.
    EntityLean[]? Updates,
    Guid[]? Despawns,
    long Tick = 0);
