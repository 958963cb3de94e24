namespace Game.Shared;

public enum GroundBiome
{
    Meadow = 0,
    Moor = 1,
    Ash = 2,
    Marsh = 3,
    Highland = 4,
    Snow = 5,
    Lava = 6,
}

/// <summary>The anchor points between which the ground of the overworld blends from one biome to another.</summary>
public static class Biomes
{
    public readonly record struct Site(float X, float Y, GroundBiome Biome);

    /// <summary>One site for each town and one for each field, towns first.</summary>
    public static Site[] Sites { get; } = BuildSites();

    private static GroundBiome? BiomeOfCity(string safeZoneId) => safeZoneId switch
    {
        "town_brackenford" => GroundBiome.Meadow,
        "town_stonewatch" or "outpost_training" => GroundBiome.Moor,
        "town_greymarsh" => GroundBiome.Marsh,
        "castle_ironreach" => GroundBiome.Highland,
        "town_frostmere" => GroundBiome.Snow,
        _ => null,
    };

    /// <summary>Fields look like the land around their city, but for these.</summary>
    private static GroundBiome? BiomeOfField(Region field) => field.Id switch
    {
        "field_stone_barrens" or "field_stone_barrens_2" or "field_stone_barrens_3" or "field_stone_barrens_4" => GroundBiome.Ash,
        "field_iron_highlands" => GroundBiome.Lava,
        _ => BiomeOfCity(field.CityId),
    };

    private static Site[] BuildSites()
    {
        var sites = new List<Site>();
        foreach (var zone in Towns.All)
            if (BiomeOfCity(zone.Id) is { } biome)
                sites.Add(new(zone.X, zone.Y, biome));

        // Dungeons lie at negative coordinates and have no ground of this kind.
        foreach (var field in RegionMap.Fields)
            if (field.Outline.Length >= 3 && field.MaxX >= 0 && field.MaxY >= 0 && BiomeOfField(field) is { } biome)
                sites.Add(new(field.Outline.Average(corner => corner.X), field.Outline.Average(corner => corner.Y), biome));
        return [.. sites];
    }
}
