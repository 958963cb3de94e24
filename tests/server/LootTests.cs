using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What kills and boxes leave in the bag.</summary>
public sealed class LootTests
{
    [Theory]
    [InlineData("ridgeback_pup", MobRank.Normal, 1)]
    [InlineData("fomor_brute", MobRank.Elite, 45)]
    [InlineData("drake_leader", MobRank.Boss, 82)]
    [InlineData("training_dummy", MobRank.Normal, 20)]
    [InlineData("guard_town_tank", MobRank.Normal, 80)]
    public async Task KillsLeaveWhatTheTableSaysAndTheTargetShows(string mobId, MobRank rank, int level)
    {
        const int kills = 4000;
        using var realm = new TestRealm();
        var player = realm.Enter(level: level);
        var zone = new SpawnZone(TestRealm.Far, TestRealm.Far, 10, level, level, [mobId], MaxCount: 0, Rank: rank, ForceZoneLevel: true);
        var mob = new Mob("prey", MobCatalog.Get(mobId), zone, level, new(TestRealm.Far, TestRealm.Far), aggressive: false);
        realm.World.Add(mob);
        var rewards = new Rewards(realm.World, realm.Realm.Quests, realm.Realm.Parties, realm.Realm.Favor);
        var (sums, squares) = (new Dictionary<string, double>(), new Dictionary<string, double>());
        for (var i = 0; i < kills; i++)
        {
            player.Character.Items.Clear();
            rewards.Give(player, mob);
            if (i % 100 == 0)
                await realm.Told(player);   // a client that reads nothing is given up
            foreach (var item in player.Bag.Items.GroupBy(item => item.DefId))
            {
                double count = item.Sum(stack => stack.Quantity);
                sums[item.Key] = sums.GetValueOrDefault(item.Key) + count;
                squares[item.Key] = squares.GetValueOrDefault(item.Key) + count * count;
            }
        }

        var table = MobCatalog.KillTable(mob.Type, level, rank);
        var expected = table.GroupBy(row => row.ItemId).ToDictionary(
            rows => rows.Key, rows => rows.Sum(row => (double)MobCatalog.EffectiveChance(row) * (row.MinQty + row.MaxQty) / 2));
        Assert.Empty(sums.Keys.Except(expected.Keys));
        foreach (var (itemId, mean) in expected)
        {
            // Seven times the scatter that so many kills have; at least that of a few rare finds.
            var scatter = Math.Sqrt((squares.GetValueOrDefault(itemId) + 4) / kills / kills);
            Assert.True(Math.Abs(sums.GetValueOrDefault(itemId) / kills - mean) < 7 * Math.Max(scatter, Math.Sqrt(mean / kills)), $"{itemId}: {sums.GetValueOrDefault(itemId) / kills} instead of {mean}");
        }
        Assert.Equal(mob.Type.Dummy, player.Character.Gold == 0);

        await realm.Told(player);
        TargetSheet.Show(realm.World, player, mob.Id, withDrops: true);
        var shown = (await realm.Told(player)).Select(told => told.Payload).OfType<TargetDetails>().Single();
        Assert.Equal(table.Select(row => ItemCatalog.NameOf(row.ItemId)), shown.Drops!.Select(line => line[..line.IndexOf("   ", StringComparison.Ordinal)]));
    }

    [Theory]
    [InlineData(LootMode.FindersKeepers)]
    [InlineData(LootMode.Random)]
    [InlineData(LootMode.RoundRobin)]
    [InlineData(LootMode.LeaderOnly)]
    public void APartySharesByItsRuleAndLearnsMoreThanOneAlone(LootMode rule)
    {
        using var realm = new TestRealm();
        var (leader, killer) = (realm.Enter(level: 45), realm.Enter(level: 45));
        var zone = new SpawnZone(TestRealm.Far, TestRealm.Far, 10, 45, 45, ["fomor_brute"], MaxCount: 0, Rank: MobRank.Elite, ForceZoneLevel: true);
        var mob = new Mob("prey", MobCatalog.Get("fomor_brute"), zone, 45, new(TestRealm.Far, TestRealm.Far), aggressive: false);
        realm.Realm.Parties.Invite(leader, killer);
        realm.Realm.Parties.Respond(killer, accept: true);
        realm.Realm.Parties.SetLoot(leader, rule);
        var rewards = new Rewards(realm.World, realm.Realm.Quests, realm.Realm.Parties, realm.Realm.Favor);
        for (var i = 0; i < 100; i++)
            rewards.Give(killer, mob);

        var (led, killed) = (leader.Bag.Items.Sum(item => item.Quantity), killer.Bag.Items.Sum(item => item.Quantity));
        Assert.Equal((rule != LootMode.FindersKeepers, rule != LootMode.LeaderOnly), (led > 0, killed > 0));
        // Half of the party's bonus for each, as far as luck allows; an elite is worth four ordinary creatures.
        Assert.InRange(killer.Character.SkillPoints / (400.0 * ExpCurve.MobSpReward(45)), 0.55, 0.65);
    }

