/*
 * Turns a few arguments into complete SkillDef values, so that skills of one shape get the same
 * category and timing. Potion, Scroll and DashPotion fix the timing and go through ConsumableBuff;
 * TrainingPassive and BalancePassive go through LeveledPassive, which makes one level of each
 * payload. A wrapper knows its child only by id, so the child has to be defined on its own,
 * usually with SingleBuff. Nothing is stored between calls: each call builds a new definition.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The shapes that many skills share. A consumable has two layers: the wrapper that an item casts carries
// the timing and names one child, the buff itself, which carries the key, the rank and the magnitude.
internal static class CommonBuilders
{
    /// <summary>
    /// Fifteen seconds at ten ticks a second. DashPotion writes the 15 into its text by hand, so
    /// change both together.
    /// </summary>
    private const int DashPotionTicks = 150;

    /// <summary>
    /// The family becomes the BuffKey, under which ranks compete. No duration is set here, because
    /// the wrapper brings it.
    /// </summary>
    internal static SkillDef SingleBuff(
        string id, string name, string family, int rank, SkillEffect effect, EffectMagnitude mag, string desc, bool counts = true) =>
        new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Buff, BuffKey = family, Rank = rank,
            Magnitudes = [mag], Description = desc, CountsTowardBuffLimit = counts,
        };

    /// <summary>
    /// Sets no magnitude, key or rank: a change of strength belongs in the child, a change of
    /// timing here.
    /// </summary>
    internal static SkillDef ConsumableBuff(
        string id, string name, string child, SkillEffect effect, int durationTicks, int castTicks, int cooldownTicks, string desc) =>
        new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, TargetMode = TargetMode.SelfOnly,
            CastTicks = castTicks, CooldownTicks = cooldownTicks, DurationTicks = durationTicks,
            ChildBuffs = [child], Description = desc,
        };

    /// <summary>
    /// The 20 minutes are plain text while the duration comes from PotionBuffTicks, so the two must
    /// change together.
    /// </summary>
    internal static SkillDef Potion(string id, string name, string child, SkillEffect effect, string what) =>
        ConsumableBuff(id, name, child, effect, PotionBuffTicks, castTicks: 0, cooldownTicks: 10, $"{what} for 20 minutes.");

    /// <summary>
    /// Differs from a potion by a cast of one second and by its duration; the hour in the text must
    /// match ScrollBuffTicks.
    /// </summary>
    internal static SkillDef Scroll(string id, string name, string child, SkillEffect effect, string what) =>
        ConsumableBuff(id, name, child, effect, ScrollBuffTicks, castTicks: 10, cooldownTicks: 10, $"{what} for 1 hour.");

    /// <summary>
    /// The move argument only fills the text; the real bonus is the child's magnitude and must be
    /// given the same number. The cooldown of 900 ticks is 90 seconds, six times the effect.
    /// </summary>
    internal static SkillDef DashPotion(string id, string name, string child, int move) =>
        ConsumableBuff(id, name, child, SkillEffect.BuffMoveSpeed, DashPotionTicks, castTicks: 0, cooldownTicks: 900,
            $"+{move} Move Speed for 15 seconds.");

    /// <summary>A passive with one level per payload.</summary>
    internal static SkillDef LeveledPassive(string id, string name, BaseClass cls, string desc, PassiveEffect[] perLevel) =>
        new(id, name, cls, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 0, Description = desc,
            Levels = Rungs(perLevel.Length, i => new() { Passive = perLevel[i] }),
        };

    /// <summary>
    /// castSpeedFlat reaches the levels only when magic is true, the same amount on each; the
    /// physical kind ignores it.
    /// </summary>
    internal static SkillDef TrainingPassive(string id, string name, BaseClass cls, bool magic, float castSpeedFlat, string desc)
    {
        float[] gains = [0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 1];

        // Spells grow with the root of magic attack, so the same gain in damage takes another figure.
        return LeveledPassive(id, name, cls, desc, Array.ConvertAll(gains, gain => magic
            ? new PassiveEffect { MagAtkPct = MathF.Sqrt(1 + gain) - 1, CastSpeedFlat = castSpeedFlat }
            : new PassiveEffect { PhysAtkPct = gain }));
    }

    /// <summary>
    /// One default payload still makes one level, so the skill has a rung to carry later tuning.
    /// </summary>
    internal static SkillDef BalancePassive(string id, string name, BaseClass cls) =>
        LeveledPassive(id, name, cls, "Class balance. Reserved for tuning — currently no effect.", [default]);

    /// <summary>Three rungs that are strong against physical debuffs, then three against magical ones.</summary>
    internal static SkillLevel[] BacklashRungs()
    {
        // Order fixes the level numbers. From the third rung to the fourth the focus flips: the
        // physical chance drops from 0.3 to 0.05, the magical one goes from 0.15 to 0.1, and
        // prices start again.
        return
        [
            //            SP         gold  strong weak
            Physical(  6_500_000,       1_000, 0.1f, 0.05f),
            Physical(150_000_000,  10_000_000, 0.2f, 0.1f),
            Physical(500_000_000, 100_000_000, 0.3f, 0.15f),
            Magical(   6_500_000,       1_000, 0.1f, 0.05f),
            Magical( 150_000_000,  10_000_000, 0.2f, 0.1f),
            Magical( 500_000_000, 100_000_000, 0.3f, 0.15f),
        ];

        // The text is built from the same fractions as the payload, so they can't drift apart:
        // 0.05 shows as 5%. The format rounds to whole percents.
        static SkillLevel Physical(int sp, int gold, float strong, float weak) => new()
        {
            SpCost = sp, GoldCost = gold,
            Passive = new PassiveEffect { DebuffReflectPhysChance = strong, DebuffReflectMagicChance = weak },
            Description = $"{strong * 100:0}% chance a CON debuff and {weak * 100:0}% chance an SPT debuff cast at you lands on its caster instead.",
        };

        // Takes its arguments in the same order as Physical but swaps the two fields, so strong
        // now guards against SPT debuffs.
        static SkillLevel Magical(int sp, int gold, float strong, float weak) => new()
        {
            SpCost = sp, GoldCost = gold,
            Passive = new PassiveEffect { DebuffReflectPhysChance = weak, DebuffReflectMagicChance = strong },
            Description = $"{strong * 100:0}% chance an SPT debuff and {weak * 100:0}% chance a CON debuff cast at you lands on its caster instead.",
        };
    }
}
