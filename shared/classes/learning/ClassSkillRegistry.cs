/*
 * Stores skill rows per class in one dictionary, keyed by race, base class, archetype, discipline
 * and stage. The Add methods build those keys, leaving archetype or discipline null for the
 * earlier classes, and All exposes the result for reading. A class can be added once, because
 * Dictionary.Add throws on a key it already holds.
 */
namespace Game.Shared;

/// <summary>The rows of every class. Classes of one race and discipline differ by their stage.</summary>
internal sealed class ClassSkillRegistry
{
    private readonly Dictionary<ClassKey, ClassSkill[]> rows = [];

    public IReadOnlyDictionary<ClassKey, ClassSkill[]> All => rows;

    /// <summary>What every fourth class can learn besides its own skills.</summary>
    public ClassSkill[] FourthShared { get; set; } = [];

    public void Add(Race race, BaseClass baseClass, ClassSkill[] skills) => rows.Add(new(race, baseClass, null, null), skills);

    public void Add(Race race, Archetype archetype, ClassSkill[] skills) =>
        rows.Add(new(race, BaseOf(archetype), archetype, null), skills);

    public void AddThird(Race race, Discipline discipline, ClassSkill[] skills) => rows.Add(KeyOf(race, discipline, fourth: false), skills);

    public void AddFourth(Race race, Discipline discipline, ClassSkill[] skills) => rows.Add(KeyOf(race, discipline, fourth: true), skills);

    private static ClassKey KeyOf(Race race, Discipline discipline, bool fourth)
    {
        var archetype = Disciplines.Parent(discipline);
        return new(race, BaseOf(archetype), archetype, discipline, fourth);
    }

    /// <summary>
    /// Healer and Nuker are mages; a new archetype counts as a fighter until it is named here.
    /// </summary>
    private static BaseClass BaseOf(Archetype archetype) =>
        archetype is Archetype.Healer or Archetype.Nuker ? BaseClass.Mage : BaseClass.Fighter;
}
