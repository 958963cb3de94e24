using Game.Shared;

namespace Game.Client;

/// <summary>What one character sheet shows.</summary>
/// <param name="Name">None for the player's own sheet.</param>
internal sealed record SheetSource(
    string? Name, StatsUpdate? Stats, SubclassDto? Active, int PvpCount, int PkCount, int Karma, bool PvpEnabled, FavorUpdate? Favor, long Gold, long Platinum)
{
    public static SheetSource Of(GameBoot boot) => new(
        null, boot.Character.Stats, boot.Character.ActiveClass, boot.Character.PvpCount, boot.Character.PkCount, boot.Character.Karma, boot.Character.PvpEnabled, boot.Character.Favor, boot.Character.Gold, boot.Character.Platinum);

    public static SheetSource Of(AdminWhoDto who) => new(
        who.Name, who.Stats, who.Active, who.PvpCount, who.PkCount, who.Karma, who.PvpEnabled, who.Favor, who.Gold, who.Platinum);
}
