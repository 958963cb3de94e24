namespace Game.Shared;

internal static class Polygon
{
    /// <summary>The even-odd rule: a ray to the right of the point crosses the outline an odd number of times.</summary>
    public static bool Contains(Vec2[] outline, float x, float y)
    {
        var inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            var (xi, yi) = outline[i];
            var (xj, yj) = outline[j];
            if (yi > y != yj > y && x < xi + (y - yi) * (xj - xi) / (yj - yi))
                inside = !inside;
        }
        return inside;
    }
}
