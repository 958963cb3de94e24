/*
 * Describes a character by name, race and class, without an id.
 */
namespace Game.Shared;

public sealed record LoginRequest(string CharacterName, Race Race, BaseClass BaseClass);
