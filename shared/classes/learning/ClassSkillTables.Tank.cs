/*
 * Builds the skill rows of the knight line for one race: which rung opens at which level and,
 * where a ladder names it, at what price. AddRace calls the three tables for each race and
 * registers their results as second, third and fourth class. A table puts its Rows or ByLevel
 * skills first, in display order, and then the passives, which Passives and FourthPassives sort
 * and price. The race helpers at the end choose skill ids. Later tables go on with the rungs where
 * earlier ones stop, so a ladder that grows in one table shifts its start in the next.
 */
namespace Game.Shared;

// The knight and its third and fourth class, the Bulwark.
internal static partial class ClassSkillTables
{
    /// <summary>
    /// ByLevel merges its three ladders by level, so shield_shock at 24 comes before the second
    /// rung of tank_shield_mastery at 28, while the taunt follows as a block of its own. Passives
    /// finds SP by position in FighterSecond: level 28 is third, so rung 6 of anti_magic costs
    /// 11,800.
    /// </summary>
    private static ClassSkill[] Tank(Race race) =>
    [
        .. ByLevel(
        [
            new("tank_shield_mastery", [20, 28]),
            new("defensive_wall", 20),
            new("shield_shock", [24, 28, 32, 36]),
        ]),
        .. Rows([new(TauntOf(race), [24, 28, 32, 36])]),
        .. Passives(FighterSecond, [4_090, 7_240, 11_800, 18_100, 26_500],
        [
            new("anti_magic", FighterSecond, [4, 5, 6, 8, 10]),
            new("heavy_armor_mastery", FighterSecond, [5, 8, 11, 12, 15]),
            new("tank_crit_resist", 20),
            new("tank_defence_mastery", 20),
            new("weapon_mastery", FighterSecond, [4, 5, 6, 8, 11]),
            new("mp_regeneration", 36, 12),
        ]),
    ];

    /// <summary>
    /// Tank ends tank_shield_mastery at rung 2, so the five levels here give rungs 3 to 7. A
    /// passive level that is missing from FighterThird and has no price of its own makes the lookup
    /// in Passives throw, which fails the whole registry build.
    /// </summary>
    private static ClassSkill[] Bulwark(Race race) =>
    [
        .. Rows(
        [
            new(WhispsOf(race).First, [40, 46, 52, 58, 62, 66, 70, 74]),
            new(WhispsOf(race).Second, [43, 49, 55, 60, 64, 68, 72, 74]),
            new("whisp_mastery", 60),
            new("tank_shield_mastery", [40, 43, 46, 49, 52], 3),
            new("stay", FighterThird),
            new("shield_shock", SkillCatalog.TankShieldShockLevels, 5),
            new("defensive_wall", 46, 2),
            new("tank_shield_reinforcement", 60),
            new("final_defense", [40, 52, 60]),
            new("tank_aggravated_state", [52, 60, 68]),
            new(TauntOf(race), FighterThird, 5),
            new(HoldOf(race), FighterThird),
            new(SmashOf(race), FighterThird),
        ]),
        .. Passives(FighterThird,
            [26_800, 27_100, 27_400, 27_700, 28_000, 31_400, 38_600, 69_300, 82_500, 98_100,
             155_000, 183_000, 202_000, 333_000, 488_000],
        [
            new("anti_magic", FighterThird, [12, 13, 15, 17, 20, 23, 25, 27, 29, 31, 34, 36, 38, 41, 45]),
            new("heavy_armor_mastery", FighterThird, [17, 18, 20, 22, 24, 26, 27, 29, 31, 32, 34, 36, 37, 39, 40]),
            new("magic_resistance", [40, 52, 62, 70], [1, 3, 4, 5]) { Sp = [7_620, 21_700] },
            new("mp_regeneration", [40, 46, 55, 64, 72], 14) { Sp = [26_800, 27_100] },
            new("tank_crit_resist", [40, 60], 2) { Sp = [7_620] },
            new("tank_defence_mastery", [40, 58], 2) { Sp = [7_620] },
            new("weapon_mastery", FighterThird, [13, 16, 18, 20, 23, 26, 28, 29, 32, 34, 36, 39, 41, 45, 47]),
        ]),
    ];

    /// <summary>
    /// Most ladders go on from Bulwark, but backlash gives elves rungs 4 to 6 and the others 1 to
    /// 3. In FourthPassives a skill with its own gold price still counts as a sharer:
    /// magic_protection leaves anti_magic half of the magic sum at level 80.
    /// </summary>
    private static ClassSkill[] BulwarkFourth(Race race) =>
    [
        .. Rows(
        [
            new("vital_organ_protection", 80),
            new("stay", FourthEven, 16),
            new("shield_shock", FourthEven, 20),
            new("defensive_wall", FourthEven, 3),
            new("magic_wall", FourthEven),
            new("grapple", FourthEven),
            new("tauting_wall", 80),
            new("perfect_whisp", [80, 82, 84, 86, 88, 90]),
            new("whisp_mastery", 83, 2),
            new("undying_will", 83),
            new(TauntOf(race), FourthEven, 20),
            new(HoldOf(race), FourthEven, 16),
            new(SmashOf(race), FourthEven, 16),
            new(race == Race.Elf ? "silencing_shock" : "numbing_shock", FourthEven),
            new(WhispsOf(race).First, FourthEven, 9),
            new(WhispsOf(race).Second, SkillCatalog.TankFourthOdd, 9),
            new("backlash", [77, 80, 83], race == Race.Elf ? 4 : 1),
        ]),
        .. FourthPassives([1_840_000, 6_540_000, 4_740_000, 31_900_000],
        [
            new("anti_magic", Fourth, [47, 49, 51, 52, 53, 54, 55, 56, 57, 59, 60, 61, 62, 63, 64]),
            new("fury_mastery", [76, 80, 85]),
            new("heavy_armor_mastery", Fourth, [41, 42, 44, 47, 48, 49, 52, 55, 56, 57, 59, 62, 64, 65, 66]),
            new("tank_defence_mastery", [76, 79, 80, 82, 85], 4),
            new("weapon_mastery", Fourth, [51, 54, 59, 63, 67, 71, 75, 79, 82, 85, 89, 92, 95, 97, 99]),
            new("tank_crit_resist", [79, 82, 85], 4),
            new("magic_protection", 80) { Sp = [70_900_000], Gold = [10_000_000] },
        ]),
    ];

    /// <summary>
    /// The id must be the same in all three tables, because one ladder runs through them: rungs 1
    /// to 4, then 5 to 19, then from 20.
    /// </summary>
    private static string TauntOf(Race race) => race == Race.Elf ? "charm" : "provoke";

    /// <summary>
    /// Bulwark gives this id fifteen rungs, hence the start at 16 in BulwarkFourth. AddRace passes
    /// three races, so the default arm serves demons.
    /// </summary>
    private static string HoldOf(Race race) => race switch
    {
        Race.Human => "mass_provoke",
        Race.Elf => "freeze",
        _ => "intimidate",
    };

    private static string SmashOf(Race race) => race == Race.Demon ? "shield_smash_power" : "shield_smash_rate";

    /// <summary>
    /// Both ladders reach rung 8 at level 74 and go on from 9, but they open at 40 and 43, so
    /// swapping the pair would change when each whisp is learned.
    /// </summary>
    private static (string First, string Second) WhispsOf(Race race) => race switch
    {
        Race.Human => ("taunting_whisp", "binding_whisp"),
        Race.Elf => ("charming_whisp", "healing_whisp"),
        _ => ("armor_breaking_whisp", "weapon_breaking_whisp"),
    };
}
