namespace Game.Shared;

/// <summary>Which class learns which skill, at which level and price.</summary>
public static partial class ClassSkills
{
    // The tables of the classes are still being written.
    public static IEnumerable<ClassSkill> Cumulative(
        Race race, BaseClass baseClass, Archetype? archetype, Discipline? discipline, bool fourth = false) => [];
}
