/*
 * Drives the client's commands over a recording link and compares what was sent, as text in
 * Link.Written, with what the player reads in LogTexts. xUnit creates the class anew for each test
 * and each row of data, so every case starts with its own client and the constructor's three
 * entities; the player is Mira, entity 1. Server pushes are queued with Link.Push and followed by
 * a client.Frame before their effect is checked. Link.Failure makes calls fail, and Link.Answers
 * supplies their results.
 */
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>What the player does, and what the server hears of it.</summary>
public sealed class CommandTests : IDisposable
{
    /// <summary>
    /// Id(n) puts n into the first eight hex digits, which is why Brom appears as 00000003 in the
    /// expected texts.
    /// </summary>
    private static readonly Guid Pup = TestClient.Id(2);
    private static readonly Guid Brom = TestClient.Id(3);
    private static readonly Guid Pell = TestClient.Id(4);

    private readonly TestClient client = TestClient.InWorld();

    public CommandTests()
    {
        var table = client.World.EntityTable;
        table.Put(TestClient.Entity(2, x: 24100));
        table.Put(TestClient.Entity(3, "Brom", EntityKind.Player, x: 24200));
        table.Put(TestClient.Entity(4, "Gatekeeper Pell", EntityKind.Npc, x: 24500) with { Title = "Teleporter" });
    }

    private GameBoot Boot => client.Boot;

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Command names match without regard to case, yet "/Help" is passed on as typed. A longer name
    /// is no match ("/titles"), nor is an argument the command does not take ("/where Brom").
    /// "/kick" and "/enchant" are unknown here because this player is not staff.
    /// </summary>
    [Theory]
    // What is typed, and what is sent or, after "log", what the player reads.
    [InlineData("  hi there ", """Chat["hi there",0,null]""")]
    [InlineData("!hi", """Chat["hi",1,null]""")]
    [InlineData("!  ", "")]
    [InlineData("/w Brom see you", """Chat["see you",3,"Brom"]""")]
    [InlineData("/w Brom", "log Usage: /w <name> <message>")]
    [InlineData("/w @t follow @s", """Chat["follow Mira",3,"Brom"]""")]
    [InlineData("/fadd Brom", """FriendCommand["add","Brom"]""")]
    [InlineData("/flist", """FriendCommand["list",""]""")]
    [InlineData("/block Brom", """BlockCommand["block","Brom"]""")]
    [InlineData("/BLOCK-W", """BlockCommand["whispers",""]""")]
    [InlineData("/block", """BlockCommand["all",""]""")]
    [InlineData("/title The Brave", """SetCustomTitle["The Brave"]""")]
    [InlineData("/titlecolor gold", """SetTitleColor["gold"]""")]
    [InlineData("/title", """SetCustomTitle[""]""")]
    [InlineData("/titles", "log Unknown command: /titles")]
    [InlineData("/return", """UseSkill["return_town","00000003-0000-0000-0000-000000000000"]""")]
    [InlineData("/ptkick Brom", "log Not a party member.")]
    [InlineData("/where", """AdminCommand["where",""]""")]
    [InlineData("/where Brom", "log Unknown command: /where Brom")]
    [InlineData("/Help stat", """AdminCommand["Help","stat"]""")]
    [InlineData("/kick Brom", "log Unknown command: /kick Brom")]
    [InlineData("/enchant 16", "log Unknown command: /enchant 16")]
    [InlineData("/target teleporter gatekeeper pell", """SetTarget["00000004-0000-0000-0000-000000000000"]""")]
    public void UnderstandsTheChatLine(string typed, string outcome)
    {
        Boot.Target.TargetId = Brom;
        client.Link.Calls.Clear();
        Boot.ChatLine.Say(typed);
        if (outcome.StartsWith("log "))
            Assert.Equal(outcome[4..], client.LogTexts.Last());
        // A "log" row and an empty row both demand that nothing was sent; the empty one does not
        // look at the log.
        Assert.Equal(outcome.StartsWith("log ") || outcome == "" ? [] : [outcome], client.Link.Written);
    }

    /// <summary>
    /// Three ways a staff command can end: "/kick" goes to the server, "/enchant 16" first asks in
    /// a window and sends nothing, and after "/enchantment 5" the player reads the usage of
    /// "/enchant".
    /// </summary>
    [Fact]
    public void LetsStaffSendEveryCommand()
    {
        client.Link.Push(Pushes.SelfState, new SelfStateDto(AccountRole.ChatModerator, false, null, null, null));
        client.Frame();
        Boot.ChatLine.Say("/kick Brom 5");
        Boot.ChatLine.Say("/enchant 16");
        Boot.ChatLine.Say("/enchantment 5");
        Assert.Equal(["""AdminCommand["kick","Brom 5"]"""], client.Link.Written);
        Assert.Contains("enchant 16", client.World.Windows.Asked);
        Assert.Equal("Usage: /enchant <value>  (e.g. /enchant 16)", client.LogTexts.Last());
    }

