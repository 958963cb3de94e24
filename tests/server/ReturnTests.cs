/*
 * Checks what survives when a connection, a client or the whole server goes away. Some tests run a
 * TestServer with TestPlayer clients over real messages; since these arrive in their own time,
 * such tests wait for an update or a condition before they go on. The others use a TestRealm and
 * call its Door directly, moving time with Step. In both, the state is compared before and after
 * the return: position, level, gold, effects and cooldowns.
 */
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>Lost connections, restarts and second clients.</summary>
public sealed class ReturnTests
{
    [Fact]
    public async Task ACutOffPlayerFindsTheCharacterWhereItWas()
    {
        await using var server = await TestServer.Start();
        await using var watcher = await TestPlayer.Enter(server.Game, "Tom");
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        await player.Send("Move", new MoveCommand(23900, 24100));
        // Waits until the client has seen its own move, so that the position is settled on the
        // server before the connection is cut.
        await TestPlayer.Until(() => player.Self.X == 23900);

        await player.Send("AdminCommand", "drop", "");
        await player.Closed.Task;
        await TestPlayer.Until(() => watcher.Find("Boss").Disconnected, "the others to see it");

        await using var again = await TestPlayer.Connect(server.Game);
        Assert.True((await again.SignIn("Login", "Boss")).Success);
        await again.EnterWorld();
        // The same id shows that the player got back the creature that stayed in the world, not a
        // new one at the same place.
        Assert.Equal((player.Id, 23900f), (again.Id, again.Self.X));
        await TestPlayer.Until(() => !watcher.Find("Boss").Disconnected);
    }

    [Fact]
    public async Task ARestartLosesNobodysProgress()
    {
        await using var server = await TestServer.Start();
        // The inner block closes the connection before the server restarts, so the progress has to
        // come from what was stored.
        await using (var player = await TestPlayer.Enter(server.Game, "Boss"))
        {
            var bag = (await player.Next<InventoryUpdate>("Inventory")).Items!;
            await player.Send("DebugGold", 1234L);
            await player.Send("DebugLevel", 24);
            // The array is wrapped in another one because Send takes its arguments as params; a
            // bare string array would be spread out as several arguments.
            await player.Send("SetSkillBar", new object?[] { new[] { "action:like_target", null } });
            // Each of these waits makes sure that the server has carried out the command before
            // the player leaves. The level becomes 25 because the 24 are added to the first.
            await player.Next<ProgressUpdate>("Progress", progress => progress.Level == 25);
            await player.Send("UsePotion", bag.First(item => item.DefId == ItemCatalog.SpeedPotionC).InstanceId);
            await player.Next<BuffUpdate>("Buffs", update => update.Buffs!.Length == 1);
        }
        await server.Restart();

        await using var again = await TestPlayer.Connect(server.Game);
        Assert.False((await again.SignIn("Login", "Boss", "wrong")).Success);
        // The name is taken regardless of its case: "boss" cannot be registered beside "Boss", yet
        // it logs in to that account.
        Assert.False((await again.SignIn("Register", "boss")).Success);
        Assert.True((await again.SignIn("Login", "boss")).Success);
        await again.EnterWorld();
        Assert.Equal(25, (await again.Next<ProgressUpdate>("Progress")).Level);
        // 1234 came from the command, the other 500 the character had without it.
        Assert.Equal(1734, (await again.Next<GoldUpdate>("Gold")).Gold);
        Assert.Equal("action:like_target", (await again.Next<SkillBarDto>("SkillBar")).Slots![0]);
        Assert.InRange((await again.Next<BuffUpdate>("Buffs")).Buffs!.Single().SecondsLeft, 60, 1200);
    }

    [Fact]
    public void WhoHuntsOfflineIsWrittenDownWhenSomethingChangesAndLeavesTheWorldByDying()
    {
        using var realm = new TestRealm();
        var hunter = realm.Enter();
        realm.Step();
        realm.Realm.Door.LetHunt(hunter, hunter.Client!);
        hunter.News |= Subject.Gold;
        realm.Step();
        // The tick of the step in which the change of gold was handled. Ten more steps without
        // news must leave SavedAt at this value, so an idle hunter is not saved again and again.
        var gain = realm.World.Tick;
        realm.Step(10);
        Assert.Equal(gain, hunter.SavedAt);

        hunter.Die();
        realm.Step();
        // One step after its death the hunter without a client is gone, whereas a player with a
        // client stays in the world.
        Assert.Empty(realm.World.Players);
    }

