/*
 * Divides all positions into separate walkable areas, and tests or moves points against them. At
 * picks the domain for a point; Contains, Clamp and DistanceOutside then work on that domain's
 * shape. A dungeon joins its outline to the circle of its entrance zone, which BuildEntrances
 * finds once and Entrances keeps. Clamp and Contains must choose the shape by the same rules,
 * since Clamp relies on Contains to leave inner points alone.
 */
namespace Game.Shared;

public enum DomainKind
{
    Overworld = 0,
    Dungeon = 1,
    Jail = 2,
    Void = 3,
}

/// <summary>
/// One of the separate walkable areas of the world: a box, a circle, or an outline that may have a circle
/// joined to it. Only a teleport leads from one to another.
/// </summary>
public readonly record struct WorldDomain(
    DomainKind Kind,
    string Id,
    string Name,
    float MinX,
    float MinY,
    float MaxX,
    float MaxY,
    float CentreX = 0,
    float CentreY = 0,
    float Radius = 0,
    Vec2[]? Outline = null)
{
    /// <summary>How far inside a wall a clamped point is placed.</summary>
    public const float WallInset = 2;

    /// <summary>
    /// Lazy, so that Towns and RegionMap are not read for this until the first dungeon domain is
    /// requested.
    /// </summary>
    private static readonly Lazy<Dictionary<string, SafeZone>> Entrances = new(BuildEntrances);

    public static WorldDomain Overworld { get; } =
        new(DomainKind.Overworld, "overworld", "the overworld", 0, 0, GameConstants.ZoneWidth, GameConstants.ZoneHeight);

    /// <summary>
    /// Lies at negative coordinates, as the dungeons do, which is why At has to test for it first.
    /// </summary>
    public static WorldDomain Jail { get; } = new(DomainKind.Jail, "jail", "the jail", -4150, -4250, -3850, -3750);

    public static WorldDomain Void { get; } =
        new(DomainKind.Void, "void", "nowhere", GameConstants.WorldMinX, GameConstants.WorldMinY, 0, 0);

    /// <summary>
    /// A dungeon has a radius as well, but its outline keeps it from being treated as a bare
    /// circle.
    /// </summary>
    public bool IsCircle => Radius > 0 && Outline == null;

    /// <summary>The domain a point belongs to. Outside the overworld that is the nearest dungeon.</summary>
    public static WorldDomain At(float x, float y)
    {
        if (Jail.Contains(x, y))
            return Jail;
        // Only the signs are tested, so a point past the far edge still belongs to the overworld,
        // and Clamp can bring it back.
        if (x >= 0 && y >= 0)
            return Overworld;
        // Void is returned only when there are no dungeons at all; otherwise the nearest one takes
        // the point, however far away it is.
        return (RegionMap.DungeonAt(x, y) ?? RegionMap.NearestDungeon(x, y)) is { } dungeon ? OfDungeon(dungeon) : Void;
    }

    /// <summary>A dungeon together with the circle of its entrance.</summary>
    public static WorldDomain OfDungeon(Region region)
    {
        var domain = new WorldDomain(DomainKind.Dungeon, region.Id, region.Name,
            region.MinX, region.MinY, region.MaxX, region.MaxY, Outline: region.Outline);
        if (!Entrances.Value.TryGetValue(region.Id, out var entrance))
            return domain;

        // The box has to grow with the circle, or it would no longer enclose the domain. An
        // entrance at X -12000 with radius 500 brings MinX to -12500 or lower.
        var (x, y, radius) = (entrance.X, entrance.Y, entrance.Radius);
        return domain with
        {
            MinX = Math.Min(region.MinX, x - radius),
            MinY = Math.Min(region.MinY, y - radius),
            MaxX = Math.Max(region.MaxX, x + radius),
            MaxY = Math.Max(region.MaxY, y + radius),
            CentreX = x,
            CentreY = y,
            Radius = radius,
        };
    }

    public bool Contains(float x, float y)
    {
        if (IsCircle)
            return InCircle(x, y);
        // Fewer than three corners enclose no area, so such a domain falls back to its box. Clamp
        // makes the same choice.
        if (Outline is { Length: >= 3 })
            return InPolygon(x, y) || (Radius > 0 && InCircle(x, y));
        return InBox(x, y);
    }

    /// <summary>The nearest point of the domain.</summary>
    public (float X, float Y) Clamp(float x, float y)
    {
        if (IsCircle)
            return ClampToCircle(x, y);
        // A box clamps onto the wall itself, without WallInset, and InBox counts its edges as
        // inside.
        if (Outline is not { Length: >= 3 })
            return (Math.Clamp(x, MinX, MaxX), Math.Clamp(y, MinY, MaxY));
        if (Contains(x, y))
            return (x, y);

        var onOutline = NearestOnOutline(x, y);
        if (Radius <= 0)
            return onOutline;
        // The point is outside both shapes here, so the nearer candidate wins. A tie goes to the
        // outline.
        var onCircle = ClampToCircle(x, y);
        return Sq(onCircle.X - x, onCircle.Y - y) < Sq(onOutline.X - x, onOutline.Y - y) ? onCircle : onOutline;
    }

    /// <summary>
    /// Measured to the clamped point, so the inset is included: 10 units beyond a circle of radius
    /// 500, the point is clamped to 498 and the result is 12.
    /// </summary>
    public float DistanceOutside(float x, float y)
    {
        if (Contains(x, y))
            return 0;
        var (nearX, nearY) = Clamp(x, y);
        return MathF.Sqrt(Sq(x - nearX, y - nearY));
    }

    /// <summary>Finds for each dungeon the safe zone outside the overworld that touches it.</summary>
    private static Dictionary<string, SafeZone> BuildEntrances()
    {
        var entrances = new Dictionary<string, SafeZone>(StringComparer.Ordinal);
        foreach (var dungeon in RegionMap.Dungeons)
        {
            var best = float.MaxValue;
            foreach (var zone in Towns.All)
            {
                if (zone.X >= 0 && zone.Y >= 0)
                    continue;
                var distance = RegionMap.SquaredDistanceOutsideBox(dungeon, zone.X, zone.Y);
                // The circle must reach the dungeon's bounding box. Among several zones the
                // nearest wins, and the first on a tie.
                if (distance <= zone.Radius * zone.Radius && distance < best)
                {
                    entrances[dungeon.Id] = zone;
                    best = distance;
                }
            }
        }
        return entrances;
    }

    private bool InBox(float x, float y) => MinX <= x && x <= MaxX && MinY <= y && y <= MaxY;

    private bool InCircle(float x, float y) => Sq(x - CentreX, y - CentreY) <= Radius * Radius;

    private bool InPolygon(float x, float y) => InBox(x, y) && Polygon.Contains(Outline!, x, y);

    private (float X, float Y) ClampToCircle(float x, float y)
    {
        var distance = MathF.Sqrt(Sq(x - CentreX, y - CentreY));
        // Points inside stay put. Past this line the distance is above zero, so the division is
        // sound.
        if (Radius >= distance)
            return (x, y);
        // A radius below WallInset gives a scale of 0 and puts the point at the centre.
        var scale = Math.Max(0, Radius - WallInset) / distance;
        return (CentreX + (x - CentreX) * scale, CentreY + (y - CentreY) * scale);
    }

    private (float X, float Y) NearestOnOutline(float x, float y)
    {
        var (nearX, nearY) = (x, y);
        var best = float.MaxValue;
        // Starting from the last corner includes the edge that closes the outline.
        var a = Outline![^1];
        foreach (var b in Outline)
        {
            var (ex, ey) = (b.X - a.X, b.Y - a.Y);
            var length = Sq(ex, ey);
            // The position along the edge, held between its ends. For the edge (0,0) to (10,0),
            // the point (4,3) gives 40 / 100 = 0.4, hence (4,0). An edge of no length gives its
            // own corner.
            var t = length <= 0 ? 0 : Math.Clamp(((x - a.X) * ex + (y - a.Y) * ey) / length, 0, 1);
            var (px, py) = (a.X + ex * t, a.Y + ey * t);
            var distance = Sq(px - x, py - y);
            if (distance < best)
                (nearX, nearY, best) = (px, py, distance);
            a = b;
        }

        // A little further the same way leads off the wall, except at a sharp corner.
        var (vx, vy) = (nearX - x, nearY - y);
        var run = MathF.Sqrt(Sq(vx, vy));
        // A point exactly on the outline has no direction to continue in, so it is returned as it
        // is.
        if (run > 0)
        {
            var (insideX, insideY) = (nearX + vx / run * WallInset, nearY + vy / run * WallInset);
            if (InPolygon(insideX, insideY))
                return (insideX, insideY);
        }
        return (nearX, nearY);
    }

    private static float Sq(float dx, float dy) => dx * dx + dy * dy;
}
