/*
 * Checks what NetworkChannel puts on the wire for its outgoing calls, with a FakeLink recording
 * them in place of a server. The table in Plain gives the method, the wire name and the argument
 * order; the first test invokes its rows by reflection with values from Samples and compares the
 * JSON. It then holds the channel's public methods against Plain and Special together, so a method
 * in neither list is noticed. The second test calls the special methods directly and compares the
 * full text of what was written. Both rely on the constructor having connected the channel, and
 * xUnit builds a new instance for each test, so recordings do not mix.
 */
using System.Reflection;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>
/// A new public method on NetworkChannel whose name ends in Async needs a row in Plain, or a name
/// in Special plus an expectation in the second test. Renaming a parameter there also means
/// changing its name in the third column, because the arguments are looked up by that name.
/// </summary>
public sealed class HubMethodTests
{
    // The method, the name on the wire, and what travels, in this order.
    private const string Plain = """
        ListCharactersAsync           | ListCharacters           |
        DeleteCharacterAsync          | DeleteCharacter          | characterId
        CancelDeleteCharacterAsync    | CancelDeleteCharacter    | characterId
        LeaveWorldAsync               | LeaveWorld               |
        LogoutAsync                   | Logout                   |
        StartOfflineFarmAsync         | StartOfflineFarm         |
        RequestResyncAsync            | RequestResync            |
        SetMoveStateAsync             | SetMoveState             | state
        SetViewDistanceAsync          | SetViewDistance          | distance
        FollowAsync                   | Follow                   | targetId
        SetTargetAsync                | SetTarget                | targetId
        AttackAsync                   | Attack                   | targetId
        AssistAsync                   | Assist                   | targetId
        UseSkillAsync                 | UseSkill                 | skillId targetId
        CancelCastAsync               | CancelCast               |
        InspectTargetAsync            | InspectTarget            | targetId withDrops
        RespawnAsync                  | Respawn                  |
        ResurrectResponseAsync        | ResurrectResponse        | accept
        TogglePvpAsync                | TogglePvp                | enabled
        ToggleCounterAttackAsync      | ToggleCounterAttack      | enabled
        ToggleAutoHuntAsync           | ToggleAutoHunt           | enabled
        SetAutoHuntConfigAsync        | SetAutoHuntConfig        | config
        LearnSkillAsync               | LearnSkill               | skillId
        BuyStatSwapsAsync             | BuyStatSwaps             | picks
        SetSkillBarAsync              | SetSkillBar              | slots
        RemoveBuffAsync               | RemoveBuff               | buffKey
        EquipItemAsync                | EquipItem                | instanceId
        UnequipAllAsync               | UnequipAll               |
        SaveEquipPresetAsync          | SaveEquipPreset          | slot
        ApplyEquipPresetAsync         | ApplyEquipPreset         | slot
        OpenBoxAsync                  | OpenBox                  | instanceId
        SelectBoxItemsAsync           | SelectBoxItems           | instanceId itemIds
        DisassembleItemAsync          | DisassembleItem          | instanceId
        EnchantAsync                  | Enchant                  | scrollInstanceId targetInstanceId
        RerollAttributesAsync         | RerollAttributes         | scrollInstanceId targetInstanceId
        RemoveItemAsync               | RemoveItem               | instanceId all quantity
        RestoreItemAsync              | RestoreItem              | index
        SetItemLockAsync              | SetItemLock              | defId locked
        SetPickupFilterAsync          | SetPickupFilter          | category minRarity
        LookupDropsAsync              | LookupDrops              | query
        TalkToNpcAsync                | TalkToNpc                | npcEntityId
        QuestActionAsync              | QuestAction              | action id npcEntityId
        BufferActionAsync             | BufferAction             | npcEntityId action skillId
        BuyItemAsync                  | BuyItem                  | npcEntityId itemDefId quantity
        SellItemAsync                 | SellItem                 | npcEntityId instanceId quantity
        InstantSellAsync              | InstantSell              | npcEntityId category rarity
        BuyBackAsync                  | BuyBack                  | npcEntityId index
        TeleportAsync                 | Teleport                 | npcEntityId zoneId
        ForgetSkillAsync              | ForgetSkill              | npcEntityId skillId
        BuySpBottleAsync              | BuySpBottle              | npcEntityId
        OpenWarehouseAsync            | OpenWarehouse            |
        WarehouseDepositAsync         | WarehouseDeposit         | instanceId
        WarehouseWithdrawAsync        | WarehouseWithdraw        | instanceId
        OpenAccountWarehouseAsync     | OpenAccountWarehouse     |
        AccountWarehouseDepositAsync  | AccountWarehouseDeposit  | instanceId
        AccountWarehouseWithdrawAsync | AccountWarehouseWithdraw | instanceId
        CraftAsync                    | Craft                    | recipeId useWarehouse recipePercent count
        ForgetRecipeAsync             | ForgetRecipe             | recipeId
        SpendCraftPointAsync          | SpendCraftPoint          | type
        RespecCraftAsync              | RespecCraft              | npcEntityId
        TradeRequestAsync             | TradeRequest             | targetId
        TradeRespondAsync             | TradeRespond             | accept
        TradeOfferAsync               | TradeOffer               | entries
        TradeGoldAsync                | TradeGold                | gold
        TradeReadyAsync               | TradeReady               |
        TradeCancelAsync              | TradeCancel              |
        ChatAsync                     | Chat                     | text channel whisperTarget
        FriendCommandAsync            | FriendCommand            | action name
        BlockCommandAsync             | BlockCommand             | action name
        LikeAsync                     | Like                     | name
        PartyInviteAsync              | PartyInvite              | targetId
        PartyInviteByNameAsync        | PartyInviteByName        | name
        PartyRespondAsync             | PartyRespond             | accept
        PartyLeaveAsync               | PartyLeave               |
        PartyKickAsync                | PartyKick                | targetId
        PartyBuffInfoAsync            | PartyBuffInfo            | memberId key
        PartyChangeLeaderAsync        | PartyChangeLeader        | targetId
        PartySetLootModeAsync         | PartySetLootMode         | mode
        RequestLeaderboardAsync       | RequestLeaderboard       | category
        SetTitleAsync                 | SetTitle                 | category
        SetCustomTitleAsync           | SetCustomTitle           | text
        SetTitleColorAsync            | SetTitleColor            | color
        TakeSubclassAsync             | TakeSubclass             | thirdClassId
        SwitchSubclassAsync           | SwitchSubclass           | slot
        BuySubclassTicketAsync        | BuySubclassTicket        |
        AdminCommandAsync             | AdminCommand             | command argument
        AdminEnchantAsync             | AdminEnchant             | instanceId value
        AdminRemoveItemAsync          | AdminRemoveItem          | targetName instanceId
        AdminGiveItemAsync            | AdminGiveItem            | targetName instanceId quantity
        DebugLevelAsync               | DebugLevel               | delta
        DebugLearnAllAsync            | DebugLearnAll            |
        DebugBuffAsync                | DebugBuff                |
        DebugGoldAsync                | DebugGold                | amount
        DebugSpAsync                  | DebugSp                  | amount
        DebugTeleportAsync            | DebugTeleport            | x y
        DebugGiveAsync                | DebugGive                | defId quantity
        DebugKarmaAsync               | DebugKarma               | delta
        DebugBecomeCrafterAsync       | DebugBecomeCrafter       |
        DebugSetCraftLevelsAsync      | DebugSetCraftLevels      | generic weapon armour jewels apothecary scribe
        DebugSecondClassAsync         | DebugSecondClass         | classId
        DebugThirdClassAsync          | DebugThirdClass          | thirdClassId
        DebugFourthClassAsync         | DebugFourthClass         |
        DebugAddSubclassAsync         | DebugAddSubclass         | thirdClassId
        DebugResetAsync               | DebugReset               | race baseClass
        DebugCancelAttrAsync          | DebugCancelAttr          | index
        RequestDebugConfigAsync       | RequestDebugConfig       |
        SetDebugConfigAsync           | SetDebugConfig           | config
        """;

