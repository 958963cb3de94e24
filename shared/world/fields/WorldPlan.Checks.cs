/*
 * Checks the generated world against the spacing rules and the level bands. ValidateLayout gathers
 * the lines of CheckField, which passes each zone to CheckCamp, and of CheckOverlaps, and throws
 * them all at once. ValidateLevelCoverage looks at the authored Plans alone and generates nothing.
 * UnservedKillTargets returns its findings instead of throwing, so its caller must look at them.
 * Distances run from rim to rim and turn negative when circles overlap.
 */
namespace Game.Shared;

/// <summary>Self-checks of the authored fields.</summary>
public static partial class WorldPlan
{
    /// <summary>The least free run between the rims of two camps of a field.</summary>
    public const float CampGap = 1000;

    /// <summary>The least free run between a camp's rim and a safe zone.</summary>
    public const float TownGap = 1500;

    /// <summary>The margin around the camps of a field.</summary>
    public const float FieldMargin = 700;

    private const float EliteAggroRange = 400;

    /// <summary>The mobs that quests ask for but that no camp keeps places for.</summary>
    public static string[] UnservedKillTargets()
    {
        // Guard posts keep places too but are not in SpawnZones, and elite camps keep none, so
        // only normal camps can serve a quest here.
        var served = SpawnZones.SelectMany(zone => zone.DedicatedSpawns)
            .Select(spawn => spawn.MobId)
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        return [.. QuestCatalog.KillTargets
            .Select(target => target.MobId)
            .Where(id => !served.Contains(id))
            .Order(StringComparer.Ordinal)];
    }

    /// <summary>Throws, listing every problem, when camps or fields lie too close or hold the wrong mobs.</summary>
    public static void ValidateLayout()
    {
        var problems = Fields.SelectMany(CheckField).Concat(CheckOverlaps()).Distinct().ToArray();
        if (problems.Length > 0)
            throw new InvalidOperationException(
                "World layout is invalid — re-aim a bearing or distance in WorldPlan.Plans:\n  "
                + string.Join("\n  ", problems));
    }

    /// <summary>Throws when a level from 1 to 90 has no hunting ground.</summary>
    public static void ValidateLevelCoverage()
    {
        // Both ends of a band count, so 76-77 followed by 78-79 leaves no hole. Elite levels do
        // not count as cover.
        var bands = Plans.SelectMany(plan => plan.Bands).ToArray();
        var missing = Enumerable.Range(1, GameConstants.MaxPlayerLevel)
            .Where(level => !bands.Any(band => band.Min <= level && level <= band.Max))
            .ToArray();
        if (missing.Length > 0)
            throw new InvalidOperationException($"No hunting ground covers level(s): {string.Join(", ", missing)}");
    }

    private static IEnumerable<string> CheckField(Field field)
    {
        var name = field.Plan.Name;
        foreach (var zone in field.Zones)
            foreach (var problem in CheckCamp($"{name} Lv{zone.MinLevel}-{zone.MaxLevel}", zone))
                yield return problem;

        var camps = field.Zones.Where(zone => zone.Rank == MobRank.Normal).ToArray();
        for (var i = 0; i < camps.Length; i++)
        {
            for (var j = i + 1; j < camps.Length; j++)
            {
                // Rounding may cost a camp a fraction of its gap.
                var gap = Gap(camps[i], camps[j]);
                // Neighbours of the default radius have 2400 - 700 - 700 = 1000 between their
                // rims, just what is required, so a larger CampRadius or a smaller CampSpacing
                // fails here.
                if (gap < CampGap - 1)
                    yield return $"{name}: Lv{camps[i].MinLevel}-{camps[i].MaxLevel} and "
                        + $"Lv{camps[j].MinLevel}-{camps[j].MaxLevel} are only {gap:0} apart (need {CampGap:0})";
            }
        }

        foreach (var elite in field.Zones.Where(zone => zone.Rank == MobRank.Elite))
        {
            // A field with elites but no normal camp counts as gap 0 and is reported. The default
            // radii and offset give 1500 - 700 - 350 = 450, inside the accepted 400 to 1500.
            var gap = camps.Length == 0 ? 0 : camps.Min(camp => Gap(elite, camp));
            if (gap < EliteAggroRange)
                yield return $"{name}: the elite camp is {gap:0} from a normal camp's rim — "
                    + $"inside aggro range ({EliteAggroRange:0})";
            if (gap > 1500)
                yield return $"{name}: the elite camp is {gap:0} away — the owner's rule is "
                    + "close enough to be the same trip (~1-1.5k)";
        }
    }

    private static IEnumerable<string> CheckCamp(string tag, SpawnZone zone)
    {
        if (zone.MobTypes.Length == 0)
            yield return $"{tag}: no creature has a natural level in this band — author Mobs + ForceZoneLevel";

        // Forced zones are exempt because their mobs take the zone's levels, whatever the template
        // says.
        foreach (var mob in zone.MobTypes.Select(MobCatalog.Get))
            if (!zone.ForceZoneLevel && (mob.Level < zone.MinLevel || mob.Level > zone.MaxLevel))
                yield return $"{tag}: '{mob.Id}' is level {mob.Level}, outside the band";

        foreach (var town in Towns.All)
        {
            // Every town is tested, not just the field's own. A default camp at 4300 from its city
            // passes while the town's radius is at most 2100, as 4300 - 700 - 2100 = 1500.
            var gap = Dist(zone.X, zone.Y, town.X, town.Y) - zone.Radius - town.Radius;
            if (gap < TownGap)
                yield return $"{tag}: only {gap:0} from the {town.Name} wall (need {TownGap:0})";
        }
    }

    private static IEnumerable<string> CheckOverlaps()
    {
        for (var i = 0; i < Fields.Count; i++)
        {
            for (var j = i + 1; j < Fields.Count; j++)
            {
                foreach (var a in Fields[i].Zones)
                {
                    foreach (var b in Fields[j].Zones)
                    {
                        // Each field claims the margin round its camps, so the rims of two fields
                        // must be 1400 apart: a gap of 1300 leaves -100 and is reported as 100
                        // short. Elite camps take part.
                        var spare = Gap(a, b) - 2 * FieldMargin;
                        if (spare < 0)
                            yield return $"{Fields[i].Plan.Name} and {Fields[j].Plan.Name} overlap "
                                + $"(Lv{a.MinLevel}-{a.MaxLevel} vs Lv{b.MinLevel}-{b.MaxLevel}, {-spare:0} short)";
                    }
                }
            }
        }
    }

    /// <summary>The free run between the rims of two zones.</summary>
    private static float Gap(SpawnZone a, SpawnZone b) => Dist(a.X, a.Y, b.X, b.Y) - a.Radius - b.Radius;

    private static float Dist(float x1, float y1, float x2, float y2) =>
        MathF.Sqrt((x1 - x2) * (x1 - x2) + (y1 - y2) * (y1 - y2));
}
