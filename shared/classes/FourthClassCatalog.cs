namespace Game.Shared;

/// <summary>The fourth classes: exactly one for each third class.</summary>
public static class FourthClassCatalog
{
    public const int ChangeLevel = 76;

    /// <summary>The distance from a third-class id to the id of its fourth class.</summary>
    public const int IdOffset = 100;

    private static readonly Lazy<Dictionary<int, FourthClassDef>> ById = new(() => ThirdClassCatalog.Playable
        .Select(third => new FourthClassDef(third.Id + IdOffset, ClassNames.Fourth(third.Discipline, third.Race),
            third.Race, third.Id, third.Discipline))
        .ToDictionary(def => def.Id));

    public static IReadOnlyDictionary<int, FourthClassDef> All => ById.Value;

    public static IEnumerable<FourthClassDef> Playable => ById.Value.Values.OrderBy(def => def.Id);

    public static FourthClassDef? Get(int id) => ById.Value.GetValueOrDefault(id);

    public static FourthClassDef? ForParent(int thirdClassId) => Get(thirdClassId + IdOffset);

    public static int Surviving(int fourthClassId) =>
        ThirdClassCatalog.Surviving(fourthClassId, ById.Value.ContainsKey);
}
