/*
 * Bounds the world; WorldMap.ClampToBorder throws if a minimum exceeds its maximum.
 */
namespace Game.Shared;

public sealed record WorldBorder(float MinX, float MinY, float MaxX, float MaxY);
