using Game.Shared;

namespace Game.Server.Tests;

/// <summary>Quests and parties, over real connections.</summary>
public sealed class TogetherTests
{
    [Fact]
    public async Task AQuestIsTakenDoneAndPaid()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        var contract = QuestCatalog.Get(QuestCatalog.QuestHuntBrackenford)!;
        Assert.Equal(QuestCatalog.QuestAdventureBegins, Running(await player.Next<QuestLog>("QuestLog")).Single().Id);
        await player.Send("DebugLevel", contract.MinLevel);
        await player.Next<QuestLog>("QuestLog", log => log.Entries!.Any(entry => entry.Id == contract.Id && entry.State == QuestAvailability.Available));

        var giver = WorldMap.NpcById(contract.OfferNpcId)!;
        await player.Send("DebugTeleport", giver.X + 50, giver.Y);
        await TestPlayer.Until(() => player.Entities.Any(entity => giver.Name.EndsWith(entity.Name)), "the giver");
        var npc = player.Entities.First(entity => entity.Kind == EntityKind.Npc && giver.Name.EndsWith(entity.Name)).Id;
        await player.Send("TalkToNpc", npc);
        Assert.Contains((await player.Next<NpcDialog>("Dialog")).Offered!, offer => offer.Id == contract.Id);
        Assert.Empty(Running(await player.Next<QuestLog>("QuestLog")));   // the first errand was only to come here

        await player.Send("QuestAction", "accept", contract.Id, npc);
        Assert.False(Running(await player.Next<QuestLog>("QuestLog")).Single().CanComplete);
        var trophy = contract.GatherLines[0];
        await player.Send("DebugGive", trophy.ItemId, 4);
        var entry = Running(await player.Next<QuestLog>("QuestLog")).Single();
        Assert.Equal((true, 4), (entry.CanComplete, entry.Gathers![0].Held));
        player.Forget();

        await player.Send("QuestAction", "complete", contract.Id, Guid.Empty);   // far from anybody
        await player.Send("QuestAction", "complete", contract.Id, npc);
        Assert.True((await player.Next<GoldUpdate>("Gold")).Gold > 500);
        Assert.DoesNotContain((await player.Next<InventoryUpdate>("Inventory")).Items!, item => item.DefId == trophy.ItemId);
        await player.Next<QuestLog>("QuestLog", log => !Running(log).Any());

        await player.Send("QuestAction", "accept", contract.Id, npc);            // it can be taken again, and given up
        Assert.Single(Running(await player.Next<QuestLog>("QuestLog")));
        await player.Send("QuestAction", "abandon", contract.Id, Guid.Empty);
        Assert.Empty(Running(await player.Next<QuestLog>("QuestLog")));
    }

    [Fact]
    public async Task TheFirstQuestTeachesByDoing()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        var giver = WorldMap.NpcById(QuestCatalog.NpcHuntmaster)!;
        await player.Run("DebugTeleport", giver.X, giver.Y + 50);
        await TestPlayer.Until(() => player.Entities.Any(entity => giver.Name.EndsWith(entity.Name)), "the giver");
        await player.Run("QuestAction", "accept", QuestCatalog.QuestTutorialWelcome, player.Entities.First(entity => giver.Name.EndsWith(entity.Name)).Id);
        var pell = WorldMap.NpcById(QuestCatalog.NpcGatekeeper)!;
        await player.Run("DebugTeleport", pell.X, pell.Y + 50);
        await player.Run("TalkToNpc", player.Find("Pell").Id);
        var boxes = (await player.Next<InventoryUpdate>("Inventory", bag => Boxes(bag).Length == 2)).Items!;

        foreach (var box in Boxes(new(boxes, [])))
            await player.Run("OpenBox", box.InstanceId);
        await player.Next<QuestLog>("QuestLog", log => log.Entries!.First(entry => entry.Id == QuestCatalog.QuestTutorialWelcome).StepIndex >= 2);

        static InventoryItemDto[] Boxes(InventoryUpdate bag) => [.. bag.Items!.Where(item => QuestCatalog.TutorialBoxes.Contains(item.DefId))];
    }

    [Fact]
    public async Task APartyFormsAndDissolves()
    {
        await using var server = await TestServer.Start();
        await using var mira = await TestPlayer.Enter(server.Game, "Mira");
        await using var tom = await TestPlayer.Enter(server.Game, "Tom");

        await tom.Run("PartyRespond", true);   // nobody has asked
        await mira.Send("PartyInviteByName", "tom");
        Assert.Equal("Mira", (await tom.Next<PartyInviteDto>("PartyInvite")).InviterName);
        await tom.Send("PartyRespond", true);
        var party = await tom.Next<PartyUpdate>("Party", update => update.Members!.Length == 2);
        Assert.Equal(["Mira", "Tom"], party.Members!.Select(member => member.Name));

        await tom.Run("PartyKick", mira.Id);   // only the leader may
        await mira.Send("PartyChangeLeader", tom.Id);
        await mira.Next<PartyUpdate>("Party", update => update.Members is [{ IsLeader: false }, { IsLeader: true }]);
        await tom.Send("PartySetLootMode", LootMode.RoundRobin);
        await mira.Next<PartyUpdate>("Party", update => update.LootMode == LootMode.RoundRobin);
        tom.Forget();
        await mira.Send("Attack", mira.Find("Ridgeback Pup").Id);
        await tom.Next<ProgressUpdate>("Progress", progress => progress.Exp > 0);   // who fights together learns together
        await tom.Run("LeaveWorld");
        await mira.Next<PartyUpdate>("Party", update => update.Members!.Length == 0);
    }

    private static IEnumerable<QuestEntry> Running(QuestLog log) => log.Entries!.Where(entry => entry.State == QuestAvailability.Active);
}
