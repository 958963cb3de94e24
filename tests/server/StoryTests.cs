using Game.Shared;

namespace Game.Server.Tests;

/// <summary>Plays the first minutes of a new player, over a real connection.</summary>
public sealed class StoryTests
{
    [Fact]
    public async Task ANewcomerSeesThePlazaAndEverythingAboutTheCharacter()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");

        await using var other = await TestPlayer.Enter(server.Game, "Tom");
        Assert.Equal("Brackenford", WorldMap.NearestTown(player.Self.X, player.Self.Y).Name);
        Assert.NotEqual((player.Self.X, player.Self.Y), (other.Self.X, other.Self.Y));
        Assert.Contains(player.Entities, entity => entity is { Kind: EntityKind.Npc, Title: "Gatekeeper", Name: "Pell" });
        Assert.Equal(1, (await player.Next<ProgressUpdate>("Progress")).Level);
        Assert.True((await player.Next<GoldUpdate>("Gold")).Gold > 0);
        Assert.Contains((await player.Next<InventoryUpdate>("Inventory")).Items!, item => item.DefId == "potion_minor");
        Assert.Equal("action:basic_attack", (await player.Next<SkillBarDto>("SkillBar")).Slots![0]);
    }

    [Fact]
    public async Task WalksStraightAtTheSpeedTheClientPredicts()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        await player.Send("Move", new MoveCommand(24000, 24100));
        await TestPlayer.Until(() => player.Self is { X: 24000, Y: 24100 });
        var before = player.Track.Length;
        await player.Send("Move", new MoveCommand(24000, 24400));
        await TestPlayer.Until(() => player.Self.Y == 24400);

        var track = player.Track[before..];
        Assert.All(track, step => Assert.Equal(24000, step.X, tolerance: 0.01));
        Assert.All(track.Zip(track.Skip(1)), pair =>
        {
            Assert.True(pair.Second.Tick > pair.First.Tick);
            Assert.InRange(pair.Second.Y - pair.First.Y, 0, 25.01);
        });
        Assert.InRange(track.Count(step => step.Y is > 24100 and < 24400), 11, 12);
        Assert.Equal(0, player.Surprises);
    }

    [Fact]
    public async Task FightsAMobToItsDeathAndGainsFromIt()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        var pup = player.Find("Ridgeback Pup");
        player.Forget();

        await player.Send("Attack", pup.Id);
        var death = await player.Next<CombatEvent>("Combat", combat => combat.Outcome == CombatOutcome.Death);
        Assert.Equal((player.Id, pup.Id), (death.AttackerId, death.TargetId));
        Assert.StartsWith("You looted", (await player.Next<ChatMessage>("Chat", line => line.From == "LOOT")).Text);
        await TestPlayer.Until(() => player.Find(pup.Id) is null or { Dead: true, Hp: 0 });   // a corpse lies there for a second
        Assert.True((await player.Next<ProgressUpdate>("Progress")) is { Exp: > 0 } or { Level: > 1 });

        await TestPlayer.Until(() => player.Find(pup.Id) == null, "the corpse to go");
        await TestPlayer.Until(() => player.Entities.Any(entity => entity.Name == pup.Name), "a new pup");
    }

    [Fact]
    public async Task DiesAndComesBackInTown()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        var zone = WorldMap.SpawnZones.First(zone => zone is { Rank: MobRank.Normal, MinLevel: >= 40 and < 60, MaxCount: > 1 });
        await player.Send("DebugTeleport", zone.X, zone.Y);

        await TestPlayer.Until(() => player.Self.Dead, "death among strong mobs");
        var warp = player.Self.Warp;
        await player.Send("Respawn");
        await TestPlayer.Until(() => player.Self is { Dead: false } self && self.Hp == self.MaxHp && self.Warp != warp, "the respawn");
        Assert.True(WorldMap.InAnySafeZone(player.Self.X, player.Self.Y));
    }

    [Fact]
    public async Task TalksToNpcsAndTrades()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");

        await player.Send("TalkToNpc", player.Find("Pell").Id);
        Assert.Equal("Teleporter", (await player.Next<NpcDialog>("Dialog")).NpcRole);

        var vendor = player.Find("Miren");
        await player.Send("TalkToNpc", vendor.Id);
        Assert.Equal(ChatChannel.System, (await player.Next<ChatMessage>("Chat")).Channel);   // 685 units away

        await player.Send("Move", new MoveCommand(vendor.X, vendor.Y + 100));
        await TestPlayer.Until(() => player.Self.Y <= vendor.Y + 100.5f, "the walk to the vendor");
        player.Forget();
        await player.Send("TalkToNpc", vendor.Id);
        var shop = (await player.Next<NpcDialog>("Dialog")).Shop!;
        var price = shop.Items!.First(item => item.DefId == "potion_minor").BuyPrice;
        player.Forget();

        await player.Send("BuyItem", vendor.Id, "potion_minor", 2);
        var gold = (await player.Next<GoldUpdate>("Gold")).Gold;
        Assert.Equal(500 - 2 * price, gold);
        var potions = (await player.Next<InventoryUpdate>("Inventory")).Items!.First(item => item.DefId == "potion_minor");
        Assert.Equal(22, potions.Quantity);

        await player.Send("BuyItem", vendor.Id, "potion_minor", 1000);           // would fit, but costs too much
        await player.Send("BuyItem", vendor.Id, "potion_minor", int.MaxValue);   // neither affordable nor a number to trust
        await player.Send("SellItem", vendor.Id, potions.InstanceId, 20);
        Assert.Equal(gold + 20 * price / 2, (await player.Next<GoldUpdate>("Gold")).Gold);
        Assert.Equal(2, (await player.Next<InventoryUpdate>("Inventory")).Items!.First(item => item.DefId == "potion_minor").Quantity);
    }

    [Fact]
    public async Task ChatReachesEverybodyConcerned()
    {
        await using var server = await TestServer.Start();
        await using var mira = await TestPlayer.Enter(server.Game, "Mira");
        await using var tom = await TestPlayer.Enter(server.Game, "Tom");
        await TestPlayer.Until(() => mira.Entities.Any(entity => entity.Name == "Tom"));

        await mira.Send("Chat", "hello", ChatChannel.Local, null);
        Assert.Equal("hello", (await mira.Next<ChatMessage>("Chat")).Text);
        Assert.Equal(new ChatMessage("Mira", "hello", ChatChannel.Local), await tom.Next<ChatMessage>("Chat"));

        await tom.Send("Chat", "psst", ChatChannel.Whisper, "mira");
        Assert.Equal(new ChatMessage("Tom", "psst", ChatChannel.Whisper, "Mira"), await mira.Next<ChatMessage>("Chat"));
        Assert.Equal("psst", (await tom.Next<ChatMessage>("Chat")).Text);

        await tom.Send("Chat", "psst", ChatChannel.Whisper, "nobody");
        Assert.Equal(("System", ChatChannel.System), (await tom.Next<ChatMessage>("Chat")) is var line ? (line.From, line.Channel) : default);
    }

    [Fact]
    public async Task ASkillCostsManaHurtsAndMustRest()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira", BaseClass.Mage);
        var pup = player.Find("Ridgeback Pup");
        player.Forget();

        await player.Send("UseSkill", "magic_bolt", pup.Id);
        Assert.True((await player.Next<CastInfo>("Cast")).Seconds > 0);
        Assert.Equal("magic_bolt", (await player.Next<CombatEvent>("Combat", combat => combat.AttackerId == player.Id)).SkillId);
        Assert.Equal("magic_bolt", (await player.Next<CooldownUpdate>("Cooldowns")).Entries!.Single().Id);

        await player.Send("UseSkill", "heal", null);
        Assert.Equal(CombatOutcome.Heal, (await player.Next<CombatEvent>("Combat", combat => combat.SkillId == "heal")).Outcome);
        await player.Next<SnapshotDelta>("SnapshotDelta", frame => frame.Updates!.Any(update => update.Id == player.Id && update.Mp < player.Self.MaxMp));
    }

    [Fact]
    public async Task GearPotionsAndBlessingsChangeTheStats()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        var plain = await player.Next<StatsUpdate>("Stats");
        await player.Run("DebugGive", "training_sword", 1);
        await player.Run("DebugGive", "training_leather_armor", 1);
        var bag = (await player.Next<InventoryUpdate>("Inventory", update => update.Items!.Any(item => item.DefId == "training_leather_armor"))).Items!;

        await player.Send("EquipItem", Item("training_sword"));
        await player.Send("EquipItem", Item("training_leather_armor"));
        Assert.True((await player.Next<StatsUpdate>("Stats", stats => stats.Defence > plain.Defence)).Defence > 0);
        await TestPlayer.Until(() => player.Self.Armor);

        await player.Send("UsePotion", Item("potion_speed_c"));
        Assert.True((await player.Next<StatsUpdate>("Stats", stats => stats.MoveSpeed > plain.MoveSpeed)).MoveSpeed > 0);
        Assert.Equal(1200, (await player.Next<BuffUpdate>("Buffs")).Buffs!.Single().SecondsLeft, tolerance: 10);

        var helper = player.Find("Nyra");
        await player.Send("Move", new MoveCommand(helper.X + 50, helper.Y));
        await TestPlayer.Until(() => Math.Abs(player.Self.X - helper.X) < 51);
        player.Forget();
        await player.Run("DebugLevel", 5);   // nobody younger than six is blessed
        var grown = await player.Next<StatsUpdate>("Stats");
        await player.Send("BufferAction", helper.Id, "fighter", "");
        await player.Next<StatsUpdate>("Stats", stats => stats.AttackPower > grown.AttackPower);
        await player.Next<BuffUpdate>("Buffs", update => update.Buffs!.Length > 3);

        Guid Item(string defId) => bag.First(item => item.DefId == defId).InstanceId;
    }

    [Fact]
    public async Task AGatekeeperSendsPlayersToTheHuntingGrounds()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        var pell = player.Find("Pell").Id;
        await player.Send("TalkToNpc", pell);
        var gate = (await player.Next<NpcDialog>("Dialog")).Teleport!.Destinations!.First(gate => gate is { MinLevel: 1, Group.Length: > 0 });

        await player.Send("Teleport", pell, gate.DestId);
        await TestPlayer.Until(() => player.Self.Warp > 0 && player.Entities.Any(entity => entity.Name == "Fox"), "foxes");
    }

    [Fact]
    public async Task EverybodyMayAskForHelpButOnlyStaffRules()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");

        await player.Send("AdminCommand", "help", "where");
        Assert.StartsWith("/where", (await player.Next<ChatMessage>("Chat")).Text);
        await player.Send("AdminCommand", "where", "");
        Assert.Matches("^You are at 2[34]..., 24... in Brackenford.$", (await player.Next<ChatMessage>("Chat")).Text);
        await player.Send("AdminCommand", "where", "Tom");
        Assert.Equal("You may not do that.", (await player.Next<ChatMessage>("Chat")).Text);
    }
}