    [Theory]
    [InlineData(50, "stays", true)]
    [InlineData(30, "stays", false)] // The two others have done more, together.
    [InlineData(50, "has left", false)]
    [InlineData(50, "is in town", false)]
    public void AKillBelongsToWhoHasDoneMost(int damage, string strongOne, bool wins)
    {
        using var realm = new TestRealm();
        var (strong, friend, last) = (realm.Enter(), realm.Enter(), realm.Enter());
        realm.Realm.Parties.Invite(friend, last);
        realm.Realm.Parties.Respond(last, accept: true);
        var foe = realm.AddFoe(last.X, last.Y);
        foe.SetHp(100);
        foe.Tally.Add(foe, strong, damage);
        foe.Tally.Add(foe, friend, 40);
        foe.SetHp(1);
        if (strongOne == "has left")
            realm.World.Remove(strong);
        if (strongOne == "is in town")
            strong.TravelTo(WorldMap.StartingTown.X, WorldMap.StartingTown.Y);
        realm.Realm.Fighting.Attack(last, foe.Id);
        for (var i = 0; i < 100 && !foe.Dead; i++)
            realm.Step();
        Assert.Equal([wins, !wins, !wins], ((Player[])[strong, friend, last]).Select(player => player.Character.Gold > 0));
    }

    [Theory]
    [InlineData("dread_knight", 65, 1711)]
    [InlineData("valley_treant", 60, 964)]
    [InlineData("grave_lich", 44, 2000)]
    public void ABossPaysForItsHealth(string mobId, int level, int worth)
    {
        using var realm = new TestRealm();
        var player = realm.Enter(level: level);
        var rewards = new Rewards(realm.World, realm.Realm.Quests, realm.Realm.Parties, realm.Realm.Favor);
        var character = player.Character;
        var start = ExpCurve.TotalExpAt(level);
        foreach (var rank in (MobRank[])[MobRank.Normal, MobRank.Boss])
        {
            (character.SkillPoints, character.Gold, character.Level, character.Exp) = (0, 0, level, 0);
            var zone = new SpawnZone(player.X, player.Y, 10, level, level, [mobId], MaxCount: 0, Rank: rank, ForceZoneLevel: true);
            rewards.Give(player, new Mob($"{rank}", MobCatalog.Get(mobId), zone, level, new(player.X, player.Y), aggressive: false));
            var times = rank == MobRank.Boss ? worth : 1;
            // Luck decides over a fifth, and the favor adds up to half.
            Assert.InRange((ExpCurve.TotalExpAt(character.Level) + character.Exp - start) / ((double)times * ExpCurve.MobExpReward(level)), 0.79, 1.81);
            Assert.InRange(character.SkillPoints / ((double)times * ExpCurve.MobSpReward(level)), 0.99, 1.51);
            Assert.InRange(character.Gold / ((double)times * StatCalculator.MobGoldReward(level)), 0.79, 1.21);
        }
    }

    [Fact]
    public void ABoxStaysClosedUntilAllOfItFits()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        player.Bag.Add("box_newbie_jewels", 2);
        var box = player.Bag.Items[0];
        while (player.Bag.Items.Count < GameConstants.InventorySize - 3)
            player.Bag.Add("sword1h_t1", 1);
        var before = player.Bag.Items.ToArray();
        realm.Realm.Boxes.Open(player, box.InstanceId);   // five pieces, none of which stacks
        Assert.Equal(before, player.Bag.Items);

        for (var i = 0; i < 2; i++)
            player.Bag.Take("sword1h_t1", 1);
        realm.Realm.Boxes.Open(player, box.InstanceId);
        Assert.Equal((1, 5), (player.Bag.Count("box_newbie_jewels"), player.Bag.Items.Count(item => item.DefId.EndsWith("_t1_bound", StringComparison.Ordinal))));
    }
}
