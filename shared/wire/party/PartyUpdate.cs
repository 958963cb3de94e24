namespace Game.Shared;

/// <summary>The player's party, the player included; no members means no party.</summary>
public sealed record PartyUpdate(PartyMemberDto[]? Members, LootMode LootMode = LootMode.Random);
