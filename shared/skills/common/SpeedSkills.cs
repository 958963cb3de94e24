namespace Game.Shared;

// Buffs of speed, and the potions and scrolls that grant them. A letter tells the grade: a potion of speed is a rung
// stronger than its letter, a scroll exactly as strong.
public static partial class SkillCatalog
{
    public const string BuffSwiftC = "buff_swift_c";
    public const string BuffSwiftU = "buff_swift_u";
    public const string BuffSwiftR = "buff_swift_r";
    public const string BuffAlacrityC = "buff_alacrity_c";
    public const string BuffAlacrityU = "buff_alacrity_u";
    public const string BuffAlacrityR = "buff_alacrity_r";
    public const string BuffAgilityC = "buff_agility_c";
    public const string BuffAgilityU = "buff_agility_u";
    public const string BuffAgility3 = "buff_agility_3";
    public const string BuffAgilityR = "buff_agility_r";
    public const string BuffHasteC = "buff_haste_c";
    public const string BuffHasteU = "buff_haste_u";
    public const string BuffHasteR = "buff_haste_r";

    public const string PotSwiftC = "pot_swift_c";
    public const string PotSwiftU = "pot_swift_u";
    public const string PotSwiftR = "pot_swift_r";
    public const string PotAlacrityC = "pot_alacrity_c";
    public const string PotAlacrityU = "pot_alacrity_u";
    public const string PotAlacrityR = "pot_alacrity_r";
    public const string PotAgilityC = "pot_agility_c";
    public const string PotAgilityU = "pot_agility_u";
    public const string PotAgilityR = "pot_agility_r";
    public const string PotHasteC = "pot_haste_c";
    public const string PotHasteU = "pot_haste_u";
    public const string PotHasteR = "pot_haste_r";
    public const string ScrSwiftC = "scr_swift_c";
    public const string ScrSwiftU = "scr_swift_u";
    public const string ScrSwiftR = "scr_swift_r";
    public const string ScrAlacrityC = "scr_alacrity_c";
    public const string ScrAlacrityU = "scr_alacrity_u";
    public const string ScrAlacrityR = "scr_alacrity_r";
    public const string ScrAgilityC = "scr_agility_c";
    public const string ScrAgilityU = "scr_agility_u";
    public const string ScrAgilityR = "scr_agility_r";
    public const string ScrHasteC = "scr_haste_c";
    public const string ScrHasteU = "scr_haste_u";
    public const string ScrHasteR = "scr_haste_r";

    public const string BuffDashC = "buff_dash_c";
    public const string BuffDashU = "buff_dash_u";
    public const string BuffSprint1 = "buff_sprint_1";
    public const string BuffDashR = "buff_dash_r";
    public const string BuffDashE = "buff_dash_e";
    public const string BuffDashL = "buff_dash_l";
    public const string BuffDashM = "buff_dash_m";
    public const string BuffSprint2 = "buff_sprint_2";

    public const string PotDashC = "pot_dash_c";
    public const string PotDashU = "pot_dash_u";
    public const string PotDashR = "pot_dash_r";
    public const string PotDashE = "pot_dash_e";
    public const string PotDashL = "pot_dash_l";
    public const string PotDashM = "pot_dash_m";

    private static SkillDef[] SpeedBuffs() =>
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

    private static SkillDef[] SpeedPotions() =>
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

    private static SkillDef[] SpeedScrolls() =>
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
    private static SkillDef[] DashBuffs()
    {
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

        static SkillDef Dash(string id, string name, int rank, int move) =>
            GradedBuff(id, name, FamDash, rank, SkillEffect.BuffMoveSpeed, move, "Move Speed", ModifierMode.Flat, counts: false);
    }

    private static SkillDef[] DashPotions() =>
    [
        DashPotion(PotDashC, "Dash Potion (Lesser)",   BuffDashC, 15),
        DashPotion(PotDashU, "Dash Potion",            BuffDashU, 30),
        DashPotion(PotDashR, "Dash Potion (Greater)",  BuffDashR, 45),
        DashPotion(PotDashE, "Dash Potion (Superior)", BuffDashE, 50),
        DashPotion(PotDashL, "Dash Potion (Grand)",    BuffDashL, 55),
        DashPotion(PotDashM, "Dash Potion (Supreme)",  BuffDashM, 60),
    ];
}
