/*
 * Finds the glyph for a skill from its id or its catalog name. An id is looked up in Map first
 * and, failing that, cut down to a family that is looked up in FamilyMap. Lookup by name goes
 * through ByName, which is filled by running every catalog skill through the id lookup, so both
 * ways give glyphs from the same two maps. A miss comes back as an empty string rather than null.
 */
namespace Game.Shared;

/// <summary>A glyph for skills that have no drawn icon, by id or display name; empty where there is none.</summary>
public static class SkillIcons
{
    /// <summary>
    /// What follows this prefix is the whole family, with no rung at the end: cast_atk_phys gives
    /// atk_phys.
    /// </summary>
    private const string CastPrefix = "cast_";
    /// <summary>
    /// Ids with this prefix end in a rung, which is cut off along with the prefix.
    /// </summary>
    private const string RungPrefix = "buff_";

    /// <summary>
    /// An entry here wins over the family. Families missing from FamilyMap, such as swift or dash,
    /// need each rung listed, or those rungs show no glyph. A key written twice raises no error;
    /// the later entry replaces the earlier.
    /// </summary>
    private static readonly Dictionary<string, string> Map = new()
    {
        ["return_town"] = "🏠",
        ["use_scroll_return"] = "📜",
        ["use_scroll_return_ult"] = "🕊",
        ["use_scroll_resurrect"] = "📃",
        ["use_scroll_resurrect_ult"] = "⛑",
        ["angels_protection"] = "😇",
        ["buff_swift_c"] = "🌀",
        ["buff_swift_u"] = "🌀",
        ["buff_swift_r"] = "🌀",
        ["buff_alacrity_c"] = "🌠",
        ["buff_alacrity_u"] = "🌠",
        ["buff_alacrity_r"] = "🌠",
        ["buff_agility_c"] = "🤸",
        ["buff_agility_u"] = "🤸",
        ["buff_agility_r"] = "🤸",
        ["buff_haste_c"] = "⏩",
        ["buff_haste_u"] = "⏩",
        ["buff_haste_r"] = "⏩",
        ["buff_dash_c"] = "🏃",
        ["buff_dash_u"] = "🏃",
        ["buff_dash_r"] = "🏃",
        ["buff_dash_e"] = "🏃",
        ["buff_dash_l"] = "🏃",
        ["buff_dash_m"] = "🏃",
        ["sprint"] = "🏃",
        ["buff_sprint_1"] = "🏃",
        ["buff_sprint_2"] = "🏃",
        ["mage_might"] = "💪",
        ["holy_speed"] = "💨",
        ["holy_body"] = "🌿",
        ["holy_force"] = "🔰",
        ["holy_focus"] = "🎯",
        ["holy_frenzy"] = "😤",
        ["combat_stance"] = "🥊",
        ["magic_bolt"] = "🔷",
        ["human_vampiric_bolt"] = "🩸",
        ["demon_over_limit"] = "🔺",
        ["elf_blessing"] = "🍃",
        ["demon_blessing"] = "😈",
        ["human_blessing"] = "👑",
        ["elemental_bolt"] = "🌟",
        ["quick_bolt"] = "⚡",
        ["flame_bolt"] = "🔥",
        ["holy_bolt"] = "☀️",
        ["glacial_spike"] = "🧊",
        ["elemental_burst"] = "💥",
        ["frost_bind"] = "❄️",
        ["entangling_roots"] = "🪢",
        ["creeping_frost"] = "🌨",
        ["mana_barrier"] = "🧿",
        ["phase_shift"] = "🌌",
        ["mage_shield_mastery"] = "🪬",
        ["force_empowerment"] = "💢",
        ["nuker_human_spell_empowerment"] = "✴️",
        ["nuker_elf_spell_empowerment"] = "✴️",
        ["nuker_demon_spell_empowerment"] = "✴️",
        ["weakness"] = "📉",
        ["greater_weakness"] = "🔻",
        ["restore_spirit"] = "♻️",
        ["heal"] = "💚",
        ["quick_heal"] = "💛",
        ["party_heal"] = "💞",
        ["restore_mana"] = "🔋",
        ["antidote"] = "🧪",
        ["resurrection"] = "✝️",
    };

