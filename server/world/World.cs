using System.Reflection;
using Game.Shared;

namespace Game.Server;

/// <summary>
/// Everybody who is in the world. Whoever reads or changes anything of the game holds <see cref="Gate"/>:
/// the calls of the clients and the tick take turns.
/// </summary>
internal sealed class World(Random random)
{
    private readonly Dictionary<Guid, Creature> creatures = [];
    private readonly List<Player> players = [];
    private readonly HashSet<(string, MethodBase?)> reported = [];

    public Lock Gate { get; } = new();
    public Random Random => random;

    /// <summary>Tenths of a second since the start. Never goes back.</summary>
    public long Tick { get; set; } = 1;

    /// <summary>Creatures may be removed, but not added, while somebody goes through them.</summary>
    public Dictionary<Guid, Creature>.ValueCollection Creatures => creatures.Values;
    public IReadOnlyList<Player> Players => players;

    public static long Ticks(double seconds) => (long)(seconds * GameConstants.TickRate);

    public Creature? Find(Guid? id) => id is { } known ? creatures.GetValueOrDefault(known) : null;

    public Player? FindPlayer(string name) =>
        players.Find(player => player.Name.Equals(name.Trim(), StringComparison.OrdinalIgnoreCase));

    public void Add(Creature creature)
    {
        creatures.Add(creature.Id, creature);
        if (creature is Player player)
            players.Add(player);
    }

    public void Remove(Creature creature)
    {
        creatures.Remove(creature.Id);
        if (creature is Player player)
            players.Remove(player);
    }

    /// <summary>The game could not deal with somebody, or with one of its own parts. Told once for each place in the code.</summary>
    public event Action<string, Exception>? Failed;

    /// <summary>Gives every player a turn. Whose turn fails loses it, and the others go on.</summary>
    public void EachPlayer(Action<Player> turn)
    {
        for (var i = 0; i < players.Count;)
        {
            var player = players[i];
            Take(player.Name, turn, player);
            // Some leave in their turn.
            if (i < players.Count && players[i] == player)
                i++;
        }
    }

    /// <summary>The same for all creatures.</summary>
    public void EachCreature(Action<Creature> turn)
    {
        foreach (var creature in creatures.Values)
            Take(creature.Name, turn, creature);
    }

    /// <summary>The same for parts of the game.</summary>
    public void Each(params ReadOnlySpan<Action> parts)
    {
        foreach (var part in parts)
            Take(part.Method.DeclaringType!.Name, part => part(), part);
    }

    public void Report(string who, Exception fault)
    {
        if (reported.Add((who, fault.TargetSite)))
            Failed?.Invoke(who, fault);
    }

    /// <summary>Tells everybody who sees the creature, itself included.</summary>
    public void Tell<T>(Creature around, Push<T> push, T payload, Creature? except = null)
        where T : class
    {
        foreach (var player in players)
        {
            if (player != except && player.Sight.Sees(around))
                player.Client?.Push(push, payload);
        }
    }

    private void Take<T>(string who, Action<T> turn, T taker)
    {
        try
        {
            turn(taker);
        }
        catch (Exception fault)
        {
            Report(who, fault);
        }
    }
}
