/*
 * Turns each plan into camps and builds the guard posts of towns and fields. Generate sets the
 * normal camps on an arc round the city, one per band, then the elite camps behind them; BuildZone
 * fills a camp and BuildGate gives a normal one its teleport point. BuildGuardZones reads the
 * finished Fields, so generating fields must not ask for guard zones. Lazy values call GenerateAll
 * and BuildGuardZones and keep what they return.
 */
namespace Game.Shared;

public static partial class WorldPlan
{
    public const float CampRadius = 700;
    public const float EliteRadius = 350;
    public const int AggressiveFromLevel = 80;

    /// <summary>The distance between the centres of neighbouring camps.</summary>
    public const float CampSpacing = 2400;

    /// <summary>How much further from the city the elite camps stand.</summary>
    public const float EliteOffset = 1500;

    public const float TownGateOffset = 30;
    public const float TownGateHalfWidth = 200;
    public const float TownGuardPostRadius = 5;
    public const float GuardPostRadius = 220;
    public const double TownGuardRespawnSeconds = 75;
    public const double TownGuardRespawnVariance = 15;
    public const double FieldGuardRespawnSeconds = 1.5;
    public const double FieldGuardRespawnVariance = 0.5;

    /// <summary>How many places a camp keeps for each mob that a quest asks for.</summary>
    public const int QuestSpawnPerType = 4;
    public const int MinQuestSpawn = 2;

    private const int CampCount = 11;

    private static readonly string[] CompassWords =
        ["North", "North-East", "East", "South-East", "South", "South-West", "West", "North-West"];

    private static Field[] GenerateAll() => [.. Plans.Select(Generate)];

    private static Field Generate(FieldPlan plan)
    {
        // Generation runs inside a Lazy, which keeps the exception, so one bad city id makes later
        // reads of Fields throw too.
        var city = Towns.ById(plan.CityId)
            ?? throw new InvalidOperationException($"Field '{plan.Id}' names an unknown city '{plan.CityId}'.");

        // Angles need double precision: the ids of the spawn zones come from positions cut to whole numbers.
        var step = 2 * Math.Asin(Math.Min(1, CampSpacing / (2.0 * plan.Distance)));
        // Neighbours stand CampSpacing apart in a straight line, hence the arcsine; the cap at 1
        // keeps it defined for distances under 1200. At 5750 the step is about 24 degrees, so two
        // camps lie 12 degrees to either side of the bearing.
        var middle = (plan.Bands.Length - 1) * 0.5;
        double AngleOf(int band) => Radians(plan.Bearing) + step * (band - middle);
        Vec2 Place(double angle, float distance) =>
            new(city.X + distance * (float)Math.Cos(angle), city.Y + distance * (float)Math.Sin(angle));

        var camps = new List<Camp>();
        for (var i = 0; i < plan.Bands.Length; i++)
        {
            var band = plan.Bands[i];
            var centre = Place(AngleOf(i), plan.Distance);
            var zone = BuildZone(band, centre, band.Radius ?? CampRadius, MobRank.Normal, band.Count ?? CampCount);
            camps.Add(new(zone, BuildGate(plan, band, centre, AngleOf(i), i)));
        }

        foreach (var level in plan.EliteLevels ?? [])
        {
            if (level <= 0)
                continue;
            // The elite camp stands behind the first band that holds its level, or behind the last
            // when none does. Level 78 with bands 76-77, 78-79 and 80 gives index 1 and that
            // band's roster.
            var behind = Array.FindIndex(plan.Bands, band => band.Min <= level && level <= band.Max);
            if (behind < 0)
                behind = plan.Bands.Length - 1;
            var elite = new Band(level, level, RosterOf(plan.Bands[behind]), ForceZoneLevel: true);
            var centre = Place(AngleOf(behind), plan.Distance + EliteOffset);
            camps.Add(new(BuildZone(elite, centre, EliteRadius, MobRank.Elite, 2), Gate: null));
        }
        return new(plan, [.. camps]);
    }

    private static string[] RosterOf(Band band) =>
        band.Mobs ?? [.. MobCatalog.InBand(band.Min, band.Max).Select(mob => mob.Id)];

    private static SpawnZone BuildZone(Band band, Vec2 centre, float radius, MobRank rank, int maxCount)
    {
        var roster = RosterOf(band);
        if (rank != MobRank.Normal)
            return new(centre.X, centre.Y, radius, band.Min, band.Max, roster, maxCount, 180, 40, rank,
                ForceZoneLevel: true, HpScale: HpScaleFor(band.Max));

        var respawn = RespawnFor(band.Min);
        // The list of aggressive mobs is passed even when empty, so IsAggressiveType does not fall
        // back to the first of the roster. Elite zones need no list, since their rank makes
        // AllAggressive true.
        return new(centre.X, centre.Y, radius, band.Min, band.Max, roster, maxCount, respawn, Math.Round(respawn / 3), rank,
            ForceZoneLevel: band.ForceZoneLevel,
            AggressiveTypes: band.Aggressive ?? [.. roster.Where(MobCatalog.IsAggressive)],
            Dedicated: DedicatedFor(roster, band),
            HpScale: band.HpScale ?? HpScaleFor(band.Max),
            AggressiveFromLevel: AggressiveFromLevel);
    }

    /// <summary>
    /// Rises with the level from 8 seconds to 32 at level 90. A band from 45 gives 0.5 * 24 + 8 =
    /// 20 seconds, with a variance of 7 in BuildZone.
    /// </summary>
    private static double RespawnFor(int bandMin) => Math.Min(1, bandMin / 90.0) * 24 + 8;

