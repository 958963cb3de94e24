using Game.Shared;

namespace Game.Server.Tests;

public sealed class StaffTests
{
    [Fact]
    public async Task ClassesAreTakenSwitchedAndKept()
    {
        await using var server = await TestServer.Start();
        await using var staff = await TestPlayer.Enter(server.Game, "Boss");
        var knight = ClassCatalog.OptionsFor(Race.Human, BaseClass.Fighter).First();
        var third = ThirdClassCatalog.ForParent(knight.Id).First();
        await staff.Run("DebugThirdClass", third.Id);
        Assert.Contains("level 40", (await staff.Next<ChatMessage>("Chat")).Text);

        await staff.Run("DebugLevel", 75);
        await staff.Run("DebugThirdClass", third.Id);
        await staff.Run("DebugFourthClass");
        var own = (await Classes(staff, own => own.FourthClass > 0)).Classes!.Single();
        Assert.Equal((knight.Id, third.Id, 76), (own.SecondClass, own.ThirdClass, own.Level));
        await TestPlayer.Until(() => (staff.Self.SecondClass, staff.Self.ThirdClass) == (knight.Id, third.Id), "the others to see it");
        await staff.Run("DebugLearnAll");
        var learned = (await staff.Next<LearnedSkills>("Learned", push => push.Skills!.Length > 20)).Skills!;

        // The other class has skills and a level of its own, and the first one gets its own back.
        var other = ThirdClassCatalog.Playable.First(def => def.Discipline != third.Discipline && def.Race == Race.Elf);
        await staff.Run("DebugAddSubclass", other.Id);
        Assert.Empty((await staff.Next<LearnedSkills>("Learned")).Skills!);
        Assert.Equal([false, true], (await Classes(staff, own => own.ThirdClass == other.Id)).Classes!.Select(slot => slot.Active));
        await server.Restart();
        await using var back = await TestPlayer.Connect(server.Game);
        Assert.True((await back.SignIn("Login", "Boss")).Success);
        await back.EnterWorld();
        Assert.Equal(Race.Elf, back.Self.Race);
        await back.Run("SwitchSubclass", 0);
        Assert.Equal(learned.Length, (await back.Next<LearnedSkills>("Learned", push => push.Skills!.Length > 0)).Skills!.Length);
        Assert.Equal((Race.Human, 76), (back.Self.Race, back.Self.Level));
    }

    [Fact]
    public async Task ItemsChangeHands()
    {
        await using var server = await TestServer.Start();
        await using var staff = await TestPlayer.Enter(server.Game, "Boss");
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        await player.Next<InventoryUpdate>("Inventory");
        await staff.Run("AdminCommand", "bag", "mira");
        var bag = await staff.Next<AdminBagDto>("AdminBag");
        var shield = bag.Items!.Single(item => item.DefId == "shield_wooden");
        await staff.Run("AdminRemoveItem", bag.OwnerName, shield.InstanceId);
        Assert.DoesNotContain((await staff.Next<AdminBagDto>("AdminBag")).Items!, item => item.InstanceId == shield.InstanceId);
        Assert.DoesNotContain((await player.Next<InventoryUpdate>("Inventory")).Items!, item => item.InstanceId == shield.InstanceId);

        await staff.Run("DebugGive", "mat_iron", 5);
        var iron = (await staff.Next<InventoryUpdate>("Inventory", Holds("mat_iron", 5))).Items!.Single(item => item.DefId == "mat_iron");
        await staff.Run("AdminGiveItem", "Mira", iron.InstanceId, 6);   // more than there is
        await staff.Run("AdminGiveItem", "Mira", iron.InstanceId, 2);
        await player.Next<InventoryUpdate>("Inventory", Holds("mat_iron", 2));
        await staff.Next<InventoryUpdate>("Inventory", Holds("mat_iron", 3));
    }

