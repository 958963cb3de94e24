using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Walls of rough blocks along the edges of a floor, gathered into one mesh. In the scene, in metres.</summary>
internal sealed class StoneWall(Color colour)
{
    private const float Thickness = 0.7f, Course = 0.55f, Gap = 0.02f;
    private const int Courses = 4, Salt = 80;

    private static readonly Color Mortar = new(0.09f, 0.09f, 0.10f);

    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<uint> colours = [];
    private readonly List<int> indices = [];

    /// <summary>From one corner to the next, with the room on the left of the way when seen from above.</summary>
    /// <param name="isOpen">Places where the wall leaves a passage.</param>
    public void Add(Vector3 from, Vector3 to, Func<Vector3, bool> isOpen)
    {
        var length = Vector3.Distance(from, to);
        var along = (to - from) / length;
        var outward = Vector3.Cross(Vector3.UnitY, along);
        var pieces = Math.Max(1, (int)MathF.Round(length));
        for (var course = 0; course < Courses; course++)
        {
            // Every second course is set off by half a stone.
            var shift = course % 2 * 0.5f;
            for (var i = 0; i <= pieces; i++)
            {
                var (start, end) = (Math.Clamp((i - shift) / pieces, 0, 1) * length, Math.Clamp((i + 1 - shift) / pieces, 0, 1) * length);
                var middle = from + along * (start + end) / 2;
                if (end - start < 0.05f || isOpen(middle))
                    continue;
                float Chance(int purpose) => PlaceHash.At((int)(middle.X * 10), (int)(middle.Z * 10) + course * 1000, Salt + purpose);

                // The ends of a wall reach into the corners.
                var (a, b) = (start == 0 ? -Thickness : start + Gap, end == length ? length + Thickness : end - Gap);
                var shade = 0.78f + 0.44f * Chance(0);
                var stone = new Color(colour.R * shade, colour.G * shade * (0.97f + 0.06f * Chance(1)), colour.B * shade);
                var top = course == Courses - 1 ? 0.25f * Chance(2) : 0;
                Block(from + along * a, along, outward, b - a, course * Course, (course + 1) * Course - Gap + top, -0.03f - 0.09f * Chance(3), Thickness, stone, 0.45f + 0.55f * course / (Courses - 1));
                if (course == 0)
                    Block(from + along * (start - 0.1f), along, outward, end - start + 0.2f, 0, Courses * Course - 0.1f, 0.02f, Thickness - 0.05f, Mortar, 1);
            }
        }
    }

    public Mesh Build(string name) => new(name, [.. positions], [.. indices], [.. normals], [.. colours]);

    /// <param name="inset">Where the inner face lies: below 0 it stands out into the room.</param>
    /// <param name="light">How much of its colour is left at the foot, where little light comes.</param>
    private void Block(Vector3 corner, Vector3 along, Vector3 outward, float length, float bottom, float top, float inset, float depth, Color colour, float light)
    {
        Vector3 At(float x, float y, float z) => corner + along * x + Vector3.UnitY * y + outward * z;

        var (low, high) = (Math.Min(light, 1), Math.Min(light + 0.18f, 1));
        Face(At(0, bottom, inset), At(length, bottom, inset), At(length, top, inset), At(0, top, inset), -outward, colour, low, high);
        Face(At(0, bottom, depth), At(length, bottom, depth), At(length, top, depth), At(0, top, depth), outward, colour, low, high);
        Face(At(0, top, inset), At(length, top, inset), At(length, top, depth), At(0, top, depth), Vector3.UnitY, colour, high, high);
        Face(At(0, bottom, inset), At(0, bottom, depth), At(0, top, depth), At(0, top, inset), -along, colour, low, high);
        Face(At(length, bottom, inset), At(length, bottom, depth), At(length, top, depth), At(length, top, inset), along, colour, low, high);
    }

    private void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 normal, Color colour, float low, float high)
    {
        var first = positions.Count;
        positions.AddRange([a, b, c, d]);
        for (var i = 0; i < 4; i++)
        {
            var light = i < 2 ? low : high;
            normals.Add(normal);
            colours.Add(new Color(colour.R * light, colour.G * light, colour.B * light).Packed);
        }
        indices.AddRange(Vector3.Dot(Vector3.Cross(b - a, c - a), normal) > 0
            ? [first, first + 1, first + 2, first, first + 2, first + 3]
            : [first, first + 2, first + 1, first, first + 3, first + 2]);
    }
}
