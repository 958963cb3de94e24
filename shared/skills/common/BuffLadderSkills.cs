/*
 * Builds the skill definitions of the graded buffs and of what applies them. All first makes the
 * rungs, from Ladder, CcResistRung and FrenzyRung, then the potions and scrolls that point at a
 * rung, and last the cast forms, which have one level per rung. The link between them is the id
 * that Rung makes from a family and a rank counted from 1. Cast forms copy their level texts from
 * the rungs, so the rungs must exist first. The tables depend on each other by position: a changed
 * ladder has to be followed through the scrolls, potions and costs.
 */
using static Game.Shared.CommonBuilders;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The graded buffs. A family is a ladder of rungs, each a skill of its own that nothing casts directly: potions, scrolls,
// the buffer's blessings and the cast forms that buffer classes learn name the rung they apply.
internal static class BuffLadderSkills
{
    /// <summary>
    /// The skills in built are read for their descriptions and are not returned, so the caller has
    /// to keep them itself. They matter for the cast forms of Swift, Alacrity, Agility and Fury,
    /// whose child buffs are not made by the ladders here.
    /// </summary>
    internal static SkillDef[] All(IReadOnlyList<SkillDef> built)
    {
        SkillDef[] rungs = [.. BuffLadders(), .. CcResistRungs(), .. FrenzyRungs()];
        // Maps each skill id to its description. DistinctBy keeps the first of two equal ids, so a
        // text from built wins over one from the rungs; without it ToDictionary would throw on the
        // repeated id.
        var texts = built.Concat(rungs).DistinctBy(skill => skill.Id).ToDictionary(skill => skill.Id, skill => skill.Description);
        return [.. rungs, .. BuffPotionsAndScrolls(), .. GrandBuffScrolls(), .. CastForms(texts)];
    }

    /// <summary>
    /// The values stand in rung order, the first being rank 1, and are fractions unless the mode is
    /// flat: 0.08 reads as 8%, while Aim adds 1 to 4 points. Each family here also has a row in
    /// CastForms with one cost per value, so a rung added at the end needs a cost there. A value
    /// put in the middle renumbers the rungs above it, and potions, scrolls and cast levels that
    /// name those ranks would then point at a different strength.
    /// </summary>
    private static SkillDef[] BuffLadders() =>
    [
        .. Ladder(FamPhysAtk,     "Might",            SkillEffect.BuffPhysAtk,         "P.Atk",                  [0.08f, 0.12f, 0.15f]),
        .. Ladder(FamPhysDef,     "Bulwark",          SkillEffect.BuffDef,             "P.Def",                  [0.08f, 0.12f, 0.15f]),
        .. Ladder(FamMagAtk,      "Force",            SkillEffect.BuffMagAtk,          "M.Atk",                  [0.15f, 0.25f, 0.28f, 0.32f]),
        .. Ladder(FamMagDef,      "Ward",             SkillEffect.BuffMagicDef,        "M.Def",                  [0.1f, 0.2f, 0.23f, 0.3f]),
        .. Ladder(FamAccuracy,    "Aim",              SkillEffect.BuffAccuracy,        "Accuracy",               [1, 2, 3, 4], ModifierMode.Flat),
        .. Ladder(FamVamp,        "Vampirism",        SkillEffect.BuffMeleeVamp,       "melee vampirism",        [0.03f, 0.06f, 0.07f, 0.08f, 0.09f]),
        .. Ladder(FamInterrupt,   "Resolve",          SkillEffect.BuffInterruptResist, "interrupt resistance",   [0.18f, 0.25f, 0.36f, 0.4f, 0.42f, 0.48f, 0.54f]),
        .. Ladder(FamMaxHp,       "Body",             SkillEffect.BuffHp,              "Max HP",                 [0.1f, 0.15f, 0.2f, 0.25f, 0.3f, 0.35f]),
        .. Ladder(FamMaxMp,       "Soul",             SkillEffect.BuffMp,              "Max MP",                 [0.1f, 0.15f, 0.2f, 0.25f, 0.3f, 0.35f]),
        .. Ladder(FamHpRegen,     "Vigor",            SkillEffect.BuffHpRegen,         "HP regeneration",        [0.05f, 0.1f, 0.12f, 0.15f, 0.17f, 0.2f]),
        .. Ladder(FamMpRegen,     "Serenity",         SkillEffect.BuffMpRegen,         "MP regeneration",        [0.05f, 0.1f, 0.12f, 0.15f, 0.17f, 0.2f]),
        .. Ladder(FamCritRate,    "Focus",            SkillEffect.BuffCritRate,        "critical rate",          [0.05f, 0.1f, 0.15f, 0.2f, 0.25f, 0.3f]),
        .. Ladder(FamCritDmg,     "Ferocity",         SkillEffect.BuffCritDamage,      "critical damage",        [0.1f, 0.15f, 0.2f, 0.25f, 0.3f, 0.35f]),
        .. Ladder(FamMagCrit,     "Insight",          SkillEffect.BuffMagicCritRate,   "magic critical rate",    [0.2f, 0.35f, 0.5f, 0.65f, 0.8f, 1]),
        .. Ladder(FamShieldDef,   "Shield Hardening", SkillEffect.BuffShieldDef,       "shield block reduction", [0.15f, 0.2f, 0.25f]),
        .. Ladder(FamShieldBlock, "Shield Blessing",  SkillEffect.BuffBlockChance,     "block chance",           [0.05f, 0.1f, 0.15f, 0.2f, 0.25f, 0.3f]),
    ];

