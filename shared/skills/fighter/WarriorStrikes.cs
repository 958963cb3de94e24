/*
 * Builds six two-handed sword strikes, each from its own method. All of them end in WarriorStrike,
 * which lays the third class rungs and then the fourth class rungs in one ladder; the three
 * slashes reach it through Slash, which fixes what they share. Effects and texts arrive as
 * functions of the rung's place in the whole ladder, so a table of debuff shares has to run
 * through both classes without a gap.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Strikes with a two-handed sword that no shield stops. The slashes leave a debuff behind.
internal static class WarriorStrikes
{
    /// <summary>
    /// Fifteen rungs, shared by the three slashes, which differ only in their debuff and texts.
    /// </summary>
    private static readonly int[] SlashPower =
        [750, 1000, 1250, 1500, 1750, 2000, 2250, 2500, 2750, 3000, 3250, 3500, 3750, 4000, 4250];
    private static readonly int[] DemonicSmashPower =
        [3000, 3900, 4800, 5700, 6300, 7200, 8100, 9000, 9900, 10800, 11700, 12300, 13200, 14100, 15000];
    /// <summary>
    /// The debuff stops growing in the fourth class: only power, mana and price still change from
    /// rung to rung.
    /// </summary>
    private static readonly float[] DefenceCut4 = Flat15(0.25f);
    private static readonly float[] AttackCut4 = Flat15(0.12f);
    private static readonly float[] SpeedCut4 = Flat15(0.23f);
    private static readonly int[] DemonicSmashPower4 =
        [15600, 16200, 16800, 17400, 18000, 18600, 19200, 19800, 20400, 21000, 21600, 22200, 22800, 23400, 24000];

    /// <summary>
    /// Fifteen copies, one for each fourth class rung. A longer SlashPower4 would run past the end
    /// of the joined shares.
    /// </summary>
    private static float[] Flat15(float v) => [v, v, v, v, v, v, v, v, v, v, v, v, v, v, v];

    /// <summary>
    /// The joined shares are read by ladder index. SlashPower has 15 entries, so the first fourth
    /// class rung is index 15, and DefenceCut must hold exactly 15 for that to land on
    /// DefenceCut4[0], which is 25%.
    /// </summary>
    internal static SkillDef WarriorHumanSlashDef() => Slash(WarriorHumanSlash, SkillEffect.DebuffDef,
        "A slash that opens armour: the target's guard fails it for 15s.",
        [.. DefenceCut, .. DefenceCut4],
        share => [new(SkillEffect.DebuffDef, share)],
        share => $"cuts its P.Def by {share * 100:0}%");

    /// <summary>
    /// One DebuffAtk share covers both P.Atk and M.Atk, as the rung text says.
    /// </summary>
    internal static SkillDef WarriorDemonSlashDef() => Slash(WarriorDemonSlash, SkillEffect.DebuffAtk,
        "A slash that unmakes: the target's blows and its spells both weaken for 15s.",
        [.. AttackCut, .. AttackCut4],
        share => [new(SkillEffect.DebuffAtk, share)],
        share => $"cuts its P.Atk and M.Atk by {share * 100:0}%");

    /// <summary>
    /// SlowEverything gives one magnitude for each of the three flags, all with the same share.
    /// </summary>
    internal static SkillDef WarriorElfSlashDef() => Slash(WarriorElfSlash,
        SkillEffect.Slow | SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed,
        "A slash that drags: the target swings, casts and walks slower for 15s.",
        [.. SpeedCut, .. SpeedCut4],
        SlowEverything,
        share => $"cuts its attack, cast and move speed by {share * 100:0}%");

    /// <summary>
    /// A stun has no strength to scale, so the magnitudes stay empty and only the duration counts:
    /// 50 ticks are the 5s of the text, which is typed by hand.
    /// </summary>
    internal static SkillDef SwordShockDef() => WarriorStrike(SwordShock, "Sword Shock", SkillEffect.Stun,
        "A blow to the head: the target drops where it stands.",
        castTicks: 10, cooldownTicks: 50, range: 40, durationTicks: 50, landMod: 1,
        third: (DoublePower, StrikeMp, RogueSp),
        fourth: (DoublePower4, StrikeMp4, Step: 1),
        _ => [], _ => " and stuns it for 5s");

    /// <summary>
    /// With no rider there is no debuff: duration is 0 and the functions return nothing to add.
    /// </summary>
    internal static SkillDef DemonicSmashDef() => WarriorStrike(DemonicSmash, "Demonic Smash", SkillEffect.None,
        "Everything you have, in one swing.",
        castTicks: 20, cooldownTicks: 50, range: 40, durationTicks: 0, landMod: 1,
        third: (DemonicSmashPower, StrikeMp, RogueSp),
        fourth: (DemonicSmashPower4, HeavyMp4, Step: 1),
        _ => [], _ => "");

    /// <summary>
    /// Takes its power and mana from the Focused Blast tables, so both skills have the same eight
    /// plus eight rungs.
    /// </summary>
    internal static SkillDef SwordBlastDef() => WarriorStrike(SwordBlast, "Sword Blast", SkillEffect.None,
        "A stroke thrown far further than a sword should reach.",
        castTicks: 20, cooldownTicks: 30, range: 600, durationTicks: 0, landMod: 1,
        third: (WarriorFocusSkills.BlastPower, WarriorFocusSkills.BlastMp, EightRungSp),
        fourth: (WarriorFocusSkills.BlastPower4, EightRungMp4, Step: 2),
        _ => [], _ => "");

    // Shares holds how strong the debuff is, rung by rung through both classes.
    private static SkillDef Slash(
        string id, SkillEffect rider, string description, float[] shares,
        Func<float, EffectMagnitude[]> magnitudes, Func<float, string> what) =>
        WarriorStrike(id, "Slash", rider, description,
            castTicks: 10, cooldownTicks: 30, range: 40, durationTicks: 150, landMod: 0.7f,
            third: (SlashPower, StrikeMp, RogueSp),
            fourth: (SlashPower4, StrikeMp4, Step: 1),
            rung => magnitudes(shares[rung]), rung => $" {what(shares[rung])} for 15s") with
        {
            Replaces = [Smash],
        };

    // Magnitudes and what take the rung's place in the whole ladder.
    private static SkillDef WarriorStrike(
        string id, string name, SkillEffect rider, string description,
        int castTicks, int cooldownTicks, float range, int durationTicks, float landMod,
        (int[] Power, int[] Mp, int[] Sp) third, (int[] Power, int[] Mp, int Step) fourth,
        Func<int, EffectMagnitude[]> magnitudes, Func<int, string> what)
    {
        // The rider decides whether the strike has a debuff side at all: with None, the school is
        // None, the key null and the rank 0.
        var hasRider = rider != SkillEffect.None;
        // Offset of the fourth class rungs in the ladder; their own index starts again at 0.
        var thirdRungs = third.Power.Length;
        // Mana, power, SP and magnitudes on the skill repeat rung 0. The debuff's key is the skill
        // id, so each slash has a key of its own although all three are named Slash.
        return new(id, name, BaseClass.Fighter, SkillEffect.PhysicalDamage | rider)
        {
            DebuffSchool = hasRider ? DebuffSchool.Physical : DebuffSchool.None, DebuffLandMod = landMod,
            BlockAccuracy = 1, CanDouble = true,
            MpCost = third.Mp[0], CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = range, Power = third.Power[0],
            DurationTicks = durationTicks, SpCost = third.Sp[0],
            Magnitudes = magnitudes(0),
            BuffKey = hasRider ? id : null, Rank = hasRider ? 1 : 0,
            RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
            Description = description,
            Levels =
            [
                .. Rungs(thirdRungs, i => Rung(i, third.Power[i], third.Mp[i], third.Sp[i], gold: 0)),
                .. F4Rungs(fourth.Power.Length, fourth.Step, (i, sp, gold) =>
                    Rung(thirdRungs + i, fourth.Power[i], fourth.Mp[i], sp, gold)),
            ],
        };

        // Here rung is the place in the whole ladder and feeds the two functions, while power and
        // mana were already picked from the class's own arrays. N0 groups the digits by the
        // current culture.
        SkillLevel Rung(int rung, int power, int mp, int sp, int gold) => new()
        {
            Power = power, Magnitudes = magnitudes(rung), MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Strikes for power {power:N0}{what(rung)}. Cannot be blocked, can double.",
        };
    }

    internal static EffectMagnitude[] SlowEverything(float share) =>
        [new(SkillEffect.Slow, share), new(SkillEffect.DebuffAtkSpeed, share), new(SkillEffect.DebuffCastSpeed, share)];
}
