namespace Game.Shared;

/// <summary>Another player asks to trade.</summary>
public sealed record TradeRequestNotice(Guid FromId, string FromName);
