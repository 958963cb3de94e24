/*
 * Builds the skill rows of the apprentice and the Magus, and holds passive ladders for mages. The
 * Magus methods combine common ladders with those of the race, then add the passives and
 * mana_recovery. Rungs continue from stage to stage: mana_recovery has 1 to 4 in Nuker, 5 to 16 in
 * Magus and goes on from 17 in MagusFourth. The third-class and fourth-class passive helpers also
 * feed the Lightbringer tables, so an edit there changes both classes.
 */
namespace Game.Shared;

// The apprentice and its third and fourth class, the Magus.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// The four amounts go with the four MageSecond levels, which also fix the length of rung lists
    /// such as anti_magic's 3, 4, 5, 7.
    /// </summary>
    private static ClassSkill[] Nuker() =>
    [
        .. ByLevel(
        [
            new("elemental_bolt", MageSecond),
            new("quick_bolt", MageSecond),
            new("restore_spirit", 25),
        ]),
        .. Passives(MageSecond, [2_760, 5_550, 9_920, 16_300], [..MageSecondPassives(), new("mana_recovery", MageSecond)]),
    ];

    /// <summary>
    /// restore_spirit starts at 2 because Nuker teaches rung 1 at level 25. mana_recovery has
    /// twelve levels where MageThird has fourteen, so its last rung is 5 + 11 = 16.
    /// </summary>
    private static ClassSkill[] Magus(Race race) =>
    [
        .. Rows(
        [
            new("calm_spirit", [40, 48, 56, 62, 68, 74]),
            new("restore_spirit", [40, 52, 58, 66], 2),
            new("phase_shift", [52, 62, 72]),
            new("elemental_blast", MageThird),
            new("quick_blast", MageThird),
            new("elemental_wave", MageThird),
            new("elemental_burst", [58, 66, 74]),
            new("thunderstorm", [62, 70, 74]),
            .. MagusOf(race),
        ]),
        .. Passives(MageThird,
            [19_100, 26_100, 26_500, 33_800, 37_500, 43_500, 76_200, 88_200, 102_000, 156_000,
             179_000, 198_000, 327_000, 477_000],
            [..MageThirdPassives(weaponRung: 6), new("mana_recovery", [40, 44, 48, 52, 56, 58, 60, 62, 64, 66, 68, 70], 5)]),
    ];

    /// <summary>
    /// The last arm serves all races but Human and Elf. Each burst at 74 gives one rung, which
    /// MagusFourthOf continues.
    /// </summary>
    private static SkillLadder[] MagusOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("arcane_wave", MageThird),
            new("arcane_void", [52, 62, 72]),
            new("arcane_burst", 74),
        ],
        Race.Elf =>
        [
            new("frost_pierce", MageThird),
            new("frost_burst", 74),
        ],
        _ =>
        [
            new("witches_curse", MageThird),
            new("witches_scarecrow", MageThird),
            new("pyro_burst", 74),
        ],
    };

    /// <summary>
    /// elemental_burst and thunderstorm start at 4 after three rungs in Magus. calm_spirit,
    /// restore_spirit and phase_shift have no entry, so this table adds no rungs to them.
    /// </summary>
    private static ClassSkill[] MagusFourth(Race race) =>
    [
        .. Rows(
        [
            new("reuse_reset_momentum", 76),
            new("lasting_enchantment", 76),
            new("elemental_blast", Fourth, 15),
            new("quick_blast", Fourth, 15),
            new("elemental_wave", Fourth, 15),
            new("elemental_burst", [80, 85, 90], 4),
            new("thunderstorm", [80, 85, 90], 4),
            new("mage_shield_mastery", 76),
            new("force_empowerment", [78, 80, 82]),
            new("mana_barrier", 85),
            .. MagusFourthOf(race),
        ]),
        .. FourthPassives([2_380_000, 3_400_000, 4_640_000, 24_800_000],
            [..MageFourthPassives(weaponRung: 34), new("mana_recovery", [80, 85], 17)]),
    ];

    /// <summary>
    /// Ids must match those in MagusOf for the rungs to join up: arcane_void had three, so it
    /// starts at 4, and the bursts had one, so they start at 2.
    /// </summary>
    private static SkillLadder[] MagusFourthOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("arcane_wave", Fourth, 15),
            new("arcane_void", [76, 80, 85, 90], 4),
            new("arcane_burst", [80, 85, 90], 2),
            new("nuker_human_spell_empowerment", [80, 85, 90]),
        ],
        Race.Elf =>
        [
            new("frost_pierce", Fourth, 15),
            new("frost_burst", [80, 85, 90], 2),
            new("nuker_elf_spell_empowerment", [80, 85, 90]),
        ],
        _ =>
        [
            new("witches_curse", Fourth, 15),
            new("witches_scarecrow", Fourth, 15),
            new("pyro_burst", [80, 85, 90], 2),
            new("nuker_demon_spell_empowerment", [80, 85, 90]),
        ],
    };

    // What all mages learn; their weapon mastery rises by two rungs a level.
    private static SkillLadder[] MageSecondPassives() =>
    [
        new("anti_magic", MageSecond, [3, 4, 5, 7]),
        new("cooldown_mastery", 20),
        new("mage_armor_mastery", MageSecond, 3),
        new("magic_resistance", [20, 30], [1, 3]),
        new("mp_capacity", [20, 30]),
        new("spellcaster_weapon_mastery", MageSecond, 2),
        new("weapon_mastery", MageSecond, 3),
        new("cast_speed_mastery", 25),
        new("mp_regeneration", [25, 35]),
        new("hp_regeneration", 35),
    ];

    /// <summary>
    /// EveryOther gives the weapon ladder one rung per level, two apart: from 6 over fourteen
    /// levels that is 6, 8 and so on to 32. weapon_mastery has no entry, so these ladders leave it
    /// where the second class ended.
    /// </summary>
    private static SkillLadder[] MageThirdPassives(int weaponRung) =>
    [
        new("anti_magic", MageThird, [9, 11, 14, 16, 18, 19, 21, 22, 24, 26, 28, 30, 32, 33]),
        new("cast_speed_mastery", [40, 56], 2),
        new("cooldown_mastery", [40, 48], 2),
        new("mage_armor_mastery", MageThird, 7),
        new("magic_resistance", [40, 52, 66, 70], 4),
        new("mp_capacity", [40, 48, 56, 60, 66, 72], 3),
        new("spellcaster_weapon_mastery", MageThird, EveryOther(weaponRung, MageThird.Length)),
        new("hp_regeneration", [44, 52, 58, 64, 74], [2, 3, 4, 6, 7]),
        new("mp_regeneration", [44, 52, 60, 68, 74], [4, 8, 11, 12, 13]),
    ];

    /// <summary>
    /// Start rungs rest on where MageThirdPassives ends: mage_armor_mastery at 20, so 21;
    /// mp_capacity at 8, so 9; magic_resistance at 7, so 8. A weaponRung of 34 likewise comes two
    /// after 32.
    /// </summary>
    private static SkillLadder[] MageFourthPassives(int weaponRung) =>
    [
        new("anti_magic", Fourth, [35, 37, 38, 39, 40, 42, 43, 44, 46, 48, 50, 52, 53, 55, 58]),
        new("mage_armor_mastery", Fourth, 21),
        new("mdef_mastery", Fourth),
        new("mp_capacity", [76, 78, 81, 83, 86, 88, 90], 9),
        new("spellcaster_weapon_mastery", Fourth, EveryOther(weaponRung, Fourth.Length)),
        new("mp_cost_mastery", [78, 81, 86]),
        new("magic_resistance", 86, 8),
    ];
}