    /// <summary>
    /// Each rung resists one kind of debuff and passes 0 for the other. Clarity has 4 rungs, from
    /// 11% to 20%, and Fortitude has 12, from 15% to 35%. The index starts at 0, hence the i + 1
    /// for the rank.
    /// </summary>
    private static SkillDef[] CcResistRungs()
    {
        float[] magical = [0.11f, 0.14f, 0.17f, 0.2f];
        float[] physical = [0.15f, 0.17f, 0.19f, 0.21f, 0.23f, 0.25f, 0.27f, 0.29f, 0.31f, 0.33f, 0.34f, 0.35f];
        return
        [
            .. magical.Select((share, i) => CcResistRung(FamCcResMag, "Clarity", i + 1, magical: share, physical: 0)),
            .. physical.Select((share, i) => CcResistRung(FamCcResPhys, "Fortitude", i + 1, magical: 0, physical: share)),
        ];
    }

    /// <summary>
    /// Penalties are passed as positive numbers, and FrenzyRung turns them negative. Frenzy has no
    /// cast form in this class: its two rungs are reached through the two Frenzy scrolls.
    /// </summary>
    private static SkillDef[] FrenzyRungs() =>
    [
        FrenzyRung(1, penalty: 0.07f, gain: 0.05f, move: 5, eva: 5),
        FrenzyRung(2, penalty: 0.1f, gain: 0.08f, move: 8, eva: 8),
    ];

