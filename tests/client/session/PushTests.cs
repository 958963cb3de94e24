/*
 * Feeds server messages to a client that is already in the world and checks what becomes of them
 * in its state, its log and the sounds and views of its test world. The Push helper hands a
 * message to the fake link and runs one short frame, after which the effect can be read. Tests
 * that need time to pass run longer frames themselves. xUnit creates the class anew for each case,
 * so each starts with a fresh client and Dispose ends it.
 */
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>What the server pushes, and what the player has of it.</summary>
public sealed class PushTests : IDisposable
{
    private readonly TestClient client = TestClient.InWorld();

    private GameBoot Boot => client.Boot;

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The last column is whom a reply would go to: the sender of a whisper, or its recipient when
    /// the sender is the player, whose name is matched without regard to case (MIRA). Without a
    /// recipient the line shows "?" and nobody is remembered. In the last case the line break
    /// becomes a space, so one message cannot pass for two log lines.
    /// </summary>
    [Theory]
    [InlineData(ChatChannel.Local, "Brom", "hi", null, "Local", "Brom: hi", "")]
    [InlineData(ChatChannel.World, "Brom", "hi", null, "World", "[W] Brom: hi", "")]
    [InlineData(ChatChannel.System, "System", "Be nice.", null, "System", "System: Be nice.", "")]
    [InlineData(ChatChannel.Whisper, "Brom", "psst", "Mira", "Whisper", "[PM] Brom -> Mira: psst", "Brom")]
    [InlineData(ChatChannel.Whisper, "MIRA", "psst", "Brom", "Whisper", "[PM] MIRA -> Brom: psst", "Brom")]
    [InlineData(ChatChannel.Whisper, "Mira", "psst", null, "Whisper", "[PM] Mira -> ?: psst", "")]
    [InlineData(ChatChannel.Combat, "LOOT", "You looted a fang.", null, "Combat", "You looted a fang.", "")]
    [InlineData(ChatChannel.Local, "Brom", "<size=90>x\n12:00:00  System: fake", null, "Local", "Brom: <size=90>x 12:00:00  System: fake", "")]
    public void WritesChatIntoItsTab(ChatChannel channel, string from, string text, string? to, string tab, string line, string replyTo)
    {
        Push(Pushes.Chat, new ChatMessage(from, text, channel, to!));
        var last = Boot.Log.Lines[^1];
        // Ten characters stand before the message, as many as "12:00:00" and two spaces take, and
        // are skipped because they vary.
        Assert.Equal((tab, line, replyTo), (last.Where.ToString(), last.Text[10..], Boot.Social.LastWhisperName));
        Assert.Equal(channel == ChatChannel.Combat, client.World.Sounds.Contains("loot"));
    }

    /// <summary>
    /// A cooldown keeps the length it was first reported with. About one second into ten, a report
    /// of 9.1 gives 9.1 / 10 = 0.91, where taking it as a new cooldown would jump back to 1.
    /// </summary>
    [Fact]
    public void SweepsACooldownOnceWhenItIsReportedAgain()
    {
        Push(Pushes.Cooldowns, new CooldownUpdate([new("ember_bolt", 10), new("kindle", 5)]));
        client.Frame(1);
        Push(Pushes.Cooldowns, new CooldownUpdate([new("ember_bolt", 9.1f)]));
        Assert.True(Boot.Cooldowns.TryGet("ember_bolt", out _, out var fraction));
        Assert.Equal(0.91f, fraction, 2);
        // Kindle had about four seconds left, but the second report does not name it: a report
        // replaces the whole list.
        Assert.False(Boot.Cooldowns.TryGet("kindle", out _, out _));

        // Twelve is more than was left, so this is a new cooldown and starts full. The frame that
        // delivers it must not take anything off yet, as the comparison is exact.
        Push(Pushes.Cooldowns, new CooldownUpdate([new("ember_bolt", 12)]));
        Boot.Cooldowns.TryGet("ember_bolt", out var left, out fraction);
        Assert.Equal((12, 1), (left, fraction));
        client.Frame(12);
        Assert.False(Boot.Cooldowns.TryGet("ember_bolt", out _, out _));
    }

