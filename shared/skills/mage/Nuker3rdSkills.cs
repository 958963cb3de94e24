/*
 * Builds the nuker's later spells from shared number tables, so that spells of one kind rise
 * together. For a typical spell, HealerRungs walks the 14-entry tables and F4Rungs the 15-entry
 * ones whose names end in 4; both pass an index and a price to a lambda, which picks the table
 * values and calls the spell's own rung method. The two runs are spread into one Levels list,
 * lower part first. A table entry therefore belongs to a level by its position, and a change to
 * one entry moves all the spells that read that table. Fields on the definition hold what does not
 * vary, along with the starting values.
 */
using static Game.Shared.NukerBursts;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The nuker's spells from the third class on. Most rise at every healer band and at every level of the fourth class.
internal static class Nuker3rdSkills
{
    /// <summary>
    /// Shared by Elemental Blast, Quick Blast, Frost Spikes and Frost Pierce. Its 14 entries must
    /// match the count given to HealerRungs, as must the other tables without a 4.
    /// </summary>
    private static readonly int[] BoltMp = [33, 38, 44, 48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
    /// <summary>
    /// Used by both wave spells, which cost the same at equal level although their areas differ.
    /// </summary>
    private static readonly int[] WaveMp = [53, 59, 65, 70, 77, 80, 83, 87, 89, 93, 95, 98, 100, 103];
    /// <summary>
    /// Each entry is twice the BoltMp entry at the same index, such as 66 for 33 and 138 for 69.
    /// Nothing in the code ties them, so keep the ratio by hand. Witches Curse and Witches
    /// Scarecrow pay this.
    /// </summary>
    private static readonly int[] HeavyMp = [66, 76, 88, 96, 104, 108, 110, 116, 120, 124, 128, 130, 134, 138];
    private static readonly int[] BlastPower = [52, 58, 65, 72, 78, 82, 85, 89, 92, 96, 99, 102, 105, 108];
    /// <summary>
    /// Serves Quick Blast and also Witches Curse, so tuning one moves the other.
    /// </summary>
    private static readonly int[] QuickPower = [42, 47, 52, 57, 63, 66, 68, 71, 74, 77, 79, 82, 84, 87];
    /// <summary>
    /// Four spells read this: the two waves, Frost Spikes and Frost Pierce. The area spells and the
    /// two that add a slow or bleed thus share one power curve, well below BlastPower (30 against
    /// 52 at the start).
    /// </summary>
    private static readonly int[] WavePower = [30, 35, 39, 43, 46, 48, 50, 52, 54, 56, 58, 60, 62, 64];
    /// <summary>
    /// Starts at 69, where BoltMp ends, so MP carries on without a jump while power leaps from 108
    /// to 143 for Elemental Blast.
    /// </summary>
    private static readonly int[] BoltMp4 = [69, 71, 73, 77, 79, 91, 95, 97, 99, 103, 105, 107, 111, 113, 115];
    private static readonly int[] WaveMp4 = [105, 107, 109, 111, 114, 117, 120, 123, 126, 129, 132, 135, 138, 141, 144];
    /// <summary>
    /// Again double the bolt cost at the same index, 138 for 69 up to 230 for 115. It is internal,
    /// like BlastPower4, because the Human's Vampiric Bolt in MageRaceSkills reads both.
    /// </summary>
    internal static readonly int[] HeavyMp4 = [138, 142, 146, 154, 158, 182, 190, 194, 198, 206, 210, 214, 222, 226, 230];
    internal static readonly int[] BlastPower4 = [143, 146, 148, 151, 153, 156, 159, 161, 164, 166, 169, 172, 174, 177, 179];
    private static readonly int[] QuickPower4 = [114, 117, 118, 121, 122, 125, 129, 130, 131, 133, 134, 137, 138, 140, 142];
    private static readonly int[] WavePower4 = [86, 88, 91, 94, 98, 101, 105, 109, 113, 117, 121, 125, 129, 133, 137];

    /// <summary>
    /// Builders without a body in this class, such as PyroBurstDef, resolve through the static
    /// usings, so this one list also covers skills defined beside it.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        CalmSpiritDef(), ElementalBlastDef(), QuickBlastDef(), ElementalWaveDef(), ArcaneWaveDef(), FrostSpikesDef(),
        FrostPierceDef(), WitchesCurseDef(), WitchesScarecrowDef(), ArcaneVoidDef(), ThunderstormDef(),
        ArcaneBurstDef(), FrostBurstDef(), PyroBurstDef(),
    ];

