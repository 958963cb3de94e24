namespace Game.Shared.Tests;

public class ClassCatalogTests
{
    [Fact]
    public void EveryClassGrowsFromTheOneBeforeItUnderANameOfItsOwn()
    {
        Assert.Equal(15, ClassCatalog.Playable.Count());
        Assert.Equal(24, ThirdClassCatalog.Playable.Count());
        Assert.Equal(24, FourthClassCatalog.Playable.Count());
        Assert.Empty(ClassNames.DuplicateNames());
        Assert.All(FourthClassCatalog.Playable, fourth =>
        {
            var third = ThirdClassCatalog.Get(fourth.ParentThirdClassId)!;
            Assert.Equal(fourth, FourthClassCatalog.ForParent(third.Id));
            var second = ClassCatalog.Get(third.ParentSecondClassId)!;
            Assert.Equal((third.Race, third.Discipline), (fourth.Race, fourth.Discipline));
            Assert.Equal((second.Race, second.Archetype), (third.Race, Disciplines.Parent(third.Discipline)));
        });
    }

    [Theory]
    [InlineData(128, "Vanguard", 228, "War Master")]
    [InlineData(118, "Sentinel", 218, "Trapper")]
    [InlineData(109, "Dark Healer", 209, "Occultist")]
    public void StoredIdsKeepTheirClass(int third, string thirdName, int fourth, string fourthName)
    {
        Assert.Equal(thirdName, ThirdClassCatalog.Get(third)!.Name);
        Assert.Equal(fourthName, FourthClassCatalog.Get(fourth)!.Name);
    }

    [Theory]
    [InlineData(101, 101)]
    [InlineData(102, 101)]
    [InlineData(107, 106)]
    [InlineData(108, 108)]
    [InlineData(0, 0)]
    [InlineData(-3, -3)]
    public void AnIdWithoutAClassFallsBackToTheOneBeforeIt(int id, int surviving) =>
        Assert.Equal(surviving, ThirdClassCatalog.Surviving(id));

    [Theory]
    [InlineData(Discipline.Hunter, Archetype.Rogue, 1)]
    [InlineData(Discipline.Nullblade, Archetype.Rogue, 0)]
    [InlineData(Discipline.Warchanter, Archetype.Healer, 1)]
    [InlineData(Discipline.Tempest, Archetype.Nuker, 0)]
    public void ADisciplineLeadsBackToItsArchetype(Discipline discipline, Archetype archetype, int branch) =>
        Assert.Equal(new(archetype, branch), Disciplines.PathOf(discipline));

    [Theory]
    [InlineData(3, null, null)]
    [InlineData(4, 500_000_000L, 0)]
    [InlineData(5, 5_000_000_000L, 0)]
    [InlineData(7, 0L, 1000)]
    [InlineData(8, null, null)]
    public void OnlyTheLaterSubclassSlotsHaveAPrice(int slot, long? gold, int? platinum)
    {
        var price = SubclassSlots.PriceOf(slot);
        Assert.Equal((gold, platinum), (price?.Gold, price?.Platinum));
    }

    [Theory]
    [InlineData(13, 20, "master_class", 0, "qi_13_token qi_13_proof")]
    [InlineData(128, 40, "master_class3", 14, "qi_128_token qi_128_proof")]
    [InlineData(229, 76, "master_class4", 129, "qi_ascension_rite")]
    public void AClassChangeAsksForItemsThatExist(int classId, int level, string npcId, int current, string items)
    {
        var row = ClassChangeRequirements.ForClass(classId)!;
        Assert.Equal((level, npcId, current), (row.MinLevel, row.NpcId, row.RequiredCurrentClass));
        Assert.Equal(items.Split(' '), row.RequiredItemIds);
        Assert.All(ClassChangeRequirements.All.SelectMany(any => any.RequiredItemIds), id => Assert.NotNull(ItemCatalog.Get(id)));
        Assert.All(ClassChangeRequirements.All, any => Assert.NotNull(WorldMap.NpcById(any.NpcId)));
    }
}
