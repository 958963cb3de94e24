/*
 * Defines the base mage's skills and the early spells of the nuker and healer lines as plain data.
 * All calls one builder per skill, and a builder sets what holds for the whole skill, such as cast
 * time, cooldown and buff key, then lists the values that rise with level. Bolts share BoltRung
 * and the burst has BurstRung, while skills with a ladder of another shape keep a local Rung
 * beside their data. Skills refer to one another by id through Replaces, and some debuffs are
 * related by a common BuffKey. Times are in ticks, ten to the second, as the durations and their
 * texts show.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The mage's base class, with the first spells of its later lines.
internal static class MageSkills
{
    /// <summary>
    /// This array is the way out of the class: the builders are private, so a skill not listed here
    /// cannot be reached by callers.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        MagicBoltDef(), HealDef(), MightDef(), ElementalBoltDef(), QuickBoltDef(), RestoreSpiritDef(),
        ManaBarrierDef(), PhaseShiftDef(), WeaknessDef(), FlameBoltDef(), ElementalBurstDef(), FrostBindDef(),
        EntanglingRootsDef(), GlacialSpikeDef(), CreepingFrostDef(), HolyBoltDef(), HolySpikeDef(), GreaterWeaknessDef(),
    ];

    /// <summary>
    /// The first rung costs 0 SP, unlike those of the other bolts. Elemental Bolt, Flamebolt and
    /// Holy Bolt name this skill in Replaces, so its id matters beyond this definition. Rungs
    /// change power, MP and SP; range and timing stay as set here.
    /// </summary>
    private static SkillDef MagicBoltDef() => new(MagicBolt, "Magic Bolt", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 9, CastTicks = 40, CooldownTicks = 10, Range = 600, Power = 12,
        Description = "Hurls a bolt of force. Spells fail rather than miss.",
        Levels =
        [
            //   power mp    sp
            BoltRung(12,  9,    0),
            BoltRung(15, 10,  480),
            BoltRung(21, 15, 2200),
        ],
    };

    /// <summary>
    /// Power, MP and range on the definition match the entry level, so the 151 and 30 stand in two
    /// places and should be changed together. The fifty-tick cast is five seconds.
    /// </summary>
    private static SkillDef HealDef()
    {
        return new(Heal, "Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal,
            MpCost = 30, CastTicks = 50, CooldownTicks = 30, Range = 600, Power = 151,
            Description = "Restores a friendly target's HP (or your own). Scales with WIT.",
            Levels =
            [
                // power  mp     sp
                Rung(151, 30,  3200),
                Rung(195, 38,  6400),
                Rung(245, 44, 12800),
                Rung(301, 52, 25000),
            ],
        };

        // The text takes its figure from the same argument as Power, so the two cannot drift
        // apart.
        static SkillLevel Rung(int power, int mp, int sp) =>
            new() { Power = power, MpCost = mp, SpCost = sp, Description = $"Heal power {power}." };
    }

    /// <summary>
    /// The buff's strength lies in its child buffs, named by string id, and no magnitudes are set
    /// here. The compiler does not check those ids, nor the percentages in the texts, so both need
    /// care when a rung changes. DurationTicks of 12000 gives 1200 seconds, the twenty minutes
    /// promised. Learning order matters little to Replaces, which names four separate cast skills
    /// on the definition and not on the rungs.
    /// </summary>
    private static SkillDef MightDef()
    {
        return new(Might, "Might and Bulwark", BaseClass.Mage, SkillEffect.BuffDef | SkillEffect.BuffPhysAtk)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 150, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000,
            BuffKey = "mage_might", Rank = 1, SpCost = 960,
            ChildBuffs = ["buff_atk_phys_1", "buff_def_phys_1"],
            Replaces = ["cast_atk_phys", "cast_def_phys", "cast_vamp", "cast_accuracy"],
            Description = "Blesses you and nearby allies with +P.Atk and +P.Def for 20 minutes.",
            Levels =
            [
                Rung(150, 960, "+8% P.Atk and +8% P.Def for 20 minutes.",
                    "buff_atk_phys_1", "buff_def_phys_1"),
                Rung(160, 3200, "+12% P.Atk and +8% P.Def for 20 minutes.",
                    "buff_atk_phys_2", "buff_def_phys_1"),
                Rung(170, 6400, "+12% P.Atk and +12% P.Def for 20 minutes.",
                    "buff_atk_phys_2", "buff_def_phys_2"),
                Rung(180, 12800, "+12% P.Atk, +12% P.Def, and 6% melee-attack vampirism for 20 minutes.",
                    "buff_atk_phys_2", "buff_def_phys_2", "buff_vamp_2"),
                Rung(190, 25000, "+15% P.Atk, +15% P.Def, 6% melee vampirism, +2 Accuracy.",
                    "buff_atk_phys_3", "buff_def_phys_3", "buff_vamp_2", "buff_accuracy_2"),
                Rung(200, 50000, "+15% P.Atk, +15% P.Def, 9% melee vampirism, +4 Accuracy.",
                    "buff_atk_phys_3", "buff_def_phys_3", "buff_vamp_5", "buff_accuracy_4"),
            ],
        };

        // The children are the full set for that level, not an addition to the level below. The
        // fourth rung therefore lists its attack and defence buffs again beside the new
        // buff_vamp_2; leaving them out would drop them from that rung.
        static SkillLevel Rung(int mp, int sp, string description, params string[] children) =>
            new() { MpCost = mp, SpCost = sp, Description = description, ChildBuffs = children };
    }

    /// <summary>
    /// Power climbs by 6 a rung, from 26 to 98 over thirteen rungs, while MP and SP follow no fixed
    /// step. Elemental Blast names this skill in its own Replaces, which makes a chain from Magic
    /// Bolt upward.
    /// </summary>
    private static SkillDef ElementalBoltDef() => new(ElementalBolt, "Elemental Bolt", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 27, CastTicks = 40, CooldownTicks = 10, Range = 750, Power = 26,
        Replaces = [MagicBolt],
        Description = "A bolt of raw elemental force — the Nuker's basic attack (replaces Magic Bolt).",
        Levels =
        [
            //   power mp      sp
            BoltRung(26, 20,   3200),
            BoltRung(32, 23,   6400),
            BoltRung(38, 26,  12800),
            BoltRung(44, 31,  25000),
            BoltRung(50, 33,  40000),
            BoltRung(56, 37,  60000),
            BoltRung(62, 40,  85000),
            BoltRung(68, 44, 115000),
            BoltRung(74, 48, 150000),
            BoltRung(80, 51, 190000),
            BoltRung(86, 54, 235000),
            BoltRung(92, 58, 285000),
            BoltRung(98, 62, 340000),
        ],
    };

    /// <summary>
    /// MP and SP match Elemental Bolt rung for rung, so a price change there probably belongs here
    /// as well. What differs is the trade: a 15-tick cast instead of 40, paid for with less power
    /// (21 against 26 at the start) and a range of 150 instead of 750.
    /// </summary>
    private static SkillDef QuickBoltDef() => new(QuickBolt, "Quick Bolt", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 27, CastTicks = 15, CooldownTicks = 10, Range = 150, Power = 21,
        Description = "A fast, close-range bolt (1.5s cast).",
        Levels =
        [
            //   power mp      sp
            BoltRung(21, 20,   3200),
            BoltRung(26, 23,   6400),
            BoltRung(30, 26,  12800),
            BoltRung(36, 31,  25000),
            BoltRung(41, 33,  40000),
            BoltRung(46, 37,  60000),
            BoltRung(51, 40,  85000),
            BoltRung(56, 44, 115000),
            BoltRung(61, 48, 150000),
            BoltRung(66, 51, 190000),
            BoltRung(71, 54, 235000),
            BoltRung(76, 58, 285000),
            BoltRung(81, 62, 340000),
        ],
    };

    /// <summary>
    /// The price is HpCost and no MpCost is set, since the spell exists to refill MP. The exchange
    /// is about three HP for one MP: 66 for 22 at the first rung, 272 for 94 at the last.
    /// </summary>
    private static SkillDef RestoreSpiritDef()
    {
        return new(RestoreSpirit, "Restore Spirit", BaseClass.Mage, SkillEffect.RestoreMp)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly,
            HpCost = 66, CastTicks = 40, CooldownTicks = 50, Power = 22, SpCost = 6400,
            Description = "Burns HP to restore MP to yourself (much more with robe mastery).",
            Levels =
            [
                // mp  hp      sp
                Rung(22,  66,   6400),
                Rung(33, 100,  36000),
                Rung(54, 162,  74000),
                Rung(71, 213,  88000),
                Rung(94, 272, 280000),
            ],
        };

        // Power here holds the MP given back, not damage or healing, so the parameter is named for
        // what it means.
        static SkillLevel Rung(int mpRestored, int hpBurnt, int sp) => new()
        {
            Power = mpRestored, HpCost = hpBurnt, SpCost = sp,
            Description = $"Burns {hpBurnt} HP to restore {mpRestored} MP.",
        };
    }

    /// <summary>
    /// Learning costs no SP but 100,000,000 gold and five of the SpBottle item. The gold price is
    /// on the rung alone and the item id on the definition alone, while the amount is on both.
    /// </summary>
    private static SkillDef ManaBarrierDef()
    {
        // One constant feeds the definition and its single rung, so the two texts stay equal. Its
        // figures are typed in and must follow Barrier and DurationTicks.
        const string Description = "Diverts 70% of incoming damage to MP (0.5 MP per damage) for 30s, while MP lasts.";
        return new(ManaBarrier, "Mana Barrier", BaseClass.Mage, SkillEffect.ManaShield)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = 30, CooldownTicks = 3000, DurationTicks = 300,
            Magnitudes = Barrier(),
            BuffKey = "mana_barrier", Rank = 1, CountsTowardBuffLimit = false,
            SpCost = 0, LearnConsumableId = ItemCatalog.SpBottle, LearnConsumableAmount = 5,
            Description = Description,
            Levels =
            [
                new()
                {
                    MpCost = 30, SpCost = 0, GoldCost = 100_000_000, LearnConsumableAmount = 5,
                    Magnitudes = Barrier(), Description = Description,
                },
            ],
        };

        // Two magnitudes carry the same effect and differ in mode: 0.7 is the share of damage
        // diverted, and the Flat 0.5 is the MP paid per point of it. By the description, a hit of
        // 100 sends 70 to the barrier for 35 MP and leaves 30 for HP.
        static EffectMagnitude[] Barrier() =>
            [new(SkillEffect.ManaShield, 0.7f), new(SkillEffect.ManaShield, 0.5f, ModifierMode.Flat)];
    }

    /// <summary>
    /// With SelfOnly targeting the caster needs no target, and the direction comes from the nearest
    /// enemy, as the text says. Distance grows by 200 a rung while the 80-tick cooldown stays at
    /// eight seconds.
    /// </summary>
    private static SkillDef PhaseShiftDef()
    {
        return new(PhaseShift, "Phase Shift", BaseClass.Mage, SkillEffect.Blink)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = 96, CooldownTicks = 80, BlinkRange = 200, SpCost = 74000,
            Description = "Blink away from the nearest enemy to create distance (no target needed).",
            Levels =
            [
                // range   mp      sp
                Rung(200,  96,  74000),
                Rung(400, 116, 170000),
                Rung(600, 138, 650000),
            ],
        };

        // BlinkRange is what a level improves; the distance in the text comes from the same
        // argument.
        static SkillLevel Rung(int range, int mp, int sp) => new()
        {
            BlinkRange = range, MpCost = mp, SpCost = sp, Description = $"Blink {range} away from the nearest enemy.",
        };
    }

    /// <summary>
    /// The key curse_def is shared with Greater Weakness, which has rank 2 and a cut of 0.45
    /// against 0.3 here. Keep the key equal and the ranks in order of strength, or the two stop
    /// being grades of one curse.
    /// </summary>
    private static SkillDef WeaknessDef() => new(Weakness, "Weakness", BaseClass.Mage, SkillEffect.DebuffDef)
    {
        Category = SkillCategory.Debuff, SureHit = true,
        MpCost = 15, CastTicks = 5, CooldownTicks = 300, Range = 600, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.DebuffDef, 0.3f)],
        BuffKey = "curse_def", Rank = 1,
        Description = "Curses the target: -30% Defence for 15s (instant cast, never fizzles).",
    };

    /// <summary>
    /// There is no ladder, so power 95 and 24 MP are the values of the skill throughout.
    /// </summary>
    private static SkillDef FlameBoltDef() => new(FlameBolt, "Flamebolt", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 24, CastTicks = 40, CooldownTicks = 10, Range = 900, Power = 95,
        Replaces = [MagicBolt],
        Description = "A searing bolt — the nuker's stronger basic attack (replaces Magic Bolt).",
    };

    /// <summary>
    /// The cooldown of 3000 ticks is 300 seconds, the five minutes in the text. The two stones are
    /// set here for the whole ladder, and the rung text repeats the number by hand. Early rungs are
    /// paid in SP and the appended ones in gold.
    /// </summary>
    private static SkillDef ElementalBurstDef() => new(ElementalBurst, "Elemental Burst", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 120, CastTicks = 10, CooldownTicks = 3000, Range = 900, Power = 120, SpCost = 88000,
        ConsumableId = ItemCatalog.ElementalStone, ConsumableAmount = 2,
        Description = "Gathers elemental energy and bursts it over one enemy. Five-minute reuse; consumes 2 Elemental Stones.",
        Levels =
        [
            //     power      sp  gold
            BurstRung(120,  88000, 0),
            BurstRung(133, 280000, 0),
            BurstRung(154, 880000, 0),
            .. NukerFourthElementalBurstRungs(),
        ],
    };

    /// <summary>
    /// These three rungs are written out and do not use F4Rungs, since they have a flat price of no
    /// SP and 100,000,000 gold each. BurstRung turns power into MP as well, so the last one costs
    /// 250 MP to cast.
    /// </summary>
    private static SkillLevel[] NukerFourthElementalBurstRungs() =>
    [
        BurstRung(200, 0, 100_000_000),
        BurstRung(225, 0, 100_000_000),
        BurstRung(250, 0, 100_000_000),
    ];

    // A burst costs as much MP as it has power.
    private static SkillLevel BurstRung(int power, int sp, int gold) => new()
    {
        Power = power, MpCost = power, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, power {power}. Consumes 2 Elemental Stones.",
    };

    /// <summary>
    /// The key slow_frost is its own, apart from the key "slow" that Frost Spikes uses, so the two
    /// slows are not filed under one buff.
    /// </summary>
    private static SkillDef FrostBindDef() => new(FrostBind, "Frost Bind", BaseClass.Mage, SkillEffect.Slow)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        MpCost = 25, CastTicks = 20, CooldownTicks = 60, Range = 900, DurationTicks = 100,
        Magnitudes = [new(SkillEffect.Slow, 0.5f)],
        BuffKey = "slow_frost", Rank = 1,
        Description = "Magic slow — cuts the target's move speed by 50% for 10s. Lands on an ATK-vs-WIT contest (bosses are immune).",
    };

    /// <summary>
    /// A root has no strength to set, hence no Magnitudes. DebuffLandMod of 0.5 sets it apart from
    /// Frost Bind, which has no such modifier in its definition.
    /// </summary>
    private static SkillDef EntanglingRootsDef() => new(EntanglingRoots, "Entangling Roots", BaseClass.Mage, SkillEffect.Root)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.5f,
        MpCost = 28, CastTicks = 15, CooldownTicks = 80, Range = 900, DurationTicks = 80,
        BuffKey = "root", Rank = 1,
        Description = "Snares the target in place for 8s (cannot move, can still act). ATK-vs-WIT contest; bosses immune.",
    };

    /// <summary>
    /// The two conditions are combined as flags, and either one is enough by the description.
    /// Against a target held by Frost Bind or Entangling Roots, 90 power counts as 135 (90 × 1.5)
    /// before other modifiers.
    /// </summary>
    private static SkillDef GlacialSpikeDef() => new(GlacialSpike, "Glacial Spike", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 30, CastTicks = 40, CooldownTicks = 15, Range = 900, Power = 90,
        ConditionalOn = TargetCondition.Slowed | TargetCondition.Rooted, ConditionalDamagePct = 0.5f,
        Description = "A shard of ice (power 90) that strikes for +50% damage if the target is slowed or rooted.",
    };

    /// <summary>
    /// StackLevels is ordered by stack count, first entry for one stack. An entry states the whole
    /// effect at that count and not a step, so two stacks slow by 20%, not 30%. The fourth swaps
    /// Slow for Stun, which needs no magnitude, and that is why both flags stand on the definition.
    /// </summary>
    private static SkillDef CreepingFrostDef() => new(CreepingFrost, "Creeping Frost", BaseClass.Mage, SkillEffect.Slow | SkillEffect.Stun)
    {
        DebuffSchool = DebuffSchool.Magical,
        MpCost = 18, CastTicks = 15, CooldownTicks = 20, Range = 900, DurationTicks = 100,
        BuffKey = "creeping_frost", Rank = 1,
        StackLevels =
        [
            new(SkillEffect.Slow, [new(SkillEffect.Slow, 0.1f)]),
            new(SkillEffect.Slow, [new(SkillEffect.Slow, 0.2f)]),
            new(SkillEffect.Slow, [new(SkillEffect.Slow, 0.3f)]),
            new(SkillEffect.Stun, []),
        ],
        Description = "A deepening chill — slows 10%/20%/30% on stacks 1-3, then FREEZES (stuns) on the 4th. "
            + "Each landing cast adds a stack; ATK-vs-WIT contest.",
    };

    /// <summary>
    /// The PvP halving is set once on the definition: the last rung's power of 36 counts as 18
    /// against a player. The rungs pass the reminder as text, which has no effect on damage.
    /// </summary>
    private static SkillDef HolyBoltDef() => new(HolyBolt, "Holy Bolt", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, PvpDamageMult = 0.5f,
        MpCost = 20, CastTicks = 40, CooldownTicks = 10, Range = 750, Power = 21,
        Replaces = [MagicBolt],
        Description = "A bolt of holy power — the Healer's offensive spell (replaces Magic Bolt). "
            + "Spells fail rather than miss. Half power against players.",
        Levels =
        [
            //   power mp     sp
            BoltRung(21, 20,  3200, " Half power in PvP."),
            BoltRung(25, 23,  6400, " Half power in PvP."),
            BoltRung(30, 26, 12800, " Half power in PvP."),
            BoltRung(36, 31, 25000, " Half power in PvP."),
        ],
    };

    /// <summary>
    /// MobTargetOnly is what enforces the restriction; the "Monsters only." suffix merely tells the
    /// player. It is cheaper and quicker to cast than Holy Bolt and replaces nothing.
    /// </summary>
    private static SkillDef HolySpikeDef() => new(HolySpike, "Holy Spike", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, MobTargetOnly = true,
        MpCost = 15, CastTicks = 25, CooldownTicks = 10, Range = 750, Power = 18,
        Description = "A spike of holy power that only works against monsters.",
        Levels =
        [
            //   power mp     sp
            BoltRung(18, 15,  3000, " Monsters only."),
            BoltRung(21, 18,  6000, " Monsters only."),
            BoltRung(24, 21, 12000, " Monsters only."),
            BoltRung(27, 26, 25000, " Monsters only."),
        ],
    };

    /// <summary>
    /// Rank 2 under the key of Weakness marks this as the stronger grade. It also reaches further,
    /// 900 against 600, and lasts 200 ticks against 150.
    /// </summary>
    private static SkillDef GreaterWeaknessDef() => new(GreaterWeakness, "Greater Weakness", BaseClass.Mage, SkillEffect.DebuffDef)
    {
        Category = SkillCategory.Debuff, SureHit = true,
        MpCost = 22, CastTicks = 5, CooldownTicks = 300, Range = 900, DurationTicks = 200,
        Magnitudes = [new(SkillEffect.DebuffDef, 0.45f)],
        BuffKey = "curse_def", Rank = 2,
        Description = "A deeper curse: -45% Defence for 20s (never fizzles).",
    };

    /// <summary>
    /// The extra text is joined straight after the full stop, so callers begin it with a space:
    /// power 21 with " Half power in PvP." gives "Magic damage, power 21. Half power in PvP."
    /// Without it the line ends at the power.
    /// </summary>
    private static SkillLevel BoltRung(int power, int mp, int sp, string more = "") =>
        new() { Power = power, MpCost = mp, SpCost = sp, Description = $"Magic damage, power {power}.{more}" };
}
