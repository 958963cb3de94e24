namespace Game.Shared;

/// <summary>The player's level and experience.</summary>
public sealed record ProgressUpdate(
    int Level,
    long Exp, // Gained within the current level.
    long ExpToNext, // Needed for the whole level; below 1 at the highest one.
    bool LeveledUp,
    int SkillPoints = 0);
