namespace Game.Shared;

public sealed record BufferInfo(
    bool CanBuff,
    string Message, // Why the NPC refuses.
    long FullBuffCost,
    long RestoreCost,
    BufferBuff[]? Buffs,
    BufferPreset[]? Presets = null,
    int SavableNow = 0); // How many blessings a new preset would keep.

public sealed record BufferBuff(string SkillId, string Name, long Cost, int MinLevel = 0);

public sealed record BufferPreset(
    string Key, // "custom" is the player's own preset.
    string Name,
    int Count,
    long Cost);
