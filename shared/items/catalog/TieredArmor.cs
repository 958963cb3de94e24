/*
 * Builds armour bodies, accessories, shields, jewels and accessory boxes for each tier, and
 * derives Common copies from finished tiered gear. All collects the groups into one list. Each
 * group pairs its stat tables with Tiers by position, so column i belongs to the level at
 * Tiers[i]. Gear supplies the shared shape, Body extends it for body armour, and with-expressions
 * add the rest. Set ids are plain strings, and pieces belong together only when those strings
 * match exactly.
 */
namespace Game.Shared;

/// <summary>The armour, shields and jewels of every grade, and their accessory boxes.</summary>
internal static class TieredArmor
{
    /// <summary>
    /// Shares the weapons' level list, so a level added there needs a new column in each table
    /// here. A table that is too short throws an index error during enumeration.
    /// </summary>
    private static int[] Tiers => TieredWeapons.Tiers;

    public static IEnumerable<ItemDef> All() =>
        [.. Bodies(), .. SpecialBodies(), .. Accessories(), .. Shields(), .. Jewels(), .. AccessoryBoxes()];

    /// <summary>The lower grades also come as Common pieces: the same stats, but no set, no attributes and no MP on jewels.</summary>
    public static IEnumerable<ItemDef> CommonCopies(IEnumerable<ItemDef> tiered) =>
        from def in tiered
        where Crafting.IsGearSlot(def.Slot) && ItemCatalog.IsBaseTier(def.Id) && ItemCatalog.HasCommonTier(def.ItemLevel)
        select def with
        {
            // The copy gets its own id so that both versions can live in one catalog. Value
            // returns to 0, which later pricing reads as "not set" and replaces with a default. MP
            // goes only from jewels: a necklace's 33 becomes 0, while a robe's 274 stays.
            Id = ItemCatalog.CommonId(def.Id),
            SetId = "",
            Rarity = ItemRarity.Common,
            NoAttributes = true,
            MpBonus = def.Slot == EquipSlot.Jewel ? 0 : def.MpBonus,
            Value = 0,
        };

    private static IEnumerable<ItemDef> Bodies()
    {
        (string Stem, string Noun, ArmorWeight Weight, int[] Def, int[] Mp)[] kinds =
        [
            //                                        1    20   40   52   61   76   80
            ("heavy", "Bulwark", ArmorWeight.Heavy, [115, 167, 240, 270, 293, 332, 442], [0, 0, 0, 0, 0, 0, 0]),
            ("light", "Leathers", ArmorWeight.Light, [86, 125, 179, 202, 220, 249, 332], [0, 0, 0, 0, 0, 0, 0]),
            ("robe", "Robe", ArmorWeight.Robe,       [49,  84, 110, 135, 147, 166, 221], [109, 274, 508, 613, 718, 866, 1100]),
        ];

        foreach (var kind in kinds)
        {
            // For the robe at i = 2 this gives level 40, 110 defence and 508 MP. Only robes carry
            // MP in these tables.
            for (var i = 0; i < Tiers.Length; i++)
                yield return Body(ItemCatalog.TierId(kind.Stem, Tiers[i]), kind.Noun, kind.Weight, Tiers[i], kind.Def[i], kind.Mp[i]);
        }
    }

    // As strong as the plain body of their weight and level, but with sets of their own.
    private static IEnumerable<ItemDef> SpecialBodies() =>
    [
        //                                                        level def  mp
        Body("heavy_t52_dmg",  "Warplate",  ArmorWeight.Heavy, 52, 270, 0),
        Body("heavy_t61_dmg",  "Warplate",  ArmorWeight.Heavy, 61, 293, 0),
        Body("light_t40_pdef", "Guardhide", ArmorWeight.Light, 40, 179, 0),
        Body("light_t40_mdef", "Wardhide",  ArmorWeight.Light, 40, 179, 0),
        Body("light_t40_str",  "Brawlhide", ArmorWeight.Light, 40, 179, 0),
        Body("light_t52_sup",  "Sagehide",  ArmorWeight.Light, 52, 202, 0),
        Body("light_t61_dmg",  "Warhide",   ArmorWeight.Light, 61, 220, 0),
        Body("robe_t40_sup",   "Raiment",   ArmorWeight.Robe,  40, 110, 508),
        Body("robe_t40_nuke",  "Vestments", ArmorWeight.Robe,  40, 110, 508),
        Body("robe_t61_sup",   "Raiment",   ArmorWeight.Robe,  61, 147, 718),
    ];

