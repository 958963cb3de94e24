using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Which way somebody looks who has not moved yet; the server does not say. Townsfolk look at the street they stand at,
/// mobs anywhere, so that a herd does not stand like a parade.
/// </summary>
internal static class FirstHeading
{
    private const float South = 180;

    /// <summary>Degrees from north, to the east; null when it does not matter.</summary>
    public static float? Of(EntityDto entity) => entity.Kind switch
    {
        EntityKind.Npc => TowardsStreet(new(entity.X, entity.Y)),
        EntityKind.Mob => (uint)entity.Id.GetHashCode() % 360,
        _ => null,
    };

    private static float TowardsStreet(Vector2 place)
    {
        var (way, nearest) = (Vector2.Zero, float.PositiveInfinity);
        foreach (var town in TownLayout.Plans)
        {
            foreach (var road in town.Roads)
            {
                var point = Nearest(place, new(road.A.X, road.A.Y), new(road.B.X, road.B.Y));
                var distance = Vector2.Distance(place, point);
                if (!road.Path && distance < nearest)
                    (way, nearest) = (point - place, distance);
            }
        }
        // In the middle of the street, or far from any: towards a player who comes from the south.
        return nearest is < 50 or > 1000 ? South : MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI;
    }

    private static Vector2 Nearest(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        return from + way * Math.Clamp(Vector2.Dot(point - from, way) / MathF.Max(way.LengthSquared(), 1), 0, 1);
    }
}
