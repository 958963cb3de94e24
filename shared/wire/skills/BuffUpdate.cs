namespace Game.Shared;

/// <summary>Every effect on the player's own character.</summary>
public sealed record BuffUpdate(BuffDto[]? Buffs);
