using System.Text.Json;
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What players own must outlast the process, whatever ends it, and the disk.</summary>
public sealed class StorageTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("game-storage");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public async Task AProcessKilledInTheMiddleOfGainsKeepsWhatWasTold()
    {
        using var server = new ServerProcess("--staff", "Boss");
        (await TestPlayer.Enter(server.Url, "Boss")).Forget();
        for (var kill = 0; kill < 4; kill++)
        {
            await using var player = await Return(server);
            for (var i = 0; i < 300; i++)
                _ = player.Send("DebugGold", 1L);
            await player.Next<GoldUpdate>("Gold", gold => gold.Gold > 500 + kill);
            await Task.Delay(37 * kill);
            server.Kill();
            await player.Closed.Task;
            var told = player.All<GoldUpdate>("Gold").Select(gold => gold.Gold).Append(0).Max();

            server.Restart();
            await using var again = await Return(server);
            Assert.InRange((await again.Next<GoldUpdate>("Gold")).Gold, told, long.MaxValue);
        }
    }

    [Fact]
    public async Task AProcessKilledTheMomentALineTellsOfAGainKeepsIt()
    {
        using var server = new ServerProcess("--staff", "Boss");
        var player = await TestPlayer.Enter(server.Url, "Boss");
        await player.Run("DebugGive", "box_newbie", 3);
        var boxes = await Boxes();
        for (var left = 2; left > 0; left--)
        {
            await player.Send("OpenBox", boxes.InstanceId);
            await player.Next<ChatMessage>("Chat", line => line.Text!.StartsWith("Newbie Box: "));
            server.Kill();
            await player.DisposeAsync();
            server.Restart();
            player = await Return(server);
            boxes = await Boxes();
            Assert.Equal(left, boxes.Quantity);
        }
        await player.DisposeAsync();

        async Task<InventoryItemDto> Boxes() =>
            (await player.Next<InventoryUpdate>("Inventory", bag => bag.Items!.Any(item => item.DefId == "box_newbie"))).Items!.First(item => item.DefId == "box_newbie");
    }

    [Fact]
    public async Task AFullDiskStopsNeitherTheWorldNorLaterSaving()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var server = new ServerProcess(diskMegabytes: 2, "--staff", "Boss");
        await using var player = await TestPlayer.Enter(server.Url, "Boss");
        var filler = Path.Combine(server.Folder, "filler");
        Fill(filler);

        await player.Run("DebugGold", 1000L);
        await player.Next<ChatMessage>("Chat", line => line.Text!.Contains("cannot be saved: the disk is full"));
        await player.Next<GoldUpdate>("Gold", gold => gold.Gold > 1000);
        await player.Send("Move", new MoveCommand(23900, 24100));
        await TestPlayer.Until(() => player.Self.X == 23900);
        await using var stranger = await TestPlayer.Connect(server.Url);
        Assert.Contains("the disk is full", (await stranger.SignIn("Register", "Tom")).Error);

        File.Delete(filler);
        await player.Next<ChatMessage>("Chat", line => line.Text == "Your progress is saved again.");
        Assert.DoesNotContain(player.All<ChatMessage>("Chat"), line => line.Text!.Contains("cannot be saved"));
        Assert.True((await stranger.SignIn("Register", "Tom")).Success);

        var copy = folder.CreateSubdirectory("copy").FullName;
        foreach (var file in Directory.GetFiles(server.Folder))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        using var accounts = new AccountStore(copy);
        Assert.Equal((1500, 23900f), (accounts.Characters.Single().Gold, accounts.Characters.Single().X));
    }

    [Fact]
    public void WhoCannotBeWrittenDownKeepsTheOldStateAndHoldsUpNobody()
    {
        Fill(folder.FullName, accounts: 2);
        using (var store = new AccountStore(folder.FullName))
        {
            var refused = new List<string>();
            store.Refused += (who, _) => refused.Add(who);
            foreach (var character in store.Characters)
            {
                character.Gold = 7;
                store.Changed(store.OwnerOf(character)!, character);
            }
            store.Characters.First().X = float.PositiveInfinity;
            Assert.True(store.Save());
            Assert.Equal(["Player 1"], refused);
        }
        using var again = new AccountStore(folder.FullName);
        Assert.Equal([0, 7], again.Characters.Select(character => character.Gold));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4096 + 3)]
    public void DamageIsNamedAndLeftAsItIs(int at)
    {
        var path = Path.Combine(folder.FullName, "accounts.db");
        Fill(folder.FullName, accounts: 50);
        var bytes = File.ReadAllBytes(path);
        bytes.AsSpan(at, 8).Fill(7);
        File.WriteAllBytes(path, bytes);

        for (var i = 0; i < 2; i++)
        {
            var refusal = Assert.Throws<IOException>(() => new AccountStore(folder.FullName)).Message;
            Assert.StartsWith($"The accounts in {path} are damaged", refusal);
        }
        Assert.Equal(bytes, File.ReadAllBytes(path));
    }

    [Fact]
    public void AFolderThatCannotBeMadeIsNamed()
    {
        var file = Path.Combine(folder.FullName, "file");
        File.WriteAllText(file, "");
        Assert.Equal($"The accounts in {Path.Combine(file, "accounts.db")} cannot be written.", Assert.Throws<IOException>(() => new AccountStore(file)).Message);
    }

    [Fact]
    public void AccountsComeBackWhole()
    {
        var first = Path.Combine(folder.FullName, "of a first start");
        var account = new Account { Name = "Mira", Password = PasswordHash.Of("pass"), Platinum = 7 };
        var character = new Character { Id = 3, Name = "Mira", Race = Race.Elf, BaseClass = BaseClass.Mage, Gold = 1234, ReusableAt = { ["heal"] = DateTime.UtcNow } };
        StartingKit.GiveTo(character);
        account.Characters.Add(character);
        using (var store = new AccountStore(first))
        {
            store.Add(account);
            store.Changed(account, character);
            Assert.True(store.Save());
            character.Gold++;
            store.Changed(account, character);
            Assert.True(store.Save());
        }
        using var again = new AccountStore(first);
        var kept = again.Find("mira")!;
        Assert.True(kept.Password.Matches("pass"));
        Assert.Equal((7, JsonSerializer.Serialize(character)), (kept.Platinum, JsonSerializer.Serialize(kept.Characters.Single())));
        Assert.Equal(4, again.NextCharacterId());
        Assert.Contains("Another server", Assert.Throws<IOException>(() => new AccountStore(first)).Message);
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(-60, 40)]
    [InlineData(86400, 100)]   // The clock was set back a day since.
    public void SkillsRestNoLongerThanTheyHadTo(int seen, int left)
    {
        var at = DateTime.UtcNow.AddSeconds(seen);
        var character = new Character { Id = 3, Name = "Mira", Race = Race.Elf, BaseClass = BaseClass.Mage, SeenAt = at, ReusableAt = { ["heal"] = at.AddSeconds(100) } };
        var player = new Player(new Account { Name = "Mira", Password = PasswordHash.Of("pass") }, character, now: 0);
        Assert.Equal(left, player.ReusableAt["heal"] * GameConstants.TickSeconds, 1.0);
    }

    [Fact]
    public void WhoIsFreedByAnotherCharacterStaysFree()
    {
        using (var realm = new Realm(new ServerOptions { DataFolder = folder.FullName }))
        {
            var account = new Account { Name = "Mira", Password = PasswordHash.Of("pass") };
            var characters = ((string[])["Mira", "Tom"]).Select((name, i) => new Character { Id = i, Name = name, Race = Race.Elf, BaseClass = BaseClass.Mage, X = 47000, Y = 47000 });
            account.Characters.AddRange(characters);
            realm.Accounts.Add(account);
            foreach (var character in account.Characters)
                realm.Accounts.Changed(account, character);
            realm.Save();

            var player = new Player(account, account.Characters[0], realm.World.Tick);
            realm.World.Add(player);
            player.TravelTo(WorldMap.StartingTown.X, WorldMap.StartingTown.Y);
            realm.Words.Run(player, "unstuck", "Tom");
            realm.Save();
        }
        using var again = new AccountStore(folder.FullName);
        Assert.All(again.Characters, character => Assert.True(RegionMap.InTown(character.X, character.Y), character.Name));
    }

    private static async Task<TestPlayer> Return(ServerProcess server)
    {
        var player = await TestPlayer.Connect(server.Url);
        Assert.True((await player.SignIn("Login", "Boss")).Success);
        await player.EnterWorld();
        return player;
    }

    private static void Fill(string folder, int accounts)
    {
        using var store = new AccountStore(folder);
        for (var i = 1; i <= accounts; i++)
        {
            var account = new Account { Name = $"Player {i}", Password = new([1], [2], 3) };
            store.Add(account);
            var character = new Character { Id = i, Name = $"Player {i}", Race = Race.Human, BaseClass = BaseClass.Fighter };
            StartingKit.GiveTo(character);
            account.Characters.Add(character);
            store.Changed(account, character);
        }
        Assert.True(store.Save());
    }

    private static void Fill(string path)
    {
        using var file = File.Create(path, bufferSize: 1);
        try
        {
            while (true)
                file.Write(new byte[512]);
        }
        catch (IOException)
        {
        }
    }
}