    /// <summary>
    /// Each potion has a scroll that names the same rung, so the pair gives the same buff. The text
    /// at the end is typed by hand and has to match the ladder's value: rung 2 of Might is 0.12,
    /// hence "+12% P.Atk". The greater forms of Force, Ward and Aim name rung 4 and pass over rung
    /// 3, so the 28% step of Force comes from its cast form and not from an item here.
    /// </summary>
    private static SkillDef[] BuffPotionsAndScrolls() =>
    [
        Potion("pot_patk_c", "Might Potion (Lesser)",       Rung(FamPhysAtk, 1),  SkillEffect.BuffPhysAtk,  "+8% P.Atk"),
        Scroll("scr_patk_c", "Scroll of Might (Lesser)",    Rung(FamPhysAtk, 1),  SkillEffect.BuffPhysAtk,  "+8% P.Atk"),
        Potion("pot_patk_u", "Might Potion",                Rung(FamPhysAtk, 2),  SkillEffect.BuffPhysAtk,  "+12% P.Atk"),
        Scroll("scr_patk_u", "Scroll of Might",             Rung(FamPhysAtk, 2),  SkillEffect.BuffPhysAtk,  "+12% P.Atk"),
        Potion("pot_patk_r", "Might Potion (Greater)",      Rung(FamPhysAtk, 3),  SkillEffect.BuffPhysAtk,  "+15% P.Atk"),
        Scroll("scr_patk_r", "Scroll of Might (Greater)",   Rung(FamPhysAtk, 3),  SkillEffect.BuffPhysAtk,  "+15% P.Atk"),
        Potion("pot_pdef_c", "Bulwark Potion (Lesser)",     Rung(FamPhysDef, 1),  SkillEffect.BuffDef,      "+8% P.Def"),
        Scroll("scr_pdef_c", "Scroll of Bulwark (Lesser)",  Rung(FamPhysDef, 1),  SkillEffect.BuffDef,      "+8% P.Def"),
        Potion("pot_pdef_u", "Bulwark Potion",              Rung(FamPhysDef, 2),  SkillEffect.BuffDef,      "+12% P.Def"),
        Scroll("scr_pdef_u", "Scroll of Bulwark",           Rung(FamPhysDef, 2),  SkillEffect.BuffDef,      "+12% P.Def"),
        Potion("pot_pdef_r", "Bulwark Potion (Greater)",    Rung(FamPhysDef, 3),  SkillEffect.BuffDef,      "+15% P.Def"),
        Scroll("scr_pdef_r", "Scroll of Bulwark (Greater)", Rung(FamPhysDef, 3),  SkillEffect.BuffDef,      "+15% P.Def"),
        Potion("pot_matk_c", "Force Potion (Lesser)",       Rung(FamMagAtk, 1),   SkillEffect.BuffMagAtk,   "+15% M.Atk"),
        Scroll("scr_matk_c", "Scroll of Force (Lesser)",    Rung(FamMagAtk, 1),   SkillEffect.BuffMagAtk,   "+15% M.Atk"),
        Potion("pot_matk_u", "Force Potion",                Rung(FamMagAtk, 2),   SkillEffect.BuffMagAtk,   "+25% M.Atk"),
        Scroll("scr_matk_u", "Scroll of Force",             Rung(FamMagAtk, 2),   SkillEffect.BuffMagAtk,   "+25% M.Atk"),
        Potion("pot_matk_r", "Force Potion (Greater)",      Rung(FamMagAtk, 4),   SkillEffect.BuffMagAtk,   "+32% M.Atk"),
        Scroll("scr_matk_r", "Scroll of Force (Greater)",   Rung(FamMagAtk, 4),   SkillEffect.BuffMagAtk,   "+32% M.Atk"),
        Potion("pot_mdef_c", "Ward Potion (Lesser)",        Rung(FamMagDef, 1),   SkillEffect.BuffMagicDef, "+10% M.Def"),
        Scroll("scr_mdef_c", "Scroll of Ward (Lesser)",     Rung(FamMagDef, 1),   SkillEffect.BuffMagicDef, "+10% M.Def"),
        Potion("pot_mdef_u", "Ward Potion",                 Rung(FamMagDef, 2),   SkillEffect.BuffMagicDef, "+20% M.Def"),
        Scroll("scr_mdef_u", "Scroll of Ward",              Rung(FamMagDef, 2),   SkillEffect.BuffMagicDef, "+20% M.Def"),
        Potion("pot_mdef_r", "Ward Potion (Greater)",       Rung(FamMagDef, 4),   SkillEffect.BuffMagicDef, "+30% M.Def"),
        Scroll("scr_mdef_r", "Scroll of Ward (Greater)",    Rung(FamMagDef, 4),   SkillEffect.BuffMagicDef, "+30% M.Def"),
        Potion("pot_acc_c",  "Aim Potion (Lesser)",         Rung(FamAccuracy, 1), SkillEffect.BuffAccuracy, "+1 Accuracy"),
        Scroll("scr_acc_c",  "Scroll of Aim (Lesser)",      Rung(FamAccuracy, 1), SkillEffect.BuffAccuracy, "+1 Accuracy"),
        Potion("pot_acc_u",  "Aim Potion",                  Rung(FamAccuracy, 2), SkillEffect.BuffAccuracy, "+2 Accuracy"),
        Scroll("scr_acc_u",  "Scroll of Aim",               Rung(FamAccuracy, 2), SkillEffect.BuffAccuracy, "+2 Accuracy"),
        Potion("pot_acc_r",  "Aim Potion (Greater)",        Rung(FamAccuracy, 4), SkillEffect.BuffAccuracy, "+4 Accuracy"),
        Scroll("scr_acc_r",  "Scroll of Aim (Greater)",     Rung(FamAccuracy, 4), SkillEffect.BuffAccuracy, "+4 Accuracy"),
    ];