    [Fact]
    public void DropsALineWhoseTargetIsNobody()
    {
        Boot.ChatLine.Say("/buff @T might");
        Assert.Empty(client.Link.Calls);
        Assert.Equal("Nothing targeted - @T has no one to stand for.", client.LogTexts.Last());
    }

    /// <summary>
    /// The enemies are Pup at 24100 and 10 to 16 at 25000 to 25600. Number 12 has hit Mira and
    /// comes first, then the others by distance; the sixth pick is 12 again, so a round holds five
    /// and 14 to 16 are not reached.
    /// </summary>
    [Fact]
    public void StepsThroughTheNearestEnemiesAttackersFirst()
    {
        for (var i = 10; i < 17; i++)
            client.World.EntityTable.Put(TestClient.Entity(i, x: 24000 + i * 100));
        client.World.EntityTable.Put(TestClient.Entity(17, "Town Watchman", x: 24050));   // nobody's enemy
        client.Link.Push(Pushes.Combat, new CombatEvent(TestClient.Id(12), "Pup", TestClient.Self, "Mira", 3, CombatOutcome.Hit));
        client.Frame();
        var picked = new List<int>();
        for (var i = 0; i < 6; i++)
        {
            Boot.Targeting.TargetClosest();
            // Reads the number back from the id: 0000000c gives 12.
            picked.Add(int.Parse(Boot.Target.TargetId!.Value.ToString()[..8], System.Globalization.NumberStyles.HexNumber));
        }
        Assert.Equal([12, 2, 10, 11, 13, 12], picked);
    }

