using Game.Shared;

namespace Game.Client;

/// <summary>Fills an outline with triangles by cutting off one ear after the other.</summary>
internal static class Triangles
{
    /// <summary>Three indices a triangle, counter-clockwise with x to the right and y up.</summary>
    public static List<int> Fill(ReadOnlySpan<Vec2> outline)
    {
        var result = new List<int>();
        if (outline.Length < 3)
            return result;
        var left = Enumerable.Range(0, outline.Length).ToList();
        if (SignedArea(outline) < 0)
            left.Reverse();
        while (left.Count > 3 && FindEar(outline, left) is >= 0 and var ear)
        {
            result.AddRange([left[(ear - 1 + left.Count) % left.Count], left[ear], left[(ear + 1) % left.Count]]);
            left.RemoveAt(ear);
        }
        for (var i = 1; i + 1 < left.Count; i++)
            result.AddRange([left[0], left[i], left[i + 1]]);
        return result;
    }

    private static int FindEar(ReadOnlySpan<Vec2> outline, List<int> left)
    {
        for (var i = 0; i < left.Count; i++)
        {
            var (before, tip, after) = (left[(i - 1 + left.Count) % left.Count], left[i], left[(i + 1) % left.Count]);
            var (a, b, c) = (outline[before], outline[tip], outline[after]);
            if (Cross(a, b, c) <= 0)
                continue;
            var free = true;
            foreach (var other in left)
                free &= other == before || other == tip || other == after || !InTriangle(outline[other], a, b, c);
            if (free)
                return i;
        }
        return -1;
    }

    /// <summary>Above 0 when the corners go round counter-clockwise, with x to the right and y up.</summary>
    public static float SignedArea(ReadOnlySpan<Vec2> outline)
    {
        var sum = 0f;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            sum += outline[j].X * outline[i].Y - outline[i].X * outline[j].Y;
        return sum / 2;
    }

    private static float Cross(Vec2 a, Vec2 b, Vec2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static bool InTriangle(Vec2 p, Vec2 a, Vec2 b, Vec2 c) => Cross(a, b, p) >= 0 && Cross(b, c, p) >= 0 && Cross(c, a, p) >= 0;
}