    [Fact]
    public void WhoLeftDeadWakesInTheNearestTownAndItsSkillsStillRest()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        var client = player.Client!;
        // Account, client and character are tied together by hand, so that the Door can let the
        // character in again by its id.
        client.Account = player.Account;
        player.Account.Characters.Add(player.Character);
        player.ReusableAt["heal"] = realm.World.Tick + World.Ticks(3600);
        player.Die();
        realm.Realm.Door.Leave(client);
        Assert.True(realm.Realm.Door.Enter(client, player.Character.Id).Success);
        var back = client.Player!;
        // Compares towns instead of coordinates: the one nearest to the place of death must be the
        // one nearest to where the player wakes, with full health.
        Assert.Equal((WorldMap.NearestTown(TestRealm.Far, TestRealm.Far), back.Stats.MaxHp), (WorldMap.NearestTown(back.X, back.Y), back.Hp));
        // The cooldown was 3600 seconds. Up to 100 may have passed, but it must be neither dropped
        // nor started afresh.
        Assert.InRange(back.ReusableAt["heal"], realm.World.Tick + World.Ticks(3500), realm.World.Tick + World.Ticks(3600));
    }

    [Fact]
    public void TheDeadCannotStayBehindToHunt()
    {
        using var realm = new TestRealm();
        var player = realm.Enter();
        player.Die();
        realm.Realm.Door.LetHunt(player, player.Client!);
        realm.Step();
        // Asking to hunt offline must change nothing for a dead player: it remains in the world
        // and keeps its client.
        Assert.Equal(player, Assert.Single(realm.World.Players));
        Assert.NotNull(player.Client);
    }

    [Fact]
    public async Task OfTwoClientsOfAnAccountTheLaterOnePlaysAndTheOtherStaysAway()
    {
        await using var server = await TestServer.Start();
        await using var first = await TestPlayer.Enter(server.Game, "Mira");
        await using var second = await TestPlayer.Connect(server.Game);
        await second.SignIn("Login", "Mira");
        await second.EnterWorld();

        Assert.Contains("logged in", await first.Next<string>("ForceDisconnect"));
        await first.Closed.Task.WaitAsync(TimeSpan.FromSeconds(60));
        // What the second client saw during the handover is discarded, so the checks below rest on
        // a snapshot that arrives afterwards.
        second.Forget();
        await second.Next<SnapshotDelta>("SnapshotDelta");
        Assert.False(second.Self.Disconnected);
        // Exactly one, since the second login must take over the character instead of adding
        // another.
        Assert.Single(second.Entities, entity => entity.Name == "Mira");
    }

    [Fact]
    public void WhoHasJustGoneIsNotCutOffForReadingNothing()
    {
        var cuts = 0;
        // The cut callback only counts, so a push after End that cut the connection would show as
        // 1.
        var client = new Client(proxy: null!, hangUp: () => { }, cut: () => cuts++);
        client.End();
        client.Push(Pushes.ForceDisconnect, "Somebody else has logged in to this account.");
        Assert.Equal(0, cuts);
    }

    [Fact]
    public async Task NothingArrivesAfterTheWorldWasLeft()
    {
        await using var server = await TestServer.Start();
        await using var watcher = await TestPlayer.Enter(server.Game, "Tom");
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        Assert.Equal("", await player.Call<string>("LeaveWorld"));
        // Sent on purpose after leaving: a late command must not bring the player any frames of
        // the world either.
        await player.Send("SetTarget", new object?[] { null });
        Assert.Single((await player.Call<CharacterList>("ListCharacters")).Characters!);

        await watcher.Run("AdminCommand", "where", "");
        await watcher.Next<ChatMessage>("Chat");
        // The watcher's command and its answer lie between the leaving and this snapshot, so the
        // tick taken here is not earlier than the farewell. Another five ticks then pass in which
        // a stray frame could be sent.
        var left = (await watcher.Next<SnapshotDelta>("SnapshotDelta")).Tick;
        await watcher.Next<SnapshotDelta>("SnapshotDelta", frame => frame.Tick > left + 5);
        // The farewell comes behind all that was underway.
        await using var other = await TestPlayer.Connect(server.Game);
        await other.SignIn("Login", "Mira");
        // The second login makes the server send this message. Once it is here, the frames
        // recorded in Track are complete and none may be later than the tick noted above.
        await player.Next<string>("ForceDisconnect");
        Assert.All(player.Track, frame => Assert.InRange(frame.Tick, 0, left));
    }

    [Fact]
    public async Task AHighCharacterCanBeRestoredAfterItsDeletion()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Boss");
        // The level is raised because this is about characters whose deletion is put off: they
        // stay in the list with a PendingDeleteAt until it is cancelled.
        await player.Send("DebugLevel", 30);
        await player.Call<string>("LeaveWorld");
        var id = (await Characters()).Single().Id;

        Assert.Equal("", await player.Call<string>("DeleteCharacter", id));
        Assert.NotNull((await Characters()).Single().PendingDeleteAt);
        Assert.Equal("", await player.Call<string>("CancelDeleteCharacter", id));
        Assert.Null((await Characters()).Single().PendingDeleteAt);

        // Asks the server again on each call, so the checks see its present list and not an
        // earlier answer.
        async Task<CharacterSlot[]> Characters() => (await player.Call<CharacterList>("ListCharacters")).Characters!;
    }
}
