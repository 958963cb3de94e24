/*
 * Builds the definitions of the skills tied to a single mage race, and All hands them over as one
 * array. The three blessings go through MageBlessing, which fixes what these passives have in
 * common, while the two active skills carry their own ladder of levels. The upper rungs of the
 * bolt read power and MP from tables in Nuker3rdSkills, so a change there reaches this skill too.
 * Skill ids and the F4Rungs helper come in through the static using of SkillCatalog.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What the mages of one race alone can learn: a blessing each, a surge for the Demon, a draining bolt for the Human.
internal static class MageRaceSkills
{
    /// <summary>
    /// A definition left out here still compiles but is not returned, so a new skill needs an entry
    /// in this list. The definitions are built anew on each call.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        ElfBlessingDef(), DemonBlessingDef(), HumanBlessingDef(), DemonOverLimitDef(), HumanVampiricBoltDef(),
    ];

    /// <summary>
    /// The numbers and the text are kept in step by hand: 0.05f is told to the player as +5% and
    /// 0.1f as +10%.
    /// </summary>
    private static SkillDef ElfBlessingDef() => MageBlessing(ElfBlessing, "Forest Blessing",
        new PassiveEffect { HealReceivedPct = 0.05f, MagAtkPct = 0.05f, MpRegenPct = 0.1f },
        "The forest answers an Elf's magic: +5% healing received, +5% M.Atk and +10% MP regeneration.");

    private static SkillDef DemonBlessingDef() => MageBlessing(DemonBlessing, "Demonic Blessing",
        new PassiveEffect { MagicCritRate = 0.05f, CastSpeedPct = 0.05f, HpRegenPct = 0.1f },
        "Demon blood runs hot: +5% magic critical rate, +5% cast speed and +10% HP regeneration.");

    /// <summary>
    /// The "both pools" of the text are two separate fields, HpRegenPct and MpRegenPct, so a change
    /// to that 5% has to be made in both.
    /// </summary>
    private static SkillDef HumanBlessingDef() => MageBlessing(HumanBlessing, "Kings Blessing",
        new PassiveEffect { MagicCritDamage = 0.05f, HpRegenPct = 0.05f, MpRegenPct = 0.05f, MaxMpPct = 0.05f },
        "A king's favour: +5% magic critical damage, +5% natural regeneration of both pools and +5% Max MP.");

    /// <summary>
    /// The effect is None because a blessing works through its Passive block alone. It costs no SP
    /// and has no Levels, so the values passed in are final.
    /// </summary>
    private static SkillDef MageBlessing(string id, string name, PassiveEffect passive, string description) =>
        new(id, name, BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, TargetMode = TargetMode.SelfOnly,
            SpCost = 0, Passive = passive, Description = description,
        };

    private static SkillDef DemonOverLimitDef()
    {
        // The six flags here are the same six that OverLimit gives a magnitude; adding or dropping
        // one means changing both places. MP, SP and magnitudes repeat the first rung, while
        // duration (100 ticks for ten seconds) and cooldown are set for the whole ladder.
        return new(DemonOverLimit, "Over the Limit", BaseClass.Mage,
            SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed | SkillEffect.BuffPhysAtk | SkillEffect.BuffMagAtk
            | SkillEffect.BuffCritRate | SkillEffect.BuffMagicCritRate)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, FixedCooldown = true,
            MpCost = 14, CooldownTicks = 600, DurationTicks = 100, SpCost = 480,
            BuffKey = "demon_over_limit", CountsTowardBuffLimit = false,
            Description = "Push past what the body will take: ten seconds of pure havoc.",
            Magnitudes = OverLimit(0.1f, 0.05f),
            Levels =
            [
                //  attack  rest    mp     sp
                Rung(0.1f,  0.05f,  14,    480),
                Rung(0.12f, 0.06f,  62,  36000),
                Rung(0.15f, 0.08f,  76, 120000),
                Rung(0.2f,  0.1f,  114, 390000),
            ],
        };

        // The percentages are worked out from the fractions, so 0.12f and 0.06f print as +12% and
        // +6%. The "10s" is plain text and must follow DurationTicks.
        static SkillLevel Rung(float attack, float rest, int mp, int sp) => new()
        {
            MpCost = mp, SpCost = sp, Magnitudes = OverLimit(attack, rest),
            Description = $"+{attack * 100:0}% P.Atk and M.Atk; +{rest * 100:0}% P/M crit rate, attack and cast speed for 10s.",
        };

        static EffectMagnitude[] OverLimit(float attack, float rest) =>
        [
            new(SkillEffect.BuffPhysAtk, attack),
            new(SkillEffect.BuffMagAtk, attack),
            new(SkillEffect.BuffCritRate, rest),
            new(SkillEffect.BuffMagicCritRate, rest),
            new(SkillEffect.BuffAtkSpeed, rest),
            new(SkillEffect.BuffCastSpeed, rest),
        ];
    }

    /// <summary>
    /// Lifesteal and PvpDamageMult are set once for all levels, and the rung text repeats them as
    /// words. From power 52 to 108 the written rungs hold the same numbers as BlastPower and
    /// HeavyMp in Nuker3rdSkills, but as literals, so editing those tables does not move them.
    /// </summary>
    private static SkillDef HumanVampiricBoltDef() => new(HumanVampiricBolt, "Vampiric Bolt", BaseClass.Mage,
        SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, PvpDamageMult = 0.5f, FixedCooldown = true,
        MpCost = 28, CastTicks = 40, CooldownTicks = 60, Range = 600, Power = 21, SpCost = 2000,
        Lifesteal = 0.4f,
        Description = "A draining bolt that heals you for 40% of the damage dealt. Half power against players.",
        Levels =
        [
            //        power   mp      sp
            VampiricRung( 21,  28,   2000, range: 600),
            VampiricRung( 26,  40,   3000),
            VampiricRung( 32,  46,   6000),
            VampiricRung( 38,  52,  12000),
            VampiricRung( 44,  62,  25000),
            VampiricRung( 52,  66,  36000),
            VampiricRung( 58,  76,  43000),
            VampiricRung( 65,  88,  64000),
            VampiricRung( 72,  96,  74000),
            VampiricRung( 78, 104,  81000),
            VampiricRung( 82, 108,  88000),
            VampiricRung( 85, 110, 120000),
            VampiricRung( 89, 116, 170000),
            VampiricRung( 92, 120, 190000),
            VampiricRung( 96, 124, 280000),
            VampiricRung( 99, 128, 320000),
            VampiricRung(102, 130, 390000),
            VampiricRung(105, 134, 650000),
            VampiricRung(108, 138, 880000),
            .. NukerFourthVampiricRungs(),
        ],
    };

    /// <summary>
    /// Index 0 reads power 143 and 138 MP. The count of 15 has to fit both tables, since an index
    /// past their end throws.
    /// </summary>
    private static SkillLevel[] NukerFourthVampiricRungs() => F4Rungs(15, 1, (i, sp, gold) =>
        VampiricRung(Nuker3rdSkills.BlastPower4[i], Nuker3rdSkills.HeavyMp4[i], sp, gold));

    /// <summary>
    /// Range defaults to 750; the first rung passes 600 by name, which lets it skip the gold
    /// argument.
    /// </summary>
    private static SkillLevel VampiricRung(int power, int mp, int sp, int gold = 0, int range = 750) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold, Range = range,
        Description = $"Drain power {power}; heals 40% of damage. Half power in PvP.",
    };
}
