/*
 * Builds the definitions of the speed and evasion buffs and of the consumables that grant them.
 * The buffs come in families whose rank rises with strength, and each potion or scroll names one
 * of those buffs by id. The bonus shown on a consumable is written by hand and not read from the
 * buff, so a changed amount must be changed in SpeedBuffs and in the potion and scroll tables
 * alike. Dashes form a family of their own with separate potions. Each call builds new arrays.
 */
using static Game.Shared.BuffLadderSkills;
using static Game.Shared.CommonBuilders;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Buffs of speed, and the potions and scrolls that grant them. A letter tells the grade: a potion of speed is a rung
// stronger than its letter, a scroll exactly as strong.
internal static class SpeedSkills
{
    /// <summary>
    /// The arguments after the id are name, family, rank, effect and amount. Flat amounts are
    /// points, so 15 adds 15 move speed; the others are fractions, so 0.15f is shown as 15%. Ranks
    /// must rise with the amount inside a family, and rungs of one family share a display name.
    /// Agility has four ranks where the others have three, and no potion or scroll below grants its
    /// third.
    /// </summary>
    internal static SkillDef[] SpeedBuffs() =>
    [
        GradedBuff(BuffSwiftC,    "Swift",    FamMove, 1, SkillEffect.BuffMoveSpeed, 15,    "Move Speed", ModifierMode.Flat),
        GradedBuff(BuffSwiftU,    "Swift",    FamMove, 2, SkillEffect.BuffMoveSpeed, 20,    "Move Speed", ModifierMode.Flat),
        GradedBuff(BuffSwiftR,    "Swift",    FamMove, 3, SkillEffect.BuffMoveSpeed, 33,    "Move Speed", ModifierMode.Flat),
        GradedBuff(BuffAlacrityC, "Alacrity", FamCast, 1, SkillEffect.BuffCastSpeed, 0.15f, "Cast Speed"),
        GradedBuff(BuffAlacrityU, "Alacrity", FamCast, 2, SkillEffect.BuffCastSpeed, 0.23f, "Cast Speed"),
        GradedBuff(BuffAlacrityR, "Alacrity", FamCast, 3, SkillEffect.BuffCastSpeed, 0.3f,  "Cast Speed"),
        GradedBuff(BuffAgilityC,  "Agility",  FamEva,  1, SkillEffect.BuffEvasion,   1,     "Evasion", ModifierMode.Flat),
        GradedBuff(BuffAgilityU,  "Agility",  FamEva,  2, SkillEffect.BuffEvasion,   2,     "Evasion", ModifierMode.Flat),
        GradedBuff(BuffAgility3,  "Agility",  FamEva,  3, SkillEffect.BuffEvasion,   3,     "Evasion", ModifierMode.Flat),
        GradedBuff(BuffAgilityR,  "Agility",  FamEva,  4, SkillEffect.BuffEvasion,   4,     "Evasion", ModifierMode.Flat),
        GradedBuff(BuffHasteC,    "Fury",     FamAs,   1, SkillEffect.BuffAtkSpeed,  0.15f, "Attack Speed"),
        GradedBuff(BuffHasteU,    "Fury",     FamAs,   2, SkillEffect.BuffAtkSpeed,  0.23f, "Attack Speed"),
        GradedBuff(BuffHasteR,    "Fury",     FamAs,   3, SkillEffect.BuffAtkSpeed,  0.33f, "Attack Speed"),
    ];

    /// <summary>
    /// For Swift, Alacrity and Fury the C potion grants the U buff, and both the U and the R potion
    /// grant the R buff, because there is no higher rung to move up to. PotSwiftC thus gives +20,
    /// while PotSwiftU and PotSwiftR share a name and give +33. Agility potions are not shifted:
    /// each grants the buff of its own letter, +1, +2 and +4.
    /// </summary>
    internal static SkillDef[] SpeedPotions() =>
    [
        Potion(PotSwiftC,    "Swift Potion (Lesser)",     BuffSwiftU,    SkillEffect.BuffMoveSpeed, "+20 Move Speed"),
        Potion(PotSwiftU,    "Swift Potion (Greater)",    BuffSwiftR,    SkillEffect.BuffMoveSpeed, "+33 Move Speed"),
        Potion(PotSwiftR,    "Swift Potion (Greater)",    BuffSwiftR,    SkillEffect.BuffMoveSpeed, "+33 Move Speed"),
        Potion(PotAlacrityC, "Alacrity Potion (Lesser)",  BuffAlacrityU, SkillEffect.BuffCastSpeed, "+23% Cast Speed"),
        Potion(PotAlacrityU, "Alacrity Potion (Greater)", BuffAlacrityR, SkillEffect.BuffCastSpeed, "+30% Cast Speed"),
        Potion(PotAlacrityR, "Alacrity Potion (Greater)", BuffAlacrityR, SkillEffect.BuffCastSpeed, "+30% Cast Speed"),
        Potion(PotAgilityC,  "Agility Potion (Lesser)",   BuffAgilityC,  SkillEffect.BuffEvasion,   "+1 Evasion"),
        Potion(PotAgilityU,  "Agility Potion",            BuffAgilityU,  SkillEffect.BuffEvasion,   "+2 Evasion"),
        Potion(PotAgilityR,  "Agility Potion (Greater)",  BuffAgilityR,  SkillEffect.BuffEvasion,   "+4 Evasion"),
        Potion(PotHasteC,    "Fury Potion (Lesser)",      BuffHasteU,    SkillEffect.BuffAtkSpeed,  "+23% Attack Speed"),
        Potion(PotHasteU,    "Fury Potion (Greater)",     BuffHasteR,    SkillEffect.BuffAtkSpeed,  "+33% Attack Speed"),
        Potion(PotHasteR,    "Fury Potion (Greater)",     BuffHasteR,    SkillEffect.BuffAtkSpeed,  "+33% Attack Speed"),
    ];

