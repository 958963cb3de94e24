/*
 * Ties each mentor blessing to the shelf id it copies and to its shown name. One table feeds both
 * the lookup by blessing id and the public list of ids, so a new blessing needs only a new row.
 * The table must stand above those two, since static initialisers run in the order of the text.
 */
namespace Game.Shared;

// Each mentor blessing copies one of the buffer's.
public static partial class SkillCatalog
{
    /// <summary>
    /// The rows run in the order of NpcShelfCatalogue and cover it except for the three marks. The
    /// name is typed by hand because it does not follow from the ids: NpcHaste is shown as "Fury"
    /// and NpcAccuracy as "Aim".
    /// </summary>
    internal static readonly (string Shelf, string Id, string Name)[] MentorBlessingTable =
    [
        (NpcMight,     "mentor_might",            "Might"),
        (NpcBulwark,   "mentor_bulwark",          "Bulwark"),
        (NpcVampirism, "mentor_vampirism",        "Vampirism"),
        (NpcForce,     "mentor_force",            "Force"),
        (NpcWard,      "mentor_ward",             "Ward"),
        (NpcResolve,   "mentor_resolve",          "Resolve"),
        (NpcBody,      "mentor_body",             "Body"),
        (NpcVigor,     "mentor_vigor",            "Vigor"),
        (NpcSoul,      "mentor_soul",             "Soul"),
        (NpcSerenity,  "mentor_serenity",         "Serenity"),
        (NpcAlacrity,  "mentor_alacrity",         "Alacrity"),
        (NpcHaste,     "mentor_haste",            "Fury"),
        (NpcSwift,     "mentor_swift",            "Swift"),
        (NpcAgility,   "mentor_agility",          "Agility"),
        (NpcAccuracy,  "mentor_accuracy",         "Aim"),
        (NpcFrenzy,    "mentor_frenzy",           "Frenzy"),
        (NpcFocus,     "mentor_focus",            "Focus"),
        (NpcFerocity,  "mentor_ferocity",         "Ferocity"),
        (NpcInsight,   "mentor_insight",          "Insight"),
        (NpcHWard,     "mentor_harmony_ward",     "Harmony of Ward"),
        (NpcHForce,    "mentor_harmony_force",    "Harmony of Force"),
        (NpcHSwift,    "mentor_harmony_swift",    "Harmony of Swift"),
        (NpcHAlacrity, "mentor_harmony_alacrity", "Harmony of Alacrity"),
        (NpcHBulwark,  "mentor_harmony_bulwark",  "Harmony of Bulwark"),
        (NpcHMight,    "mentor_harmony_might",    "Harmony of the Might"),
        (NpcHFury,     "mentor_harmony_fury",     "Harmony of the Fury"),
        (NpcHBody,     "mentor_harmony_body",     "Harmony of Body"),
    ];

    /// <summary>
    /// ToDictionary throws on a repeated Id, and as this runs while the class is initialised, a
    /// duplicate row would make SkillCatalog fail at its first use. A repeated Shelf would be
    /// accepted.
    /// </summary>
    private static readonly Dictionary<string, string> MentorBlessingShelfOf =
        MentorBlessingTable.ToDictionary(row => row.Id, row => row.Shelf);

    public static IReadOnlyList<string> MentorBlessingIds { get; } = [.. MentorBlessingTable.Select(row => row.Id)];

    /// <summary>
    /// An unknown id gives false here and null from MentorBlessingShelf, but a null id throws in
    /// both.
    /// </summary>
    public static bool IsMentorBlessing(string id) => MentorBlessingShelfOf.ContainsKey(id);

    /// <summary>The buffer's shelf that the blessing copies.</summary>
    public static string? MentorBlessingShelf(string id) => MentorBlessingShelfOf.GetValueOrDefault(id);
}
