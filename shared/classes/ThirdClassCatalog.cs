namespace Game.Shared;

/// <summary>The third classes, derived from the second classes and their disciplines.</summary>
public static class ThirdClassCatalog
{
    public const int ChangeLevel = 40;

    /// <summary>The level at which a subclass earns the next subclass slot.</summary>
    public const int SubclassLevel = 75;

    private static readonly Lazy<Dictionary<int, ThirdClassDef>> ById = new(() => Build().ToDictionary(def => def.Id));

    public static IReadOnlyDictionary<int, ThirdClassDef> All => ById.Value;

    public static IEnumerable<ThirdClassDef> Playable => ById.Value.Values.OrderBy(def => def.Id);

    public static ThirdClassDef? Get(int id) => ById.Value.GetValueOrDefault(id);

    public static IEnumerable<ThirdClassDef> ForParent(int secondClassId) =>
        Playable.Where(def => def.ParentSecondClassId == secondClassId);

    /// <summary>The class that stands for an id whose own class was dropped: the first discipline of the same parent.</summary>
    public static int Surviving(int thirdClassId) => Surviving(thirdClassId, ById.Value.ContainsKey);

    internal static int Surviving(int id, Func<int, bool> exists) =>
        id < 1 || exists(id) || !exists(id - 1) ? id : id - 1;

    // First disciplines have odd ids, second ones even ids.
    private static IEnumerable<ThirdClassDef> Build()
    {
        foreach (var parent in ClassCatalog.Playable)
        {
            var (first, second) = Disciplines.Of(parent.Race, parent.Archetype);
            yield return Grow(parent, first, 99);
            if (second is { } other)
                yield return Grow(parent, other, 100);
        }
    }

    private static ThirdClassDef Grow(SecondClassDef parent, Discipline discipline, int offset) =>
        new(2 * parent.Id + offset, ClassNames.Third(discipline, parent.Race), parent.Race, parent.Id, discipline);
}
