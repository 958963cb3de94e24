namespace Game.Shared;

/// <summary>One row of a drop table.</summary>
/// <param name="Chance">The base chance per kill; above 1 it stands for several copies.</param>
/// <param name="MinLevel">The lowest level of the killed mob; 0 is no bound.</param>
/// <param name="MaxLevel">The highest level of the killed mob; 0 is no bound.</param>
/// <param name="GroupId">The group whose drop rate applies.</param>
public sealed record DropEntry(
    string ItemId,
    float Chance,
    int MinQty = 1,
    int MaxQty = 1,
    int MinLevel = 0,
    int MaxLevel = 0,
    int GroupId = 0)
{
    public bool AppliesAtLevel(int level) =>
        (MinLevel == 0 || level >= MinLevel) && (MaxLevel == 0 || level <= MaxLevel);
}
