/*
 * Builds the warrior's single-target strikes with a two-handed sword: three slashes that each
 * leave a debuff, a stun, a heavy blow and a long-range stroke. Every one ends in WarriorStrike,
 * which joins a third-class and a fourth-class ladder and writes the text of each rung. The
 * slashes pass through Slash first, which fixes their common timing and turns a list of strengths
 * into the two functions WarriorStrike wants. Those functions receive the rung's place in the
 * whole ladder, not its place within a class.
 */
namespace Game.Shared;

// Strikes with a two-handed sword that no shield stops. The slashes leave a debuff behind.
public static partial class SkillCatalog
{
    /// <summary>
    /// The strengths of both classes are joined in order, third class first, because Slash looks
    /// them up by the rung's place in the whole ladder.
    /// </summary>
    private static SkillDef WarriorHumanSlashDef() => Slash(WarriorHumanSlash, SkillEffect.DebuffDef,
        "A slash that opens armour: the target's guard fails it for 15s.",
        [..W3HumanSlashDef, ..W4HumanSlashDef],
        share => [new(SkillEffect.DebuffDef, share)],
        share => $"cuts its P.Def by {share * 100:0}%");

    private static SkillDef WarriorDemonSlashDef() => Slash(WarriorDemonSlash, SkillEffect.DebuffAtk,
        "A slash that unmakes: the target's blows and its spells both weaken for 15s.",
        [..W3DemonSlashAtk, ..W4DemonSlashAtk],
        share => [new(SkillEffect.DebuffAtk, share)],
        share => $"cuts its P.Atk and M.Atk by {share * 100:0}%");

    private static SkillDef WarriorElfSlashDef() => Slash(WarriorElfSlash,
        SkillEffect.Slow | SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed,
        "A slash that drags: the target swings, casts and walks slower for 15s.",
        [..W3ElfSlashSpeed, ..W4ElfSlashSpeed],
        SlowEverything,
        share => $"cuts its attack, cast and move speed by {share * 100:0}%");

    /// <summary>
    /// A stun has no strength to state, so the magnitudes stay empty and only the flag and the 50
    /// ticks of duration describe it. The added text starts with its own space because it is glued
    /// straight onto the power.
    /// </summary>
    private static SkillDef SwordShockDef() => WarriorStrike(SwordShock, "Sword Shock", SkillEffect.Stun,
        "A blow to the head: the target drops where it stands.",
        castTicks: 10, cooldownTicks: 50, range: 40, durationTicks: 50, landMod: 1,
        third: (W3SwordShockPower, W3ActiveMp, Warrior3rdSp),
        fourth: (W4SwordShockPower, W4SlashMp, Step: 1),
        _ => [], _ => " and stuns it for 5s");

    /// <summary>
    /// Without a rider there is no debuff to time, hence a duration of 0, no magnitudes and no
    /// added text.
    /// </summary>
    private static SkillDef DemonicSmashDef() => WarriorStrike(DemonicSmash, "Demonic Smash", SkillEffect.None,
        "Everything you have, in one swing.",
        castTicks: 20, cooldownTicks: 50, range: 40, durationTicks: 0, landMod: 1,
        third: (W3DemonicSmashPower, W3ActiveMp, Warrior3rdSp),
        fourth: (W4DemonicSmashPower, W4HeavyMp, Step: 1),
        _ => [], _ => "");

    /// <summary>
    /// Stands apart from the other strikes in reach, 600 against 40, and takes its prices as well
    /// as its power and MP from the Focused Blast tables. Its fourth-class rungs also use a step of
    /// 2 where the others use 1.
    /// </summary>
    private static SkillDef SwordBlastDef() => WarriorStrike(SwordBlast, "Sword Blast", SkillEffect.None,
        "A stroke thrown far further than a sword should reach.",
        castTicks: 20, cooldownTicks: 30, range: 600, durationTicks: 0, landMod: 1,
        third: (FocusedBlastPower, FocusedBlastMp, FocusedBlastSp),
        fourth: (W4FocusedBlastPower, W4FocusedBlastMp, Step: 2),
        _ => [], _ => "");

    // Shares holds how strong the debuff is, rung by rung through both classes.
    private static SkillDef Slash(
        string id, SkillEffect rider, string description, float[] shares,
        Func<float, EffectMagnitude[]> magnitudes, Func<float, string> what) =>
        WarriorStrike(id, "Slash", rider, description,
            castTicks: 10, cooldownTicks: 30, range: 40, durationTicks: 150, landMod: 0.7f,
            third: (W3SlashPower, W3ActiveMp, Warrior3rdSp),
            fourth: (W4SlashPower, W4SlashMp, Step: 1),
            rung => magnitudes(shares[rung]), rung => $" {what(shares[rung])} for 15s") with { Replaces = [Smash] };

    // Magnitudes and what take the rung's place in the whole ladder.
    private static SkillDef WarriorStrike(
        string id, string name, SkillEffect rider, string description,
        int castTicks, int cooldownTicks, float range, int durationTicks, float landMod,
        (int[] Power, int[] Mp, int[] Sp) third, (int[] Power, int[] Mp, int Step) fourth,
        Func<int, EffectMagnitude[]> magnitudes, Func<int, string> what)
    {
        // Decides whether the strike leaves a debuff. Without one, the school is None, BuffKey is
        // null and Rank is 0, so a plain blow carries no buff identity.
        var hasRider = rider != SkillEffect.None;
        // The power tables set the number of rungs in each class; the MP and SP tables beside them
        // must be at least as long. This count is also the offset of the fourth class: after 15
        // third-class rungs, its first rung would be place 15.
        var thirdRungs = third.Power.Length;
        // Price, power and magnitudes on the skill itself are those of the first rung, so all
        // third-class tables need at least one entry.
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
                ..Rungs(thirdRungs, i => Rung(i, third.Power[i], third.Mp[i], third.Sp[i], gold: 0)),
                ..F4Rungs(fourth.Power.Length, fourth.Step, (i, sp, gold) =>
                    Rung(thirdRungs + i, fourth.Power[i], fourth.Mp[i], sp, gold)),
            ],
        };

        // Takes both the place in the ladder, for magnitudes and text, and the values already
        // looked up, because the two classes read them from different tables.
        SkillLevel Rung(int rung, int power, int mp, int sp, int gold) => new()
        {
            Power = power, Magnitudes = magnitudes(rung), MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Strikes for power {power:N0}{what(rung)}. Cannot be blocked, can double.",
        };
    }

    /// <summary>
    /// The same share goes to movement, attack speed and cast speed, which is why one percentage in
    /// the text can speak for all three.
    /// </summary>
    private static EffectMagnitude[] SlowEverything(float share) =>
        [new(SkillEffect.Slow, share), new(SkillEffect.DebuffAtkSpeed, share), new(SkillEffect.DebuffCastSpeed, share)];
}