    /// <summary>
    /// A passive with effect None: the regeneration multipliers sit in the Passive block of the
    /// rungs, so a level is needed for it to do anything.
    /// </summary>
    private static SkillDef CalmSpiritDef() => new(CalmSpirit, "Calm Spirit", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        SpCost = 36000,
        Description = "Passive. Stillness feeds the mind: your mana returns far faster when you walk or stand than when "
            + "you run.",
        Levels = CalmSpiritRungs(),
    };

    /// <summary>
    /// Walking regeneration rises by 0.02 a rung from 1.06 to 1.16, and the standing multiplier
    /// joins in at the fourth rung with 1.01.
    /// </summary>
    private static SkillLevel[] CalmSpiritRungs()
    {
        return
        [
            //   walk   stand     sp
            Rung(1.06f, 0,      36000),
            Rung(1.08f, 0,      64000),
            Rung(1.1f,  0,      81000),
            Rung(1.12f, 1.01f, 170000),
            Rung(1.14f, 1.01f, 320000),
            Rung(1.16f, 1.01f, 880000),
        ];

        // A stand value of 0 marks a rung with no standing bonus, and the text then drops that
        // clause instead of printing ×0.00. With 1.12 and 1.01 it reads "×1.12 while walking,
        // ×1.01 while standing still".
        static SkillLevel Rung(float walk, float stand, int sp) => new()
        {
            SpCost = sp, Passive = new PassiveEffect { MpRegenWalkMult = walk, MpRegenStandMult = stand },
            Description = stand > 0
                ? $"MP regeneration ×{walk:0.00} while walking, ×{stand:0.00} while standing still."
                : $"MP regeneration ×{walk:0.00} while walking.",
        };
    }

