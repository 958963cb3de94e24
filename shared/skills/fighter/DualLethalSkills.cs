/*
 * Builds the rogue's racial skills: three versions of a jump to the target and three buffs that
 * raise blow rate, critical damage or both. Each version is a thin call into PhantomJump or
 * LethalBuff, which hold the common costs, times and ranks, so a change there reaches all three
 * races. The methods are internal and return fresh definitions; Dual3rdSkills calls them to fill
 * its own list.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What differs by race: a jump to the target and a buff that makes blows deadlier.
internal static class DualLethalSkills
{
    internal static SkillDef PhantomJumpHumanDef() => PhantomJump(PhantomJumpHuman, SkillEffect.Stun, DebuffSchool.Physical,
        "Closes the distance in a blink and puts the target out cold for 3s.",
        slow: 0, "renders it unconscious");

    /// <summary>
    /// The slow is the share taken away, so 0.75 leaves the quarter pace of the text. Charms is set
    /// on a copy afterwards, as PhantomJump has no parameter for it.
    /// </summary>
    internal static SkillDef PhantomJumpElfDef() => PhantomJump(PhantomJumpElf, SkillEffect.Slow, DebuffSchool.Magical,
        "Closes the distance in a blink; the target follows you helplessly, at a quarter pace.",
        slow: 0.75f, "charms it and cuts its movement by 75%") with
    {
        Charms = true,
    };

    internal static SkillDef PhantomJumpDemonDef() => PhantomJump(PhantomJumpDemon, SkillEffect.Slow | SkillEffect.Fear,
        DebuffSchool.Physical,
        "Closes the distance in a blink and leaves the target fleeing, barely able to move.",
        slow: 0.9f, "terrifies it and cuts its movement by 90%");

    /// <summary>
    /// The rider is what the target suffers, and Blink is added to it for the jump itself. The
    /// school also settles PhysicalCast: physical for human and demon, not for the elf. The id
    /// serves as buff key, so each race's version has its own.
    /// </summary>
    private static SkillDef PhantomJump(
        string id, SkillEffect rider, DebuffSchool school, string description, float slow, string what)
    {
        // A slow of zero gives an empty list and not a magnitude of zero, so the human stun
        // carries no slow entry. The definition and its three rungs share this one array.
        EffectMagnitude[] magnitudes = slow > 0 ? [new(SkillEffect.Slow, slow)] : [];
        return new(id, "Phantom Jump", BaseClass.Fighter, rider | SkillEffect.Blink)
        {
            Category = SkillCategory.Debuff, DebuffSchool = school, PhysicalCast = school == DebuffSchool.Physical,
            MpCost = 90, CastTicks = 5, CooldownTicks = 200, Range = 450, DurationTicks = 30, SpCost = 74000,
            Magnitudes = magnitudes,
            BuffKey = id, Rank = 1,
            Description = description,
            Levels = [Rung(450, 90, 74000), Rung(600, 120, 120000), Rung(750, 150, 880000)],
        };

        // Duration is not set per rung: the 3s in the text is the 30 ticks of the definition. Only
        // range, MP and SP grow.
        SkillLevel Rung(int range, int mp, int sp) => new()
        {
            Magnitudes = magnitudes, Range = range, MpCost = mp, SpCost = sp,
            Description = $"Blinks to a target up to {range} away and {what} for 3s.",
        };
    }

    internal static SkillDef LethalFocusDef() => LethalBuff(LethalFocus, "Lethal Focus",
        "Five minutes of cold attention: your blows land more often AND bite deeper. Requires duals.",
        rateShare: 0.5f, damageShare: 0.5f,
        (rate, damage) => $"5 min: blow landing rate ×{rate + 1:0.00} and +{damage * 100:0.#} crit damage.");

    internal static SkillDef LethalPrecisionDef() => LethalBuff(LethalPrecision, "Lethal Precision",
        "Five minutes of elven exactness: when a blow lands it lands ruinously. Requires duals.",
        rateShare: 0, damageShare: 1,
        (_, damage) => $"5 min: +{damage * 100:0.#} crit damage.");

    internal static SkillDef LethalFrenzyDef() => LethalBuff(LethalFrenzy, "Lethal Frenzy",
        "Five minutes of red haste: far more of your blows find the gap. Requires duals.",
        rateShare: 1, damageShare: 0,
        (rate, _) => $"5 min: blow landing rate ×{rate + 1:0.00}.");

    // All three have the same to give, and share it differently between the blow rate and the critical damage.
    private static SkillDef LethalBuff(
        string id, string name, string description, float rateShare, float damageShare, Func<float, float, string> text)
    {
        // Built before the definition, which takes its own magnitudes and blow rate from the first
        // rung and so cannot disagree with it.
        SkillLevel[] levels = [Rung(0.1f, 100, 28000), Rung(0.15f, 125, 120000), Rung(0.2f, 150, 390000)];
        return new(id, name, BaseClass.Fighter, SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 100, CooldownTicks = 900, DurationTicks = 3000, SpCost = 28000,
            Magnitudes = levels[0].Magnitudes, BlowRatePct = levels[0].BlowRatePct,
            BuffKey = id, Rank = 1,
            RequiredWeapon = WeaponType.Dual,
            Description = description,
            Levels = levels,
        };

        SkillLevel Rung(float budget, int mp, int sp)
        {
            // The budget is split by the two shares. Lethal Focus at 0.15 gives 0.15 × 0.5 = 0.075
            // to each side, shown as +7.5 crit damage; Lethal Precision puts the full 0.15 into
            // damage, shown as +15. Lethal Frenzy has no damage share, so its magnitudes stay
            // empty and only BlowRatePct is filled.
            var rate = budget * rateShare;
            var damage = budget * damageShare;
            return new()
            {
                Magnitudes = damage > 0 ? [new(SkillEffect.BuffCritDamage, damage)] : [], BlowRatePct = rate,
                MpCost = mp, SpCost = sp, Description = text(rate, damage),
            };
        }
    }
}
