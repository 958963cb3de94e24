namespace Game.Shared;

/// <summary>A gate: a named place that a gatekeeper can send a player to.</summary>
public sealed record TeleportPoint(string Id, string Name, string Description, Vec2 At);