    /// <summary>
    /// The families with six rungs use every second one: superior is rung 2, grand 4 and supreme 6.
    /// For Body that gives 15%, 25% and 35%. Vampirism and Resolve have one scroll each, for their
    /// top rungs 5 and 7. As with the potions, the text repeats the ladder's value and must change
    /// along with it.
    /// </summary>
    private static SkillDef[] GrandBuffScrolls() =>
    [
        Scroll("scr_hp_e",        "Scroll of Body (Superior)",     Rung(FamMaxHp, 2),     SkillEffect.BuffHp,              "+15% Max HP"),
        Scroll("scr_hp_l",        "Scroll of Body (Grand)",        Rung(FamMaxHp, 4),     SkillEffect.BuffHp,              "+25% Max HP"),
        Scroll("scr_hp_m",        "Scroll of Body (Supreme)",      Rung(FamMaxHp, 6),     SkillEffect.BuffHp,              "+35% Max HP"),
        Scroll("scr_mp_e",        "Scroll of Soul (Superior)",     Rung(FamMaxMp, 2),     SkillEffect.BuffMp,              "+15% Max MP"),
        Scroll("scr_mp_l",        "Scroll of Soul (Grand)",        Rung(FamMaxMp, 4),     SkillEffect.BuffMp,              "+25% Max MP"),
        Scroll("scr_mp_m",        "Scroll of Soul (Supreme)",      Rung(FamMaxMp, 6),     SkillEffect.BuffMp,              "+35% Max MP"),
        Scroll("scr_hpreg_e",     "Scroll of Vigor (Superior)",    Rung(FamHpRegen, 2),   SkillEffect.BuffHpRegen,         "+10% HP regeneration"),
        Scroll("scr_hpreg_l",     "Scroll of Vigor (Grand)",       Rung(FamHpRegen, 4),   SkillEffect.BuffHpRegen,         "+15% HP regeneration"),
        Scroll("scr_hpreg_m",     "Scroll of Vigor (Supreme)",     Rung(FamHpRegen, 6),   SkillEffect.BuffHpRegen,         "+20% HP regeneration"),
        Scroll("scr_mpreg_e",     "Scroll of Serenity (Superior)", Rung(FamMpRegen, 2),   SkillEffect.BuffMpRegen,         "+10% MP regeneration"),
        Scroll("scr_mpreg_l",     "Scroll of Serenity (Grand)",    Rung(FamMpRegen, 4),   SkillEffect.BuffMpRegen,         "+15% MP regeneration"),
        Scroll("scr_mpreg_m",     "Scroll of Serenity (Supreme)",  Rung(FamMpRegen, 6),   SkillEffect.BuffMpRegen,         "+20% MP regeneration"),
        Scroll("scr_crit_e",      "Scroll of Focus (Superior)",    Rung(FamCritRate, 2),  SkillEffect.BuffCritRate,        "+10% critical rate"),
        Scroll("scr_crit_l",      "Scroll of Focus (Grand)",       Rung(FamCritRate, 4),  SkillEffect.BuffCritRate,        "+20% critical rate"),
        Scroll("scr_crit_m",      "Scroll of Focus (Supreme)",     Rung(FamCritRate, 6),  SkillEffect.BuffCritRate,        "+30% critical rate"),
        Scroll("scr_critdmg_e",   "Scroll of Ferocity (Superior)", Rung(FamCritDmg, 2),   SkillEffect.BuffCritDamage,      "+15% critical damage"),
        Scroll("scr_critdmg_l",   "Scroll of Ferocity (Grand)",    Rung(FamCritDmg, 4),   SkillEffect.BuffCritDamage,      "+25% critical damage"),
        Scroll("scr_critdmg_m",   "Scroll of Ferocity (Supreme)",  Rung(FamCritDmg, 6),   SkillEffect.BuffCritDamage,      "+35% critical damage"),
        Scroll("scr_mcrit_e",     "Scroll of Insight (Superior)",  Rung(FamMagCrit, 2),   SkillEffect.BuffMagicCritRate,   "+35% magic critical rate"),
        Scroll("scr_mcrit_l",     "Scroll of Insight (Grand)",     Rung(FamMagCrit, 4),   SkillEffect.BuffMagicCritRate,   "+65% magic critical rate"),
        Scroll("scr_mcrit_m",     "Scroll of Insight (Supreme)",   Rung(FamMagCrit, 6),   SkillEffect.BuffMagicCritRate,   "+100% magic critical rate"),
        Scroll("scr_frenzy_e",    "Scroll of Frenzy (Lesser)",     Rung(FamFrenzy, 1),    SkillEffect.BuffPhysAtk,         "−7% Max HP/MP but +5% offence and speed"),
        Scroll("scr_frenzy_m",    "Scroll of Frenzy",              Rung(FamFrenzy, 2),    SkillEffect.BuffPhysAtk,         "−10% Max HP/MP but +8% offence and speed"),
        Scroll("scr_vamp_m",      "Scroll of Vampirism (Supreme)", Rung(FamVamp, 5),      SkillEffect.BuffMeleeVamp,       "+9% melee vampirism"),
        Scroll("scr_interrupt_m", "Scroll of Resolve (Supreme)",   Rung(FamInterrupt, 7), SkillEffect.BuffInterruptResist, "+54% interrupt resistance"),
    ];