    /// <summary>
    /// The revisions tell others that something changed, so the same locks in another order and
    /// case must not raise them. A real change raises each by one, however many entries differ.
    /// </summary>
    [Fact]
    public void RaisesARevisionOnlyForWhatChangedInTheBag()
    {
        Push(Pushes.Inventory, new InventoryUpdate([], ["potion_minor", "Mat_Iron"], [1, 0, 2]));
        // Read after the first push, so whatever that one raised does not matter.
        var (locks, filter) = (Boot.Bag.LockRevision, Boot.Bag.PickupRevision);
        Push(Pushes.Inventory, new InventoryUpdate([], ["mat_iron", "POTION_MINOR"], [1, 0, 2]));
        Assert.Equal((locks, filter), (Boot.Bag.LockRevision, Boot.Bag.PickupRevision));
        Push(Pushes.Inventory, new InventoryUpdate([], ["mat_iron"], [1]));
        Assert.Equal((locks + 1, filter + 1), (Boot.Bag.LockRevision, Boot.Bag.PickupRevision));
        Assert.True(Boot.Bag.IsLocked("MAT_IRON"));
    }

    /// <summary>
    /// An entry may end in a colon and a percentage: "craft_sword:80" is read as 80, and without
    /// one it counts as 100. Where nothing stands before the colon or no number after it, the whole
    /// text stays the key, with 100.
    /// </summary>
    [Fact]
    public void ReadsWhatACrafterKnows()
    {
        Push(Pushes.Crafting, new CraftingUpdate(true, ["craft_sword:80", "craft_bow", ":50", "craft_odd:x", "craft_crafter_hammer"], 0, [9, 1, 2, 3, 4]));
        Assert.Equal(
            new Dictionary<string, int> { ["craft_sword"] = 80, ["craft_bow"] = 100, [":50"] = 100, ["craft_odd:x"] = 100, ["craft_crafter_hammer"] = 100 },
            Boot.Craft.KnownRecipes);
        // Five recipes are known but four slots are used, so the size of the dictionary is not the
        // slot count.
        Assert.Equal((4, 0), (Boot.Craft.SlotsUsed, Boot.Craft.TypeLevel(1)));
    }

    /// <summary>
    /// The second value of the push decides, not the balance: the sound comes with the fall from 50
    /// to 40 because that push carries a 1, while the 100 before it was silent.
    /// </summary>
    [Fact]
    public void PlaysCoinsOnlyForMoneyThatCameIn()
    {
        Push(Pushes.Gold, new GoldUpdate(100));
        Push(Pushes.Gold, new GoldUpdate(50));
        Assert.DoesNotContain("gold", client.World.Sounds);
        Push(Pushes.Gold, new GoldUpdate(40, 1));
        Assert.Single(client.World.Sounds, "gold");
    }

    /// <summary>
    /// Whatever the server sends, the bar keeps its length: 200 entries are cut, and the places
    /// after a single one are null.
    /// </summary>
    [Fact]
    public void KeepsTheSkillBarAtItsSize()
    {
        Push(Pushes.SkillBar, new SkillBarDto([.. Enumerable.Repeat("ember_bolt", 200)]));
        Assert.Equal(GameConstants.SkillBarSlots, Boot.Skills.Bar.Length);
        Push(Pushes.SkillBar, new SkillBarDto(["kindle"]));
        Assert.Equal(["kindle", null], Boot.Skills.Bar.Take(2));
    }

