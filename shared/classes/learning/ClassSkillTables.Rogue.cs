/*
 * Builds the rogue's skill rows for its second, third and fourth class and files the last two in
 * the registry. AddRogues asks Disciplines which dual and bow discipline the race has, gives those
 * the full tables, and files short common rows under others. DualWielder and Archer, with their
 * Fourth counterparts, join common ladders, those of the race and passives. Both lines start from
 * the rungs taught in Rogue but teach different passives, so a fourth-class start rung has to be
 * worked out along its own line.
 */
namespace Game.Shared;

// The rogue, and the two disciplines each race makes of it: one fights with duals, one with the bow.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// Goes on from Fighter: light_armor_mastery ended at rung 3 and continues at 4, while
    /// weapon_mastery skips to 5. Rung lists and the five amounts run parallel to FighterSecond, so
    /// a level added there needs an entry in each.
    /// </summary>
    private static ClassSkill[] Rogue() =>
    [
        .. ByLevel(
        [
            new("piercing_stab", FighterSecond),
            new("precise_shot", FighterSecond),
            new("sprint", 20),
            new("evasion_boost", 28),
            new("bow_expertise", 36),
        ]),
        .. Passives(FighterSecond, [2_060, 3_650, 5_950, 9_120, 13_400],
        [
            new("bow_mastery", FighterSecond),
            new("fighter_critical_dmg_mastery", FighterSecond, [1, 3, 4, 7, 9]),
            new("light_armor_mastery", FighterSecond, [4, 5, 7, 9, 11]),
            new("rogue_bow_proficiency", 20),
            new("rogue_crit_resist", 20) { Sp = [6_250] },
            new("rogue_critical_rate_mastery", 20),
            new("rogue_evasion", [20, 24, 28], [3, 5, 8]),
            new("weapon_mastery", FighterSecond, [5, 7, 10, 12, 15]),
            new("fighter_accuracy", 24),
            new("rogue_swift_mastery", 28),
            new("fury_mastery", 36, 3),
            new("hp_regeneration", 36, 5),
            new("mp_regeneration", 36, 3),
        ]),
    ];

    // Every race files the common skills under all six disciplines, also under the four that its own rogues cannot choose.
    private static void AddRogues(ClassSkillRegistry classes, Race race)
    {
        // The order matters: the dual discipline must come first, the bow one second. A discipline
        // missing from its loop below would lose its third-class table. A second run for the same
        // race and registry would throw on the repeated keys.
        var (dual, bow) = Disciplines.Of(race, Archetype.Rogue);
        foreach (var discipline in (ReadOnlySpan<Discipline>)[Discipline.Nullblade, Discipline.Phantom, Discipline.Venomweaver])
            classes.AddThird(race, discipline,
            [
                .. Rows([new("prowl", 40), new("lure", [52, 62, 74]), new("vanish", 60)]),
                .. discipline == dual ? DualWielder(race) : [],
            ]);
        // Stands outside the loop, so of the three dual disciplines this files a fourth-class
        // entry for the race's own alone.
        classes.AddFourth(race, dual, DualWielderFourth(race));

        foreach (var discipline in (ReadOnlySpan<Discipline>)[Discipline.Sharpshooter, Discipline.Trapper, Discipline.Hunter])
        {
            // Common and Archer rows go into one array, because a second AddThird for the same key
            // would throw.
            classes.AddThird(race, discipline, [.. Rows([new("signal_flare", 60)]), .. discipline == bow ? Archer(race) : []]);
            // Disciplines that are not the race's own get the two masteries as their whole
            // fourth-class entry.
            classes.AddFourth(race, discipline, discipline == bow ? ArcherFourth(race) : Rows(RogueMasteries()));
        }
    }

    /// <summary>
    /// Feeds both fourth-class tables and the short entries in AddRogues, so an edit reaches all of
    /// them.
    /// </summary>
    private static SkillLadder[] RogueMasteries() => [new("reuse_reset_momentum", 76), new("double_mastery", 81)];

    /// <summary>
    /// prowl, lure and vanish are left out, since AddRogues puts them before these rows. The
    /// fifteen amounts go with the FighterThird levels; weapon_mastery starts later, at 43, and so
    /// lists its own fourteen levels with fourteen rungs.
    /// </summary>
    private static ClassSkill[] DualWielder(Race race) =>
    [
        .. Rows(
        [
            new("sprint", 46, 2),
            new("evasion_boost", 60, 2),
            new("vital_points", [52, 64, 74]),
            new("overpower", 40) { Sp = [28_000] },
            .. DualWielderOf(race),
        ]),
        .. Passives(FighterThird,
            [20_400, 25_900, 30_900, 31_300, 38_600, 46_200, 55_800, 105_000, 130_000, 162_000,
             267_000, 329_000, 363_000, 600_000, 878_000],
        [
            new("dual_weapon_prof", 40),
            new("fighter_critical_dmg_mastery", FighterThird, [14, 17, 19, 22, 29, 32, 35, 38, 41, 56, 61, 65, 70, 79, 80]),
            new("light_armor_mastery", FighterThird, [12, 13, 15, 16, 17, 18, 20, 21, 23, 24, 25, 27, 29, 30, 31]),
            new("rogue_crit_resist", [40, 60], 2) { Sp = [61_900, 317_000] },
            new("rogue_critical_rate_mastery", [40, 52, 70], 2),
            new("hp_regeneration", [43, 46, 49, 52, 62, 68, 74], [8, 10, 11, 12, 13, 14, 15]),
            new("mp_regeneration", [43, 46, 49, 52, 62, 68, 74], 4),
            new("rogue_swift_mastery", 43, 2),
            new("weapon_mastery", [43, 46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74], [17, 18, 19, 22, 25, 27, 29, 31, 33, 35, 37, 40, 44, 46]),
            new("fury_mastery", [46, 58], 4),
            new("rogue_evasion", [46, 58], 9),
        ]),
    ];

    /// <summary>
    /// The first two ladders of each arm span fifteen levels, and DualWielderFourthOf continues
    /// them at 16; the other two end here with three rungs.
    /// </summary>
    private static SkillLadder[] DualWielderOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("killing_stab", FighterThird),
            new("heavy_stab", FighterThird),
            new("rouge_huamn_pahantom_jump", [52, 60, 74]),
            new("lethal_focus", [40, 60, 70]),
        ],
        Race.Elf =>
        [
            new("killing_stab", FighterThird),
            new("swift_stab", FighterThird),
            new("rouge_elf_pahantom_jump", [52, 60, 74]),
            new("lethal_precision", [40, 60, 70]),
        ],
        _ =>
        [
            new("venom_stab", FighterThird),
            new("venom_burst", FighterThird),
            new("rouge_demon_pahantom_jump", [52, 60, 74]),
            new("lethal_frenzy", [40, 60, 70]),
        ],
    };

    /// <summary>
    /// This line learns bow_mastery, from rung 6 after the rogue's five, but not weapon_mastery,
    /// fury_mastery or rogue_evasion, which stay at the rungs Rogue gave.
    /// </summary>
    private static ClassSkill[] Archer(Race race) =>
    [
        .. Rows(
        [
            new("archer_twin_arrows", FighterThird),
            new("explosive_arrow", FighterThird),
            new("bow_blessing", [58, 66, 74]),
            new("bow_spirit", [58, 66, 74]),
            new("bow_expertise", 52, 2) { Sp = [37_000] },
            new("bow_stance", 60),
            new("overpower", 40) { Sp = [28_000] },
            new(BowBuffOf(race), [58, 66, 74]),
            new(TrapOf(race), FighterThird),
            new(MagicArrowOf(race), FighterThird),
        ]),
        .. Passives(FighterThird,
            [16_400, 20_800, 25_000, 25_300, 33_400, 41_500, 48_700, 87_800, 105_000, 126_000,
             199_000, 236_000, 261_000, 431_000, 632_000],
        [
            new("bow_mastery", FighterThird, 6),
            new("fighter_critical_dmg_mastery", FighterThird, [11, 13, 16, 20, 22, 24, 26, 28, 31, 33, 36, 39, 42, 44, 46]),
            new("light_armor_mastery", FighterThird, [12, 13, 15, 16, 17, 18, 20, 21, 23, 24, 25, 27, 29, 30, 31]),
            new("rogue_bow_proficiency", 40, 2),
            new("rogue_crit_resist", [40, 60], 2) { Sp = [49_700, 266_000] },
            new("hp_regeneration", [43, 46, 49, 52, 62, 68, 74], [8, 10, 11, 12, 13, 14, 15]),
            new("mp_regeneration", [43, 46, 49, 52, 62, 68, 74], 4),
            new("rogue_swift_mastery", 43, 2),
        ]),
    ];

    private static string BowBuffOf(Race race) => race switch
    {
        Race.Human => "bow_focus",
        Race.Elf => "archer_bow_swiftness",
        _ => "bow_ferocity",
    };

    /// <summary>
    /// Archer and ArcherFourth both take the id from here, which keeps rungs 1 to 15 and those from
    /// 16 on the same skill.
    /// </summary>
    private static string TrapOf(Race race) => race switch
    {
        Race.Human => "poison_trap",
        Race.Elf => "binding_trap",
        _ => "bleeding_trap",
    };

    private static string MagicArrowOf(Race race) => race switch
    {
        Race.Human => "archer_human_magic_arrow",
        Race.Elf => "archer_elf_magic_arrow",
        _ => "archer_demon_magic_arrow",
    };

    /// <summary>
    /// rogue_evasion starts at 11 because DualWielder taught rungs 9 and 10; its five levels end at
    /// 15. fighter_critical_dmg_mastery follows rung 80, so plain counting from 81 serves, while
    /// weapon_mastery skips rungs and lists them. The human magic_resistance has a call of its own
    /// with no amounts, which keeps the four above from being passed for it.
    /// </summary>
    private static ClassSkill[] DualWielderFourth(Race race) =>
    [
        .. Rows(
        [
            new("assassination_instinct", 76),
            new("perfect_strike", 80),
            new("brutal_strike", 80),
            new("overpower", 76, 2) { Sp = [6_500_000] },
            .. DualWielderFourthOf(race),
            .. RogueMasteries(),
        ]),
        .. FourthPassives([2_670_000, 3_640_000, 4_530_000, 24_400_000],
        [
            new("fighter_critical_dmg_mastery", Fourth, 81),
            new("light_armor_mastery", Fourth, [32, 33, 34, 36, 37, 38, 39, 41, 42, 43, 44, 45, 46, 47, 48]),
            new("rogue_evasion", [76, 78, 80, 82, 85], 11),
            new("rogue_swift_mastery", [76, 79, 82, 85], 3),
            new("weapon_mastery", Fourth, [48, 51, 53, 55, 58, 62, 64, 66, 70, 72, 73, 76, 77, 80, 81]),
            new("fury_mastery", [78, 80, 82, 85, 87], 6),
        ]),
        .. race == Race.Human ? FourthPassives([], [new("magic_resistance", [80, 85, 90])]) : [],
    ];

    /// <summary>
    /// The human arm is one ladder shorter; its counterpart at 80, 85 and 90 is the
    /// magic_resistance that DualWielderFourth adds as a passive.
    /// </summary>
    private static SkillLadder[] DualWielderFourthOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("killing_stab", Fourth, 16),
            new("heavy_stab", Fourth, 16),
            new("magical_armor", 83),
        ],
        Race.Elf =>
        [
            new("killing_stab", Fourth, 16),
            new("swift_stab", Fourth, 16),
            new("anti_physical", [80, 85, 90]),
            new("dodge", 83),
        ],
        _ =>
        [
            new("venom_stab", Fourth, 16),
            new("venom_burst", Fourth, 16),
            new("duel_expertise", [80, 85, 90]),
            new("demon_contract", 83),
        ],
    };

    /// <summary>
    /// rogue_evasion starts at 9, not at 11 as for the dual wielder, because Archer adds nothing to
    /// the rogue's rung 8. bow_mastery had five rungs in Rogue and fifteen in Archer, so it starts
    /// at 21.
    /// </summary>
    private static ClassSkill[] ArcherFourth(Race race) =>
    [
        .. Rows(
        [
            new("archer_twin_arrows", Fourth, 16),
            new("explosive_arrow", Fourth, 16),
            new("heavy_arrow", 84),
            new("archer_arrow_barrage", 85),
            new("overpower", 76, 2) { Sp = [6_500_000] },
            new(TrapOf(race), Fourth, 16),
            new(MagicArrowOf(race), Fourth, 16),
            .. ArcherFourthOf(race),
            .. RogueMasteries(),
        ]),
        .. FourthPassives([2_240_000, 3_120_000, 4_330_000, 21_600_000],
        [
            new("bow_mastery", Fourth, 21),
            new("fighter_critical_dmg_mastery", Fourth, [49, 51, 53, 55, 58, 60, 63, 67, 69, 72, 74, 75, 76, 77, 78]),
            new("light_armor_mastery", Fourth, [32, 33, 34, 36, 37, 38, 39, 41, 42, 43, 44, 45, 46, 47, 48]),
            new("rogue_evasion", [76, 78, 80, 82, 85], 9),
            new("rogue_swift_mastery", [76, 79, 82, 85], 3),
        ]),
    ];

    /// <summary>
    /// Each arm pairs a mastery at 76 with an arrow at 85, both from rung 1, since neither appears
    /// in Archer.
    /// </summary>
    private static SkillLadder[] ArcherFourthOf(Race race) => race switch
    {
        Race.Human => [new("bow_damage_mastery", 76), new("dazzling_arrow", 85)],
        Race.Elf => [new("bow_management_mastery", 76), new("healing_arrow", 85)],
        _ => [new("bow_swift_mastery", 76), new("bleeding_arrow", 85)],
    };
}