    [Fact]
    public async Task SettingsHoldAfterARestartAndCannotStopTheWorld()
    {
        await using var server = await TestServer.Start();
        await using var staff = await TestPlayer.Enter(server.Game, "Boss", BaseClass.Mage);
        await staff.Run("SetDebugConfig", new DebugConfigDto(3, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, RegenIntervalSeconds: 0, ConRegenBase: 0));
        await staff.Next<DebugConfigDto>("DebugConfig", config => config is { ExpRate: 3, RegenIntervalSeconds: > 0 });
        await server.Restart();
        await using var back = await TestPlayer.Connect(server.Game);
        Assert.True((await back.SignIn("Login", "Boss")).Success);
        await back.EnterWorld();
        await back.Run("RequestDebugConfig");
        Assert.Equal(3, (await back.Next<DebugConfigDto>("DebugConfig")).ExpRate);
    }

    [Fact]
    public void AnInfiniteSettingIsKeptAsAVeryLargeOne()
    {
        using var realm = new TestRealm();
        Assert.True(realm.Realm.Tuning.Set(realm.Realm.Tuning.Values with { KarmaLevelGrowth = float.PositiveInfinity }));
        Assert.True(float.IsFinite(realm.Realm.Tuning.Values.KarmaLevelGrowth));
    }

    [Fact]
    public void HealthGrowsByAnyFigureButNotThatOfTheDead()
    {
        using var realm = new TestRealm();
        var (staff, fallen) = (realm.Enter(), realm.Enter());
        staff.SetHp(1);
        realm.Realm.StaffWords.Run(staff, "stat", "hpreg 3e9");
        fallen.Die();
        realm.Realm.StaffWords.Run(staff, "lvl", $"{fallen.Name} 50");
        realm.Step(100);
        Assert.Equal((staff.Stats.MaxHp, 0), (staff.Hp, fallen.Hp));
    }

    [Fact]
    public async Task NobodyElseMayDoAnyOfThis()
    {
        await using var server = await TestServer.Start();
        await using var player = await TestPlayer.Enter(server.Game, "Mira");
        var calls = CallTests.WorldCalls.Where(call => call.Key.Contains("Debug") || call.Key.StartsWith("Admin")).ToArray();
        foreach (var (method, arguments) in calls)
        {
            player.Forget();
            await player.Run(method, arguments);
            Assert.Matches("^(You may not do that|The local server has no )", (await player.Next<ChatMessage>("Chat")).Text);
        }
        Assert.True(calls.Length > 15);
    }

    [Theory]
    [InlineData("lvl", "Tester2 30", 30)]
    [InlineData("lvl", "max", GameConstants.MaxPlayerLevel, true)]
    [InlineData("givegold", "Tester2 2.5k", 2500)]
    [InlineData("givegold", "tester2 -1", 0)]
    [InlineData("stat", "patk 7", 7, true)]
    [InlineData("buff", "Tester2 npc_haste 30s", 1)]
    [InlineData("nonsense", "", 0)]
    public void WordsOfTheStaffChangeWhomTheyName(string word, string argument, int value, bool self = false)
    {
        using var realm = new TestRealm();
        var (staff, other) = (realm.Enter(level: 5), realm.Enter(level: 5));
        realm.Realm.StaffWords.Run(staff, word, argument);
        var target = self ? staff : other;
        Assert.Equal(value, word switch
        {
            "lvl" => target.Level,
            "givegold" => target.Character.Gold,
            "stat" => target.Sheet.AttackPower,
            _ => target.Effects.Running.Count,
        });
    }

    private static Task<SubclassListDto> Classes(TestPlayer player, Predicate<SubclassDto> active) =>
        player.Next<SubclassListDto>("Subclasses", list => Array.Exists(list.Classes!, own => own.Active && active(own)));

    private static Predicate<InventoryUpdate> Holds(string itemId, int quantity) =>
        bag => bag.Items!.Where(item => item.DefId == itemId).Sum(item => item.Quantity) == quantity;
}
