namespace Game.Shared;

// The blessings that the NPC buffer gives for an hour: the top rungs of the buff ladders, alone and in groups, and single
// harmonies, which give way to the harmony of a buffer class that contains them.
public static partial class SkillCatalog
{
    public const string NpcMight = "npc_might";
    public const string NpcBulwark = "npc_bulwark";
    public const string NpcVampirism = "npc_vampirism";
    public const string NpcAccuracy = "npc_accuracy";
    public const string NpcForce = "npc_force";
    public const string NpcWard = "npc_ward";
    public const string NpcResolve = "npc_resolve";
    public const string NpcFocus = "npc_focus";
    public const string NpcFerocity = "npc_ferocity";
    public const string NpcInsight = "npc_insight";
    public const string NpcSpeed = "npc_speed";
    public const string NpcMightGroup = "npc_might_group";
    public const string NpcForceGroup = "npc_force_group";
    public const string NpcFocusGroup = "npc_focus_group";
    public const string NpcBodyGroup = "npc_body_group";
    public const string NpcSwift = "npc_swift";
    public const string NpcAlacrity = "npc_alacrity";
    public const string NpcAgility = "npc_agility";
    public const string NpcHaste = "npc_haste";
    public const string NpcBody = "npc_body";
    public const string NpcSoul = "npc_soul";
    public const string NpcVigor = "npc_vigor";
    public const string NpcSerenity = "npc_serenity";
    public const string NpcFrenzy = "npc_frenzy";
    public const string NpcHWard = "npc_harmony_ward";
    public const string NpcHForce = "npc_harmony_force";
    public const string NpcHSwift = "npc_harmony_swift";
    public const string NpcHAlacrity = "npc_harmony_alacrity";
    public const string NpcHBulwark = "npc_harmony_bulwark";
    public const string NpcHMight = "npc_harmony_might";
    public const string NpcHFury = "npc_harmony_fury";
    public const string NpcHBody = "npc_harmony_body";

    internal const int NpcBuffTicks = 36000;
    internal const int NpcBuffRank = 100;
    internal const int HarmonyRank = 101; // Of the buffer classes' own harmonies.

    public static IReadOnlyList<string> NpcSingleHarmonySet { get; } =
        [NpcHWard, NpcHForce, NpcHSwift, NpcHAlacrity, NpcHBulwark, NpcHMight, NpcHFury, NpcHBody];

    public static IReadOnlyList<string> NpcMarkSet { get; } = ["holy_mark", "life_mark", "blood_mark"];

    /// <summary>Everything a buffer's shelf may offer.</summary>
    public static IReadOnlyList<string> NpcShelfCatalogue { get; } =
    [
        NpcMight, NpcBulwark, NpcVampirism, NpcForce, NpcWard, NpcResolve, NpcBody, NpcVigor, NpcSoul, NpcSerenity,
        NpcAlacrity, NpcHaste, NpcSwift, NpcAgility, NpcAccuracy, NpcFrenzy, NpcFocus, NpcFerocity, NpcInsight,
        ..NpcSingleHarmonySet, ..NpcMarkSet,
    ];

    public static IReadOnlyList<string> FreeNpcBuffSet { get; } =
        [NpcHaste, NpcAlacrity, NpcForce, NpcMight, NpcBulwark, NpcSwift, NpcVampirism, NpcResolve];

    public static IReadOnlyList<string> MageBuffSet { get; } = [NpcAlacrity, NpcForce, NpcBulwark, NpcResolve, NpcSwift];

    public static IReadOnlyList<string> FighterBuffSet { get; } = [NpcMight, NpcBulwark, NpcVampirism, NpcHaste, NpcSwift];

    public static bool IsFreeNpcBuff(string? skillId) => FreeNpcBuffSet.Contains(skillId);

    // What the buffer asks for his wares is the operator's choice.
    public static IReadOnlyList<string> NewbieBuffSet => NpcBuffShelf.Order;

    public static int NpcBuffMinLevel(string skillId) => NpcBuffShelf.MinLevel(skillId);

    public static int NpcBuffTierFor(string skillId, int playerLevel) => NpcBuffShelf.TierFor(skillId, playerLevel);