    /// <summary>
    /// The walk aims 150 short of Pell, 24500 - 150 = 24350, but at 24260, still 240 away, the talk
    /// already begins. Two calls in all show that the extra frame does not ask again.
    /// </summary>
    [Fact]
    public void WalksToAnNpcAndTalksWhenItIsThere()
    {
        Boot.Movement.ApproachAndTalk(Pell);
        Assert.Equal(["""Move[{"targetX":24350,"targetY":24000}]"""], client.Link.Written);
        client.Frame();
        client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player, x: 24260));
        client.Frame();
        client.Frame();
        Assert.Equal($"""TalkToNpc["{Pell}"]""", client.Link.Written.Last());
        Assert.Equal((2, Pell), (client.Link.Calls.Count, Boot.Talk.NpcId));
    }

    [Fact]
    public void ForgetsTheTalkWhenSomethingElseBegins()
    {
        var distractions = new Action[]
        {
            () => Boot.Targeting.Attack(Pup), () => Boot.Targeting.Follow(Brom), () => Boot.Targeting.Assist(Brom), Boot.HuntCommands.ToggleAutoHunt,
            () =>
            {
                Boot.Target.TargetId = Pup;
                Boot.SkillCommands.UseSkill("power_strike");
            },
            () => Boot.Movement.SetMoveState(MoveState.Sitting),
            () => client.Link.Push(Pushes.Cast, new CastInfo("Ember Bolt", 1, "ember_bolt")),
            () => client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player) with { Dead = true }),
        };
        foreach (var begin in distractions)
        {
            // The last round ended at 24400, close to Pell; putting Mira back, and alive, makes
            // the next approach need a walk again.
            client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player));
            Boot.Movement.ApproachAndTalk(Pell);
            begin();
            client.Frame();
            client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player, x: 24400));
            client.Frame(2);
        }
        Assert.DoesNotContain("TalkToNpc", client.Link.Calls.Select(call => call.Method));
        // One Move for each round proves that the approach really began; without this the test
        // would also pass if no talk had ever been planned.
        Assert.Equal(distractions.Length, client.Link.Calls.Count(call => call.Method == "Move"));
    }

    /// <summary>
    /// The refused approach must leave nothing behind: Mira then stands 100 from Pell, near enough
    /// to talk, and still no call goes out.
    /// </summary>
    [Fact]
    public void ForgetsTheTalkWhenItCannotWalkThere()
    {
        client.World.Windows.NpcWindowOpen = true;
        Boot.Movement.ApproachAndTalk(Pell);
        Assert.Equal("Close the window first - you can't walk away mid-conversation.", client.LogTexts.Last());
        client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player, x: 24400));
        client.Frame();
        Assert.Empty(client.Link.Calls);
    }

    /// <summary>
    /// A held key calls Move in every frame; forty refusals over 40 * 0.1 = 4 of frame time may
    /// write only two lines.
    /// </summary>
    [Fact]
    public void RepeatsARefusalOfHeldKeysOnlyNowAndThen()
    {
        client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player) with { Dead = true });
        for (var i = 0; i < 40; i++)
        {
            Boot.Movement.Move(24100, 24000, fromKeys: true);
            client.Frame(0.1);
        }
        Assert.Equal(2, client.LogTexts.Count(text => text.StartsWith("You are dead")));
    }

    /// <summary>
    /// Of the eight tokens four send a call and three write a line; "preset:x" does neither. Pup
    /// and Brom serve only as item ids here: the first potion entry is passed over and the second
    /// one's id is sent.
    /// </summary>
    [Fact]
    public void UsesWhatASlotHolds()
    {
        client.Link.Push(Pushes.Inventory, new InventoryUpdate([new(Pup, "potion_minor", true, 0, 1, null), new(Brom, "potion_minor", false, 0, 5, null)]));
        client.Frame();
        foreach (var token in new[] { "item:potion_minor", "item:no_such_thing", "preset:2", "preset:x", "ember_bolt", "action:sit_stand", "action:basic_attack", "action:like_target" })
            Boot.SkillBar.UseSlot(token);
        Assert.Equal(
            [$"""UsePotion["{Brom}"]""", "ApplyEquipPreset[2]", """UseSkill["ember_bolt",null]""", "SetMoveState[2]"], client.Link.Written);
        Assert.Equal(["You have no no_such_thing to use.", "No target.", "Target a player to like."], client.LogTexts.TakeLast(3));
    }

    /// <summary>
    /// The mark stays while another slot still holds the skill, and follows it through the swap
    /// from 1 to 5. The bar changes five times and is sent each time, hence 5 + 1 = 6.
    /// </summary>
    [Fact]
    public void TakesTheHuntMarkWithTheLastSlotOfASkill()
    {
        var attack = "action:basic_attack";
        Boot.SkillBar.AssignSlot(0, attack);
        Boot.SkillBar.AssignSlot(1, attack);
        Boot.HuntCommands.ToggleAutoSkill("basic_attack");
        Boot.SkillBar.AssignSlot(0, null);
        Assert.Contains("basic_attack", Boot.Hunt.Skills);
        Boot.SkillBar.SwapSlots(1, 5);
        Boot.SkillBar.AssignSlot(5, null);
        Assert.Empty(Boot.Hunt.Skills);
        Assert.Equal(6, client.Link.Calls.Count(call => call.Method == "SetSkillBar") + 1);
    }

    /// <summary>
    /// Two switches are on and one is off when the link begins to fail, so turning back is checked
    /// in both directions.
    /// </summary>
    [Fact]
    public void TurnsASwitchBackWhenTheServerCannotBeTold()
    {
        Boot.HuntCommands.ToggleAutoHunt();
        Boot.HuntCommands.TogglePvp();
        Assert.True(Boot.Hunt.IsHunting && Boot.Character.PvpEnabled);

        client.Link.Failure = "no line";
        Boot.HuntCommands.ToggleAutoHunt();
        Boot.HuntCommands.TogglePvp();
        Boot.HuntCommands.ToggleCounterAttack();
        Assert.True(Boot.Hunt.IsHunting && Boot.Character.PvpEnabled && !Boot.Character.CounterAttack);
        Assert.Equal(["AutoHunt: no line", "PvP: no line", "CounterAttack: no line"], client.LogTexts.TakeLast(3));
    }

    [Fact]
    public void KeepsTheHuntRunningWhenOnlyItsSettingsChange()
    {
        Boot.HuntCommands.ToggleAutoHunt();
        Assert.True(Boot.HuntCommands.PushAutoConfig(Boot.Hunt.Config with { FarmRange = 500 }));
        Assert.True(Boot.Hunt.IsHunting && Boot.Hunt.Config is { Enabled: true, FarmRange: 500 });
        // The skill has no entry yet, so one is made with its mark off; the 12000 asked for is
        // kept as 99990.
        Boot.HuntCommands.SetAutoDelay("basic_attack", 12000, exact: true);
        Assert.Equal(new AutoSkillDto("basic_attack", false, 99990, true), Assert.Single(Boot.Hunt.Config.Skills!));
    }

    /// <summary>
    /// Without an open dialog buying and accepting send nothing, while tracking a quest goes out
    /// with an empty NPC id. After TalkToNpc the same purchase carries Pell's id.
    /// </summary>
    [Fact]
    public void AsksAnNpcOnlyWhileItsDialogIsOpen()
    {
        Boot.Services.BuyItem("potion_minor", 1);
        Boot.Services.QuestAction("accept", "q1");
        Boot.Services.QuestAction("track", "q1");
        Boot.Movement.TalkToNpc(Pell);
        Boot.Services.BuyItem("potion_minor", 1);
        Assert.Equal(
            [$"""QuestAction["track","q1","{Guid.Empty}"]""", $"""TalkToNpc["{Pell}"]""", $"""BuyItem["{Pell}","potion_minor",1]"""],
            client.Link.Written);
    }

    /// <summary>
    /// The answer is ready at once, yet the callback must not run inside the request; it arrives
    /// only while Until waits.
    /// </summary>
    [Fact]
    public void HandsOverTheLeaderboardInALaterFrame()
    {
        client.Link.Answers["RequestLeaderboard"] = _ => new LeaderboardDto("level", []);
        LeaderboardDto? board = null;
        Boot.TitleCommands.RequestLeaderboard("level", result => board = result);
        Assert.Null(board);
        client.Until(() => board != null);
    }
}
