/*
 * Keeps each character's friend list, block list and switches for refused contact, and answers the
 * commands that change them. Friend lists are one-sided: two characters count as friends only when
 * each has the other on its list, which Friend, Describe and Tell all check. Refuses is what other
 * code asks before one player contacts another. Names are stored as text and compared through
 * Same, and each change marks the player as unsaved.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Whom a character counts among its friends, whom it does not want to hear, and what it refuses altogether.</summary>
internal sealed class Acquaintances(World world, AccountStore accounts, WorldDoor door)
{
    /// <summary>
    /// The word is what Block receives as its action, and the option is the bit that it flips.
    /// </summary>
    private static readonly (string Word, SocialOptions Option, string What)[] Switches =
    [
        ("all", SocialOptions.BlockAllChat, "Player chat"),
        ("whispers", SocialOptions.BlockWhispers, "Whispers"),
        ("global", SocialOptions.BlockGlobal, "World chat"),
        ("trades", SocialOptions.DeclineTrades, "Trade requests"),
        ("party", SocialOptions.DeclineParty, "Party invitations"),
    ];

    public void Friend(Player player, string action, string name)
    {
        var friends = player.Character.Friends;
        // A case whose condition fails falls through to the default. So an unknown name, one's own
        // name, a friend who is not on the list and an unknown action all get the same answer.
        switch (action)
        {
            case "list":
                player.Say(friends.Count == 0 ? "You have no friends yet." : $"Your friends: {string.Join(", ", friends.Select(friend => Describe(player, friend)))}.", notice: "");
                break;
            case "add" when Other(player, name) is { } other:
                if (Has(friends, other.Name))
                {
                    player.Say($"{other.Name} is on your friend list already.");
                    break;
                }
                friends.Add(other.Name);
                player.Unsaved = true;
                // Decides between a request and a friendship. When A adds B first, B's list lacks
                // A and B is only asked; when B then adds A, both are told that they are friends.
                var mutual = Has(other.Friends, player.Name);
                player.Say(mutual ? $"You and {other.Name} are friends now." : $"You asked {other.Name} to be your friend.");
                world.FindPlayer(other.Name)?.Say(mutual
                    ? $"You and {player.Name} are friends now."
                    : $"{player.Name} wants to be your friend. Type /fadd {player.Name} to agree.");
                break;
            // Needs no character of that name, so an entry can be removed even if nobody bears it
            // any more. The other one's list stays as it is and shows this player as pending from
            // then on.
            case "remove" when friends.RemoveAll(friend => Same(friend, name)) > 0:
                player.Unsaved = true;
                player.Say($"{name.Trim()} is no longer on your friend list.");
                break;
            default:
                player.Say($"There is nobody called {name.Trim()}.");
                break;
        }
    }

    public void Block(Player player, string action, string name)
    {
        var blocked = player.Character.Blocked;
        // With no match Array.Find gives an empty tuple, not null, which is why the word is
        // tested.
        if (Array.Find(Switches, entry => entry.Word == action) is { Word: not null } flip)
        {
            // Flips only this bit: the same command refuses at first and allows the next time.
            player.Character.Refuses ^= flip.Option;
            player.Unsaved = true;
            player.Client?.Push(Pushes.SocialOptions, new((int)player.Character.Refuses));
            player.Say($"{flip.What}: {((player.Character.Refuses & flip.Option) != 0 ? "refused" : "allowed")}.");
        }
        else if (action == "list")
            player.Say(blocked.Count == 0 ? "You block nobody." : $"You block: {string.Join(", ", blocked)}.");
        else if (action == "unblock" && blocked.RemoveAll(other => Same(other, name)) > 0)
        {
            player.Unsaved = true;
            player.Say($"You hear {name.Trim()} again.");
        }
        else if (action == "block" && Other(player, name) is { } other)
        {
            // Blocking somebody twice adds no second entry but gets the same answer.
            if (!Has(blocked, other.Name))
                blocked.Add(other.Name);
            player.Unsaved = true;
            player.Say($"You no longer hear {other.Name}.");
        }
        else
            player.Say($"There is nobody called {name.Trim()}.");
    }

    /// <summary>Staff can always reach a player.</summary>
    public bool Refuses(Player player, Player from, SocialOptions contact) =>
        player != from && !IsStaff(from)
        && ((player.Character.Refuses & contact) != 0 || Has(player.Character.Blocked, from.Name));

    /// <summary>
    /// Any role other than that of a plain player counts as staff.
    /// </summary>
    public bool IsStaff(Player player) => door.RoleOf(player.Account) != AccountRole.Player;

    /// <summary>Friends see each other come and go.</summary>
    public void Tell(Player player, bool arrived)
    {
        // Both lists must hold the other's name, so a pending request does not reveal when
        // somebody comes or goes.
        foreach (var friend in world.Players)
            if (friend != player && Has(friend.Character.Friends, player.Name) && Has(player.Character.Friends, friend.Name))
                friend.Say($"{player.Name} has {(arrived ? "come into" : "left")} the world.");
    }

    /// <summary>
    /// Only the second name is trimmed, so what a player has typed belongs there.
    /// </summary>
    private static bool Same(string one, string other) => one.Equals(other.Trim(), StringComparison.OrdinalIgnoreCase);

    private static bool Has(List<string> names, string name) => names.Exists(known => Same(known, name));

    /// <summary>
    /// Searches all stored characters, so it also finds those who are offline, but not the player's
    /// own.
    /// </summary>
    private Character? Other(Player player, string name) => accounts.Characters.FirstOrDefault(other => other != player.Character && Same(other.Name, name));

    /// <summary>
    /// Pending goes first: whether somebody is online is shown only if the friendship is mutual.
    /// </summary>
    private string Describe(Player player, string friend) =>
        Other(player, friend) is not { } other || !Has(other.Friends, player.Name) ? $"{friend} [pending]"
        : world.FindPlayer(friend) != null ? $"{friend} [online]"
        : friend;
}
