/*
 * Builds the definitions of the NPC's hour-long buffs in two shapes. Blessings carry no magnitudes
 * of their own: NpcBuffGroup lists child buff ids, and NpcSingle is a group with one child.
 * Harmonies, made by NpcHarmonySingle, carry their own magnitude plus a BuffKey and a Rank that
 * settle which harmony holds. All puts both shapes in one array, with ids, keys and ladder rungs
 * taken from SkillCatalog.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The blessings that the NPC buffer gives for an hour: the top rungs of the buff ladders, alone and in groups, and single
// harmonies, which give way to the harmony of a buffer class that contains them.
internal static class BufferSkills
{
    /// <summary>
    /// One hour, as the descriptions promise, at ten ticks a second: 36000 / 10 = 3600 seconds. The
    /// "1 hour" in those texts is typed by hand, so change both together.
    /// </summary>
    internal const int NpcBuffTicks = 36000;
    /// <summary>
    /// Goes on the NPC harmonies alone; the blessings set no rank here and rely on their children.
    /// </summary>
    internal const int NpcBuffRank = 100;
    /// <summary>
    /// Has to stay above NpcBuffRank, or an NPC harmony would no longer give way to a buffer
    /// class's harmony under the same key.
    /// </summary>
    internal const int HarmonyRank = 101; // Of the buffer classes' own harmonies.

    /// <summary>
    /// Each call builds a new array with new definitions. Singles and groups name the same rungs,
    /// for example Rung(FamPhysAtk, 3) in both "Might" and "Might and Bulwark", so moving to
    /// another rung means editing both entries. The numbers in the texts are not computed from the
    /// rungs and must be edited too. Harmony of Swift passes ModifierMode.Flat because its 20 is a
    /// number of speed points; under the default Percent, where 0.3 means 30%, it would read as
    /// 2000%.
    /// </summary>
    internal static SkillDef[] All() =>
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

    /// <summary>
    /// Wraps the one child in an array, so singles and groups share their category, duration and
    /// text suffix.
    /// </summary>
    private static SkillDef NpcSingle(string id, string name, string child, SkillEffect effect, string desc) =>
        NpcBuffGroup(id, name, effect, [child], desc);

    /// <summary>
    /// The effect flags say what kind of buff this is, joined with | for a group, but hold no
    /// amounts; those come from the children. A new child therefore needs its flag added by the
    /// caller as well.
    /// </summary>
    private static SkillDef NpcBuffGroup(string id, string name, SkillEffect effect, string[] children, string desc) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, DurationTicks = NpcBuffTicks, ChildBuffs = children,
            Description = $"{desc} (buffer's blessing, 1 hour).",
        };

    /// <summary>
    /// Unlike a blessing, this holds its amount itself, in a single magnitude. The buffKey must be
    /// the one shared with the class harmony that contains this effect, since the ranks 100 and 101
    /// are meant to be weighed within one key.
    /// </summary>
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
