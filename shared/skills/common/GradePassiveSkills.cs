/*
 * Builds a single passive whose levels follow the equipment grades listed in GradePenalty, so a
 * grade added there gets its rung and text here without further edits.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class GradePassiveSkills
{
    /// <summary>The passive that tells which grade of equipment its owner may wear, one rung a grade.</summary>
    internal static SkillDef[] All()
    {
        // Names and levels are parallel arrays, matched by index; there must be at least one name,
        // because names[0] titles the skill.
        var names = GradePenalty.GradeNames;
        var levels = GradePenalty.GradeLevels;
        return
        [
            new(GradePermission, $"Grade {names[0]}", BaseClass.Fighter, SkillEffect.None)
            {
                Category = SkillCategory.Passive, TargetMode = TargetMode.SelfOnly, SpCost = 0,
                Description = "Which equipment grade you may wear without penalty.",
                Levels = Rungs(names.Length, i => new() { SpCost = 0, Name = $"Grade {names[i]}", Description = Permission(i) }),
            },
        ];

        // The last grade needs its own text, since names[i + 1] would run past the end.
        string Permission(int i) => i == names.Length - 1
            ? $"You may equip {names[i]} grade — the highest there is. Nothing is above you."
            : $"You may equip {names[i]} grade and below. {names[i + 1]} grade opens at level {levels[i + 1]}; "
                + "wearing it sooner costs you stats until you get there.";
    }
}
