/*
 * Fills one picture of the overworld in layers, so the order of calls in Paint decides what covers
 * what. PaintGround writes opaque pixels and must come first; roads, towns and trees are then
 * blended over it through Strip, Disc and Box. These only describe a shape's border, in server
 * units, to Cover, which finds the pixels and how much of each is covered, and Blend mixes the
 * colour in.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Paints the overworld as seen from high above: ground, roads, towns, and every tree in its place.</summary>
internal sealed class MapPainter
{
    /// <summary>Each chunk of the ground is a square of whole pixels.</summary>
    public const int Size = 1920;
    /// <summary>
    /// Server units a pixel, then pixels a chunk. Both are whole-number divisions and must come out
    /// even, as must Size / Chunk, or the ground would leave gaps or drift away from the roads and
    /// trees.
    /// </summary>
    private const int Texel = (int)GameConstants.ZoneWidth / Size;
    private const int Chunk = GroundCell.Size / Texel;
    private const float Rim = 30, CrownPart = 0.62f;

    private static readonly Color Road = new(0.62f, 0.54f, 0.40f), Plaza = new(0.70f, 0.63f, 0.48f), Lot = new(0.28f, 0.27f, 0.27f);
    private static readonly Color Dark = new(0.03f, 0.05f, 0.04f), Molten = new(0.86f, 0.33f, 0.08f), Snow = new(0.66f, 0.70f, 0.76f);
    private static readonly Vector2 Shadow = new(35, 45);   // the light comes from the north-west, as on all maps

    private readonly uint[] colours = new uint[Chunk * Chunk], mixes = new uint[Chunk * Chunk];

    /// <summary>4 bytes a pixel, the northern row first.</summary>
    public byte[] Pixels { get; } = new byte[Size * Size * 4];

    public void Paint()
    {
        MemoryMarshal.Cast<byte, uint>(Pixels.AsSpan()).Fill(GroundColours.Deep.Packed);
        for (var y = 0; y < Size / Chunk; y++)
            for (var x = 0; x < Size / Chunk; x++)
                PaintGround(x, y);
        PaintRoads();
        foreach (var plan in TownLayout.Plans)
            PaintTown(plan);
        // Last, and only when all ground is done: a crown or its shadow may reach into the next
        // chunk, whose ground would otherwise wipe it out.
        PaintTrees();
    }

    internal void PaintGround(int chunkX, int chunkY)
    {
        // Half a pixel in, so that samples lie at the middle of their pixels, as in Cover.
        GroundColours.Paint(chunkX * GroundCell.Size + Texel / 2, chunkY * GroundCell.Size + Texel / 2, Chunk, Texel, colours, mixes);
        for (var row = 0; row < Chunk; row++)
            for (var column = 0; column < Chunk; column++)
                Write((chunkY * Chunk + row) * Size + chunkX * Chunk + column, colours[row * Chunk + column], mixes[row * Chunk + column]);
    }

    // The map adds what the ground's shader adds: snow, and where the colour's alpha says that it is hot, molten rock.
    private void Write(int index, uint colour, uint mix)
    {
        var pixel = Pixels.AsSpan(index * 4, 4);
        // The alpha carries heat and woods, not opacity, so it is replaced by 255 here; Blend
        // leaves it alone.
        BitConverter.TryWriteBytes(pixel, colour | 0xFF000000);
        var snow = (mix >> 16 & 0xFF) / 255f;
        if (snow > 0.02f)
            Blend(pixel, [Snow.R * 255, Snow.G * 255, Snow.B * 255], snow * 0.9f);
        // An alpha of 255 gives 1 and 191 about 0.5; the values below the half, which mean a
        // wood's floor, give 0.
        var heat = Math.Max((colour >> 24) / 127.5f - 1, 0);
        if (heat > 0.02f)
            Blend(pixel, [Molten.R * 255, Molten.G * 255, Molten.B * 255], heat);
    }

    private void PaintRoads()
    {
        // An array because it is walked twice: all dark rims first, then all surfaces, so that no
        // rim cuts across another street at a junction.
        var streets = Streets().ToArray();
        foreach (var (a, b, width) in streets)
            Strip(a, b, width + 2 * Rim, Dark, 0.3f);
        foreach (var (a, b, width) in streets)
            Strip(a, b, width, Road);
    }

    private static IEnumerable<(Vector2 A, Vector2 B, float Width)> Streets()
    {
        foreach (var road in WorldMap.Roads)
            for (var i = 0; i + 1 < road.Points.Length; i++)
                yield return (new(road.Points[i].X, road.Points[i].Y), new(road.Points[i + 1].X, road.Points[i + 1].Y), TownPlans.WorldRoadWidth);
        foreach (var street in TownLayout.Plans.SelectMany(plan => plan.Roads))
            if (!street.Path)
                yield return (At(street.A), At(street.B), street.Width);
    }

    private void PaintTown(TownPlan plan)
    {
        Disc(At(plan.Centre), plan.PlazaRadius + Rim, Dark, 0.35f);
        Disc(At(plan.Centre), plan.PlazaRadius, Plaza);
        // All shadows before all lots, or one lot's shadow would fall on top of its neighbour.
        foreach (var lot in plan.Lots)
            Box(At(lot.Centre) + Shadow, lot.W, lot.H, lot.AngleDeg, Dark, 0.5f);
        foreach (var lot in plan.Lots)
            Box(At(lot.Centre), lot.W, lot.H, lot.AngleDeg, Lot);
    }

    // The same trees as in the world, with the fullest scenery.
    private void PaintTrees()
    {
        var roll = new SceneryRoll();
        var props = new List<PlacedProp>();
        Span<int> models = stackalloc int[PropKinds.Count];
        models.Fill(1);
        for (var y = 0; y < Size / Chunk; y++)
        {
            for (var x = 0; x < Size / Chunk; x++)
            {
                props.Clear();
                roll.Fill(new(x, y), SceneryLevel.High, models, props);
                foreach (var prop in props)
                    if (PropKinds.IsTall(prop.Kind) || prop.Kind == PropKind.Bush)
                        Crown(prop);
            }
        }
    }

    private void Crown(PlacedProp prop)
    {
        // The matrix's vertical scale, brought back to server units. A height of 400 gives a
        // radius of 400 * 0.62 / 2 = 124, or 74.4 for a dead tree.
        var height = prop.Place.M22 / WorldMapper.Scale;
        var radius = height * CrownPart / 2;
        Color leaves = prop.Kind switch
        {
            PropKind.Pine => new(0.13f, 0.24f, 0.15f),
            PropKind.DeadTree => new(0.25f, 0.21f, 0.18f),
            PropKind.TwistedTree => new(0.17f, 0.22f, 0.12f),
            _ => new(0.18f, 0.31f, 0.11f),
        };
        if (prop.Kind == PropKind.DeadTree)
            radius *= 0.6f;
        var lit = prop.Biome == GroundBiome.Snow ? new Color(0.85f, 0.89f, 0.94f) : Color.Lerp(leaves, new(0.75f, 0.8f, 0.45f), 0.2f);
        Disc(prop.At + Shadow, radius, Dark, 0.45f);
        Disc(prop.At, radius, leaves);
        Disc(prop.At - Shadow * 0.5f, radius * 0.55f, lit, prop.Biome == GroundBiome.Snow ? 0.55f : 0.8f);
    }

    private void Strip(Vector2 a, Vector2 b, float width, Color colour, float opacity = 1)
    {
        var way = b - a;
        // The squared length, which the projection onto the segment divides by; at least 1, so
        // that two equal points give a disc and no division by zero. Clamping that projection
        // makes round ends, which close the gaps where pieces meet at an angle.
        var length = Math.Max(way.LengthSquared(), 1);
        var reach = new Vector2(width / 2);
        Cover(Vector2.Min(a, b) - reach, Vector2.Max(a, b) + reach, colour, opacity,
            at => width / 2 - Vector2.Distance(at, a + way * Math.Clamp(Vector2.Dot(at - a, way) / length, 0, 1)));
    }

    private void Disc(Vector2 centre, float radius, Color colour, float opacity = 1) =>
        Cover(centre - new Vector2(radius), centre + new Vector2(radius), colour, opacity, at => radius - Vector2.Distance(at, centre));

    private void Box(Vector2 centre, float width, float height, float degrees, Color colour, float opacity = 1)
    {
        var along = new Vector2(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180));
        var across = new Vector2(-along.Y, along.X);
        // Enough at any angle, as it is never less than half the diagonal: 35 against 25 for a box
        // of 40 by 30.
        var reach = new Vector2((width + height) / 2);
        Cover(centre - reach, centre + reach, colour, opacity, at => Math.Min(
            width / 2 - MathF.Abs(Vector2.Dot(at - centre, along)), height / 2 - MathF.Abs(Vector2.Dot(at - centre, across))));
    }

    /// <param name="inside">How far inside the shape's border a place lies; borders are smoothed over one pixel.</param>
    private void Cover(Vector2 min, Vector2 max, Color colour, float opacity, Func<Vector2, float> inside)
    {
        // One pixel more on each side for the smoothed border, cut to the picture; a shape wholly
        // outside leaves an empty range.
        var (firstRow, lastRow) = (Math.Max((int)(min.Y / Texel) - 1, 0), Math.Min((int)(max.Y / Texel) + 1, Size - 1));
        var (firstColumn, lastColumn) = (Math.Max((int)(min.X / Texel) - 1, 0), Math.Min((int)(max.X / Texel) + 1, Size - 1));
        ReadOnlySpan<float> paint = [colour.R * 255, colour.G * 255, colour.B * 255];
        for (var row = firstRow; row <= lastRow; row++)
        {
            for (var column = firstColumn; column <= lastColumn; column++)
            {
                // A pixel centred on the border gets half the opacity, one lying half a pixel
                // inside gets all of it, and one half a pixel outside none.
                var part = opacity * Math.Clamp(inside(new((column + 0.5f) * Texel, (row + 0.5f) * Texel)) / Texel + 0.5f, 0, 1);
                if (part <= 0)
                    continue;
                Blend(Pixels.AsSpan((row * Size + column) * 4, 4), paint, part);
            }
        }
    }

    private static void Blend(Span<byte> pixel, ReadOnlySpan<float> paint, float part)
    {
        // The added 0.5 rounds, as the cast cuts off: halfway from 100 to 201 is 150.5, stored as
        // 151. The part must stay within 0 to 1 to keep the result in a byte.
        for (var i = 0; i < 3; i++)
            pixel[i] = (byte)(pixel[i] + (paint[i] - pixel[i]) * part + 0.5f);
    }

    private static Vector2 At(Vec2 place) => new(place.X, place.Y);
}
