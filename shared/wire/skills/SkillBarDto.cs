namespace Game.Shared;

/// <summary>One token a slot; see <see cref="GameConstants.SkillBarSlots"/>.</summary>
public sealed record SkillBarDto(string?[]? Slots);
