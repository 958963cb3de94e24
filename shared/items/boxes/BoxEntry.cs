namespace Game.Shared;

/// <summary>One possible content of a box; it may be a box itself.</summary>
public sealed record BoxEntry(
    string ItemId,
    float Chance, // From 0 to 1, drawn for every entry on its own.
    int MinQty = 1,
    int MaxQty = 1,
    BaseClass? ForClass = null); // Given only to characters of this base class.