    // These put their arguments into a record, or choose between two names.
    private static readonly string[] Special =
        ["RegisterAsync", "LoginAsync", "CreateCharacterAsync", "EnterWorldAsync", "MoveAsync", "UsePotionAsync"];

    /// <summary>
    /// Kept as a field because the tests read the recorded calls from the same instance the channel
    /// sends through.
    /// </summary>
    private readonly FakeLink link = new();
    private readonly NetworkChannel net;

    public HubMethodTests()
    {
        // The channel asks this factory for its link and gets the field, so whatever it sends can
        // be read back from there.
        net = new(() => link);
        // A constructor cannot await, so it blocks until the connection stands; the tests send
        // right away and count on it.
        net.ConnectAsync("").Wait();
    }

    /// <summary>
    /// Mismatches are gathered in a list instead of failing at the first, so one run names all the
    /// wrong rows together with what was really sent.
    /// </summary>
    [Fact]
    public void SendsEveryCallAsTheServerExpectsIt()
    {
        var wrong = new List<string>();
        // Splitting on the bar gives three columns even when nothing travels, because such a row
        // still ends in a bar: LogoutAsync yields "LogoutAsync", "Logout" and an empty third
        // entry, so row[2] exists. Trimming removes the padding, and a carriage return too if the
        // source has such line ends.
        var rows = Plain.Split('\n').Select(row => row.Split('|', StringSplitOptions.TrimEntries)).ToList();
        foreach (var row in rows)
        {
            // The lookup goes by name alone, so it throws if the method has overloads. A name that
            // does not exist gives null, and the next statement then fails on it.
            var method = typeof(NetworkChannel).GetMethod(row[0])!;
            // Seeds start at 1 and rise with the position, so neighbouring parameters of one type
            // get different values and swapped arguments show up. Two Guid parameters in first and
            // second place would get Id(2) and Id(3), two bools false and true.
            var values = method.GetParameters().Select((parameter, i) => (parameter.Name!, Value: Samples.Make(parameter.ParameterType, i + 1))).ToDictionary();
            // Without this the calls of earlier rows would still be there and Assert.Single below
            // would fail from the second row on.
            link.Calls.Clear();
            // The values go in by parameter order, which the dictionary keeps because nothing is
            // removed from it. The returned task is not awaited, so the call has to be on the link
            // by the time Invoke returns.
            method.Invoke(net, [.. values.Values]);
            // The third column, not the method's signature, decides which arguments are expected
            // and in which order. A method may therefore take its parameters in another order than
            // they travel; a name that is no parameter throws when the sequence is read.
            var expected = row[2].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => $"{FakeLink.ToJson(values[name])}");
            // This also fails when a method sends nothing or sends twice.
            var (name, args) = Assert.Single(link.Calls);
            // Both sides are compared as JSON text, because arrays would otherwise be compared by
            // reference and not by content.
            var sent = args.Select(value => $"{FakeLink.ToJson(value)}");
            if (name != row[1] || !sent.SequenceEqual(expected))
                wrong.Add($"{row[0]}: {name}({string.Join(", ", sent)})");
        }
        Assert.Empty(wrong);

