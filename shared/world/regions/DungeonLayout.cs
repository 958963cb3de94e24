/*
 * Turns a short table of dungeon plans into world geometry, and from that into regions, entrance
 * zones and spawn zones. Build lays out one plan along its direction from the entrance: side rooms
 * alternating left and right, then the guard post, then the boss chamber. The results are kept in
 * Shapes by plan id, and Fields and SpawnZones read them through ShapeOf, so outline, gate and
 * mobs agree. Shapes is initialised from All and must stay below it, because static initialisers
 * run in textual order. Validate checks separately that each entrance circle reaches its corridor.
 */
namespace Game.Shared;

/// <summary>
/// The dungeons: straight corridors outside the overworld, at negative coordinates, with side rooms,
/// a guard post and a boss chamber at the far end.
/// </summary>
public static class DungeonLayout
{
    /// <summary>
    /// Lengths along the corridor are measured from the entrance centre, not from the corridor's
    /// start.
    /// </summary>
    public const float CorridorHalfWidth = 300;
    public const float CorridorStart = 300;
    /// <summary>
    /// The arrival point lies 150 inside the corridor, which begins at 300. With the table's
    /// entrance radius of 500 it is also still within the entrance circle.
    /// </summary>
    public const float MouthAt = 450;
    public const float FirstRoomAt = 1500;
    /// <summary>
    /// The distance between the centres of successive rooms. It must stay above twice
    /// RoomHalfLength: 1400 - 900 leaves 500 of plain corridor between one room and the next.
    /// </summary>
    public const float RoomPitch = 1400;
    public const float RoomHalfLength = 450;
    public const float RoomDepth = 750;
    public const float GuardRun = 900;
    public const float CorridorTail = 700;
    public const float BossChamberHalf = 700;
    /// <summary>
    /// Must fit a room measuring 900 by 750. The tighter half is 375, so a circle of 300 leaves 75
    /// to the walls.
    /// </summary>
    public const float RoomSpawnRadius = 300;
    /// <summary>
    /// Kept below CorridorHalfWidth, since the guards stand in the corridor itself: 300 - 250
    /// leaves 50 on either side.
    /// </summary>
    public const float GuardSpawnRadius = 250;
    public const float BossSpawnRadius = 300;

    /// <summary>How far the rooms reach to either side of the corridor's axis.</summary>
    public const float MaxCornerCut = CorridorHalfWidth + RoomDepth;

    /// <summary>The mobs of one side room; the last group of a dungeon holds the guard post.</summary>
    public sealed record Group(
        string[] MobTypes,
        int MinLevel,
        int MaxLevel,
        int MaxCount,
        double RespawnSeconds = 60,
        double RespawnVariance = 15);

    /// <summary>
    /// Carries no count, because ZonesOf spawns exactly one. ForceZoneLevel is passed through to
    /// the spawn zone unchanged.
    /// </summary>
    public sealed record Boss(
        string[] MobTypes,
        int MinLevel,
        int MaxLevel,
        double RespawnSeconds = 1800,
        double RespawnVariance = 300,
        bool ForceZoneLevel = false);

    /// <summary>
    /// The direction need not have length 1, as Build normalises it, but it must not be zero. Keep
    /// the entire outline at negative X and Y, since RegionMap recognises dungeons by that.
    /// </summary>
    public sealed record Plan(
        string Id,
        string Name,
        string EntranceId,
        string EntranceName,
        float EntranceX,
        float EntranceY,
        float EntranceRadius,
        string CityId,
        float DirX,
        float DirY,
        string GateName,
        Group[] Groups,
        Boss Boss)
    {
        /// <summary>
        /// Needs at least one group, as Min and Max throw on an empty array. The level range covers
        /// the groups only and the boss is named apart: Hollow Crypt gives "Lv 39-42", 2 side rooms
        /// and a Lv 44 boss.
        /// </summary>
        public string GateDescription
        {
            get
            {
                var low = Groups.Min(group => group.MinLevel);
                var high = Groups.Max(group => group.MaxLevel);
                var levels = low == high ? $"Lv {low}" : $"Lv {low}-{high}";
                var rooms = Math.Max(0, Groups.Length - 1);
                var halls = rooms == 1 ? "one side room off the corridor" : $"{rooms} side rooms off the corridor";
                return $"{levels} · {halls}, all aggressive · Lv {Boss.MaxLevel} boss at the end";
            }
        }
    }

    /// <summary>The built geometry of one dungeon, in world positions.</summary>
    public sealed record Shape(Vec2[] Outline, Vec2 Mouth, Vec2[] Rooms, Vec2 Guard, Vec2 Boss);