    private static IEnumerable<ItemDef> Accessories()
    {
        (string Stem, string Noun, ArmorSlot Slot, int[] Def)[] kinds =
        [
            //                                          1   20  40  52  61  76  80
            ("gloves", "Gauntlets", ArmorSlot.Gloves, [15, 29, 39, 44, 49, 55, 74]),
            ("boots", "Greaves", ArmorSlot.Boots,     [15, 29, 39, 44, 49, 55, 74]),
            ("helm", "Helm", ArmorSlot.Head,          [21, 41, 58, 66, 73, 83, 110]),
        ];

        foreach (var kind in kinds)
        {
            // Gloves, boots and helm of a level share one set id, whatever the weight of the body
            // worn with them; at level 40 it is "set_acc_t40".
            for (var i = 0; i < Tiers.Length; i++)
            {
                yield return Gear(ItemCatalog.TierId(kind.Stem, Tiers[i]), kind.Noun, EquipSlot.Armor, Tiers[i]) with
                {
                    ArmorSlot = kind.Slot,
                    DefBonus = kind.Def[i],
                    SetId = $"set_acc_t{Tiers[i]}",
                };
            }
        }
    }

    // A shield belongs to the heavy set of its level.
    private static IEnumerable<ItemDef> Shields()
    {
        (float Block, float Reduction, float CritDefense, int Evasion)[] rungs =
        [
            (0.1f,  0.1f,  0.03f,  3),
            (0.15f, 0.1f,  0.05f,  5),
            (0.15f, 0.15f, 0.05f,  5),
            (0.2f,  0.15f, 0.07f,  7),
            (0.2f,  0.2f,  0.07f,  7),
            (0.25f, 0.2f,  0.1f,  10),
            (0.25f, 0.25f, 0.1f,  10),
        ];

        // Each rung raises either the block chance or the damage reduction, in turn. Critical
        // defence and the evasion penalty climb only with the block chance.
        for (var i = 0; i < Tiers.Length; i++)
        {
            // The set id is written out here, while Body joins "set_" to the item id. The two meet
            // only as long as TierId turns heavy at level 40 into "heavy_t40". The special heavy
            // bodies have longer ids, so this shield is not in their sets.
            yield return Gear(ItemCatalog.TierId("shield", Tiers[i]), "Aegis", EquipSlot.Shield, Tiers[i]) with
            {
                BlockChance = rungs[i].Block,
                BlockReduction = rungs[i].Reduction,
                ShieldCritDefense = rungs[i].CritDefense,
                ShieldEvasionPenalty = rungs[i].Evasion,
                SetId = $"set_heavy_t{Tiers[i]}",
            };
        }
    }

    private static IEnumerable<ItemDef> Jewels()
    {
        (string Stem, string Noun, JewelType Type, int[] MDef, int[] Mp)[] kinds =
        [
            //                                            1   20  40  52  61  76  80
            ("necklace", "Pendant", JewelType.Necklace, [25, 45, 64, 72, 85, 95, 138], [0, 0, 0, 0, 33, 42, 52]),
            ("ring", "Band", JewelType.Ring,            [12, 22, 32, 36, 42, 48, 69],  [0, 0, 0, 0, 17, 21, 27]),
            ("earring", "Stud", JewelType.Earring,      [16, 34, 45, 54, 63, 71, 104], [0, 0, 0, 0, 25, 31, 39]),
        ];

        foreach (var kind in kinds)
        {
            // MP starts at the fifth column, level 61; jewels below that have none. No set id is
            // assigned, so jewels are not tied to a set here.
            for (var i = 0; i < Tiers.Length; i++)
            {
                yield return Gear(ItemCatalog.TierId(kind.Stem, Tiers[i]), kind.Noun, EquipSlot.Jewel, Tiers[i]) with
                {
                    JewelType = kind.Type,
                    MDefBonus = kind.MDef[i],
                    MpBonus = kind.Mp[i],
                };
            }
        }
    }

    /// <summary>
    /// Makes one box per tier, with the grade and theme of its level. Contents are not described
    /// here, and no trade or price rule is overridden.
    /// </summary>
    private static IEnumerable<ItemDef> AccessoryBoxes() =>
        Tiers.Select(tier => new ItemDef($"box_acc_t{tier}", $"{ItemCatalog.GradeTheme(tier)} Accessory Box",
            EquipSlot.Box, ItemCatalog.TierGrade(tier), ItemRarity.Rare));

    /// <summary>
    /// The set id comes from the item id, which gives each body a set of its own: "heavy_t52_dmg"
    /// becomes "set_heavy_t52_dmg". Renaming an id therefore renames its set as well. The level is
    /// passed separately and must agree with the number in the id, because name and grade follow
    /// the level.
    /// </summary>
    private static ItemDef Body(string id, string noun, ArmorWeight weight, int level, int def, int mp) =>
        Gear(id, noun, EquipSlot.Armor, level) with
        {
            ArmorSlot = ArmorSlot.Body,
            Weight = weight,
            DefBonus = def,
            MpBonus = mp,
            SetId = "set_" + id,
        };

    /// <summary>
    /// Name and grade both follow from the level, so callers supply only the noun. Rarity starts at
    /// Mythic, the rarity the recipe books look for.
    /// </summary>
    private static ItemDef Gear(string id, string noun, EquipSlot slot, int level) =>
        new(id, $"{ItemCatalog.GradeTheme(level)} {noun}", slot, ItemCatalog.TierGrade(level), ItemRarity.Mythic,
            ItemLevel: level, NoAttributes: true);
}
