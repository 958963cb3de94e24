/*
 * Builds the world's named regions once and answers questions about them: which region holds a
 * point, which gate has an id, which spawn zones lie in a field and which dungeon is nearest.
 * Fields come from the world plan, the authored list and DungeonLayout; towns come from the safe
 * zones. The static members depend on each other from top to bottom, so Fields and Towns must stay
 * above Regions, Dungeons and the two indexes. Point lookups go through FirstAt, where array order
 * decides overlaps. ValidateSpawnersInFields checks the spawn zones against the finished fields.
 */
namespace Game.Shared;

/// <summary>Every named region of the world: hunting fields, towns and dungeons, and what lies in them.</summary>
public static class RegionMap
{
    /// <summary>Planned fields, then the authored ones, then the dungeons. The earlier one wins where fields overlap.</summary>
    public static Region[] Fields { get; } =
    [
        .. WorldPlan.Fields.Select(PlannedField),
        .. AuthoredFields(),
        .. DungeonLayout.Fields,
    ];

    /// <summary>
    /// The prefix Shared is needed because this property hides the Towns class inside RegionMap.
    /// </summary>
    public static Region[] Towns { get; } = [.. Shared.Towns.All.Select(Town)];

    public static Region[] Regions { get; } = [.. Fields, .. Towns];

    /// <summary>
    /// Recognised by position alone: the whole bounding box must be negative on both axes. A field
    /// without corners has bounds of 0 and so does not count.
    /// </summary>
    public static Region[] Dungeons { get; } = [.. Fields.Where(field => field.MaxX < 0 && field.MaxY < 0)];

    /// <summary>
    /// Covers fields only, so SpawnersIn gives an empty array for a town.
    /// </summary>
    private static readonly Dictionary<string, SpawnZone[]> SpawnersByRegion = BuildSpawnerIndex();

    /// <summary>
    /// Gate ids must be unique across all regions, towns included, or ToDictionary throws while the
    /// class is being initialised.
    /// </summary>
    private static readonly Dictionary<string, (TeleportPoint Gate, Region Region)> GateIndex = Regions
        .SelectMany(region => region.Gates.Select(gate => (Gate: gate, Region: region)))
        .ToDictionary(entry => entry.Gate.Id, StringComparer.Ordinal);

    public static IEnumerable<Region> All => Regions;

    /// <summary>The region a point lies in. Towns win over fields.</summary>
    public static Region? At(float x, float y) => FirstAt(Towns, x, y) ?? FirstAt(Fields, x, y);

    public static bool InTown(float x, float y) => FirstAt(Towns, x, y) != null;

    /// <summary>
    /// A linear search in which the first match wins. A null or unknown id gives null.
    /// </summary>
    public static Region? ById(string? id) => Array.Find(Regions, region => region.Id == id);

    /// <summary>
    /// The gate comes with its region, so a caller need not derive the region from the "#0" form of
    /// the id.
    /// </summary>
    public static (TeleportPoint Gate, Region Region)? GateById(string id) =>
        GateIndex.TryGetValue(id, out var entry) ? entry : null;

    /// <summary>The fields that a city manages, easiest first.</summary>
    public static Region[] FieldsOf(string cityId) =>
        [.. Fields.Where(field => field.CityId == cityId).OrderBy(field => LevelBand(field.Id)?.Min ?? int.MaxValue)];

    /// <summary>The city whose field the point lies in.</summary>
    public static SafeZone? ManagingCity(float x, float y) =>
        Array.Find(Fields, field => field.CityId.Length > 0 && field.Contains(x, y)) is { } field
            ? Shared.Towns.ById(field.CityId)
            : null;

    /// <summary>
    /// An unknown id gives an empty array rather than null, which LevelBand relies on.
    /// </summary>
    public static SpawnZone[] SpawnersIn(string regionId) => SpawnersByRegion.GetValueOrDefault(regionId) ?? [];

    /// <summary>
    /// Spans every zone in the field: zones of 39-40 and 44-44 give (39, 44). A field without
    /// spawners gives null, which FieldsOf sorts last.
    /// </summary>
    public static (int Min, int Max)? LevelBand(string regionId)
    {
        var zones = SpawnersIn(regionId);
        return zones.Length == 0 ? null : (zones.Min(zone => zone.MinLevel), zones.Max(zone => zone.MaxLevel));
    }

    /// <summary>The dungeon whose bounding box holds the point. There are none in the overworld.</summary>
    public static Region? DungeonAt(float x, float y)
    {
        // Dungeon boxes are wholly negative, so no point in this quarter can match and the loop
        // can be skipped.
        if (x >= 0 && y >= 0)
            return null;
        // A distance of 0 means inside the box or on its edge. This tests the box and not the
        // outline, so a point between two side rooms still counts.
        foreach (var dungeon in Dungeons)
            if (SquaredDistanceOutsideBox(dungeon, x, y) == 0)
                return dungeon;
        return null;
    }

