/*
 * Builds the definitions of the Lightbringer's heals, totems and mass resurrection, which
 * LightbringerSkills.All puts into its array. Most methods share one pattern: a head with the
 * skill's fixed values, then a ladder in which HealerRungs supplies the healer bands and F4Rungs
 * the fourth class. Both helpers hand a lambda the rung's index and price; the lambda reads power
 * and MP from tables and fills in a SkillLevel, often through a small rung builder. The tables at
 * the top serve several skills, so changing one number there moves more than one heal.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The Lightbringer's heals, totems and resurrection.
internal static class LightbringerHeals
{
    /// <summary>
    /// MP for the fourth-class rungs. Great Heal and Healer Blessing read it straight and Party
    /// Great Heal doubles it. The Ultimate heals have only 8 rungs and read every second entry, so
    /// their last rung (i = 7) lands on index 14, the last one here.
    /// </summary>
    private static readonly int[] HealMp4 = [122, 124, 126, 128, 130, 132, 134, 136, 138, 140, 142, 144, 146, 148, 150];
    // Several heals take these over.
    private static readonly int[] GreatHealPower = [400, 460, 520, 570, 630, 660, 690, 720, 750, 770, 800, 820, 840, 860];
    /// <summary>
    /// Healer Blessing charges these unchanged and Party Great Heal doubles them, so index i must
    /// mean the same healer band in all three ladders.
    /// </summary>
    private static readonly int[] GreatHealMp = [62, 68, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120];
    /// <summary>
    /// Quick Great Heal reads this table too, which keeps both heals equal in power through the 15
    /// fourth-class rungs.
    /// </summary>
    private static readonly int[] GreatHealPower4 =
        [865, 875, 890, 900, 915, 920, 955, 960, 980, 1000, 1050, 1100, 1200, 1300, 1400];
    /// <summary>
    /// The Ultimate heals join the healer bands at offset 5, so index 0 here stands beside index 5
    /// of the Great Heal tables: 730 against 660 for the same 95 MP.
    /// </summary>
    private static readonly int[] UltimateHealPower = [730, 750, 780, 800, 840, 870, 900, 930, 1000];
    /// <summary>
    /// Holds 8 entries to match the 8 passed to F4Rungs by both Ultimate ladders; the table and
    /// that argument have to change together.
    /// </summary>
    private static readonly int[] UltimateHealPower4 = [1100, 1200, 1300, 1400, 1500, 1600, 1800, 2000];

    /// <summary>
    /// Power and MpCost in the head repeat the first rung (400 and 62), as they do in the other
    /// ladders here, so a change to a table's first entry belongs in the head as well. Ticks run at
    /// ten to the second: 50 is the 5s cast in the text.
    /// </summary>
    internal static SkillDef GreatHealDef() => new(GreatHeal, "Great Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        MpCost = 62, CastTicks = 50, CooldownTicks = 30, Range = 600, Power = 400, SpCost = 36000,
        Replaces = [Heal],
        Description = "The healer's workhorse: a big single-target heal on a 5s cast.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => GreatHealRung(GreatHealPower[i], GreatHealMp[i], sp)),
            .. HealerFourthGreatHealRungs(),
        ],
    };

    /// <summary>
    /// The 15 must not exceed the length of either table, since the lambda indexes both with i and
    /// a longer ladder would throw while the catalogue is being built.
    /// </summary>
    private static SkillLevel[] HealerFourthGreatHealRungs() =>
        F4Rungs(15, 1, (i, sp, gold) => GreatHealRung(GreatHealPower4[i], HealMp4[i], sp, gold));

    /// <summary>
    /// Gold defaults to 0 because the HealerRungs lambda receives only an SP price; the fourth
    /// class passes both. The text is made from the same power as the field, so the two can't drift
    /// apart.
    /// </summary>
    private static SkillLevel GreatHealRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Heals a single ally for {power}.",
    };

    /// <summary>
    /// Takes its MP from Great Heal's table instead of keeping its own, which is what makes the
    /// "exactly twice" in the description true: 2 * 62 = 124 at the first rung, 2 * 120 = 240 at
    /// the fourteenth.
    /// </summary>
    internal static SkillDef PartyGreatHealDef()
    {
        int[] power = [320, 370, 410, 430, 510, 540, 550, 560, 600, 620, 640, 660, 680, 700];
        return new(PartyGreatHeal, "Party Great Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 1000,
            MpCost = 124, CastTicks = 70, CooldownTicks = 60, Power = 320, SpCost = 36000,
            Replaces = [PartyHeal],
            Description = "Heals you and nearby party members. Exactly twice the MP of Great Heal, at every rung — the "
                + "party version is priced per head, not discounted.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => PartyGreatHealRung(power[i], 2 * GreatHealMp[i], sp)),
                .. HealerFourthPartyHealRungs(),
            ],
        };
    }

    /// <summary>
    /// Keeps the double price in the fourth class by reading the shared MP table: 2 * 122 = 244 at
    /// the first rung and 2 * 150 = 300 at the last.
    /// </summary>
    private static SkillLevel[] HealerFourthPartyHealRungs()
    {
        int[] power = [720, 730, 740, 750, 760, 770, 775, 780, 790, 800, 830, 860, 900, 950, 1000];
        return F4Rungs(15, 1, (i, sp, gold) => PartyGreatHealRung(power[i], 2 * HealMp4[i], sp, gold));
    }

    private static SkillLevel PartyGreatHealRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Heals you and nearby party members for {power}.",
    };

    internal static SkillDef QuickGreatHealDef()
    {
        // Close to one and a half times Great Heal's MP, but not computable from it: 62 gives 93
        // exactly, while 105 would give 157.5 and the table says 153. Retuning Great Heal's MP
        // therefore leaves this skill's cost where it was.
        int[] mp = [93, 100, 114, 124, 134, 142, 147, 150, 153, 162, 167, 171, 175, 180];
        return new(QuickGreatHeal, "Quick Great Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal,
            MpCost = 93, CastTicks = 20, CooldownTicks = 10, Range = 600, Power = 400, SpCost = 36000,
            Replaces = [QuickHeal],
            Description = "Great Heal's power on a 2s cast, for half again the MP. The Human Lightbringer's hallmark: "
                + "throughput now, at a price.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => QuickGreatHealRung(GreatHealPower[i], mp[i], sp)),
                .. HealerFourthQuickHealRungs(),
            ],
        };
    }

    private static SkillLevel[] HealerFourthQuickHealRungs()
    {
        // Only the MP is listed, since the power comes from Great Heal's fourth-class table. The
        // cost stays a little under half again here: 181 against 122 at the start, 220 against 150
        // at the end.
        int[] mp = [181, 183, 185, 190, 192, 195, 200, 202, 204, 206, 208, 210, 215, 218, 220];
        return F4Rungs(15, 1, (i, sp, gold) => QuickGreatHealRung(GreatHealPower4[i], mp[i], sp, gold));
    }

    private static SkillLevel QuickGreatHealRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Heals a single ally for {power} on a 2s cast.",
    };

    /// <summary>
    /// Has no Power: the amount is a fraction of the target's maximum HP, carried as a Heal
    /// magnitude on each rung. At 0.15 an ally with 4000 maximum HP is healed for 600. The ladder
    /// ends before the fourth class.
    /// </summary>
    internal static SkillDef UrgentHealDef()
    {
        float[] share = [0.15f, 0.2f, 0.25f, 0.3f];
        // The ladder starts at offset 1, and these are twice Great Heal's MP at indexes 1 to 4: 2
        // * 68 = 136 up to 2 * 90 = 180. They are written out, so they don't follow a change
        // there.
        int[] mp = [136, 152, 166, 180];
        return new(UrgentHeal, "Urgent Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal,
            MpCost = 136, CastTicks = 80, CooldownTicks = 300, Range = 600, SpCost = 43000,
            Description = "Heals an ally for a share of their OWN maximum HP — the bigger the target, the bigger the heal. "
                + "Long cast, long reuse: an emergency, not a rotation.",
            Levels = HealerRungs(1, 4, (i, sp) => new()
            {
                MpCost = mp[i], SpCost = sp, Magnitudes = [new(SkillEffect.Heal, share[i])],
                Description = $"Heals an ally for {share[i] * 100:0}% of their maximum HP.",
            }),
        };
    }

    /// <summary>
    /// The head names the stone but no amount, and these nine rungs leave the amount alone too;
    /// their texts promise one stone. Only the fourth-class rungs set ConsumableAmount.
    /// </summary>
    internal static SkillDef UltimateHealDef()
    {
        // The same numbers as Great Heal's MP from index 5 on, so from there the Ultimate version
        // costs a stone rather than more MP.
        int[] mp = [95, 98, 100, 105, 108, 112, 114, 117, 120];
        return new(UltimateHeal, "Ultimate Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal,
            MpCost = 95, CastTicks = 50, CooldownTicks = 10, Range = 600, Power = 730, SpCost = 88000,
            ConsumableId = ItemCatalog.SkillStone,
            Description = "Great Heal's stronger twin. Consumes one Skill Stone per cast.",
            Levels =
            [
                .. HealerRungs(5, 9, (i, sp) => new()
                {
                    Power = UltimateHealPower[i], MpCost = mp[i], SpCost = sp,
                    Description = $"Heals a single ally for {UltimateHealPower[i]}. Consumes 1 Skill Stone.",
                }),
                .. HealerFourthUltimateHealRungs(),
            ],
        };
    }

    /// <summary>
    /// The ladder has 8 rungs where the MP table has 15 entries, and 2 * i spreads them over its
    /// whole length: i = 0 costs 122, i = 1 costs 126, i = 7 costs 150. A ninth rung would read
    /// index 16 and throw.
    /// </summary>
    private static SkillLevel[] HealerFourthUltimateHealRungs() => F4Rungs(8, 2, (i, sp, gold) => new()
    {
        Power = UltimateHealPower4[i], MpCost = HealMp4[2 * i], SpCost = sp, GoldCost = gold, ConsumableAmount = 2,
        Description = $"Heals a single ally for {UltimateHealPower4[i]}. Consumes 2 Skill Stones.",
    });

    /// <summary>
    /// Shares its power tables with Ultimate Heal, so the promise of the full single-target number
    /// holds at each rung. The party version pays in MP, at twice the cost, and in stones: four
    /// from the head, five in the fourth class.
    /// </summary>
    internal static SkillDef UltimatePartyHealDef()
    {
        int[] mp = [190, 196, 200, 210, 216, 224, 228, 234, 240];
        return new(UltimatePartyHeal, "Ultimate Party Heal", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 1000,
            MpCost = 190, CastTicks = 70, CooldownTicks = 30, Power = 730, SpCost = 88000,
            ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 4,
            Description = "Party Great Heal's stronger twin — and it heals every ally for the FULL single-target number, "
                + "not a reduced one. Consumes four Skill Stones.",
            Levels =
            [
                .. HealerRungs(5, 9, (i, sp) => new()
                {
                    Power = UltimateHealPower[i], MpCost = mp[i], SpCost = sp,
                    Description = $"Heals you and nearby party members for {UltimateHealPower[i]}. Consumes 4 Skill Stones.",
                }),
                .. HealerFourthUltimatePartyRungs(),
            ],
        };
    }

    /// <summary>
    /// The cost is doubled after the every-second-entry lookup, giving 244 at i = 0 and 300 at i =
    /// 7. CastTicks and CooldownTicks repeat the head's 70 and 30, so a new timing has to be
    /// entered in both places.
    /// </summary>
    private static SkillLevel[] HealerFourthUltimatePartyRungs() => F4Rungs(8, 2, (i, sp, gold) => new()
    {
        Power = UltimateHealPower4[i], MpCost = 2 * HealMp4[2 * i], SpCost = sp, GoldCost = gold,
        CastTicks = 70, CooldownTicks = 30, ConsumableAmount = 5,
        Description = $"Heals you and nearby party members for {UltimateHealPower4[i]}. Consumes 5 Skill Stones.",
    });

    /// <summary>
    /// Heal and Cleanse are combined in one effect. DispelMask limits the cure to damage over time,
    /// and DispelMaxLevel limits it by rank, so a poison of rank 5 outlasts the first rungs and is
    /// cured from the fifth on.
    /// </summary>
    internal static SkillDef HealerBlessingDef()
    {
        int[] power = [360, 410, 470, 510, 570, 595, 620, 650, 675, 700, 720, 740, 760, 800];
        int[] rank = [3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9];
        return new(HealerBlessing, "Healer Blessing", BaseClass.Mage, SkillEffect.Heal | SkillEffect.Cleanse)
        {
            Category = SkillCategory.Heal,
            MpCost = 62, CastTicks = 30, CooldownTicks = 30, Range = 600, Power = 360, SpCost = 36000,
            DispelMask = SkillEffect.AnyDot, DispelMaxLevel = 3,
            Replaces = [QuickHeal],
            Description = "Heals an ally and cures their bleed and poison in one cast. The Elf Lightbringer answers a hurt "
                + "ally and a poisoned one with one button.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => CuringHealRung(power[i], rank[i], GreatHealMp[i], sp)),
                .. HealerFourthBlessingRungs(),
            ],
        };
    }

    /// <summary>
    /// The cure's rank stays at 10 for the whole fourth class; from here on only the healing grows.
    /// </summary>
    private static SkillLevel[] HealerFourthBlessingRungs()
    {
        int[] power = [780, 790, 800, 810, 820, 830, 850, 870, 890, 910, 950, 990, 1080, 1170, 1260];
        return F4Rungs(15, 1, (i, sp, gold) => CuringHealRung(power[i], rank: 10, HealMp4[i], sp, gold));
    }

    private static SkillLevel CuringHealRung(int power, int rank, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold, DispelMaxLevel = rank,
        Description = $"Heals an ally for {power} and cures their bleed and poison of rank {rank} or lower.",
    };

    /// <summary>
    /// Targets the caster because the totem stands where the caster does; PlacesTotem marks the
    /// skill as one that plants it. Power is the healing per second, so 64 over the 30s in the text
    /// comes to 1920 for each ally who stays in reach.
    /// </summary>
    internal static SkillDef HealingTotemDef()
    {
        int[] power = [64, 74, 82, 86, 102, 108, 110, 112, 120, 125, 130, 135, 140, 150];
        int[] mp = [238, 272, 304, 352, 360, 380, 392, 400, 420, 432, 448, 452, 464, 476];
        return new(HealingTotem, "Healing Totem", BaseClass.Mage, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly,
            MpCost = 238, CastTicks = 10, CooldownTicks = 250, Power = 64, SpCost = 36000,
            PlacesTotem = true,
            Description = "Plants a totem where you stand. For 30s it heals you and every nearby party member, every "
                + "second. The Demon healer heals ground, not people.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => HealingTotemRung(power[i], mp[i], sp)),
                .. HealerFourthTotemRungs(),
            ],
        };
    }

    private static SkillLevel[] HealerFourthTotemRungs()
    {
        int[] power = [152, 153, 154, 155, 156, 157, 159, 162, 166, 170, 174, 178, 182, 186, 200];
        int[] mp = [520, 523, 526, 529, 532, 535, 541, 550, 562, 574, 586, 598, 610, 622, 634];
        return F4Rungs(15, 1, (i, sp, gold) => HealingTotemRung(power[i], mp[i], sp, gold));
    }

    /// <summary>
    /// The 300 radius and the 30s are plain text here, with no field of the rung behind them. If
    /// the totem's reach or lifetime changes, this sentence has to be edited by hand.
    /// </summary>
    private static SkillLevel HealingTotemRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"A totem healing +{power}/s within 300 for 30s.",
    };

    internal static SkillDef ManaTotemDef()
    {
        int[] power = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20];
        // Equal to Healing Totem's MP from index 3 on, matching the offset 3 at which this ladder
        // starts. It is a separate copy, so the two totems have to be retuned together to stay
        // level.
        int[] mp = [352, 360, 380, 392, 400, 420, 432, 448, 452, 464, 476];
        return new(ManaTotem, "Mana Totem", BaseClass.Mage, SkillEffect.RestoreMp)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly,
            MpCost = 352, CastTicks = 10, CooldownTicks = 600, Power = 10, SpCost = 74000,
            PlacesTotem = true,
            Replaces = [RestoreMana],
            Description = "Plants a totem where you stand. For 30s it restores MP to you and every nearby party member, "
                + "every second.",
            Levels = HealerRungs(3, 11, (i, sp) => new()
            {
                Power = power[i], MpCost = mp[i], SpCost = sp,
                Description = $"A totem restoring +{power[i]} MP/s within 300 for 30s.",
            }),
        };
    }

    /// <summary>
    /// Prices are written in the rungs instead of coming from HealerRungs. Each rung also sets its
    /// own cast time and radius over the head's: the cast drops from 15s to 10s at the third rung
    /// while the radius grows by 100 a rung.
    /// </summary>
    internal static SkillDef ResurrectionFieldDef()
    {
        return new(ResurrectionField, "Resurrection Field", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 600,
            MpCost = 200, CastTicks = 150, CooldownTicks = 600, SpCost = 22000,
            Resurrect = true, ResExpPct = 0.1f,
            Description = "Raises every fallen party member around you at 30% HP and MP, giving back part of the "
                + "experience each of them lost. Cast where they fell.",
            Levels =
            [
                //   exp   mp      sp  cast radius
                Rung(0.1f, 200,  22000, 150, 600),
                Rung(0.3f, 240,  45000, 150, 700),
                Rung(0.5f, 280, 145000, 100, 800),
                Rung(0.7f, 320, 450000, 100, 900),
                .. HealerFourthResFieldRungs(),
            ],
        };

        // These rungs leave ResHpPct unset and state the 30% in the text only. The :0 format
        // rounds, so a float such as 0.7 prints as 70 and not as a long fraction.
        static SkillLevel Rung(float exp, int mp, int sp, int castTicks, int radius) => new()
        {
            MpCost = mp, SpCost = sp, ResExpPct = exp, CastTicks = castTicks, AreaRadius = radius,
            Description = $"Revives fallen allies within {radius} at 30% HP/MP; restores {exp * 100:0}% of lost exp.",
        };
    }

    /// <summary>
    /// Experience and radius stay fixed in the fourth class; what improves is the HP and MP on
    /// rising and the cast time. The price argument is an index into the fourth-class SP and gold
    /// tables, not an amount, so it has to stay within both.
    /// </summary>
    private static SkillLevel[] HealerFourthResFieldRungs()
    {
        return [Rung(0.35f, 410, castTicks: 100, price: 0), Rung(0.4f, 500, castTicks: 50, price: 4)];

        static SkillLevel Rung(float hp, int mp, int castTicks, int price) => new()
        {
            MpCost = mp, SpCost = HealerFourthSp[price], GoldCost = HealerFourthGold[price],
            ResExpPct = 0.7f, ResHpPct = hp, CastTicks = castTicks, AreaRadius = 900,
            Description = $"Revives fallen allies within 900 at {hp * 100:0}% HP/MP; restores 70% of lost exp.",
        };
    }
}
