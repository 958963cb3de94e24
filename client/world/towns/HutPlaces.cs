/*
 * Chooses where huts stand, once, when All is first read, and keeps the result. Find walks the
 * fields and draws how many huts each should get; FindOne then samples spots in the field's
 * bounding box and keeps the one with the highest noise that passes IsClear and the biome check.
 * Draws come from PlaceHash, keyed by field number, try and salt, so reordering RegionMap.Fields
 * or changing a salt moves huts.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Where lone huts stand in the fields, in server units: on the broad noise's hills, clear of all that happens there.</summary>
internal static class HutPlaces
{
    private const float TownClear = 800, CampClear = 400, RoadClear = 700, NpcClear = 600, Apart = 3000;
    private const float LowestHill = 0.58f;
    private const int Tries = 40;
    private const int CountSalt = 41, XSalt = 42, YSalt = 43;

    private static readonly Lazy<Vec2[]> Found = new(() => [.. Find()]);

    public static IReadOnlyList<Vec2> All => Found.Value;

    private static IEnumerable<Vec2> Find()
    {
        var number = 0;
        foreach (var field in RegionMap.Fields)
        {
            number++;   // skipped fields count too: the numbers below belong to the place in the list
            if (field.Outline.Length < 3 || field.MinX < 0 || field.MinY < 0)
                continue;
            // A draw of 0.3 gives no hut, 0.6 one and 0.9 two.
            var wanted = PlaceHash.At(number, 0, CountSalt) switch { < 0.4f => 0, < 0.85f => 1, _ => 2 };
            var chosen = new List<Vec2>();
            // A null ends the field early: chosen has not grown, so another call would repeat the
            // same draws.
            while (chosen.Count < wanted && FindOne(field, number, chosen) is { } place)
            {
                chosen.Add(place);
                yield return place;
            }
        }
    }

    private static Vec2? FindOne(Region field, int number, List<Vec2> chosen)
    {
        Vec2? found = null;
        var highest = LowestHill;
        for (var i = 0; i < Tries; i++)
        {
            // The first hut draws with 0 to 39, the second with 100 to 139, so Tries must not
            // exceed 100 if they are to stay apart.
            var x = field.MinX + (field.MaxX - field.MinX) * PlaceHash.At(number, i + 100 * chosen.Count, XSalt);
            var y = field.MinY + (field.MaxY - field.MinY) * PlaceHash.At(number, i + 100 * chosen.Count, YSalt);
            if (!field.Contains(x, y))
                continue;
            var hill = ValueNoise.At(x / 1500 + 3.7f, y / 1500 + 9.1f);
            if (hill > highest && IsClear(x, y, chosen) && GroundColours.PickBiome(x, y, 0.5f) is not (GroundBiome.Ash or GroundBiome.Lava))
                (found, highest) = (new(x, y), hill);
        }
        return found;
    }

    /// <summary>
    /// The list holds this field's huts only, so Apart spaces huts within one field.
    /// </summary>
    private static bool IsClear(float x, float y, List<Vec2> chosen)
    {
        bool Far(float px, float py, float distance) => (px - x) * (px - x) + (py - y) * (py - y) >= distance * distance;

        return chosen.TrueForAll(hut => Far(hut.X, hut.Y, Apart))
            && Array.TrueForAll(Towns.All, town => Far(town.X, town.Y, town.Radius + TownClear))
            && Array.TrueForAll(WorldMap.SpawnZones, camp => Far(camp.X, camp.Y, camp.Radius + CampClear))
            && Array.TrueForAll(WorldMap.Npcs, npc => Far(npc.X, npc.Y, NpcClear))
            && Array.TrueForAll(WorldMap.Roads, road => road.DistanceTo(x, y) >= RoadClear);
    }
}
