/*
 * Invites to a party; the loot mode is Random unless the sender sets one.
 */
namespace Game.Shared;

public sealed record PartyInviteDto(Guid InviterId, string InviterName, LootMode LootMode = LootMode.Random);
