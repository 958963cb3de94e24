namespace Game.Shared;

/// <summary>What every class change asks for, and which NPC makes it.</summary>
public static class ClassChangeRequirements
{
    /// <param name="SecondClassId">The class changed into, of whichever stage.</param>
    /// <param name="Tier">The stage of that class: 2, 3 or 4.</param>
    /// <param name="RequiredCurrentClass">The class it grows from; 0 sets no condition.</param>
    public sealed record Requirement(
        int SecondClassId,
        string ClassName,
        int MinLevel,
        IReadOnlyList<string> RequiredItemIds,
        string NpcId,
        int Tier = 2,
        int RequiredCurrentClass = 0);

    private static readonly Lazy<Requirement[]> Rows = new(() =>
    [
        .. ClassCatalog.Playable.Select(def => new Requirement(def.Id, def.Name, GameConstants.ClassChangeLevel,
            [ItemCatalog.ClassTokenId(def.Id), ItemCatalog.ClassProofId(def.Id)], QuestCatalog.NpcClassMaster)),
        .. ThirdClassCatalog.Playable.Select(def => new Requirement(def.Id, def.Name, ThirdClassCatalog.ChangeLevel,
            [ItemCatalog.ClassTokenId(def.Id), ItemCatalog.ClassProofId(def.Id)], QuestCatalog.GrandGiver, 3, def.ParentSecondClassId)),
        .. FourthClassCatalog.Playable.Select(def => new Requirement(def.Id, def.Name, FourthClassCatalog.ChangeLevel,
            [ItemCatalog.FourthClassKey], "master_class4", 4, def.ParentThirdClassId)),
    ]);

    public static IReadOnlyList<Requirement> All => Rows.Value;

    public static IEnumerable<Requirement> AtNpc(string npcId) => All.Where(row => row.NpcId == npcId);

    public static Requirement? ForClass(int classId) => Array.Find(Rows.Value, row => row.SecondClassId == classId);
}
