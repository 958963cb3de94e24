/*
 * Maps the key of each ranking to its label and its leader's title; a new key needs an entry in
 * Categories and an arm in both switches.
 */
namespace Game.Shared;

/// <summary>The boards of the rankings. Whoever leads one may wear its title.</summary>
public static class Leaderboards
{
    public static readonly string[] Categories = ["level", "gold", "pvp", "pk", "online", "charisma"];

    /// <summary>
    /// A key without an arm comes back unchanged.
    /// </summary>
    public static string Label(string category) => category switch
    {
        "level" => "Level",
        "gold" => "Wealth",
        "pvp" => "PvP Kills",
        "pk" => "Player Kills",
        "online" => "Time Played",
        "charisma" => "Charisma",
        _ => category,
    };

    public static string TopTitle(string? category) => category switch
    {
        "level" => "Ascended",
        "gold" => "Wealthy",
        "pvp" => "Warlord",
        "pk" => "Feared",
        "online" => "Devoted",
        "charisma" => "Beloved",
        _ => "",
    };

    /// <summary>
    /// Case matters, and null is no category.
    /// </summary>
    public static bool IsCategory(string? category) => Categories.Contains(category);
}