    public static long NpcBuffPrice(string skillId, int playerLevel) => NpcBuffShelf.Price(skillId, playerLevel);

    public static (SkillDef Skill, int Level)? NpcBuffRung(string skillId, int playerLevel) =>
        NpcBuffShelf.RungDefFor(skillId, playerLevel);

    public static string NpcBuffName(string skillId) => NpcBuffShelf.DisplayName(skillId);

    public static bool NpcSells(string skillId) => NpcBuffShelf.Sells(skillId);

    internal static SkillDef[] BufferSkills() =>
    [
        NpcSingle(NpcMight,     "Might",     Rung(FamPhysAtk, 3),   SkillEffect.BuffPhysAtk,         "+15% P.Atk"),
        NpcSingle(NpcBulwark,   "Bulwark",   Rung(FamPhysDef, 3),   SkillEffect.BuffDef,             "+15% P.Def"),
        NpcSingle(NpcVampirism, "Vampirism", Rung(FamVamp, 5),      SkillEffect.BuffMeleeVamp,       "9% melee vampirism"),
        NpcSingle(NpcAccuracy,  "Aim",       Rung(FamAccuracy, 4),  SkillEffect.BuffAccuracy,        "+4 Accuracy"),
        NpcSingle(NpcForce,     "Force",     Rung(FamMagAtk, 4),    SkillEffect.BuffMagAtk,          "+32% M.Atk"),
        NpcSingle(NpcWard,      "Ward",      Rung(FamMagDef, 4),    SkillEffect.BuffMagicDef,        "+30% M.Def"),
        NpcSingle(NpcResolve,   "Resolve",   Rung(FamInterrupt, 7), SkillEffect.BuffInterruptResist, "+54% interrupt resistance"),
        NpcSingle(NpcFocus,     "Focus",     Rung(FamCritRate, 6),  SkillEffect.BuffCritRate,        "+30% critical rate"),
        NpcSingle(NpcFerocity,  "Ferocity",  Rung(FamCritDmg, 6),   SkillEffect.BuffCritDamage,      "+35% critical damage"),
        NpcSingle(NpcInsight,   "Insight",   Rung(FamMagCrit, 6),   SkillEffect.BuffMagicCritRate,   "double magic critical rate"),
        NpcBuffGroup(NpcSpeed, "Swift and Sure",
            SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed | SkillEffect.BuffEvasion,
            [BuffSwiftR, BuffAlacrityR, BuffAgilityR, BuffHasteR],
            "+33% attack speed, +30% cast speed, +33 move, +4 evasion"),
        NpcBuffGroup(NpcMightGroup, "Might and Bulwark",
            SkillEffect.BuffPhysAtk | SkillEffect.BuffDef | SkillEffect.BuffMeleeVamp | SkillEffect.BuffAccuracy,
            [Rung(FamPhysAtk, 3), Rung(FamPhysDef, 3), Rung(FamVamp, 5), Rung(FamAccuracy, 4)],
            "+15% P.Atk & P.Def, 9% melee vampirism, +4 accuracy"),
        NpcBuffGroup(NpcForceGroup, "Force and Ward",
            SkillEffect.BuffMagAtk | SkillEffect.BuffMagicDef | SkillEffect.BuffInterruptResist,
            [Rung(FamMagAtk, 4), Rung(FamMagDef, 4), Rung(FamInterrupt, 7)],
            "+32% M.Atk, +30% M.Def, +54% interrupt resistance"),
        NpcBuffGroup(NpcFocusGroup, "Focus and Ferocity",
            SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage | SkillEffect.BuffMagicCritRate,
            [Rung(FamCritRate, 6), Rung(FamCritDmg, 6), Rung(FamMagCrit, 6)],
            "+30% critical rate, +35% critical damage, double magic critical rate"),
        NpcBuffGroup(NpcBodyGroup, "Body and Soul",
            SkillEffect.BuffHp | SkillEffect.BuffMp | SkillEffect.BuffHpRegen | SkillEffect.BuffMpRegen,
            [Rung(FamMaxHp, 6), Rung(FamMaxMp, 6), Rung(FamHpRegen, 6), Rung(FamMpRegen, 6)],
            "+35% Max HP & MP, +20% HP & MP regeneration"),
        NpcSingle(NpcSwift,     "Swift",     BuffSwiftR,            SkillEffect.BuffMoveSpeed,       "+33 Move Speed"),
        NpcSingle(NpcAlacrity,  "Alacrity",  BuffAlacrityR,         SkillEffect.BuffCastSpeed,       "+30% Cast Speed"),
        NpcSingle(NpcAgility,   "Agility",   BuffAgilityR,          SkillEffect.BuffEvasion,         "+4 Evasion"),
        NpcSingle(NpcHaste,     "Fury",      BuffHasteR,            SkillEffect.BuffAtkSpeed,        "+33% Attack Speed"),
        NpcSingle(NpcBody,      "Body",      Rung(FamMaxHp, 6),     SkillEffect.BuffHp,              "+35% Max HP"),
        NpcSingle(NpcSoul,      "Soul",      Rung(FamMaxMp, 6),     SkillEffect.BuffMp,              "+35% Max MP"),
        NpcSingle(NpcVigor,     "Vigor",     Rung(FamHpRegen, 6),   SkillEffect.BuffHpRegen,         "+20% HP regeneration"),
        NpcSingle(NpcSerenity,  "Serenity",  Rung(FamMpRegen, 6),   SkillEffect.BuffMpRegen,         "+20% MP regeneration"),
        NpcSingle(NpcFrenzy,    "Frenzy",    Rung(FamFrenzy, 2),    SkillEffect.BuffPhysAtk,         "-10% Max HP/MP but +8% offence and speed, +8 move, -8 evasion"),
        NpcHarmonySingle(NpcHWard,     "Harmony of Ward",      KeyHWard,     SkillEffect.BuffMagicDef,  0.3f,  "+30% M.Def"),
        NpcHarmonySingle(NpcHForce,    "Harmony of Force",     KeyHForce,    SkillEffect.BuffMagAtk,    0.1f,  "+10% M.Atk"),
        NpcHarmonySingle(NpcHSwift,    "Harmony of Swift",     KeyHSwift,    SkillEffect.BuffMoveSpeed, 20,    "+20 Move Speed", ModifierMode.Flat),
        NpcHarmonySingle(NpcHAlacrity, "Harmony of Alacrity",  KeyHAlacrity, SkillEffect.BuffCastSpeed, 0.3f,  "+30% Cast Speed"),
        NpcHarmonySingle(NpcHBulwark,  "Harmony of Bulwark",   KeyHBulwark,  SkillEffect.BuffDef,       0.25f, "+25% P.Def"),
        NpcHarmonySingle(NpcHMight,    "Harmony of the Might", KeyHMight,    SkillEffect.BuffPhysAtk,   0.12f, "+12% P.Atk"),
        NpcHarmonySingle(NpcHFury,     "Harmony of the Fury",  KeyHFury,     SkillEffect.BuffAtkSpeed,  0.15f, "+15% Attack Speed"),
        NpcHarmonySingle(NpcHBody,     "Harmony of Body",      KeyHBody,     SkillEffect.BuffHp,        0.3f,  "+30% Max HP"),
    ];

    private static SkillDef NpcSingle(string id, string name, string child, SkillEffect effect, string desc) =>
        NpcBuffGroup(id, name, effect, [child], desc);

    private static SkillDef NpcBuffGroup(string id, string name, SkillEffect effect, string[] children, string desc) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, DurationTicks = NpcBuffTicks, ChildBuffs = children,
            Description = $"{desc} (buffer's blessing, 1 hour).",
        };

    private static SkillDef NpcHarmonySingle(
        string id, string name, string buffKey, SkillEffect effect, float value, string desc,
        ModifierMode mode = ModifierMode.Percent) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, DurationTicks = NpcBuffTicks,
            Magnitudes = [new(effect, value, mode)],
            BuffKey = buffKey, Rank = NpcBuffRank,
            Description = $"{desc} (buffer's harmony, 1 hour). Replaced by the buffer class's own harmony that contains it — "
                + "the two never stack.",
        };
}