    /// <summary>
    /// Gives null only when there are no dungeons. The null test accepts the first one whatever its
    /// distance, and on a tie the earlier one stays.
    /// </summary>
    public static Region? NearestDungeon(float x, float y)
    {
        Region? nearest = null;
        var best = float.MaxValue;
        foreach (var dungeon in Dungeons)
        {
            var distance = SquaredDistanceOutsideBox(dungeon, x, y);
            if (nearest == null || distance < best)
                (nearest, best) = (dungeon, distance);
        }
        return nearest;
    }

    public static float DistanceOutsideBox(Region box, float x, float y) => MathF.Sqrt(SquaredDistanceOutsideBox(box, x, y));

    /// <summary>Throws, listing them, when spawn zones lie outside every field or name an aggressive mob they lack.</summary>
    public static void ValidateSpawnersInFields()
    {
        // A zone made up only of guards may stand outside the fields. The length test comes first
        // because All is true for an empty list, which would let a zone without mobs pass as
        // guards. Only the zone's centre is tested.
        Report("Rogue spawners — every spawner must be a child of a field (add/extend a field to cover it):",
            from zone in WorldMap.SpawnZones
            where zone.MobTypes.Length == 0 || !zone.MobTypes.All(id => MobCatalog.Get(id).Guard)
            where FirstAt(Fields, zone.X, zone.Y) == null
            select $"({zone.X:0},{zone.Y:0}) Lv{zone.MinLevel}-{zone.MaxLevel} [{string.Join("/", zone.MobTypes)}]");

        // Reached only when the first report found nothing, so the two kinds of problem never
        // appear in one exception.
        Report("AggressiveTypes naming a mob the zone doesn't spawn:",
            from zone in WorldMap.SpawnZones
            from id in zone.AggressiveTypes ?? []
            where !zone.MobTypes.Contains(id)
            select $"({zone.X:0},{zone.Y:0}) Lv{zone.MinLevel}-{zone.MaxLevel}: '{id}' is not in this zone's roster");

        static void Report(string heading, IEnumerable<string> problems)
        {
            // Joining runs the query. No problems give an empty string, and nothing is thrown.
            var lines = string.Join("\n  ", problems);
            if (lines.Length > 0)
                throw new InvalidOperationException($"{heading}\n  {lines}");
        }
    }

    /// <summary>
    /// On each axis at most one of the two differences is positive, and inside the box neither is.
    /// For a box from 0 to 10, x = -3 gives 3, x = 14 gives 4 and x = 5 gives 0.
    /// </summary>
    internal static float SquaredDistanceOutsideBox(Region box, float x, float y)
    {
        var dx = Math.Max(0, Math.Max(box.MinX - x, x - box.MaxX));
        var dy = Math.Max(0, Math.Max(box.MinY - y, y - box.MaxY));
        return dx * dx + dy * dy;
    }

    private static Region? FirstAt(Region[] regions, float x, float y)
    {
        foreach (var region in regions)
            if (region.Contains(x, y))
                return region;
        return null;
    }

    /// <summary>
    /// The outline is derived from the plan's zones, so moving a zone moves the field's border with
    /// it.
    /// </summary>
    private static Region PlannedField(WorldPlan.Field field) => new(
        field.Plan.Id, field.Plan.Name, RegionKind.Field, HullOf(field.Zones, WorldPlan.FieldMargin), field.Gates, field.Plan.CityId);

    /// <summary>An octagon with flat edges toward the four main directions.</summary>
    private static Region Town(SafeZone zone)
    {
        // The corners lie on the zone's circle at 22.5 degrees and then every 45. The middle of
        // each edge is therefore nearer the centre, at about 0.924 of the radius: 924 for a radius
        // of 1000.
        var corners = Enumerable.Range(0, 8).Select(corner =>
        {
            var angle = corner * 0.7853982f + 0.3926991f;
            return new Vec2(zone.X + MathF.Cos(angle) * zone.Radius, zone.Y + MathF.Sin(angle) * zone.Radius);
        });
        // The gate reuses the zone's id and stands at its centre, so a town id works for both ById
        // and GateById.
        return new(zone.Id, zone.Name, RegionKind.Town, [.. corners], [new(zone.Id, zone.Name, "City", new(zone.X, zone.Y))]);
    }