    /// <summary>
    /// Letters match one to one here, so ScrSwiftC gives the +15 of BuffSwiftC where the potion of
    /// that letter gives +20. Agility goes from +2 straight to +4, since the R buff is rank 4.
    /// </summary>
    internal static SkillDef[] SpeedScrolls() =>
    [
        Scroll(ScrSwiftC,    "Scroll of Swift (Lesser)",     BuffSwiftC,    SkillEffect.BuffMoveSpeed, "+15 Move Speed"),
        Scroll(ScrSwiftU,    "Scroll of Swift",              BuffSwiftU,    SkillEffect.BuffMoveSpeed, "+20 Move Speed"),
        Scroll(ScrSwiftR,    "Scroll of Swift (Greater)",    BuffSwiftR,    SkillEffect.BuffMoveSpeed, "+33 Move Speed"),
        Scroll(ScrAlacrityC, "Scroll of Alacrity (Lesser)",  BuffAlacrityC, SkillEffect.BuffCastSpeed, "+15% Cast Speed"),
        Scroll(ScrAlacrityU, "Scroll of Alacrity",           BuffAlacrityU, SkillEffect.BuffCastSpeed, "+23% Cast Speed"),
        Scroll(ScrAlacrityR, "Scroll of Alacrity (Greater)", BuffAlacrityR, SkillEffect.BuffCastSpeed, "+30% Cast Speed"),
        Scroll(ScrAgilityC,  "Scroll of Agility (Lesser)",   BuffAgilityC,  SkillEffect.BuffEvasion,   "+1 Evasion"),
        Scroll(ScrAgilityU,  "Scroll of Agility",            BuffAgilityU,  SkillEffect.BuffEvasion,   "+2 Evasion"),
        Scroll(ScrAgilityR,  "Scroll of Agility (Greater)",  BuffAgilityR,  SkillEffect.BuffEvasion,   "+4 Evasion"),
        Scroll(ScrHasteC,    "Scroll of Fury (Lesser)",      BuffHasteC,    SkillEffect.BuffAtkSpeed,  "+15% Attack Speed"),
        Scroll(ScrHasteU,    "Scroll of Fury",               BuffHasteU,    SkillEffect.BuffAtkSpeed,  "+23% Attack Speed"),
        Scroll(ScrHasteR,    "Scroll of Fury (Greater)",     BuffHasteR,    SkillEffect.BuffAtkSpeed,  "+33% Attack Speed"),
    ];

    // Short bursts of speed take no place among the blessings.
    internal static SkillDef[] DashBuffs()
    {
        // Dash and Sprint share one family, so their ranks form a single order and a new entry
        // must be fitted in by strength. Sprint takes ranks 3 and 8; the last two ranks both give
        // 60, and there the rank alone puts Sprint above Dash.
        return
        [
            Dash(BuffDashC,   "Dash",   1, 15),
            Dash(BuffDashU,   "Dash",   2, 30),
            Dash(BuffSprint1, "Sprint", 3, 40),
            Dash(BuffDashR,   "Dash",   4, 45),
            Dash(BuffDashE,   "Dash",   5, 50),
            Dash(BuffDashL,   "Dash",   6, 55),
            Dash(BuffDashM,   "Dash",   7, 60),
            Dash(BuffSprint2, "Sprint", 8, 60),
        ];

        // Uses FamDash instead of FamMove, which keeps dash ranks apart from the Swift ranks
        // although both raise move speed. The flag counts: false is what keeps these buffs out of
        // the buff count.
        static SkillDef Dash(string id, string name, int rank, int move) =>
            GradedBuff(id, name, FamDash, rank, SkillEffect.BuffMoveSpeed, move, "Move Speed", ModifierMode.Flat, counts: false);
    }

    /// <summary>
    /// The last argument repeats the move speed of the named buff and must be kept equal to it: 45
    /// here and in the BuffDashR row, for example. The two Sprint buffs have no potion in this
    /// table.
    /// </summary>
    internal static SkillDef[] DashPotions() =>
    [
        DashPotion(PotDashC, "Dash Potion (Lesser)",   BuffDashC, 15),
        DashPotion(PotDashU, "Dash Potion",            BuffDashU, 30),
        DashPotion(PotDashR, "Dash Potion (Greater)",  BuffDashR, 45),
        DashPotion(PotDashE, "Dash Potion (Superior)", BuffDashE, 50),
        DashPotion(PotDashL, "Dash Potion (Grand)",    BuffDashL, 55),
        DashPotion(PotDashM, "Dash Potion (Supreme)",  BuffDashM, 60),
    ];
}
