namespace Game.Shared;

/// <summary>The player entered a region.</summary>
public sealed record RegionNotice(
    string Name,
    int MinLevel,
    int MaxLevel); // Below 1 for a region without a level band.
