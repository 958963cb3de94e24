namespace Game.Shared;

public enum RegionKind
{
    /// <summary>A hunting field or a dungeon.</summary>
    Field = 0,
    Town = 1,
}

/// <summary>A named polygon on the map, with the gates that lead into it.</summary>
public sealed record Region(
    string Id,
    string Name,
    RegionKind Kind,
    Vec2[] Outline,
    TeleportPoint[] Gates,
    string CityId = "")
{
    public float MinX { get; } = Outline.Length == 0 ? 0 : Outline.Min(corner => corner.X);
    public float MaxX { get; } = Outline.Length == 0 ? 0 : Outline.Max(corner => corner.X);
    public float MinY { get; } = Outline.Length == 0 ? 0 : Outline.Min(corner => corner.Y);
    public float MaxY { get; } = Outline.Length == 0 ? 0 : Outline.Max(corner => corner.Y);

    public bool Contains(float x, float y) =>
        !(MinX > x || MaxX < x || MinY > y || MaxY < y) && Polygon.Contains(Outline, x, y);

    /// <summary>Where a player sent here arrives: at a gate, or amid the corners of a region without one.</summary>
    public Vec2 Arrival(Random rng) => Gates.Length switch
    {
        0 when Outline.Length == 0 => default,
        0 => new(Outline.Average(corner => corner.X), Outline.Average(corner => corner.Y)),
        1 => Gates[0].At,
        _ => Gates[rng.Next(Gates.Length)].At,
    };
}
