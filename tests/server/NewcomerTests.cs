/*
 * Puts players into a TestRealm and checks that skills, the automatic hunt, quests, guards and
 * gatekeepers work for somebody who has set up nothing. Every test builds its own realm, writes
 * the starting state straight into players and their characters, and moves the world on with Step.
 * The results are then read from the same objects: the enemy, the cooldowns, the gold or the
 * position. What belongs to a player's or monster's turn is therefore checked only after stepping.
 */
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What somebody meets who has changed no settings yet.</summary>
public sealed class NewcomerTests
{
    [Theory]
    [InlineData(BaseClass.Mage)]
    [InlineData(BaseClass.Fighter)]
    public void TheFirstSkillsCanBeUsedByHandAndInAnAutomaticHunt(BaseClass calling)
    {
        using var realm = new TestRealm();
        var player = realm.Enter(baseClass: calling, level: 1);
        StartingKit.GiveTo(player.Character);
        // The kit goes straight to the character, so the sheet is refreshed before anything is
        // cast.
        player.RefreshSheet();
        var foe = realm.AddFoe(player.X + 50, player.Y);
        foreach (var skill in player.Character.Skills.Keys)
        {
            // The skill's id is the assertion's message, so a failure names the skill. The cancel
            // afterwards keeps one cast from standing in the way of the next.
            Assert.True(realm.Realm.Casting.UseSkill(player, skill, foe.Id), skill);
            realm.Realm.Casting.Cancel(player);
        }

        realm.Realm.Hunting.Toggle(player, enabled: true);
        var attack = player.Character.Skills.Keys.First();
        // A cooldown on the first skill counts as its use. The loop ends there or after 100 steps,
        // and the assertion behind it tells the two apart.
        for (var i = 0; i < 100 && !player.ReusableAt.ContainsKey(attack); i++)
            realm.Step();
        Assert.Contains(attack, player.ReusableAt.Keys);
    }

    [Fact]
    public void SettingsThatNameNothingStopNoHunt()
    {
        using var realm = new TestRealm();
        var player = realm.Enter(level: 1);
        var foe = realm.AddFoe(player.X + 50, player.Y);
        // A single hit point puts the player in need of healing, so that the potion lists with
        // their null entries matter as well.
        player.SetHp(1);
        realm.Realm.Hunting.SetConfig(player, new(
            Enabled: true, 0, 0, false, [null!, new(null!, true, 0)], [null!], Buffs: [null!, new(null!, true, true, ItemRarity.Mythic)],
            HealPotions: [null!, new(null!, true, 90)], ManaPotions: [null!]));
        realm.Step();
        Assert.Equal(foe, player.Enemy);
    }

    [Fact]
    public void WhoseTurnFailsHoldsUpNobodyElse()
    {
        using var realm = new TestRealm();
        var (broken, other) = (realm.Enter(level: 1), realm.Enter(level: 1));
        realm.Broken.Add(broken.Name);
        broken.Character.Quests.Add(new(QuestCatalog.QuestAdventureBegins, StepIndex: 99, Counter: 0, Completed: false, Tracked: false));
        Quests.Start(other, QuestCatalog.Get(QuestCatalog.QuestAdventureBegins)!);
        realm.Step(2);
        // A save and emptied news show that the second player's turn ran to its end, although the
        // first one's fails in the same steps.
        Assert.True(other.SavedAt > 0);
        Assert.Equal(Subject.None, other.News);
    }

    [Fact]
    public void NoTwoGuardsStandOnTheSameSpot()
    {
        using var realm = new TestRealm();
        realm.Step();
        var guards = realm.World.Creatures.OfType<Mob>().Where(mob => mob.Type.Guard && mob.Zone.Radius < 100).ToArray();
        // Assert.All passes on an empty array, so without this line a world without such guards
        // would go unnoticed.
        Assert.NotEmpty(guards);
        Assert.All(guards, guard => Assert.DoesNotContain(guards, other => other != guard && guard.DistanceTo(other) < 90));
    }

    [Fact]
    public void GatekeepersTakeWhatTheyShow()
    {
        using var realm = new TestRealm();
        var player = realm.Enter(level: 60);
        foreach (var keeper in realm.World.Creatures.OfType<Npc>().Where(npc => npc.Def.Role == NpcRole.Teleporter))
        {
            player.JumpTo(keeper.X, keeper.Y);
            foreach (var gate in Gates.Offer(player, keeper).Destinations!)
            {
                // With exactly the fee in hand, a balance of 0 proves that the price shown is the
                // price taken. The jump back is needed for each gate, because the previous journey
                // led away from the keeper.
                player.Character.Gold = gate.Fee;
                player.JumpTo(keeper.X + 100, keeper.Y);
                realm.Realm.Gates.Travel(player, keeper.Id, gate.DestId);
                Assert.Equal((0, true), (player.Character.Gold, player.DistanceTo(keeper) > 1000));
            }
        }
    }

    [Fact]
    public void NobodyIsAttackedOnArrivingFromAGatekeeper()
    {
        using var realm = new TestRealm();
        var travellers = new Dictionary<Player, string>();
        // The keepers are copied to an array first, since the loop enters new players into the
        // world while it runs.
        foreach (var keeper in realm.World.Creatures.OfType<Npc>().Where(npc => npc.Def.Role == NpcRole.Teleporter).ToArray())
            foreach (var gate in Gates.Offer(realm.Enter(level: 1), keeper).Destinations!)
            {
                var traveller = realm.Enter(level: 1);
                traveller.Character.Gold = int.MaxValue;
                traveller.JumpTo(keeper.X, keeper.Y);
                realm.Realm.Gates.Travel(traveller, keeper.Id, gate.DestId);
                Assert.True(traveller.DistanceTo(keeper) > 1000);
                travellers.Add(traveller, gate.Name);
            }
        realm.Step(100);
        var attacked = realm.World.Creatures.OfType<Mob>().Select(mob => mob.Enemy).OfType<Player>().Distinct();
        Assert.Empty(attacked.Select(player => travellers[player]));
    }
}
