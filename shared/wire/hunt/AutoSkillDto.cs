namespace Game.Shared;

/// <summary>One skill of the hunt. One that is not enabled only keeps its delay.</summary>
public sealed record AutoSkillDto(
    string SkillId,
    bool Enabled,
    int ExtraDelayTicks, // Ticks of a tenth of a second.
    bool DelayExact = false, // The delay replaces the wait for the reuse time instead of adding to it.
    bool DelayOn = true);
