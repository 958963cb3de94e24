namespace Game.Shared;

// The nuker's spells from the third class on. Most rise at every healer band and at every level of the fourth class.
public static partial class SkillCatalog
{
    public const string CalmSpirit = "calm_spirit";
    public const string ElementalBlast = "elemental_blast";
    public const string QuickBlast = "quick_blast";
    public const string ElementalWave = "elemental_wave";
    public const string ArcaneWave = "arcane_wave";
    public const string FrostSpikes = "frost_spikes";
    public const string FrostPierce = "frost_pierce";
    public const string WitchesCurse = "witches_curse";
    public const string WitchesScarecrow = "witches_scarecrow";
    public const string ArcaneVoid = "arcane_void";
    public const string Thunderstorm = "thunderstorm";
    public const string ArcaneBurst = "arcane_burst";
    public const string FrostBurst = "frost_burst";
    public const string PyroBurst = "pyro_burst";

    /// <summary>The character levels at which elven mages learn the rungs of Frost Spikes.</summary>
    public static int[] ElfFrostSpikesLevels => HumanVampiricLevels;

    internal static SkillDef[] Nuker3rdSkills() =>
    [
        CalmSpiritDef(), ElementalBlastDef(), QuickBlastDef(), ElementalWaveDef(), ArcaneWaveDef(), FrostSpikesDef(),
        FrostPierceDef(), WitchesCurseDef(), WitchesScarecrowDef(), ArcaneVoidDef(), ThunderstormDef(),
        ArcaneBurstDef(), FrostBurstDef(), PyroBurstDef(),
    ];

    private static SkillDef CalmSpiritDef() => new(CalmSpirit, "Calm Spirit", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        SpCost = 36000,
        Description = "Passive. Stillness feeds the mind: your mana returns far faster when you walk or stand than when "
            + "you run.",
        Levels = CalmSpiritRungs(),
    };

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