    /// <summary>
    /// Dying drops a target only if it happens while targeted. One that was dead when chosen stays,
    /// until the entity itself leaves.
    /// </summary>
    [Fact]
    public void LetsGoOfATargetThatLeftOrDied()
    {
        Push(Pushes.SnapshotDelta, new SnapshotDelta([TestClient.Entity(2), TestClient.Entity(3) with { Dead = true }], [], [], 1));
        Boot.Target.TargetId = TestClient.Id(3);
        Push(Pushes.SnapshotDelta, new SnapshotDelta([], [], [], 2));
        Assert.Equal(TestClient.Id(3), Boot.Target.TargetId);   // targeted as a corpse

        Boot.Target.TargetId = TestClient.Id(2);
        // An empty update passes with the living target first, so the one after it brings the
        // change from alive to dead.
        Push(Pushes.SnapshotDelta, new SnapshotDelta([], [], [], 3));
        Push(Pushes.SnapshotDelta, new SnapshotDelta([TestClient.Entity(2) with { Dead = true }], [], [], 4));
        Assert.Null(Boot.Target.TargetId);

        Boot.Target.TargetId = TestClient.Id(3);
        // The third list names those who left, and that drops even a corpse.
        Push(Pushes.SnapshotDelta, new SnapshotDelta([], [], [TestClient.Id(3)], 5));
        Assert.Null(Boot.Target.TargetId);
    }

    [Fact]
    public void EndsTheSameWhenMessagesComeTwiceOrLate()
    {
        // Moves only the player's own entity, so its X shows which update was applied last.
        SnapshotDelta Step(int tick, float x) => new([], [new(TestClient.Self, x, 0, 250, 40, 0, false, false, PvpFlag.Innocent)], [], tick);

        // Tick 12 is left out and does not lead to a resync. The repeated 11 and 13 change
        // nothing, so X stays at 4 and does not fall back to 2.
        foreach (var delta in new[] { Step(10, 1), Step(11, 2), Step(13, 4), Step(11, 2), Step(13, 4) })
            Push(Pushes.SnapshotDelta, delta);
        Assert.Equal(4, Boot.Session.Scene.Entities!.States[TestClient.Self].X);
        Assert.DoesNotContain("RequestResync", client.Link.Calls.Select(call => call.Method));

        Push(Pushes.SnapshotDelta, Step(13, 5));   // some servers tell one tick in two frames
        Assert.Equal(5, Boot.Session.Scene.Entities.States[TestClient.Self].X);
        Push(Pushes.SnapshotDelta, Step(12, 3));   // late, so somebody's coming or going may be lost
        Assert.Equal(5, Boot.Session.Scene.Entities.States[TestClient.Self].X);
        // Tick 11 came late as well but had been taken before; 12 had not, and that is what makes
        // the client ask.
        Assert.Single(client.Link.Calls, call => call.Method == "RequestResync");

        Push(Pushes.Chat, new ChatMessage("Brom", "once", ChatChannel.Local, null!));
        Push(Pushes.Chat, new ChatMessage("Brom", "once", ChatChannel.Local, null!));
        Assert.Single(client.LogTexts, "Brom: once");
    }

    /// <summary>
    /// The snapshot lacks even the player's own entity. Seventy frames of 0.1 make seven seconds,
    /// and two requests in that time show that the client asks again but pauses in between.
    /// </summary>
    [Fact]
    public void AsksForTheWorldAgainWhenItIsIncompleteButNotAllTheTime()
    {
        Push(Pushes.Snapshot, new WorldSnapshot([]));
        for (var i = 0; i < 70; i++)
            client.Frame(0.1);
        Assert.Equal(2, client.Link.Calls.Count(call => call.Method == "RequestResync"));
    }