    // What a cast costs and what learning it takes, level by level. Prices follow the level at which a class learns
    // a rung, so they do not always rise along a ladder.
    private static SkillDef[] CastForms(Dictionary<string, string> texts)
    {
        // Each entry gives MP, SP and, where there is a third number, gold for one level. Might
        // costs 20 MP at levels 1 and 2, but 960 and then 1700 SP to learn. Fortitude asks for
        // gold as well from level 5, and from level 7 for gold alone, with 0 SP. The four rows
        // that end in a list of ids name their child buffs outright, because no ladder here makes
        // rungs for those families. Clarity and Fortitude pass SkillEffect.None, as their rungs
        // hold the resistance in fields of its own.
        return
        [
            Cast(FamPhysAtk, "Might", SkillEffect.BuffPhysAtk, "more Physical Attack",
                [new(20, 960), new(20, 1700), new(60, 19000)]),
            Cast(FamPhysDef, "Bulwark", SkillEffect.BuffDef, "more Physical Defence",
                [new(20, 960), new(26, 3200), new(72, 22000)]),
            Cast(FamMagAtk, "Force", SkillEffect.BuffMagAtk, "more Magic Attack",
                [new(30, 3200), new(26, 3200), new(72, 22000), new(80, 38000)]),
            Cast(FamMagDef, "Ward", SkillEffect.BuffMagicDef, "more Magic Defence",
                [new(40, 12800), new(40, 6400), new(72, 22000), new(80, 38000)]),
            Cast(FamAccuracy, "Aim", SkillEffect.BuffAccuracy, "a steadier hand",
                [new(30, 6400), new(60, 19000), new(75, 32000), new(85, 42000)]),
            Cast(FamVamp, "Vampirism", SkillEffect.BuffMeleeVamp, "melee attacks that heal",
                [new(30, 3200), new(33, 6400), new(72, 22000), new(90, 45000), new(125, 330000)]),
            Cast(FamInterrupt, "Resolve", SkillEffect.BuffInterruptResist, "casting that is harder to cancel",
                [new(20, 1700), new(26, 3200), new(72, 22000), new(40, 25000), new(80, 38000), new(95, 61000), new(115, 165000)]),
            Cast(FamCritRate, "Focus", SkillEffect.BuffCritRate, "a higher critical rate",
                [new(30, 3200), new(34, 6400), new(38, 12800), new(26, 3200), new(72, 22000), new(80, 38000)]),
            Cast(FamCritDmg, "Ferocity", SkillEffect.BuffCritDamage, "heavier criticals",
                [new(30, 3200), new(34, 6400), new(38, 12800), new(60, 19000), new(75, 32000), new(85, 42000)]),
            Cast(FamMagCrit, "Insight", SkillEffect.BuffMagicCritRate, "more magic criticals",
                [new(30, 3200), new(34, 6400), new(100, 86000), new(42, 25000), new(46, 50000), new(120, 200000)]),
            Cast(FamMaxHp, "Body", SkillEffect.BuffHp, "more Max HP",
                [new(72, 22000), new(75, 32000), new(80, 38000), new(85, 42000), new(105, 100000), new(120, 200000)]),
            Cast(FamMaxMp, "Soul", SkillEffect.BuffMp, "more Max MP",
                [new(72, 22000), new(75, 32000), new(80, 38000), new(85, 42000), new(100, 86000), new(120, 200000)]),
            Cast(FamHpRegen, "Vigor", SkillEffect.BuffHpRegen, "faster HP regeneration",
                [new(30, 3200), new(40, 12800), new(38, 12800), new(75, 32000), new(46, 50000), new(85, 42000)]),
            Cast(FamMpRegen, "Serenity", SkillEffect.BuffMpRegen, "faster MP regeneration",
                [new(30, 3200), new(60, 19000), new(38, 12800), new(75, 32000), new(46, 50000), new(85, 42000)]),
            Cast(FamMove, "Swift", SkillEffect.BuffMoveSpeed, "more Move Speed",
                [new(30, 3200), new(20, 1700), new(33, 6400)], [BuffSwiftC, BuffSwiftU, BuffSwiftR]),
            Cast(FamCast, "Alacrity", SkillEffect.BuffCastSpeed, "faster casting",
                [new(20, 1700), new(40, 12800), new(75, 32000)], [BuffAlacrityC, BuffAlacrityU, BuffAlacrityR]),
            Cast(FamEva, "Agility", SkillEffect.BuffEvasion, "more Evasion",
                [new(30, 3200), new(33, 6400), new(72, 22000), new(80, 38000)], [BuffAgilityC, BuffAgilityU, BuffAgility3, BuffAgilityR]),
            Cast(FamAs, "Fury", SkillEffect.BuffAtkSpeed, "faster attacks",
                [new(72, 22000), new(40, 6400), new(80, 38000)], [BuffHasteC, BuffHasteU, BuffHasteR]),
            Cast(FamCcResMag, "Clarity", SkillEffect.None, "a mind harder to bind",
                [new(26, 3200), new(60, 19000), new(75, 32000), new(85, 42000)]),
            Cast(FamCcResPhys, "Fortitude", SkillEffect.None, "a body harder to break",
                [
                    new(60, 19000), new(80, 38000), new(105, 100000), new(125, 330000),
                    new(130, 6_500_000, 1_000_000), new(140, 16_000_000, 1_000_000), new(150, 0, 5_000_000), new(160, 0, 10_000_000),
                    new(170, 0, 30_000_000), new(180, 0, 75_000_000), new(190, 0, 100_000_000), new(200, 0, 100_000_000),
                ]),
            Cast(FamShieldDef, "Shield Hardening", SkillEffect.BuffShieldDef, "a sturdier shield",
                [new(90, 45000), new(110, 145000), new(125, 330000)]),
            Cast(FamShieldBlock, "Shield Blessing", SkillEffect.BuffBlockChance, "a shield that catches more",
                [new(60, 19000), new(75, 32000), new(85, 42000), new(100, 86000), new(110, 145000), new(120, 200000)]),
        ];

        // Turns one row of costs into a castable skill whose level count is the length of costs.
        // It needs at least one cost, since the base fields read the first. A given list of
        // children must be at least as long as costs, or the lookup by index throws.
        SkillDef Cast(
            string family, string name, SkillEffect effect, string what, RungCost[] costs, string[]? children = null)
        {
            // Without a list of its own, a family uses its rungs 1 to costs.Length. Three costs
            // for Might give rungs 1, 2 and 3. A cost too many would name a rung that no ladder
            // has made, and its level text would be empty.
            children ??= [.. costs.Select((_, i) => Rung(family, i + 1))];
            // The base fields repeat the first level, so that the skill reads the same with or
            // without its level data. The 12000 ticks are the 20 minutes of the description, at 10
            // ticks a second, which makes the cast and the cooldown one second each. Within
            // Levels, cost i and child i belong together, so both arrays must keep the same order.
            return new(CastId(family), name, BaseClass.Mage, effect)
            {
                Category = SkillCategory.Buff,
                MpCost = costs[0].Mp, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000,
                SpCost = costs[0].Sp, ChildBuffs = [children[0]],
                Description = $"Blesses an ally (or self) with {what} for 20 minutes.",
                Levels = Rungs(costs.Length, i => new()
                {
                    MpCost = costs[i].Mp, SpCost = costs[i].Sp, GoldCost = costs[i].Gold,
                    Description = texts.GetValueOrDefault(children[i], ""), ChildBuffs = [children[i]],
                }),
            };
        }
    }

