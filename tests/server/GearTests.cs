using Game.Shared;

namespace Game.Server.Tests;

public sealed class GearTests
{
    [Fact]
    public async Task ARuneWorksForAsLongAsItsBoxSays()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        player.Bag.Add(ItemCatalog.BoxWarRune2h, 1);
        realm.Realm.Boxes.Open(player, player.Bag.Items[0].InstanceId);
        realm.Step(10);

        var rune = Assert.Single(player.Bag.Items);
        Assert.InRange((rune.ExpiresAtUtc!.Value - DateTime.UtcNow).TotalHours, 1.9, 2);
        Assert.Equal(2, player.Bonuses.PhysicalDamage);
        Assert.Contains(player.Effects.ToBuffs(realm.World.Tick), buff => buff.Key == "rune_war" && buff.SecondsLeft > 7000);

        await realm.Told(player);
        player.Character.Items[0] = rune with { ExpiresAtUtc = DateTime.UtcNow };
        realm.Step(10);
        Assert.Empty(player.Bag.Items);
        Assert.Equal(1, player.Bonuses.PhysicalDamage);
        Assert.Contains(await realm.Told(player), told => told.Payload is ChatMessage { Text: "The time of War Rune has run out." });
    }

    [Fact]
    public void ASetCountsOnlyWhole()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        foreach (var id in (string[])["heavy_t40", "helm_t40", "gloves_t40", "shield_t40", "boots_t40"])
        {
            Assert.Equal("", player.Sheet.ActiveSet);
            player.Bag.Add(id, 1);
            player.Bag.Wear(player.Bag.Items[^1], ItemCatalog.Get(id)!);
            player.GearChanged();
        }
        Assert.Equal("Ironforge D", player.Sheet.ActiveSet);
        Assert.Equal((270, 0.05f), (player.Bonuses.Stats.MaxHp, MathF.Round(player.Bonuses.Stats.PDefPct, 3)));
    }

    [Fact]
    public void GearForAFewHoursIsGoneWhenTheyAreWorn()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        var def = ItemCatalog.AllItems.First(def => def is { ArmorSlot: ArmorSlot.Body, WornLifetimeSeconds: > 0 });
        player.Bag.Add(def.Id, 2);
        player.Bag.Wear(player.Bag.Items[0], def);
        player.GearChanged();
        var minutes = player.Bag.Items[0].WornSecondsLeft!.Value / 60;
        realm.World.Tick = 0;
        for (var minute = 1; minute <= minutes; minute++)
        {
            Assert.NotNull(player.Outfit.Body);
            realm.World.Tick = World.Ticks(60) * minute - 1;
            realm.Step();
        }
        Assert.Null(player.Outfit.Body);
        Assert.Single(player.Bag.Items);
    }
}