    /// <summary>Places kept for the mobs of the roster that quests ask for at the levels of this camp.</summary>
    private static DedicatedSpawn[]? DedicatedFor(string[] roster, Band band)
    {
        var wanted = roster.Where(id =>
        {
            var target = QuestCatalog.KillTargets.FirstOrDefault(
                target => target.MobId.Equals(id, StringComparison.OrdinalIgnoreCase));
            if (target == null)
                return false;
            var level = MobCatalog.Get(id).Level;
            // A mob with a forced or missing level is matched by the whole band, any other by its
            // own level; a quest limit below 1 is open. A forced band 55-57 meets a quest for
            // 57-60, a mob fixed at 55 does not.
            var (low, high) = level < 1 || band.ForceZoneLevel ? (band.Min, band.Max) : (level, level);
            return (target.MinLevel < 1 || high >= target.MinLevel) && (target.MaxLevel < 1 || low <= target.MaxLevel);
        }).ToArray();
        if (wanted.Length == 0)
            return null;

        // Whole division, held between 2 and 4: one or two mobs get 4 places each, three get 3,
        // four or more get 2. They come on top of the zone's MaxCount.
        var each = Math.Min(QuestSpawnPerType, Math.Max(MinQuestSpawn, CampCount / wanted.Length));
        return [.. wanted.Select(id => new DedicatedSpawn(id, each))];
    }

    /// <summary>A gate on the camp's rim, on the side of the city.</summary>
    private static TeleportPoint BuildGate(FieldPlan plan, Band band, Vec2 centre, double angle, int index)
    {
        var roster = RosterOf(band);
        var names = string.Join(", ", roster.Take(3).Select(id => MobCatalog.Get(id).Name));
        var levels = band.Min == band.Max ? $"Lv {band.Min}" : $"Lv {band.Min}-{band.Max}";
        var radius = band.Radius ?? CampRadius;
        return new($"{plan.Id}#{index}",
            $"{plan.Name} {SideOf(plan, index)}",
            $"{levels} · {names}{(roster.Length > 3 ? ", …" : "")}",
            new(centre.X - radius * (float)Math.Cos(angle), centre.Y - radius * (float)Math.Sin(angle)));
    }

    /// <summary>On which side of its field a camp lies.</summary>
    private static string SideOf(FieldPlan plan, int index)
    {
        if (plan.Bands.Length == 1)
            return "Gate";
        // Only the sign of the offset picks the side, so names stay distinct for up to three
        // camps; with four, two would share one.
        var offset = index - (plan.Bands.Length - 1) * 0.5;
        if (Math.Abs(offset) < 0.4)
            return "Centre";
        var bearing = Radians(plan.Bearing);
        // (-sin, cos) is the way the arc's angle grows, reversed for camps before the middle. At
        // bearing 180 the first camp gets about (0, 1), which is south because y grows southward.
        var side = Math.Sign(offset);
        return Compass(-(float)Math.Sin(bearing) * side, (float)Math.Cos(bearing) * side);
    }

    private static string Compass(double dx, double dy)
    {
        // Degrees run clockwise from north. A direction a hair west of north becomes almost 360,
        // rounds to 8 and needs the remainder to reach index 0, North.
        var degrees = Math.Atan2(dx, -dy) * 180 / Math.PI;
        if (degrees < 0)
            degrees += 360;
        return CompassWords[(int)Math.Round(degrees / 45) % 8];
    }

    private static double Radians(float degrees) => degrees * Math.PI / 180;

    private static SpawnZone[] BuildGuardZones() => [.. TownGuards(), .. FieldGuards()];

    private static IEnumerable<SpawnZone> TownGuards()
    {
        foreach (var city in Cities)
        {
            foreach (var gate in TownLayout.PlanOf(city.Id)?.Gates ?? [])
            {
                // A step along the gate's angle, then to either side. At angle 0 the fighter
                // stands at (x + 30, y - 200) and the tank at (x + 30, y + 200). Cities without a
                // town plan get none.
                var (sin, cos) = (MathF.Sin(gate.Angle), MathF.Cos(gate.Angle));
                var (x, y) = (gate.Centre.X + TownGateOffset * cos, gate.Centre.Y + TownGateOffset * sin);
                yield return TownGuard(x + TownGateHalfWidth * sin, y - TownGateHalfWidth * cos, "guard_town_fighter");
                yield return TownGuard(x - TownGateHalfWidth * sin, y + TownGateHalfWidth * cos, "guard_town_tank");
            }
        }
    }

    private static IEnumerable<SpawnZone> FieldGuards()
    {
        foreach (var id in GuardedFieldIds)
        {
            // Elite camps come last in a field, so the post of field_frost_expanse stands on its
            // elite camp, the other two on normal ones. An id without a field is skipped.
            if (Fields.FirstOrDefault(field => field.Plan.Id == id)?.Camps.LastOrDefault() is { } camp)
                yield return GuardZone(camp.Zone.X, camp.Zone.Y, ["guard_field_tank", "guard_field_archer"], 90,
                    FieldGuardRespawnSeconds, FieldGuardRespawnVariance, GuardPostRadius);
        }
    }

    private static SpawnZone TownGuard(float x, float y, string mobId) =>
        GuardZone(x, y, [mobId], 80, TownGuardRespawnSeconds, TownGuardRespawnVariance, TownGuardPostRadius);

    /// <summary>
    /// MaxCount counts each mob once and Dedicated once more, so TotalCount is 2 for a town post
    /// and 4 for a field post.
    /// </summary>
    private static SpawnZone GuardZone(
        float x, float y, string[] mobs, int level, double respawn, double variance, float radius) =>
        new(x, y, radius, level, level, mobs, mobs.Length, respawn, variance,
            AggressiveTypes: mobs,
            Dedicated: [.. mobs.Select(id => new DedicatedSpawn(id, 1))]);
}
