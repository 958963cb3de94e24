/*
 * Describes a vote on a loot mode, open unless the sender says otherwise.
 */
namespace Game.Shared;

public sealed record PartyLootVoteDto(LootMode Mode, string RequestedBy, bool Open = true);