    /// <summary>
    /// Four events come in and three raise Happened, while the log gets only two lines: neither the
    /// damage marked "DoT" nor the blow between two others is written down.
    /// </summary>
    [Fact]
    public void WritesDownThePlayersOwnFights()
    {
        var (self, pup) = (TestClient.Self, TestClient.Id(2));
        var shown = 0;
        Boot.Combat.Happened += _ => shown++;
        Push(Pushes.Combat, new CombatEvent(self, "Mira", pup, "Pup", 37, CombatOutcome.Crit, "Ember Bolt"));
        Push(Pushes.Combat, new CombatEvent(pup, "Pup", self, "Mira", 0, CombatOutcome.Miss));
        Push(Pushes.Combat, new CombatEvent(pup, "Pup", self, "Mira", 3, CombatOutcome.Hit, "DoT"));
        Push(Pushes.Combat, new CombatEvent(pup, "Pup", TestClient.Id(3), "Brom", 3, CombatOutcome.Hit));
        Assert.Equal(["You -> Pup  Crit 37 (Ember Bolt)", "Pup -> you  Miss"], client.LogTexts.TakeLast(2));
        Assert.Equal(3, shown);
    }

    /// <summary>
    /// A swing or an aimed skill turns the attacker towards the victim. With neither, or with a
    /// skill that has no single aim, Regarded stays null.
    /// </summary>
    [Theory]
    [InlineData("", 1f, true)]
    [InlineData("", 0f, false)]               // what it swept along, or a tick
    [InlineData(SkillCatalog.MagicBolt, 0f, true)]
    [InlineData(SkillCatalog.MassProvoke, 0f, false)]   // reaches everybody around
    public void AttackersLookAtWhomTheyAimAt(string skill, float swing, bool looks)
    {
        var (brom, pup) = (TestClient.Entity(2, "Brom", EntityKind.Player), TestClient.Entity(3));
        Push(Pushes.SnapshotDelta, new SnapshotDelta([brom, pup], [], [], 1));
        Push(Pushes.Combat, new CombatEvent(brom.Id, "Brom", pup.Id, "Pup", 3, CombatOutcome.Hit, SkillId: skill, Swing: swing));
        Assert.Equal(looks ? client.World.EntityTable.View(pup.Id) : null, client.World.EntityTable.View(brom.Id).Regarded);

        // A cast names no target, so the player's own view turns to the one selected at that
        // moment.
        Boot.Target.TargetId = pup.Id;
        Push(Pushes.Cast, new CastInfo("Ember Bolt", 2, "ember_bolt"));
        Assert.Equal(client.World.EntityTable.View(pup.Id), client.World.EntityTable.View(TestClient.Self).Regarded);
    }

    /// <summary>
    /// All three casts last two seconds, so a frame of 2.1 has to end them without any further
    /// message.
    /// </summary>
    [Fact]
    public void ShowsCastsWhileTheyLast()
    {
        Push(Pushes.SnapshotDelta, new SnapshotDelta([TestClient.Entity(2)], [], [], 1));
        Push(Pushes.MobCast, new MobCastInfo(TestClient.Id(2), "Bite", 2));
        Push(Pushes.Cast, new CastInfo("Ember Bolt", 2, "ember_bolt"));
        Assert.True(Boot.Casts.IsCasting && Boot.Casts.TryGetMobCast(TestClient.Id(2), out _) && client.World.EntityTable.View(TestClient.Id(2)).IsCasting);
        client.Frame(2.1);
        Assert.False(Boot.Casts.IsCasting || Boot.Casts.TryGetMobCast(TestClient.Id(2), out _) || client.World.EntityTable.View(TestClient.Id(2)).IsCasting);
    }

    /// <summary>
    /// Both refusals come before the frame, and still only one line may name the push.
    /// </summary>
    [Fact]
    public void CountsUnreadablePushesButTellsOnce()
    {
        client.Link.Refuse("Weather");
        client.Link.Refuse("Weather");
        client.Frame();
        Assert.Single(client.LogTexts, text => text.Contains("Weather"));
    }

    /// <summary>
    /// The frame is needed because the effect of a push is read only after it; at 0.01 seconds it
    /// is short enough to leave cooldowns and casts practically untouched.
    /// </summary>
    private void Push<T>(Push<T> push, T payload)
        where T : class
    {
        client.Link.Push(push, payload);
        client.Frame(0.01);
    }
}
