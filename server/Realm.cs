using Game.Shared;

namespace Game.Server;

/// <summary>The whole game: its parts, put together, and the order in which they take their turn ten times a second.</summary>
internal sealed class Realm : IDisposable
{
    private readonly MobMinds minds;
    private readonly Recovery recovery;
    private readonly Population population;
    private readonly ItemTimes itemTimes;
    private readonly Battle battle;
    private readonly Saving saving;
    private readonly News news;

    /// <param name="random">Decides over luck; a test chooses one that always falls the same way.</param>
    public Realm(ServerOptions options, Random? random = null)
    {
        // Players find a bright day when they start the game.
        GameClock.Epoch = GameClock.EpochFor(hour: 9, DateTime.UtcNow);
        GameClock.FrozenHour = options.FrozenHour;
        Tuning = new(options.DataFolder);
        World = new(random ?? new());
        Accounts = new(options.DataFolder);
        Door = new(World, Accounts, options, Tuning);
        Lobby = new(World, Accounts, Door);
        Walking = new(World);
        Quests = new(World);
        Acquaintances = new(World, Accounts, Door);
        Parties = new(World, Acquaintances);
        Likes = new(World);
        Mentors = new(World, Accounts);
        Favor = new(World, Mentors);
        Duels = new(World, Tuning);
        battle = new(World, Parties, new Deaths(World, new Rewards(World, Quests, Parties, Favor), Duels), Duels);
        Hunting = new(World, Casting, Quests, Parties);
        Items = new(Casting);
        Boxes = new(World, Quests);
        Conversations = new(World, Quests);
        Trading = new(Conversations);
        SpBroker = new(Conversations);
        Storage = new(Conversations);
        Smithy = new(World);
        Workshops = new(World, Conversations);
        Barter = new(World, Acquaintances);
        Gates = new(World, Conversations, Quests);
        Blessings = new(World, Conversations, Impact, Mentors);
        Chat = new(World, Acquaintances);
        StaffItems = new(World);
        Staff = new(World, Door, Impact, Favor);
        StaffWords = new(World, Staff, StaffItems, Impact);
        Words = new(Accounts, Door, Mentors, Likes, Staff, StaffWords);
        minds = new(World);
        recovery = new(World, Tuning);
        itemTimes = new(World, Impact);
        population = new(World, options.ExtraMobs);
        Barter.Settled += Save;
        Door.Entered += player => Acquaintances.Tell(player, arrived: true);
        Door.Leaving += player =>
        {
            Barter.Leave(player);
            Acquaintances.Tell(player, arrived: false);
        };
        Ranks = new(World, Accounts, Door);
        saving = new(World, Accounts);
        Accounts.Refused += World.Report;
        news = new(World, Door, Ranks, Parties, Favor);
        population.Step();
    }

    public World World { get; }
    public AccountStore Accounts { get; }
    public Lobby Lobby { get; }
    public WorldDoor Door { get; }
    public Quests Quests { get; }
    public Walking Walking { get; }
    public Fighting Fighting => battle.Fighting;
    public SkillImpact Impact => battle.Impact;
    public Casting Casting => battle.Casting;
    public Hunting Hunting { get; }
    public ItemUse Items { get; }
    public Boxes Boxes { get; }
    public Conversations Conversations { get; }
    public Trading Trading { get; }
    public SpBroker SpBroker { get; }
    public Storage Storage { get; }
    public Smithy Smithy { get; }
    public Workshops Workshops { get; }
    public Barter Barter { get; }
    public Gates Gates { get; }
    public Blessings Blessings { get; }
    public Chat Chat { get; }
    public PlayerWords Words { get; }
    public Parties Parties { get; }
    public Acquaintances Acquaintances { get; }
    public Duels Duels { get; }
    public Favor Favor { get; }
    public Likes Likes { get; }
    public Mentors Mentors { get; }
    public Ranks Ranks { get; }
    public StaffTools Staff { get; }
    public StaffWords StaffWords { get; }
    public StaffItems StaffItems { get; }
    public Tuning Tuning { get; }

    /// <param name="tick">Rises by one for each tenth of a second, also when a turn came late.</param>
    public void Step(long tick)
    {
        World.Tick = tick;
        World.Each(
            population.Step, minds.Step, Hunting.Step, battle.Act, Walking.Step, recovery.Step, battle.Last, itemTimes.Step, Quests.Step, Parties.Step,
            Workshops.Step, Barter.Step, Ranks.Step, Favor.Step, Duels.Step, Door.Step);

        // Nobody is told of a gain that a crash could take back.
        World.Each(saving.Step);
        World.EachPlayer(Tell);
        foreach (var creature in World.Creatures)
            creature.ChangesTold();
    }

    public void Save() => saving.SaveAll();

    public void Dispose() => Accounts.Dispose();

    private void Tell(Player player)
    {
        if (player.Client is not { } client)
        {
            // Whoever joins is told everything.
            player.News = Subject.None;
            return;
        }
        player.Sight.Tell(World, client);
        NameRegion(player, client);
        player.TellWhatWaited();
        news.Tell(player, client);
    }

    // The open country between the regions has no name, so crossing it and coming back is nothing new.
    private static void NameRegion(Player player, Client client)
    {
        if (RegionMap.At(player.X, player.Y) is not { } region || region == player.Region)
            return;
        player.Region = region;
        var levels = RegionMap.LevelBand(region.Id);
        client.Push(Pushes.Region, new(region.Name, levels?.Min ?? 0, levels?.Max ?? 0));
    }
}
