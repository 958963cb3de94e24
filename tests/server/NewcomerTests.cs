using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What somebody meets who has changed no settings yet.</summary>
public sealed class NewcomerTests
{
    [Theory]
    [InlineData(BaseClass.Mage)]
    [InlineData(BaseClass.Fighter)]
    public void TheFirstAutomaticHuntUsesTheFirstSkills(BaseClass calling)
    {
        using var realm = new TestRealm();
        var player = realm.Enter(baseClass: calling, level: 1);
        StartingKit.GiveTo(player.Character);
        player.RefreshSheet();
        var pups = WorldMap.SpawnZones.First(zone => zone.MobTypes.Contains("ridgeback_pup") && zone.MinLevel == 1);
        player.JumpTo(pups.X, pups.Y);
        realm.Realm.Hunting.Toggle(player, enabled: true);
        var attack = player.Character.Skills.Keys.First();
        for (var i = 0; i < 300 && !player.ReusableAt.ContainsKey(attack); i++)
            realm.Step();
        Assert.Contains(attack, player.ReusableAt.Keys);
    }

    [Fact]
    public void NoTwoGuardsStandOnTheSameSpot()
    {
        using var realm = new TestRealm();
        realm.Step();
        var guards = realm.World.Creatures.OfType<Mob>().Where(mob => mob.Type.Guard && mob.Zone.Radius < 100).ToArray();
        Assert.NotEmpty(guards);
        Assert.All(guards, guard => Assert.DoesNotContain(guards, other => other != guard && guard.DistanceTo(other) < 90));
    }
}
