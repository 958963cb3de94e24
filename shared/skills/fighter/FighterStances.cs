/*
 * Builds the definitions of the fighter's buffs, stances and shouts as plain data: costs, timings,
 * effect sizes, use conditions and player text. Each definition method makes a new SkillDef on
 * every call, and those with a ladder of similar levels fill it through a rung helper that sets
 * the numbers and the matching text together. Times are in ticks, ten to a second, as 900 ticks
 * against "90s" shows. Where a base definition repeats a cost or magnitude of its first level, the
 * two hold the same value, so change them together.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What a fighter does to himself: stances, battle buffs and shouts.
internal static class FighterStances
{
    /// <summary>
    /// The bonus hangs on the level's PassiveEffect, so the skill itself carries SkillEffect.None
    /// and has no cast, cost or duration. MpRegenPct is a share: 0.1 is the 10% of the text, which
    /// is typed by hand and must be edited with it.
    /// </summary>
    internal static SkillDef FighterSpiritMasteryDef() =>
        new(FighterSpiritMastery, "Spirit Mastery", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Description = "Passive. Your MP regenerates 10% faster, whatever you are wearing.",
            Levels = [new() { SpCost = 160, Passive = new PassiveEffect { MpRegenPct = 0.1f } }],
        };

    /// <summary>
    /// The heal is a share of maximum HP, not a fixed amount: at 0.1 a fighter with 2000 maximum HP
    /// gets 200 back, at 0.35 he gets 700. Only the share and the costs differ between rungs; cast
    /// time and the 900-tick reuse stand on the base, so the "90s" in the rung text depends on that
    /// one field.
    /// </summary>
    internal static SkillDef BattleRegenerationDef() => new(BattleRegeneration, "Battle Regeneration", BaseClass.Fighter, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 25, CastTicks = 5, CooldownTicks = 900, SpCost = 6000,
        Magnitudes = [new(SkillEffect.Heal, 0.1f)],
        Description = "Restores a share of your maximum HP instantly (90s reuse).",
        Levels =
        [
            //             share  mp     sp
            BattleRegenRung(0.1f, 25,   6000),
            BattleRegenRung(0.15f, 0,  28000),
            BattleRegenRung(0.2f,  0,  65000),
            BattleRegenRung(0.25f, 0,  88000),
            BattleRegenRung(0.3f,  0, 190000),
            BattleRegenRung(0.35f, 0, 390000),
        ],
    };

    /// <summary>
    /// Shares the BuffKey "battle_stance" and Rank 1 with Battle Defence, which is what ties the
    /// two together as the texts promise; a new key on one side would part them. Attack is a share
    /// (0.35 gives ×1.35), while accuracy is marked Flat, so 2 means two points and not a
    /// multiplier. The HP and weapon conditions sit on the base and hold for all three rungs.
    /// </summary>
    internal static SkillDef BattlePresenceDef() =>
        new(BattlePresence, "Battle Presence", BaseClass.Fighter, SkillEffect.BuffPhysAtk | SkillEffect.BuffAccuracy)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 20, CastTicks = 5, CooldownTicks = 3000, DurationTicks = 900, SpCost = 11000,
            Magnitudes = [new(SkillEffect.BuffPhysAtk, 0.35f), new(SkillEffect.BuffAccuracy, 2, ModifierMode.Flat)],
            BuffKey = "battle_stance", Rank = 1, FlatRank = true, CountsTowardBuffLimit = false,
            RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two, RequireHpBelowFraction = 0.6f,
            Description = "A desperate offensive: greatly increased P.Atk and accuracy for 90s. Usable only at ≤60% HP with a "
                + "two-handed sword/blunt. Cannot be combined with Battle Defence.",
            Levels =
            [
                //             attack acc mp     sp
                BattleStanceRung(0.35f, 2, 20, 11000),
                BattleStanceRung(0.5f,  4,  0, 40000),
                BattleStanceRung(0.65f, 6,  0, 80000),
            ],
        };

    /// <summary>
    /// A toggle, so it has no duration, cast time or cooldown here. Magnitudes are shares added to
    /// one: 1 doubles the critical rate, and −0.2 leaves 80% of skill damage. The penalty is
    /// written twice, for PvE and for PvP, and both must move together to keep the single "20%
    /// less" of the text true.
    /// </summary>
    internal static SkillDef SingleMarkDef() => new(SingleMark, "Single Mark", BaseClass.Fighter,
        SkillEffect.BuffCritRate | SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true, Toggle = true,
        SpCost = 3400,
        Magnitudes =
        [
            new(SkillEffect.BuffCritRate, 1),
            new(SkillEffect.BuffPveSkillDamage, -0.2f),
            new(SkillEffect.BuffPvpSkillDamage, -0.2f),
        ],
        BuffKey = "single_mark", Rank = 1, CountsTowardBuffLimit = false,
        RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
        Description = "Stance. Every attack and every skill strikes only your target — no sweep, no cleave. Double critical rate, "
            + "20% less skill power. Requires a two-handed blunt.",
    };

    /// <summary>
    /// Holds the same "battle_stance" key as Battle Presence, with the same reuse, duration and 60%
    /// HP condition, but asks for no weapon. The share is added to one, so the first rung's 1 means
    /// double defence, not an unchanged one.
    /// </summary>
    internal static SkillDef BattleDefenceDef() => new(BattleDefence, "Battle Defence", BaseClass.Fighter, SkillEffect.BuffDef)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 20, CastTicks = 5, CooldownTicks = 3000, DurationTicks = 900, SpCost = 20000,
        Magnitudes = [new(SkillEffect.BuffDef, 1)],
        BuffKey = "battle_stance", Rank = 1, FlatRank = true, CountsTowardBuffLimit = false,
        RequireHpBelowFraction = 0.6f,
        Description = "A desperate defence: multiplies your P.Def for 90s. Usable only at ≤60% HP. "
            + "Cannot be combined with Battle Presence.",
        Levels =
        [
            //             defence mp     sp
            BattleDefenceRung(1,    20, 20000),
            BattleDefenceRung(1.5f,  0, 42000),
            BattleDefenceRung(2,     0, 74000),
        ],
    };

    /// <summary>
    /// The base names the effect and the timings but no magnitude and no SP cost; those come from
    /// the rungs alone, so a level built without Rung would have to bring them itself.
    /// </summary>
    internal static SkillDef BattleResilienceDef()
    {
        // A duration of 600 ticks against a reuse of 1500 gives 60s of cover in every 150s, if
        // nothing shortens the reuse.
        return new(BattleResilience, "Battle Resilience", BaseClass.Fighter, SkillEffect.BuffCancelResist)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 20, CastTicks = 5, CooldownTicks = 1500, DurationTicks = 600,
            BuffKey = "battle_resilience", Rank = 1,
            Description = "Braces you against control: greatly increased resistance to stun, hold and buff-stripping attacks for 60s.",
            Levels =
            [
                // resist mp      sp
                Rung(0.4f, 20,  20000),
                Rung(0.6f, 40,  65000),
                Rung(0.8f, 60, 170000),
            ],
        };

        // One number feeds three fields: the resistance to buff removal and the magical and
        // physical resistance to control. The text quotes it once for all of them, so splitting
        // the values would need a new text too. Rung(0.4f, 20, 20000) reads "+40% resistance".
        static SkillLevel Rung(float resist, int mp, int sp) => new()
        {
            Magnitudes = [new(SkillEffect.BuffCancelResist, resist)], CcResistMagical = resist, CcResistPhysical = resist,
            MpCost = mp, SpCost = sp,
            Description = $"+{resist * 100:0}% resistance to stun/hold and to buff removal, 60s.",
        };
    }

    /// <summary>
    /// Three damage kinds are raised, skill, magic and basic, and all are PvE effects, which is why
    /// the skill does nothing against players. The flags passed here must name the same three
    /// effects that MonsterKnowledgeRung fills in. At 6000 ticks the buff far outlasts its 50-tick
    /// reuse, so it can be renewed long before it ends.
    /// </summary>
    internal static SkillDef MonsterKnowledgeActiveDef() => new(MonsterKnowledgeActive, "Monster Knowledge", BaseClass.Fighter,
        SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPveMagicDamage | SkillEffect.BuffPveBasicDamage)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 20, CastTicks = 10, CooldownTicks = 50, DurationTicks = 6000,
        BuffKey = "monster_knowledge", Rank = 1,
        Description = "What you know about a creature, you know how to kill: your damage against MONSTERS is increased "
            + "for 10 minutes. Does nothing in PvP.",
        Levels =
        [
            //                  damage mp     sp
            MonsterKnowledgeRung(0.05f, 20,  11000),
            MonsterKnowledgeRung(0.1f,  40,  28000),
            MonsterKnowledgeRung(0.15f, 40,  40000),
            MonsterKnowledgeRung(0.2f,  40,  42000),
            MonsterKnowledgeRung(0.25f, 40,  88000),
            MonsterKnowledgeRung(0.3f,  40, 190000),
        ],
    };

    /// <summary>
    /// Carries no magnitude of its own: each level names a child buff, BuffSprint1 or BuffSprint2,
    /// and the speed is that buff's business. The +40 and +60 here are only words, so a change to a
    /// child buff's speed must be repeated in them.
    /// </summary>
    internal static SkillDef SprintDef()
    {
        // Used by both the base and the first level, which keeps their texts the same.
        const string Slower = "A burst of speed: +40 move speed for 15s.";
        return new(Sprint, "Sprint", BaseClass.Fighter, SkillEffect.BuffMoveSpeed)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 10, CastTicks = 2, CooldownTicks = 300, DurationTicks = 150, SpCost = 3400,
            ChildBuffs = [BuffSprint1],
            Description = Slower,
            Levels =
            [
                new() { MpCost = 10, SpCost = 3400, ChildBuffs = [BuffSprint1], Description = Slower },
                new()
                {
                    MpCost = 20, SpCost = 40000, ChildBuffs = [BuffSprint2],
                    Description = "A burst of speed: +60 move speed for 15s. Overrides every Dash potion.",
                },
            ],
        };
    }

    /// <summary>
    /// Two local helpers share the work: Evasion makes the list of magnitudes and Rung wraps it
    /// into a level. The base calls Evasion with the first rung's numbers, 15 and 4, and repeats
    /// its 0.15 dodge chance by hand.
    /// </summary>
    internal static SkillDef EvasionBoostDef()
    {
        // The reuse of 9000 ticks is fifteen minutes for 30s of effect. Evading skills is a
        // separate field, SkillEvadeChance, and not one of the magnitudes, so it has to be set
        // beside them.
        return new(EvasionBoost, "Evasion Boost", BaseClass.Fighter,
            SkillEffect.BuffEvasion | SkillEffect.BuffMagicEvasion | SkillEffect.BuffCancelResist)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 20, CastTicks = 5, CooldownTicks = 9000, DurationTicks = 300, SpCost = 3400,
            Magnitudes = Evasion(15, 4), SkillEvadeChance = 0.15f,
            BuffKey = "evasion_boost", Rank = 1, CountsTowardBuffLimit = false,
            Description = "Slip every blow for 30s: +15 Evasion, a 15% chance to dodge physical SKILLS outright, spells cast at you "
                + "are 4% more likely to fail, and your buffs strongly resist being cancelled.",
            Levels = [Rung(15, 4, 0.15f, 3400), Rung(30, 8, 0.3f, 120000)],
        };

        // Both evasions are Flat points, while the 0.8 is a share and is the same on every rung;
        // raising it here changes the base and both levels at once.
        static EffectMagnitude[] Evasion(int evasion, int magicEvasion) =>
        [
            new(SkillEffect.BuffEvasion, evasion, ModifierMode.Flat),
            new(SkillEffect.BuffCancelResist, 0.8f),
            new(SkillEffect.BuffMagicEvasion, magicEvasion, ModifierMode.Flat),
        ];

        // The MP cost is fixed at 20 for each rung. Magic evasion goes into the magnitudes but not
        // into the rung's text: Rung(30, 8, 0.3f, 120000) reads "+30 Evasion, 30% to dodge
        // physical skills outright".
        static SkillLevel Rung(int evasion, int magicEvasion, float dodge, int sp) => new()
        {
            Magnitudes = Evasion(evasion, magicEvasion), SkillEvadeChance = dodge, MpCost = 20, SpCost = sp,
            Description = $"+{evasion} Evasion, {dodge * 100:0}% to dodge physical skills outright, for 30s.",
        };
    }

    internal static SkillDef BowExpertiseDef()
    {
        // The bow is required on the base, so it holds for both rungs. The cast takes 30 ticks,
        // three seconds, and the buff lasts 12000, which is the 20 minutes written into both
        // texts.
        return new(BowExpertise, "Bow Expertise", BaseClass.Fighter, SkillEffect.BuffAtkSpeed)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 25, CastTicks = 30, CooldownTicks = 20, DurationTicks = 12000, SpCost = 22000,
            Magnitudes = [new(SkillEffect.BuffAtkSpeed, 0.08f)],
            BuffKey = "bow_expertise", Rank = 1,
            RequiredWeapon = WeaponType.Bow,
            Description = "Steadies your aim: +8% attack speed while wielding a bow, for 20 minutes.",
            Levels = [Rung(0.08f, 25, 22000), Rung(0.12f, 85, 42000)],
        };

        // The ":0" format rounds to whole percents, so 0.12 shows as 12%, but a step of 0.125
        // would lose its half.
        static SkillLevel Rung(float speed, int mp, int sp) => new()
        {
            Magnitudes = [new(SkillEffect.BuffAtkSpeed, speed)], MpCost = mp, SpCost = sp,
            Description = $"Steadies your aim: +{speed * 100:0}% attack speed while wielding a bow, for 20 minutes.",
        };
    }

    /// <summary>
    /// Has a single set of values and no Levels, so the text is typed by hand and must follow the
    /// magnitudes. PvP damage is raised for skills and basic attacks, each with its own entry.
    /// </summary>
    internal static SkillDef WarFocusDef() => new(WarFocus, "War Focus", BaseClass.Fighter,
        SkillEffect.BuffAtkSpeed | SkillEffect.BuffPvpSkillDamage | SkillEffect.BuffPvpBasicDamage)
    {
        Category = SkillCategory.Buff,
        MpCost = 20, CastTicks = 5, CooldownTicks = 300, DurationTicks = 12000,
        Magnitudes =
        [
            new(SkillEffect.BuffAtkSpeed, 0.15f),
            new(SkillEffect.BuffPvpSkillDamage, 0.25f),
            new(SkillEffect.BuffPvpBasicDamage, 0.25f),
        ],
        BuffKey = "war_focus", Rank = 1,
        Description = "A 20-min focus: +15% attack speed and +25% PvP physical-skill & basic damage.",
    };

    /// <summary>
    /// Stands on the key "might" at Rank 1, with Greater War Cry above it at Rank 2. Duration and
    /// reuse are both 300 ticks, so the shout can be repeated about as it runs out.
    /// </summary>
    internal static SkillDef WarCryDef() => new(WarCry, "War Cry", BaseClass.Fighter, SkillEffect.BuffAtk)
    {
        Category = SkillCategory.Buff,
        MpCost = 15, CastTicks = 5, CooldownTicks = 300, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffAtk, 0.2f)],
        BuffKey = "might", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Battle shout: +20% Attack Power for 30s.",
    };

    /// <summary>
    /// Same key as War Cry and one rank higher, for 0.3 in place of 0.2. Keep the stronger shout on
    /// the higher rank, since key and rank are what set the two in order.
    /// </summary>
    internal static SkillDef GreaterWarCryDef() => new(GreaterWarCry, "Greater War Cry", BaseClass.Fighter, SkillEffect.BuffAtk)
    {
        Category = SkillCategory.Buff,
        MpCost = 18, CastTicks = 5, CooldownTicks = 300, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffAtk, 0.3f)],
        BuffKey = "might", Rank = 2, CountsTowardBuffLimit = false,
        Description = "Battle shout: +30% Attack Power for 30s.",
    };

    /// <summary>
    /// Has a key of its own, "battle_fury", and so is not in one family with the "might" shouts,
    /// though it raises the same BuffAtk by the same 0.2 as War Cry.
    /// </summary>
    internal static SkillDef BattleFuryDef() => new(BattleFury, "Battle Fury", BaseClass.Fighter,
        SkillEffect.BuffAtk | SkillEffect.BuffMoveSpeed)
    {
        Category = SkillCategory.Buff,
        MpCost = 15, CastTicks = 5, CooldownTicks = 300, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffAtk, 0.2f), new(SkillEffect.BuffMoveSpeed, 0.15f)],
        BuffKey = "battle_fury", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+20% Attack and +15% Move Speed for 30s.",
    };

    /// <summary>
    /// Its key is "fortify", apart from the "battle_stance" of Battle Defence, though both raise
    /// BuffDef. The 0.5 is a share, so defence becomes ×1.5.
    /// </summary>
    internal static SkillDef FortifyDef() => new(Fortify, "Fortify", BaseClass.Fighter, SkillEffect.BuffDef)
    {
        Category = SkillCategory.Buff,
        MpCost = 20, CastTicks = 5, CooldownTicks = 250, DurationTicks = 250,
        Magnitudes = [new(SkillEffect.BuffDef, 0.5f)],
        BuffKey = "fortify", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Tank stance: +50% Defence for 25s.",
    };

    /// <summary>
    /// Adds one to the share for the text, so 0.35 reads "×1.35 P.Atk". The "90s" and "≤60% HP" are
    /// fixed words that repeat the base's DurationTicks and RequireHpBelowFraction.
    /// </summary>
    private static SkillLevel BattleStanceRung(float atkPct, int acc, int mp, int sp) => new()
    {
        Magnitudes = [new(SkillEffect.BuffPhysAtk, atkPct), new(SkillEffect.BuffAccuracy, acc, ModifierMode.Flat)],
        MpCost = mp, SpCost = sp,
        Description = $"×{atkPct + 1:0.00} P.Atk and +{acc} accuracy for 90s, at ≤60% HP.",
    };

    /// <summary>
    /// Shows a single decimal: 1.5 reads "×2.5 P.Def", and a share with hundredths would be rounded
    /// in the text but not in the effect.
    /// </summary>
    private static SkillLevel BattleDefenceRung(float defPct, int mp, int sp) => new()
    {
        Magnitudes = [new(SkillEffect.BuffDef, defPct)], MpCost = mp, SpCost = sp,
        Description = $"×{defPct + 1:0.0} P.Def for 90s, at ≤60% HP.",
    };

    /// <summary>
    /// Here the share is shown as a plain percent without adding one, because it is a part of
    /// maximum HP and not a multiplier: 0.15 reads "Restores 15%".
    /// </summary>
    private static SkillLevel BattleRegenRung(float pct, int mp, int sp) => new()
    {
        Magnitudes = [new(SkillEffect.Heal, pct)], MpCost = mp, SpCost = sp,
        Description = $"Restores {pct * 100:0}% of your maximum HP instantly (90s reuse).",
    };

    /// <summary>
    /// Gives all three PvE effects the same share, so the text can quote one number for them: 0.05
    /// reads "+5% damage to monsters".
    /// </summary>
    private static SkillLevel MonsterKnowledgeRung(float pct, int mp, int sp) => new()
    {
        Magnitudes =
        [
            new(SkillEffect.BuffPveSkillDamage, pct),
            new(SkillEffect.BuffPveMagicDamage, pct),
            new(SkillEffect.BuffPveBasicDamage, pct),
        ],
        MpCost = mp, SpCost = sp,
        Description = $"+{pct * 100:0}% damage to monsters for 10 minutes.",
    };
}
