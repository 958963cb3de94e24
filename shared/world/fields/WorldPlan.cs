namespace Game.Shared;

/// <summary>
/// Turns a short list of hunting fields into the camps of the overworld. Nothing here is random:
/// client and server compute the same positions, and spawn zones are known by them.
/// </summary>
public static partial class WorldPlan
{
    /// <summary>One camp of a field and its levels. What is left out follows from the levels.</summary>
    public sealed record Band(
        int Min,
        int Max,
        string[]? Mobs = null,
        string[]? Aggressive = null,
        bool ForceZoneLevel = false,
        float? HpScale = null,
        int? Count = null,
        float? Radius = null);

    /// <summary>A hunting field: its camps lie on an arc around the city.</summary>
    /// <param name="Bearing">The arc's middle in degrees: 0 is east, 90 south, 180 west and 270 north of the city.</param>
    public sealed record FieldPlan(
        string CityId,
        string Id,
        string Name,
        float Bearing,
        float Distance,
        Band[] Bands,
        int[]? EliteLevels = null);

    /// <param name="Gate">Elite camps have none.</param>
    public sealed record Camp(SpawnZone Zone, TeleportPoint? Gate);

    /// <param name="Camps">The normal camps in the order of their bands, then the elite camps.</param>
    public sealed record Field(FieldPlan Plan, Camp[] Camps)
    {
        public SpawnZone[] Zones => [.. Camps.Select(camp => camp.Zone)];

        public TeleportPoint[] Gates => [.. Camps.Select(camp => camp.Gate).OfType<TeleportPoint>()];
    }

    private static readonly Lazy<Field[]> Generated = new(GenerateAll);

    private static readonly Lazy<SpawnZone[]> Guards = new(BuildGuardZones);

    public static IReadOnlyList<Field> Fields => Generated.Value;

    /// <summary>The guard posts at the town gates and in a few fields.</summary>
    public static SpawnZone[] GuardZones => Guards.Value;

    /// <summary>The zones of every field's camps; guard posts are not among them.</summary>
    public static SpawnZone[] SpawnZones => [.. Fields.SelectMany(planned => planned.Zones)];

    /// <summary>The safe zones that have fields of their own.</summary>
    public static SafeZone[] Cities => [.. Towns.All.Where(zone => Plans.Any(plan => plan.CityId == zone.Id))];

    public static Field[] FieldsOf(string cityId) => [.. Fields.Where(field => field.Plan.CityId == cityId)];

    public static float HpScaleFor(int level) => level switch
    {
        > 83 => 3,
        > 75 => 2,
        < 40 => 1,
        _ => 1.5f,
    };
}
