using System.Diagnostics;
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The picture of the overworld for the maps: its ground, roads and towns. Painted once, a few rows a frame; the south lies
/// in the first row, so with v upwards the map's north is at the top.
/// </summary>
internal sealed class MapTexture
{
    public const int Size = 512;
    public const float World = GameConstants.ZoneWidth;
    private const float Texel = World / Size;
    private const int RowsForUpload = 8;

    private static readonly Color Road = new(0.62f, 0.54f, 0.40f), Plaza = new(0.70f, 0.63f, 0.48f), Lot = new(0.28f, 0.27f, 0.27f);

    private readonly byte[] pixels = new byte[Size * Size * 4];
    private int nextRow;
    private bool changed;

    public MapTexture()
    {
        for (var i = 0; i < Size * Size; i++)
            Write(i, GroundColours.Deep);
        Texture = new Texture(new Picture(Size, Size, pixels));
    }

    public Texture Texture { get; }
    public bool Ready { get; private set; }

    /// <summary>Where a place lies in the texture, 0 to 1 each way.</summary>
    public static Vector2 Uv(float x, float y) => new(x / World, 1 - y / World);

    public static bool InOverworld(float x, float y) => x is >= 0 and <= World && y is >= 0 and <= World;

    /// <summary>Goes on painting for about as long as it may; whole rows only.</summary>
    public void Step(float budgetMilliseconds = 3)
    {
        if (Ready)
            return;
        var start = Stopwatch.GetTimestamp();
        for (; nextRow < Size && Stopwatch.GetElapsedTime(start).TotalMilliseconds < budgetMilliseconds; nextRow++)
        {
            for (var column = 0; column < Size; column++)
            {
                var at = Centre(column, nextRow);
                Write(nextRow * Size + column, GroundColours.ColourAt(at.X, at.Y));
            }
            changed = true;
        }
        if (nextRow == Size)
        {
            PaintDetail();
            (Ready, changed) = (true, true);
        }
        if (changed && (Ready || nextRow % RowsForUpload == 0))
        {
            Texture.Update();
            changed = false;
        }
    }

    private void PaintDetail()
    {
        foreach (var road in WorldMap.Roads)
            for (var i = 0; i + 1 < road.Points.Length; i++)
                Strip(new(road.Points[i].X, road.Points[i].Y), new(road.Points[i + 1].X, road.Points[i + 1].Y), 300, Road);
        foreach (var plan in TownLayout.Plans)
        {
            foreach (var street in plan.Roads)
                if (!street.Path)
                    Strip(new(street.A.X, street.A.Y), new(street.B.X, street.B.Y), street.Width, Road);
            Disc(new(plan.Centre.X, plan.Centre.Y), plan.PlazaRadius, Plaza);
            foreach (var lot in plan.Lots)
                Box(new(lot.Centre.X, lot.Centre.Y), lot.W, lot.H, lot.AngleDeg, Lot);
        }
    }

    // Thin things are drawn as wide as it takes to be seen.
    private void Strip(Vector2 a, Vector2 b, float width, Color colour)
    {
        var half = Math.Max(width / 2, 0.75f * Texel);
        var way = b - a;
        var length = Math.Max(way.LengthSquared(), 1);
        Paint(Vector2.Min(a, b) - new Vector2(half), Vector2.Max(a, b) + new Vector2(half), colour,
            at => Edge(half - Vector2.Distance(at, a + way * Math.Clamp(Vector2.Dot(at - a, way) / length, 0, 1))));
    }

    private void Disc(Vector2 centre, float radius, Color colour) =>
        Paint(centre - new Vector2(radius), centre + new Vector2(radius), colour, at => Edge(radius - Vector2.Distance(at, centre)));

    private void Box(Vector2 centre, float width, float height, float degrees, Color colour)
    {
        var along = new Vector2(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180));
        var across = new Vector2(-along.Y, along.X);
        var (halfWidth, halfHeight) = (Math.Max(width / 2, 0.6f * Texel), Math.Max(height / 2, 0.6f * Texel));
        var reach = new Vector2(halfWidth + halfHeight);
        Paint(centre - reach, centre + reach, colour, at =>
            Edge(halfWidth - MathF.Abs(Vector2.Dot(at - centre, along))) * Edge(halfHeight - MathF.Abs(Vector2.Dot(at - centre, across))));
    }

    private void Paint(Vector2 min, Vector2 max, Color colour, Func<Vector2, float> cover)
    {
        var (firstRow, lastRow) = (Math.Max((int)MathF.Floor((World - max.Y) / Texel), 0), Math.Min((int)MathF.Ceiling((World - min.Y) / Texel), Size - 1));
        var (firstColumn, lastColumn) = (Math.Max((int)MathF.Floor(min.X / Texel), 0), Math.Min((int)MathF.Ceiling(max.X / Texel), Size - 1));
        ReadOnlySpan<byte> paint = [Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A)];
        for (var row = firstRow; row <= lastRow; row++)
        {
            for (var column = firstColumn; column <= lastColumn; column++)
            {
                var part = Math.Min(cover(Centre(column, row)), 1);
                if (part <= 0)
                    continue;
                var pixel = pixels.AsSpan((row * Size + column) * 4, 4);
                for (var i = 0; i < 4; i++)
                    pixel[i] = (byte)(pixel[i] + (paint[i] - pixel[i]) * part);
            }
        }
    }

    /// <summary>The share of a texel whose centre lies that far inside a border.</summary>
    private static float Edge(float inside) => Math.Clamp(inside / Texel + 0.5f, 0, 1);

    private static Vector2 Centre(int column, int row) => new((column + 0.5f) * Texel, World - (row + 0.5f) * Texel);

    private void Write(int index, Color colour) =>
        (pixels[index * 4], pixels[index * 4 + 1], pixels[index * 4 + 2], pixels[index * 4 + 3]) = (Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A));

    private static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
