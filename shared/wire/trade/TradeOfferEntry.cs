namespace Game.Shared;

/// <summary>One item of the player's own offer.</summary>
public sealed record TradeOfferEntry(Guid InstanceId, int Quantity);
