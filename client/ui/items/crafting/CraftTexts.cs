/*
 * Puts craft names and the player's crafting state into words for the crafting pages and the
 * vendor's recipe hints. Header reads a CraftState and changes nothing; a player who is no crafter
 * gets a shorter text without levels or slots.
 */
using Game.Engine;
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

    public static string Tinted(string text, bool good) => Markup.Colored(text, good ? UiKit.Good : UiKit.Bad);

    /// <summary>Level, slots and place, in three lines.</summary>
    public static string Header(CraftState craft)
    {
        // The anvil is tested first, so it wins if both places apply.
        var place = craft.AtAnvil ? "<color=#8CD98C>at the anvil</color>"
            : craft.AtMaster ? "<color=#8CD98C>at the Master: points, respec, forget</color>"
            : Tinted("browsing — craft at an Anvil, beside a Master Crafter", false);
        if (!craft.IsCrafter)
            return $"The Master's Trial\n{place}";
        var level = craft.Level;
        var start = Crafting.PointsForLevel(level);
        // Points are a running total, so the level's starting total is taken off both figures. If
        // a level began at 300 and the next at 700, 450 points would read 150/400. The highest
        // level has no next one to measure against.
        var progress = level < Crafting.MaxCraftLevel ? $"({craft.Points - start:N0}/{Crafting.PointsForLevel(level + 1) - start:N0} exp)" : "(max)";
        var free = craft.PointsFree >= 1 ? $"   <color=#E6C35C>{craft.PointsFree} point(s) to spend</color>" : "";
        var crafts = string.Join(" · ", Crafting.SpendableTypes.Select(type => $"{type.ToString().ToLowerInvariant()} {craft.TypeLevel((int)type)}"));
        return $"Crafting L{level} {progress}   slots {craft.SlotsUsed}/{craft.Slots}{free}\n{crafts}\n{place}";
    }
}
