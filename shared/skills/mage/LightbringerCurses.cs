/*
 * Defines the curses the Lightbringer casts on enemies, one internal method per skill, with no
 * list that gathers them. Five of them are ladders: a first stretch of rungs, then eight
 * fourth-class rungs from a HealerFourth method, both shaped by the same rung helper except in
 * Bind. The catalogue's HealerRungs and F4Rungs supply an index and prices to a lambda, which
 * looks up strength and MP in parallel arrays, so those arrays must be long enough for the rung
 * count requested. Warding Step and Soul Sap have no rungs. Ten ticks make a second.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What the Lightbringer lays on enemies.
internal static class LightbringerCurses
{
    /// <summary>
    /// MP cost by rung for Gravity, Bind and Armor Break, so an edit here moves all three. Fourteen
    /// entries, matching the 14 those skills ask of HealerRungs.
    /// </summary>
    private static readonly int[] DebuffMp = [35, 38, 44, 48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
    /// <summary>
    /// Stops rising at 23% on the ninth rung; the five after it change price and MP, not the slow.
    /// </summary>
    private static readonly float[] GravityPct =
        [0.07f, 0.09f, 0.11f, 0.13f, 0.15f, 0.17f, 0.19f, 0.21f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f];
    /// <summary>
    /// Fourth-class MP cost shared by the five laddered curses, eight entries for their eight
    /// rungs. It starts at 69, where DebuffMp ends.
    /// </summary>
    private static readonly int[] DebuffMp4 = [69, 73, 79, 95, 99, 105, 111, 115];

    /// <summary>
    /// Works through the MP cost fields, so no effect flag is set. The sign is reversed from a
    /// discount: -1 doubles a cost, where Holy Soul's 0.3 cuts it by 30%.
    /// </summary>
    internal static SkillDef ManaStrainDef()
    {
        float[] surcharge = [1, 1.1f, 1.2f, 1.3f, 1.4f, 1.5f, 1.6f, 1.7f, 1.8f, 1.9f, 2];
        // The same figures as DebuffMp from its fourth entry on, because this ladder starts three
        // steps later. The index still begins at 0, so it can't be used on DebuffMp directly.
        int[] mp = [48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
        return new(ManaStrain, "Mana Strain", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.5f, NeverAuto = true,
            MpCost = 48, CastTicks = 40, CooldownTicks = 40, Range = 600, DurationTicks = 600, SpCost = 74000,
            PhysMpCostPct = -1, MagicMpCostPct = -1,
            BuffKey = "mana_strain", Rank = 1,
            Description = "For 60s every skill the target uses costs far more MP.",
            Levels =
            [
                .. HealerRungs(3, 11, (i, sp) => ManaStrainRung(surcharge[i], mp[i], sp)),
                .. HealerFourthManaStrainRungs(),
            ],
        };
    }

    private static SkillLevel[] HealerFourthManaStrainRungs()
    {
        float[] surcharge = [2.05f, 2.1f, 2.15f, 2.2f, 2.25f, 2.3f, 2.4f, 2.5f];
        return F4Rungs(8, 2, (i, sp, gold) => ManaStrainRung(surcharge[i], DebuffMp4[i], sp, gold));
    }

    /// <summary>
    /// Callers pass the surcharge as a positive number and the minus is applied here. For 1.5 the
    /// fields become -1.5 and the text says 150%, meaning a skill of 100 MP costs 250.
    /// </summary>
    private static SkillLevel ManaStrainRung(float surcharge, int mp, int sp, int gold = 0) => new()
    {
        MpCost = mp, SpCost = sp, GoldCost = gold, PhysMpCostPct = -surcharge, MagicMpCostPct = -surcharge,
        Description = $"Raises the target's physical and magic MP costs by {surcharge * 100:0}% for 60s.",
    };

    /// <summary>
    /// The base magnitudes of 0.07 repeat the first rung. There are 22 rungs, 14 and then 8.
    /// </summary>
    internal static SkillDef GravityDef() => new(Gravity, "Gravity", BaseClass.Mage,
        SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        MpCost = 35, CastTicks = 25, CooldownTicks = 50, Range = 600, DurationTicks = 300, SpCost = 36000,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, 0.07f), new(SkillEffect.DebuffCastSpeed, 0.07f)],
        BuffKey = "gravity", Rank = 1,
        Description = "Weighs an enemy down for 30s: slower attacks AND slower casting.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => GravityRung(GravityPct[i], DebuffMp[i], sp)),
            .. HealerFourthGravityRungs(),
        ],
    };

    /// <summary>
    /// Begins at the 23% already reached, then adds one point a rung up to 30%.
    /// </summary>
    private static SkillLevel[] HealerFourthGravityRungs()
    {
        float[] slow = [0.23f, 0.24f, 0.25f, 0.26f, 0.27f, 0.28f, 0.29f, 0.3f];
        return F4Rungs(8, 2, (i, sp, gold) => GravityRung(slow[i], DebuffMp4[i], sp, gold));
    }

    /// <summary>
    /// One value slows attacks and casting equally; unequal slows would need a second parameter and
    /// new text.
    /// </summary>
    private static SkillLevel GravityRung(float slow, int mp, int sp, int gold = 0) => new()
    {
        MpCost = mp, SpCost = sp, GoldCost = gold,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, slow), new(SkillEffect.DebuffCastSpeed, slow)],
        Description = $"−{slow * 100:0}% attack speed and cast speed for 30s.",
    };

    /// <summary>
    /// The first 14 rungs differ in MP and SP alone. Duration and landing modifier stay off them,
    /// and their text states the base 300 ticks as 30 seconds.
    /// </summary>
    internal static SkillDef BindDef() => new(Bind, "Bind", BaseClass.Mage, SkillEffect.Root)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.7f,
        MpCost = 35, CastTicks = 25, CooldownTicks = 50, Range = 600, DurationTicks = 300, SpCost = 36000,
        BuffKey = "root", Rank = 1,
        Description = "Holds an enemy in place for 30s. Contested ATK vs SPT.",
        Levels =
        [
            .. HealerRungs(0, 14, (i, sp) => new()
            {
                MpCost = DebuffMp[i], SpCost = sp, Description = "Holds an enemy in place for 30s.",
            }),
            .. HealerFourthBindRungs(),
        ],
    };

    /// <summary>
    /// From here the hold itself improves, from 31 to 40 seconds, and the landing modifier from 0.7
    /// to 0.8, so both are set per rung.
    /// </summary>
    private static SkillLevel[] HealerFourthBindRungs()
    {
        int[] ticks = [310, 320, 330, 340, 350, 360, 380, 400];
        float[] landMod = [0.7f, 0.7f, 0.71f, 0.73f, 0.75f, 0.77f, 0.8f, 0.8f];
        // The division is between whole numbers, which is exact while the ticks are multiples of
        // 10; 315 would print as 31s.
        return F4Rungs(8, 2, (i, sp, gold) => new()
        {
            MpCost = DebuffMp4[i], SpCost = sp, GoldCost = gold, DurationTicks = ticks[i], DebuffLandMod = landMod[i],
            Description = $"Holds an enemy in place for {ticks[i] / 10}s.",
        });
    }

    /// <summary>
    /// The two defences are lowered by different routes: DebuffDef takes a positive amount, while
    /// Magic Defence is a buff effect with a negative one.
    /// </summary>
    internal static SkillDef ArmorBreakDef()
    {
        float[] defence = [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.2f, 0.22f, 0.24f, 0.26f, 0.3f, 0.3f, 0.3f, 0.3f, 0.3f];
        // Half the physical cut at the same index, such as 0.3 and 0.15. In the fourth-class
        // tables the half is rounded down to a whole percent, so 0.33 goes with 0.16.
        float[] magicDefence = [0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.1f, 0.11f, 0.12f, 0.13f, 0.15f, 0.15f, 0.15f, 0.15f, 0.15f];
        return new(ArmorBreak, "Armor Break", BaseClass.Mage, SkillEffect.DebuffDef | SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 1.5f,
            MpCost = 35, CastTicks = 25, CooldownTicks = 50, Range = 600, DurationTicks = 300, SpCost = 36000,
            Magnitudes = [new(SkillEffect.DebuffDef, 0.1f), new(SkillEffect.BuffMagicDef, -0.05f)],
            BuffKey = "armor_break", Rank = 1,
            Description = "Shatters an enemy's guard for 30s: less P.Def and less M.Def.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => ArmorBreakRung(defence[i], magicDefence[i], DebuffMp[i], sp)),
                .. HealerFourthArmorBreakRungs(),
            ],
        };
    }

    private static SkillLevel[] HealerFourthArmorBreakRungs()
    {
        float[] defence = [0.31f, 0.32f, 0.33f, 0.34f, 0.35f, 0.36f, 0.38f, 0.4f];
        float[] magicDefence = [0.15f, 0.16f, 0.16f, 0.17f, 0.17f, 0.18f, 0.19f, 0.2f];
        return F4Rungs(8, 2, (i, sp, gold) => ArmorBreakRung(defence[i], magicDefence[i], DebuffMp4[i], sp, gold));
    }

    /// <summary>
    /// Both cuts are passed as positive fractions. The minus on Magic Defence is added here, so a
    /// negative argument would strengthen the target.
    /// </summary>
    private static SkillLevel ArmorBreakRung(float defence, float magicDefence, int mp, int sp, int gold = 0) => new()
    {
        MpCost = mp, SpCost = sp, GoldCost = gold,
        Magnitudes = [new(SkillEffect.DebuffDef, defence), new(SkillEffect.BuffMagicDef, -magicDefence)],
        Description = $"−{defence * 100:0}% P.Def and −{magicDefence * 100:0}% M.Def for 30s.",
    };

    /// <summary>
    /// Starts with four rungs typed by hand instead of using HealerRungs. Their MP costs match
    /// every second DebuffMp entry from 58 to 69, and their SP prices match Antidote ranks 6 to 9.
    /// </summary>
    internal static SkillDef WeaponBreakDef() => new(WeaponBreak, "Weapon Break", BaseClass.Mage, SkillEffect.DebuffAtk)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 1.5f,
        MpCost = 58, CastTicks = 25, CooldownTicks = 50, Range = 600, DurationTicks = 300, SpCost = 170000,
        Magnitudes = [new(SkillEffect.DebuffAtk, 0.09f)],
        BuffKey = "weapon_break", Rank = 1,
        Description = "Blunts an enemy's weapon and their magic alike for 30s.",
        Levels =
        [
            WeaponBreakRung(0.09f, 58, 170000),
            WeaponBreakRung(0.11f, 62, 280000),
            WeaponBreakRung(0.13f, 65, 390000),
            WeaponBreakRung(0.15f, 69, 880000),
            .. HealerFourthWeaponBreakRungs(),
        ],
    };

    private static SkillLevel[] HealerFourthWeaponBreakRungs()
    {
        float[] cut = [0.16f, 0.17f, 0.18f, 0.19f, 0.2f, 0.21f, 0.23f, 0.25f];
        return F4Rungs(8, 2, (i, sp, gold) => WeaponBreakRung(cut[i], DebuffMp4[i], sp, gold));
    }

    /// <summary>
    /// A single DebuffAtk magnitude stands for both P.Atk and M.Atk in the text, so the two can't
    /// be tuned apart here.
    /// </summary>
    private static SkillLevel WeaponBreakRung(float pct, int mp, int sp, int gold = 0) => new()
    {
        MpCost = mp, SpCost = sp, GoldCost = gold, Magnitudes = [new(SkillEffect.DebuffAtk, pct)],
        Description = $"−{pct * 100:0}% P.Atk and M.Atk for 30s.",
    };

    /// <summary>
    /// Uses the same buff key and rank as Bind, so the two roots belong to one family. It holds for
    /// 8 seconds against Bind's 30, but casts in 0.6 instead of 2.5.
    /// </summary>
    internal static SkillDef WardingStepDef() => new(WardingStep, "Warding Step", BaseClass.Mage,
        SkillEffect.Root | SkillEffect.Detaunt)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.5f,
        MpCost = 30, CastTicks = 6, CooldownTicks = 120, Range = 500, DurationTicks = 80, SpCost = 6000,
        BuffKey = "root", Rank = 1,
        Description = "Holds an enemy in place for 8s and sheds the caster's aggro from nearby foes (they look elsewhere).",
    };

    /// <summary>
    /// Duration and cooldown are both 150 ticks, so the next cast becomes ready about when the
    /// curse runs out. Lengthening one alone changes how continuously a target can be kept under
    /// it.
    /// </summary>
    internal static SkillDef SoulSapDef() => new(SoulSap, "Soul Sap", BaseClass.Mage, SkillEffect.DebuffHealRecv)
    {
        Category = SkillCategory.Debuff,
        MpCost = 28, CastTicks = 8, CooldownTicks = 150, Range = 500, DurationTicks = 150, SpCost = 6000,
        Magnitudes = [new(SkillEffect.DebuffHealRecv, 0.5f)],
        BuffKey = "antiheal", Rank = 1,
        Description = "Curses an enemy so it recovers only half the HP from any healing for 15s.",
    };
}
