/*
 * Measures places against a road by projecting them onto each straight segment between
 * neighbouring points.
 */
namespace Game.Shared;

public sealed record MapPoint(float X, float Y);

/// <summary>A road between towns: a line of points. A point within the width of that line is on the road.</summary>
public sealed record RoadPath(float Width, MapPoint[] Points)
{
    public float DistanceTo(float px, float py)
    {
        // Remains the result when fewer than two points leave no segment.
        var nearest = float.MaxValue;
        for (var i = 0; i + 1 < Points.Length; i++)
            nearest = Math.Min(nearest, DistanceToSegment(px, py, Points[i], Points[i + 1]));
        return nearest;
    }

    /// <summary>
    /// Width counts to each side of the line, so 600 makes a road 1200 across.
    /// </summary>
    public bool Contains(float px, float py)
    {
        for (var i = 0; i + 1 < Points.Length; i++)
            if (DistanceToSegment(px, py, Points[i], Points[i + 1]) <= Width)
                return true;
        return false;
    }

    private static float DistanceToSegment(float px, float py, MapPoint a, MapPoint b)
    {
        var ex = b.X - a.X;
        var ey = b.Y - a.Y;
        var length = ex * ex + ey * ey;
        // Clamping keeps the nearest spot on the segment: from (0,0) to (10,0), a point at (15,0)
        // gives 1.5, cut to 1, so distance 5. Equal ends give 0 and avoid dividing by zero.
        var t = length <= 0 ? 0 : Math.Clamp(((px - a.X) * ex + (py - a.Y) * ey) / length, 0, 1);
        var dx = px - (a.X + ex * t);
        var dy = py - (a.Y + ey * t);
        return MathF.Sqrt(dx * dx + dy * dy);
    }
}
