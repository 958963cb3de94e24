/*
 * Defines the two debuffs of a raid boss's judgment, a stun that freezes HP and a mark with no
 * effect of its own, both built by Judgment.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The petrification that a raid boss lays on a meddler, and the mark it leaves.
internal static class BossJudgmentSkills
{
    internal static SkillDef[] All() =>
    [
        Judgment(BossJudgmentSkill, SkillEffect.Stun, rung: 1,
            "Petrified by a raid boss you had no business touching. You cannot act, and nothing can damage or heal you. "
                + "Nothing removes this.") with { FreezesHp = true },
        Judgment(BossJudgmentMarkSkill, SkillEffect.None, rung: 2,
            "A raid boss remembers you. Interfere again before this fades and the next petrifaction is far longer. "
                + "Nothing removes this."),
    ];

    /// <summary>
    /// Both debuffs share one BuffKey and rank 1; the rung sets the duration, through
    /// BossJudgment.Ticks. Neither can be cancelled, and neither counts toward the buff limit.
    /// </summary>
    private static SkillDef Judgment(string id, SkillEffect effect, int rung, string description) =>
        new(id, "Boss's Judgment", BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Debuff, BuffRow = BuffRow.Debuff,
            Cancellable = false, FixedCooldown = true, CountsTowardBuffLimit = false,
            DurationTicks = BossJudgment.Ticks(rung), BuffKey = BossJudgmentKey, Rank = 1,
            Description = description,
        };
}
