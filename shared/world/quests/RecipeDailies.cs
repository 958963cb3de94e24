/*
 * Builds six daily commissions, two tiers for each of three recipe masters, who send the player on
 * errands for one another. All holds the table of masters and pairs each with the other two;
 * Commission turns one pairing and tier into a quest. The two tiers of a master share a
 * DailyGroup.
 */
using static Game.Shared.QuestSteps;

namespace Game.Shared;

/// <summary>
/// The workshops of Frostmere: each of three masters pays a recipe a day to whoever first does a job for the other two.
/// </summary>
internal static class RecipeDailies
{
    /// <summary>
    /// T76 and T80 hold two mobs each, hunted for the first and the second of the other masters in
    /// that order; Commission reads positions 0 and 1. Keys name the pieces whose recipes can be
    /// won.
    /// </summary>
    private sealed record RecipeKind(
        string Kind,
        string Giver,
        string GiverName,
        string Noun,
        IReadOnlyList<string> Keys,
        (string MobId, string Plural)[] T76,
        (string MobId, string Plural)[] T80);

    public static IEnumerable<QuestDef> All()
    {
        RecipeKind[] kinds =
        [
            new("weapon", QuestCatalog.RecipeWeaponGiver, "Weaponwright Harrow", "weapon", MobCatalog.WeaponKeys,
                [("redhorn_soldier", "Redhorn Soldiers"), ("redhorn_general", "Redhorn Generals")],
                [("wrathborn_demon", "Wrathborn Demons"), ("radiant_scout", "Radiant Scouts")]),
            new("armour", QuestCatalog.RecipeArmourGiver, "Armourer Edda", "armour", MobCatalog.ArmourKeys,
                [("sunland_orc_captain", "Sunland Orc Captains"), ("sunland_orc_commander", "Sunland Orc Commanders")],
                [("scarlet_mantis", "Scarlet Mantises"), ("splinter_mantis_drone", "Splinter Mantis Drones")]),
            new("jewel", QuestCatalog.RecipeJewelGiver, "Jeweller Ossian", "jewellery", MobCatalog.JewelKeys,
                [("emberwyrm_drake", "Emberwyrm Drakes"), ("redhorn_general", "Redhorn Generals")],
                [("radiant_mage", "Radiant Mages"), ("radiant_berserker", "Radiant Berserkers")]),
        ];

        for (var i = 0; i < kinds.Length; i++)
        {
            // Wraps around the table so that the helpers are the other two masters: i = 0 gives
            // weapon with armour and jewel, i = 2 gives jewel with weapon and armour. The 3 is the
            // length of the table and must change with it.
            var (kind, first, second) = (kinds[i], kinds[(i + 1) % 3], kinds[(i + 2) % 3]);
            yield return Commission(kind, first, second, 76, "Adamantine", kind.T76, minLevel: 75, maxLevel: 85);
            // A maxLevel of 0 means no upper limit. From 80 to 85 a character fits both tiers, and
            // the shared group keeps the second from being offered while the first is active.
            yield return Commission(kind, first, second, 80, "Soulcrystal", kind.T80, minLevel: 80, maxLevel: 0);
        }
    }

    private static QuestDef Commission(RecipeKind kind, RecipeKind first, RecipeKind second, int tier, string metal,
        (string MobId, string Plural)[] hunts, int minLevel, int maxLevel)
    {
        const int percent = QuestCatalog.RecipeQuestPercent;
        // The title takes the last word of the master's name, so "Weaponwright Harrow" gives
        // "Harrow's Commission (Adamantine)". The reward holds one recipe book id per key, of
        // which one is drawn, and the label takes its count from the same list.
        return new(
            QuestCatalog.RecipeQuestId(kind.Kind, tier),
            $"{kind.GiverName.Split(' ')[^1]}'s Commission ({metal})",
            $"{kind.GiverName} keeps the {metal} {kind.Noun} patterns under lock and key, and parts with one a day to whoever "
            + $"helps the Frostmere workshops. {first.GiverName} and {second.GiverName} each have a job for you first.",
            kind.Giver,
            [
                Talk($"Speak to {first.GiverName}", first.Giver),
                Kill($"Slay 8 {hunts[0].Plural} for {first.GiverName}", hunts[0].MobId, 8),
                Talk($"Speak to {second.GiverName}", second.Giver),
                Kill($"Slay 8 {hunts[1].Plural} for {second.GiverName}", hunts[1].MobId, 8),
                Talk($"Return to {kind.GiverName}", kind.Giver),
            ],
            new(
                RandomItemIds: [.. kind.Keys.Select(key => ItemCatalog.RecipeBookId($"craft_{key}_t{tier}", percent))],
                RandomLabel: $"one {metal} {kind.Noun} recipe ({percent}%), at random of {kind.Keys.Count}"),
            MinLevel: minLevel,
            MaxLevel: maxLevel,
            Daily: true,
            DailyGroup: $"daily_recipe_{kind.Kind}");
    }
}
