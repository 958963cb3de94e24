namespace Game.Shared;

/// <summary>The items a vendor would sell back.</summary>
public sealed record BuyBackUpdate(BuyBackEntryDto[]? Items);
