using Game.Shared;

namespace Game.Server.Tests;

/// <summary>All that any class can learn.</summary>
internal static class Learnable
{
    private static readonly SkillDef[] All =
    [
        .. (from third in ThirdClassCatalog.All.Values
            let second = ClassCatalog.Get(third.ParentSecondClassId)!
            from archetype in (Archetype?[])[null, second.Archetype]
            from row in archetype == null
                ? ClassSkills.Cumulative(second.Race, second.Base, null, null)
                : ClassSkills.Cumulative(second.Race, second.Base, archetype, third.Discipline, fourth: true)
            select row.SkillId).Distinct().Select(id => SkillCatalog.Get(id)!),
    ];

    public static IEnumerable<SkillDef> Passives => All.Where(IsPassive);
    public static IEnumerable<SkillDef> Actives => All.Where(skill => !IsPassive(skill));

    private static bool IsPassive(SkillDef skill) => skill.Category == SkillCategory.Passive || skill.Passive != null;
}
