/*
 * Builds the skill definitions that monsters and bosses cast. The two ordinary caster spells take
 * their levels from MobSpellRungs, one level per row in table order, so a row's position is its
 * skill level. The three boss skills are fixed definitions without levels. All hands the whole set
 * over as one array.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What caster monsters and bosses cast.
internal static class MobSpellSkills
{
    // From which level of the monster a rung of its two spells holds.
    internal static readonly (int MobLevel, int NukePower, int NukeMp, int BoltPower, int BoltMp)[] MobSpellRungs =
    [
        (10,  18,  7,  7,  5),
        (16,  27, 10,  9,  5),
        (22,  36, 12, 11,  6),
        (28,  45, 15, 13,  6),
        (34,  54, 18, 15,  7),
        (40,  62, 20, 17,  7),
        (46,  71, 23, 19,  7),
        (52,  80, 25, 22,  8),
        (58,  89, 28, 24,  8),
        (64,  98, 31, 26,  9),
        (70, 107, 33, 28,  9),
        (76, 116, 36, 30,  9),
        (85, 129, 40, 33, 10),
    ];

    /// <summary>
    /// A definition reaches callers only through this list, so a new builder method has to be added
    /// here too.
    /// </summary>
    internal static SkillDef[] All() =>
        [MobNukeSkillDef(), MobBoltSkillDef(), DevastatingSlamDef(), ThornNovaDef(), WordOfUnmakingDef()];

    /// <summary>
    /// Row n of the table becomes level n: a monster of 30 falls in the row from 28, the fourth, so
    /// level 4 with power 45 for 15 MP. Power 18 and MpCost 7 on the skill itself repeat the first
    /// row; keep them equal when that row changes.
    /// </summary>
    private static SkillDef MobNukeSkillDef() => new(MobNukeSkill, "Arcane Blast", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 7, CastTicks = 40, CooldownTicks = 10, Range = 600, Power = 18, SpCost = 0,
        Description = "A caster mob's long-range nuke.",
        Levels = [.. MobSpellRungs.Select(rung => new SkillLevel { Power = rung.NukePower, MpCost = rung.NukeMp, SpCost = 0 })],
    };

    /// <summary>
    /// Uses the bolt columns of the same rows, so inserting a row shifts the levels of both spells
    /// together. Its own Power 7 and MpCost 5 again mirror the first row.
    /// </summary>
    private static SkillDef MobBoltSkillDef() => new(MobBoltSkill, "Arcane Jab", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 5, CastTicks = 15, CooldownTicks = 5, Range = 150, Power = 7, SpCost = 0,
        Description = "A caster mob's short-range magic jab.",
        Levels = [.. MobSpellRungs.Select(rung => new SkillLevel { Power = rung.BoltPower, MpCost = rung.BoltMp, SpCost = 0 })],
    };

    /// <summary>
    /// DurationTicks is the stun's length: 20 ticks are 2 seconds, as 36000 ticks make an hour.
    /// </summary>
    private static SkillDef DevastatingSlamDef() =>
        new(DevastatingSlam, "Devastating Slam", BaseClass.Fighter, SkillEffect.PhysicalDamage | SkillEffect.Stun)
        {
            TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 250, DebuffSchool = DebuffSchool.Physical,
            CastTicks = 30, CooldownTicks = 120, DurationTicks = 20, Power = 60, SpCost = 0,
            Description = "A boss's ground slam — heavy damage and a brief stun to all nearby foes.",
        };

    private static SkillDef ThornNovaDef() => new(ThornNova, "Thorn Nova", BaseClass.Mage, SkillEffect.MagicDamage | SkillEffect.Slow)
    {
        Category = SkillCategory.Magic,
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 300, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 25, CooldownTicks = 200, DurationTicks = 60, Power = 90, SpCost = 0,
        Magnitudes = [new(SkillEffect.Slow, 0.4f)],
        Description = "A boss's storm of thorns — magic damage and a slow to all nearby foes.",
    };

    /// <summary>
    /// Its effect is None because the two silence flags do the work. At 150 ticks of silence to 450
    /// of cooldown, it covers at most a third of a single boss's fight.
    /// </summary>
    private static SkillDef WordOfUnmakingDef() => new(WordOfUnmaking, "Word of Unmaking", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Debuff,
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 500, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 30, CooldownTicks = 450, DurationTicks = 150, SpCost = 0,
        SilencePhysical = true, SilenceMagical = true,
        BuffKey = WordOfUnmaking, Rank = 1,
        Description = "A boss's word of unmaking — every skill fails for all nearby foes.",
    };
}