    /// <summary>
    /// Order within Groups matters: every group but the last gets a side room, nearest the entrance
    /// first, and the last gets the guard post.
    /// </summary>
    public static Plan[] All { get; } =
    [
        new("field_dungeon", "Hollow Crypt", "dungeon_hollow_crypt", "Hollow Crypt", -12000, -12000, 500,
            "town_greymarsh", 0.9231f, 0.3846f, "Hollow Crypt Halls",
            [
                new(["fen_lizardman_archer", "dune_orc_archer"], 39, 40, 6),
                new(["harpy"], 42, 42, 6),
                new(["ridge_orc_overlord"], 42, 42, 5, 90, 20),
            ],
            new(["grave_lich"], 44, 44)),

        new("field_dungeon_warrens", "Sunless Warrens", "dungeon_sunless_warrens", "Sunless Warrens", -22000, -22000, 500,
            "castle_ironreach", 0.9231f, 0.3846f, "Sunless Warrens Depths",
            [
                new(["hollow_one", "sand_ratman"], 58, 60, 6),
                new(["cursed_blade", "fen_lizardman"], 61, 62, 6),
                new(["obsidian_knight", "crimson_drake"], 63, 64, 5, 90, 20),
            ],
            new(["dread_knight"], 65, 65)),

        new("field_dungeon_sepulchre", "Ashen Sepulchre", "dungeon_ashen_sepulchre", "Ashen Sepulchre", -34000, -34000, 500,
            "town_frostmere", 0.9231f, 0.3846f, "Ashen Sepulchre Vaults",
            [
                new(["wrathborn_demon", "scarlet_mantis", "radiant_berserker"], 80, 82, 6),
                new(["splinter_mantis_walker", "needle_mantis_overseer"], 83, 84, 6),
                new(["drake_leader", "disciple_of_the_dawn"], 85, 85, 5, 90, 20),
            ],
            new(["disciple_of_the_dawn"], 90, 90, ForceZoneLevel: true)),
    ];

    /// <summary>
    /// Built once, when the class is initialised. Two plans with the same id would make
    /// ToDictionary throw, and the class could then not be used.
    /// </summary>
    public static IReadOnlyDictionary<string, Shape> Shapes { get; } =
        All.ToDictionary(plan => plan.Id, Build, StringComparer.Ordinal);

    /// <summary>The free run between the guards' circle and the boss's.</summary>
    public static float GuardToBossClearance =>
        CorridorTail + BossChamberHalf - GuardSpawnRadius - BossSpawnRadius;

    /// <summary>
    /// Creates new zones on each enumeration. The circle is centred on the plan's entrance, the
    /// same point from which Build measures the corridor.
    /// </summary>
    public static IEnumerable<SafeZone> EntranceZones => All.Select(plan => new SafeZone(
        plan.EntranceId, plan.EntranceName, plan.EntranceX, plan.EntranceY, plan.EntranceRadius,
        GatedByCityId: plan.CityId, RegenBoost: false, DungeonEntrance: true));

    /// <summary>For each dungeon its rooms, its guard post and its boss, in that order.</summary>
    public static IEnumerable<SpawnZone> SpawnZones => All.SelectMany(ZonesOf);

    /// <summary>
    /// The single gate stands at the corridor mouth, so a teleport arrives there and not at the
    /// entrance centre.
    /// </summary>
    public static IEnumerable<Region> Fields => All.Select(plan => new Region(
        plan.Id, plan.Name, RegionKind.Field, ShapeOf(plan).Outline,
        [new(plan.Id + "#0", plan.GateName, plan.GateDescription, ShapeOf(plan).Mouth)],
        plan.CityId));

    /// <summary>
    /// Looks up by id only, so a plan that is not in All throws here. Use Build directly for such a
    /// plan.
    /// </summary>
    public static Shape ShapeOf(Plan plan) => Shapes[plan.Id];

