using Game.Shared;

namespace Game.Server;

/// <summary>What a character knows of crafting.</summary>
internal sealed class CraftBook
{
    public Dictionary<string, int> Recipes { get; init; } = []; // The percent at which each was learned.
    public int Points { get; set; }
    public int[] Levels { get; init; } = new int[Enum.GetValues<CraftType>().Length]; // By craft; the general one follows from the points.
    public int Respecs { get; set; }

    public int Level => Crafting.LevelForPoints(Points);
    public int FreePoints => Crafting.PointsAtGenericLevel(Level) - Levels.Sum();
    public int LevelOf(CraftType type) => type == CraftType.General ? Level : Levels[(int)type];
}
