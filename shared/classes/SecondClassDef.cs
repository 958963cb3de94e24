/*
 * Describes one second class, whose race and archetype determine its third classes.
 */
namespace Game.Shared;

public sealed record SecondClassDef(
    int Id,
    string Name,
    Race Race,
    BaseClass Base,
    Archetype Archetype,
    string? RequiredQuestId = null);