    // Buffs that come as a ladder share the glyph of their family.
    private static readonly Dictionary<string, string> FamilyMap = new()
    {
        ["atk_phys"] = "💪",
        ["mp_regen"] = "🫧",
        ["def_phys"] = "🛡",
        ["crit_rate"] = "🎲",
        ["atk_mag"] = "🔮",
        ["crit_dmg"] = "🗡",
        ["def_mag"] = "🌐",
        ["mcrit_rate"] = "✨",
        ["vamp"] = "🩸",
        ["frenzy"] = "😤",
        ["accuracy"] = "🏹",
        ["spd_move"] = "🌀",
        ["interrupt"] = "🔰",
        ["spd_cast"] = "🌠",
        ["hp_max"] = "❤",
        ["spd_eva"] = "🤸",
        ["mp_max"] = "💙",
        ["spd_as"] = "⏩",
        ["hp_regen"] = "🌿",
    };

    /// <summary>
    /// Built at the first lookup by name, so lookups by id do not touch the catalog. Skills without
    /// a glyph are dropped before the duplicates, so they cannot hide a namesake that has one. Of
    /// several skills with one name the first in catalog order wins; without DistinctBy,
    /// ToDictionary would throw on the second. Both steps must use the same comparer, or names that
    /// differ just in case would clash.
    /// </summary>
    private static readonly Lazy<Dictionary<string, string>> ByName = new(() => SkillCatalog.AllSkills
        .Where(skill => For(skill.Id) != "")
        .DistinctBy(skill => skill.Name, StringComparer.OrdinalIgnoreCase)
        .ToDictionary(skill => skill.Name, skill => For(skill.Id), StringComparer.OrdinalIgnoreCase));

    /// <summary>
    /// The exact id goes before the family, and an id that fits neither gives an empty string:
    /// cast_cc_res_mag becomes cc_res_mag, which has no family entry.
    /// </summary>
    public static string For(string? skillId)
    {
        // A dictionary throws on a null key, so null has to leave here.
        if (skillId is null)
            return "";
        if (Map.TryGetValue(skillId, out var glyph))
            return glyph;
        // FamilyOf gives an empty string for ids without a family; that is no key of FamilyMap, so
        // the lookup yields null and the fallback applies.
        return FamilyMap.GetValueOrDefault(FamilyOf(skillId)) ?? "";
    }

    /// <summary>
    /// Ignores case, and knows the names in the catalog, not those that races and classes see
    /// through SkillFaces. A null or empty name returns before ByName is built.
    /// </summary>
    public static string ForName(string? displayName) =>
        string.IsNullOrEmpty(displayName) ? "" : ByName.Value.GetValueOrDefault(displayName) ?? "";

    /// <summary>
    /// Cuts an id down to a key for FamilyMap, or to an empty string where the id has neither
    /// prefix.
    /// </summary>
    private static string FamilyOf(string skillId)
    {
        if (skillId.StartsWith(CastPrefix, StringComparison.Ordinal))
            return skillId[CastPrefix.Length..];
        // The last underscore separates the rung, since family names contain underscores
        // themselves.
        var end = skillId.LastIndexOf('_');
        // For buff_hp_max_1 the last underscore is at 11, so the slice from 5 to 11 gives hp_max.
        // For buff_dash it is the prefix's own, at 4, and the length test keeps the slice from
        // running backwards. An id without its rung, buff_hp_max, would lose part of the family
        // and give hp.
        return skillId.StartsWith(RungPrefix, StringComparison.Ordinal) && end > RungPrefix.Length
            ? skillId[RungPrefix.Length..end]
            : "";
    }
}
