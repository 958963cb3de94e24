using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Flat shapes of one colour, just above the ground, that become one mesh. Their rims are soft, so that a road runs out
/// into the grass. Sizes and places are in server units.
/// </summary>
/// <param name="opacity">Below 1, earth shows only in patches.</param>
/// <param name="rim">Over how much the edge fades, half of it inside and half outside the true edge.</param>
internal sealed class FlatLayer(Color colour, GroundMix mix, float height, float rim, float opacity = 1)
{
    private readonly List<Vector3> positions = [];
    private readonly List<uint> colours = [];
    private readonly List<int> indices = [];

    public void Strip(Vector2 a, Vector2 b, float width)
    {
        var length = Vector2.Distance(a, b);
        if (length >= 1)
            Box((a + b) / 2, (b - a) / length, length, width);
    }

    public void Rect(Vector2 centre, float width, float height, float degrees) =>
        Box(centre, new(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180)), width, height);

    public void Disc(Vector2 centre, float radius, int segments)
    {
        var middle = Add(centre, 1);
        for (var i = 0; i < segments; i++)
        {
            var way = new Vector2(MathF.Cos(i * MathF.Tau / segments), MathF.Sin(i * MathF.Tau / segments));
            Add(centre + way * (radius - rim / 2), 1);
            Add(centre + way * (radius + rim / 2), 0);
            var (a, b) = (middle + 1 + i * 2, middle + 1 + (i + 1) % segments * 2);
            indices.AddRange([middle, a, b, a, a + 1, b, b, a + 1, b + 1]);
        }
    }

    /// <summary>Any outline without holes. Its rim is sharp.</summary>
    public void Polygon(ReadOnlySpan<Vec2> outline)
    {
        var first = positions.Count;
        foreach (var corner in outline)
            Add(new(corner.X, corner.Y), 1);
        foreach (var index in Triangles.Fill(outline))
            indices.Add(first + index);
    }

    /// <summary>Null when there are no shapes.</summary>
    public Node? Build(Node parent, string name)
    {
        if (positions.Count == 0)
            return null;
        var details = new uint[positions.Count];
        Array.Fill(details, mix.Packed);
        var mesh = new Mesh(name, [.. positions], [.. indices], Enumerable.Repeat(Vector3.UnitY, positions.Count).ToArray()).WithColours([.. colours], details);
        var node = parent.AddChild(name);
        node.Add(new MeshRenderer(mesh, BiomeGround.MakeMaterial(layer: true) ?? new Material(Shader.Lit)) { Layer = DrawLayer.Flat, CastsShadow = false });
        return node;
    }

    private void Box(Vector2 centre, Vector2 along, float length, float width)
    {
        var across = new Vector2(-along.Y, along.X);
        var first = positions.Count;
        ReadOnlySpan<(float Side, float Rim)> steps = [(-0.5f, -0.5f), (-0.5f, 0.5f), (0.5f, -0.5f), (0.5f, 0.5f)];
        for (var row = 0; row < 4; row++)
        {
            for (var column = 0; column < 4; column++)
            {
                var x = steps[column].Side * length + steps[column].Rim * rim;
                var y = steps[row].Side * width + steps[row].Rim * rim;
                Add(centre + along * x + across * y, row is 1 or 2 && column is 1 or 2 ? 1 : 0);
                if (row == 3 || column == 3)
                    continue;
                var a = first + row * 4 + column;
                // Corners are cut so that they fade evenly.
                if ((row == 0) == (column == 0) && row != 1 && column != 1)
                    indices.AddRange([a, a + 1, a + 5, a, a + 5, a + 4]);
                else
                    indices.AddRange([a, a + 1, a + 4, a + 1, a + 5, a + 4]);
            }
        }
    }

    private int Add(Vector2 at, float alpha)
    {
        positions.Add(WorldMapper.ToScene(at.X, at.Y) with { Y = height });
        colours.Add(colour.WithAlpha(alpha * opacity).Packed);
        return positions.Count - 1;
    }
}
