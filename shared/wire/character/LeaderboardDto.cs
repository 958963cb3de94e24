namespace Game.Shared;

public sealed record LeaderboardDto(string Category, IReadOnlyList<LeaderboardEntry>? Entries);

public sealed record LeaderboardEntry(
    int Rank,
    string Name,
    int Level,
    long Value, // Gold, kills or seconds, as the board ranks them.
    string Title);
