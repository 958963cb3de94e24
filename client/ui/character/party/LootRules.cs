/*
 * Gives each loot rule a readable name and a colour for use in marked-up text.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>What the rules are called by which a party shares its loot.</summary>
internal static class LootRules
{
    /// <summary>
    /// A mode without a case falls back to the name of its enum value.
    /// </summary>
    public static string NameOf(LootMode mode) => mode switch
    {
        LootMode.FindersKeepers => "finders keepers",
        LootMode.Random => "random",
        LootMode.RoundRobin => "round robin",
        LootMode.LeaderOnly => "leader only",
        _ => mode.ToString(),
    };

    public static string Coloured(LootMode mode)
    {
        // Finders keepers has no case and shares the grey of unknown modes. The "#" is added in
        // the tag below.
        var hex = mode switch
        {
            LootMode.Random => "5AA0FF",
            LootMode.RoundRobin => "6BD97B",
            LootMode.LeaderOnly => "FFD24A",
            _ => "CFCFCF",
        };
        return $"<color=#{hex}>{NameOf(mode)}</color>";
    }
}