    /// <summary>
    /// The first two have no city, so ManagingCity passes them over. Each has two gates, and
    /// Arrival picks one at random. List the corners in order around the field, or the outline
    /// crosses itself.
    /// </summary>
    private static Region[] AuthoredFields() =>
    [
        new("field_training", "Training Grounds", RegionKind.Field,
            [
                new(21500, 3500), new(21500, 1600), new(27900, 1600), new(27900, 4050), new(27600, 4450),
                new(24350, 5900), new(23650, 5900), new(21800, 4450), new(21500, 4050),
            ],
            [
                new("field_training#0", "Training Grounds",
                    "Immortal dummies at Lv 20 / 40 / 60 / 80, then two that hit back", new(22500, 4000)),
                new("field_training#1", "Proving Grounds",
                    "Lv 40-80 · creatures built like players, each beside its ordinary twin", new(22200, 2300)),
            ]),
        new("field_treant", "Sunken Vale", RegionKind.Field,
            [
                new(18350, 44200), new(19400, 43100), new(28600, 43100), new(29650, 44200),
                new(29650, 45800), new(28600, 46900), new(19400, 46900), new(18350, 45800),
            ],
            [
                new("field_treant#0", "Sunken Vale West", "Lv 58-60 · trash flank, west of the boss", new(20500, 45000)),
                new("field_treant#1", "Sunken Vale East", "Lv 58-60 · trash flank, east of the boss", new(27500, 45000)),
            ]),
        new("field_wyrmfall", "Wyrmfall Basin", RegionKind.Field,
            [
                new(1350, 26200), new(2400, 25100), new(11600, 25100), new(12650, 26200),
                new(12650, 27800), new(11600, 28900), new(2400, 28900), new(1350, 27800),
            ],
            [
                new("field_wyrmfall#0", "Wyrmfall Basin West", "Lv 76-79 · trash flank, west of the boss", new(3500, 27000)),
                new("field_wyrmfall#1", "Wyrmfall Basin East", "Lv 76-79 · trash flank, east of the boss", new(10500, 27000)),
            ],
            "town_frostmere"),
    ];

    /// <summary>
    /// Assigns a zone by its centre. Where fields overlap, a zone is listed under each field that
    /// holds it, whereas At names only the first.
    /// </summary>
    private static Dictionary<string, SpawnZone[]> BuildSpawnerIndex()
    {
        var index = new Dictionary<string, SpawnZone[]>(StringComparer.Ordinal);
        foreach (var field in Fields)
            index[field.Id] = [.. WorldMap.SpawnZones.Where(zone => field.Contains(zone.X, zone.Y))];
        return index;
    }

    /// <summary>The outline around the zones, each widened by the margin.</summary>
    private static Vec2[] HullOf(SpawnZone[] zones, float margin)
    {
        // The hull cuts straight between points 30 degrees apart, so between them it comes in to
        // about 0.966 of the reach. To enclose a whole zone of radius 1000, the margin must be at
        // least about 36.
        const float twelfthOfATurn = 0.5235988f;
        var points = new List<Vec2>();
        foreach (var zone in zones)
        {
            var reach = zone.Radius + margin;
            for (var i = 0; i < 12; i++)
            {
                var angle = i * twelfthOfATurn;
                points.Add(new(zone.X + reach * MathF.Cos(angle), zone.Y + reach * MathF.Sin(angle)));
            }
        }
        return ConvexHull(points);
    }

    /// <summary>Counter-clockwise with +Y up, from the westmost point; points on a straight edge are dropped.</summary>
    internal static Vec2[] ConvexHull(List<Vec2> points)
    {
        if (points.Count < 4)
            return [.. points];

        // Both passes below depend on this order. Sorting by Y as well settles points that share
        // an X.
        var sorted = points.OrderBy(point => point.X).ThenBy(point => point.Y).ToArray();
        var hull = new List<Vec2>();
        foreach (var point in sorted)
            Extend(point, fixedPoints: 1);
        // The first pass built the lower edge from west to east. Its length now protects it, so
        // the return pass along the upper edge cannot remove any of it.
        var lower = hull.Count;
        // Starts at the second-last point, because the eastmost one already ends the lower edge.
        for (var i = sorted.Length - 2; i >= 0; i--)
            Extend(sorted[i], fixedPoints: lower);

        // The last point repeats the first.
        hull.RemoveAt(hull.Count - 1);
        return [.. hull];

        void Extend(Vec2 point, int fixedPoints)
        {
            // Drops the last corner while the path turns right or runs straight there. From (0,0)
            // over (1,0), a step to (2,1) gives 1 and keeps the corner; a step to (2,0) gives 0
            // and drops it.
            while (hull.Count > fixedPoints && Cross(hull[^2], hull[^1], point) <= 0)
                hull.RemoveAt(hull.Count - 1);
            hull.Add(point);
        }

        static float Cross(Vec2 o, Vec2 a, Vec2 b) => (a.X - o.X) * (b.Y - o.Y) - (a.Y - o.Y) * (b.X - o.X);
    }
}
