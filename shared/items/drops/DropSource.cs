namespace Game.Shared;

/// <summary>One place where an item drops: a mob of a spawn zone, at the level where the chance is best.</summary>
public sealed record DropSource(
    string ItemId,
    string MobId,
    string MobName,
    int MinLevel, // The levels that the mob has in that zone.
    int MaxLevel,
    int BestLevel,
    MobRank Rank,
    string Location,
    float BaseChance, // Per kill at the best level, before the player's own multiplier.
    int MinQty,
    int MaxQty,
    int GroupId);
