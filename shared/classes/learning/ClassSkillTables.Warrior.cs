/*
 * Builds the skill rows of the warrior and of its two disciplines, the Ravager and the Warlord, in
 * their third and fourth class. AddRace registers one result per stage; Cumulative later joins the
 * stages, so a table holds just what its own stage adds. Ladders that both disciplines share come
 * from the WarriorThird, WarriorMasteries and passive helpers, and race helpers supply the rest.
 * Rungs run on from stage to stage, so a change to a shared ladder must fit both disciplines and
 * the tables before and after it.
 */
namespace Game.Shared;

// The warrior, and the Ravager and the Warlord that grow from it.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// ByLevel keeps the written order within a level, which is why hp_boost stands here twice: at
    /// 28 its second rung comes after battle_regeneration, where a single ladder would put it
    /// before. Levels in a ladder must rise, since ByLevel waits for the next one and would drop
    /// the rest after a level it has passed. Of the passives, rogue_evasion at 28 opens rung 5 for
    /// 6,180 SP, the third price.
    /// </summary>
    private static ClassSkill[] Warrior() =>
    [
        .. ByLevel(
        [
            new("smash", FighterSecond),
            new("hp_boost", 20),
            new("overpower", 20),
            new("single_mark", 20),
            new("battle_regeneration", 28),
            new("battle_presence", 32),
            new("monster_knowledge_active", 32),
            new("battle_defence", 36),
            new("battle_resilience", 36),
            new("hp_boost", [28, 36], 2),
        ]),
        .. Passives(FighterSecond, [2_140, 3_790, 6_180, 9_480, 13_900],
        [
            new("blunt_cleave", [20, 28, 36]),
            new("fighter_accuracy", 20),
            new("fighter_critical_dmg_mastery", FighterSecond, [1, 2, 3, 5, 6]),
            new("heavy_armor_mastery", FighterSecond, [4, 6, 7, 9, 10]),
            new("light_armor_mastery", FighterSecond, [6, 8, 10, 12, 14]),
            new("rogue_evasion", [20, 24, 28], [2, 4, 5]),
            new("strength_mastery", 20, 2),
            new("weapon_mastery", FighterSecond, [9, 11, 12, 14, 16]),
            new("hp_regeneration", [24, 32]),
        ]),
    ];

    /// <summary>
    /// Warrior gives the first rung of battle_presence and battle_defence, so both go on at 2.
    /// Passives sorts its ladders by id, so the shared ones may stand first here without changing
    /// what players see. It fills in SP only where a row has none, which lets strength_mastery keep
    /// its own 13,900.
    /// </summary>
    private static ClassSkill[] Ravager(Race race) =>
    [
        .. Rows(
        [
            HpBoost([35_000, 50_000, 80_000, 170_000, 280_000, 390_000, 880_000]),
            .. WarriorThird(),
            new("battle_presence", [46, 55], 2),
            new("battle_defence", [43, 52], 2),
            new("warrior_charge", 40),
            .. RavagerOf(race),
        ]),
        .. Passives(FighterThird,
            [14_100, 17_600, 21_400, 22_100, 33_800, 45_500, 54_200, 96_500, 114_000, 135_000,
             210_000, 246_000, 272_000, 449_000, 658_000],
        [
            .. WarriorThirdPassives(masterySp: 13_900),
            new("strength_mastery", [40, 52], 3) { Sp = [13_900] },
            new("weapon_mastery", FighterThird, [30, 34, 38, 42, 46, 49, 52, 56, 60, 64, 68, 71, 74, 78, 81]),
            new("fighter_accuracy", [46, 52], 2),
        ]),
    ];

    /// <summary>
    /// Ladders on FighterThird fill rungs 1 to 15, and RavagerFourthOf resumes them at 16. The
    /// elf's sword_blast uses the levels of the human focused_blast, and both resume at 9, so a
    /// change to that level list touches two races.
    /// </summary>
    private static SkillLadder[] RavagerOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("warrior_focus", SkillCatalog.WarriorFocusLevels),
            new("focus_mastery", SkillCatalog.WarriorFocusLevels),
            new("focused_blast", SkillCatalog.FocusedBlastLevels),
            new("focused_double_slash", SkillCatalog.FocusedDoubleLevels),
            new("focused_tripple_slash", SkillCatalog.FocusedTripleLevels),
            new("champion_presence", SkillCatalog.W3PresenceLevels),
            new("warrior_human_slash", FighterThird),
        ],
        Race.Elf =>
        [
            new("saints_presence", SkillCatalog.W3PresenceLevels),
            new("warrior_elf_slash", FighterThird),
            new("warrior_sword_dance", FighterThird),
            new("sword_blast", SkillCatalog.FocusedBlastLevels),
        ],
        _ =>
        [
            new("berserker_presence", SkillCatalog.W3PresenceLevels),
            new("warrior_demon_slash", FighterThird),
            new("battle_frenzy", SkillCatalog.W3FrenzyLevels),
            new("sword_shock", FighterThird),
            new("demonic_smash", FighterThird),
        ],
    };

    /// <summary>
    /// Where the Ravager stops, some ladders go further: WarriorThird brings battle_regeneration to
    /// rung 4, and the extra ladder adds 5 and 6. In the same way blunt_cleave goes on from the
    /// warrior's three rungs to 9.
    /// </summary>
    private static ClassSkill[] Warlord(Race race) =>
    [
        .. Rows(
        [
            HpBoost([42_000, 65_000, 80_000, 170_000, 280_000, 390_000, 880_000]),
            .. WarriorThird(),
            new("battle_regeneration", [64, 70], 5),
            new("warrior_charge", 40),
            new("battle_revival", 70),
            new("taunting_shout", [52, 74]),
            new("shocking_shout", FighterThird),
            new("waraoe_wirlwind", FighterThird),
            new(SupportOf(race), SkillCatalog.WaraoeSupportLevels),
            new(ShoutOf(race), FighterThird),
        ]),
        .. Passives(FighterThird,
            [14_100, 17_100, 20_700, 21_600, 33_400, 45_400, 53_900, 95_200, 112_000, 131_000,
             203_000, 236_000, 260_000, 430_000, 630_000],
        [
            .. WarriorThirdPassives(masterySp: 13_500),
            new("blunt_cleave", [40, 43, 46, 49, 52, 55], 4),
            new("strength_mastery", 40, 3) { Sp = [13_500] },
            new("weapon_mastery", FighterThird, [21, 24, 28, 31, 35, 39, 43, 47, 50, 53, 57, 61, 65, 69, 72]),
            new("fighter_accuracy", 52, 2),
        ]),
    ];

    /// <summary>
    /// Warlord and WarlordFourth both ask for this id, and the latter adds the single rung 4 at
    /// level 80.
    /// </summary>
    private static string SupportOf(Race race) => race switch
    {
        Race.Human => "waraoe_support",
        Race.Elf => "waraoe_life_support",
        _ => "waraoe_blood_support",
    };

    /// <summary>
    /// The id carries one ladder through two tables, with rungs 1 to 15 in Warlord and from 16 in
    /// WarlordFourth.
    /// </summary>
    private static string ShoutOf(Race race) => race switch
    {
        Race.Human => "shattering_shout",
        Race.Elf => "crippling_shout",
        _ => "breaking_shout",
    };

    /// <summary>
    /// Goes on from the warrior's three rungs with 4 to 10, so sp needs seven prices in level
    /// order. At 43 rung 4 costs a Ravager 35,000 and a Warlord 42,000.
    /// </summary>
    private static SkillLadder HpBoost(int[] sp) => new("hp_boost", [43, 49, 55, 62, 66, 70, 74], 4) { Sp = sp };

    /// <summary>
    /// Each first rung depends on Warrior: overpower has rung 1 there and gets 2 here, while
    /// final_stand is new and starts at 1.
    /// </summary>
    private static SkillLadder[] WarriorThird() =>
    [
        new("final_stand", [40, 52, 60]),
        new("battle_regeneration", [40, 49, 58], 2),
        new("battle_resilience", [49, 62], 2),
        new("monster_knowledge_active", [40, 46, 52, 58, 64], 2),
        new("overpower", 40, 2),
    ];

    /// <summary>
    /// Both disciplines share the rungs but not the price: masterySp goes into the two ladders that
    /// name their own SP, and Passives prices rows without SP from the caller's list. Rungs of
    /// hp_regeneration go on from the warrior's 2 and skip 5, 8 and 10.
    /// </summary>
    private static SkillLadder[] WarriorThirdPassives(int masterySp) =>
    [
        new("fighter_critical_dmg_mastery", FighterThird, [8, 10, 12, 15, 18, 21, 23, 25, 27, 30, 32, 34, 37, 40, 43]),
        new("heavy_armor_mastery", FighterThird, [13, 14, 16, 19, 20, 21, 23, 24, 25, 28, 30, 33, 35, 38, 40]),
        new("heavy_vitality", [40, 52, 60, 64, 68, 72]) { Sp = [masterySp] },
        new("hp_regeneration", [40, 46, 52, 58, 68, 74], [3, 4, 6, 7, 9, 11]) { Sp = [masterySp] },
        new("light_armor_mastery", FighterThird, [17, 19, 22, 24, 25, 26, 28, 31, 35, 40, 44, 48, 49, 50, 51]),
        new("warrior_regeneration", [43, 49, 55, 62, 66, 70, 74]),
    ];

    /// <summary>
    /// Shown order is the charge, then the race's skills, then the shared masteries. The four SP
    /// prices cover the first four levels of Fourth; FourthPassives pads the rest with zeros.
    /// </summary>
    private static ClassSkill[] RavagerFourth(Race race) =>
    [
        .. Rows([new("warrior_charge", 76, 2), ..RavagerFourthOf(race), ..WarriorMasteries()]),
        .. FourthPassives([2_080_000, 3_180_000, 4_500_000, 23_200_000], WarriorFourthPassives()),
    ];

    /// <summary>
    /// First rungs continue RavagerOf, so they depend on the lengths of the level lists used there.
    /// Some third class skills, such as battle_frenzy, get no further rungs here.
    /// </summary>
    private static SkillLadder[] RavagerFourthOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("champion_presence", SkillCatalog.W4PresenceLevels, 3),
            new("warrior_human_slash", Fourth, 16),
            new("focused_blast", FourthEven, 9),
            new("focused_double_slash", Fourth, 14),
            new("focused_tripple_slash", Fourth, 11),
            new("focus_force", 78),
            new("focus_limit", 78),
        ],
        Race.Elf =>
        [
            new("saints_presence", SkillCatalog.W4PresenceLevels, 3),
            new("warrior_elf_slash", Fourth, 16),
            new("warrior_sword_dance", Fourth, 16),
            new("sword_blast", FourthEven, 9),
            new("saints_blessing", 78),
        ],
        _ =>
        [
            new("berserker_presence", SkillCatalog.W4PresenceLevels, 3),
            new("warrior_demon_slash", Fourth, 16),
            new("sword_shock", Fourth, 16),
            new("demonic_smash", Fourth, 16),
            new("parry", 78),
        ],
    };

    /// <summary>
    /// Continues the Warlord's ladders: final_stand has three rungs and goes on at 4,
    /// taunting_shout has two and goes on at 3, and hp_boost follows rung 10 of HpBoost with 11.
    /// </summary>
    private static ClassSkill[] WarlordFourth(Race race) =>
    [
        .. Rows(
        [
            new("warrior_charge", 76, 2),
            new("warrior_charge_normal", 80),
            new("flash_step", 80),
            new("charge_n_shock", 80),
            new("warrior_charge_aoe", 80),
            new("shocking_shout", Fourth, 16),
            new("shocking_javelin", Fourth),
            new("waraoe_wirlwind", Fourth, 16),
            new("master_of_combat", 76),
            new("taunting_shout", [80, 90], 3),
            new("final_stand", [80, 90], 4),
            new("hp_boost", FourthEven, 11),
            new(ShoutOf(race), FourthEven, 16),
            new(SupportOf(race), 80, 4),
            .. WarriorMasteries(),
        ]),
        .. FourthPassives([2_150_000, 3_120_000, 4_830_000, 22_700_000], WarriorFourthPassives()),
    ];

    /// <summary>
    /// Rung 3 of overpower follows rung 1 from Warrior and rung 2 from WarriorThird, so both
    /// disciplines can share it.
    /// </summary>
    private static SkillLadder[] WarriorMasteries() =>
        [new("overpower", 76, 3), new("reuse_reset_momentum", 76), new("double_mastery", 81)];

    /// <summary>
    /// Rungs must lie above those of both disciplines: weapon_mastery starts at 82, right after the
    /// Ravager's 81 but ten above the Warlord's 72. KindOf counts unlisted ids as defence, so at 76
    /// four ladders share the defence gold and two the weapon gold. A share of 1,000,000 or more is
    /// rounded to 100,000: a sum of 5,000,000 split four ways gives 1,300,000 each. Every call
    /// makes a new array, so the sort in Passives, which works in place, leaves no trace for the
    /// next caller.
    /// </summary>
    private static SkillLadder[] WarriorFourthPassives() =>
    [
        new("fighter_critical_dmg_mastery", Fourth, [44, 45, 47, 48, 50, 52, 54, 57, 59, 62, 64, 66, 68, 71, 73]),
        new("heavy_armor_mastery", Fourth, [43, 45, 46, 47, 50, 51, 53, 54, 55, 58, 59, 60, 61, 63, 64]),
        new("heavy_vitality", [76, 80, 85], 7),
        new("light_armor_mastery", Fourth, 52),
        new("rogue_evasion", [76, 80, 86], 6),
        new("weapon_mastery", Fourth, [82, 83, 84, 86, 87, 88, 90, 91, 93, 94, 95, 96, 97, 98, 99]),
    ];
}
