/*
 * Pairs the outcome of a logout with a reason text.
 */
namespace Game.Shared;

public sealed record LogoutResult(bool Ok, string Reason);
