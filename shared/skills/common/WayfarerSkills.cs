/*
 * Defines the two wayfarer runes as reward rune skills that differ only in id, name, abbreviation
 * and text.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The buffs of the two wayfarer runes, which work while they are held.
internal static class WayfarerSkills
{
    internal static SkillDef[] All() =>
    [
        WayfarerRune(FavorKeepRuneBuff, "Favor Keep-Rune", "FKR",
            "Held rune: your kills do not drain the Wayfarer's Favor while it is in your bag."),
        WayfarerRune(BlessingBoostRuneBuff, "Blessing Booster Rune", "BBR",
            "Held rune: the Wayfarer's Blessing gauge fills twice as fast from every source while it is in your bag."),
    ];

    /// <summary>
    /// Passes default rates, so the definition changes no reward by itself; the rune's effect
    /// stands here only as text.
    /// </summary>
    private static SkillDef WayfarerRune(string id, string name, string abbrev, string desc) =>
        RewardRuneSkills.RewardRune(id, name, abbrev, default, desc);
}
