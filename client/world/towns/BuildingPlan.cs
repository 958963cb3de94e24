using System.Globalization;
using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <param name="Model">Ends in the footprint in metres, as in Shop_6x6.</param>
internal readonly record struct PlacedBuilding(string Model, Vector3 Position, float YawDegrees, Vector3 Scale, bool Hut);

/// <summary>
/// Which building stands where: one on every lot that has room for it, with its front to the lot's people or the nearest
/// street, and the huts in the fields. Computed from the shared plans, so all clients see the same towns.
/// </summary>
internal static class BuildingPlan
{
    private const string HutModel = "Hut_4x4";
    private const float HutScale = 0.8f;
    private const float Inset = 30, MaxStretch = 1.3f, Elongated = 1.8f;
    private const int ModelSalt = 17, HutYawSalt = 31;

    private static readonly string[][] ByKind =
    [
        ["Cottage_4x4", "Townhouse_4x4", "Stonehouse_4x6", "Longhouse_4x8"],   // house
        ["Shop_6x6", "Townhouse_4x4", "Stonehouse_4x6"],                       // shop
        ["Chapel_4x8"],                                                        // church
        ["Hall_6x10", "Shop_6x6"],                                             // craft
        ["Yard_4x4"],                                                          // yard
        ["Guild_8x8", "Shop_6x6"],                                             // guild
        ["Pavilion_4x4"],                                                      // shrine
    ];

    private static readonly Lazy<PlacedBuilding[]> Planned = new(() => [.. TownBuildings(), .. Huts()]);

    public static IReadOnlyList<PlacedBuilding> All => Planned.Value;

    public static PlacedBuilding? FitLot(TownPlan plan, TownLot lot)
    {
        if ((uint)lot.Kind >= (uint)ByKind.Length)
            return null;
        var angle = lot.AngleDeg * MathF.PI / 180;
        var (alongW, alongH) = (new Vector2(MathF.Cos(angle), MathF.Sin(angle)), new Vector2(-MathF.Sin(angle), MathF.Cos(angle)));
        var centre = new Vector2(lot.Centre.X, lot.Centre.Y);
        var door = DoorTarget(plan, lot, centre, alongW, alongH) - centre;
        var (facing, turned) = Facing(lot, Vector2.Dot(alongW, door), Vector2.Dot(alongH, door));

        var width = ((turned ? lot.H : lot.W) - 2 * Inset) * WorldMapper.Scale;
        var depth = ((turned ? lot.W : lot.H) - 2 * Inset) * WorldMapper.Scale;
        if (width <= 0 || depth <= 0)
            return null;

        var names = ByKind[(int)lot.Kind];
        var sizes = Array.ConvertAll(names, name => Footprint(name) is var (w, d) ? Math.Min(width / w, depth / d) : 0);
        var best = sizes.Max();
        var fitting = Enumerable.Range(0, names.Length).Where(i => sizes[i] >= 0.85f * best).ToArray();
        var chosen = fitting[Math.Min(fitting.Length - 1, (int)(PlaceHash.At(Nearest(centre.X), Nearest(centre.Y), ModelSalt) * fitting.Length))];
        var (modelWidth, modelDepth) = Footprint(names[chosen]);
        var size = sizes[chosen];
        return new(names[chosen], WorldMapper.ToScene(centre.X, centre.Y), facing + lot.AngleDeg,
            new(Math.Min(width / modelWidth, MaxStretch * size), size, Math.Min(depth / modelDepth, MaxStretch * size)), false);
    }

    /// <summary>Width and depth in metres, from the model's name; 4 where the name does not say.</summary>
    public static (float Width, float Depth) Footprint(string model)
    {
        var line = model.LastIndexOf('_');
        var cross = model.LastIndexOf('x');
        return line < 0 || cross < line ? (4, 4) : (Read(model.AsSpan(line + 1, cross - line - 1)), Read(model.AsSpan(cross + 1)));

        static float Read(ReadOnlySpan<char> text) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0 ? size : 4;
    }

    private static IEnumerable<PlacedBuilding> TownBuildings() =>
        from plan in TownLayout.Plans
        from lot in plan.Lots
        let placed = FitLot(plan, lot)
        where placed != null
        select placed.Value;

    private static IEnumerable<PlacedBuilding> Huts() => HutPlaces.All.Select(hut => new PlacedBuilding(
        HutModel, WorldMapper.ToScene(hut.X, hut.Y), PlaceHash.At(Nearest(hut.X), Nearest(hut.Y), HutYawSalt) * 360, new(HutScale), true));

    /// <summary>
    /// The side of the lot that the front looks to, and whether the building stands across the lot. On a long lot the
    /// front is always at one of the narrow ends.
    /// </summary>
    private static (float Degrees, bool Turned) Facing(TownLot lot, float along, float across)
    {
        var acrossFacing = (across > 0 ? 180f : 0, false);
        var alongFacing = (along > 0 ? 90f : 270, true);
        if (lot.W >= Elongated * lot.H)
            return along == 0 ? (0, false) : alongFacing;
        if (lot.H >= Elongated * lot.W)
            return acrossFacing;
        return MathF.Abs(along) > MathF.Abs(across) ? alongFacing : acrossFacing;
    }

    /// <summary>What the front should look to: the nearest NPC that stands before the lot, else the nearest street.</summary>
    private static Vector2 DoorTarget(TownPlan plan, TownLot lot, Vector2 centre, Vector2 alongW, Vector2 alongH)
    {
        Vector2? target = null;
        var nearest = Math.Max(lot.W, lot.H) / 2 + 400;
        foreach (var npc in WorldMap.Npcs)
        {
            var way = new Vector2(npc.X, npc.Y) - centre;
            var inside = MathF.Abs(Vector2.Dot(alongW, way)) < lot.W / 2 && MathF.Abs(Vector2.Dot(alongH, way)) < lot.H / 2;
            var closer = target == null ? way.Length() <= nearest : way.Length() < nearest;
            if (!inside && closer)
                (target, nearest) = (centre + way, way.Length());
        }
        if (target != null)
            return target.Value;

        nearest = float.MaxValue;
        foreach (var street in plan.Roads)
        {
            var point = Closest(new(street.A.X, street.A.Y), new(street.B.X, street.B.Y), centre);
            if (Vector2.Distance(point, centre) < nearest)
                (target, nearest) = (point, Vector2.Distance(point, centre));
        }
        return target ?? centre + Vector2.UnitY;
    }

    private static Vector2 Closest(Vector2 a, Vector2 b, Vector2 point)
    {
        var way = b - a;
        var length = way.LengthSquared();
        return length < 0.001f ? a : a + way * Math.Clamp(Vector2.Dot(point - a, way) / length, 0, 1);
    }

    private static int Nearest(float value) => (int)MathF.Round(value);   // halves to the even number
}
