/*
 * Collects the Lightbringer's whole skill list in All and builds the attack spells, buffs, passive
 * and cleanse itself, while the heals come from LightbringerHeals through a static import. Longer
 * ladders join HealerRungs for the healer bands to F4Rungs for the fourth class; short ones list
 * their rungs by hand with their own prices. In both cases a rung builder turns the numbers into a
 * SkillLevel and its text. The two mana tables are internal because they are also read outside
 * this class.
 */
using static Game.Shared.LightbringerCurses;
using static Game.Shared.LightbringerHeals;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The Lightbringer heals: what all three races learn, and each race's own heals and curses. A ladder starts at one of the
// healer bands and goes on in the fourth class.
internal static class LightbringerSkills
{
    // What Mana Blessing saves in the fourth class, alone or within Soul Reinforcement.
    internal static readonly float[] PhysicalManaSaved4 = [0.21f, 0.22f, 0.23f, 0.24f, 0.25f, 0.26f, 0.28f, 0.3f];
    /// <summary>
    /// Runs in step with the physical table, always 10 points lower: 0.21 beside 0.11, 0.3 beside
    /// 0.2. Both are read with the same index, so they need equal lengths.
    /// </summary>
    internal static readonly float[] MagicManaSaved4 = [0.11f, 0.12f, 0.13f, 0.14f, 0.15f, 0.16f, 0.18f, 0.2f];