    /// <summary>
    /// Works in corridor coordinates, along and across, and converts each point with Place. For
    /// three groups the rooms are centred at 1500 and 2900, the guard at 2900 + 450 + 900 = 4250,
    /// the chamber begins at 4950 and the boss stands at 5650.
    /// </summary>
    public static Shape Build(Plan plan)
    {
        // Dividing by the length keeps the distances in world units whatever the scale of the
        // direction. A zero direction would turn every coordinate into NaN.
        var length = MathF.Sqrt(plan.DirX * plan.DirX + plan.DirY * plan.DirY);
        var (ux, uy) = (plan.DirX / length, plan.DirY / length);

        // Along the corridor, and across it: positive to the left.
        Vec2 Place(float along, float across) => new(
            plan.EntranceX + ux * along + -uy * across,
            plan.EntranceY + uy * along + ux * across);

        var rooms = Math.Max(0, plan.Groups.Length - 1);
        float RoomAt(int room) => room * RoomPitch + FirstRoomAt;
        static bool OnLeft(int room) => room % 2 == 0;

        // Without side rooms there is no last room to measure from, so the guard stands at 300 +
        // 900 = 1200.
        var guard = rooms == 0 ? CorridorStart + GuardRun : RoomAt(rooms - 1) + RoomHalfLength + GuardRun;
        var chamber = guard + CorridorTail;
        var boss = chamber + BossChamberHalf;

        const float wall = CorridorHalfWidth;
        // The corners must follow the wall in one unbroken walk, or the edges would cross: out
        // along the right wall, round the boss chamber, and back along the left wall.
        var outline = new List<Vec2> { Place(CorridorStart, -wall) };
        for (var room = 0; room < rooms; room++)
        {
            if (OnLeft(room))
                continue;
            outline.Add(Place(RoomAt(room) - RoomHalfLength, -wall));
            outline.Add(Place(RoomAt(room) - RoomHalfLength, -MaxCornerCut));
            outline.Add(Place(RoomAt(room) + RoomHalfLength, -MaxCornerCut));
            outline.Add(Place(RoomAt(room) + RoomHalfLength, -wall));
        }
        outline.Add(Place(chamber, -wall));
        outline.Add(Place(chamber, -BossChamberHalf));
        outline.Add(Place(chamber + 2 * BossChamberHalf, -BossChamberHalf));
        outline.Add(Place(chamber + 2 * BossChamberHalf, BossChamberHalf));
        outline.Add(Place(chamber, BossChamberHalf));
        outline.Add(Place(chamber, wall));
        // Runs from the last room to the first, and takes each room's far side first, because the
        // walk is now heading back to the entrance.
        for (var room = rooms - 1; room >= 0; room--)
        {
            if (!OnLeft(room))
                continue;
            outline.Add(Place(RoomAt(room) + RoomHalfLength, wall));
            outline.Add(Place(RoomAt(room) + RoomHalfLength, MaxCornerCut));
            outline.Add(Place(RoomAt(room) - RoomHalfLength, MaxCornerCut));
            outline.Add(Place(RoomAt(room) - RoomHalfLength, wall));
        }
        outline.Add(Place(CorridorStart, wall));

        // Halfway into a room's depth: 300 + 375 = 675 from the axis.
        const float middle = CorridorHalfWidth + RoomDepth / 2;
        var centres = Enumerable.Range(0, rooms).Select(room => Place(RoomAt(room), OnLeft(room) ? middle : -middle));
        return new([.. outline], Place(MouthAt, 0), [.. centres], Place(guard, 0), Place(boss, 0));
    }

    /// <summary>Throws when a dungeon's corridor does not begin inside its entrance zone.</summary>
    public static void Validate()
    {
        foreach (var plan in All)
            Validate(plan);
    }

    internal static void Validate(Plan plan)
    {
        // Equality fails too, since a circle of exactly 300 would meet the corridor's flat front
        // in a single point.
        if (plan.EntranceRadius <= CorridorStart)
            throw new InvalidOperationException(
                $"{plan.Name}: the corridor starts {CorridorStart:0} units out but its entrance safe zone "
                + $"is only {plan.EntranceRadius:0} across — the door and the dungeon do not touch.");
    }

    private static IEnumerable<SpawnZone> ZonesOf(Plan plan)
    {
        var shape = ShapeOf(plan);
        for (var i = 0; i < plan.Groups.Length; i++)
        {
            var group = plan.Groups[i];
            // There is one room fewer than there are groups, so the last index falls through to
            // the guard post. With a single group, that group is the guard.
            var (at, radius) = i < shape.Rooms.Length ? (shape.Rooms[i], RoomSpawnRadius) : (shape.Guard, GuardSpawnRadius);
            yield return new(at.X, at.Y, radius, group.MinLevel, group.MaxLevel, group.MobTypes, group.MaxCount,
                group.RespawnSeconds, group.RespawnVariance, MobRank.Elite);
        }

        var boss = plan.Boss;
        yield return new(shape.Boss.X, shape.Boss.Y, BossSpawnRadius, boss.MinLevel, boss.MaxLevel, boss.MobTypes, 1,
            boss.RespawnSeconds, boss.RespawnVariance, MobRank.Boss, ForceZoneLevel: boss.ForceZoneLevel);
    }
}
