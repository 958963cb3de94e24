/*
 * Builds the skill definitions of a bow class and gathers them, through All, into one array with
 * the stances, stance riders and traps that two sibling classes make. A damage skill with rungs
 * turns a table index into a level through a local Rung helper: first over the third-class tables
 * at no gold, then over the fourth-class ones, with SP and gold handed in by F4Rungs. The traps
 * read the MP tables too, so a new price here reaches them. Times are in ticks, ten to the second.
 */
using static Game.Shared.ArcherStances;
using static Game.Shared.ArcherTraps;
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The archer's third class: what steadies his bow, and what it looses.
internal static class Archer3rdSkills
{
    /// <summary>
    /// Read by Twin Arrows, Explosive Arrow and the Binding Trap. The index is the rung, so the
    /// table must cover the whole run of indexes that BulwarkRungs hands out; a missing entry would
    /// throw while the definitions are being built.
    /// </summary>
    internal static readonly int[] ArrowMp = [72, 79, 85, 90, 94, 101, 107, 112, 116, 123, 129, 134, 140, 146, 152];
    /// <summary>
    /// Equal to ArrowMp up to index 11, then slightly cheaper: 138, 145, 151 against 140, 146, 152.
    /// Magic Arrow and the two tiered traps pay these prices.
    /// </summary>
    internal static readonly int[] ArrowMpLow = [72, 79, 85, 90, 94, 101, 107, 112, 116, 123, 129, 134, 138, 145, 151];
    private static readonly int[] ArrowPower =
        [500, 650, 800, 950, 1050, 1200, 1350, 1500, 1650, 1800, 1950, 2050, 2200, 2350, 2500];
    /// <summary>
    /// Carries on above the third-class prices, 158 after 152. F4Rungs is called with 15, the
    /// length of this table and of ArrowPower4, so the three must change together.
    /// </summary>
    internal static readonly int[] ArrowMp4 = [158, 164, 169, 173, 180, 186, 191, 195, 202, 208, 213, 217, 224, 230, 235];
    private static readonly int[] ArrowPower4 =
        [2600, 2700, 2800, 2900, 3000, 3100, 3200, 3300, 3400, 3500, 3600, 3700, 3800, 3900, 4000];

