namespace Game.Shared;

/// <summary>Every trap in view.</summary>
public sealed record TrapList(TrapDto[]? Traps);

public sealed record TrapDto(Guid Id, float X, float Y, float Radius, int SecondsLeft);
