namespace Game.Shared;

/// <summary>An action that a slot of the skill bar can hold besides skills and items.</summary>
public sealed record ActionDef(
    string Id,
    string Name,
    string Icon, // One pictogram.
    string Description,
    ActionNeeds Needs = ActionNeeds.Nothing,
    string? Command = null); // The chat command that does the same.
