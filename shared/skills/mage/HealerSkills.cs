/*
 * Builds the healer's skill definitions as plain data: All() runs one factory method per skill and
 * returns the results in a new array. A definition carries base numbers and, except for Shield
 * Bless and Harden, War Frenzy and Combat Stance, a Levels list of rungs with their own costs,
 * strengths and text. The party blessings go through HealerPartyBuff, which fills in shared
 * radius, timing and buff key, while HealerBlessingRung makes their rungs. Small rung helpers
 * write the tooltip from the same arguments as the fields. Times are in ticks, ten to a second, so
 * 12000 is 20 minutes. No state is kept between calls.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The healer's base class: quick heals, blessings that bundle the buff families, cures and resurrection.
internal static class HealerSkills
{
    /// <summary>
    /// A skill reaches callers only through this list, so a new factory method has to be added here
    /// too. Each call runs the factories again and hands back a fresh array.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        QuickHealDef(), ShroudingHymnDef(), PartyHealDef(), HolySpeedDef(), RestoreManaDef(), HolyBodyDef(),
        HolyForceDef(), HolyFocusDef(), HolyFrenzyDef(), ShieldBlessAndHardenDef(), WarFrenzyDef(), CombatStanceDef(),
        AntidoteDef(), ResurrectionDef(),
    ];

    /// <summary>
    /// The base MpCost and Power repeat the first rung (45 and 151), so a change to that rung
    /// belongs in both places. In seconds, the cast takes 2 and the cooldown 1.
    /// </summary>
    private static SkillDef QuickHealDef()
    {
        return new(QuickHeal, "Quick Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal,
            MpCost = 45, CastTicks = 20, CooldownTicks = 10, Range = 600, Power = 151,
            Description = "A fast heal on an ally (or yourself). Scales with WIT.",
            Levels =
            [
                // power  mp     sp
                Rung(151, 45,  3200),
                Rung(195, 57,  6400),
                Rung(245, 65, 12800),
                Rung(301, 67, 25000),
            ],
        };

        // Power goes into both the field and the text, so the tooltip follows the number:
        // Rung(195, 57, 6400) reads "Quick heal power 195."
        static SkillLevel Rung(int power, int mp, int sp) =>
            new() { Power = power, MpCost = mp, SpCost = sp, Description = $"Quick heal power {power}." };
    }

    /// <summary>
    /// The effect is None because what this skill does sits in fields of its own, GrantsMobStealth
    /// and MoveSpeedPenaltyPct, and not in effect flags. The penalty is a positive fraction: 0.5 is
    /// the -50% in the text.
    /// </summary>
    private static SkillDef ShroudingHymnDef()
    {
        // Starts in lower case and ends with a full stop because it is dropped into the middle of
        // a sentence, after "For 20 minutes, ". The first rung and StealthFourthRungs share it, so
        // rewording it changes the text built from it in both.
        const string Promise = "monsters that haven't already noticed you and your nearby allies leave you alone.";
        return new(ShroudingHymn, "Shrouding Hymn", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 300, CastTicks = 20, CooldownTicks = 300, Range = 600, DurationTicks = 12000, SpCost = 440000,
            MoveSpeedPenaltyPct = 0.5f, GrantsMobStealth = true,
            BuffKey = "shrouding_hymn", Rank = 1,
            Description = "For 20 minutes, monsters that haven't already noticed you and your nearby allies leave you "
                + "alone. Anything already chasing keeps chasing. Move speed -50%.",
            Levels =
            [
                new() { MpCost = 300, SpCost = 440000, Description = $"For 20 minutes, {Promise} Move speed -50%." },
                .. StealthFourthRungs(300, Promise),
            ],
        };
    }

    /// <summary>
    /// Power is about four fifths of Quick Heal's at the same SP price, 121 against 151 on the
    /// first rung and 241 against 301 on the last. The cast is 7 seconds where Quick Heal needs 2,
    /// which is the price of reaching the whole radius.
    /// </summary>
    private static SkillDef PartyHealDef()
    {
        return new(PartyHeal, "Party Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 1000,
            MpCost = 60, CastTicks = 70, CooldownTicks = 60, Power = 121,
            Description = "Heals you and nearby allies within 1000. Scales with WIT.",
            Levels =
            [
                // power  mp     sp
                Rung(121, 60,  3200),
                Rung(156, 76,  6400),
                Rung(196, 94, 12800),
                Rung(241, 96, 25000),
            ],
        };

        static SkillLevel Rung(int power, int mp, int sp) =>
            new() { Power = power, MpCost = mp, SpCost = sp, Description = $"Party heal power {power}." };
    }

    /// <summary>
    /// The effect flags cover what any rung can give, not just the first: evasion arrives with the
    /// third rung and attack speed with the fourth. The children argument repeats the first rung's
    /// list. Description and levels follow named arguments by position, which compiles only while
    /// the named ones stay in parameter order.
    /// </summary>
    private static SkillDef HolySpeedDef() => HealerPartyBuff(HolySpeed, "Swift and Sure",
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed | SkillEffect.BuffEvasion,
        mp: 150, sp: 1,
        replaces: ["cast_spd_move", "cast_spd_cast", "cast_spd_eva", "cast_spd_as"],
        children: ["buff_swift_u", "buff_alacrity_c"],
        "Blesses you and nearby allies: faster casting and movement for 20 minutes.",
        [
            HealerBlessingRung(150, 3200, "Move +20, Cast +15%.", "buff_swift_u", "buff_alacrity_c"),
            HealerBlessingRung(160, 6400, "Move +33, Cast +23%.", "buff_swift_r", "buff_alacrity_u"),
            HealerBlessingRung(170, 12800, "Move +33, Cast +23%, Evasion +2.",
                "buff_swift_r", "buff_alacrity_u", "buff_agility_u"),
            HealerBlessingRung(180, 25000, "Move +33, Cast +30%, Evasion +2, Attack Speed +15%.",
                "buff_swift_r", "buff_alacrity_r", "buff_agility_u", "buff_haste_c"),
            HealerBlessingRung(190, 50000, "Move +33, Cast +30%, Evasion +4, Attack Speed +23%.",
                "buff_swift_r", "buff_alacrity_r", "buff_agility_r", "buff_haste_u"),
            HealerBlessingRung(200, 100000, "Move +33, Cast +30%, Evasion +4, Attack Speed +33%.",
                "buff_swift_r", "buff_alacrity_r", "buff_agility_r", "buff_haste_r"),
        ]);

    /// <summary>
    /// The first three rungs are written here and thirteen more are appended, sixteen in all. Base
    /// MpCost, Power and SpCost repeat the first rung.
    /// </summary>
    private static SkillDef RestoreManaDef() => new(RestoreMana, "Restore Mana", BaseClass.Mage, SkillEffect.RestoreMp)
    {
        Category = SkillCategory.Heal,
        MpCost = 52, CastTicks = 20, CooldownTicks = 20, Range = 600, Power = 52, SpCost = 12800,
        Description = "Transfers MP to an ally at no loss. Can't be used on yourself or another mana-restorer.",
        Levels =
        [
            //              mp     sp
            RestoreManaRung(52, 12800),
            RestoreManaRung(60, 25000),
            RestoreManaRung(70, 19000),
            .. HealerRestoreManaRungs(),
        ],
    };

    /// <summary>
    /// Continues the ladder after 70 MP. From the 19000 SP rung onward, the SP prices match those
    /// in HealerResurrectionRungs step for step, but they are typed in both places, so a price
    /// change in one doesn't reach the other.
    /// </summary>
    private static SkillLevel[] HealerRestoreManaRungs() =>
    [
        RestoreManaRung(77,   22000),
        RestoreManaRung(86,   32000),
        RestoreManaRung(94,   38000),
        RestoreManaRung(102,  42000),
        RestoreManaRung(106,  45000),
        RestoreManaRung(108,  61000),
        RestoreManaRung(113,  86000),
        RestoreManaRung(116, 100000),
        RestoreManaRung(120, 145000),
        RestoreManaRung(124, 165000),
        RestoreManaRung(129, 200000),
        RestoreManaRung(133, 330000),
        RestoreManaRung(140, 450000),
    ];

    /// <summary>
    /// One argument sets both Power and MpCost, which is what makes the transfer lossless:
    /// RestoreManaRung(60, 25000) takes 60 MP from the caster and gives 60. Splitting them would
    /// also make the text wrong, since it prints the same number twice.
    /// </summary>
    private static SkillLevel RestoreManaRung(int mp, int sp) => new()
    {
        Power = mp, MpCost = mp, SpCost = sp,
        Description = $"Transfers {mp} MP to an ally (costs {mp}). Can't be used on yourself or another mana-restorer.",
    };

    /// <summary>
    /// The number ending a child id is the rank in that child's own family, not the rung of this
    /// blessing. The fifth rung, for example, grants buff_hp_max_4 for +25% Max HP and
    /// buff_mp_max_3 for +20% Max MP. The percentages are typed by hand, so swapping a child id
    /// means rewriting the text beside it.
    /// </summary>
    private static SkillDef HolyBodyDef() => HealerPartyBuff(HolyBody, "Body and Soul",
        SkillEffect.BuffHp | SkillEffect.BuffMp | SkillEffect.BuffHpRegen | SkillEffect.BuffMpRegen,
        mp: 150, sp: 25000,
        replaces: ["cast_hp_max", "cast_mp_max", "cast_hp_regen", "cast_mp_regen"],
        children: ["buff_hp_regen_2"],
        "Blesses you and nearby allies with vitality — regeneration, and at higher ranks Max HP and MP.",
        [
            HealerBlessingRung(150, 25000, "+10% HP regeneration.", "buff_hp_regen_2"),
            HealerBlessingRung(160, 25000, "+12% HP and +10% MP regeneration.", "buff_hp_regen_3", "buff_mp_regen_2"),
            HealerBlessingRung(170, 50000, "+15% HP and +12% MP regeneration, +10% Max HP.",
                "buff_hp_regen_4", "buff_mp_regen_3", "buff_hp_max_1"),
            HealerBlessingRung(180, 50000, "+17% HP and +15% MP regeneration, +15% Max HP, +10% Max MP.",
                "buff_hp_regen_5", "buff_mp_regen_4", "buff_hp_max_2", "buff_mp_max_1"),
            HealerBlessingRung(190, 100000, "+20% HP and +17% MP regeneration, +25% Max HP, +20% Max MP.",
                "buff_hp_regen_6", "buff_mp_regen_5", "buff_hp_max_4", "buff_mp_max_3"),
            HealerBlessingRung(200, 100000, "+20% HP and MP regeneration, +35% Max HP and Max MP.",
                "buff_hp_regen_6", "buff_mp_regen_6", "buff_hp_max_6", "buff_mp_max_6"),
        ]);

    /// <summary>
    /// Not every rung improves every part. The fifth moves only interrupt resistance, from
    /// buff_interrupt_4 (+40%) to buff_interrupt_7 (+54%), and the sixth only Magic Defence, from
    /// +20% to +30%.
    /// </summary>
    private static SkillDef HolyForceDef() => HealerPartyBuff(HolyForce, "Force and Ward",
        SkillEffect.BuffMagicDef | SkillEffect.BuffMagAtk | SkillEffect.BuffInterruptResist,
        mp: 150, sp: 1,
        replaces: ["cast_atk_mag", "cast_def_mag", "cast_interrupt"],
        children: ["buff_interrupt_1"],
        "Steadies the casting of you and nearby allies; higher ranks add Magic Attack and Magic Defence.",
        [
            HealerBlessingRung(150, 3200, "+18% interrupt resistance (harder to cancel your casts).", "buff_interrupt_1"),
            HealerBlessingRung(160, 6400, "+25% interrupt resistance and +25% M.Atk.",
                "buff_interrupt_2", "buff_atk_mag_2"),
            HealerBlessingRung(170, 12800, "+40% interrupt resistance, +25% M.Atk, +10% M.Def.",
                "buff_interrupt_4", "buff_atk_mag_2", "buff_def_mag_1"),
            HealerBlessingRung(180, 25000, "+40% interrupt resistance, +32% M.Atk, +20% M.Def.",
                "buff_interrupt_4", "buff_atk_mag_4", "buff_def_mag_2"),
            HealerBlessingRung(190, 50000, "+54% interrupt resistance, +32% M.Atk, +20% M.Def.",
                "buff_interrupt_7", "buff_atk_mag_4", "buff_def_mag_2"),
            HealerBlessingRung(200, 100000, "+54% interrupt resistance, +32% M.Atk, +30% M.Def.",
                "buff_interrupt_7", "buff_atk_mag_4", "buff_def_mag_4"),
        ]);

    /// <summary>
    /// Critical rate enters at rank 4 of its family, +20%, and stops growing at rank 6, +30%, on
    /// the fourth rung. The last two rungs grow through critical damage and magic critical rate
    /// alone, the latter going from +65% to double.
    /// </summary>
    private static SkillDef HolyFocusDef() => HealerPartyBuff(HolyFocus, "Focus and Ferocity",
        SkillEffect.BuffCritRate | SkillEffect.BuffMagicCritRate | SkillEffect.BuffCritDamage,
        mp: 150, sp: 6400,
        replaces: ["cast_crit_rate", "cast_crit_dmg", "cast_mcrit_rate"],
        children: ["buff_crit_rate_4"],
        "Sharpens you and nearby allies: critical rate, and at higher ranks critical damage and magic criticals.",
        [
            HealerBlessingRung(150, 6400, "+20% physical critical rate.", "buff_crit_rate_4"),
            HealerBlessingRung(160, 12800, "+25% critical rate, +10% critical damage.",
                "buff_crit_rate_5", "buff_crit_dmg_1"),
            HealerBlessingRung(170, 25000, "+25% critical rate, +20% critical damage, +20% magic critical rate.",
                "buff_crit_rate_5", "buff_crit_dmg_3", "buff_mcrit_rate_1"),
            HealerBlessingRung(180, 50000, "+30% critical rate, +25% critical damage, +35% magic critical rate.",
                "buff_crit_rate_6", "buff_crit_dmg_4", "buff_mcrit_rate_2"),
            HealerBlessingRung(190, 100000, "+30% critical rate, +30% critical damage, +65% magic critical rate.",
                "buff_crit_rate_6", "buff_crit_dmg_5", "buff_mcrit_rate_4"),
            HealerBlessingRung(200, 100000, "+30% critical rate, +35% critical damage, double magic critical rate.",
                "buff_crit_rate_6", "buff_crit_dmg_6", "buff_mcrit_rate_6"),
        ]);

    /// <summary>
    /// Reuses the party builder and then overrides two of its settings through the with expression:
    /// the buff goes to the caster or one chosen target, so the 800 radius is cleared to 0. The
    /// 20-minute duration and the other timings stay as HealerPartyBuff sets them.
    /// </summary>
    private static SkillDef HolyFrenzyDef() => HealerPartyBuff(HolyFrenzy, "Frenzy", FrenzyEffects,
        mp: 125, sp: 25000, replaces: null, children: ["buff_frenzy_1"],
        "A reckless surge: less Max HP/MP, but more attack and speed for 20 minutes.",
        [
            HealerBlessingRung(40, 12800, "−7% Max HP/MP, +5% offence and speed, +5 move, −5 evasion.", "buff_frenzy_1"),
            HealerBlessingRung(80, 38000, "−10% Max HP/MP, +8% offence and speed, +8 move, −8 evasion.", "buff_frenzy_2"),
        ]) with
    {
        TargetMode = TargetMode.SelfOrTarget,
        AreaRadius = 0,
    };

    /// <summary>
    /// No levels are passed, so Levels stays null and the numbers given here describe the whole
    /// skill. By the text, buff_shield_def_3 is the +50% shield P.Def and buff_shield_block_6 the
    /// +30% block chance.
    /// </summary>
    private static SkillDef ShieldBlessAndHardenDef() => HealerPartyBuff(ShieldBlessAndHarden, "Shield Bless and Harden",
        SkillEffect.BuffBlockChance | SkillEffect.BuffShieldDef,
        mp: 200, sp: 100000,
        replaces: ["cast_shield_def", "cast_shield_block"],
        children: ["buff_shield_def_3", "buff_shield_block_6"],
        "Blesses you and nearby allies with a sturdier shield: +50% shield P.Def and +30% block chance for 20 minutes. "
            + "Does nothing for anyone not carrying one.");

    /// <summary>
    /// Gives the same child as the second rung of Frenzy, buff_frenzy_2, but to allies within the
    /// builder's 800 radius. Replaces names Frenzy by its id, which HealerPartyBuff also uses as
    /// the buff key, so both uses follow the constant if it changes. Like the shield blessing, it
    /// has no rungs.
    /// </summary>
    private static SkillDef WarFrenzyDef() => HealerPartyBuff(WarFrenzy, "War Frenzy", FrenzyEffects,
        mp: 165, sp: 45000,
        replaces: [HolyFrenzy, "cast_frenzy"],
        children: ["buff_frenzy_2"],
        "Drives you and nearby allies to fight recklessly: −10% Max HP/MP, but +8% P.Atk / M.Atk / attack & cast speed, +8 "
            + "Move Speed and −8 Evasion for 20 minutes.");

    /// <summary>
    /// Shared by both frenzy skills. The flags say which stats are touched, not in which direction:
    /// Max HP, Max MP and evasion are in the set although frenzy lowers them. The amounts come from
    /// the child buffs.
    /// </summary>
    private const SkillEffect FrenzyEffects =
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed | SkillEffect.BuffEvasion
        | SkillEffect.BuffHp | SkillEffect.BuffMp | SkillEffect.BuffPhysAtk | SkillEffect.BuffMagAtk;

    // Twenty minutes of several buff families at once, for everyone nearby.
    private static SkillDef HealerPartyBuff(
        string id, string name, SkillEffect effect, int mp, int sp, string[]? replaces, string[] children,
        string description, SkillLevel[]? levels = null) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = mp, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = sp,
            BuffKey = id, Rank = 1,
            Replaces = replaces, ChildBuffs = children,
            Description = description,
            Levels = levels,
        };

    /// <summary>
    /// The children listed are the rung's full set, not an addition to the rung before. That is why
    /// Swift and Sure repeats buff_swift_r from its second rung to its last; leaving it out of one
    /// would drop the movement bonus there.
    /// </summary>
    private static SkillLevel HealerBlessingRung(int mp, int sp, string description, params string[] children) =>
        new() { MpCost = mp, SpCost = sp, Description = description, ChildBuffs = children };

    /// <summary>
    /// A toggle has no duration, cast time or cooldown here. The drawback is a negative magnitude
    /// under a buff flag: -0.5 on BuffMagAtk is the loss of half the M.Atk, set against +0.5 on
    /// BuffPhysAtk.
    /// </summary>
    private static SkillDef CombatStanceDef() => new(CombatStance, "Combat Stance", BaseClass.Mage,
        SkillEffect.BuffPhysAtk | SkillEffect.BuffMagAtk)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
        MpCost = 20, SpCost = 2000,
        Magnitudes = [new(SkillEffect.BuffPhysAtk, 0.5f), new(SkillEffect.BuffMagAtk, -0.5f)],
        BuffKey = "combat_stance", Rank = 1,
        Description = "Toggle. Channel your magic into melee: +50% P.Atk but -50% M.Atk (weaker heals and spells). Click "
            + "again to end.",
    };

    /// <summary>
    /// The mask limits the cure to damage over time, and DispelMaxLevel limits how strong an effect
    /// it can remove. The list runs 2 + 7 + 1 rungs, so a rung's position equals the highest rank
    /// it cures, from 1 to 10. Inserting or removing a rung breaks that match.
    /// </summary>
    private static SkillDef AntidoteDef() => new(Antidote, "Antidote", BaseClass.Mage, SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal,
        MpCost = 16, CastTicks = 8, CooldownTicks = 30, Range = 600, SpCost = 3200,
        DispelMask = SkillEffect.AnyDot, DispelMaxLevel = 1,
        Description = "Cures poison, venom and bleed from an ally (or self), up to a rank its own level can reach.",
        Levels =
        [
            //        rank mp     sp
            AntidoteRung(1, 16,  3200),
            AntidoteRung(2, 20, 25000),
            .. HealerAntidoteRungs(),
            .. HealerFourthAntidoteRungs(),
        ],
    };

    /// <summary>
    /// Picks up at rank 3, directly after the two rungs in AntidoteDef, and must end at 9 for the
    /// tenth to follow on.
    /// </summary>
    private static SkillLevel[] HealerAntidoteRungs() =>
    [
        AntidoteRung(3, 34,  43000),
        AntidoteRung(4, 42,  74000),
        AntidoteRung(5, 50,  88000),
        AntidoteRung(6, 53, 170000),
        AntidoteRung(7, 57, 280000),
        AntidoteRung(8, 60, 390000),
        AntidoteRung(9, 64, 880000),
    ];

    /// <summary>
    /// Written out rather than built with AntidoteRung, which takes no gold price and would print
    /// "rank 10 or lower" instead of "any rank".
    /// </summary>
    private static SkillLevel[] HealerFourthAntidoteRungs() =>
    [
        new()
        {
            // SP and gold are read at the same index so that both prices come from the same step
            // of the two tables.
            MpCost = 72, SpCost = HealerFourthSp[0], GoldCost = HealerFourthGold[0], DispelMaxLevel = 10,
            Description = "Cures poison, venom and bleed of any rank from an ally (or self).",
        },
    ];

    /// <summary>
    /// The rank argument sets the dispel limit and the wording together, so AntidoteRung(4, 42,
    /// 74000) cures rank 4 and below and says so.
    /// </summary>
    private static SkillLevel AntidoteRung(int rank, int mp, int sp) => new()
    {
        MpCost = mp, SpCost = sp, DispelMaxLevel = rank,
        Description = $"Cures poison, venom and bleed of rank {rank} or lower from an ally (or self).",
    };

    /// <summary>
    /// Resurrect drives the skill, hence the None effect. The rungs run 2 + 14 + 2: first plain
    /// revival, then a growing share of the lost experience, and finally more HP and MP on rising.
    /// The first rung leaves ResExpPct unset because it gives none back.
    /// </summary>
    private static SkillDef ResurrectionDef() => new(Resurrection, "Resurrection", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Heal,
        MpCost = 60, CastTicks = 100, CooldownTicks = 100, Range = 600,
        Resurrect = true,
        Description = "Revives a fallen ally at 30% HP and MP. Higher levels also give back part of the experience they "
            + "lost on death.",
        Levels =
        [
            new() { MpCost = 60, SpCost = 1700, Description = "Revive at 30% HP/MP. Does not give back any lost exp." },
            new()
            {
                MpCost = 90, SpCost = 12800, ResExpPct = 0.2f,
                Description = "Revive at 30% HP/MP; restore 20% of lost exp.",
            },
            .. HealerResurrectionRungs(),
            .. HealerFourthResurrectionRungs(),
        ],
    };

    /// <summary>
    /// Returned experience climbs 5 points a rung, from 35% to 100%, and MP cost climbs 5 along
    /// with it. The cast shortens from 10 seconds to 5 by the eighth rung and stays there.
    /// </summary>
    private static SkillLevel[] HealerResurrectionRungs()
    {
        return
        [
            //   exp     mp     sp  cast
            Rung(0.35f,  95,  19000, 100),
            Rung(0.4f,  100,  22000, 100),
            Rung(0.45f, 105,  32000, 100),
            Rung(0.5f,  110,  38000,  90),
            Rung(0.55f, 115,  42000,  80),
            Rung(0.6f,  120,  45000,  70),
            Rung(0.65f, 125,  61000,  60),
            Rung(0.7f,  130,  86000,  50),
            Rung(0.75f, 135, 100000,  50),
            Rung(0.8f,  140, 145000,  50),
            Rung(0.85f, 145, 165000,  50),
            Rung(0.9f,  150, 200000,  50),
            Rung(0.95f, 155, 330000,  50),
            Rung(1,     160, 450000,  50),
        ];

        // The :0 format rounds away float error in exp * 100, and ticks are divided by 10f to
        // print seconds: 90 ticks reads "9s", while 95 would read "9.5s" rather than being cut to
        // 9.
        static SkillLevel Rung(float exp, int mp, int sp, int castTicks) => new()
        {
            MpCost = mp, SpCost = sp, ResExpPct = exp, CastTicks = castTicks,
            Description = $"Revive at 30% HP/MP; restore {exp * 100:0}% of lost exp ({castTicks / 10f:0.#}s cast).",
        };
    }

    /// <summary>
    /// Experience is already at 100% by the last rung before these, so what grows here is the HP
    /// and MP the ally rises with, 35% and then 40%.
    /// </summary>
    private static SkillLevel[] HealerFourthResurrectionRungs()
    {
        // The price argument is an index into the fourth-class tables, not an amount: the second
        // rung skips ahead to step 4.
        return [Rung(0.35f, 205, price: 0), Rung(0.4f, 250, price: 4)];

        // Cooldown drops to 50 ticks from the base 100. The "5s cast" in the text is typed, not
        // computed, so it has to be edited along with CastTicks.
        static SkillLevel Rung(float hp, int mp, int price) => new()
        {
            MpCost = mp, SpCost = HealerFourthSp[price], GoldCost = HealerFourthGold[price],
            ResExpPct = 1, ResHpPct = hp, CastTicks = 50, CooldownTicks = 50,
            Description = $"Revive at {hp * 100:0}% HP/MP; restore 100% of lost exp (5s cast).",
        };
    }
}