    /// <summary>
    /// The strength of the stance riders is set here, while the stances only name them by id. Ids
    /// ending in 1, 2 and 3 belong to the three stance rungs, so power must climb in that order:
    /// 40, 80, 120 for bleeding and poison, 400, 450, 500 for mending.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        BowBlessingDef(), BowSpiritDef(), BowFocusDef(), BowFerocityDef(), ArcherBowSwiftnessDef(),
        ArcherBleed(ArcherFocusBleed1, rank: 5, power: 40),
        ArcherPoison(ArcherFerocityPoison1, rank: 5, power: 40),
        ArcherMend(ArcherSwiftnessMend1, power: 400),
        ArcherBleed(ArcherFocusBleed2, rank: 7, power: 80),
        ArcherPoison(ArcherFerocityPoison2, rank: 7, power: 80),
        ArcherMend(ArcherSwiftnessMend2, power: 450),
        ArcherBleed(ArcherFocusBleed3, rank: 9, power: 120),
        ArcherPoison(ArcherFerocityPoison3, rank: 9, power: 120),
        ArcherMend(ArcherSwiftnessMend3, power: 500),
        BowStanceDef(), ArcherTwinArrowsDef(), ArcherTwinArrowDef(), ExplosiveArrowDef(), BindingTrapDef(), PoisonTrapDef(),
        BleedingTrapDef(), ArcherMagicArrowHumanDef(), ArcherMagicArrowElfDef(), ArcherMagicArrowDemonDef(),
    ];

    private static SkillDef ArcherTwinArrowsDef()
    {
        // The volley itself carries price, cast and rungs, and hands the shooting to ChannelSkill,
        // two shots a cast. The power in a rung is for one arrow, as its text says, not for the
        // pair.
        return new(ArcherTwinArrows, "Twin Arrows", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            CanDouble = true, ChannelSkill = ArcherTwinArrow, ChannelShots = 2,
            MpCost = 72, CastTicks = 30, CooldownTicks = 50, Range = 900, Power = 1000, SpCost = 28000,
            Replaces = [PreciseShot, SplitVolley],
            RequiredWeapon = WeaponType.Bow,
            Description = "Two arrows on one breath — each finds its own way in.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(DoublePower[i], ArrowMp[i], RogueSp[i], gold: 0)),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(DoublePower4[i], ArrowMp4[i], sp, gold)),
            ],
        };

        static SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Looses 2 arrows, each for power {power:N0}.",
        };
    }

    /// <summary>
    /// Sets no power, price or levels: those stand on the volley's rungs. Only what concerns a
    /// single arrow in flight is kept here.
    /// </summary>
    private static SkillDef ArcherTwinArrowDef() => new(ArcherTwinArrow, "Twin Arrows", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        Range = 900,
        RequiredWeapon = WeaponType.Bow,
        Description = "One arrow of a twin volley.",
    };

    private static SkillDef ExplosiveArrowDef()
    {
        // The top-level power 500 and MP 72 repeat the first rung, ArrowPower[0] and ArrowMp[0];
        // keep them equal. The radius of 200 stands in the definition, in each rung and in both
        // texts, so a new radius must be written in all of them.
        return new(ExplosiveArrow, "Explosive Arrow", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200, AreaAtTarget = true,
            MpCost = 72, CastTicks = 30, CooldownTicks = 10, Range = 600, Power = 500, SpCost = 28000,
            RequiredWeapon = WeaponType.Bow,
            Description = "An arrow that bursts where it lands, catching everything within 200.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(ArrowPower[i], ArrowMp[i], RogueSp[i], gold: 0)),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(ArrowPower4[i], ArrowMp4[i], sp, gold)),
            ],
        };

        static SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold, AreaRadius = 200,
            Description = $"Bursts for power {power:N0} on everything within 200.",
        };
    }

    /// <summary>
    /// A stun has no strength to state, only a length, hence the empty magnitudes: 50 ticks are the
    /// 5s in the text.
    /// </summary>
    private static SkillDef ArcherMagicArrowHumanDef() => MagicArrow(ArcherMagicArrowHuman, SkillEffect.Stun, durationTicks: 50,
        "An arrow to the temple: the target drops where it stands.",
        [], "and stuns it for 5s");

    private static SkillDef ArcherMagicArrowElfDef() => MagicArrow(ArcherMagicArrowElf,
        SkillEffect.Slow | SkillEffect.DebuffAtkSpeed, durationTicks: 150,
        "An arrow that drags: the target slows to a crawl and swings like it.",
        [new(SkillEffect.Slow, 0.3f), new(SkillEffect.DebuffAtkSpeed, 0.3f)],
        "and cuts its attack and move speed by 30% for 15s");

    private static SkillDef ArcherMagicArrowDemonDef() => MagicArrow(ArcherMagicArrowDemon,
        SkillEffect.DebuffAtk | SkillEffect.DebuffDef, durationTicks: 150,
        "An arrow that unmakes: the target's guard and its blows both fail it.",
        [new(SkillEffect.DebuffAtk, 0.3f), new(SkillEffect.DebuffDef, 0.3f)],
        "and cuts its P.Def and P.Atk by 30% for 15s");

    /// <summary>
    /// The three racial arrows share numbers and differ in rider, length and wording. The rider
    /// flag is joined to the physical damage, and each flag that needs a strength must have its
    /// entry in magnitudes. The seconds and percentages in the text are typed by hand, so they must
    /// follow durationTicks and magnitudes.
    /// </summary>
    private static SkillDef MagicArrow(
        string id, SkillEffect rider, int durationTicks, string description, EffectMagnitude[] magnitudes, string what)
    {
        return new(id, "Magic Arrow", BaseClass.Fighter, SkillEffect.PhysicalDamage | rider)
        {
            DebuffSchool = DebuffSchool.Physical,
            MpCost = 72, CastTicks = 10, CooldownTicks = 50, Range = 900, Power = 500, DurationTicks = durationTicks, SpCost = 28000,
            Magnitudes = magnitudes,
            BuffKey = id, Rank = 1,
            RequiredWeapon = WeaponType.Bow,
            Description = description,
            Levels =
            [
                .. BulwarkRungs(i => Rung(ArrowPower[i], ArrowMpLow[i], RogueSp[i], gold: 0)),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(ArrowPower4[i], ArrowMp4[i], sp, gold)),
            ],
        };

        // Not static, because it captures magnitudes and the rider text. At i = 0 the human arrow
        // reads "Strikes for power 500 and stuns it for 5s."; the rider stays the same up the
        // rungs while power and price grow.
        SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, Magnitudes = magnitudes, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Strikes for power {power:N0} {what}.",
        };
    }
}
