namespace Game.Shared;

/// <summary>A single flash over an area.</summary>
public sealed record AreaEffectEvent(float X, float Y, float Radius, AreaEffectKind Kind);
