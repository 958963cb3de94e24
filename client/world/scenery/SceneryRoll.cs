using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <param name="Variant">Which of the kind's models.</param>
/// <param name="Place">In the scene, for a model that is 1 high.</param>
/// <param name="At">In server units.</param>
internal readonly record struct PlacedProp(PropKind Kind, GroundBiome Biome, int Variant, Matrix4x4 Place, Vector2 At);

/// <summary>
/// Scatters plants and stones over a chunk: at most one a cell, drawn from the cell's own fixed numbers. All clients get the
/// same, and a lower level of scenery keeps a part of what a higher one has, in the same places.
/// </summary>
internal sealed class SceneryRoll
{
    private const int CellSize = 100, Cells = GroundCell.Size / CellSize;
    private const float TownMargin = 250, CampCentre = 0.55f, NpcClear = 250, HutClear = 450, RoadClear = 380;

    private readonly List<(Vector2 At, float Radius)> clearings = [];

    private enum Salt { X = 1, Y, Biome, Kind, Density, Variant, Size, Yaw }

    /// <param name="modelCounts">How many models each kind has.</param>
    public void Fill(ChunkKey chunk, SceneryLevel level, ReadOnlySpan<int> modelCounts, List<PlacedProp> props)
    {
        if (chunk.X < 0 || chunk.Y < 0 || level == SceneryLevel.Off)
            return;
        GatherClearings(chunk.X * GroundCell.Size, chunk.Y * GroundCell.Size);
        var amount = ViewSettings.AmountOf(level);
        for (var row = 0; row < Cells; row++)
            for (var column = 0; column < Cells; column++)
                FillCell(chunk.X * Cells + column, chunk.Y * Cells + row, amount, modelCounts, props);
    }

    private void FillCell(int cx, int cy, float amount, ReadOnlySpan<int> modelCounts, List<PlacedProp> props)
    {
        float Random(Salt salt) => PlaceHash.At(cx, cy, (int)salt);

        var x = (cx + 0.1f + Random(Salt.X) * 0.8f) * CellSize;
        var y = (cy + 0.1f + Random(Salt.Y) * 0.8f) * CellSize;
        var biome = GroundColours.PickBiome(x, y, Random(Salt.Biome));
        var table = SceneryTable.Of(biome);
        var kind = table.Pick(Random(Salt.Kind));
        if (Random(Salt.Density) >= amount * table.Density * Clumping(kind, x, y) || IsBlocked(x, y, kind))
            return;
        var models = modelCounts[(int)kind];
        var variant = Math.Min(models - 1, (int)(Random(Salt.Variant) * models));
        var size = PropKinds.BaseSize(kind) * (0.75f + 0.5f * Random(Salt.Size));
        var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Random(Salt.Yaw) * MathF.Tau);
        place.Translation = WorldMapper.ToScene(x, y);
        props.Add(new(kind, biome, variant, place, new(x, y)));
    }

    /// <summary>Trees and bushes gather in woods and leave glades; stones lie in loose fields.</summary>
    private static float Clumping(PropKind kind, float x, float y)
    {
        if (PropKinds.IsLow(kind))
            return 1;
        if (kind == PropKind.Rock)
            return ValueNoise.At(x / 600 + 51.3f, y / 600 + 7.7f) * 1.4f + 0.4f;
        return GroundColours.WoodsAt(x, y) * 2.1f + 0.15f;
    }

    private void GatherClearings(float x, float y)
    {
        clearings.Clear();
        foreach (var town in Towns.All)
            Clear(town.X, town.Y, town.Radius + TownMargin);
        foreach (var camp in WorldMap.SpawnZones)
            Clear(camp.X, camp.Y, camp.Radius * CampCentre);
        foreach (var npc in WorldMap.Npcs)
            Clear(npc.X, npc.Y, NpcClear);
        foreach (var hut in HutPlaces.All)
            Clear(hut.X, hut.Y, HutClear);

        void Clear(float cx, float cy, float radius)
        {
            if (cx + radius >= x && cx - radius <= x + GroundCell.Size && cy + radius >= y && cy - radius <= y + GroundCell.Size)
                clearings.Add((new(cx, cy), radius));
        }
    }

    private bool IsBlocked(float x, float y, PropKind kind)
    {
        var part = PropKinds.IsLow(kind) ? 0.75f : 1;
        foreach (var (at, radius) in clearings)
            if (Vector2.DistanceSquared(at, new(x, y)) < part * radius * (part * radius))
                return true;
        foreach (var road in WorldMap.Roads)
            if (road.DistanceTo(x, y) < part * RoadClear)
                return true;
        return false;
    }
}
