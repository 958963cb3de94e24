/*
 * Grows tufts in square cells around the focus and draws those within reach as instances. Each
 * frame LateUpdate drops far cells, grows at most a few missing ones, then fills one buffer for
 * each kind of part and draws it. Cells and distances between tufts are in server units, while
 * Reach is in the scene's metres and is divided by the scale. Everything random comes from fixed
 * hashes of the place, so a cell that is dropped and grown again at the same scenery level looks
 * the same.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Dense low grass, small flowers and pebbles close around the player, where single blades can be seen. It sinks into the ground towards its edge,
/// so nobody sees it come and go.
/// </summary>
internal sealed class GrassCover(ViewSettings settings, Func<Vector3?> focus, PropModels models) : Component
{
    private const int CellSize = 1000;
    private const float Reach = 26;            // metres
    private const float TuftsForCell = 260;
    private const int CellsPerFrame = 2;
    private const float RoadClear = 150;
    private const float PebblesOnEarth = 0.5f;

    private readonly Dictionary<ChunkKey, List<Tuft>> cells = [];
    private readonly Stack<List<Tuft>> pool = [];
    private readonly List<ChunkKey> dropped = [];
    /// <summary>
    /// Tufts hold indices into this list, so entries may be added but not removed or reordered.
    /// </summary>
    private readonly List<(PropPart Part, InstanceBuffer Buffer)> drawn = [];
    private readonly Dictionary<(GroundBiome, int), int> numbers = [];
    private SceneryLevel grownFor;

    /// <summary>
    /// Runs from 60 to 67. Another order or start would change what grows everywhere.
    /// </summary>
    private enum Salt { X = 60, Y, Biome, Amount, Variant, Size, Yaw, Kind }

    protected override void LateUpdate()
    {
        if (!models.Ready)
            return;
        if (grownFor != settings.Scenery)
        {
            // Every distance is at least 0, so this drops all cells, and they grow again with the
            // new amount.
            DropBeyond(default, 0);
            grownFor = settings.Scenery;
        }
        if (grownFor == SceneryLevel.Off || focus() is not { } centre || Scene.MainCamera is not { } camera)
            return;
        var middle = WorldMapper.ToServer(centre);
        // Cells are dropped one cell size further out than they are grown, so stepping to and fro
        // at the edge does not regrow them each time.
        DropBeyond(middle, Reach / WorldMapper.Scale + CellSize);
        GrowAround(middle);

        foreach (var (_, buffer) in drawn)
            buffer.Clear();
        var view = camera.Frustum;
        const float size = CellSize * WorldMapper.Scale;
        foreach (var (key, tufts) in cells)
        {
            var corner = WorldMapper.ToScene(key.X * CellSize, key.Y * CellSize);
            // In the scene a cell reaches from its corner towards positive X and negative Z. The
            // extra half metre covers tufts that lean over the edge.
            if (!view.Sees(new Bounds(corner - new Vector3(0.5f, 0, size + 0.5f), corner + new Vector3(size + 0.5f, 1, 0.5f))))
                continue;
            foreach (ref readonly var tuft in CollectionsMarshal.AsSpan(tufts))
                if (Vector2.DistanceSquared(tuft.At, middle) < Reach * Reach / (WorldMapper.Scale * WorldMapper.Scale))
                    drawn[tuft.Part].Buffer.Add(tuft.Place);
        }
        var around = new Bounds(centre - new Vector3(Reach), centre + new Vector3(Reach));
        foreach (var (part, buffer) in drawn)
            Scene.DrawInstances(buffer, part.Mesh, 0, part.Materials[0], 0, buffer.Count, around, false);
    }

    private void DropBeyond(Vector2 middle, float distance)
    {
        // Keys are gathered first, so that the dictionary is not changed while it is read. The
        // emptied lists go to the pool for Grow.
        dropped.Clear();
        foreach (var key in cells.Keys)
            if (Distance(key, middle) >= distance)
                dropped.Add(key);
        foreach (var key in dropped)
        {
            cells.Remove(key, out var tufts);
            tufts!.Clear();
            pool.Push(tufts);
        }
    }

    private void GrowAround(Vector2 middle)
    {
        const int cellsEachWay = (int)(Reach / WorldMapper.Scale / CellSize) + 1;
        var (x, y) = ((int)MathF.Floor(middle.X / CellSize), (int)MathF.Floor(middle.Y / CellSize));
        var left = CellsPerFrame;
        // Each ring goes over its whole square again; inner cells that exist are skipped, so the
        // nearest missing ones come first.
        for (var ring = 0; ring <= cellsEachWay; ring++)
        {
            for (var row = y - ring; row <= y + ring; row++)
            {
                for (var column = x - ring; column <= x + ring; column++)
                {
                    var key = new ChunkKey(column, row);
                    if (cells.ContainsKey(key) || Distance(key, middle) > Reach / WorldMapper.Scale)
                        continue;
                    // Two cells grow, and the third one missing ends the search until the next
                    // frame.
                    if (left-- == 0)
                        return;
                    Grow(key);
                }
            }
        }
    }

    private void Grow(ChunkKey key)
    {
        var tufts = pool.TryPop(out var spare) ? spare : [];
        // Entered even when it stays empty, or cells at negative places would be tried every frame
        // and use up the budget.
        cells[key] = tufts;
        if (key.X < 0 || key.Y < 0)
            return;
        var amount = (int)(TuftsForCell * ViewSettings.AmountOf(grownFor));
        for (var i = 0; i < amount; i++)
        {
            // Rows are 1000 seeds apart, so the amount must stay below that or tufts would share
            // numbers with the next row.
            var seed = key.Y * 1000 + i;
            float Random(Salt salt) => PlaceHash.At(key.X, seed, (int)salt);

            var (x, y) = ((key.X + Random(Salt.X)) * CellSize, (key.Y + Random(Salt.Y)) * CellSize);
            var patch = ValueNoise.At(x / 260 + 7.1f, y / 260 + 3.3f);
            var mix = GroundColours.MixAt(x, y);
            // The chance of grass: full grass with a patch of 0.5 gives 0.79, and less than 0.07
            // of grass gives none.
            var grows = (mix.Grass - 0.07f) * (0.35f + patch);
            var (amountOf, isPebble) = (Random(Salt.Amount), false);
            if (amountOf > grows)
            {
                // Pebbles take the next slice of the same number, wider on bare earth. With grows
                // at 0.2, bare earth 0.6 and noise 0.5, numbers from 0.2 to 0.35 become pebbles.
                isPebble = amountOf < grows + PebblesOnEarth * (1 - mix.Grass - mix.Paving - mix.Snow) * ValueNoise.At(x / 190 + 31.4f, y / 190 + 12.9f);
                if (!isPebble)
                    continue;
            }
            if (IsOnRoad(x, y))
                continue;
            var biome = GroundColours.PickBiome(x, y, Random(Salt.Biome));
            // Flowers keep together.
            var blooms = biome == GroundBiome.Meadow && ValueNoise.At(x / 420 + 3.1f, y / 420 + 77.7f) > 0.58f && Random(Salt.Kind) < 0.3f;
            var kind = isPebble ? PropKind.Rock : blooms ? PropKind.Flower : GrassOf(biome, Random(Salt.Kind));
            // The product of the same number with itself keeps most pebbles small: 0.5 gives 0.08,
            // the largest come near 0.18.
            var size = isPebble ? 0.05f + 0.13f * Random(Salt.Size) * Random(Salt.Size) : 0.16f + 0.2f * patch + 0.12f * Random(Salt.Size);
            var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Random(Salt.Yaw) * MathF.Tau);
            place.Translation = WorldMapper.ToScene(x, y);
            // Must come before drawn is read below, as it may add the entry.
            var number = NumberOf(kind, biome, isPebble ? 0 : (int)(Random(Salt.Variant) * 64));
            tufts.Add(new(new(drawn[number].Part.Local * place), new(x, y), number));
        }
    }

    private static bool IsOnRoad(float x, float y)
    {
        foreach (var road in WorldMap.Roads)
            if (road.DistanceTo(x, y) < RoadClear)
                return true;
        return false;
    }

    private static PropKind GrassOf(GroundBiome biome, float random) =>
        biome is GroundBiome.Highland or GroundBiome.Ash || biome == GroundBiome.Moor && random < 0.3f ? PropKind.DryGrass : PropKind.Grass;

    private int NumberOf(PropKind kind, GroundBiome biome, int random)
    {
        // The random number is below 64, so the variant is too, and kind times 64 plus variant
        // stays unique. A kind without models would divide by zero.
        var variant = random % models.Counts[(int)kind];
        if (!numbers.TryGetValue((biome, (int)kind * 64 + variant), out var number))
        {
            numbers[(biome, (int)kind * 64 + variant)] = number = drawn.Count;
            var part = models.Of(new(kind, biome, variant, default, default)).Parts[0];
            // A copy, so that sinking and tint do not reach others who use the model's material.
            var material = part.Materials[0].Copy();
            (material.SinksAt, material.Variety) = (Reach, 0.4f);
            if (kind == PropKind.Grass)
                material.Colour *= new Color(0.86f, 0.93f, 0.85f);   // near the ground's own green
            drawn.Add((part with { Materials = [material] }, new InstanceBuffer(256)));
        }
        return number;
    }

    private static float Distance(ChunkKey cell, Vector2 from)
    {
        var corner = new Vector2(cell.X, cell.Y) * CellSize;
        // Measured to the nearest point of the cell, so it is 0 inside: from (500, 500) to cell
        // (1, 0) it is 500.
        return Vector2.Distance(from, Vector2.Clamp(from, corner, corner + new Vector2(CellSize)));
    }

    private readonly record struct Tuft(Placement Place, Vector2 At, int Part);
}
