using Game.Shared;

namespace Game.Server.Tests;

/// <summary>Characters that hunt by themselves.</summary>
public sealed class HuntingTests : IDisposable
{
    private readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public async Task EveryClassFightsOnWithAllItsSkillsAndSparesItsHealth()
    {
        var hunters = ThirdClassCatalog.All.Values.Select((third, i) => Begin(third, TestRealm.Far - 1000 * i)).ToArray();
        Pass(minutes: 3); // until all have blessed themselves
        realm.Forget();
        Pass(minutes: 1);
        foreach (var hunter in hunters)
            Assert.Contains(await realm.Told(hunter), told => told.Payload is CombatEvent blow && blow.AttackerId == hunter.Id && blow.TargetId != hunter.Id);

        void Pass(int minutes)
        {
            for (var second = 0; second < 60 * minutes; second++)
            {
                realm.Step(GameConstants.TickRate);
                foreach (var hunter in hunters)
                {
                    Assert.InRange((float)hunter.Hp / hunter.Stats.MaxHp, 0.4f, 1);
                    hunter.SetMp(hunter.Stats.MaxMp);
                }
            }
        }
    }

    [Theory]
    [InlineData(600, "elemental_blast", true)]
    [InlineData(950, "elemental_blast", true)]
    [InlineData(600, "elemental_burst", false)] // It needs stones, and there are none.
    public void ACasterStrikesFromAfarWhereItCanWhicheverSpellIsMarkedFirst(int distance, string longSpell, bool fromAfar)
    {
        var hunter = realm.Enter(baseClass: BaseClass.Mage);
        (hunter.Character.Skills["quick_blast"], hunter.Character.Skills[longSpell]) = (1, 1);
        realm.AddFoe(hunter.X + distance, hunter.Y);
        realm.Realm.Hunting.SetConfig(hunter, Hunting.ConfigOf(hunter.Character) with
        {
            Enabled = true,
            Skills = [new("quick_blast", Enabled: true, ExtraDelayTicks: 0), new(longSpell, Enabled: true, ExtraDelayTicks: 0)],
        });
        for (var i = 0; i < 100 && hunter.Cast is not { Begun: true }; i++)
            realm.Step();
        Assert.Equal(fromAfar ? longSpell : "quick_blast", hunter.Cast?.Skill.Id);
        Assert.Equal(fromAfar, hunter.X - TestRealm.Far <= 100);
    }

    [Fact]
    public async Task WithoutPreyAHunterGoesBackToItsLastKill()
    {
        var hunter = realm.Enter();
        realm.Realm.Hunting.Toggle(hunter, enabled: true);
        var foe = realm.AddFoe(hunter.X - 50, hunter.Y);
        foe.SetHp(1);
        while (!foe.Dead)
            realm.Step();
        realm.Realm.Walking.Order(hunter, TestRealm.Far - 1500, TestRealm.Far);
        realm.Step(70);
        Assert.Equal(TestRealm.Far - 1500, hunter.X);
        realm.Step(300);
        Assert.InRange(hunter.DistanceTo(foe), 0, 10);
        Assert.Single(await realm.Told(hunter), told => told.Payload is ChatMessage { Text: "No prey is left here: you go back to where you found some." });
    }

    [Fact]
    public void AHuntEndsInTheNextTownButMayBeginInOne()
    {
        var hunter = realm.Enter();
        var (town, next) = (WorldMap.StartingTown, WorldMap.SafeZones.First(zone => zone.Name == "Stonewatch"));
        hunter.TravelTo(town.X, town.Y);
        realm.Realm.Hunting.Toggle(hunter, enabled: true);
        realm.Step(20);
        Assert.True(hunter.Character.Hunt!.Enabled);
        hunter.TravelTo(next.X, next.Y);
        realm.Step();
        Assert.False(hunter.Character.Hunt!.Enabled);
    }

    private Player Begin(ThirdClassDef third, float x)
    {
        var second = ClassCatalog.Get(third.ParentSecondClassId)!;
        var hunter = realm.Enter(second.Race, second.Base);
        var character = hunter.Character;
        (character.SecondClass, character.ThirdClass, character.FourthClass) = (second.Id, third.Id, FourthClassCatalog.ForParent(third.Id)!.Id);
        character.GodMode = true;
        hunter.JumpTo(x, TestRealm.Far);
        Learning.LearnAll(hunter);
        hunter.SetHp(hunter.Stats.MaxHp);
        realm.Realm.Hunting.SetConfig(hunter, Hunting.ConfigOf(character) with
        {
            Enabled = true,
            StaticSpot = true,
            FarmRange = 200,
            Skills = [.. character.Skills.Keys.Select(id => new AutoSkillDto(id, Enabled: true, ExtraDelayTicks: 0))],
        });
        realm.AddFoe(x + 100, TestRealm.Far);
        return hunter;
    }
}
