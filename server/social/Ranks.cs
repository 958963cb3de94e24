/*
 * Ranks all characters by level, gold, kills, time played or likes, and decides which titles a
 * player may wear. Ranked sorts afresh on each call; Board shows its top, and Held adds the titles
 * of the boards that a player leads to those of its role. Wear, Write and Paint end in Put, which
 * stores the title and spreads the change. Step must run on every tick, as it counts the time
 * played and takes lost titles away.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>The boards on which all characters are ranked, and the titles that are worn. Whoever leads a board holds its title.</summary>
internal sealed class Ranks(World world, AccountStore accounts, WorldDoor door)
{
    private const int Places = 50;
    /// <summary>
    /// Checking titles sorts every board for each player who wears one, so it is done once a
    /// minute. A lost title can stay on until then.
    /// </summary>
    private static readonly long CheckEvery = World.Ticks(60);

    /// <summary>
    /// An unknown category counts as zero for everybody, which Ranked filters out, so its board
    /// comes back empty.
    /// </summary>
    public LeaderboardDto Board(string? category) => new(category ?? "",
    [
        .. Ranked(category).Take(Places).Select((entry, i) => new LeaderboardEntry(
            i + 1, entry.Character.Name, entry.Character.Level, entry.Value, i == 0 ? Leaderboards.TopTitle(category) : "")),
    ]);

    public TitlesDto TitlesOf(Player player) => new(
        Held(player), player.Character.Title, MayWrite: true, player.Character.OwnTitle, player.Character.OwnTitleColor);

    public void Wear(Player player, string title)
    {
        // An empty title takes the worn one off and needs no right. The custom title needs a text
        // written before.
        if (title.Length > 0 && !Held(player).Contains(title) && !(title == TitleCatalog.Custom && player.Character.OwnTitle.Length > 0))
            player.Say("You do not hold this title.");
        else
            Put(player, title);
    }

    /// <summary>An empty text takes the written title away.</summary>
    public void Write(Player player, string text)
    {
        text = text.Trim();
        if (text.Length > 0 && !TitleCatalog.IsValidCustom(text, out var reason))
        {
            player.Say(reason);
            return;
        }
        player.Character.OwnTitle = text;
        // Writing a title also puts it on, and an empty text takes off whatever is worn.
        Put(player, text.Length > 0 ? TitleCatalog.Custom : "");
    }

    public void Paint(Player player, string colour)
    {
        if (player.Bag.Count(ItemCatalog.TitleColorRune) == 0)
        {
            player.Say($"You need a {ItemCatalog.NameOf(ItemCatalog.TitleColorRune)} to colour your title.");
            return;
        }
        if (!TitleCatalog.TryPaletteColor(colour, out var hex))
        {
            player.Say($"Choose one of these colours: {TitleCatalog.PaletteNames()}.");
            return;
        }
        player.Character.OwnTitleColor = hex;
        // The title stays the same; putting it on again saves the new colour and shows it.
        Put(player, player.Character.Title);
    }

    /// <summary>Who has lost the lead loses the title.</summary>
    public void Step()
    {
        // Runs once a second and adds one second for everybody in the world, which feeds the
        // "online" board.
        if (world.Tick % World.Ticks(1) == 0)
            foreach (var player in world.Players)
                player.Character.SecondsPlayed++;
        if (world.Tick % CheckEvery != 0)
            return;
        foreach (var player in world.Players)
            if (player.Character.Title is { Length: > 0 } worn && worn != TitleCatalog.Custom && !Held(player).Contains(worn))
                Put(player, "");
    }

    /// <summary>
    /// An empty board gives a default entry without a character, which matches nobody. Equal values
    /// are settled by experience and then by id, so a board has one leader.
    /// </summary>
    private string[] Held(Player player) =>
    [
        .. TitleCatalog.ForRole(door.RoleOf(player.Account)),
        .. Leaderboards.Categories.Where(category => Ranked(category).FirstOrDefault().Character == player.Character),
    ];

    // A board without anything to count on this server stays empty.
    private IEnumerable<(Character Character, long Value)> Ranked(string? category) => accounts.Characters
        .Select(character => (Character: character, Value: category switch
        {
            "level" => character.Level,
            "gold" => character.Gold,
            "pvp" => character.PvpCount,
            "pk" => character.PkCount,
            "online" => character.SecondsPlayed,
            "charisma" => character.Likes.Current,
            _ => 0L,
        }))
        .Where(entry => entry.Value > 0)
        .OrderByDescending(entry => entry.Value).ThenByDescending(entry => entry.Character.Exp).ThenBy(entry => entry.Character.Id);

    private static void Put(Player player, string title)
    {
        player.Character.Title = title;
        player.Unsaved = true;
        player.News |= Subject.Titles;
        player.Renew();
    }
}