        // DeclaredOnly keeps out what is inherited from object, and the suffix keeps out members
        // such as On. The two excluded names open and close the channel and stand in neither list.
        var all = typeof(NetworkChannel).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Select(method => method.Name).Where(name => name.EndsWith("Async") && name is not ("ConnectAsync" or "DisposeAsync"));
        // Both sides are sorted, since the table's order means nothing. Duplicates still count: a
        // name that stands in both Plain and Special makes the lists differ, as does a row left
        // behind for a method that was removed.
        Assert.Equal(all.Order(), rows.Select(row => row[0]).Concat(Special).Order());
    }

    /// <summary>
    /// The tasks are not awaited, and the expected list follows the order of the calls, so a call
    /// added here needs its line at the same place below.
    /// </summary>
    [Fact]
    public void PacksTheSpecialCalls()
    {
        // Two different ids, so that item and target cannot change places unnoticed.
        var (item, target) = (TestClient.Id(1), TestClient.Id(2));
        // The caller gives only a name and a password; the channel itself adds the protocol number
        // inside the record and the second argument beside it. Login and Register carry the same
        // content and differ only in the name.
        net.LoginAsync("mira", "secret");
        net.RegisterAsync("mira", "secret");
        // Enums travel as numbers, so Elf, Mage and Female each appear as 1 in the expected text.
        // Reordering the members of such an enum would change what is sent.
        net.CreateCharacterAsync("Mira", Race.Elf, BaseClass.Mage, Gender.Female, 1, 2, 3);
        net.EnterWorldAsync(7);
        // Two loose coordinates become one record, and a whole float is written without decimals:
        // 1.5f and 2 give 1.5 and 2.
        net.MoveAsync(1.5f, 2);
        // The target decides the name: with one the call goes out as UsePotionOn with two
        // arguments, without one as UsePotion with the item alone.
        net.UsePotionAsync(item, target);
        net.UsePotionAsync(item);
        // A missing target is still sent as null in second place, so the number of arguments stays
        // two.
        net.UseSkillAsync("ember_bolt", null);
        // Null is treated differently by the next two calls: SetTitle turns it into an empty text,
        // while Like passes it on as null.
        net.SetTitleAsync(null);
        net.LikeAsync(null);
        // An entry is the wire name directly followed by the JSON array of its arguments, so this
        // pins property names, their order and the number format as well.
        Assert.Equal(
        [
            """Login[{"username":"mira","password":"secret","protocol":57},"0.277.1"]""",
            """Register[{"username":"mira","password":"secret","protocol":57},"0.277.1"]""",
            """CreateCharacter[{"name":"Mira","race":1,"baseClass":1,"gender":1,"hair":1,"hairColor":2,"skin":3}]""",
            """EnterWorld[{"characterId":7}]""",
            """Move[{"targetX":1.5,"targetY":2}]""",
            $"""UsePotionOn["{item}","{target}"]""",
            $"""UsePotion["{item}"]""",
            """UseSkill["ember_bolt",null]""",
            """SetTitle[""]""",
            """Like[null]""",
        ], link.Written);
    }
}
