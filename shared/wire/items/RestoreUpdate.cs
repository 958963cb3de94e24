namespace Game.Shared;

/// <summary>The items the player deleted last.</summary>
public sealed record RestoreUpdate(BuyBackEntryDto[]? Items);
