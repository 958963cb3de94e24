/*
 * Builds the third and fourth class skill rows of the Warchanter for one race. AddRace calls
 * Warchanter and WarchanterFourth, and each splices in the ladders of its own race helper before
 * Rows flattens them; the passives come from shared mage helpers and are appended after that. A
 * ladder pairs levels with rungs, either as a list of rungs or as a first rung that counts up. The
 * fourth class continues many third class ladders, so the length of a ladder in one half fixes the
 * first rung in the other.
 */
namespace Game.Shared;

// The buffer that a priest can become.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// Rows keeps the written order, which is the order that players see, so the race's own skills
    /// stand just before hp_boost. Rungs may jump: cast_spd_as opens rung 1 at 44 and rung 3 at 52,
    /// and NextLearnableLevel copes because it looks for the lowest offered rung above the owned
    /// one. The fourteen SP prices of the passives match MageThird by position, so a level added
    /// there needs a price here too.
    /// </summary>
    private static ClassSkill[] Warchanter(Race race) =>
    [
        .. Rows(
        [
            new("resurrection", [40, 44, 48, 52, 56, 58, 60, 62, 64, 66], 3),
            new("cast_atk_phys", 40, 3),
            new("cast_spd_as", [44, 52], [1, 3]),
            new("cast_vamp", [44, 58, 72], 3),
            new("cast_crit_rate", [44, 52], 5),
            new("cast_crit_dmg", [40, 48, 56], 4),
            new("cast_accuracy", [40, 48, 56], 2),
            new("cast_atk_mag", [44, 52], 3),
            new("cast_mcrit_rate", [62, 70], [3, 6]),
            new("cast_spd_cast", 48, 3),
            new("cast_interrupt", [44, 52, 60, 68], [3, 5, 6, 7]),
            new("cast_mp_regen", [40, 48, 56], [2, 4, 6]),
            new("cast_def_mag", [44, 52], 3),
            new("cast_mp_max", [44, 48, 52, 56, 62, 70]),
            new("mana_blessing", [58, 66, 72]),
            new("cast_def_phys", 44, 3),
            new("cast_hp_regen", [48, 56], [4, 6]),
            new("cast_hp_max", [44, 48, 52, 56, 64, 70]),
            new("cast_spd_eva", [44, 52], 3),
            new("cast_cc_res_mag", [40, 48, 56], 2),
            new("cast_cc_res_phys", [40, 52, 64, 72]),
            new("cast_shield_block", [40, 48, 56, 62, 66, 70]),
            new("cast_shield_def", [58, 66, 72]),
            new("holy_frenzy", 52, 2),
            new("great_might", [58, 66, 72]),
            new("great_bulwark", [58, 66, 72]),
            new("madness", 56),
            new("war_might", 74),
            new("war_bulwark", 74),
            new("wc_wind_grace", 56),
            new("wc_feral_precision", 58),
            new("wc_arcane_serenity", 70),
            new("wc_arcane_insight", 72),
            new("wc_body_reinforcement", 72),
            new("wc_feral_bloodlust", 74),
            new("wc_soul_reinforcement", 74),
            new("wc_shield_reinforcement", 74),
            new("wc_arcane_feral_protection", 74),
            new("shrouding_hymn", 74),
            new("npc_harmony_warrior", [40, 44, 48, 56, 58, 74]),
            new("npc_harmony_protection", [44, 52, 56, 66, 74]),
            new("harmony_of_speed", [48, 58]),
            new("npc_harmony_wizard", [48, 52, 58, 66, 74]),
            new("great_heal", [40, 44, 48, 52, 56, 58, 60, 62, 64, 66, 68]),
            new("harmony_of_restoration", MageThird),
            new("mana_vampirism", [40, 60, 70]),
            new("monster_knowledge_active", [40, 48, 52], 2),
            .. WarchanterOf(race),
            new("hp_boost", [40, 44, 48, 52, 56, 62, 70]) { Sp = [36_000, 43_000, 64_000, 74_000, 81_000, 170_000, 390_000] },
        ]),
        .. Passives(MageThird,
            [8_630, 11_800, 12_700, 17_500, 21_100, 26_200, 48_400, 59_600, 73_100, 119_000, 145_000, 160_000, 265_000, 388_000],
            MageThirdPassives(weaponRung: 7)),
    ];

    /// <summary>
    /// The ladders on KitLevels get thirteen rungs, one for each level, and WarchanterFourthOf goes
    /// on from 14. Rungs of magic_swing differ by race: 2 to 4 for humans, 1 and 2 for elves, and
    /// 3, 5, 6 and 7 for demons, so the arms can't share that ladder.
    /// </summary>
    private static SkillLadder[] WarchanterOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("magic_swing", [40, 52, 58], 2),
            new("sound_smash", KitLevels),
            new("acoustic_bash", KitLevels),
            new("reinforcement", KitLevels),
            new("sharpening", [40, 60, 70]),
            new("combo_mastery", [52, 64, 74]),
        ],
        Race.Elf =>
        [
            new("harmonist_dual_proficiency", 40),
            new("magic_swing", [40, 52]),
            new("magic_stab", KitLevels),
            new("reinforcement_elf", KitLevels),
            new("sharpening_elf", [40, 60, 70]),
            new("combo_mastery_elf", [52, 64, 74]),
        ],
        _ =>
        [
            new("magic_swing", [40, 52, 60, 64], [3, 5, 6, 7]),
            new("sound_smash", KitLevels),
            new("acoustic_shock", KitLevels),
            new("reinforcement_demon", KitLevels),
            new("sharpening_demon", [40, 60, 70]),
            new("combo_mastery_demon", [52, 64, 74]),
        ],
    };

    /// <summary>
    /// First rungs follow from the third class: npc_harmony_protection has five levels there and
    /// goes on at 6, harmony_of_restoration has fourteen and goes on at 15. With othersInGroup at
    /// 1, FourthPassives divides the weapon and defence gold of a level by one more than the
    /// passives listed, so a lone weapon passive pays half its sum. The magic sum is not divided
    /// further.
    /// </summary>
    private static ClassSkill[] WarchanterFourth(Race race) =>
    [
        .. Rows(
        [
            new("harmony_of_restoration", FourthEven, 15),
            new("wc_soul_reinforcement", FourthEven, 2),
            new("wc_arcane_feral_protection", FourthEven, 2),
            new("shrouding_hymn", Fourth, 2),
            new("npc_harmony_protection", 76, 6),
            new("npc_harmony_wizard", [77, 78, 79], 6),
            new("harmony_of_the_soul", [77, 78, 79, 80, 81, 82, 83]),
            new("harmony_of_madness", 83),
            new("urgent_lesser_heal", 83),
            new("harmony_mark", [79, 83]),
            .. WarchanterFourthOf(race),
            new("lasting_enchantment", 76),
        ]),
        .. FourthPassives([2_310_000, 3_560_000, 5_320_000, 25_900_000], MageFourthPassives(weaponRung: 35), othersInGroup: 1),
    ];

    /// <summary>
    /// The magic_swing ladders name both prices because Rows, unlike FourthPassives, fills none in.
    /// A zero counts as a price: SpCostOf falls back to the skill's own cost only when a row has
    /// null. The rungs jump here as well, so players see other numbers: in the two human tables
    /// rung 9 is the fifth one offered.
    /// </summary>
    private static SkillLadder[] WarchanterFourthOf(Race race) => race switch
    {
        Race.Human =>
        [
            new("buffer_shield_mastery", 76),
            new("magic_swing", [76, 80, 83, 90], [5, 9, 11, 12])
            {
                Sp = [2_310_000, 0, 0, 0], Gold = [500_000, 2_500_000, 7_500_000, 50_000_000],
            },
            new("sound_smash", Fourth, 14),
            new("acoustic_bash", Fourth, 14),
            new("reinforcement", FourthEven, 14),
            new("sharpening", [76, 80, 86, 90], 4),
        ],
        Race.Elf =>
        [
            new("magic_swing", [76, 80, 83], [5, 10, 11]) { Sp = [2_310_000, 0, 0], Gold = [500_000, 2_500_000, 7_500_000] },
            new("magic_stab", Fourth, 14),
            new("reinforcement_elf", FourthEven, 14),
            new("sharpening_elf", [76, 80, 86, 90], 4),
        ],
        _ =>
        [
            new("magic_swing", [76, 80, 82, 84], [8, 12, 13, 14])
            {
                // Prices match the levels by position: rung 13 opens at 82 for no SP and 5,000,000
                // gold. A new level needs an entry in both lists.
                Sp = [2_310_000, 0, 0, 0], Gold = [500_000, 2_500_000, 5_000_000, 15_000_000],
            },
            new("sound_smash", Fourth, 14),
            new("acoustic_shock", Fourth, 14),
            new("reinforcement_demon", FourthEven, 14),
            new("sharpening_demon", [76, 80, 86, 90], 4),
        ],
    };
}
