/*
 * Pairs a potion cooldown in seconds with the active effect's text.
 */
namespace Game.Shared;

public sealed record PotionStatus(float CooldownSeconds, string ActiveEffect);
