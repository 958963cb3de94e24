/*
 * Brings the player's own state and the server's answer about somebody else into one shape, so
 * that SheetPages can write either without knowing where it came from.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>What one character sheet shows.</summary>
/// <param name="Name">None for the player's own sheet.</param>
internal sealed record SheetSource(
    string? Name, StatsUpdate? Stats, SubclassDto? Active, int PvpCount, int PkCount, int Karma, bool PvpEnabled, FavorUpdate? Favor, long Gold, long Platinum)
{
    /// <summary>
    /// Passes null as the name, by which SheetPages.Begin tells the player's own sheet.
    /// </summary>
    public static SheetSource Of(CharacterState character) => new(
        null, character.Stats, character.ActiveClass, character.PvpCount, character.PkCount, character.Karma, character.PvpEnabled,
        character.Favor, character.Gold, character.Platinum);

    public static SheetSource Of(AdminWhoDto who) => new(
        who.Name, who.Stats, who.Active, who.PvpCount, who.PkCount, who.Karma, who.PvpEnabled, who.Favor, who.Gold, who.Platinum);
}
