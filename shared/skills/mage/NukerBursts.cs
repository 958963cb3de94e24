/*
 * Defines four rarely cast nuker spells: a dispel, a storm and three bursts that share cost, cast
 * time and a five-minute reuse. Each Def method joins its third-class rungs to those of a
 * NukerFourth method, so a spell keeps one id and one ladder through both classes. The order of
 * the Levels list is the order of the rungs, so new ones belong at the end. Fields set on the
 * skill itself repeat the first rung and must be edited with it.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The nuker's spells with few rungs and long delays: the void, the storm and the bursts.
internal static class NukerBursts
{
    /// <summary>
    /// Price in gold of one late rung, also used by the spell empowerments. A hundred million fits
    /// an int, but twenty-two of them added together would overflow it.
    /// </summary>
    internal const int NukerUltimateGold = 100_000_000;

    /// <summary>
    /// The land modifier of 0.3 stays on the skill, so the rungs raise only the cost and the number
    /// of effects stripped. CooldownTicks of 300 is thirty seconds.
    /// </summary>
    internal static SkillDef ArcaneVoidDef() => new(ArcaneVoid, "Arcane Void", BaseClass.Mage, SkillEffect.Cancel)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.3f,
        MpCost = 96, CastTicks = 40, CooldownTicks = 300, Range = 900, SpCost = 74000,
        DispelCount = 2,
        Description = "Tears the blessings off an enemy — but rarely.",
        Levels =
        [
            //        mp     sp  gold most effects
            ArcaneVoidRung( 96,  74000, 0, 2, "1-2"),
            ArcaneVoidRung(116, 170000, 0, 3, "2-3"),
            ArcaneVoidRung(138, 650000, 0, 4, "2-4"),
            .. NukerFourthArcaneVoidRungs(),
        ],
    };

    /// <summary>
    /// All four rungs strip the same "2-4" as the last third-class rung; what rises is the mana
    /// cost, from 138 to 147 and on to 174.
    /// </summary>
    private static SkillLevel[] NukerFourthArcaneVoidRungs()
    {
        // Skill points are asked for once, on the first of these rungs; the other three are bought
        // with gold alone.
        var (sp, gold) = F4At(76);
        return
        [
            ArcaneVoidRung(147, sp, gold, 4, "2-4"),
            ArcaneVoidRung(156, 0, 5_000_000, 4, "2-4"),
            ArcaneVoidRung(165, 0, 5_000_000, 4, "2-4"),
            ArcaneVoidRung(174, 0, 5_000_000, 4, "2-4"),
        ];
    }

    /// <summary>
    /// The number in most is what the skill uses, while range is only text for the player. The
    /// upper end of the range must therefore equal most, as in 3 and "2-3".
    /// </summary>
    private static SkillLevel ArcaneVoidRung(int mp, int sp, int gold, int most, string range) => new()
    {
        MpCost = mp, SpCost = sp, GoldCost = gold, DispelCount = most,
        Description = $"A chance to strip {range} positive effects.",
    };

    /// <summary>
    /// The stones are set once on the skill and no rung overrides them. Their number also stands in
    /// both descriptions, so changing ConsumableAmount means changing three places.
    /// </summary>
    internal static SkillDef ThunderstormDef() => new(Thunderstorm, "Thunderstorm", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 178, CastTicks = 50, CooldownTicks = 3000, Range = 900, Power = 178, SpCost = 170000,
        ConsumableId = ItemCatalog.ElementalStone, ConsumableAmount = 3,
        Description = "Calls down a storm on one enemy. Five seconds to cast, five minutes to reuse, three Elemental "
            + "Stones.",
        Levels =
        [
            ThunderstormRung(178, 170000),
            ThunderstormRung(204, 390000),
            ThunderstormRung(216, 880000),
            .. NukerFourthThunderstormRungs(),
        ],
    };

    /// <summary>
    /// Power climbs from the third class's 216 to 250, 300 and 350, and every rung costs gold only.
    /// </summary>
    private static SkillLevel[] NukerFourthThunderstormRungs() =>
    [
        ThunderstormRung(250, 0, NukerUltimateGold),
        ThunderstormRung(300, 0, NukerUltimateGold),
        ThunderstormRung(350, 0, NukerUltimateGold),
    ];

    /// <summary>
    /// One number serves as both power and mana cost, so the rung with power 204 also costs 204 MP.
    /// Gold defaults to zero, which suits the third-class rungs.
    /// </summary>
    private static SkillLevel ThunderstormRung(int power, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = power, SpCost = sp, GoldCost = gold,
        Description = $"Storm damage, power {power}. Consumes 3 Elemental Stones.",
    };

    /// <summary>
    /// A negative CcResistMagical lowers the target's resistance. The key and Rank belong to that
    /// lingering effect, not to the damage.
    /// </summary>
    internal static SkillDef ArcaneBurstDef() => new(ArcaneBurst, "Arcane Burst", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 1.5f, SureHit = true,
        MpCost = 150, CastTicks = 10, CooldownTicks = 3000, Range = 900, Power = 150, DurationTicks = 150, SpCost = 880000,
        CcResistMagical = -0.4f,
        BuffKey = "arcane_burst", Rank = 1,
        Description = "Raw arcane force that never fails, and tears open the target's resistance to everything else you "
            + "cast.",
        Levels =
        [
            new()
            {
                Power = 150, MpCost = 150, SpCost = 880000, CcResistMagical = -0.4f,
                Description = "Power 150, never fizzles, and cuts SPT resistance by 40% for 30s.",
            },
            .. NukerFourthArcaneBurstRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthArcaneBurstRungs()
    {
        return [Rung(150, 0.4f), Rung(200, 0.45f), Rung(250, 0.5f)];

        // Takes the cut as a positive share and negates it: 0.45 is stored as −0.45 and shown as
        // 45%.
        static SkillLevel Rung(int power, float spirit) => new()
        {
            Power = power, MpCost = power, SpCost = 0, GoldCost = NukerUltimateGold, CcResistMagical = -spirit,
            Description = $"Power {power}, never fizzles, and cuts SPT resistance by {spirit * 100:0}% for 15s.",
        };
    }

    /// <summary>
    /// The root needs no magnitude: it is a flag on the skill and lasts the skill's 150 ticks,
    /// fifteen seconds. Only the magic defence cut has a number to tune.
    /// </summary>
    internal static SkillDef FrostBurstDef() => new(FrostBurst, "Frost Burst", BaseClass.Mage,
        SkillEffect.MagicDamage | SkillEffect.Root | SkillEffect.BuffMagicDef)
    {
        Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 1.5f, SureHit = true,
        MpCost = 150, CastTicks = 10, CooldownTicks = 3000, Range = 900, Power = 150, DurationTicks = 150, SpCost = 880000,
        Magnitudes = [new(SkillEffect.BuffMagicDef, -0.3f)],
        BuffKey = "frost_burst", Rank = 1,
        Description = "Encases the target in ice: it cannot move and its magic defence shatters.",
        Levels = [FrostBurstRung(150, 0.3f, 880000), .. NukerFourthFrostBurstRungs()],
    };

    private static SkillLevel[] NukerFourthFrostBurstRungs() =>
    [
        FrostBurstRung(150, 0.3f, 0, NukerUltimateGold),
        FrostBurstRung(200, 0.32f, 0, NukerUltimateGold),
        FrostBurstRung(250, 0.35f, 0, NukerUltimateGold),
    ];

    /// <summary>
    /// Replaces the skill's magnitudes, so the cut must be given for each rung: 0.32 becomes −0.32
    /// and "−32% M.Def".
    /// </summary>
    private static SkillLevel FrostBurstRung(int power, float cut, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = power, SpCost = sp, GoldCost = gold,
        Magnitudes = [new(SkillEffect.BuffMagicDef, -cut)],
        Description = $"Power {power}, never fizzles, and freezes for 15s: −{cut * 100:0}% M.Def, cannot move.",
    };

    /// <summary>
    /// Rank serves as the burn's tier, which is why it starts at 10 where the other bursts have 1.
    /// </summary>
    internal static SkillDef PyroBurstDef() => new(PyroBurst, "Pyro Burst", BaseClass.Mage,
        SkillEffect.MagicDamage | SkillEffect.Poison)
    {
        Category = SkillCategory.Magic, DebuffSchool = DebuffSchool.Magical, SureHit = true,
        MpCost = 150, CastTicks = 10, CooldownTicks = 3000, Range = 900, Power = 150, DurationTicks = 150, SpCost = 880000,
        DotKind = DotKind.Burn,
        BuffKey = "pyro_burn", Rank = 10,
        Description = "Sets the target alight: a tier-10 burn that also chokes off almost every heal and mana restore that "
            + "reaches them.",
        Levels =
        [
            new()
            {
                // The rung stores only the tier. The 100/s and the 70% are typed into the text, so
                // they must be kept in line with what tier 10 does.
                Power = 150, MpCost = 150, SpCost = 880000, Rank = 10,
                Description = "Power 150, never fizzles, then burns for 100/s for 15s and cuts healing and mana received by 70%.",
            },
            .. NukerFourthPyroBurstRungs(),
        ],
    };

    private static SkillLevel[] NukerFourthPyroBurstRungs()
    {
        return [Rung(150, 10, "."), Rung(200, 11, "."), Rung(250, 12, " — and nothing can cure it.")];

        // These rungs set a land modifier of 1.5, which the skill and its third-class rung leave
        // unset. The end string only finishes the sentence; the burn itself is told apart by its
        // tier.
        static SkillLevel Rung(int power, int tier, string end) => new()
        {
            Power = power, MpCost = power, SpCost = 0, GoldCost = NukerUltimateGold, Rank = tier, DebuffLandMod = 1.5f,
            Description = $"Power {power}, never fizzles, then burns at tier {tier} for 15s{end}",
        };
    }
}
