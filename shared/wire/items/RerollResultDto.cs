/*
 * Reports a reroll as item name and outcome text, without the attributes.
 */
namespace Game.Shared;

public sealed record RerollResultDto(string ItemName, string Outcome);
