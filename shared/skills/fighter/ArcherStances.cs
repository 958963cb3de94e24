/*
 * Defines the bow buffs an archer casts on himself, and the small bleeding, poison and healing
 * skills that three of them set off. The racial stances go through BowRaceStance, which turns a
 * small table of three rows into rungs; each then adds its list of rider ids, one per row. The
 * riders are only shaped here: the caller that lists them supplies id, tier and power. Two plainer
 * buffs share the same SP and MP tables, and Bow Stance stands alone, without rungs.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The archer's bow buffs. Each race has a stance of its own, whose hits set off one more skill now and then.
internal static class ArcherStances
{
    /// <summary>
    /// Indexed by rung together with StanceMp, so a buff priced from these tables can have three
    /// rungs at most; a fourth would run past the end of both.
    /// </summary>
    private static readonly int[] StanceSp = [88000, 280000, 880000];
    private static readonly int[] StanceMp = [50, 75, 100];

    internal static SkillDef BowBlessingDef()
    {
        // The top-level cost, SP and share repeat rung 0: 50 MP, 88,000 SP, 0.1. Change them
        // together with the first entries of the tables.
        return new(BowBlessing, "Bow Blessing", BaseClass.Fighter, SkillEffect.BuffCooldown)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 50, CastTicks = 30, CooldownTicks = 20, DurationTicks = 12000, SpCost = 88000,
            PhysCooldownPct = 0.1f,
            BuffKey = "bow_blessing", Rank = 1,
            RequiredWeapon = WeaponType.Bow,
            Description = "Twenty minutes of a steadier draw: your physical skills come back sooner.",
            Levels = [Rung(0, 0.1f), Rung(1, 0.15f), Rung(2, 0.2f)],
        };

        // The share is a fraction and the text turns it into a percentage. The 0 format rounds,
        // which hides float noise: 0.15 times 100 prints as 15.
        static SkillLevel Rung(int i, float share) => new()
        {
            MpCost = StanceMp[i], SpCost = StanceSp[i], PhysCooldownPct = share,
            Description = $"−{share * 100:0}% physical reuse for 20 minutes. Requires a bow.",
        };
    }

    internal static SkillDef BowSpiritDef()
    {
        // Built like Bow Blessing but with its own buff key, so the two are told apart and each
        // keeps its own rank. It lowers the MP cost of physical skills only, up to 30% at the last
        // rung.
        return new(BowSpirit, "Bow Spirit", BaseClass.Fighter, SkillEffect.BuffMp)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 50, CastTicks = 30, CooldownTicks = 20, DurationTicks = 12000, SpCost = 88000,
            PhysMpCostPct = 0.1f,
            BuffKey = "bow_spirit", Rank = 1,
            RequiredWeapon = WeaponType.Bow,
            Description = "Twenty minutes of economy: your physical skills cost less to loose.",
            Levels = [Rung(0, 0.1f), Rung(1, 0.2f), Rung(2, 0.3f)],
        };

        static SkillLevel Rung(int i, float share) => new()
        {
            MpCost = StanceMp[i], SpCost = StanceSp[i], PhysMpCostPct = share,
            Description = $"−{share * 100:0}% MP on physical skills for 20 minutes. Requires a bow.",
        };
    }

    /// <summary>
    /// Leans on accuracy and critical rate, the two columns that grow besides attack. The rider
    /// lands on the victim, hence ProcVictimRungs, whose three ids line up with the three rows.
    /// </summary>
    internal static SkillDef BowFocusDef() => BowRaceStance(BowFocus, "Bow Focus",
        "Five minutes of cold aim: everything sharpens, and your arrows leave the target bleeding.",
        "a 5% chance to open a bleeding wound",
        [
            //  atk acc rate   damage speed move skills
            new(100, 13, 0.15f, 0.1f, 0.1f, 3, 0.1f),
            new(150, 15, 0.2f,  0.1f, 0.1f, 3, 0.1f),
            new(200, 17, 0.25f, 0.1f, 0.1f, 3, 0.1f),
        ]) with
    {
        ProcVictimRungs = [ArcherFocusBleed1, ArcherFocusBleed2, ArcherFocusBleed3],
    };

    /// <summary>
    /// Here critical damage and skill damage grow in step, 15%, 20%, 25%, while accuracy and
    /// critical rate stay level. The poison goes to the victim, one id per row.
    /// </summary>
    internal static SkillDef BowFerocityDef() => BowRaceStance(BowFerocity, "Bow Ferocity",
        "Five minutes of malice: your shots hit far harder and carry venom with them.",
        "a 5% chance to poison what you hit",
        [
            //  atk acc rate  damage speed move skills
            new(100, 10, 0.1f, 0.15f, 0.1f, 3, 0.15f),
            new(150, 10, 0.1f, 0.2f,  0.1f, 3, 0.2f),
            new(200, 10, 0.1f, 0.25f, 0.1f, 3, 0.25f),
        ]) with
    {
        ProcVictimRungs = [ArcherFerocityPoison1, ArcherFerocityPoison2, ArcherFerocityPoison3],
    };

    /// <summary>
    /// Attack speed and movement grow instead. Its rider heals the archer, so the ids go into
    /// ProcSelfRungs; in the victim list the mending would be tied to the enemy.
    /// </summary>
    internal static SkillDef ArcherBowSwiftnessDef() => BowRaceStance(ArcherBowSwiftness, "Bow Swiftness",
        "Five minutes of motion: faster on your feet and at the string, and the rhythm heals you.",
        "a 5% chance to mend your own wounds",
        [
            //  atk acc rate  damage speed move skills
            new(100, 10, 0.1f, 0.1f, 0.15f, 5,  0.1f),
            new(150, 10, 0.1f, 0.1f, 0.2f,  7,  0.1f),
            new(200, 10, 0.1f, 0.1f, 0.25f, 10, 0.1f),
        ]) with
    {
        ProcSelfRungs = [ArcherSwiftnessMend1, ArcherSwiftnessMend2, ArcherSwiftnessMend3],
    };

    /// <summary>
    /// One row of a stance table. Four of the columns are floats and the rows are positional, so
    /// swapping two of them still compiles and silently changes the buff. Attack, accuracy and
    /// movement are whole points, the rest fractions.
    /// </summary>
    private readonly record struct BowStanceRung(
        int Attack, int Accuracy, float CritRate, float CritDamage, float AttackSpeed, int MoveSpeed, float SkillDamage);

    /// <summary>
    /// Common frame of the racial stances. The shared buff key and equal rank make them rivals for
    /// one place instead of three buffs side by side. The 5% chance is also typed into each rider
    /// text, so ProcChance can't change alone; the pause between procs is 100 ticks, 10s.
    /// </summary>
    private static SkillDef BowRaceStance(string id, string name, string description, string rider, BowStanceRung[] rungs)
    {
        // Built before the definition because its top-level magnitudes are taken from rung 0. An
        // empty table would therefore throw on levels[0].
        var levels = Rungs(rungs.Length, i => Rung(i, rungs[i]));
        return new(id, name, BaseClass.Fighter,
            SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffPhysAtk | SkillEffect.BuffAccuracy
            | SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage | SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 50, CastTicks = 30, CooldownTicks = 20, DurationTicks = 3000, SpCost = 88000,
            Magnitudes = levels[0].Magnitudes,
            ProcChance = 0.05f, ProcCooldownTicks = 100,
            BuffKey = "archer_bow_stance_race", Rank = 1, SharesLadderKey = true,
            RequiredWeapon = WeaponType.Bow,
            Description = description,
            Levels = levels,
        };

        // Turns a row into eight magnitudes, one for each effect flag above. Points need
        // ModifierMode.Flat; the fractions go without a mode. Skill damage is entered twice, once
        // against monsters and once against players, so both stay equal. The first row of Bow
        // Focus gives +100 P.Atk, +13 accuracy, +15% crit rate and +3 speed for 50 MP.
        SkillLevel Rung(int i, BowStanceRung rung) => new()
        {
            Magnitudes =
            [
                new(SkillEffect.BuffPhysAtk, rung.Attack, ModifierMode.Flat),
                new(SkillEffect.BuffAccuracy, rung.Accuracy, ModifierMode.Flat),
                new(SkillEffect.BuffCritRate, rung.CritRate),
                new(SkillEffect.BuffCritDamage, rung.CritDamage),
                new(SkillEffect.BuffAtkSpeed, rung.AttackSpeed),
                new(SkillEffect.BuffMoveSpeed, rung.MoveSpeed, ModifierMode.Flat),
                new(SkillEffect.BuffPveSkillDamage, rung.SkillDamage),
                new(SkillEffect.BuffPvpSkillDamage, rung.SkillDamage),
            ],
            MpCost = StanceMp[i], SpCost = StanceSp[i],
            Description = $"For 5 minutes: +{rung.Attack} P.Atk, +{rung.Accuracy} accuracy, "
                + $"+{rung.CritRate * 100:0}% crit rate, +{rung.CritDamage * 100:0}% crit damage, "
                + $"+{rung.AttackSpeed * 100:0}% attack speed, +{rung.MoveSpeed} speed, "
                + $"+{rung.SkillDamage * 100:0}% physical skill damage, and {rider}.",
        };
    }

    /// <summary>
    /// The key "bleed" is general and marked as shared, so rank is what sets this wound against
    /// others under that key. Only the slow has a magnitude; the bleeding takes its strength from
    /// power and rank. 100 ticks are 10s.
    /// </summary>
    internal static SkillDef ArcherBleed(string id, int rank, int power) => new(id, "Bleeding", BaseClass.Fighter,
        SkillEffect.Slow | SkillEffect.Bleed)
    {
        Category = SkillCategory.Debuff, Power = power, DurationTicks = 100,
        Magnitudes = [new(SkillEffect.Slow, 0.15f)],
        BuffKey = "bleed", Rank = rank, SharesLadderKey = true,
        Description = $"A bleeding wound (tier {rank}) for 10s, and 15% slower.",
    };

    /// <summary>
    /// Same plan as the bleeding, under the shared key "poison". It slows attacks and casts by 15%
    /// each but leaves movement alone.
    /// </summary>
    internal static SkillDef ArcherPoison(string id, int rank, int power) => new(id, "Poisoned", BaseClass.Fighter,
        SkillEffect.Poison | SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed)
    {
        Category = SkillCategory.Debuff, Power = power, DurationTicks = 100,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, 0.15f), new(SkillEffect.DebuffCastSpeed, 0.15f)],
        BuffKey = "poison", Rank = rank, SharesLadderKey = true,
        Description = $"Poison (tier {rank}) for 10s, and 15% slower to act.",
    };

    /// <summary>
    /// An instant heal, with neither duration nor buff key, so nothing stays on the archer after
    /// it. Power is the amount the text quotes.
    /// </summary>
    internal static SkillDef ArcherMend(string id, int power) => new(id, "Bow Swiftness", BaseClass.Fighter, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, Power = power,
        Description = $"Mends {power} of your own wounds.",
    };

    /// <summary>
    /// Movement is a negative share here, so a speed of 120 falls to 60, whereas the racial stances
    /// add flat points. Its key is also different from theirs, so it doesn't compete with a racial
    /// stance. It lasts 600 ticks, 60s, against a cooldown of 6000, ten minutes.
    /// </summary>
    internal static SkillDef BowStanceDef() => new(BowStance, "Bow Stance", BaseClass.Fighter,
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffPhysAtk | SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage
        | SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 50, CastTicks = 10, CooldownTicks = 6000, DurationTicks = 600, SpCost = 88000,
        Magnitudes =
        [
            new(SkillEffect.BuffPhysAtk, 0.15f),
            new(SkillEffect.BuffCritRate, 0.15f),
            new(SkillEffect.BuffCritDamage, 0.15f),
            new(SkillEffect.BuffPveSkillDamage, 0.15f),
            new(SkillEffect.BuffPvpSkillDamage, 0.15f),
            new(SkillEffect.BuffMoveSpeed, -0.5f),
        ],
        BuffBowRange = 200,
        BuffKey = "archer_bow_stance", Rank = 1,
        RequiredWeapon = WeaponType.Bow,
        Description = "Plant your feet for 60s: +15% attack power, critical rate, critical damage and physical skill power, "
            + "and +200 bow range — at half your movement.",
    };
}
