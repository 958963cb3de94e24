namespace Game.Shared;

/// <summary>A point of the world in server units. North is −Y and east is +X.</summary>
public readonly record struct Vec2(float X, float Y);
