/*
 * Builds the warlord's area skills, each centred on himself and, the whirlwind's single stroke
 * aside, bound to a two-handed blunt. The damage skills join a third-class ladder from Rungs to a
 * fourth-class one from F4Rungs, and a local Rung function turns the table values of one index
 * into costs and text. The three debuff shouts share RaceShout, which takes their strengths as one
 * list that runs through both classes. The whirlwind is split in two: a channelled skill that
 * holds the ladder, and a stroke it names by id.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class WarlordShouts
{
    /// <summary>
    /// Read by index up to Warrior3rdLevels.Length, so this table and WhirlwindPower need at least
    /// that many entries.
    /// </summary>
    private static readonly int[] ShockPower =
        [1000, 1200, 1400, 1600, 1800, 2000, 2400, 2600, 2800, 3000, 3200, 3400, 3600, 3800, 4000];
    private static readonly int[] WhirlwindPower =
        [300, 350, 400, 450, 500, 550, 600, 650, 700, 750, 800, 850, 900, 950, 1000];
    /// <summary>
    /// Carries on from WhirlwindPower in the same steps of 50: 1000 is the last third-class rung
    /// and 1050 the first here.
    /// </summary>
    private static readonly int[] WhirlwindPower4 =
        [1050, 1100, 1150, 1200, 1250, 1300, 1350, 1400, 1450, 1500, 1550, 1600, 1650, 1700, 1750];
    /// <summary>
    /// Eight strengths for the eight fourth-class rungs of a debuff shout. The cut rises once, at
    /// the fifth rung here and at the sixth in the two tables below; between those points a new
    /// rung brings only its new cost.
    /// </summary>
    private static readonly float[] DefenceCut4 = [0.25f, 0.25f, 0.25f, 0.25f, 0.27f, 0.27f, 0.27f, 0.27f];
    private static readonly float[] AttackCut4 = [0.12f, 0.12f, 0.12f, 0.12f, 0.12f, 0.15f, 0.15f, 0.15f];
    private static readonly float[] SpeedCut4 = [0.25f, 0.25f, 0.25f, 0.25f, 0.25f, 0.3f, 0.3f, 0.3f];

    internal static SkillDef ShockingShoutDef()
    {
        // The values on the skill mirror its first rung, and the 50 ticks of duration are the 5s
        // of stun in the text. Third-class rungs cost no gold. Fourth-class ones take their power
        // and MP from shared tables and their price from F4Rungs.
        return new(ShockingShout, "Shocking Shout", BaseClass.Fighter, SkillEffect.PhysicalDamage | SkillEffect.Stun)
        {
            TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200, DebuffSchool = DebuffSchool.Physical,
            BlockAccuracy = 1, CanDouble = true,
            MpCost = 36, CastTicks = 10, CooldownTicks = 50, Power = 1000, DurationTicks = 50, SpCost = 28000,
            BuffKey = "shocking_shout", Rank = 1,
            RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
            Description = "A bellow that flattens everything around you.",
            Levels =
            [
                .. Rungs(Warrior3rdLevels.Length, i => Rung(
                    ShockPower[i], StrikeMp[i], RogueSp[i], gold: 0, "everything around you")),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(SlashPower4[i], HeavyMp4[i], sp, gold, "it")),
            ],
        };

        // The caller passes the words for who is stunned, because the two classes phrase it
        // differently.
        static SkillLevel Rung(int power, int mp, int sp, int gold, string stunned) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Strikes everything within 200 for power {power:N0} and stuns {stunned} for 5s. "
                + "Cannot be blocked, can double.",
        };
    }

    internal static SkillDef WaraoeWhirlwindDef()
    {
        // Twenty ticks of channel hold ten strokes, one every two ticks. Power is counted for each
        // stroke, so the first rung adds up to 10 × 300 = 3000 on a target that takes them all.
        return new(WaraoeWhirlwind, "Whirlwind", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200, BlockAccuracy = 1, CanDouble = true,
            ChannelSkill = WaraoeWhirlwindStroke, ChannelShots = 10,
            MpCost = 36, CastTicks = 5, CooldownTicks = 80, Power = 300, DurationTicks = 20, SpCost = 28000,
            RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
            Description = "Two seconds of spinning blunt: ten strokes, each catching everything around you. "
                + "Requires a two-handed blunt.",
            Levels =
            [
                .. Rungs(Warrior3rdLevels.Length, i => Rung(WhirlwindPower[i], StrikeMp[i], RogueSp[i], gold: 0)),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(WhirlwindPower4[i], HeavyMp4[i], sp, gold)),
            ],
        };

        static SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Ten strokes of power {power:N0} over 2s, each catching everything within 200. "
                + "Cannot be blocked, can double.",
        };
    }

    /// <summary>
    /// Sets no power, MP or ladder of its own; those numbers stand on the whirlwind. Radius, block
    /// and double settings are repeated here and should match it.
    /// </summary>
    internal static SkillDef WaraoeWhirlwindStrokeDef() => new(WaraoeWhirlwindStroke, "Whirlwind", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200, BlockAccuracy = 1, CanDouble = true, SpCost = 0,
        Description = "One stroke of a Warlord's whirlwind.",
    };

    internal static SkillDef TauntingShoutDef()
    {
        // The lock lasts 30 ticks, or 3s, while the weakness to blunt weapons lasts 300 ticks, or
        // 30s. With 200 ticks of reuse the shout can be renewed before the weakness ends.
        // TauntPower stands only on the skill: no rung raises it.
        return new(TauntingShout, "Taunting Shout", BaseClass.Fighter, SkillEffect.Taunt)
        {
            Category = SkillCategory.Debuff, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 600,
            DebuffSchool = DebuffSchool.Physical,
            MpCost = 50, CastTicks = 10, CooldownTicks = 200, DurationTicks = 300, SpCost = 74000,
            TauntPower = 3000, TauntLockTicks = 30, VulnerableToWeapon = WeaponType.AnyBlunt, WeaponVulnerabilityPct = 0.1f,
            BuffKey = "taunting_shout", Rank = 1,
            RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
            Description = "A roar that pulls a whole field onto you — and leaves everything in it softer to bludgeoning. "
                + "Requires a two-handed blunt.",
            Levels =
            [
                //  radius share  mp  price
                Rung(600, 0.1f,  50, (74000, 0)),
                Rung(800, 0.2f,  60, (74000, 0)),
                Rung(600, 0.25f, 70, F4(4, 1)),
                Rung(600, 0.3f,  80, F4(14, 1)),
            ],
        };

        // Price comes as a pair so that a handwritten price and the result of F4 fit the same
        // parameter. A share of 0.25 reads as 25% in the text.
        static SkillLevel Rung(int radius, float share, int mp, (int Sp, int Gold) price) => new()
        {
            AreaRadius = radius, WeaponVulnerabilityPct = share, MpCost = mp, SpCost = price.Sp, GoldCost = price.Gold,
            Description = $"Provokes everything within {radius} for 30s and leaves it taking {share * 100:0}% more damage "
                + "from blunt weapons.",
        };
    }

    /// <summary>
    /// The two tables are joined third class first, the order in which RaceShout reads them.
    /// </summary>
    internal static SkillDef ShatteringShoutDef() => RaceShout(ShatteringShout, "Shattering Shout", SkillEffect.DebuffDef,
        "A shout that opens armour: every guard in the ring fails for 15s.",
        [.. DefenceCut, .. DefenceCut4],
        share => [new(SkillEffect.DebuffDef, share)], "P.Def");

    internal static SkillDef BreakingShoutDef() => RaceShout(BreakingShout, "Breaking Shout", SkillEffect.DebuffAtk,
        "A shout that breaks the swing: everything in the ring hits softer for 15s.",
        [.. AttackCut, .. AttackCut4],
        share => [new(SkillEffect.DebuffAtk, share)], "P.Atk and M.Atk");

    /// <summary>
    /// One share feeds all three slowdowns, so they cannot be tuned apart here.
    /// </summary>
    internal static SkillDef CripplingShoutDef() => RaceShout(CripplingShout, "Crippling Shout",
        SkillEffect.Slow | SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed,
        "A shout that takes the legs: everything in the ring moves, swings and casts slower.",
        [.. SpeedCut, .. SpeedCut4],
        WarriorStrikes.SlowEverything, "attack, cast and move speed");

    // Shares holds how strong the debuff is, rung by rung through both classes.
    private static SkillDef RaceShout(
        string id, string name, SkillEffect effect, string description, float[] shares,
        Func<float, EffectMagnitude[]> magnitudes, string what)
    {
        // Marks where the fourth class begins in shares. The third-class part must have exactly
        // this many entries, or every later rung would read the wrong strength; eight more must
        // follow it.
        var thirdRungs = Warrior3rdLevels.Length;
        // Casting without a rung's values gives the first strength, shares[0]. The id doubles as
        // BuffKey, so each of the three shouts leaves a debuff under its own key. Learning one
        // replaces Smash.
        return new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Debuff, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200,
            DebuffSchool = DebuffSchool.Physical, DebuffLandMod = 1.5f,
            MpCost = 36, CastTicks = 10, CooldownTicks = 100, DurationTicks = 150, SpCost = 28000,
            Magnitudes = magnitudes(shares[0]),
            BuffKey = id, Rank = 1,
            Replaces = [Smash],
            RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
            Description = description,
            Levels =
            [
                .. Rungs(thirdRungs, i => Rung(shares[i], StrikeMp[i], RogueSp[i], gold: 0)),
                .. F4Rungs(8, 2, (i, sp, gold) => Rung(shares[thirdRungs + i], EightRungMp4[i], sp, gold)),
            ],
        };

        // Not static, unlike the other Rung functions here, because it uses the magnitudes
        // function and the wording passed to RaceShout.
        SkillLevel Rung(float share, int mp, int sp, int gold) => new()
        {
            Magnitudes = magnitudes(share), MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Cuts the {what} of everything within 200 by {share * 100:0}% for 15s.",
        };
    }
}
