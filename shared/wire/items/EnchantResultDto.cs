/*
 * Reports one enchanting attempt: the item by name, its resulting level and whether it was lost.
 */
namespace Game.Shared;

public sealed record EnchantResultDto(string ItemName, int NewEnchant, string Outcome, bool Destroyed);
