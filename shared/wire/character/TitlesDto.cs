namespace Game.Shared;

public sealed record TitlesDto(
    string[]? Held,
    string? Worn, // One of the held titles, TitleCatalog.Custom, or empty for none.
    bool MayWrite = false, // May write a title of its own.
    string? CustomText = "",
    string? CustomColor = ""); // RRGGBB. Anything else means the default colour.
