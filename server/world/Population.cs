using Game.Shared;

namespace Game.Server;

/// <summary>Keeps the spawn zones peopled: takes the dead away, and brings new mobs after a while.</summary>
internal sealed class Population
{
    public static readonly long CorpseTicks = World.Ticks(5);

    // The first fight of a new player, in sight of where it stands, and weak enough for bare hands.
    private static readonly SpawnZone PlazaPup = new(24600, 24100, 10, 1, 1, ["ridgeback_pup"], MaxCount: 1, RespawnSeconds: 8, HpScale: 0.3f);

    private static readonly string[] TestMobs = ["ridgeback_pup", "fox", "goblin_scout", "highland_buffalo", "valley_treant"];

    private const float RoomOfAGuard = 110;

    private readonly World world;
    private readonly List<Place> places = [];

    /// <summary>One mob's place in a zone.</summary>
    private sealed class Place(int number, SpawnZone zone, string mobId)
    {
        public SpawnZone Zone => zone;
        public string MobId => mobId;
        public Vec2 Centre { get; init; } = new(zone.X, zone.Y);
        public bool Restless { get; init; }
        public Mob? Mob { get; set; }
        public long DiedAt { get; set; }
        public long RespawnAt { get; set; }

        /// <summary>Each mob is somebody new.</summary>
        public string NextKey() => $"mob {number} {life++}";
        private int life;
    }

    public Population(World world, int extraMobs)
    {
        this.world = world;
        foreach (var npc in WorldMap.Npcs)
            world.Add(new Npc(npc));
        foreach (var zone in WorldMap.SpawnZones.Prepend(PlazaPup))
        {
            var first = places.Count;
            for (var i = 0; i < zone.MaxCount; i++)
                AddPlace(zone.MobTypes[i % zone.MobTypes.Length]);
            foreach (var spawn in zone.DedicatedSpawns)
            {
                for (var i = 0; i < spawn.Count; i++)
                    AddPlace(spawn.MobId);
            }

            void AddPlace(string mobId) => places.Add(new(places.Count, zone, mobId) { Centre = StandIn(zone, places.Count - first) });
        }
        var (x, y) = (WorldMap.StartingTown.X, WorldMap.StartingTown.Y);
        for (var i = 0; i < extraMobs; i++)
            places.Add(new(places.Count, new(x, y, 1500, 1, 1, TestMobs, 0, ForceZoneLevel: true), TestMobs[i % TestMobs.Length]) { Restless = true });
    }

    public void Step()
    {
        foreach (var place in places)
        {
            if (place.Mob is not { } mob)
            {
                if (place.RespawnAt <= world.Tick && place.Zone.IsActiveAt(GameClock.CurrentPhase(DateTime.UtcNow)))
                    Spawn(place);
            }
            else if (!mob.Dead)
            {
                place.DiedAt = world.Tick;
            }
            else if (world.Tick >= place.DiedAt + CorpseTicks)
            {
                world.Remove(mob);
                place.Mob = null;
                place.RespawnAt = place.DiedAt + World.Ticks(
                    place.Zone.RespawnSeconds + place.Zone.RespawnVariance * (2 * world.Random.NextDouble() - 1));
            }
        }
    }

    /// <summary>Evenly spread over the circle.</summary>
    public static Vec2 PointIn(Vec2 centre, float radius, Random random)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        var distance = radius * MathF.Sqrt(random.NextSingle());
        return new(centre.X + distance * cos, centre.Y + distance * sin);
    }

    // A guard post has room for one: the next one stands a step farther out along the road.
    private static Vec2 StandIn(SpawnZone zone, int number)
    {
        if (zone.Radius >= RoomOfAGuard || number == 0)
            return new(zone.X, zone.Y);
        var town = WorldMap.NearestTown(zone.X, zone.Y);
        var (x, y) = (zone.X - town.X, zone.Y - town.Y);
        var step = number * RoomOfAGuard / MathF.Max(MathF.Sqrt(x * x + y * y), 1);
        return new(zone.X + x * step, zone.Y + y * step);
    }

    private void Spawn(Place place)
    {
        var zone = place.Zone;
        var type = MobCatalog.Get(place.MobId);
        var level = type.Level > 0 && !zone.ForceZoneLevel ? type.Level : world.Random.Next(zone.MinLevel, zone.MaxLevel + 1);
        var aggressive = type.Aggressive && !type.Guard
            && (zone.AllAggressive || zone.IsAggressiveType(type.Id) || (zone.AggressiveFromLevel > 0 && level >= zone.AggressiveFromLevel));
        var home = PointIn(place.Centre, zone.Radius, world.Random);
        place.Mob = new(place.NextKey(), type, zone, level, home, aggressive) { Restless = place.Restless };
        world.Add(place.Mob);
    }
}
