using Game.Shared;
using Microsoft.AspNetCore.SignalR;

namespace Game.Server.Tests;

public sealed class CallTests
{
    private static readonly Guid Anybody = Guid.NewGuid();

    // Every call that a client makes, with arguments of the kinds it sends.
    private static readonly Dictionary<string, object?[]> AccountCalls = new()
    {
        ["Register"] = [new AuthRequest("Someone", "pass", GameConstants.ProtocolVersion), GameConstants.GameVersion],
        ["Login"] = [new AuthRequest("Someone", "pass", GameConstants.ProtocolVersion), GameConstants.GameVersion],
        ["ListCharacters"] = [],
        ["CreateCharacter"] = [new CreateCharacterRequest("Someone", Race.Elf, BaseClass.Mage)],
        ["DeleteCharacter"] = [1],
        ["CancelDeleteCharacter"] = [1],
        ["EnterWorld"] = [new EnterWorldRequest(1)],
        ["LeaveWorld"] = [],
        ["Logout"] = [],
        ["StartOfflineFarm"] = [],
        ["RequestResync"] = [],
    };

    internal static readonly Dictionary<string, object?[]> WorldCalls = new()
    {
        ["Move"] = [new MoveCommand(1, 2)],
        ["SetMoveState"] = [1],
        ["SetViewDistance"] = [1f],
        ["Follow"] = [null],
        ["SetTarget"] = [null],
        ["Attack"] = [Anybody],
        ["Assist"] = [Anybody],
        ["UseSkill"] = ["x", null],
        ["CancelCast"] = [],
        ["InspectTarget"] = [Anybody, true],
        ["Respawn"] = [],
        ["ResurrectResponse"] = [true],
        ["TogglePvp"] = [true],
        ["ToggleCounterAttack"] = [true],
        ["ToggleAutoHunt"] = [true],
        ["SetAutoHuntConfig"] = [new AutoHuntConfigDto(false, 0, 0, false, null, null)],
        ["LearnSkill"] = ["x"],
        ["BuyStatSwaps"] = [Array.Empty<StatSwapPurchaseDto>()],
        ["SetSkillBar"] = [new string?[] { "x", null }],
        ["RemoveBuff"] = ["x"],
        ["EquipItem"] = [Anybody],
        ["UnequipAll"] = [],
        ["SaveEquipPreset"] = [1],
        ["ApplyEquipPreset"] = [1],
        ["UsePotion"] = [Anybody],
        ["UsePotionOn"] = [Anybody, Anybody],
        ["OpenBox"] = [Anybody],
        ["SelectBoxItems"] = [Anybody, new string?[] { "x", null }],
        ["DisassembleItem"] = [Anybody],
        ["Enchant"] = [Anybody, Anybody],
        ["RerollAttributes"] = [Anybody, Anybody],
        ["RemoveItem"] = [Anybody, true, 1],
        ["RestoreItem"] = [1],
        ["SetItemLock"] = ["x", true],
        ["SetPickupFilter"] = [1, 1],
        ["LookupDrops"] = ["x"],
        ["TalkToNpc"] = [Anybody],
        ["QuestAction"] = ["x", "x", Anybody],
        ["BufferAction"] = [Anybody, "x", "x"],
        ["BuyItem"] = [Anybody, "x", 1],
        ["SellItem"] = [Anybody, Anybody, 1],
        ["InstantSell"] = [Anybody, 1, 1],
        ["BuyBack"] = [Anybody, 1],
        ["Teleport"] = [Anybody, "x"],
        ["ForgetSkill"] = [Anybody, "x"],
        ["BuySpBottle"] = [Anybody],
        ["OpenWarehouse"] = [],
        ["WarehouseDeposit"] = [Anybody],
        ["WarehouseWithdraw"] = [Anybody],
        ["OpenAccountWarehouse"] = [],
        ["AccountWarehouseDeposit"] = [Anybody],
        ["AccountWarehouseWithdraw"] = [Anybody],
        ["Craft"] = ["x", true, 1, 1],
        ["ForgetRecipe"] = ["x"],
        ["SpendCraftPoint"] = [1],
        ["RespecCraft"] = [Anybody],
        ["TradeRequest"] = [Anybody],
        ["TradeRespond"] = [true],
        ["TradeOffer"] = [Array.Empty<TradeOfferEntry>()],
        ["TradeGold"] = [1L],
        ["TradeReady"] = [],
        ["TradeCancel"] = [],
        ["Chat"] = ["x", 0, "x"],
        ["FriendCommand"] = ["x", "x"],
        ["BlockCommand"] = ["x", "x"],
        ["Like"] = ["x"],
        ["PartyInvite"] = [Anybody],
        ["PartyInviteByName"] = ["x"],
        ["PartyRespond"] = [true],
        ["PartyLeave"] = [],
        ["PartyKick"] = [Anybody],
        ["PartyBuffInfo"] = [Anybody, "x"],
        ["PartyChangeLeader"] = [Anybody],
        ["PartySetLootMode"] = [2],
        ["RequestLeaderboard"] = ["x"],
        ["SetTitle"] = ["x"],
        ["SetCustomTitle"] = ["x"],
        ["SetTitleColor"] = ["x"],
        ["TakeSubclass"] = [1],
        ["SwitchSubclass"] = [1],
        ["BuySubclassTicket"] = [],
        ["AdminCommand"] = ["x", "x"],
        ["AdminEnchant"] = [Anybody, 1],
        ["AdminRemoveItem"] = ["x", Anybody],
        ["AdminGiveItem"] = ["x", Anybody, 1],
        ["DebugLevel"] = [1],
        ["DebugLearnAll"] = [],
        ["DebugBuff"] = [],
        ["DebugGold"] = [1L],
        ["DebugSp"] = [1L],
        ["DebugTeleport"] = [1f, 1f],
        ["DebugGive"] = ["x", 1],
        ["DebugKarma"] = [1],
        ["DebugBecomeCrafter"] = [],
        ["DebugSetCraftLevels"] = [1, 1, 1, 1, 1, 1],
        ["DebugSecondClass"] = [1],
        ["DebugThirdClass"] = [1],
        ["DebugFourthClass"] = [],
        ["DebugAddSubclass"] = [1],
        ["DebugReset"] = [1, 1],
        ["DebugCancelAttr"] = [1],
        ["RequestDebugConfig"] = [],
        ["SetDebugConfig"] = [new DebugConfigDto(1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0)],
    };

    [Fact]
    public async Task UnderstandsEveryCallInTheWorldAndOutside()
    {
        await using var server = await TestServer.Start();
        await using var stranger = await TestPlayer.Connect(server.Game);
        await using var player = await TestPlayer.Enter(server.Game, "Boss");

        var refused = new List<string>();
        foreach (var (caller, calls) in new[] { (player, WorldCalls.AsEnumerable()), (stranger, AccountCalls.Concat(WorldCalls)) })
        {
            foreach (var (method, arguments) in calls)
            {
                try
                {
                    await caller.Run(method, arguments);
                }
                catch (HubException error)
                {
                    refused.Add($"{method}: {error.Message}");
                }
            }
        }
        Assert.Empty(refused);
    }
}