    /// <summary>
    /// The place in values decides the rank: index 0 becomes rank 1, and the same number goes into
    /// the id. Rungs of one ladder share name, family and effect, and differ in rank and strength.
    /// </summary>
    private static SkillDef[] Ladder(
        string family, string name, SkillEffect effect, string unit, float[] values, ModifierMode mode = ModifierMode.Percent) =>
        [.. values.Select((value, i) => GradedBuff(Rung(family, i + 1), name, family, i + 1, effect, value, unit, mode))];

    internal static SkillDef GradedBuff(
        string id, string name, string family, int rank, SkillEffect effect, float value, string unit,
        ModifierMode mode = ModifierMode.Percent, bool counts = true)
    {
        // A flat 2 gives "+2" and a fraction of 0.12 gives "+12%". Both formats show at most one
        // decimal, so a finer step would be rounded in the text while the buff keeps the exact
        // value.
        var gain = mode == ModifierMode.Flat ? $"+{value:0.#}" : $"+{value * 100:0.#}%";
        // The mode travels with the value in the magnitude, because the number alone does not tell
        // 1 point from 100%: Aim starts at a flat 1, and Insight ends at a fraction of 1.
        return SingleBuff(id, name, family, rank, effect, new(effect, value, mode), $"{gain} {unit}.", counts);
    }

