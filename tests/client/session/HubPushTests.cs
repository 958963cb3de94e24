/*
 * Checks that the pushes named in Promised arrive at a connected NetworkChannel with the content
 * they were sent with. The test registers a listener for each public static field of Pushes,
 * connects to a TestHub and has it send a sample payload per row. Sender and listener write the
 * same kind of line (name, type, JSON), so comparing two lists covers all three.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class HubPushTests
{
    // A promise to every server: the name on the wire, and what it carries.
    private const string Promised = """
        Snapshot WorldSnapshot
        SnapshotDelta SnapshotDelta
        Chat ChatMessage
        Combat CombatEvent
        Totems TotemList
        Traps TrapList
        Whisps WhispList
        AreaEffect AreaEffectEvent
        Progress ProgressUpdate
        Cast CastInfo
        MobCast MobCastInfo
        Inventory InventoryUpdate
        Warehouse WarehouseUpdate
        AccountWarehouse AccountWarehouseUpdate
        BuyBack BuyBackUpdate
        Restore RestoreUpdate
        Stats StatsUpdate
        Favor FavorUpdate
        Learned LearnedSkills
        SkillBar SkillBarDto
        Subclasses SubclassListDto
        DebugConfig DebugConfigDto
        TradeRequest TradeRequestNotice
        Trade TradeStateUpdate
        Dialog NpcDialog
        QuestLog QuestLog
        QuestMarks QuestMarks
        AutoConfig AutoHuntConfigDto
        AutoHunt AutoHuntStatus
        SocialOptions SocialOptionsUpdate
        Crafting CraftingUpdate
        Region RegionNotice
        Notice string
        Clock ClockState
        Selection SelectionOffer
        TitleColors TitleColorOffer
        Buffs BuffUpdate
        TargetBuffs TargetBuffUpdate
        Gold GoldUpdate
        Cooldowns CooldownUpdate
        AutoTarget AutoTargetUpdate
        TargetDetails TargetDetails
        DropLookupResult DropLookupResult
        PvpState PvpState
        AdminWho AdminWhoDto
        AdminBag AdminBagDto
        AdminGivePicker AdminBagDto
        SelfState SelfStateDto
        Titles TitlesDto
        ResurrectOffer ResurrectOffer
        Party PartyUpdate
        PartyInvite PartyInviteDto
        PartyBuffInfo PartyBuffInfo
        ForceDisconnect string
        """;

    [Fact]
    public async Task HearsEveryPushWithItsContent()
    {
        await using var server = await TestHub.StartAsync();
        // Declared after the server and therefore disposed before it, so the client leaves while
        // its hub still runs.
        await using var net = new NetworkChannel();
        // Pushes may arrive on other threads than the test's own.
        var received = new ConcurrentQueue<string>();
        var pushes = typeof(Pushes).GetFields(BindingFlags.Public | BindingFlags.Static);
        // The fields differ in their T, so dynamic lets the runtime pick it for Listen. Listening
        // starts before the connection, so no push can come too early.
        foreach (var field in pushes)
            Listen(net, (dynamic)field.GetValue(null)!, received);
        await net.ConnectAsync(server.Url);

        var sent = new List<string>();
        foreach (var row in Promised.Split('\n').Select(row => row.Trim().Split(' ')))
        {
            // The number of rows already sent is the seed, which makes successive payloads differ.
            var payload = Samples.Make(row[1] == "string" ? typeof(string) : typeof(GameConstants).Assembly.GetType("Game.Shared." + row[1])!, sent.Count);
            sent.Add($"{row[0]} {row[1]} {FakeLink.ToJson(payload)}");
            await server.PushAsync(row[0], payload);
        }
        // Sending does not wait for the handlers, so the lists are compared only once enough lines
        // are in.
        await Wait.Until(() => received.Count >= sent.Count);
        Assert.Equal(sent, received);
        // A field of Pushes without a row would hear nothing and go unnoticed above; the count
        // reveals it.
        Assert.Equal(sent.Count, pushes.Length);
    }

    /// <summary>
    /// String is special because typeof(string).Name would give "String", not the table's "string".
    /// </summary>
    private static void Listen<T>(NetworkChannel net, Push<T> push, ConcurrentQueue<string> received)
        where T : class =>
        net.On(push, payload => received.Enqueue($"{push.Name} {(payload is string ? "string" : typeof(T).Name)} {FakeLink.ToJson(payload)}"));
}
