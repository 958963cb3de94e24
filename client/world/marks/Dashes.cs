/*
 * Walks each side of the box in steps of dash plus gap, turns every dash into an open ribbon in
 * the scene and combines all of them into one mesh.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Dashed lines on the ground.</summary>
internal static class Dashes
{
    /// <summary>Around a box. Places and lengths are in server units, width and height in the scene's.</summary>
    public static Mesh Around(Vector2 min, Vector2 max, float dash, float gap, float width, float height)
    {
        var pieces = new List<(Mesh, Matrix4x4)>();
        Vector2[] corners = [min, new(max.X, min.Y), max, new(min.X, max.Y)];
        for (var side = 0; side < corners.Length; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % corners.Length]);
            var length = Vector2.Distance(from, to);
            // The pattern starts anew at each corner and the last dash is cut at the side's end:
            // length 100, dash 40, gap 26 gives 0 to 40 and 66 to 100. Dash plus gap must be above
            // zero, or the loop would not end.
            for (var at = 0f; at < length; at += dash + gap)
                pieces.Add((Shapes.Ribbon([Point(at), Point(MathF.Min(at + dash, length))], width, closed: false), Matrix4x4.Identity));

            Vector3 Point(float along)
            {
                var place = Vector2.Lerp(from, to, along / length);
                return WorldMapper.ToScene(place.X, place.Y) with { Y = height };
            }
        }
        return Mesh.Combine("Dashes", pieces);
    }
}
