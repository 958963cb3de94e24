namespace Game.Shared;

/// <summary>Which creatures drop the items that match a query.</summary>
public sealed record DropLookupResult(string Query, DropLookupItem[]? Items, string Note = "");

public sealed record DropLookupItem(string ItemId, string Name, DropLookupRow[] Sources);

/// <summary>One creature that drops the item.</summary>
public sealed record DropLookupRow(
    string Mob,
    int MinLevel,
    int MaxLevel,
    string Rank,
    int RankOrder, // Sorts the rank column.
    string Where,
    float Chance, // Only for sorting; players see the text.
    string ChanceText,
    string Note);
