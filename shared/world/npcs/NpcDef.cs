namespace Game.Shared;

/// <param name="Level">0 lets <see cref="NpcRanks.LevelOf"/> choose.</param>
public sealed record NpcDef(
    string Id,
    string Name,
    float X,
    float Y,
    NpcRole Role,
    bool CanDie = false,
    bool Retaliate = false,
    int Level = 0);
