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
}
