/*
 * Gives the trade name for a craft type, and "Crafting" for a value that has no name of its own
 * here.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The words of the crafts.</summary>
internal static class CraftTexts
{
    public static string NameOf(CraftType type) => type switch
    {
        CraftType.Weapon => "Weaponsmith",
        CraftType.Armour => "Armoursmith",
        CraftType.Jewels => "Jeweler",
        CraftType.Apothecary => "Apothecary",
        CraftType.Scribe => "Scribe",
        _ => "Crafting",
    };
}
