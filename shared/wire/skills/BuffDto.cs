namespace Game.Shared;

/// <summary>One effect on a character.</summary>
public sealed record BuffDto(
    string Name,
    string Description,
    float SecondsLeft, // Negative for an effect without a timer.
    bool IsDebuff,
    string Key = "", // Names the effect when the player dismisses it.
    int Stacks = 1,
    BuffRow Row = BuffRow.Buff,
    string Icon = "",
    string SourceSkillId = "", // The skill of which this effect is one part; empty when it stands alone.
    string SourceName = "",
    int Level = 0, // 0 for none.
    bool Suppressed = false, // Runs on but grants nothing with the present weapon.
    bool Counts = false, // Uses up one of the slots for buffs.
    string IconSkillId = "");
