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