    /// <summary>
    /// A definition method has no effect until it is listed here. Each call builds new definitions,
    /// and an index past the end of any ladder's table would throw at this point, not when the
    /// skill is used.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        HolyRayDef(), GreatHealDef(), PartyGreatHealDef(), UrgentHealDef(), UltimateHealDef(), UltimatePartyHealDef(),
        ResurrectionFieldDef(), ManaRayDef(), ManaStrainDef(), MeditationDef(), ManaBlessingDef(), GreatMightDef(),
        GreatBulwarkDef(), ConcealDef(), QuickGreatHealDef(), GravityDef(), HealerBlessingDef(), BindDef(),
        HealingTotemDef(), ManaTotemDef(), ArmorBreakDef(), WeaponBreakDef(), BlessingOfLightDef(), DevotionDef(),
        PurifyDef(), WardingStepDef(), SoulSapDef(),
    ];

    /// <summary>
    /// Replaces two earlier attack spells at once. The halving against players is a multiplier in
    /// the head, so the rungs carry the full power and only mention the PvP rule in their text.
    /// </summary>
    private static SkillDef HolyRayDef()
    {
        int[] power = [42, 47, 52, 57, 63, 66, 68, 71, 74, 77, 79, 82, 84, 87];
        int[] mp = [30, 38, 44, 48, 52, 54, 55, 58, 60, 62, 64, 65, 67, 69];
        return new(HolyRay, "Holy Ray", BaseClass.Mage, SkillEffect.MagicDamage)
        {
            Category = SkillCategory.Magic, PvpDamageMult = 0.5f,
            MpCost = 30, CastTicks = 25, CooldownTicks = 10, Range = 750, Power = 42, SpCost = 36000,
            Replaces = [HolyBolt, HolySpike],
            Description = "The healer's attack spell: faster and stronger than Holy Bolt. Half power against players.",
            Levels =
            [
                .. HealerRungs(0, 14, (i, sp) => HolyRayRung(power[i], mp[i], sp)),
                .. HealerFourthHolyRayRungs(),
            ],
        };
    }

    /// <summary>
    /// The power table and the MP table both hold 15 entries, one for each rung asked for;
    /// inserting a value in one shifts that skill's balance unless the other gets one too.
    /// </summary>
    private static SkillLevel[] HealerFourthHolyRayRungs()
    {
        int[] power = [88, 90, 91, 93, 94, 96, 99, 100, 101, 102, 103, 105, 106, 108, 109];
        int[] mp = [69, 71, 73, 77, 79, 91, 95, 97, 99, 103, 105, 107, 111, 113, 115];
        return F4Rungs(15, 1, (i, sp, gold) => HolyRayRung(power[i], mp[i], sp, gold));
    }

    private static SkillLevel HolyRayRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Magic damage, m.Atk +{power}. Half power in PvP.",
    };

    /// <summary>
    /// DamageToMp turns the damage onto the target's MP, and PveDamageMult halves it against
    /// monsters, the reverse of Holy Ray's PvP rule. The ladder starts at offset 4 and so has 10
    /// rungs before the fourth class.
    /// </summary>
    private static SkillDef ManaRayDef()
    {
        int[] power = [100, 105, 110, 115, 120, 125, 130, 135, 140, 145];
        int[] mp = [216, 222, 225, 233, 240, 245, 250, 270, 300, 360];
        return new(ManaRay, "Mana Ray", BaseClass.Mage, SkillEffect.MagicDamage)
        {
            Category = SkillCategory.Magic, PveDamageMult = 0.5f, NeverAuto = true,
            MpCost = 216, CastTicks = 20, CooldownTicks = 20, Range = 600, Power = 100, SpCost = 81000,
            DamageToMp = true,
            Description = "Burns away a share of an enemy's MAXIMUM MP — the bigger their pool, the more it takes. Half as "
                + "effective against monsters. Never auto-cast.",
            Levels =
            [
                .. HealerRungs(4, 10, (i, sp) => ManaRayRung(power[i], mp[i], sp)),
                .. HealerFourthManaRayRungs(),
            ],
        };
    }

    /// <summary>
    /// Has 8 rungs with a step of 2, where Holy Ray has 15 with a step of 1, so its tables are
    /// shorter and an index here doesn't match the same index there.
    /// </summary>
    private static SkillLevel[] HealerFourthManaRayRungs()
    {
        int[] power = [145, 150, 155, 160, 165, 170, 175, 180];
        int[] mp = [362, 370, 384, 400, 408, 416, 430, 440];
        return F4Rungs(8, 2, (i, sp, gold) => ManaRayRung(power[i], mp[i], sp, gold));
    }

    // The power is the share of the target's MP in tenths of a per cent.
    private static SkillLevel ManaRayRung(int power, int mp, int sp, int gold = 0) => new()
    {
        Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
        Description = $"Drains {power / 10f:0.#}% of the target's maximum MP (half that on a monster).",
    };

    /// <summary>
    /// DurationTicks 300 is the 30s in the text, and 9000 is a reuse of 15 minutes. The defence
    /// loss is part of the same buff as the MP, so both end together on the first damage taken.
    /// </summary>
    private static SkillDef MeditationDef() => new(Meditation, "Meditation", BaseClass.Mage,
        SkillEffect.BuffDef | SkillEffect.BuffMpRegen)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 40, CastTicks = 20, CooldownTicks = 9000, DurationTicks = 300, SpCost = 42000,
        EndsOnDamageTaken = true,
        BuffKey = "meditation", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Sit inside your own magic for 30s: MP floods back and your Physical Defence all but disappears. The "
            + "first hit you take ends it.",
        Levels =
        [
            //         MP/s  mp      sp
            MeditationRung(25, 40,  42000),
            MeditationRung(30, 47,  61000),
            MeditationRung(35, 52, 100000),
            MeditationRung(40, 57, 165000),
        ],
    };

    /// <summary>
    /// The two magnitudes use different units. Defence is a fraction, with -0.9 taking away 90%,
    /// while the MP is marked Flat and counts as points: 25 a second over 30s returns 750 MP for a
    /// cost of 40. Without Flat the 25 would not be read as points.
    /// </summary>
    private static SkillLevel MeditationRung(int mpPerSecond, int mp, int sp) => new()
    {
        MpCost = mp, SpCost = sp,
        Magnitudes = [new(SkillEffect.BuffDef, -0.9f), new(SkillEffect.BuffMpRegen, mpPerSecond, ModifierMode.Flat)],
        Description = $"+{mpPerSecond} MP/s and −90% P.Def for 30s; ends on any damage taken.",
    };

    /// <summary>
    /// The effect is None because the saving travels in the two cost fields and not in a magnitude.
    /// A rung has to set both, physical and magic, as the first three do through the local Rung.
    /// </summary>
    private static SkillDef ManaBlessingDef()
    {
        return new(ManaBlessing, "Mana Blessing", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff,
            MpCost = 90, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = 45000,
            PhysMpCostPct = 0.1f, MagicMpCostPct = 0.05f,
            BuffKey = "mana_blessing", Rank = 1,
            Description = "Blesses an ally (or self): their skills cost less MP for 20 minutes.",
            Levels =
            [
                //   phys   magic   mp      sp
                Rung(0.1f,  0.05f,  90,  45000),
                Rung(0.15f, 0.07f, 110, 145000),
                Rung(0.2f,  0.1f,  125, 330000),
                .. HealerFourthManaBlessingRungs(),
            ],
        };

        static SkillLevel Rung(float physical, float magic, int mp, int sp) => new()
        {
            MpCost = mp, SpCost = sp, PhysMpCostPct = physical, MagicMpCostPct = magic,
            Description = $"−{physical * 100:0}% physical and −{magic * 100:0}% magic skill MP cost.",
        };
    }

    /// <summary>
    /// Carries on from the third rung's 20% and 10% with 21% and 11%. The savings come from the
    /// shared tables, so changing them also changes whatever else reads them; only the MP cost
    /// belongs to this skill alone.
    /// </summary>
    private static SkillLevel[] HealerFourthManaBlessingRungs()
    {
        int[] mp = [130, 140, 150, 160, 170, 180, 190, 200];
        return F4Rungs(8, 2, (i, sp, gold) => new()
        {
            MpCost = mp[i], SpCost = sp, GoldCost = gold, PhysMpCostPct = PhysicalManaSaved4[i], MagicMpCostPct = MagicManaSaved4[i],
            Description = $"Physical skills cost {PhysicalManaSaved4[i] * 100:0}% less MP and spells {MagicManaSaved4[i] * 100:0}% less, "
                + "for 20 minutes.",
        });
    }

    private static SkillDef GreatMightDef() => GreatBlessing(GreatMight, "Great Might", SkillEffect.BuffPhysAtk,
        "P.Atk", [0.05f, 0.07f, 0.1f],
        "A second layer of Physical Attack, on top of Might. Does not stack with Great Bulwark — an ally carries one of "
            + "the two, never both.");

    private static SkillDef GreatBulwarkDef() => GreatBlessing(GreatBulwark, "Great Bulwark", SkillEffect.BuffDef,
        "P.Def", [0.05f, 0.1f, 0.15f],
        "A second layer of Physical Defence, on top of Bulwark. Does not stack with Great Might — an ally carries one of "
            + "the two, never both.");

    /// <summary>
    /// Builds both Great blessings. They share GreatBlessingKey as their BuffKey, and that shared
    /// key is what keeps an ally from carrying the two together; giving one its own key would let
    /// them stack. The gains array needs three entries, and the first serves both the head and the
    /// first rung.
    /// </summary>
    private static SkillDef GreatBlessing(
        string id, string name, SkillEffect effect, string what, float[] gains, string description) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff,
            MpCost = 90, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = 45000,
            Magnitudes = [new(effect, gains[0])],
            BuffKey = GreatBlessingKey, Rank = 1, FlatRank = true,
            Description = description,
            Levels =
            [
                GreatRung(effect, gains[0],  90,  45000, what),
                GreatRung(effect, gains[1], 110, 145000, what),
                GreatRung(effect, gains[2], 125, 330000, what),
            ],
        };

    /// <summary>
    /// The label only feeds the text, while the effect decides which stat is raised, so the caller
    /// has to pass a matching pair: "P.Atk" with BuffPhysAtk, "P.Def" with BuffDef.
    /// </summary>
    private static SkillLevel GreatRung(SkillEffect effect, float pct, int mp, int sp, string what) => new()
    {
        MpCost = mp, SpCost = sp, Magnitudes = [new(effect, pct)],
        Description = $"+{pct * 100:0}% {what}, on top of the ordinary blessing.",
    };

    private static SkillDef ConcealDef()
    {
        // Starts in lower case because it is set into the middle of a sentence. The first rung and
        // the fourth-class rungs both use it, but the head spells the wording out again, so a
        // change has to be made there too.
        const string Promise = "monsters that haven't already noticed you leave you alone.";
        return new(Conceal, "Conceal", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = 100, CastTicks = 50, CooldownTicks = 100, DurationTicks = 12000, SpCost = 9500,
            MoveSpeedPenaltyPct = 0.5f, GrantsMobStealth = true,
            BuffKey = "conceal", Rank = 1,
            Description = "For 20 minutes, monsters that haven't already noticed you leave you alone. Anything already "
                + "chasing you keeps chasing. Move speed -50%.",
            Levels =
            [
                new() { MpCost = 100, SpCost = 9500, Description = $"For 20 minutes, {Promise} Move speed -50%." },
                .. StealthFourthRungs(100, Promise),
            ],
        };
    }

    /// <summary>
    /// Has no ladder: the magnitudes sit in the head and the skill stays at this one strength. The
    /// 15% in the text is typed by hand and has to follow the two magnitudes.
    /// </summary>
    private static SkillDef BlessingOfLightDef() => new(BlessingOfLight, "Blessing of Light", BaseClass.Mage,
        SkillEffect.BuffDef | SkillEffect.BuffHp)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 600,
        MpCost = 50, CastTicks = 20, CooldownTicks = 30, DurationTicks = 12000, SpCost = 500,
        Magnitudes = [new(SkillEffect.BuffHp, 0.15f), new(SkillEffect.BuffDef, 0.15f)],
        BuffKey = "blessing_of_light", Rank = 1,
        Description = "Party: +15% max HP and +15% defence.",
    };

    /// <summary>
    /// A passive, so it has no MP cost, cast or duration; its gains are in PassiveEffect. MaxMpPct
    /// is a fraction, with 0.1 for 10%, while the magic defence is a plain 10 points.
    /// </summary>
    private static SkillDef DevotionDef() => new(Devotion, "Devotion", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive, SpCost = 500,
        Passive = new PassiveEffect { MaxMpPct = 0.1f, MagicDefence = 10, MpRegen = 2 },
        Description = "Passive. +10% max MP, +MP regen, +10 magic defence.",
    };

    /// <summary>
    /// Sets neither DispelMask nor DispelMaxLevel, in contrast to Healer Blessing, which uses both
    /// to narrow its cure to bleed and poison up to a rank. It also restores no HP, although it is
    /// filed under Heal.
    /// </summary>
    private static SkillDef PurifyDef() => new(Purify, "Purify", BaseClass.Mage, SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal,
        MpCost = 24, CastTicks = 8, CooldownTicks = 50, Range = 500, SpCost = 6000,
        Description = "Removes harmful effects (curses, anti-heal, roots) from an ally.",
    };
}