    /// <summary>
    /// Exactly one of the two shares should be above 0. Both are stored, but the description names
    /// one, and magical wins if both are set. Rung 1 of Clarity reads "+11% resistance to magical
    /// (SPT) debuffs."
    /// </summary>
    private static SkillDef CcResistRung(string family, string name, int rank, float magical, float physical)
    {
        var debuffs = magical > 0 ? "magical (SPT)" : "physical (CON)";
        return new(Rung(family, rank), name, BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff, BuffKey = family, Rank = rank,
            CcResistMagical = magical, CcResistPhysical = physical,
            Description = $"+{(magical > 0 ? magical : physical) * 100:0.#}% resistance to {debuffs} debuffs.",
        };
    }

    /// <summary>
    /// Frenzy trades HP, MP and evasion for offence and speed, so unlike a ladder rung it carries
    /// several magnitudes. Rung 1 takes 7% of Max HP and MP and 5 evasion, and gives 5% to both
    /// attacks and both speeds and 5 move speed.
    /// </summary>
    private static SkillDef FrenzyRung(int rank, float penalty, float gain, int move, int eva)
    {
        // Penalty and gain are fractions and use the default mode, while move speed and evasion
        // are flat points and have to say so.
        EffectMagnitude[] magnitudes =
        [
            new(SkillEffect.BuffHp, -penalty),
            new(SkillEffect.BuffMp, -penalty),
            new(SkillEffect.BuffPhysAtk, gain),
            new(SkillEffect.BuffMagAtk, gain),
            new(SkillEffect.BuffCastSpeed, gain),
            new(SkillEffect.BuffAtkSpeed, gain),
            new(SkillEffect.BuffMoveSpeed, move, ModifierMode.Flat),
            new(SkillEffect.BuffEvasion, -eva, ModifierMode.Flat),
        ];
        // The skill's effect is the union of the effects of its magnitudes, folded together with a
        // bitwise or from None. A magnitude added to the array therefore joins the mask by itself,
        // but the description below is written out separately and needs the same change.
        return new(Rung(FamFrenzy, rank), "Frenzy", BaseClass.Fighter, magnitudes.Aggregate(SkillEffect.None, (mask, m) => mask | m.Effect))
        {
            Category = SkillCategory.Buff, BuffKey = FamFrenzy, Rank = rank,
            Magnitudes = magnitudes,
            Description = $"−{penalty * 100:0}% Max HP/MP, +{gain * 100:0}% P.Atk / M.Atk / attack & cast speed, "
                + $"+{move} Move Speed, −{eva} Evasion.",
        };
    }

    /// <summary>
    /// The cost of one level of a cast form: MP for each cast, SP and gold for learning it. Gold
    /// defaults to 0, so most rows give two numbers.
    /// </summary>
    private readonly record struct RungCost(int Mp, int Sp, int Gold = 0);
}