    /// <summary>
    /// Index 0 of the tables gives power 52 and 33 MP, the same values as on the definition, so an
    /// edit to the first entry should be made here too.
    /// </summary>
    private static SkillDef ElementalBlastDef() => new(ElementalBlast, "Elemental Blast", BaseClass.Mage,
        SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 33, CastTicks = 40, CooldownTicks = 10, Range = 900, Power = 52, SpCost = 36000,
        Replaces = [ElementalBolt],
        Description = "The nuker's main attack spell — raw elemental force at long range.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => BlastRung(BlastPower[i], BoltMp[i], sp)),
            .. NukerFourthBlastRungs(),
        ],
    };

    /// <summary>
    /// The lambda turns an index into a finished rung, while SP and gold come from F4Rungs. Both
    /// tables need an entry for each index it uses, or building the skill throws.
    /// </summary>
    private static SkillLevel[] NukerFourthBlastRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => BlastRung(BlastPower4[i], BoltMp4[i], sp, gold));

    /// <summary>
    /// Gold defaults to 0, which lets the SP-only lower rungs and the upper ones with a gold price
    /// share this method.
    /// </summary>
    private static SkillLevel BlastRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, power {power}.",
    };

    /// <summary>
    /// It costs the same MP as Elemental Blast at each level and trades range (300 against 900) and
    /// power for a cast of half the length. PvpDamageMult halves the first rung's 42 to 21 against
    /// players.
    /// </summary>
    private static SkillDef QuickBlastDef() => new(QuickBlast, "Quick Blast", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, PvpDamageMult = 0.5f,
        MpCost = 33, CastTicks = 20, CooldownTicks = 5, Range = 300, Power = 42, SpCost = 36000,
        Replaces = [QuickBolt],
        Description = "A fast, short-range blast (2s cast, half-second reuse). Half power against players.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => QuickBlastRung(QuickPower[i], BoltMp[i], sp)),
            .. NukerFourthQuickRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthQuickRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => QuickBlastRung(QuickPower4[i], BoltMp4[i], sp, gold));

    private static SkillLevel QuickBlastRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, power {power}. Half power in PvP.",
    };

    /// <summary>
    /// No Range is set because the circle is centred on the caster. The radius of 200 is repeated
    /// as text in the rung method and must be changed there as well.
    /// </summary>
    private static SkillDef ElementalWaveDef() => new(ElementalWave, "Elemental Wave", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200,
        MpCost = 53, CastTicks = 40, CooldownTicks = 40, Power = 30, SpCost = 36000,
        Description = "Erupts around you, striking every enemy within 200.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => ElementalWaveRung(WavePower[i], WaveMp[i], sp)),
            .. NukerFourthWaveRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthWaveRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ElementalWaveRung(WavePower4[i], WaveMp4[i], sp, gold));

    private static SkillLevel ElementalWaveRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Hits every enemy within 200 for power {power}.",
    };

    /// <summary>
    /// AreaAtTarget moves the circle from the caster to the target, which is why this wave has a
    /// Range and Elemental Wave has none. Power and MP come from the same tables, so the
    /// differences are reach, a radius of 400 and a shorter cooldown.
    /// </summary>
    private static SkillDef ArcaneWaveDef() => new(ArcaneWave, "Arcane Wave", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 400, AreaAtTarget = true,
        MpCost = 53, CastTicks = 40, CooldownTicks = 10, Range = 900, Power = 30, SpCost = 36000,
        Description = "Detonates arcane force around your target, striking everything within 400 of it.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => ArcaneWaveRung(WavePower[i], WaveMp[i], sp)),
            .. NukerFourthArcaneWaveRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthArcaneWaveRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ArcaneWaveRung(WavePower4[i], WaveMp4[i], sp, gold));

    private static SkillLevel ArcaneWaveRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Hits every enemy within 400 of the target for power {power}.",
    };

    private static SkillDef FrostSpikesDef()
    {
        // One slow strength for each of the 14 entries of WavePower and BoltMp, read with the same
        // index. The five early rungs do not use it and stay at 0.15.
        float[] slow = [0.15f, 0.2f, 0.2f, 0.25f, 0.25f, 0.28f, 0.28f, 0.31f, 0.31f, 0.34f, 0.34f, 0.37f, 0.37f, 0.4f];
        return new(FrostSpikes, "Frost Spikes", BaseClass.Mage, SkillEffect.MagicDamage | SkillEffect.Slow)
        {
            Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.85f, PvpDamageMult = 0.5f,
            FixedCooldown = true,
            MpCost = 28, CastTicks = 25, CooldownTicks = 40, Range = 600, Power = 15, DurationTicks = 300, SpCost = 2000,
            Magnitudes = [new(SkillEffect.Slow, 0.15f)],
            InterruptMult = 2,
            BuffKey = "slow", Rank = 1,
            Description = "Shards of ice: damage, a chance to slow for 30s, and twice the usual chance to break the "
                + "target's cast. Half power against players.",
            Levels =
            [
                .. FrostSpikesEarly(),
                .. HealerRungs(0, 14, (i, sp) => FrostSpikesRung(WavePower[i], slow[i], BoltMp[i], sp)),
                .. NukerFourthFrostSpikesRungs(),
            ],
        };
    }

    /// <summary>
    /// Five rungs come before the table-driven ones, so this spell starts lower than its neighbours
    /// here. The rung method sets a range of 750, and the with expression puts the first rung back
    /// to 600, in line with the definition.
    /// </summary>
    private static SkillLevel[] FrostSpikesEarly() =>
    [
        //           power slow  mp     sp
        FrostSpikesRung(15, 0.15f, 28,  2000) with { Range = 600 },
        FrostSpikesRung(18, 0.15f, 40,  3000),
        FrostSpikesRung(21, 0.15f, 46,  6000),
        FrostSpikesRung(24, 0.15f, 52, 12000),
        FrostSpikesRung(27, 0.15f, 62, 25000),
    ];

    private static SkillLevel[] NukerFourthFrostSpikesRungs()
    {
        // Fifteen entries for the fourth-class run, going on from the 0.4 at which the earlier
        // table ends and rising to 0.45.
        float[] slow = [0.4f, 0.4f, 0.4f, 0.4f, 0.42f, 0.42f, 0.42f, 0.42f, 0.42f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f];
        return F4Rungs(15, 1, (i, sp, gold) => FrostSpikesRung(WavePower4[i], slow[i], BoltMp4[i], sp, gold));
    }

    /// <summary>
    /// The slow is set on each rung and replaces the entry value of the definition. The text is
    /// made from the same fraction, so 0.28 prints as 28%.
    /// </summary>
    private static SkillLevel FrostSpikesRung(int power, float slow, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold, Range = 750,
        Magnitudes = [new(SkillEffect.Slow, slow)],
        Description = $"Power {power}, and a chance to slow by {slow * 100:0}% for 30s. Half power in PvP.",
    };

    private static SkillDef FrostPierceDef()
    {
        // Bleed strength is expressed as a rank, from 3 to 10, mostly going up every second rung.
        // The definition starts at rank 3 to agree with the first entry.
        int[] bleedRank = [3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10];
        return new(FrostPierce, "Frost Pierce", BaseClass.Mage, SkillEffect.MagicDamage | SkillEffect.Bleed)
        {
            Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.85f,
            MpCost = 33, CastTicks = 25, CooldownTicks = 10, Range = 900, Power = 30, DurationTicks = 150, SpCost = 36000,
            InterruptMult = 2,
            BuffKey = "bleed", Rank = 3,
            Description = "Impales the target: damage, a chance to open a 15s bleed, and twice the usual chance to break "
                + "their cast.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => FrostPierceRung(WavePower[i], bleedRank[i], BoltMp[i], sp)),
                .. NukerFourthFrostPierceRungs(),
            ],
        };
    }

    /// <summary>
    /// The bleed rank has reached 10 and stays there, so these rungs add only power at a higher MP
    /// cost.
    /// </summary>
    private static SkillLevel[] NukerFourthFrostPierceRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => FrostPierceRung(WavePower4[i], bleedRank: 10, BoltMp4[i], sp, gold));

    /// <summary>
    /// The rung's Rank overrides nothing but the bleed's grade; damage comes from Power.
    /// </summary>
    private static SkillLevel FrostPierceRung(int power, int bleedRank, int mp, int sp, int gold = 0) => new()
    {
        Power = power, Rank = bleedRank, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Power {power}, and a chance to open a rank-{bleedRank} bleed for 15s.",
    };

    private static SkillDef WitchesCurseDef()
    {
        // Cuts are kept as positive fractions, and WitchesCurseRung turns the sign. Writing a
        // negative number here would make the curse raise magic defence.
        float[] cut = [0.1f, 0.1f, 0.13f, 0.13f, 0.17f, 0.17f, 0.2f, 0.2f, 0.23f, 0.23f, 0.27f, 0.27f, 0.3f, 0.3f];
        return new(WitchesCurse, "Witches Curse", BaseClass.Mage, SkillEffect.MagicDamage | SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.85f,
            MpCost = 66, CastTicks = 25, CooldownTicks = 10, Range = 900, Power = 42, DurationTicks = 300, SpCost = 36000,
            Magnitudes = [new(SkillEffect.BuffMagicDef, -0.1f)],
            BuffKey = "witches_curse", Rank = 1,
            Description = "A hexing bolt: damage, and a chance to rot the target's magic defence for 30s.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => WitchesCurseRung(QuickPower[i], cut[i], HeavyMp[i], sp)),
                .. NukerFourthWitchesCurseRungs(),
            ],
        };
    }

    private static SkillLevel[] NukerFourthWitchesCurseRungs()
    {
        // Continues from 0.3 to 0.35 in three steps, with an entry for each index used by the
        // F4Rungs call below.
        float[] cut = [0.3f, 0.3f, 0.3f, 0.3f, 0.32f, 0.32f, 0.32f, 0.32f, 0.32f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f];
        return F4Rungs(15, 1, (i, sp, gold) => WitchesCurseRung(QuickPower4[i], cut[i], HeavyMp4[i], sp, gold));
    }

    /// <summary>
    /// The debuff is a magic defence buff with a negative value: a cut of 0.13 is stored as -0.13
    /// while the text shows 13%.
    /// </summary>
    private static SkillLevel WitchesCurseRung(int power, float cut, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Magnitudes = [new(SkillEffect.BuffMagicDef, -cut)],
        Description = $"Power {power}, and a chance to cut M.Def by {cut * 100:0}% for 30s.",
    };

    /// <summary>
    /// Levels change nothing but the MP cost and the price to learn, since fear has no magnitude
    /// and its 100 ticks are set here for the whole ladder. DebuffLandMod is 0.5, against 0.85 for
    /// the damaging debuffs above.
    /// </summary>
    private static SkillDef WitchesScarecrowDef() => new(WitchesScarecrow, "Witches Scarecrow", BaseClass.Mage,
        SkillEffect.Fear)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.5f,
        MpCost = 66, CastTicks = 20, CooldownTicks = 50, Range = 900, DurationTicks = 100, SpCost = 36000,
        BuffKey = "fear", Rank = 1,
        Description = "Terrifies the target for 10s — it cannot act, and runs uncontrollably away from where it stood.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => ScarecrowRung(HeavyMp[i], sp)),
            .. NukerFourthScarecrowRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthScarecrowRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ScarecrowRung(HeavyMp4[i], sp, gold));

    /// <summary>
    /// The text is fixed at 10s, so a change to DurationTicks has to be repeated here.
    /// </summary>
    private static SkillLevel ScarecrowRung(int mp, int sp, int gold = 0) =>
        new() { MpCost = mp, SpCost = sp, GoldCost = gold, Description = "Terrifies the target for 10s." };
}