        static SkillLevel Rung(float walk, float stand, int sp) => new()
        {
            SpCost = sp, Passive = new PassiveEffect { MpRegenWalkMult = walk, MpRegenStandMult = stand },
            Description = stand > 0
                ? $"MP regeneration ×{walk:0.00} while walking, ×{stand:0.00} while standing still."
                : $"MP regeneration ×{walk:0.00} while walking.",
        };
    }

    private static SkillDef ElementalBlastDef() => new(ElementalBlast, "Elemental Blast", BaseClass.Mage,
        SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 33, CastTicks = 40, CooldownTicks = 10, Range = 900, Power = 52, SpCost = 36000,
        Replaces = [ElementalBolt],
        Description = "The nuker's main attack spell — raw elemental force at long range.",
        Levels =
        [
            ..HealerRungs(0, 14, (i, sp) => BlastRung(NukerBlastPower[i], NukerBoltMp[i], sp)),
            ..NukerFourthBlastRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthBlastRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => BlastRung(NukerBlastPower4[i], NukerBoltMp4[i], sp, gold));

    private static SkillLevel BlastRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, power {power}.",
    };

    private static SkillDef QuickBlastDef() => new(QuickBlast, "Quick Blast", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, PvpDamageMult = 0.5f,
        MpCost = 33, CastTicks = 20, CooldownTicks = 5, Range = 300, Power = 42, SpCost = 36000,
        Replaces = [QuickBolt],
        Description = "A fast, short-range blast (2s cast, half-second reuse). Half power against players.",
        Levels =
        [
            ..HealerRungs(0, 14, (i, sp) => QuickBlastRung(NukerQuickPower[i], NukerBoltMp[i], sp)),
            ..NukerFourthQuickRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthQuickRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => QuickBlastRung(NukerQuickPower4[i], NukerBoltMp4[i], sp, gold));

    private static SkillLevel QuickBlastRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, power {power}. Half power in PvP.",
    };

    private static SkillDef ElementalWaveDef() => new(ElementalWave, "Elemental Wave", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200,
        MpCost = 53, CastTicks = 40, CooldownTicks = 40, Power = 30, SpCost = 36000,
        Description = "Erupts around you, striking every enemy within 200.",
        Levels =
        [
            ..HealerRungs(0, 14, (i, sp) => ElementalWaveRung(NukerWavePower[i], NukerWaveMp[i], sp)),
            ..NukerFourthWaveRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthWaveRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ElementalWaveRung(NukerWavePower4[i], NukerWaveMp4[i], sp, gold));

    private static SkillLevel ElementalWaveRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Hits every enemy within 200 for power {power}.",
    };

    private static SkillDef ArcaneWaveDef() => new(ArcaneWave, "Arcane Wave", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 400, AreaAtTarget = true,
        MpCost = 53, CastTicks = 40, CooldownTicks = 10, Range = 900, Power = 30, SpCost = 36000,
        Description = "Detonates arcane force around your target, striking everything within 400 of it.",
        Levels =
        [
            ..HealerRungs(0, 14, (i, sp) => ArcaneWaveRung(NukerWavePower[i], NukerWaveMp[i], sp)),
            ..NukerFourthArcaneWaveRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthArcaneWaveRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ArcaneWaveRung(NukerWavePower4[i], NukerWaveMp4[i], sp, gold));

    private static SkillLevel ArcaneWaveRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Hits every enemy within 400 of the target for power {power}.",
    };

    private static SkillDef FrostSpikesDef()
    {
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
                ..FrostSpikesEarly(),
                ..HealerRungs(0, 14, (i, sp) => FrostSpikesRung(NukerWavePower[i], slow[i], NukerBoltMp[i], sp)),
                ..NukerFourthFrostSpikesRungs(),
            ],
        };
    }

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
        float[] slow = [0.4f, 0.4f, 0.4f, 0.4f, 0.42f, 0.42f, 0.42f, 0.42f, 0.42f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f];
        return F4Rungs(15, 1, (i, sp, gold) => FrostSpikesRung(NukerWavePower4[i], slow[i], NukerBoltMp4[i], sp, gold));
    }

    private static SkillLevel FrostSpikesRung(int power, float slow, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold, Range = 750,
        Magnitudes = [new(SkillEffect.Slow, slow)],
        Description = $"Power {power}, and a chance to slow by {slow * 100:0}% for 30s. Half power in PvP.",
    };

    private static SkillDef FrostPierceDef()
    {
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
                ..HealerRungs(0, 14, (i, sp) => FrostPierceRung(NukerWavePower[i], bleedRank[i], NukerBoltMp[i], sp)),
                ..NukerFourthFrostPierceRungs(),
            ],
        };
    }

    // Only from the fourth class on does a cure have to reach the rank that the text names.
    private static SkillLevel[] NukerFourthFrostPierceRungs() => F4Rungs(15, 1, (i, sp, gold) =>
        FrostPierceRung(NukerWavePower4[i], bleedRank: 10, NukerBoltMp4[i], sp, gold) with { Rank = 10 });

    private static SkillLevel FrostPierceRung(int power, int bleedRank, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Power {power}, and a chance to open a rank-{bleedRank} bleed for 15s.",
    };

    private static SkillDef WitchesCurseDef()
    {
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
                ..HealerRungs(0, 14, (i, sp) => WitchesCurseRung(NukerQuickPower[i], cut[i], NukerHeavyMp[i], sp)),
                ..NukerFourthWitchesCurseRungs(),
            ],
        };
    }

    private static SkillLevel[] NukerFourthWitchesCurseRungs()
    {
        float[] cut = [0.3f, 0.3f, 0.3f, 0.3f, 0.32f, 0.32f, 0.32f, 0.32f, 0.32f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f];
        return F4Rungs(15, 1, (i, sp, gold) => WitchesCurseRung(NukerQuickPower4[i], cut[i], NukerHeavyMp4[i], sp, gold));
    }

    private static SkillLevel WitchesCurseRung(int power, float cut, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Magnitudes = [new(SkillEffect.BuffMagicDef, -cut)],
        Description = $"Power {power}, and a chance to cut M.Def by {cut * 100:0}% for 30s.",
    };

    private static SkillDef WitchesScarecrowDef() => new(WitchesScarecrow, "Witches Scarecrow", BaseClass.Mage,
        SkillEffect.Fear)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.5f,
        MpCost = 66, CastTicks = 20, CooldownTicks = 50, Range = 900, DurationTicks = 100, SpCost = 36000,
        BuffKey = "fear", Rank = 1,
        Description = "Terrifies the target for 10s — it cannot act, and runs uncontrollably away from where it stood.",
        Levels =
        [
            ..HealerRungs(0, 14, (i, sp) => ScarecrowRung(NukerHeavyMp[i], sp)),
            ..NukerFourthScarecrowRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthScarecrowRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => ScarecrowRung(NukerHeavyMp4[i], sp, gold));

    private static SkillLevel ScarecrowRung(int mp, int sp, int gold = 0) =>
        new() { MpCost = mp, SpCost = sp, GoldCost = gold, Description = "Terrifies the target for 10s." };
}
