/*
 * Classifies skills as physical, contested or hostile and computes their rank, reach, cast time,
 * fail chance, damage and healing. All methods are pure: results depend only on the arguments and
 * the constants here, so calls need no order. The hostility checks build on one another, from
 * contested debuffs up to a scan of stack levels, and AdjustedCastTicks builds on CastModifier.
 */
namespace Game.Shared;

/// <summary>How skills are classified, and the small formulas of casting, range, damage and healing.</summary>
public static class SkillMath
{
    public const float InitialMpFraction = 0.2f;
    public const int CastBaselineWit = 25;
    public const float CastPercentPerWit = 0.012f;
    public const float HealK = 15;
    public const float CritMultiplierSkills = 2;

    private const float RangedFrom = 300;

    public static bool IsPhysical(SkillDef def) =>
        def.Category == SkillCategory.Physical || def.DebuffSchool == DebuffSchool.Physical || def.PhysicalCast;

    public static bool PacedByAttackSpeed(SkillDef def) => IsPhysical(def);

    public static bool IsContestedDebuff(SkillDef def, SkillEffect effect) =>
        (effect & SkillEffect.ContestCc) != 0
        || def.DebuffSchool != DebuffSchool.None
        || def.Charms || def.Pulls || def.SilencePhysical || def.SilenceMagical;

    /// <summary>
    /// The effect is passed apart from the definition so that a stack level's own effect can be
    /// tested against the same skill.
    /// </summary>
    public static bool IsHostile(SkillDef def, SkillEffect effect) =>
        (effect & SkillEffect.AnyDebuff) != 0 || IsContestedDebuff(def, effect) || def.Category == SkillCategory.Debuff;

    /// <summary>Also true when only a higher stack of the effect does harm.</summary>
    public static bool IsHostile(SkillDef def)
    {
        if (IsHostile(def, def.Effect))
            return true;
        // Levels count from 1, and those without a stack entry are skipped.
        for (var i = 1; i <= (def.Levels?.Length ?? 0); i++)
            if (def.StackLevelAt(i) is { } stack && IsHostile(def, stack.Effect))
                return true;
        return false;
    }

    /// <summary>The rank of the effect under its key. It rises with the level, unless the skill says otherwise or is made of parts.</summary>
    public static int RankAt(SkillDef def, int level)
    {
        if (def.AuthoredRankAt(level) is > 0 and var authored)
            return authored;
        // With Rank 0 and several levels, level 3 gives 1 + 3 - 1 = 3; a flat, single-level or
        // child-buff skill keeps Rank as it is, even 0.
        var rises = !def.FlatRank && def.MaxLevel > 1 && def.ChildBuffsAt(level) is not { Length: > 0 };
        return rises ? Math.Max(1, def.Rank) + level - 1 : def.Rank;
    }

    public static int InitialMpOf(int totalMp) => (int)(totalMp * InitialMpFraction);

    public static int RangeTier(int level) => level switch
    {
        <= 20 => 1,
        <= 40 => 2,
        _ => 3,
    };

    public static float EffectiveRange(SkillDef def, Archetype? archetype, float basicAttackRange) =>
        EffectiveRange(def, archetype, basicAttackRange, level: 1);

    /// <summary>Ranged physical skills of rogues and archers reach as far as the character's level allows.</summary>
    public static float EffectiveRange(
        SkillDef def, Archetype? archetype, float basicAttackRange, int level, int skillLevel = 1)
    {
        var range = def.RangeAt(Math.Max(1, skillLevel));
        if (range <= 0)
            return basicAttackRange;

        // The tier replaces the authored range and may shorten it: an archer's 400 becomes 350 at
        // level 20 and 600 at level 21.
        var growsWithLevel = range >= RangedFrom
            && def.Effect.HasFlag(SkillEffect.PhysicalDamage)
            && archetype is Archetype.Rogue or Archetype.Archer;
        if (!growsWithLevel)
            return range;
        return RangeTier(level) switch
        {
            1 => 350,
            2 => 600,
            _ => 900,
        };
    }

    /// <summary>Positive values lengthen cast times, negative ones shorten them.</summary>
    public static float CastModifier(int wit) => Math.Clamp((CastBaselineWit - wit) * CastPercentPerWit, -0.5f, 0.5f);

    /// <summary>
    /// Wit 35 gives a modifier of -0.12, so 20 ticks become 17.6, rounded to 18. The result is at
    /// least 2, even for a base of 0.
    /// </summary>
    public static int AdjustedCastTicks(int baseTicks, int wit) =>
        Math.Max(2, (int)MathF.Round((1 + CastModifier(wit)) * baseTicks));

    /// <summary>
    /// Equal levels give 3%, a target ten levels higher 23%; the clamp keeps the chance between 1%
    /// and 80%.
    /// </summary>
    public static float SpellFailChance(int casterLevel, int targetLevel) =>
        Math.Clamp((targetLevel - casterLevel) * 0.02f + 0.03f, 0.01f, 0.8f);

    /// <summary>
    /// Attack counts twice: power 50, attack 30 and defence 100 give 50 + (60 - 100) = 10. Heavy
    /// defence can eat into power, but at least 1 remains.
    /// </summary>
    public static int PhysicalSkillDamage(int power, float effAttack, float effDefence) =>
        Math.Max(1, power + (int)(effAttack + effAttack - effDefence));

    public static int MagicSkillDamage(int power, float effAttack, int wit, float effDefence) =>
        Math.Max(1, power + (int)(2 * wit + effAttack + -0.5f * effDefence));

    /// <summary>
    /// A skill power below 1 heals nothing, whatever the flat bonus; otherwise the fraction is cut
    /// off and at least 1 is healed.
    /// </summary>
    public static int HealAmount(int skillPower, int healPowerFlat, float healPowerMod) =>
        skillPower < 1 ? 0 : Math.Max(1, (int)((skillPower + healPowerFlat) * healPowerMod));
}
