using Game.Shared;

namespace Game.Server;

/// <summary>Lets characters into the world and out.</summary>
internal sealed class WorldDoor(World world, AccountStore accounts, ServerOptions options, Tuning tuning)
{
    /// <summary>Where somebody arrives in a town: a little below its centre, not on each other's feet.</summary>
    public static (float X, float Y) PlazaOf(SafeZone town)
    {
        var place = Population.PointIn(new(town.X, town.Y + 150), radius: 100, Random.Shared);
        return (place.X, place.Y);
    }

    /// <summary>The character has come into the world, with its player.</summary>
    public event Action<Player>? Entered;

    /// <summary>It is about to go.</summary>
    public event Action<Player>? Leaving;

    public AccountRole RoleOf(Account account) => options.Staff.Contains(account.Name) ? AccountRole.Admin : AccountRole.Player;

    public LoginResult Enter(Client client, int characterId)
    {
        if (client.Account is not { } account)
            return Refuse("Log in first.");
        if (account.Characters.Find(character => character.Id == characterId) is not { } character)
            return Refuse("You have no such character.");
        if (character.PendingDeleteAt != null)
            return Refuse("This character is about to be deleted.");

        if (client.Player is { } other && other.Character != character)
            Leave(client);
        var player = Find(character);
        var isNew = player == null;
        if (player == null)
        {
            player = new(account, character, world.Tick);
            if (player.Hp == 0)
            {
                (character.X, character.Y) = PlazaOf(WorldMap.NearestTown(character.X, character.Y));
                character.Hp = character.Mp = int.MaxValue;
                player = new(account, character, world.Tick);
            }
            world.Add(player);
        }
        player.Join(client);
        if (isNew)
            Entered?.Invoke(player);
        return new(Success: true, Error: null, player.Id, player.X, player.Y, GameClock.Epoch, RoleOf(account), GameClock.FrozenHour ?? -1);
    }

    public Player? Find(Character character)
    {
        foreach (var player in world.Players)
        {
            if (player.Character == character)
                return player;
        }
        return null;
    }

    public void Leave(Client client)
    {
        if (client.Player is not { } player)
            return;
        Leaving?.Invoke(player);
        player.Lose(world.Tick);
        Remove(player);
    }

    /// <summary>The connection broke: the character waits.</summary>
    public void Lose(Client client)
    {
        client.Player?.Lose(world.Tick + World.Ticks(tuning.Values.GraceSeconds));
    }

    /// <summary>The player signs out and the character hunts on, until it dies or has used up its time.</summary>
    public void LetHunt(Player player, Client client)
    {
        if (player.Dead)
        {
            player.Say("The dead cannot hunt.");
            return;
        }
        var cap = tuning.Values.OfflineCapSeconds;
        player.Lose(cap > 0 ? world.Tick + World.Ticks(cap) : long.MaxValue);
        player.HuntsOffline = true;
        client.Push(Pushes.ForceDisconnect, $"{player.Name} keeps hunting while you are away.");
    }

    /// <summary>Null while the character does not hunt offline, -1 when it may do so for ever.</summary>
    public int? OfflineSecondsLeft(Character character) => Find(character) switch
    {
        { HuntsOffline: true, WaitsUntil: long.MaxValue } => -1,
        { HuntsOffline: true } hunter => (int)((hunter.WaitsUntil - world.Tick) * GameConstants.TickSeconds),
        _ => null,
    };

    public void Step() => world.EachPlayer(player =>
    {
        if (player.Client == null && (world.Tick >= player.WaitsUntil || player is { HuntsOffline: true, Dead: true }))
            Remove(player);
    });

    public void Remove(Player player)
    {
        player.Record(world.Tick);
        accounts.Changed(player.Account, player.Character);
        world.Remove(player);
    }

    private static LoginResult Refuse(string reason) => new(Success: false, reason, Guid.Empty, 0, 0);
}
