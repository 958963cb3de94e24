namespace Game.Shared;

/// <summary>A box that lets the player choose what is in it.</summary>
public sealed record SelectionOffer(
    Guid BoxInstanceId,
    string BoxName,
    SelectionOption[]? Options,
    int PickCount); // 1 or less for a single choice.

public sealed record SelectionOption(string ItemId, string Name);
