/*
 * Builds the skill rows of the priest, its Lightbringer third class and the fourth class after it.
 * Each stage joins common ladders, those of the race and passives into one array; the third and
 * fourth also spread in twins from SkillCatalog. A skill's rungs run on across the stages, so the
 * start rung of a ladder depends on where the stage before stopped. The passives of the third and
 * fourth class come from helpers shared with the Magus.
 */
namespace Game.Shared;

// The priest, and the healer of its two third classes.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// Cast skills of the mage go on here: cast_atk_phys was rung 1 at level 7 and is rung 2 at 20.
    /// The cast to SkillLadder[] gives the conditional a type, which two bare collection
    /// expressions lack inside a spread; elves get the empty branch. The passives match
    /// MageSecondPassives in levels and rungs, but three of them carry an Sp of their own, so that
    /// helper cannot stand in and a change of rungs has to be made in both to keep them alike.
    /// </summary>
    private static ClassSkill[] Healer(Race race) =>
    [
        .. Rows(
        [
            new("holy_bolt", MageSecond),
            new("heal", MageSecond),
            new("quick_heal", MageSecond),
            new("party_heal", MageSecond),
            new("cast_atk_phys", 20, 2),
            new("cast_spd_move", 20, 2),
            new("cast_spd_cast", 20),
            new("cast_interrupt", 20),
            new("cast_def_phys", 25, 2),
            new("cast_cc_res_mag", 25),
            new("cast_atk_mag", 25, 2),
            new("cast_interrupt", 25, 2),
            new("cast_crit_rate", 25, 4),
            new("cast_vamp", 30, 2),
            new("cast_spd_eva", 30, 2),
            new("cast_spd_move", 30, 3),
            new("cast_accuracy", 30),
            new("cast_hp_regen", 35, 2),
            new("cast_def_mag", 35),
            new("cast_spd_cast", 35, 2),
            new("holy_frenzy", 35),
            new("antidote", [20, 35]),
            new("restore_mana", [30, 35]),
            new("resurrection", [20, 30]),
            .. race == Race.Elf ? (SkillLadder[])[] : [new("holy_spike", MageSecond), new("monster_knowledge_active", 35)],
        ]),
        .. Passives(MageSecond, [1_890, 2_210, 3_950, 6_480],
        [
            new("anti_magic", MageSecond, [3, 4, 5, 7]),
            new("cooldown_mastery", 20) { Sp = [1_100] },
            new("mage_armor_mastery", MageSecond, 3),
            new("magic_resistance", [20, 30], [1, 3]) { Sp = [1_100] },
            new("mp_capacity", [20, 30]) { Sp = [1_100] },
            new("spellcaster_weapon_mastery", MageSecond, 2),
            new("weapon_mastery", MageSecond, 3),
            new("cast_speed_mastery", 25),
            new("mp_regeneration", [25, 35]),
            new("hp_regeneration", 35),
        ]),
    ];

    /// <summary>
    /// Start rungs follow from the healer's: resurrection had rungs 1 and 2, so it starts at 3, and
    /// antidote's seven levels give rungs 3 to 9. Where rungs are skipped, a list names each one,
    /// as for cast_interrupt, which goes from 2 to 3, 5, 6 and 7. The fourteen amounts go with the
    /// fourteen levels of MageThird, so the two must stay equal in length.
    /// </summary>
    private static ClassSkill[] Lightbringer(Race race) =>
    [
        .. Rows(
        [
            new("holy_ray", MageThird),
            new("great_heal", MageThird),
            new("party_great_heal", MageThird),
            new("resurrection", MageThird, 3),
            new("restore_mana", MageThird, 3),
            new("urgent_heal", [44, 48, 52, 56]),
            new("ultimate_heal", [58, 60, 62, 64, 66, 68, 70, 72, 74]),
            new("ultimate_party_heal", [58, 60, 62, 64, 66, 68, 70, 72, 74]),
            new("resurrection_field", [44, 58, 66, 74]),
            new("antidote", [44, 52, 58, 62, 66, 70, 74], 3),
            new("mana_ray", [56, 58, 60, 62, 64, 66, 68, 70, 72, 74]),
            new("mana_strain", [52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74]),
            new("meditation", [56, 60, 64, 68]),
            new("weapon_break", [62, 66, 70, 74]),
            new("conceal", 40),
            new("cast_atk_phys", 40, 3),
            new("cast_def_phys", 44, 3),
            new("cast_atk_mag", [44, 52], 3),
            new("cast_def_mag", [44, 52], 3),
            new("cast_accuracy", [40, 48, 56], 2),
            new("cast_spd_eva", [44, 52], 3),
            new("cast_spd_as", [44, 52], [1, 3]),
            new("cast_spd_cast", 48, 3),
            new("cast_vamp", [44, 58, 72], 3),
            new("cast_interrupt", [44, 52, 60, 68], [3, 5, 6, 7]),
            new("cast_crit_rate", [44, 52], 5),
            new("cast_crit_dmg", [40, 48, 56], 4),
            new("cast_mcrit_rate", [62, 70], [3, 6]),
            new("cast_hp_max", [44, 48, 52, 56, 64, 70]),
            new("cast_mp_max", [44, 48, 52, 56, 62, 70]),
            new("cast_hp_regen", [48, 56], [4, 6]),
            new("cast_mp_regen", [40, 48, 56], [2, 4, 6]),
            new("cast_cc_res_mag", [40, 48, 56], 2),
            new("cast_cc_res_phys", [40, 52, 64, 72]),
            new("cast_shield_block", [40, 48, 56, 62, 66, 70]),
            new("cast_shield_def", [58, 66, 72]),
            new("holy_frenzy", 52, 2),
            new("mana_blessing", [58, 66, 72]),
            new("great_might", [58, 66, 72]),
            new("great_bulwark", [58, 66, 72]),
            .. LightbringerOf(race),
        ]),
        .. SkillCatalog.LightbringerTwinsFor(race),
        .. Passives(MageThird,
            [7_830, 10_700, 10_900, 13_900, 15_400, 18_300, 32_500, 38_500, 45_400, 71_100, 83_300, 92_000, 152_000, 223_000],
            MageThirdPassives(weaponRung: 6)),
    ];

    /// <summary>
    /// The last arm serves every race other than Human and Elf. Its mana_totem has eleven levels of
    /// its own instead of MageThird, and LightbringerFourthOf adds no rungs to it.
    /// </summary>
    private static SkillLadder[] LightbringerOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("quick_great_heal", MageThird),
            new("gravity", MageThird),
        ],
        Race.Elf =>
        [
            new("healer_blessing", MageThird),
            new("bind", MageThird),
        ],
        _ =>
        [
            new("healing_totem", MageThird),
            new("armor_break", MageThird),
            new("mana_totem", [52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74]),
        ],
    };

    /// <summary>
    /// A skill carried over starts one above its last third-class rung: great_heal had fourteen, so
    /// 15; ultimate_heal nine, so 10; mana_strain eleven, so 12. Elves get no mana_blessing in this
    /// list and humans no cast_cc_res_phys, though both learn the earlier rungs in the third class.
    /// </summary>
    private static ClassSkill[] LightbringerFourth(Race race) =>
    [
        .. Rows(
        [
            new("holy_ray", Fourth, 15),
            new("great_heal", Fourth, 15),
            new("party_great_heal", Fourth, 15),
            new("ultimate_heal", FourthEven, 10),
            new("conceal", Fourth, 2),
            new("ultimate_party_heal", FourthEven, 10),
            new("mana_ray", FourthEven, 11),
            new("mana_strain", FourthEven, 12),
            new("weapon_break", FourthEven, 5),
            new("resurrection", [76, 80], 17),
            new("resurrection_field", [76, 80], 5),
            new("antidote", 76, 10),
            new("healers_shield_mastery", 76),
            new("arcane_resistance", 76),
            new("holy_blessing", 78),
            new("holy_soul", 76),
            new("rite_of_preservation", 83),
            new("urgent_great_heal", 83),
            new("healers_power", [80, 83, 85, 87, 90]),
            .. race == Race.Elf ? (SkillLadder[])[] : [new("mana_blessing", FourthEven, 4)],
            .. race == Race.Human ? (SkillLadder[])[] : [new("cast_cc_res_phys", FourthEven, 5)],
        ]),
        .. SkillCatalog.LightbringerFourthTwinsFor(race, FourthEven),
        .. Rows([..LightbringerFourthOf(race), new("lasting_enchantment", 76)]),
        .. FourthPassives([1_830_000, 3_470_000, 4_030_000, 25_200_000], MageFourthPassives(weaponRung: 34)),
    ];

    /// <summary>
    /// The first two ladders of each arm continue those of LightbringerOf at rung 15, so an id
    /// changed in one method has to change in the other. The marks and restorations are new and
    /// begin at rung 1.
    /// </summary>
    private static SkillLadder[] LightbringerFourthOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("quick_great_heal", Fourth, 15),
            new("gravity", FourthEven, 15),
            new("life_mark", [78, 83]),
            new("life_restoration", 83),
        ],
        Race.Elf =>
        [
            new("healer_blessing", Fourth, 15),
            new("bind", FourthEven, 15),
            new("healer_party_blessing", [83, 84, 85, 86, 87, 88, 89, 90]),
            new("holy_mark", [78, 83]),
            new("elven_restoration", 83),
        ],
        _ =>
        [
            new("healing_totem", Fourth, 15),
            new("armor_break", FourthEven, 15),
            new("blood_mark", [78, 83]),
            new("spirit_restoration", 83),
        ],
    };
}
