/*
 * Builds the rows of the two base classes. Ladders with levels alone start at rung 1, and the
 * second-class tables take up where these stop.
 */
namespace Game.Shared;

// What every fighter and every mage learns before the first class change.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// Passives takes one amount per level: three for 5, 10 and 15.
    /// </summary>
    private static ClassSkill[] Fighter() =>
    [
        .. ByLevel(
        [
            new("fighter_spirit_mastery", 5),
            new("strike", [5, 10, 15]),
            new("stab", [5, 10, 15]),
            new("shot", [5, 10, 15]),
        ]),
        .. Passives([5, 10, 15], [42, 304, 1_020],
        [
            new("heavy_armor_mastery", [5, 10, 15]),
            new("light_armor_mastery", [5, 10, 15]),
            new("strength_mastery", 5),
            new("weapon_mastery", [5, 10, 15]),
            new("rogue_evasion", 15),
        ]),
    ];

    /// <summary>
    /// magic_bolt starts at rung 2, so levels 7 and 14 teach rungs 2 and 3.
    /// </summary>
    private static ClassSkill[] Mage() =>
    [
        .. ByLevel(
        [
            new("magic_bolt", [7, 14], 2), // Every mage is made with the first.
            new("cast_atk_phys", 7),
            new("cast_def_phys", 14),
        ]),
        .. Passives([7, 14], [241, 1_870],
        [
            new("anti_magic", [7, 14]),
            new("mage_armor_mastery", [7, 14]),
            new("spellcaster_weapon_mastery", 14),
            new("weapon_mastery", 14),
        ]),
    ];
}
