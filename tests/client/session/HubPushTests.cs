using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class HubPushTests
{
    // The name on the wire, what it carries, and the event it raises.
    private const string Pushes = """
        Snapshot WorldSnapshot SnapshotReceived
        SnapshotDelta SnapshotDelta SnapshotDeltaReceived
        Chat ChatMessage ChatReceived
        Combat CombatEvent CombatReceived
        Totems TotemList TotemsReceived
        Traps TrapList TrapsReceived
        Whisps WhispList WhispsReceived
        AreaEffect AreaEffectEvent AreaEffectReceived
        Progress ProgressUpdate ProgressReceived
        Cast CastInfo CastReceived
        MobCast MobCastInfo MobCastReceived
        Inventory InventoryUpdate InventoryReceived
        Warehouse WarehouseUpdate WarehouseReceived
        AccountWarehouse AccountWarehouseUpdate AccountWarehouseReceived
        BuyBack BuyBackUpdate BuyBackReceived
        Restore RestoreUpdate RestoreReceived
        Stats StatsUpdate StatsReceived
        Favor FavorUpdate FavorReceived
        Learned LearnedSkills LearnedReceived
        SkillBar SkillBarDto SkillBarReceived
        Subclasses SubclassListDto SubclassesReceived
        DebugConfig DebugConfigDto DebugConfigReceived
        TradeRequest TradeRequestNotice TradeRequestReceived
        Trade TradeStateUpdate TradeStateReceived
        Dialog NpcDialog DialogReceived
        QuestLog QuestLog QuestLogReceived
        QuestMarks QuestMarks QuestMarksReceived
        AutoConfig AutoHuntConfigDto AutoConfigReceived
        AutoHunt AutoHuntStatus AutoHuntStatusReceived
        SocialOptions SocialOptionsUpdate SocialOptionsReceived
        Crafting CraftingUpdate CraftingReceived
        Region RegionNotice RegionReceived
        Notice string NoticeReceived
        Clock ClockState ClockReceived
        Selection SelectionOffer SelectionReceived
        TitleColors TitleColorOffer TitleColorsReceived
        Buffs BuffUpdate BuffsReceived
        TargetBuffs TargetBuffUpdate TargetBuffsReceived
        Gold GoldUpdate GoldReceived
        Cooldowns CooldownUpdate CooldownsReceived
        AutoTarget AutoTargetUpdate AutoTargetReceived
        TargetDetails TargetDetails TargetDetailsReceived
        DropLookupResult DropLookupResult DropLookupReceived
        PvpState PvpState PvpStateReceived
        AdminWho AdminWhoDto AdminWhoReceived
        AdminBag AdminBagDto AdminBagReceived
        AdminGivePicker AdminBagDto AdminGivePickerReceived
        SelfState SelfStateDto SelfStateReceived
        Titles TitlesDto TitlesReceived
        ResurrectOffer ResurrectOffer ResurrectOfferReceived
        Party PartyUpdate PartyReceived
        PartyInvite PartyInviteDto PartyInviteReceived
        PartyBuffInfo PartyBuffInfo PartyBuffInfoReceived
        ForceDisconnect string ForceDisconnected
        """;

    [Fact]
    public async Task RaisesTheEventOfEveryPushWithItsContent()
    {
        await using var server = await TestHub.StartAsync();
        await using var net = new NetworkChannel();
        var received = new ConcurrentQueue<string>();
        var rows = Pushes.Split('\n').Select(row => row.Trim().Split(' ')).ToList();
        foreach (var row in rows)
            Listen(net, row[2], payload => received.Enqueue($"{row[0]} {FakeLink.ToJson(payload)}"));
        await net.ConnectAsync(server.Url);

        var sent = new List<string>();
        foreach (var row in rows)
        {
            var payload = Samples.Make(row[1] == "string" ? typeof(string) : typeof(GameConstants).Assembly.GetType("Game.Shared." + row[1])!, sent.Count);
            sent.Add($"{row[0]} {FakeLink.ToJson(payload)}");
            await server.PushAsync(row[0], payload);
        }
        await Wait.Until(() => received.Count >= sent.Count);
        Assert.Equal(sent, received);
    }

    private static void Listen(NetworkChannel net, string name, Action<object?> note)
    {
        var raised = typeof(NetworkChannel).GetEvent(name, BindingFlags.Public | BindingFlags.Instance)!;
        var payload = Expression.Parameter(raised.EventHandlerType!.GetGenericArguments()[0]);
        var handler = Expression.Lambda(raised.EventHandlerType, Expression.Invoke(Expression.Constant(note), Expression.Convert(payload, typeof(object))), payload);
        raised.AddEventHandler(net, handler.Compile());
    }
}
