namespace Game.Shared;

/// <summary>Every totem in view.</summary>
public sealed record TotemList(TotemDto[]? Totems);

public sealed record TotemDto(Guid Id, float X, float Y, float Radius, bool Heals, bool Restores);
