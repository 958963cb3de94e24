using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>Where people are drawn right now, in server units: between two updates of the server they glide.</summary>
internal sealed class MapPlaces(Session session)
{
    /// <summary>The player's own place; none just after entering the world.</summary>
    public Vector2? Self => Of(session.SelfId);

    /// <summary>Where the player's character looks, in degrees from north to the east.</summary>
    public float Heading => session.Scene.Entities?.Find(session.SelfId)?.Heading ?? 0;

    public Vector2? Of(Guid id) => session.Scene.Entities?.Find(id) is { } view ? WorldMapper.ToServer(view.Node.Position) : null;

    /// <summary>The town with streets whose circle holds a place.</summary>
    public static SafeZone? TownAt(Vector2 place)
    {
        foreach (var town in Towns.All)
            if (TownLayout.HasPlan(town) && Vector2.DistanceSquared(place, new(town.X, town.Y)) <= town.Radius * town.Radius)
                return town;
        return null;
    }
}
